import type { ReactNode } from "react";
import "./DataTable.css";

type DataTableProps = {
  label: string;
  /** `thead`, `tbody` and `tfoot`. The first column names the row, the others hold figures. */
  children: ReactNode;
};

/** Scrolls sideways inside its own box, also by keyboard. */
export function DataTable({ label, children }: DataTableProps) {
  return (
    <div className="data-table" role="region" aria-label={label} tabIndex={0}>
      <table>{children}</table>
    </div>
  );
}
