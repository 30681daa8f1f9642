/** Waits no longer than the signal allows for what can't be stopped itself. */
export async function unlessAborted<T>(promise: Promise<T>, signal: AbortSignal): Promise<T> {
  return Promise.race([
    promise,
    new Promise<never>((_, fail) => signal.addEventListener("abort", () => fail(signal.reason), { once: true })),
  ]);
}

/** Waits so many milliseconds at most for what can't be stopped itself. */
export async function inTime<T>(promise: Promise<T>, longest: number, tooLate: () => Error): Promise<T> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeout = new Promise<never>((_, fail) => {
    timer = setTimeout(() => fail(tooLate()), longest);
  });
  return Promise.race([promise, timeout]).finally(() => clearTimeout(timer));
}

/** For those who only need to know whether it worked. */
export async function succeeds(action: Promise<unknown>): Promise<boolean> {
  return action.then(
    () => true,
    () => false,
  );
}
