import type { ReactNode } from "react";
import type { LinkProps, To } from "react-router";
import { OriginLink } from "../navigation/OriginLink";
import { Drop } from "./Drop";
import "./ListRow.css";

type ListRowProps = {
  /** A letter or sign for a drop, or a drop of one's own. */
  avatar?: ReactNode;
  title: ReactNode;
  detail?: ReactNode;
  /** Small lines under the detail. */
  children?: ReactNode;
  figure?: ReactNode;
  /** How the figure changed. */
  change?: ReactNode;
  /** A text button beside the small lines. */
  action?: ReactNode;
  /** For long lists: the small lines stand side by side. */
  isDense?: boolean;
  /** Makes the whole row a way to another page. */
  to?: To;
  /** Makes the whole row a button. */
  onClick?: () => void;
  state?: LinkProps["state"];
  id?: string;
};

/** A thing with its figure; stands in a `ul`. */
export function ListRow({
  avatar,
  title,
  detail,
  children,
  figure,
  change,
  action,
  isDense = false,
  to,
  onClick,
  state,
  id,
}: ListRowProps) {
  return (
    <li className="list-row" data-dense={isDense || undefined}>
      {typeof avatar === "string" ? <Drop>{avatar}</Drop> : avatar}
      <div>
        <strong>
          {to !== undefined ? (
            <OriginLink to={to} state={state} id={id}>
              {title}
            </OriginLink>
          ) : onClick ? (
            // Sinking, it would draw the cover in to its title, and a press elsewhere on the row would end beside it.
            <button type="button" id={id} onClick={onClick} data-press-spring="off">
              {title}
            </button>
          ) : (
            title
          )}
        </strong>
        {detail && <span>{detail}</span>}
      </div>
      {(figure || change) && (
        <div className="list-row-figure">
          <strong>{figure}</strong>
          {change && <span>{change}</span>}
        </div>
      )}
      {(children || action) && (
        <footer>
          <div className="meta">{children}</div>
          {action}
        </footer>
      )}
    </li>
  );
}
