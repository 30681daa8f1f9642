import { useSyncExternalStore } from "react";
import { onChangeElsewhere } from "../../platform/otherTabs";
import { stoppable } from "../../platform/stoppable";
import { storedText } from "../../platform/textStore";
import { hear, tell } from "../../platform/windowEvents";
import { primeFeedbackAudio, stopFeedbackSound } from "./feedbackSound";

const storageKeys = {
  sound: "tarnel-interaction-sound-v1",
  haptics: "tarnel-interaction-haptics-v1",
};
type FeedbackSwitch = keyof typeof storageKeys;

/** Whether presses may be answered with sound or touch on this device. */
export function readFeedbackSetting(name: FeedbackSwitch): boolean {
  return (storedText(storageKeys[name]) ?? "on") === "on";
}

/** False when the device refuses to store it; nothing has changed then. */
export function writeFeedbackSetting(name: FeedbackSwitch, isOn: boolean): boolean {
  try {
    localStorage.setItem(storageKeys[name], isOn ? "on" : "off");
  } catch {
    return false;
  }
  if (name === "sound") (isOn ? primeFeedbackAudio : stopFeedbackSound)();
  tell("tarnel:interaction-feedback-preferences");
  return true;
}

export function useFeedbackSetting(name: FeedbackSwitch): boolean {
  return useSyncExternalStore(subscribe, () => readFeedbackSetting(name));
}

function subscribe(listener: () => void): () => void {
  return stoppable((signal) => {
    hear("tarnel:interaction-feedback-preferences", listener, signal);
    window.addEventListener("storage", listener, { signal });
  });
}

// Another tab may have switched sounds off.
onChangeElsewhere(storageKeys.sound, () => readFeedbackSetting("sound") || stopFeedbackSound());
