import { linesInside } from "./courseTexts";
import english from "./english.data";
import pages from "./englishInterface.data";

const inside = new Set([...linesInside.values()].flat());

/** By what courses and lessons are listed everywhere. */
export default Object.fromEntries(
  Object.entries(english).filter(([chinese]) => !Object.hasOwn(pages, chinese) && !inside.has(chinese)),
);
