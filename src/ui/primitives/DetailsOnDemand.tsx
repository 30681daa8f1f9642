import { type ComponentProps, useState } from "react";
import { Details } from "./Details";

/** Draws what it holds only while it is open: that may be long, or come from elsewhere. */
export function DetailsOnDemand({ open = false, children, ...details }: ComponentProps<typeof Details>) {
  const [isOpen, setOpen] = useState(open);
  return (
    <Details {...details} open={isOpen} onToggle={(event) => setOpen(event.currentTarget.open)}>
      {isOpen && children}
    </Details>
  );
}
