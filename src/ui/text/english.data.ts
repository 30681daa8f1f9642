import type { TranslationTable } from "./interfaceText";

const subjects = import.meta.glob<TranslationTable>("./english/*.ts", { eager: true, import: "subject" });

export default Object.assign({}, ...Object.values(subjects)) as TranslationTable;
