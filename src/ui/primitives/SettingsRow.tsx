import type { ReactNode } from "react";
import type { To } from "react-router";
import { Icon, type IconName } from "../icons/Icon";
import { OriginLink } from "../navigation/OriginLink";
import "./SettingsRow.css";

type SettingsRowProps = {
  icon: IconName;
  children: ReactNode;
  /** A line under the name. */
  note?: ReactNode;
  /** How it stands now. Without one, a chevron tells that the row leads on. */
  value?: ReactNode;
  to?: To;
  onClick?: () => void;
  id?: string;
};

/** One setting, or one way on; stands in a `SettingsGroup`. */
export function SettingsRow({ icon, children, note, value, to, onClick, id }: SettingsRowProps) {
  const row = (
    <>
      <Icon name={icon} size={22} />
      <span>
        {children}
        {note && <small>{note}</small>}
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
