import type { ReactNode } from "react";
import { stickyColumn } from "./Page";
import "./StagePage.css";

type StagePageProps = {
  /** Heading, and what folds away under it. */
  head?: ReactNode;
  /** Controls that phones show before the stage. */
  first?: ReactNode;
  stage: ReactNode;
  /** The other controls. */
  children?: ReactNode;
};

/** Controls at the left and the stage beside them, always in view. Phones show the stage between them. */
export function StagePage({ head, first, stage, children }: StagePageProps) {
  return (
    <div className="stage-page">
      {(head || first) && (
        <div className="stage-controls">
          {head}
          {first}
        </div>
      )}
      <div {...stickyColumn}>{stage}</div>
      {children && <div className="stage-controls">{children}</div>}
    </div>
  );
}

/** Two fields side by side. */
export function FieldPair({ children }: { children: ReactNode }) {
  return <div className="field-pair">{children}</div>;
}
