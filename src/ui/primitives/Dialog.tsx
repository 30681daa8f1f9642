import { type DialogHTMLAttributes, type KeyboardEvent, type ReactNode, useId, useLayoutEffect, useRef } from "react";
import { createPortal } from "react-dom";
import { useStepBack } from "../device/useStepBack";
import { Announcer } from "../feedback/Announcer";
import "./Dialog.css";

type DialogProps = Omit<DialogHTMLAttributes<HTMLDialogElement>, "open" | "onClose" | "onCancel"> & {
  title: string;
  /** Texts and fields. */
  children?: ReactNode;
  /** Buttons, the primary one first. */
  actions?: ReactNode;
  /** Escape, a press beside the dialog and the phone's back button ask for this. */
  onClose: () => void;
};

/** Open while it is rendered. The focus stays inside and goes back to where it was. */
export function Dialog({ title, children, actions, onClose, ...attributes }: DialogProps) {
  const dialog = useRef<HTMLDialogElement>(null);
  const titleId = useId();
  const isPressedBeside = useRef(false);

  useLayoutEffect(() => {
    const element = dialog.current!;
    element.showModal();
    return () => element.close();
  }, []);

  useStepBack("tarnel:request-overlay-dismiss", () => {
    onClose();
  });

  // Within a panel of ink, it would take the panel's white letters onto its own white sheet.
  return createPortal(
    <dialog
      {...attributes}
      ref={dialog}
      className="dialog"
      data-belated-press="off"
      aria-labelledby={titleId}
      onKeyDown={keepFocusInside}
      onCancel={(event) => {
        event.preventDefault();
        onClose();
      }}
      // Browsers close a dialog on the second Escape, whatever the page says.
      onClose={(event) => {
        if (!event.currentTarget.open) onClose();
      }}
      // Closed before the press is over, it would leave the rest of it to what lies under the finger.
      onPointerDown={(event) => (isPressedBeside.current = event.target === event.currentTarget)}
      onClick={(event) => {
        if (event.target === event.currentTarget && isPressedBeside.current) onClose();
      }}
    >
      <div>
        <h2 id={titleId}>{title}</h2>
        {children}
        {actions && <div className="dialog-actions">{actions}</div>}
      </div>
      <Announcer />
    </dialog>,
    document.body,
  );
}

/** Without this, the tab key wanders from the last button into the browser's own bars. */
function keepFocusInside(event: KeyboardEvent<HTMLDialogElement>) {
  if (event.key !== "Tab") return;
  const stops = event.currentTarget.querySelectorAll<HTMLElement>(
    ":is(a[href], button, input, select, textarea, summary, [tabindex]):not(:disabled, [tabindex='-1'])",
  );
  const first = stops[0];
  const last = stops[stops.length - 1];
  if (document.activeElement !== (event.shiftKey ? first : last)) return;
  event.preventDefault();
  (event.shiftKey ? last : first)?.focus();
}
