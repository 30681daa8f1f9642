import { onReturn } from "../platform/learnerReturn";
import { onChangeElsewhere } from "../platform/otherTabs";
import { stoppable } from "../platform/stoppable";
import type { LearnerStore } from "./learnerStore";

/** Shows what other tabs commit, soon after they did. Gives the function that ends it. */
export function followOtherTabs(store: LearnerStore): () => void {
  const { stateKey, storage } = store.surroundings;
  const refresh = () => void store.refresh();
  return stoppable((signal) => {
    onChangeElsewhere(stateKey, refresh, signal);
    onReturn(refresh, signal);
    signal.addEventListener("abort", storage.subscribe(refresh));
  });
}
