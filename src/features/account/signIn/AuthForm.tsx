import { type FormEvent, type ReactNode, useEffect, useRef } from "react";
import { useTextChoice } from "../../../ui/device/settingsPreferences";
import { Button } from "../../../ui/primitives/Button";
import { focusFirstError } from "../../../ui/primitives/Field";
import { TaskOutcome } from "../../../ui/task/TaskOutcome";
import type { Task } from "../../../ui/task/useTask";

type AuthFormProps = {
  title: string;
  /** Why the learner is here. */
  notice?: ReactNode;
  /** What the main button says. */
  button: string;
  busyButton?: string;
  disabled?: boolean;
  action: Task;
  /** What went wrong, if a field says it already. */
  blame?: string | undefined;
  onSubmit: () => void;
  /** Fields and what explains them. */
  children?: ReactNode;
  /** Ways to other forms. */
  links?: ReactNode;
  note?: ReactNode;
};

/** What all forms of signing in look like: one thing to do, and the ways around it. */
export function AuthForm({
  title,
  notice,
  button,
  busyButton,
  disabled = false,
  action,
  blame,
  onSubmit,
  children,
  links,
  note,
}: AuthFormProps) {
  const choose = useTextChoice();
  const { busy, outcome } = action;
  const form = useRef<HTMLFormElement>(null);
  const lastUsed = useRef<Element>(null);
  const submit = (event: FormEvent) => {
    event.preventDefault();
    if (busy) return;
    lastUsed.current = document.activeElement;
    onSubmit();
  };
  // A field loses the focus when it is disabled. Whoever mistyped goes on there.
  useEffect(() => {
    const field = lastUsed.current;
    if (!busy && document.activeElement === document.body && field instanceof HTMLInputElement) field.focus();
  }, [busy]);
  useEffect(() => {
    if (outcome?.failed) focusFirstError(form.current!);
  }, [outcome]);
  return (
    <form className="auth-form" ref={form} onSubmit={submit}>
      <h1 key={title} ref={takeFocus} tabIndex={-1}>
        {title}
      </h1>
      {notice}
      <fieldset disabled={busy}>{children}</fieldset>
      <Button type="submit" busy={busy} disabled={disabled}>
        {busy ? (busyButton ?? choose("正在处理…", "Working…")) : button}
      </Button>
      <fieldset disabled={busy} className="auth-links">
        {links}
      </fieldset>
      {!blame && <TaskOutcome task={action} />}
      {note && <p className="note">{note}</p>}
    </form>
  );
}

/** What had it may have gone with the form before. */
function takeFocus(heading: HTMLElement | null): void {
  heading?.focus({ preventScroll: true });
}
