import { WholeWords } from "../../../ui/text/WholeWords";

/** In em: what fits on a line of the narrowest phone. */
const longestLine = 12;

const besideFigure = /(?<=\d) (?=\p{Script=Han})|(?<=\p{Script=Han}) (?=[−$\d])/gu;

/**
 * Lets a new line begin with a new clause, as far as clauses fit on one. A loss always keeps its minus, and a figure the words
 * beside it.
 */
export function Clauses({ text }: { text: string }) {
  return text
    .split(/(?<=[，。；：？！]”?)(?=[^”])/)
    .flatMap((clause) => (widthOf(clause) > longestLine ? clause.split(/(?=−)/) : clause))
    .map((part, index) =>
      widthOf(part) > longestLine ? (
        <WholeWords key={index}>{part.replaceAll(besideFigure, "\u00a0")}</WholeWords>
      ) : (
        <span key={index} className="unbroken">
          {part.replaceAll(" ", "\u00a0")}
        </span>
      ),
    );
}

/** Latin letters and figures are about half as wide as Chinese characters. */
function widthOf(text: string): number {
  return text.replace(/[\0-\u02ff]{2}/g, "–").length;
}
