/** Tells pages that something changed. They compare its version to know whether they have seen the change. */
export class ChangeSignal {
  #version = 0;
  readonly #listeners = new Set<() => void>();

  readonly version = (): number => this.#version;

  /** Gives the function that ends the subscription. */
  readonly subscribe = (listener: () => void): (() => void) => {
    this.#listeners.add(listener);
    return () => this.#listeners.delete(listener);
  };

  raise(): void {
    this.#version += 1;
    for (const listener of this.#listeners) listener();
  }
}
