/**
 * A short name for a long text, at once and without promises: two 32-bit FNV hashes and the length. It finds out whether
 * texts of one's own are the same; whoever may gain from a collision is checked with `sha256`.
 */
export function fingerprint(text: string): string {
  let first = 0x811c9dc5;
  let second = 0x1b873593;
  for (let index = 0; index < text.length; index += 1) {
    const unit = text.charCodeAt(index);
    first = Math.imul(first ^ unit, 0x01000193);
    second = Math.imul(second ^ unit ^ (first >>> 15), 0x01000193);
  }
  return `${text.length}-${(first >>> 0).toString(36)}-${(second >>> 0).toString(36)}`;
}
