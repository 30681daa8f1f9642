import type { ElementType, ReactNode } from "react";
import { Link, type LinkProps, createPath, useResolvedPath } from "react-router";
import { useInterfaceText } from "../text/interfaceText";
import { backControlClass, BackSign } from "./BackSign";
import { pathOnly } from "./navigationRecord";
import { useBackNavigation } from "./useBackNavigation";

type BackControlProps = LinkProps & {
  /** Leads to `to` even when the page was opened from elsewhere. */
  fixedDestination?: boolean;
  /** The link for a fixed destination. */
  as?: ElementType;
  children?: ReactNode;
};

/** A back control with a destination of its own, which gives way to the page that the learner came from. */
export function BackControl({ fixedDestination = false, as: FixedLink = Link, ...control }: BackControlProps) {
  const translate = useInterfaceText();
  const destination = createPath(useResolvedPath(control.to));
  const { origin, path, label, onClick } = useBackNavigation(destination, "返回上一页");
  const { children, ...link } = { ...control, className: backControlClass(control.className), "data-page-back": true };
  if (fixedDestination)
    return (
      <FixedLink {...link}>
        <BackSign>{children}</BackSign>
      </FixedLink>
    );
  if (!origin)
    return (
      <Link replace {...link} state={{ ...link.state, motion: "back" }}>
        <BackSign>{children}</BackSign>
      </Link>
    );
  const shown = pathOnly(path) === pathOnly(destination) ? children : label;
  const spoken = link["aria-label"] !== undefined && typeof shown === "string" ? translate(shown) : link["aria-label"];
  return (
    <Link {...link} to={path} state={{ motion: "back" }} onClick={onClick} aria-label={spoken}>
      <BackSign>{shown}</BackSign>
    </Link>
  );
}
