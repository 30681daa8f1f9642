/** What was typed, in plain letters, digits and signs: Chinese keyboards bring wide ones, and "。" for the point. */
export function plainSigns(typed: string): string {
  return typed.normalize("NFKC").replaceAll("。", ".").trim();
}
