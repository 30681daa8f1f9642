import type { ReactNode } from "react";
import { Heading } from "./Heading";
import "./FigureCard.css";

type FigureCardProps = {
  title: ReactNode;
  /** A small line over the title: what the figure is made of. */
  kicker?: ReactNode;
  /** A switch, then the drawing. */
  children: ReactNode;
  /** Facts of the figure in words, side by side. */
  facts?: ReactNode;
};

/** The frame of a drawn figure. Beside a lesson's tall panel it does without one. */
export function FigureCard({ title, kicker, children, facts }: FigureCardProps) {
  return (
    <figure className="figure-card">
      <figcaption>
        <div>
          {kicker && <p className="note">{kicker}</p>}
          <Heading>{title}</Heading>
        </div>
      </figcaption>
      {children}
      {facts && <div className="figure-card-facts">{facts}</div>}
    </figure>
  );
}

type ChartCardProps = Omit<FigureCardProps, "kicker" | "children"> & {
  /** Stands at the right of the title. */
  right?: ReactNode;
  /** The chart, as far as there is one. */
  children?: ReactNode;
};

/** The frame of a market chart, which lies on a white plate in both themes. */
export function ChartCard({ title, right, children, facts }: ChartCardProps) {
  return (
    <figure className="figure-card chart-card">
      <figcaption>
        <Heading>{title}</Heading>
        {right}
      </figcaption>
      {children && <div className="chart-plate">{children}</div>}
      {facts && <div className="figure-card-facts">{facts}</div>}
    </figure>
  );
}
