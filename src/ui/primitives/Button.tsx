import type { ButtonHTMLAttributes, MouseEvent } from "react";
import type { To } from "react-router";
import { OriginLink } from "../navigation/OriginLink";
import { BusyThreads } from "./BusyThreads";
import "./Button.css";

type ButtonProps = ButtonHTMLAttributes<HTMLElement> & {
  /** Makes it a link that looks like a button. */
  to?: To;
  variant?: "primary" | "secondary" | "text" | "dark" | "quiet";
  /** The page behind the link takes the place of this one, and leads back to where this one was opened. */
  takesPlace?: boolean;
  /** How the page behind the link moves in. */
  motion?: "back";
  /** Work is under way: the button keeps its colour and takes no press. */
  busy?: boolean;
};

/** A button that can't be used refuses the press and keeps the focus. Browsers throw that away with `disabled`. */
export function Button({
  to,
  variant = "primary",
  disabled = false,
  takesPlace,
  motion,
  busy = false,
  className,
  children,
  type = "button",
  ...attributes
}: ButtonProps) {
  const classes = ["button", `button-${variant}`, className].filter(Boolean).join(" ");
  if (to !== undefined && disabled)
    return (
      <span className={classes} aria-disabled="true">
        {children}
      </span>
    );
  if (to !== undefined)
    return (
      <OriginLink
        to={to}
        replace={takesPlace}
        preserveOrigin={takesPlace}
        state={motion && { motion }}
        className={classes}
        {...attributes}
      >
        {children}
      </OriginLink>
    );
  return (
    <button
      {...attributes}
      type={type}
      className={classes}
      aria-disabled={disabled || busy || undefined}
      aria-busy={busy || undefined}
      onClick={disabled || busy ? refuse : attributes.onClick}
    >
      {busy && <BusyThreads />}
      {children}
    </button>
  );
}

export function refuse(event: MouseEvent): void {
  event.preventDefault();
  event.stopPropagation();
}
