import { middleWordBreak } from "../../domain/base/wordBreak";

/** Two lines of a phone. Longer texts are for reading, where nobody minds. */
const longestText = 24;

/** Chinese breaks anywhere, also within a word. A short text in large type then breaks near its middle, between two words. */
export function WholeWords({ children: text }: { children: string }) {
  const middle = text.length > longestText ? undefined : middleWordBreak(text);
  if (middle === undefined) return text;
  return (
    <span className="whole-words">
      {text.slice(0, middle)}
      <wbr />
      {text.slice(middle)}
    </span>
  );
}
