import { Fragment } from "react";
import { WholeAmounts } from "./WholeAmounts";

/** Where words stay whole, Safari ends no line after a mark unless it is told to. */
const mustBeTold = CSS.supports("hanging-punctuation", "first");
const afterMark = /(?<=[，；：！？、。）”])(?=[^，；：！？、。）”])/;

/** Lets lines end after the text's marks. */
export function LineEnds({ children: text }: { children: string }) {
  const parts = mustBeTold ? text.split(afterMark) : [text];
  return parts.map((part, index) => (
    <Fragment key={index}>
      {index > 0 && <LineEnd />}
      <WholeAmounts>{part}</WholeAmounts>
    </Fragment>
  ));
}

/** Stands between two texts, the first of which ends with a mark. */
export function LineEnd() {
  return mustBeTold && <wbr />;
}
