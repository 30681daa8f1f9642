/**
 * What has the focus may go: a button with the question that it answers, an entry that another tab deletes, a notice once all is
 * well. Parts of a page that know a better place give the focus on themselves. Otherwise the page gets it, or it would begin
 * again at the top of the window.
 */
export function keepFocus(): void {
  let latest: EventTarget | null = null;
  const look = () => {
    if (!(latest instanceof Element) || latest.isConnected) return;
    latest = null;
    requestAnimationFrame(() => {
      if (document.activeElement === document.body) document.querySelector("main")?.focus({ preventScroll: true });
    });
  };
  document.addEventListener("focusin", ({ target }) => void (latest = target));
  new MutationObserver(look).observe(document.body, { childList: true, subtree: true });
}
