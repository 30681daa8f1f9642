import { deliverFile } from "../../platform/files";

/** Gives the learner a backup that `writeLocalBackup` made. */
export function deliverLocalBackup(
  backup: string,
  now: number,
  translate: (text: string) => string = (text) => text,
): Promise<void> {
  const day = new Date(now).toISOString().slice(0, 10);
  return deliverFile(
    { name: `strivana-local-backup-${day}.json`, text: backup },
    {
      title: translate("Strivana 本机数据备份"),
      text: translate("此文件包含个人学习与模拟记录，请保存在安全位置。"),
      dialogTitle: translate("导出 Strivana 本机备份"),
    },
  );
}
