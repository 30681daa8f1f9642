import { useEffect } from "react";
import { announce } from "../ui/feedback/Announcer";

/**
 * Names the window and the main region after the page's heading, which may have another title for the window. Pages and their
 * headings may come late, and change.
 */
export function usePageName(): void {
  useEffect(() => {
    const follow = () => {
      const main = document.querySelector("main");
      const heading = main?.querySelector("h1");
      const name = heading?.textContent ?? null;
      if (!main || main.ariaLabel === name) return;
      const isLate = !main.ariaLabel && main === document.activeElement;
      main.ariaLabel = name;
      if (!name) return;
      document.title = heading?.dataset["windowTitle"] ?? `${name} · Strivana`;
      // A new page gets the focus, which speaks the name of the region: too early if the page was still on its way.
      if (isLate) announce(name);
    };
    const changes = new MutationObserver(follow);
    changes.observe(document.body, { childList: true, characterData: true, subtree: true });
    return () => changes.disconnect();
  }, []);
}
