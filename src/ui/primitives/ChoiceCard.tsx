import type { ButtonHTMLAttributes, ReactNode } from "react";
import { WholeWords } from "../text/WholeWords";
import { Drop } from "./Drop";
import { VerdictMark } from "./VerdictMark";
import "./ChoiceCard.css";

type ChoiceCardProps = Omit<ButtonHTMLAttributes<HTMLButtonElement>, "type" | "role"> & {
  chosen: boolean;
  /** One or several of a group, in questionnaires. Answers of lessons are plain buttons. */
  role?: "radio" | "checkbox";
  /** What the check found for this choice. */
  verdict?: "right" | "wrong";
  /** An emoji or a plain sign, shown in a drop before the text. */
  sign?: ReactNode;
  /** Another emoji, before the ring. */
  mark?: string | undefined;
};

/** An answer, or an option of a questionnaire. */
export function ChoiceCard({ chosen, verdict, sign, mark, role, children, ...button }: ChoiceCardProps) {
  const state = role ? { role, "aria-checked": chosen } : { "aria-pressed": chosen };
  return (
    <button {...button} {...state} type="button" className="choice-card" data-verdict={verdict}>
      {sign && (
        <Drop size={44} tone="sheet">
          {sign}
        </Drop>
      )}
      <span>{typeof children === "string" ? <WholeWords>{children}</WholeWords> : children}</span>
      {mark && (
        <span className="choice-mark" aria-hidden="true">
          {mark}
        </span>
      )}
      <VerdictMark verdict={verdict ?? (chosen ? "chosen" : "open")} />
    </button>
  );
}

type ChoiceListProps = {
  label: string;
  /** What a choice leads to, for those who would be surprised. */
  effect?: string | undefined;
  /** Tiles suit four and more short answers. */
  layout?: "list" | "tiles";
  children: ReactNode;
};

export function ChoiceList({ label, effect, layout = "list", children }: ChoiceListProps) {
  return (
    <div className="choice-list" data-layout={layout} role="group" aria-label={label} aria-description={effect}>
      {children}
    </div>
  );
}
