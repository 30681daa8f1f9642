import { isEnglishInterface, useEnglishInterface } from "../device/settingsPreferences";

/** By the device's clock and in the interface's language, whatever the browser's own is. */
export function localTime(instant: string | number): string {
  return new Date(instant).toLocaleString(interfaceLocale());
}

export function localDate(instant: string | number): string {
  return new Date(instant).toLocaleDateString(interfaceLocale());
}

/** For figures and times that a component formats by itself. */
export function useInterfaceLocale(): string {
  return interfaceLocale(useEnglishInterface());
}

function interfaceLocale(isEnglish = isEnglishInterface()): string {
  return isEnglish ? "en-US" : "zh-CN";
}
