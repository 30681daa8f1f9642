import type { ReactNode } from "react";
import type { To } from "react-router";
import { Icon } from "../../ui/icons/Icon";
import { OriginLink } from "../../ui/navigation/OriginLink";
import "./ToolCard.css";

type ToolCardProps = {
  to: To;
  /** A name from the folder of illustrations, or a drawing. */
  picture: ReactNode;
  title: ReactNode;
  children: ReactNode;
};

/** A way to a tool, with the picture of what it shows. */
export function ToolCard({ to, picture, title, children }: ToolCardProps) {
  return (
    <OriginLink to={to} className="tool-card">
      {typeof picture === "string" ? (
        <img src={`/strivane/illustrations/${picture}.svg`} alt="" width={540} height={150} />
      ) : (
        picture
      )}
      <strong>
        {title}
        <Icon name="arrow" size={22} />
      </strong>
      <span>{children}</span>
    </OriginLink>
  );
}
