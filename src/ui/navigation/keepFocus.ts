/**
 * What has the focus may go: a button with the question that it answers, an entry that another tab deletes, a notice once all is
 * well. Parts of a page that know a better place give the focus on themselves. Otherwise the page gets it, or it would begin
 * again at the top of the window. A field that is disabled while its form is saved gets the focus back.
 */
export function keepFocus(): void {
  let latest: EventTarget | null = null;
  let isDisabled = false;
  // Browsers take the focus away a little later.
  const lead = (part: HTMLElement) =>
    requestAnimationFrame(() => {
      if (document.activeElement === document.body) part.focus({ preventScroll: true });
    });
  const leadToPage = () => {
    // Between two records there is no page at all. The next one gets the focus then.
    const page = document.querySelector("main");
    if (!page) return;
    latest = page;
    lead(page);
  };
  const look = () => {
    if (!(latest instanceof HTMLElement)) return;
    if (!latest.isConnected) leadToPage();
    else if (isDisabled && !latest.matches(":disabled")) {
      isDisabled = false;
      lead(latest);
    }
  };
  document.addEventListener("focusin", ({ target }) => {
    latest = target;
    isDisabled = false;
  });
  document.addEventListener("focusout", ({ target }) => {
    isDisabled = (target as Element).matches(":disabled");
    // Some notices leave their place empty, so that nothing moves.
    if ((target as Element).closest("[inert]")) leadToPage();
  });
  new MutationObserver(look).observe(document.body, { childList: true, subtree: true, attributeFilter: ["disabled"] });
}
