import { onReturn } from "../../platform/learnerReturn";

const missing = new Set<HTMLImageElement>();

/**
 * A decorative picture that can't be fetched leaves its place empty, where browsers draw a torn sheet of paper. It comes once the
 * learner is back with a connection.
 */
export function hideMissingPictures(): void {
  // Neither event bubbles.
  document.addEventListener("error", hide, { capture: true });
  document.addEventListener("load", show, { capture: true });
  onReturn(fetchAgain, new AbortController().signal);
}

function hide({ target }: Event): void {
  if (!(target instanceof HTMLImageElement) || target.alt) return;
  target.style.visibility = "hidden";
  missing.add(target);
}

function show({ target }: Event): void {
  if (target instanceof HTMLImageElement && missing.delete(target)) target.style.visibility = "";
}

function fetchAgain(): void {
  for (const picture of missing) {
    const { src } = picture;
    if (picture.isConnected) picture.src = src;
    else missing.delete(picture);
  }
}
