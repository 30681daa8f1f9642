import { type ComponentProps, useRef } from "react";
import { Button } from "./Button";

type FileButtonProps = Omit<ComponentProps<typeof Button>, "onClick" | "to"> & {
  /** Says what the file is for. */
  label: string;
  accept?: string;
  onChoose: (file: File) => void;
};

/** Lets the learner choose a file, also the same one again. */
export function FileButton({ label, accept = "application/json,.json", onChoose, ...button }: FileButtonProps) {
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
