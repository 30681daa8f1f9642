import type { ReactNode } from "react";
import { Icon } from "../icons/Icon";
import { useInterfaceText } from "../text/interfaceText";
import "./BackSign.css";

/** What every back control shows: a chevron. Its words are for those who don't see it. */
export function BackSign({ children = "返回" }: { children?: ReactNode }) {
  const translate = useInterfaceText();
  return (
    <>
      <Icon name="chevronLeft" size={26} strokeWidth={2.4} />
      <span className="app-back-control-label visually-hidden">{translate(children)}</span>
    </>
  );
}

export function backControlClass(className = ""): string {
  return `app-back-control ${className}`.trimEnd();
}
