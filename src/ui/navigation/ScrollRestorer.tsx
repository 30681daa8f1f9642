import { useLayoutEffect, useRef } from "react";
import { type Location, type NavigationType, createPath, useLocation, useNavigationType } from "react-router";
import { readDeparture, rememberHistoryEntry, saveScrollPosition, savedScrollPosition } from "./historyEntries";
import { toSafeInternalPath } from "./internalPath";
import { type NavigationRecord, type NavigationState, parseNavigationRecord } from "./navigationRecord";
import { useNavigationScope } from "./navigationScope";

/** Content that is still loading may need a while before the page is tall enough. */
const maxTries = 91;
/** Where a part of the page stands when an address names it. */
const belowTopBar = 84;
const takeOverSignals = ["wheel", "touchstart", "pointerdown", "keydown"];

/** Shows every page where the learner left it, and new ones from the top. The shell mounts it once. */
export function ScrollRestorer() {
  const location = useLocation();
  const move: `${NavigationType}` = useNavigationType();
  const scope = useNavigationScope();
  const shown = useRef<{ scope: string; location: Location }>(null);
  /** Where the page is still to be shown. One that completes its own address at once takes it along. */
  const awaited = useRef<Place>(undefined);

  useLayoutEffect(() => {
    const { key, pathname } = location;
    const before = shown.current;
    shown.current = { scope, location };
    // A new scope alone is a reset of the records, which is told on the page where the learner asked for it.
    const staysOnPage =
      before?.scope === scope
        ? move === "REPLACE" && before.location.pathname === pathname
        : before?.location === location;
    rememberHistoryEntry(scope, key);

    const save = () => saveScrollPosition(scope, key, window.scrollY);
    const isNew = move === "PUSH" || key === "default";
    const place = recordToRestore(location, before?.location, move, scope) ??
      (staysOnPage ? awaited.current : undefined) ?? {
        y: staysOnPage ? window.scrollY : move === "POP" ? savedScrollPosition(scope, key) : 0,
        anchor: isNew && location.hash ? { id: location.hash.slice(1), top: belowTopBar } : undefined,
      };
    awaited.current = place;
    const endRestoring = restoreScroll(place, save, () => (awaited.current = undefined));
    const browserRestoration = history.scrollRestoration;
    history.scrollRestoration = "manual";
    window.addEventListener("scroll", save, { passive: true });
    // A page that changes its own address keeps the focus where it is; a new page gets it at its beginning.
    // What a window opens with leaves it to the browser.
    if (key !== "default" && !staysOnPage) document.getElementById("main-content")?.focus({ preventScroll: true });
    return () => {
      endRestoring();
      history.scrollRestoration = browserRestoration;
      window.removeEventListener("scroll", save);
    };
  }, [location, move, scope]);
  return null;
}

type Place = Pick<NavigationRecord, "y" | "anchor">;

function recordToRestore(
  location: Location<NavigationState | null>,
  before: Location<NavigationState | null> | undefined,
  move: `${NavigationType}`,
  scope: string,
): NavigationRecord | undefined {
  if (move === "PUSH") return undefined;
  const wanted = location.state?.navigationRestore;
  // A page that changes its own address passes its state on. The learner has been at that place, and may have gone on.
  if (move === "REPLACE" && before !== location && wanted === before?.state?.navigationRestore) return undefined;
  const record = parseNavigationRecord(move === "POP" ? readDeparture() : wanted, scope);
  const describesEntry = move === "REPLACE" || record?.key === location.key;
  return record && describesEntry && record.path === toSafeInternalPath(createPath(location)) ? record : undefined;
}

/** Tries until the page is tall enough and what was pressed is there again, or until the learner takes over. */
function restoreScroll({ y: offset, anchor }: Place, save: () => void, onEnd: () => void): () => void {
  let tries = 0;
  let isTallEnough = false;
  const attempt = () => {
    if (!isTallEnough) {
      window.scrollTo(0, offset);
      isTallEnough = window.scrollY > offset - 2;
    }
    const pressed = anchor && document.getElementById(anchor.id);
    // It may stand elsewhere on the page by now. In a bar that stays in view, it doesn't.
    const target = pressed ? Math.max(0, window.scrollY + pressed.getBoundingClientRect().top - anchor.top) : offset;
    if (pressed && pressed !== document.activeElement) pressed.focus({ preventScroll: true });
    window.scrollTo(0, target);
    tries += 1;
    const missed = !isTallEnough || (anchor && !pressed) || Math.abs(window.scrollY - target) > 2;
    if (missed && tries < maxTries) frame = requestAnimationFrame(attempt);
    else {
      onEnd();
      save();
    }
  };
  let frame = requestAnimationFrame(attempt);
  const takeOver = () => {
    cancelAnimationFrame(frame);
    onEnd();
  };
  for (const signal of takeOverSignals) window.addEventListener(signal, takeOver, { passive: true });
  return () => {
    cancelAnimationFrame(frame);
    for (const signal of takeOverSignals) window.removeEventListener(signal, takeOver);
  };
}
