/** Calls back when another tab has changed what local storage keeps under the key, or has cleared everything. */
export function onChangeElsewhere(storageKey: string, react: () => void, signal?: AbortSignal): void {
  const hear = ({ key }: StorageEvent) => {
    if (key === null || key === storageKey) react();
  };
  window.addEventListener("storage", hear, signal && { signal });
}
