/** A value that the page follows. `get` and `subscribe` are made for React's `useSyncExternalStore`. */
export class LiveValue<T> {
  readonly #listeners = new Set<() => void>();
  #value: T;

  constructor(value: T) {
    this.#value = value;
  }

  readonly get = (): T => this.#value;

  readonly set = (value: T): void => {
    if (Object.is(value, this.#value)) return;
    this.#value = value;
    for (const listener of this.#listeners) listener();
  };

  /** Gives the function that ends the subscription. */
  readonly subscribe = (listener: () => void): (() => void) => {
    this.#listeners.add(listener);
    return () => {
      this.#listeners.delete(listener);
    };
  };
}

/** The same for a value that takes a while to get. Nobody waits for it before it is first asked for. */
export function lazyLiveValue<T>(read: () => T): Pick<LiveValue<T>, "get" | "set" | "subscribe"> {
  let live: LiveValue<T> | undefined;
  const opened = () => (live ??= new LiveValue(read()));
  return {
    get: () => opened().get(),
    set: (value) => opened().set(value),
    subscribe: (listener) => opened().subscribe(listener),
  };
}
