import type { ReactNode } from "react";
import type { To } from "react-router";
import { Icon, type IconName } from "../icons/Icon";
import { OriginLink } from "../navigation/OriginLink";
import "./SettingsRow.css";

type SettingsRowProps = {
  icon: IconName;
  children: ReactNode;
  /** What the learner can do about it now, under the name. */
  note?: ReactNode;
  /** What the thing behind the row is good for, under the name. */
  use?: ReactNode;
  /** How it stands now. Without one, a chevron tells that the row leads on. */
  value?: ReactNode;
  to?: To;
  onClick?: () => void;
  id?: string;
};

/** One setting, or one way on; stands in a `SettingsGroup`. */
export function SettingsRow({ icon, children, note, use, value, to, onClick, id }: SettingsRowProps) {
  const row = (
    <>
      <Icon name={icon} size={22} />
      <span>
        {use ? <strong>{children}</strong> : children}
        {(use ?? note) && <small>{use ?? note}</small>}
      </span>
      {value !== undefined ? <span className="secondary">{value}</span> : (to ?? onClick) && <Chevron />}
    </>
  );
  return (
    <li className="settings-row">
      {to !== undefined ? (
        <OriginLink to={to} id={id} onClick={onClick}>
          {row}
        </OriginLink>
      ) : onClick ? (
        <button type="button" id={id} onClick={onClick}>
          {row}
        </button>
      ) : (
        <div>{row}</div>
      )}
    </li>
  );
}

function Chevron() {
  return <Icon name="chevronLeft" size={18} className="settings-row-chevron" />;
}

/** Rows without a box, under their title. */
export function SettingsGroup({ title, children }: { title?: string; children: ReactNode }) {
  return (
    <section className="settings-group">
      {title && <h2>{title}</h2>}
      <ul>{children}</ul>
    </section>
  );
}
