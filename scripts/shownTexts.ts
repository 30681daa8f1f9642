import { type ESTree, parseSync } from "vite";
import { chineseLines } from "../src/ui/text/chineseLines";

interface ShownTexts {
  /** Lines that the interface looks up. */
  lines: string[];
  /** Those of them that go to the screen as they are written, in either language. */
  untranslated: string[];
}

/** Blocks that look some of their texts up themselves; pages translate for all others. */
const translatingProps: Record<string, readonly string[]> = {
  PageHeading: ["title", "subtitle"],
  StatCard: ["label"],
  BackLink: ["fallbackLabel", "children"],
  BackControl: ["children"],
  BackButton: ["children"],
  PageFrame: ["loading"],
  OpeningPage: ["line"],
  DataTable: ["columns"],
  ProfitTable: ["columns"],
};

/** Finds the Chinese texts of a source file. One with values in it stands for its entry, with placeholders in their place. */
export function findShownTexts(path: string, source: string): ShownTexts {
  const found: ShownTexts = { lines: [], untranslated: [] };
  const blocks = new Set<string>();

  /** `plain` while the value goes straight to the screen. */
  const visit = (node: unknown, plain: boolean): void => {
    if (Array.isArray(node)) for (const each of node) visit(each, plain);
    if (!isNode(node)) return;
    const text = writtenText(node);
    if (text !== undefined) {
      const lines = chineseLines(text);
      // Rules compose whole sentences. On a page, a text with a value in it finds no entry.
      const composed = path.endsWith(".tsx") && node.type === "TemplateLiteral" && node.expressions.length > 0;
      found.lines.push(...lines);
      if (plain || composed) found.untranslated.push(...lines);
    }
    switch (node.type) {
      case "ImportDeclaration":
        if (/\/primitives\/|^\.\/[A-Z]/.test(node.source.value))
          for (const { local } of node.specifiers) blocks.add(local.name);
        break;
      case "CallExpression":
        if (!isTextChoice(node.arguments)) visit([node.callee, ...node.arguments], false);
        break;
      case "ArrowFunctionExpression":
      case "BinaryExpression":
        visit(Object.values(node), false);
        break;
      case "Property":
        visit(node.value, plain);
        break;
      case "MemberExpression":
        visit(node.object, false);
        break;
      case "JSXElement": {
        const { name, attributes } = node.openingElement;
        const block = name.type === "JSXIdentifier" ? name.name : "";
        const translating = translatingProps[block] ?? [];
        for (const attribute of attributes) {
          if (attribute.type === "JSXSpreadAttribute") continue;
          const translates = translating.some((prop) => prop === attribute.name.name);
          visit(attribute.value, !translates && (blocks.has(block) || /^[a-z]/.test(block)));
        }
        visit(node.children, !translating.includes("children"));
        break;
      }
      default:
        if (!node.type.startsWith("TS") || node.type.endsWith("Expression")) visit(Object.values(node), plain);
    }
  };
  visit(parseSync(path, source).program, false);
  return found;
}

function isNode(value: unknown): value is ESTree.Node {
  return typeof value === "object" && value !== null && "type" in value;
}

function writtenText(node: ESTree.Node): string | undefined {
  if (node.type === "TemplateLiteral") {
    // Each line is an entry of its own, with placeholders that count from 0.
    const lines = node.quasis
      .map(({ value }) => value.cooked)
      .join("{}")
      .split("\n");
    const numbered = lines.map((line) => line.split("{}").reduce((start, piece, i) => `${start}{${i - 1}}${piece}`));
    return numbered.join("\n");
  }
  const isText = node.type === "Literal" || node.type === "JSXText";
  return isText && typeof node.value === "string" ? node.value : undefined;
}

/** `choose("返回", "Back")` brings its own English. */
function isTextChoice(values: readonly ESTree.Node[]): boolean {
  const [chinese = "", english = "", ...others] = values.map(writtenText);
  const isEnglish = /^\P{Script=Han}*[a-z]\P{Script=Han}*$/iu.test(english);
  return isEnglish && chineseLines(chinese).length > 0 && others.length === 0;
}
