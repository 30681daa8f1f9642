import type { ButtonHTMLAttributes } from "react";
import { backControlClass, BackSign } from "./BackSign";

/** A back control for steps within a page: what it does is up to the page. */
export function BackButton({
  children,
  className,
  type = "button",
  ...button
}: ButtonHTMLAttributes<HTMLButtonElement>) {
  return (
    <button {...button} type={type} className={backControlClass(className)} data-page-back>
      <BackSign>{children}</BackSign>
    </button>
  );
}
