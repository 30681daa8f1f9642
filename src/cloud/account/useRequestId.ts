import { useRef } from "react";
import { newUuid } from "../../domain/base/ids";

/**
 * Gives the id for a request: the same again while its contents are the same, so that a save whose answer was lost happens
 * once.
 */
export function useRequestId() {
  const last = useRef<{ readonly contents: string; readonly id: string }>(undefined);
  return {
    idFor(...request: readonly unknown[]): string {
      const contents = JSON.stringify(request);
      if (last.current?.contents !== contents) last.current = { contents, id: newUuid() };
      return last.current.id;
    },
    forget() {
      last.current = undefined;
    },
  };
}
