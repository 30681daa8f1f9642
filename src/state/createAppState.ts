import type { LearnerStateDocument } from "../domain/learner/learnerDocument";
import type { LearnerStore, StorageStatus } from "./learnerStore";
import { accountOperations } from "./operations/accountOperations";
import { archiveOperations } from "./operations/archiveOperations";
import { learningOperations } from "./operations/learningOperations";

/** What pages see of the learner's record, and all that they can do with it. */
export interface AppStateContextValue extends LearnerStateDocument, StoreOperations {
  readonly storageStatus: StorageStatus;
  /** State key of the workspace. */
  readonly accountStorageKey: string;
  /** Write epoch of the document; null until it is known. A reset or a restored backup begins a new one. */
  readonly accountEpoch: string | null;
}

export interface AppState {
  /** Another object after every change. */
  readonly value: AppStateContextValue;
  readonly subscribe: (listener: () => void) => () => void;
}

type StoreOperations = ReturnType<typeof operationsOf>;

/** The operations stay the same functions for as long as the store lives, so pages may hold on to them. */
export function createAppState(store: LearnerStore): AppState {
  const operations = operationsOf(store);
  let shown = store.state;
  let value = valueOf();

  function valueOf(): AppStateContextValue {
    const { document, storageStatus, accountEpoch } = shown;
    const { stateKey: accountStorageKey } = store.surroundings;
    // Also without a portrait, so that whoever copies all fields hears of a new one.
    const fields = { profilePortrait: undefined, ...document };
    return { ...fields, ...operations, storageStatus, accountEpoch, accountStorageKey };
  }

  return {
    subscribe: store.subscribe,
    get value() {
      if (shown !== store.state) {
        shown = store.state;
        value = valueOf();
      }
      return value;
    },
  };
}

function operationsOf(store: LearnerStore) {
  return { ...learningOperations(store), ...accountOperations(store), ...archiveOperations(store) };
}
