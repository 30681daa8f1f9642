import { useId, useState } from "react";
import { IconButton } from "./IconButton";

/** A question mark, and what the place with its explanation needs, which may stand elsewhere. */
export function useExplanation(label: string) {
  const [isOpen, setOpen] = useState(false);
  const id = useId();
  const button = (
    <IconButton
      label={label}
      icon={{ sign: "?" }}
      aria-expanded={isOpen}
      aria-controls={id}
      onClick={() => setOpen(!isOpen)}
    />
  );
  return { button, place: { id, hidden: !isOpen } };
}
