import type { FocusEvent, KeyboardEvent, MouseEvent, PointerEvent } from "react";
import { LiveValue } from "../../../platform/liveValue";
import { takeStepBack } from "../../../platform/windowEvents";
import { isMotionReduced } from "../../../ui/motion/reducedMotion";

export interface PathPopoverSelection {
  readonly nodeId: string;
  readonly anchor: HTMLElement;
  /** A preview comes and goes with the mouse or the focus; a pinned popover stays until it is closed. */
  readonly mode: "preview" | "pinned";
  /** The keyboard opened it, so the focus moves into it. */
  readonly keyboard: boolean;
  /** Where the node stood in the window when the popover opened. */
  readonly place: DOMRect;
  /** On its way out. Nothing in it can be used any more. */
  readonly closing: boolean;
}

const pause = 180;
const exit = 140;

/** Decides which node of the path shows its popover. */
export class NodePopoverControl {
  readonly #selection = new LiveValue<PathPopoverSelection | undefined>(undefined);
  readonly get = this.#selection.get;
  readonly subscribe = this.#selection.subscribe;

  #popover: HTMLElement | null = null;
  /** Runs before a node under the mouse opens, or before a popover that the mouse has left closes. */
  #pause: ReturnType<typeof setTimeout> | undefined;
  #exit: ReturnType<typeof setTimeout> | undefined;
  #mouse: { readonly clientX: number; readonly clientY: number } | undefined;
  /** Keeps the focus that comes back to a node from opening its popover again. */
  #suppressed: HTMLElement | undefined;

  /** What a node's button tells, the same functions for as long as the path is shown. */
  readonly nodeEvents = {
    onPointerMove: (event: PointerEvent<HTMLElement>) => {
      // Content that scrolls under a resting mouse opens nothing.
      const { clientX, clientY } = this.#mouse ?? {};
      if (event.pointerType === "mouse" && (event.clientX !== clientX || event.clientY !== clientY))
        this.#hover(event.currentTarget);
    },
    onPointerLeave: (event: PointerEvent<HTMLElement>) => this.#leave(event.currentTarget),
    onFocus: ({ currentTarget: anchor }: FocusEvent<HTMLElement>) => {
      if (anchor.matches(":focus-visible")) this.#open(anchor, "preview");
    },
    onBlur: (event: FocusEvent<HTMLElement>) => {
      if (event.currentTarget === this.#current?.anchor) this.#followFocus(event);
    },
    onClick: ({ currentTarget: anchor, detail }: MouseEvent<HTMLElement>) => {
      if (this.#current?.anchor === anchor && this.#current.mode === "pinned") this.close();
      else this.#open(anchor, "pinned", detail === 0);
    },
    onKeyDown: (event: KeyboardEvent<HTMLElement>) => {
      const { currentTarget: anchor, key, shiftKey } = event;
      const entersPopover = key === "Tab" && !shiftKey && this.#current?.anchor === anchor;
      if (key !== "ArrowDown" && !entersPopover) return;
      event.preventDefault();
      this.#open(anchor, "pinned", true);
    },
  };

  readonly popoverEvents = {
    onPointerEnter: () => clearTimeout(this.#pause),
    onPointerLeave: () => this.#leave(),
    onBlur: (event: FocusEvent<HTMLElement>) => this.#followFocus(event),
    onClick: ({ target }: MouseEvent<HTMLElement>) => {
      // In very low windows, a preview lies over its node: the press was meant for that.
      const open = this.#current;
      if (open?.mode === "preview" && !(target as Element).closest("a, button")) this.#open(open.anchor, "pinned");
    },
    onKeyDown: (event: KeyboardEvent<HTMLElement>) => {
      // The popover lies at the end of the document. Its neighbours are those of the node that it belongs to.
      const stops = event.currentTarget.querySelectorAll("button, a");
      const end = event.shiftKey ? stops[0] : stops[stops.length - 1];
      const leaves =
        document.activeElement === end || (event.shiftKey && document.activeElement === event.currentTarget);
      if (event.key !== "Tab" || !leaves) return;
      if (event.shiftKey) event.preventDefault();
      // From here the browser goes on to the next node by itself.
      this.close(true);
    },
  };

  /** Tells where the popover is; gives the function to call when it is gone. */
  attach(popover: HTMLElement): () => void {
    this.#popover = popover;
    return () => {
      if (this.#popover === popover) this.#popover = null;
    };
  }

  /** Starts to follow what happens elsewhere on the page; gives the function that ends it. */
  listen(): () => void {
    const listening = new AbortController();
    const { signal } = listening;
    const closeForGood = () => {
      if (!this.#current) return false;
      this.close(true);
      return true;
    };
    document.addEventListener("pointermove", (event) => (this.#mouse = event), { signal, passive: true });
    document.addEventListener("pointerdown", ({ target }) => !this.#holds(target) && this.close(), { signal });
    document.addEventListener(
      "keydown",
      (event) => event.key === "Escape" && closeForGood() && event.preventDefault(),
      {
        signal,
      },
    );
    document.addEventListener("scroll", this.#followScroll, { signal, passive: true, capture: true });
    takeStepBack("tarnel:request-overlay-dismiss", closeForGood, signal);
    return () => {
      listening.abort();
      clearTimeout(this.#pause);
      clearTimeout(this.#exit);
    };
  }

  close(returnFocus = false): void {
    const open = this.#current;
    if (!open) return;
    clearTimeout(this.#pause);
    this.#selection.set({ ...open, closing: true });
    this.#exit = setTimeout(() => this.#selection.set(undefined), isMotionReduced() ? 0 : exit);

    const { anchor } = open;
    const takesFocus = returnFocus || this.#popover?.contains(document.activeElement);
    this.#suppressed = takesFocus || anchor.matches(":hover, :focus-visible") ? anchor : undefined;
    if (takesFocus) anchor.focus({ preventScroll: true });
  }

  get #current(): PathPopoverSelection | undefined {
    const selection = this.#selection.get();
    return selection?.closing ? undefined : selection;
  }

  #open(anchor: HTMLElement, mode: PathPopoverSelection["mode"], keyboard = false): void {
    if (mode === "preview" && (anchor === this.#suppressed || this.#current?.mode === "pinned")) return;
    clearTimeout(this.#pause);
    clearTimeout(this.#exit);
    this.#suppressed = undefined;
    const [nodeId, place] = [anchor.dataset["node"]!, placeOf(anchor)];
    this.#selection.set({ nodeId, anchor, mode, keyboard, place, closing: false });
  }

  #hover(anchor: HTMLElement): void {
    clearTimeout(this.#pause);
    if (this.#suppressed === anchor) this.#suppressed = undefined;
    if (this.#current?.anchor === anchor) return;
    this.#pause = setTimeout(() => this.#open(anchor, "preview"), pause);
  }

  #leave(anchor?: HTMLElement): void {
    clearTimeout(this.#pause);
    if (this.#suppressed === anchor) this.#suppressed = undefined;
    this.#pause = setTimeout(() => {
      const open = this.#current;
      const isInUse = this.#popover?.matches(":hover, :focus-within, :focus") || open?.anchor.matches(":focus-visible");
      if (open?.mode === "preview" && !isInUse) this.close();
    }, pause);
  }

  #followFocus({ relatedTarget }: FocusEvent): void {
    // A press on the node's words gives the focus to the page around it.
    const isAround = relatedTarget instanceof Node && relatedTarget.contains(this.#current?.anchor ?? null);
    if (!isAround && !this.#holds(relatedTarget)) this.close();
  }

  #followScroll = ({ target }: Event): void => {
    const open = this.#current;
    if (!open || this.#popover?.contains(target as Node)) return;
    // When a notice appears above, browsers scroll too, so that the rest of the page stays where it is.
    const { x, y } = placeOf(open.anchor);
    if (Math.abs(x - open.place.x) >= 1 || Math.abs(y - open.place.y) >= 1) this.close();
  };

  #holds(target: EventTarget | null): boolean {
    const { anchor } = this.#current ?? {};
    const places = [this.#popover, anchor, ...((anchor as HTMLButtonElement | undefined)?.labels ?? [])];
    return target instanceof Node && places.some((place) => place?.contains(target));
  }
}

/** Of the node as a whole: the button in it gives way when it is pressed. */
function placeOf(anchor: HTMLElement): DOMRect {
  return anchor.closest("li")!.getBoundingClientRect();
}
