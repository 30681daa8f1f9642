/**
 * Calls back whenever the learner is back: looks at the page again, or has a connection again. Phones tell of the first by
 * visibility alone, a window beside this one by focus alone.
 */
export function onReturn(react: (to: "page" | "network") => void, signal: AbortSignal): void {
  const lookAgain = () => {
    if (document.visibilityState === "visible") react("page");
  };
  window.addEventListener("focus", lookAgain, { signal });
  document.addEventListener("visibilitychange", lookAgain, { signal });
  window.addEventListener("online", () => react("network"), { signal });
}
