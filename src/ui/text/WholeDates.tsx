/** A text whose dates stay on one line: browsers would break them behind a hyphen. */
export function WholeDates({ text }: { text: string }) {
  return text
    .split(/(\d{4}-\d\d-\d\d)/)
    .map((part, index) => (index % 2 === 1 ? <time key={index}>{part}</time> : part));
}
