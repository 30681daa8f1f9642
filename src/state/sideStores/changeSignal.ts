import { LiveValue } from "../../platform/liveValue";

/** Tells pages that something changed. They compare its version to know whether they have seen the change. */
export class ChangeSignal {
  readonly #version = new LiveValue(0);

  readonly version = this.#version.get;
  readonly subscribe = this.#version.subscribe;

  raise(): void {
    this.#version.set(this.#version.get() + 1);
  }
}
