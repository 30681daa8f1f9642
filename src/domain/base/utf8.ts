/** Bytes that a text takes when it is stored. Most records are plain ASCII, where the length tells. */
export function utf8Length(text: string): number {
  return /[\u0080-\uffff]/.test(text) ? new TextEncoder().encode(text).length : text.length;
}

/** Bytes that a record takes as JSON. */
export function jsonBytes(value: unknown): number {
  return utf8Length(JSON.stringify(value));
}
