/** Several times what any record needs. Some steps of writing and comparing take a frame of the stack for each level. */
const maxDepth = 100;

/** `JSON.parse` for text from outside. What nests too deep counts as broken, or it would come in and never out again. */
export function readJson(text: string): unknown {
  const value: unknown = JSON.parse(text);
  if (isDeeper(value, maxDepth)) throw new SyntaxError("The JSON text nests too deep.");
  return value;
}

/** For files that learners may open in a text editor. Each line of something deep would begin with spaces beyond number. */
export function indentedJson(value: object | null): string {
  return JSON.stringify(value, null, isDeeper(value, maxDepth) ? 0 : 2);
}

/** Plain loops: this runs over every learner record that is read. */
function isDeeper(value: unknown, levels: number): boolean {
  if (typeof value !== "object" || value === null) return false;
  if (levels === 0) return true;
  if (Array.isArray(value)) {
    for (const item of value) if (isDeeper(item, levels - 1)) return true;
  } else {
    for (const name in value) if (isDeeper((value as Record<string, unknown>)[name], levels - 1)) return true;
  }
  return false;
}
