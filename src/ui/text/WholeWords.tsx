import { middleWordBreak, widthInEm } from "../../domain/base/wordBreak";
import { LineEnds } from "./LineEnds";

/** In em: two lines of a phone. Longer texts are for reading, where nobody minds. */
const longestText = 24;
/** Fits into one line everywhere. */
const shortText = 5;
const markInMiddle = /^.{4,}[，；：！？].{4,}$/;

/** Chinese breaks anywhere, also within a word. A short text in large type then breaks near its middle, between two words. */
export function WholeWords({ children: text }: { children: string }) {
  if (text.length <= shortText) return text;
  if (widthInEm(text) > longestText) return <LineEnds>{text}</LineEnds>;
  const middle = markInMiddle.test(text) ? text.length : middleWordBreak(text);
  if (middle === undefined) return <LineEnds>{text}</LineEnds>;
  return (
    <span className="whole-words">
      <LineEnds>{text.slice(0, middle)}</LineEnds>
      <wbr />
      <LineEnds>{text.slice(middle)}</LineEnds>
    </span>
  );
}
