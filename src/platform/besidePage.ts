import { parsedAddress } from "../domain/base/addresses";
import { phone } from "./phone";
import { settings } from "./settings/builtSettings";

/** Where something lies that is published beside the page. The phone app brings the page alone: its host has the rest. */
export function besidePage(address: string): string {
  const hosted = phone() && parsedAddress(address, settings.hostedApplicationAddress);
  return hosted ? hosted.href : address;
}
