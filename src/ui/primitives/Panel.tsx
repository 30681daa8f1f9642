import type { CSSProperties, ReactNode } from "react";
import "./Panel.css";

/** A flat panel of ink. One on a page, always first. */
export function InkPanel({ children }: { children: ReactNode }) {
  return (
    <section className="ink-panel panel-flat" style={pictures({ art: "band-data" })}>
      {children}
    </section>
  );
}

type HeroPanelProps = {
  picture: string;
  /** The button under the words. */
  action: ReactNode;
  children: ReactNode;
};

/** A panel across the page with its picture beside the words. */
export function HeroPanel({ picture, action, children }: HeroPanelProps) {
  return (
    <section className="ink-panel panel-hero">
      <div>{children}</div>
      <img src={`/strivane/illustrations/${picture}.svg`} alt="" />
      {action}
    </section>
  );
}

type TallPanelProps = {
  art: string;
  /** The picture of the flat panel that phones show. Without one, phones show the words alone. */
  phoneArt?: string;
  /** Ink everywhere but in lessons. */
  tone?: "ink" | "cloth";
  children: ReactNode;
};

/** On the desktop a panel as high as the window, with words at its top and a picture at its foot. */
export function TallPanel({ art, phoneArt, tone = "ink", children }: TallPanelProps) {
  return (
    <section
      className={`panel-tall panel-tall-${tone}`}
      data-art={art}
      data-phone-art={phoneArt}
      style={pictures(phoneArt ? { art, "phone-art": phoneArt } : { art })}
    >
      {children}
    </section>
  );
}

function pictures(names: Record<string, string>): CSSProperties {
  return Object.fromEntries(
    Object.entries(names).map(([use, name]) => [`--${use}`, `url("/strivane/illustrations/${name}.svg")`]),
  );
}
