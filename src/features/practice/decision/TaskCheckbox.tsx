import type { ComponentProps } from "react";
import { Checkbox } from "../../../ui/primitives/Checkbox";
import "./TaskCheckbox.css";

/** An entry of a list of things to do, struck through when it is done. */
export function TaskCheckbox(checkbox: ComponentProps<typeof Checkbox>) {
  return (
    <div className="task-checkbox">
      <Checkbox {...checkbox} />
    </div>
  );
}
