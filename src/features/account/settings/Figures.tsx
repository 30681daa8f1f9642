import { Fragment } from "react";

/** A sentence full of counts: its numbers stand out, and no clause breaks inside. `also`: a word that stands out too. */
export function Figures({ also, children }: { also: string; children: string }) {
  const isFigure = new RegExp(`(\\d+|${also})`);
  return children.split(/(?<=[，。]|[,.] )/).map((clause, index) => (
    <Fragment key={index}>
      <span className="clause">
        {clause.split(isFigure).map((part, place) => (place % 2 ? <b key={place}>{part}</b> : part))}
      </span>
      {clause.endsWith(" ") && " "}
    </Fragment>
  ));
}
