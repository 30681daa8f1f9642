import { deliverFile } from "../../platform/files";

type Translate = (text: string) => string;

/** Gives the learner a backup that `writeLocalBackup` made. */
export function deliverLocalBackup(backup: string, now: number, translate?: Translate): Promise<void> {
  return deliver("strivana-local-backup", backup, now, translate);
}

/** Gives the learner the texts of a record that can't be read, for whoever may still make something of them. */
export function deliverStoredCopies(
  copies: Readonly<Record<string, string | null>>,
  now: number,
  translate?: Translate,
): Promise<void> {
  const file = { format: "tarnel-stored-record-copies", version: 1, exportedAt: new Date(now).toISOString(), copies };
  return deliver("strivana-stored-record", JSON.stringify(file), now, translate);
}

function deliver(
  name: string,
  text: string,
  now: number,
  translate: Translate = (sentence) => sentence,
): Promise<void> {
  const day = new Date(now).toISOString().slice(0, 10);
  return deliverFile(
    { name: `${name}-${day}.json`, content: text },
    {
      title: translate("Strivana 本机数据备份"),
      text: translate("此文件包含个人学习与模拟记录，请保存在安全位置。"),
      dialogTitle: translate("导出 Strivana 本机备份"),
    },
  );
}
