import { type ToggleEvent, useState } from "react";

/** A row that opens by itself while something in it waits, and stays as the learner left it otherwise. */
export function useFold(isNeeded: boolean) {
  const [isOpen, setIsOpen] = useState(false);
  return {
    open: isOpen || isNeeded,
    onToggle: (event: ToggleEvent<HTMLDetailsElement>) => setIsOpen(event.currentTarget.open),
  };
}
