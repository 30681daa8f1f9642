import { useTextChoice } from "../device/settingsPreferences";

/** Parts two sentences, or a link from the words beside it. Chinese runs them together. */
export function EnglishGap() {
  return useTextChoice()("", " ");
}
