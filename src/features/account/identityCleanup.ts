import { createContext } from "react";
import type { CleanUpIdentity } from "../../cloud/account/deleteAccount";

/** Fetches what forgets a deleted account. The application's root gives it, since every subject keeps something of accounts. */
export const IdentityCleanupContext = createContext<() => Promise<CleanUpIdentity>>(async () => {
  throw new Error("Missing identity cleanup");
});
