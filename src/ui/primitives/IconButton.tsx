import type { ButtonHTMLAttributes, ReactNode } from "react";
import type { To } from "react-router";
import { Icon, type IconName } from "../icons/Icon";
import { OriginLink } from "../navigation/OriginLink";
import { refuse } from "./Button";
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

export function IconButton({
  label,
  icon,
  variant = "quiet",
  to,
  disabled = false,
  className,
  ...attributes
}: IconButtonProps) {
  const shared = {
    // Alone it is name enough. Beside an equal name some screen readers read it as a description, too.
    title: label,
    ...attributes,
    className: ["icon-button", `icon-button-${variant}`, className].filter(Boolean).join(" "),
    "aria-label": attributes.title && attributes.title !== label ? label : undefined,
  };
  const face = <span aria-hidden="true">{typeof icon === "string" ? <Icon name={icon} size={20} /> : icon.sign}</span>;
  if (to !== undefined)
    return (
      <OriginLink {...shared} to={to}>
        {face}
      </OriginLink>
    );
  return (
    <button
      type="button"
      {...shared}
      aria-disabled={disabled || undefined}
      onClick={disabled ? refuse : attributes.onClick}
    >
      {face}
    </button>
  );
}
