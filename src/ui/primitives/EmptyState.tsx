import type { ReactNode } from "react";
import { Icon, type IconName } from "../icons/Icon";
import "./EmptyState.css";

type EmptyStateProps = {
  icon: IconName;
  title: string;
  /** A sentence, and where it helps a button that leads to the first thing. */
  children?: ReactNode;
};

/** Nothing here yet: the threads are there, and wait to be woven. */
export function EmptyState({ icon, title, children }: EmptyStateProps) {
  return (
    <div className="empty-state">
      <LooseThreads icon={icon} />
      <strong>{title}</strong>
      {children}
    </div>
  );
}

/** The picture alone, for a place that something may still fill. */
export function LooseThreads({ icon }: { icon: IconName }) {
  return (
    <div className="loose-threads" aria-hidden="true">
      <span>
        <Icon name={icon} size={26} />
      </span>
    </div>
  );
}
