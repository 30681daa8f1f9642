import { type ReactNode, useState } from "react";
import { Button } from "./Button";
import { Checkbox } from "./Checkbox";
import "./Confirmation.css";

type ConfirmationProps = {
  /** Accessible name of the question. */
  label?: string;
  /** What will happen. */
  children: ReactNode;
  /** What the learner ticks before the button takes a press. */
  acknowledgement?: string;
  confirm: string;
  cancel: string;
  busy?: boolean;
  onConfirm: () => void;
  onCancel: () => void;
};

/** Asks once more, on the page itself, before something that can't be undone. */
export function Confirmation({
  label,
  children,
  acknowledgement,
  confirm,
  cancel,
  busy = false,
  onConfirm,
  onCancel,
}: ConfirmationProps) {
  const [acknowledged, setAcknowledged] = useState(acknowledgement === undefined);
  return (
    <div className="confirmation" role="group" aria-label={label} tabIndex={-1} ref={borrowFocus}>
      <div>{children}</div>
      {acknowledgement !== undefined && (
        <Checkbox checked={acknowledged} onChange={setAcknowledged} disabled={busy}>
          {acknowledgement}
        </Checkbox>
      )}
      <Button disabled={!acknowledged} busy={busy} onClick={onConfirm}>
        {confirm}
      </Button>
      <Button variant="text" disabled={busy} onClick={onCancel}>
        {cancel}
      </Button>
    </div>
  );
}

/**
 * Brings the focus here, and back to the button that asked, or to the first one that comes in the question's place. When
 * neither is there, it moves on to what comes next on the page.
 */
function borrowFocus(question: HTMLElement | null): () => void {
  const asker = document.activeElement;
  question?.focus();
  return () => {
    if (!question?.contains(document.activeElement)) return;
    const { parentElement: place, previousSibling: before, nextSibling: after } = question;
    const page = question.closest("main");
    const followers = [...(page?.querySelectorAll<HTMLElement>("button, a[href], input, summary") ?? [])].filter(
      (control) => question.compareDocumentPosition(control) === Node.DOCUMENT_POSITION_FOLLOWING,
    );
    queueMicrotask(() => {
      // In development, React takes every reference once more.
      if (question.isConnected) return;
      const isInPlace = (button: HTMLElement) =>
        (!before?.isConnected || before.compareDocumentPosition(button) === Node.DOCUMENT_POSITION_FOLLOWING) &&
        (!after?.isConnected || after.compareDocumentPosition(button) === Node.DOCUMENT_POSITION_PRECEDING);
      const successor = [...(place?.querySelectorAll("button") ?? [])].find(isInPlace) ?? before;
      const next = asker !== document.body && asker?.isConnected ? asker : successor;
      if (!(next instanceof HTMLButtonElement && takesFocus(next)) && !followers.some(takesFocus)) page?.focus();
    });
  };
}

/** Whatever has gone or is hidden doesn't. */
function takesFocus(control: HTMLElement): boolean {
  control.focus();
  return document.activeElement === control;
}
