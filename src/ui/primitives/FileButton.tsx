import { type ComponentProps, useRef } from "react";
import { phone } from "../../platform/phone";
import { Button } from "./Button";

type FileButtonProps = Omit<ComponentProps<typeof Button>, "onClick" | "to"> & {
  /** Says what the file is for. */
  label: string;
  accept?: string;
  onChoose: (file: File) => void;
};

/** Lets the learner choose a file, also the same one again. */
export function FileButton({ label, accept = jsonFiles(), onChoose, ...button }: FileButtonProps) {
  const input = useRef<HTMLInputElement>(null);
  return (
    <>
      <Button {...button} onClick={() => input.current?.click()} />
      <input
        ref={input}
        type="file"
        accept={accept}
        aria-label={label}
        hidden
        onChange={({ currentTarget }) => {
          const file = currentTarget.files?.[0];
          currentTarget.value = "";
          if (file) onChoose(file);
        }}
      />
    </>
  );
}

/** Phones often don't know what a JSON file is, and would let nobody choose it. */
function jsonFiles(): string {
  return phone() ? "*/*" : "application/json,.json";
}
