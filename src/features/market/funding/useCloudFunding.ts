import { useCallback, useEffect, useEffectEvent, useRef, useState } from "react";
import { deliverAccountFile } from "../../../cloud/account/accountFile";
import { readFundingPage } from "../../../cloud/market/cloudFunding";
import type { LearnerWorkspace } from "../../../domain/learner/storageKeys";
import { exportFundingLedger } from "../../../domain/market/fundingLedgerExport";
import type { FundingEntry, FundingSnapshot } from "../../../domain/market/fundingSnapshotReply";
import { exportFundingCache, saveFundingSnapshot } from "../../../state/fundingCache";
import { useOnline } from "../../../ui/device/useOnline";
import { useTask } from "../../../ui/task/useTask";
import { useInterfaceText } from "../../../ui/text/interfaceText";

interface ShownLedger {
  readonly snapshot: FundingSnapshot;
  readonly entries: readonly FundingEntry[];
  /** Where the next older page begins. */
  readonly cursor: number | null;
}

/** The account's funding ledger: the newest page that this device knows, what was read beyond it, and its files. */
export function useCloudFunding(workspace: LearnerWorkspace, completed: boolean) {
  const translate = useInterfaceText();
  const isOnline = useOnline();
  const task = useTask("云端资金读取未完成，已有快照保留。");
  const [shown, setShown] = useState<ShownLedger>();
  const [progress, setProgress] = useState<{ read: number; total: number; isStopping: boolean }>();
  const { projectUrl: project, userId } = workspace;
  const scope = { project, userId };

  /** An older page than the one that is shown came too late. */
  const show = useCallback((snapshot: FundingSnapshot | null) => {
    if (!snapshot) return;
    setShown((known) =>
      known && known.snapshot.lastSequence > snapshot.lastSequence
        ? known
        : { snapshot, entries: snapshot.entries, cursor: snapshot.nextBeforeSequence },
    );
  }, []);

  const refresh = () =>
    task.run(async (signal) => {
      const page = await readFundingPage(scope);
      if (signal.aborted) return undefined;
      try {
        show(await saveFundingSnapshot(scope, page));
      } catch {
        show(page);
        throw new Error("已读取云端账本，但缓存未能安全保存。当前数据仅在本窗口，原缓存保留。");
      }
      return undefined;
    });

  const openCache = useEffectEvent(() =>
    saveFundingSnapshot(scope).then(show, () => task.refuse("本设备资金快照无法读取，原文保留，可导出快照。")),
  );
  useEffect(() => void openCache(), []);

  // What comes up during another action is read after it.
  const seen = useRef("");
  const latest = JSON.stringify([isOnline, completed]);
  const readNews = useEffectEvent(() => {
    seen.current = latest;
    void refresh();
  });
  useEffect(() => {
    if (!isOnline) seen.current = "";
    if (!isOnline || task.busy || seen.current === latest) return undefined;
    // A page that goes again at once asks nobody.
    const soon = setTimeout(readNews);
    return () => clearTimeout(soon);
  }, [isOnline, task.busy, latest]);

  const readOlder = (cursor: number) =>
    task.run(async (signal) => {
      const page = await readFundingPage(scope, cursor);
      if (signal.aborted || !shown) return undefined;
      const older = page.entries.filter(({ sequence }) => !shown.entries.some((entry) => entry.sequence === sequence));
      setShown({ ...shown, entries: [...shown.entries, ...older], cursor: page.nextBeforeSequence });
      const hasNews = page.lastSequence > shown.snapshot.lastSequence;
      return hasNews ? "服务端有新流水，当前继续读取原快照的较早记录；可重新读取最新资金。" : undefined;
    });

  const deliver = (name: string, title: string, signal: AbortSignal, read: () => Promise<object | null>) =>
    deliverAccountFile(workspace, { name, title, read }, signal, translate);

  const exportLedger = () =>
    task.run(async (signal) => {
      const tellProgress = (read: number, total: number) =>
        setProgress((known) => ({ read, total, isStopping: known?.isStopping ?? false }));
      const read = () =>
        exportFundingLedger(
          scope,
          (cursor) => readFundingPage(scope, cursor),
          () => !signal.aborted,
          tellProgress,
        );
      tellProgress(0, shown?.snapshot.lastSequence ?? 0);
      try {
        await deliver("strivana-simulated-funding-ledger.json", "导出完整已确认资金流水", signal, read);
      } catch (error) {
        if (signal.aborted) return "导出已取消，未生成不完整文件。";
        throw error;
      } finally {
        setProgress(undefined);
      }
      return "完整已确认流水已核对并导出。";
    });

  return {
    shown,
    task,
    isOnline,
    progress,
    refresh: () => void refresh(),
    readOlder: (cursor: number) => void readOlder(cursor),
    exportLedger: () => void exportLedger(),
    stopExport: () => {
      setProgress((known) => known && { ...known, isStopping: true });
      task.stop();
    },
    exportSnapshot: () =>
      void task.run((signal) =>
        deliver("strivana-device-funding-snapshot.json", "导出本设备资金快照", signal, () => exportFundingCache(scope)),
      ),
  };
}
