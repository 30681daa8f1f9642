import type { MouseEvent } from "react";
import { Link, type LinkProps, type To, createPath, useLocation, useResolvedPath } from "react-router";
import { useOriginNavigate } from "./useOriginNavigate";

type OriginLinkProps = LinkProps & {
  /** For links within a page: the way back stays as it was. */
  preserveOrigin?: boolean;
};

/** The link for every way inside the application: the new page's back control leads to where it was pressed. */
export function OriginLink({ preserveOrigin = false, ...link }: OriginLinkProps) {
  const navigateWithOrigin = useOriginNavigate();
  const leadsHere = createPath(useResolvedPath(link.to, { relative: link.relative })) === createPath(useLocation());
  const follow = (event: MouseEvent<HTMLAnchorElement>) => {
    link.onClick?.(event);
    if (event.defaultPrevented || opensElsewhere(event) || link.reloadDocument || leavesApplication(link.to)) return;
    if (link.target && link.target !== "_self") return;
    event.preventDefault();
    const { replace = leadsHere, relative, preventScrollReset, viewTransition, state } = link;
    const options = { replace, relative, preventScrollReset, viewTransition, state };
    navigateWithOrigin(link.to, options, event.currentTarget, preserveOrigin || leadsHere);
  };
  return <Link {...link} onClick={follow} />;
}

/** The browser opens such a press in another tab or window, or saves the page. */
export function opensElsewhere({ button, metaKey, ctrlKey, altKey, shiftKey }: MouseEvent): boolean {
  return button !== 0 || metaKey || ctrlKey || altKey || shiftKey;
}

function leavesApplication(to: To): boolean {
  return typeof to === "string" && /^(?:[a-z][a-z\d+.-]*:|\/\/)/i.test(to);
}
