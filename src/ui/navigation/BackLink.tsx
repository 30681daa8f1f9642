import type { ReactNode } from "react";
import { Link } from "react-router";
import { Icon } from "../icons/Icon";
import { useInterfaceText } from "../text/interfaceText";
import "./BackLink.css";

type BackLinkProps = {
  fallback: string;
  fallbackLabel?: string;
  children?: ReactNode;
  className?: string;
};

/** The chevron that leads back. Its words are for those who don't see it. */
export function BackLink({ fallback, fallbackLabel = "返回", children, className = "" }: BackLinkProps) {
  const translate = useInterfaceText();
  return (
    <Link to={fallback} state={{ motion: "back" }} className={`app-back-control ${className}`.trimEnd()} data-page-back>
      <Icon name="chevronLeft" size={26} strokeWidth={2.4} />
      <span className="app-back-control-label">{translate(children ?? fallbackLabel)}</span>
    </Link>
  );
}
