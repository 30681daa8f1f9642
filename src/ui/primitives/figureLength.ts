import { type CSSProperties, isValidElement, type ReactNode } from "react";

/** Long amounts get smaller instead of breaking: the room is shared among so many characters. */
export function figureLength(value: ReactNode): CSSProperties | undefined {
  const text = textOf(value);
  return text === undefined ? undefined : ({ "--length": text.length } as CSSProperties);
}

/** Also that of an amount in colour, and of threads in the place of one. */
function textOf(value: ReactNode): string | undefined {
  if (typeof value === "string") return value;
  if (!isValidElement<{ like?: string; children?: ReactNode }>(value)) return undefined;
  return value.props.like ?? textOf(value.props.children);
}
