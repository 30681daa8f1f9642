import { useEnglishInterface, useTextChoice, writeDeviceSetting } from "../device/settingsPreferences";
import { announce } from "../feedback/Announcer";
import { Button } from "./Button";
import "./LanguageSwitch.css";

/** For whoever can't read a page from which the settings aren't in reach yet. It speaks the other language. */
export function LanguageSwitch() {
  const choose = useTextChoice();
  const other = useEnglishInterface() ? "zh" : "en";
  const change = () => {
    if (writeDeviceSetting("language", other)) announce(choose("This page is now in English.", "页面现在是中文。"));
  };
  return (
    <Button variant="text" className="language-switch" lang={other} onClick={change}>
      {choose("English", "中文")}
    </Button>
  );
}
