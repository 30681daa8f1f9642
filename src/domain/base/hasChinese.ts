/**
 * Finds a single Han character anywhere; Chinese punctuation alone doesn't count.
 */
export function hasChinese(text: string): boolean {
  return /\p{Script=Han}/u.test(text);
}
