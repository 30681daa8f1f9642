/** Gives what was read last for a while, and reads again then, or after a failure. */
export function kept<T>(milliseconds: number, read: () => Promise<T>): () => Promise<T> {
  let last: { value: Promise<T>; until: number } | undefined;
  return () => {
    if (!last || last.until < Date.now()) {
      const value = read();
      last = { value, until: Date.now() + milliseconds };
      value.catch(() => (last = undefined));
    }
    return last.value;
  };
}
