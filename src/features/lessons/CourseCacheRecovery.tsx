import { useId, useRef, useState } from "react";
import { type CatalogSyncStatus, repairCourseCatalogCache } from "../../cloud/catalogue/catalogSync";
import { type CourseCacheBackup, deleteCourseCacheBackup } from "../../state/courses/courseCacheBackups";
import { exportCourseCacheRaw } from "../../state/courses/exportCourseCacheRaw";
import { Button } from "../../ui/primitives/Button";
import { Card } from "../../ui/primitives/Card";
import { Details } from "../../ui/primitives/Details";
import { Alert } from "../../ui/primitives/Feedback";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { localTime } from "../../ui/text/localTime";
import { useCourseCacheBackups } from "./useCourseCacheBackups";

type CourseCacheRecoveryProps = { origin: string; status: CatalogSyncStatus };

/**
 * Lets learners keep the text of damaged courses, fetch the courses anew, and look after the texts that were kept. Shows
 * nothing while there is no such text.
 */
export function CourseCacheRecovery({ origin, status: { phase, corruptRaw } }: CourseCacheRecoveryProps) {
  const translate = useInterfaceText();
  const backups = useCourseCacheBackups(origin);
  const [rawToReplace, setRawToReplace] = useState<string>();
  const [result, setResult] = useState("");
  const [isRunning, setIsRunning] = useState(false);
  const hasBegun = useRef(false);
  const id = useId();
  const resultLine = `${id}-result`;
  const prepareButton = `${id}-prepare`;

  /** One action at a time, however fast the buttons are pressed. */
  const run = async (action: () => Promise<unknown>, failure: string) => {
    if (hasBegun.current) return;
    hasBegun.current = true;
    setIsRunning(true);
    await action().catch(() => setResult(failure));
    hasBegun.current = false;
    setIsRunning(false);
  };
  const save = (raw: string, backup?: CourseCacheBackup) =>
    run(
      async () => setResult(await exportCourseCacheRaw(origin, raw, backup)),
      "备份文件未能生成，请检查设备存储和分享权限。",
    );
  const rebuild = async (raw: string) => {
    await run(async () => {
      const { synced } = await repairCourseCatalogCache(raw);
      if (synced) setResult("课程缓存已重建，损坏原文已保留在本机备份区。");
      if (synced) setRawToReplace(undefined);
      await backups.reload();
    }, "");
    focusNext(resultLine);
  };
  const remove = async (backup: CourseCacheBackup) => {
    const question = "仅删除这份课程缓存原文备份？请确认所需原文已导出保存。当前课程和学习记录不会被删除。";
    if (!window.confirm(translate(question))) return;
    await run(async () => {
      await deleteCourseCacheBackup(backup);
      setResult("这份课程缓存备份已移除。");
      await backups.reload();
    }, "备份未能删除，请重新读取备份列表后重试。");
    focusNext(resultLine);
  };

  if (corruptRaw === undefined && backups.list.length === 0 && !backups.error && !result) return null;
  const isBusy = isRunning || phase === "loading";
  const cannotFetch = isBusy || phase === "offline";
  return (
    <section className="stack" aria-label={translate("课程缓存恢复")} aria-busy={isBusy}>
      {corruptRaw !== undefined && (
        <Card tone="quiet">
          <h2>{translate("修复离线课程缓存")}</h2>
          <p>
            {translate(
              "损坏原文保留在此设备。重建会先备份原文，再下载完整的已发布课程；不会上传原文、重置学习记录或修改管理员草稿。",
            )}
          </p>
          <Button variant="secondary" disabled={isBusy} onClick={() => void save(corruptRaw)}>
            {translate("导出损坏课程缓存")}
          </Button>
          {rawToReplace === corruptRaw ? (
            <div className="stack" role="group" aria-label={translate("确认重建课程缓存")}>
              <p className="note">
                {translate(
                  "仅重建公开课程缓存。原文备份失败、网络异常或其他页面更新缓存时，操作会停止并保留当前数据。",
                )}
              </p>
              <Button disabled={cannotFetch} onClick={() => void rebuild(corruptRaw)}>
                {translate("备份原文并重建")}
              </Button>
              <Button
                variant="text"
                disabled={isBusy}
                onClick={() => {
                  setRawToReplace(undefined);
                  focusNext(prepareButton);
                }}
              >
                {translate("取消重建")}
              </Button>
            </div>
          ) : (
            <Button id={prepareButton} disabled={cannotFetch} onClick={() => setRawToReplace(corruptRaw)}>
              {translate("准备重建课程缓存")}
            </Button>
          )}
        </Card>
      )}
      <p id={resultLine} className="note" role="status" tabIndex={-1}>
        {translate(result)}
      </p>
      <Details
        summary={translate("课程缓存原文备份（{0}）", backups.isLoading ? translate("读取中") : backups.list.length)}
      >
        <p className="note">{translate("仅保存在本设备。可导出后主动移除旧备份，不会自动清理。")}</p>
        {backups.error && <Alert>{translate(backups.error)}</Alert>}
        <Button variant="quiet" disabled={isBusy || backups.isLoading} onClick={() => void run(backups.reload, "")}>
          {translate("重新读取缓存备份")}
        </Button>
        <ul>
          {backups.list.map((backup) => (
            <li key={backup.id}>
              <p>{translate("{0} · 原文备份", localTime(backup.createdAt))}</p>
              <div className="row">
                <Button
                  variant="text"
                  disabled={isBusy || backups.isLoading}
                  onClick={() => void save(backup.raw, backup)}
                >
                  {translate("导出这份缓存备份")}
                </Button>
                <Button variant="text" disabled={isBusy || backups.isLoading} onClick={() => void remove(backup)}>
                  {translate("移除此缓存备份")}
                </Button>
              </div>
            </li>
          ))}
        </ul>
      </Details>
    </section>
  );
}

/** What gets the focus may only appear now, or be enabled again. */
function focusNext(id: string): void {
  requestAnimationFrame(() => document.getElementById(id)?.focus());
}
