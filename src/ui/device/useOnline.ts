import { useSyncExternalStore } from "react";
import { stoppable } from "../../platform/stoppable";

/** Whether the device has a connection, which needn't lead anywhere. */
export function useOnline(): boolean {
  return useSyncExternalStore(subscribe, () => navigator.onLine);
}

function subscribe(changed: () => void): () => void {
  return stoppable((signal) => {
    for (const event of ["online", "offline"]) window.addEventListener(event, changed, { signal });
  });
}
