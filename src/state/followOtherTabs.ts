import type { LearnerStore } from "./learnerStore";

/** Shows what other tabs commit, soon after they did. Gives the function that ends it. */
export function followOtherTabs(store: LearnerStore): () => void {
  const { stateKey, storage } = store.surroundings;
  const refresh = () => void store.refresh();
  const hear = ({ key }: StorageEvent) => {
    // Without a key, everything was cleared.
    if (key === null || key === stateKey) refresh();
  };
  window.addEventListener("storage", hear);
  window.addEventListener("focus", refresh);
  const endCommits = storage.subscribe(refresh);
  return () => {
    window.removeEventListener("storage", hear);
    window.removeEventListener("focus", refresh);
    endCommits();
  };
}
