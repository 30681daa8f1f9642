import type { ReactNode } from "react";
import { FigureCard } from "../../../ui/primitives/FigureCard";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import "./Demonstration.css";

type DemonstrationProps = {
  /** What screen readers call the whole. */
  label: string;
  title: string;
  /** Over the title: what the figure is made of. */
  kicker?: string;
  /** Under everything: what the figure doesn't claim. */
  note: string;
  children: ReactNode;
};

/** The frame of every figure that a lesson lets the learner play with. */
export function Demonstration({ label, title, kicker, note, children }: DemonstrationProps) {
  return (
    <section className="demonstration" aria-label={label}>
      <FigureCard title={title} kicker={kicker}>
        {children}
        <p className="meta">{note}</p>
      </FigureCard>
    </section>
  );
}

/** What changes with the learner's choice. Screen readers say it when it does. */
export function Reading({ children }: { children: ReactNode }) {
  return (
    <div className="demonstration-reading" aria-live="polite">
      {children}
    </div>
  );
}

/** The prices of a drawing, for those who can't see it. */
export function Values({ values }: { values: readonly number[] }) {
  const translate = useInterfaceText();
  return <p className="visually-hidden">{translate("图中的数依次是 {0}", values.join(", "))}</p>;
}

/** A sentence after its bold caption. */
export function Captioned({ caption, children }: { caption: string; children: string }) {
  return (
    <p className="demonstration-captioned">
      <strong>{caption}</strong>
      {children}
    </p>
  );
}

/** Figures of a drawing in words, side by side. */
export function FigureFacts({ facts }: { facts: readonly (readonly [label: string, value: string])[] }) {
  return (
    <div className="figure-card-facts">
      {facts.map(([label, value]) => (
        <span key={label}>
          {label} <strong>{value}</strong>
        </span>
      ))}
    </div>
  );
}

type Kind = "curve" | "second-curve" | "third-curve" | "gain" | "loss";

/** A sample of what stands in a drawing. */
export function Swatch({ kind }: { kind: Kind }) {
  return (
    <svg className="drawing swatch" viewBox="0 0 20 12" aria-hidden="true">
      <path className={kind} d={kind === "gain" || kind === "loss" ? "M0 0H20V12H0Z" : "M2 6H18"} />
    </svg>
  );
}

export function Legend({ entries }: { entries: readonly (readonly [kind: Kind, label: string])[] }) {
  return (
    <ul className="demonstration-legend">
      {entries.map(([kind, label]) => (
        <li key={kind}>
          <Swatch kind={kind} /> {label}
        </li>
      ))}
    </ul>
  );
}
