import { type ReactNode, useId } from "react";
import "./TurnedTable.css";

type TurnedTableProps<Row> = {
  caption: ReactNode;
  rows: readonly Row[];
  /** What each row tells. The first part names the row. */
  parts: readonly { name: ReactNode; of: (row: Row) => ReactNode }[];
  /** The last part is what the table is asked for. */
  answer?: boolean;
};

/** A table whose rows stand side by side, so that two or three of many parts fit a phone. */
export function TurnedTable<Row>({ caption, rows, parts, answer = false }: TurnedTableProps<Row>) {
  const id = useId();
  // Browsers forget what a table is once it is laid out as a grid, so the roles are written out.
  return (
    <div className="turned-table" data-answer={answer || undefined}>
      <p id={id}>{caption}</p>
      <div role="table" aria-labelledby={id} style={{ gridTemplateRows: `repeat(${parts.length}, auto)` }}>
        <div role="row">
          {parts.map(({ name }, part) => (
            <div key={part} role="columnheader">
              {name}
            </div>
          ))}
        </div>
        {rows.map((row, index) => (
          <div key={index} role="row">
            {parts.map(({ of }, part) => (
              <div key={part} role={part === 0 ? "rowheader" : "cell"}>
                {of(row)}
              </div>
            ))}
          </div>
        ))}
      </div>
    </div>
  );
}
