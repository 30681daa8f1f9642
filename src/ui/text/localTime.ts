import { isEnglishInterface } from "../device/settingsPreferences";

/** By the device's clock and in the interface's language, whatever the browser's own is. */
export function localTime(instant: string | number): string {
  return new Date(instant).toLocaleString(interfaceLocale());
}

export function localDate(instant: string | number): string {
  return new Date(instant).toLocaleDateString(interfaceLocale());
}

function interfaceLocale(): string {
  return isEnglishInterface() ? "en-US" : "zh-CN";
}
