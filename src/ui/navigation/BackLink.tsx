/*
 * Renders a back link whose path, label and click handling come from useBackNavigation, which is
 * given the fallback.
 */
import type { ReactNode } from "react";
import { Link } from "react-router";
import { backControlClass, BackSign } from "./BackSign";
import { useBackNavigation } from "./useBackNavigation";

type BackLinkProps = {
  /** Where it leads when the page wasn't opened from another one. */
  fallback: string;
  fallbackLabel?: string;
  /**
   * Replace the label from useBackNavigation unless they are null or undefined.
   */
  children?: ReactNode;
  className?: string;
};

export function BackLink({ fallback, fallbackLabel = "返回", children, className }: BackLinkProps) {
  const { path, label, onClick } = useBackNavigation(fallback, fallbackLabel);
  return (
    <Link to={path} state={{ motion: "back" }} onClick={onClick} className={backControlClass(className)} data-page-back>
      <BackSign>{children ?? label}</BackSign>
    </Link>
  );
}
