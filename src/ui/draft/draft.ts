import { LiveValue } from "../../platform/liveValue";
import { newestLast } from "../../platform/newestLast";
import { noteOpenSave } from "../../platform/openSaves";

export interface DraftState<Value> {
  readonly value: Value;
  /** Whether the record has the value already. `failed` stays until a later save succeeds. */
  readonly record: "saving" | "saved" | "failed";
  /** What the last save threw. */
  readonly error?: unknown;
}

/** Tells whether the value is in the record now. */
export type SaveDraft<Value> = (value: Value) => Promise<boolean>;

/** What a learner is working on: every change shows at once, and is written behind it when typing rests. */
export class Draft<Value> {
  readonly #live: LiveValue<DraftState<Value>>;
  readonly #keep: SaveDraft<Value>;
  readonly #rest: number;
  #timer: ReturnType<typeof setTimeout> | undefined;
  #endOpenSave: (() => void) | undefined;

  /** `rest`: milliseconds without a change until it is written. */
  constructor(value: Value, save: SaveDraft<Value>, rest: number) {
    this.#live = new LiveValue<DraftState<Value>>({ value, record: "saved" });
    this.#keep = newestLast((newest: Value) => this.#save(newest, save));
    this.#rest = rest;
  }

  readonly get = (): DraftState<Value> => this.#live.get();
  readonly subscribe = (listener: () => void): (() => void) => this.#live.subscribe(listener);

  readonly change = (update: (value: Value) => Value): void => {
    const state = this.get();
    const value = update(state.value);
    if (value === state.value) return;
    this.#live.set({ ...state, value, record: state.record === "failed" ? "failed" : "saving" });
    this.#endOpenSave ??= noteOpenSave(this.finish);
    clearTimeout(this.#timer);
    this.#timer = setTimeout(() => void this.#keep(value), this.#rest);
  };

  /** Takes over what came into the record from elsewhere. What is typed here goes first. */
  readonly follow = (update: (value: Value) => Value): void => {
    const state = this.get();
    if (state.record === "saved") this.#live.set({ ...state, value: update(state.value) });
  };

  /** Writes at once what isn't in the record yet. Tells whether it is there now. */
  readonly finish = async (): Promise<boolean> => {
    while (this.get().record !== "saved") {
      const { value } = this.get();
      clearTimeout(this.#timer);
      const isSaved = await this.#keep(value);
      if (value === this.get().value) return isSaved;
    }
    return true;
  };

  async #save(value: Value, save: SaveDraft<Value>): Promise<boolean> {
    let isSaved = false;
    let error: unknown;
    try {
      isSaved = await save(value);
    } catch (failure) {
      error = failure;
    }
    if (value !== this.get().value) return isSaved;
    this.#live.set({ value, record: isSaved ? "saved" : "failed", error });
    // Tried again by a later page, a failed save could replace something newer.
    this.#endOpenSave?.();
    this.#endOpenSave = undefined;
    return isSaved;
  }
}
