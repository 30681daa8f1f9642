import { useEffect, useRef } from "react";

/** Where announcements go; the last one is heard. */
let regions: readonly HTMLElement[] = [];

/**
 * Where screen readers listen. They mostly miss a text that comes onto the page together with its live region, so this one
 * stands there from the start. Dialogs silence the page behind them and have their own.
 */
export function Announcer() {
  return <div className="visually-hidden" ref={openRegion} />;
}

/** What is said also stands on the page. The shadow keeps the copy from whoever looks for a text in the document. */
function openRegion(place: HTMLDivElement): () => void {
  const region = document.createElement("div");
  region.ariaLive = "polite";
  const host = document.createElement("div");
  host.attachShadow({ mode: "closed" }).append(region);
  place.append(host);
  regions = [...regions, region];
  return () => {
    regions = regions.filter((other) => other !== region);
    host.remove();
  };
}

/** Says a sentence to whoever listens instead of looking, also when it is the same as the last one. */
export function announce(sentence: string): void {
  const line = document.createElement("p");
  line.textContent = sentence;
  regions.at(-1)?.append(line);
  setTimeout(() => line.remove(), 5000);
}

/**
 * Says what an element shows. The pause lets the focus speak first, and leaves out what is gone again at once. The element
 * itself gets `aria-live="off"`, or it might be heard twice. `changesOnly`: what it shows at first belongs to the page.
 */
export function useAnnouncement<Shown extends HTMLElement>(pause = 300, changesOnly = false) {
  const element = useRef<Shown>(null);
  useSpoken(() => wordsOf(element.current), pause, changesOnly);
  return element;
}

/**
 * Says in a sentence what the page shows in another form, such as a table, once the learner's fingers rest. What stands there
 * at first belongs to the page.
 */
export function useSpokenSentence(sentence: string): void {
  useSpoken(() => sentence, 500, true);
}

function useSpoken(read: () => string, pause: number, changesOnly: boolean): void {
  const latest = useRef<{ text?: string; timer?: ReturnType<typeof setTimeout> }>({});
  useEffect(() => {
    const text = read();
    const { text: said = changesOnly ? text : "", timer } = latest.current;
    if (text === said) {
      latest.current.text = text;
      return;
    }
    clearTimeout(timer);
    latest.current = { text, timer: setTimeout(() => text && announce(text), pause) };
  });
  useEffect(
    () => () => {
      clearTimeout(latest.current.timer);
      latest.current = {};
    },
    [],
  );
}

/** Signs such as the exclamation mark on an alert's disc are only for the eyes. */
function wordsOf(element: HTMLElement | null): string {
  const copy = element?.cloneNode(true) as HTMLElement | undefined;
  copy?.querySelectorAll('[aria-hidden="true"]').forEach((sign) => sign.remove());
  return copy?.textContent ?? "";
}
