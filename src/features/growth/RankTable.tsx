import type { ReactNode } from "react";
import { Drop } from "../../ui/primitives/Drop";
import "./RankTable.css";

type RankTableProps = {
  label: string;
  /** Names of the three columns: rank, name, figure. */
  heads: readonly [string, string, string];
  children: ReactNode;
};

export function RankTable({ label, heads, children }: RankTableProps) {
  return (
    <table className="rank-table" aria-label={label}>
      <thead>
        <tr>
          {heads.map((head) => (
            <th key={head} scope="col">
              {head}
            </th>
          ))}
        </tr>
      </thead>
      <tbody>{children}</tbody>
    </table>
  );
}

type RankRowProps = {
  rank: number;
  /** A letter or a portrait. */
  portrait: ReactNode;
  name: string;
  /** Marks the learner's own row. */
  own?: string | undefined;
  children: ReactNode;
};

export function RankRow({ rank, portrait, name, own, children }: RankRowProps) {
  return (
    <tr className={own && "rank-own"} aria-current={own ? "true" : undefined}>
      <td data-top={rank <= 3 || undefined}>{rank}</td>
      <th scope="row">
        <div>
          <Drop size={40} tone={own ? "sheet" : "accent"}>
            {portrait}
          </Drop>
          <span>{name}</span>
          {own && <em>{own}</em>}
        </div>
      </th>
      <td>{children}</td>
    </tr>
  );
}

/** Says across all columns why there are no rows. */
export function RankNote({ children }: { children: ReactNode }) {
  return (
    <tr>
      <td colSpan={3} className="rank-note">
        {children}
      </td>
    </tr>
  );
}
