import { middleWordBreak } from "../../domain/base/wordBreak";

/** Two lines of a phone. Longer texts are for reading, where nobody minds. */
const longestText = 24;
/** Fits into one line everywhere. */
const shortText = 5;
const markInMiddle = /^.{4,}[，；：！？].{4,}$/;

/** Chinese breaks anywhere, also within a word. A short text in large type then breaks near its middle, between two words. */
export function WholeWords({ children: text }: { children: string }) {
  if (text.length <= shortText || text.length > longestText) return text;
  if (markInMiddle.test(text)) return <span className="whole-words">{text}</span>;
  const middle = middleWordBreak(text);
  if (middle === undefined) return text;
  return (
    <span className="whole-words">
      {text.slice(0, middle)}
      <wbr />
      {text.slice(middle)}
    </span>
  );
}
