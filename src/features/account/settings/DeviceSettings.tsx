import { useState } from "react";
import {
  type DeviceSettingName,
  type DeviceSettingValue,
  useDeviceSetting,
  useTextChoice,
  writeDeviceSetting,
} from "../../../ui/device/settingsPreferences";
import { useFeedbackSetting, writeFeedbackSetting } from "../../../ui/feedback/feedbackSettings";
import { Alert } from "../../../ui/primitives/Feedback";
import { RadioList } from "../../../ui/primitives/RadioList";
import { Switch } from "../../../ui/primitives/Switch";

export function AppearanceSetting() {
  const choose = useTextChoice();
  return (
    <DeviceChoice
      name="theme"
      label={choose("显示模式", "Color mode")}
      options={[
        { value: "light", label: choose("浅色模式", "Light"), picture: "look-light" },
        { value: "dark", label: choose("深色模式", "Dark"), picture: "look-dark" },
      ]}
    />
  );
}

export function LanguageSetting() {
  const choose = useTextChoice();
  return (
    <DeviceChoice
      name="language"
      label={choose("界面语言", "Interface language")}
      options={[
        { value: "system", label: choose("跟随系统", "System") },
        { value: "zh", label: "简体中文" },
        { value: "en", label: "English" },
      ]}
    />
  );
}

export function CurrencySetting() {
  const choose = useTextChoice();
  const currencies = {
    CNY: choose("人民币", "Chinese yuan"),
    USD: choose("美元", "US dollar"),
    HKD: choose("港元", "Hong Kong dollar"),
    EUR: choose("欧元", "Euro"),
    GBP: choose("英镑", "British pound"),
    JPY: choose("日元", "Japanese yen"),
  };
  return (
    <DeviceChoice
      name="currency"
      label={choose("偏好货币", "Preferred currency")}
      options={Object.entries(currencies).map(([code, label]) => ({
        value: code as keyof typeof currencies,
        label,
        note: choose(`（${code}）`, ` (${code})`),
      }))}
    />
  );
}

export function SoundSetting() {
  const choose = useTextChoice();
  const isOn = useFeedbackSetting("sound");
  const [isRefused, setRefused] = useState(false);
  return (
    <>
      <Switch
        label={choose("交互音效", "Interaction sounds")}
        checked={isOn}
        onChange={(wanted) => setRefused(!writeFeedbackSetting("sound", wanted))}
      />
      {isRefused && <StorageAlert />}
    </>
  );
}

type DeviceChoiceProps<Name extends DeviceSettingName> = {
  name: Name;
  label: string;
  options: readonly { value: DeviceSettingValue<Name>; label: string; note?: string; picture?: string }[];
};

function DeviceChoice<Name extends DeviceSettingName>({ name, ...list }: DeviceChoiceProps<Name>) {
  const value = useDeviceSetting(name);
  const [isRefused, setRefused] = useState(false);
  return (
    <div data-belated-press="off">
      <RadioList {...list} value={value} onChange={(chosen) => setRefused(!writeDeviceSetting(name, chosen))} />
      {isRefused && <StorageAlert />}
    </div>
  );
}

function StorageAlert() {
  const choose = useTextChoice();
  return (
    <Alert>
      {choose("保存失败，请检查设备存储后重试。", "Could not save. Check your device storage and try again.")}
    </Alert>
  );
}
