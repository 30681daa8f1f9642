import { formatDisplayTime } from "../../domain/entry/displayPreferences";
import { useAppState } from "../../state/appState";
import { useInterfaceText } from "./interfaceText";

/** Times of records in the zone that the learner has chosen. */
export function useDisplayTime() {
  const translate = useInterfaceText();
  const zone = useAppState().learnerPreferences.displayTimeZone;
  return {
    zone: zone === "device" ? translate("跟随设备") : zone,
    format: (time: string) => translate(formatDisplayTime(time, zone)),
  };
}
