/** Whether a text holds each word of what was typed into a search, wherever they stand in it. */
export function holdsWords(text: string, typed: string): boolean {
  const searched = text.toLowerCase();
  return typed
    .toLowerCase()
    .split(/\s+/)
    .every((word) => searched.includes(word));
}
