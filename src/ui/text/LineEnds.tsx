import { Fragment } from "react";
import { WholeAmounts } from "./WholeAmounts";

const afterMark = /(?<=[，；：！？、。）”])(?=[^，；：！？、。）”])/;

/** Where words stay whole, Safari ends no line after a mark unless it is told to. Others know, and `base.css` hides it there. */
export function LineEnds({ children: text }: { children: string }) {
  return text.split(afterMark).map((part, index) => (
    <Fragment key={index}>
      {index > 0 && <wbr className="line-end" />}
      <WholeAmounts>{part}</WholeAmounts>
    </Fragment>
  ));
}
