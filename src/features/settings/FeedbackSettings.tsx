import { useEffect, useRef, useState } from "react";
import { ElasticToggle } from "../../ui/primitives/ElasticToggle";
import { useFeedbackSetting, writeFeedbackSetting } from "../../ui/feedback/feedbackSettings";
import { type FeedbackSound, previewFeedbackSound } from "../../ui/feedback/feedbackSound";
import { hapticsAvailable, performHaptic } from "../../ui/feedback/touchFeedback";
import { Button } from "../../ui/primitives/Button";
import { SelectField } from "../../ui/primitives/SelectField";
import { useInterfaceText } from "../../ui/text/interfaceText";

const previews: { value: FeedbackSound; label: string }[] = [
  { value: "tap", label: "选中短敲击" },
  { value: "correct", label: "答对" },
  { value: "retry", label: "再试" },
  { value: "complete", label: "完成课节" },
  { value: "order", label: "模拟订单确认" },
];

/** What the device may answer presses with. */
export function FeedbackSettings() {
  const translate = useInterfaceText();
  const hasSound = useFeedbackSetting("sound");
  const hasTouch = useFeedbackSetting("haptics");
  const [sound, setSound] = useState<FeedbackSound>("tap");
  const [message, setMessage] = useState("");
  const latest = useRef<AbortController>(undefined);
  useEffect(() => () => latest.current?.abort(), []);

  /** Whatever the learner did before this has no say any more. */
  const begin = (text = "") => {
    latest.current?.abort();
    latest.current = new AbortController();
    setMessage(text);
    return latest.current.signal;
  };
  const change = (name: "sound" | "haptics") => (isOn: boolean) => {
    begin(writeFeedbackSetting(name, isOn) ? "" : "体验设置未保存，请检查设备存储后重试。");
  };
  const preview = async () => {
    const signal = begin("正在加载试听…");
    const isPlayed = await previewFeedbackSound(sound, signal);
    if (!signal.aborted) setMessage(isPlayed ? "已播放试听。" : "暂时无法播放，请重试。");
  };
  const tryTouch = async () => {
    const signal = begin();
    const isFelt = await performHaptic("selection");
    if (!signal.aborted) setMessage(isFelt ? "已发送轻震。" : "没有可用的轻震，请检查系统触感设置。");
  };

  return (
    <fieldset className="stack">
      <legend>{translate("操作音与轻震")}</legend>
      <ElasticToggle checked={hasSound} onChange={change("sound")}>
        {translate("操作音效")}
      </ElasticToggle>
      <div className="sound-preview">
        <SelectField
          label={translate("试听音效")}
          value={sound}
          options={previews.map(({ value, label }) => ({ value, label: translate(label) }))}
          onChange={(chosen) => {
            begin();
            setSound(chosen);
          }}
        />
        <Button variant="secondary" onClick={() => void preview()}>
          {translate("播放试听")}
        </Button>
      </div>
      {hapticsAvailable() && (
        <>
          <ElasticToggle checked={hasTouch} onChange={change("haptics")}>
            {translate("轻震反馈")}
          </ElasticToggle>
          <Button variant="secondary" onClick={() => void tryTouch()}>
            {translate("试试轻震")}
          </Button>
        </>
      )}
      <p className="note" role="status">
        {translate(message)}
      </p>
      <p className="note">
        {translate(
          hapticsAvailable()
            ? "设置仅保存在这台设备。音量由媒体音量控制，轻震跟随系统触感设置。"
            : "音效设置仅保存在这台设备。轻震可在 Android App 体验。",
        )}
      </p>
    </fieldset>
  );
}
