import type { ComponentProps, ReactNode } from "react";
import { Icon } from "../icons/Icon";
import "./Details.css";

type DetailsProps = ComponentProps<"details"> & { summary: ReactNode };

/** A row that unfolds what few need. */
export function Details({ summary, children, ...details }: DetailsProps) {
  return (
    <details {...details} className="details">
      <summary>
        {summary}
        <Icon name="chevronDown" />
      </summary>
      <div>{children}</div>
    </details>
  );
}
