import { middleWordBreak, widthInEm } from "../../domain/base/wordBreak";
import { LineEnds } from "./LineEnds";

/** In em: two lines of a phone. Longer texts are for reading, where nobody minds. */
const longestText = 24;
/** In em: what fits on a line beside the mark of an answer, and on one of large type. */
const longestClause = 12;
/** Fits into one line everywhere. */
const shortText = 5;
const markInMiddle = /^.{4,}[，；：！？].{4,}$/;

/** Chinese breaks anywhere, also within a word. A short text in large type then breaks near its middle, between two words. */
export function WholeWords({ children: text }: { children: string }) {
  if (text.length <= shortText) return text;
  if (widthInEm(text) > longestText) return <LineEnds>{text}</LineEnds>;
  const middle = wordBreak(text);
  if (middle === undefined) return <LineEnds>{text}</LineEnds>;
  return (
    <span className="whole-words">
      <LineEnds>{text.slice(0, middle)}</LineEnds>
      <wbr />
      <LineEnds>{text.slice(middle)}</LineEnds>
    </span>
  );
}

/** Between clauses, lines end anyway. At most one of them is too long for a line. */
function wordBreak(text: string): number | undefined {
  if (!markInMiddle.test(text)) return middleWordBreak(text);
  const long = text.split(/(?<=[，；：！？])/).find((clause) => widthInEm(clause) > longestClause);
  return long === undefined ? text.length : text.indexOf(long) + (middleWordBreak(long) ?? long.length);
}
