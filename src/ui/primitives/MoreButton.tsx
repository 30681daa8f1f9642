import { type ComponentProps, type MouseEvent, useLayoutEffect, useRef } from "react";
import { giveFocus } from "../navigation/passFocusOn";
import { Button } from "./Button";

type MoreButtonProps = Omit<ComponentProps<typeof Button>, "to" | "onClick"> & { onClick: () => void };

/** Shows more of the list above it. It goes with the last portion, and leaves the focus to the first entry of that. */
export function MoreButton({ onClick, ...button }: MoreButtonProps) {
  const pressed = useRef<Element>(null);
  useLayoutEffect(
    () => () => {
      if (pressed.current !== document.activeElement) return;
      const list = pressed.current?.previousElementSibling;
      const last = (list?.querySelector("tbody") ?? list)?.lastElementChild;
      queueMicrotask(() => giveFocus(last?.nextElementSibling ?? last));
    },
    [],
  );
  const press = (event: MouseEvent) => {
    pressed.current = event.currentTarget;
    onClick();
  };
  return <Button variant="secondary" {...button} onClick={press} />;
}
