import { phone } from "./phone";
import { settings } from "./settings/builtSettings";

/** Where prices and services lie that are published beside the page. The phone app brings the page alone. */
export function hostOrigin(): string {
  const host = settings.hostedApplicationAddress;
  return phone() && URL.canParse(host) ? new URL(host).origin : location.origin;
}
