import { useAppState } from "../state/appState";
import { StandingNotice } from "../ui/primitives/StandingNotice";
import { useInterfaceText } from "../ui/text/interfaceText";

const warnings = {
  "restore-error": "本机记录尚未安全读取，已暂停普通保存。请保留原记录，并在本机数据中恢复有效备份或明确重置。",
  "save-error": "本机写入未完成，或浏览器无法保证多标签页一致性。请保留页面并导出备份；未确认的操作不会记为成功。",
  "queue-full": "待同步学习记录达到安全容量，请先联网同步或导出；本次修改未覆盖原记录。",
  "native-fallback": "原生本机存储暂不可用，数据暂存在此 App 的网页存储中；清除 App 数据或卸载会删除这些记录。",
};

/** Says on every page when the learner's record isn't safely stored. */
export function StorageStatusBanner() {
  const translate = useInterfaceText();
  const { storageStatus, paperAccount } = useAppState();
  const warning = !paperAccount
    ? "资金记录未通过校验，原存储未被覆盖。请恢复有效备份，或在本机数据中确认新建体验账户。"
    : storageStatus === "ready"
      ? ""
      : warnings[storageStatus];
  return <StandingNotice tone="warning" text={translate(warning)} />;
}
