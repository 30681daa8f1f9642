import type { ReactNode } from "react";
import { useInterfaceText } from "../text/interfaceText";
import "./DataTable.css";

type DataTableProps = {
  label: string;
  caption?: ReactNode;
  /** The first one names the row, the others hold figures. */
  columns: readonly string[];
  /** The rows. */
  children: ReactNode;
};

/** Scrolls sideways inside its own box, also by keyboard. */
export function DataTable({ label, caption, columns, children }: DataTableProps) {
  const translate = useInterfaceText();
  return (
    <div className="data-table" role="region" aria-label={label} tabIndex={0}>
      <table>
        {caption}
        <thead>
          <tr>
            {columns.map((column) => (
              <th key={column} scope="col">
                {translate(column)}
              </th>
            ))}
          </tr>
        </thead>
        <tbody>{children}</tbody>
      </table>
    </div>
  );
}
