import { useSyncExternalStore } from "react";
import { primeFeedbackAudio, stopFeedbackSound } from "./feedbackSound";

const storageKeys = {
  sound: "tarnel-interaction-sound-v1",
  haptics: "tarnel-interaction-haptics-v1",
};
type FeedbackSwitch = keyof typeof storageKeys;

const changeSignal = "tarnel:interaction-feedback-preferences";

/** Whether presses may be answered with sound or touch on this device. */
export function readFeedbackSetting(name: FeedbackSwitch): boolean {
  try {
    return (localStorage.getItem(storageKeys[name]) ?? "on") === "on";
  } catch {
    return true;
  }
}

/** False when the device refuses to store it; nothing has changed then. */
export function writeFeedbackSetting(name: FeedbackSwitch, isOn: boolean): boolean {
  try {
    localStorage.setItem(storageKeys[name], isOn ? "on" : "off");
  } catch {
    return false;
  }
  if (name === "sound") (isOn ? primeFeedbackAudio : stopFeedbackSound)();
  window.dispatchEvent(new Event(changeSignal));
  return true;
}

export function useFeedbackSetting(name: FeedbackSwitch): boolean {
  return useSyncExternalStore(subscribe, () => readFeedbackSetting(name));
}

function subscribe(listener: () => void): () => void {
  window.addEventListener(changeSignal, listener);
  window.addEventListener("storage", listener);
  return () => {
    window.removeEventListener(changeSignal, listener);
    window.removeEventListener("storage", listener);
  };
}

// Another tab may have switched sounds off.
window.addEventListener("storage", ({ key }) => {
  if ((key === null || key === storageKeys.sound) && !readFeedbackSetting("sound")) stopFeedbackSound();
});
