import type { ButtonHTMLAttributes, ReactNode } from "react";
import type { To } from "react-router";
import { Icon, type IconName } from "../icons/Icon";
import { OriginLink } from "../navigation/OriginLink";
import "./IconButton.css";

type IconButtonProps = Omit<ButtonHTMLAttributes<HTMLElement>, "children"> & {
  /** What it does, for those who don't see the icon. */
  label: string;
  /** An icon's name, or a sign such as "?". */
  icon: IconName | { sign: ReactNode };
  /** `plain` has no disc, `primary` a violet one. */
  variant?: "quiet" | "plain" | "primary";
  to?: To;
};

export function IconButton({ label, icon, variant = "quiet", to, className, ...attributes }: IconButtonProps) {
  const shared = {
    title: label,
    ...attributes,
    className: ["icon-button", `icon-button-${variant}`, className].filter(Boolean).join(" "),
    "aria-label": label,
  };
  const face = <span>{typeof icon === "string" ? <Icon name={icon} size={20} /> : icon.sign}</span>;
  if (to !== undefined)
    return (
      <OriginLink {...shared} to={to}>
        {face}
      </OriginLink>
    );
  return (
    <button type="button" {...shared}>
      {face}
    </button>
  );
}
