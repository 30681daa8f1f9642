import { phone } from "./phone";
import { settings } from "./settings/builtSettings";

/** Where something lies that is published beside the page. The phone app brings the page alone: its host has the rest. */
export function besidePage(address: string): string {
  const host = settings.hostedApplicationAddress;
  return phone() && URL.canParse(address, host) ? new URL(address, host).href : address;
}
