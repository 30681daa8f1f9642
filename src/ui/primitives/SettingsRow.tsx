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
  to: To;
  id?: string;
};

/** A way to a setting, or to something new; stands in a `SettingsGroup`. */
export function SettingsRow({ icon, children, note, use, to, id }: SettingsRowProps) {
  return (
    <li className="settings-row">
      <OriginLink to={to} id={id}>
        <Icon name={icon} size={22} />
        <span>
          {use ? <strong>{children}</strong> : children}
          {(use ?? note) && <small>{use ?? note}</small>}
        </span>
        <Icon name="chevronLeft" size={18} className="settings-row-chevron" />
      </OriginLink>
    </li>
  );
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
