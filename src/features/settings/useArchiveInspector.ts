import { useState } from "react";
import { useAppState } from "../../state/appState";
import { exportRawCopy } from "../../state/exports/rawCopyExport";
import type { StudyTimeScope } from "../../state/sideStores/studyTimeScope";
import {
  type ArchiveInspection,
  maxArchiveFileLength,
  parseArchiveInspectionFile,
  writeArchiveInspectionFile,
} from "../../state/studyTime/archiveInspection";
import { ArchiveChangedError, type ArchiveRepairEntry } from "../../state/studyTime/archiveRepair";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { useTask } from "../../ui/task/useTask";

/** A part of the archive that the learner's record refers to, by the checksum of its text. */
export interface ArchiveReference {
  readonly bucket: string;
  readonly root: string;
}

interface PendingRepair extends ArchiveReference {
  readonly candidate: string;
  /** What stands there now; nothing when the part is missing. */
  readonly seen: string | undefined;
}

type ByBucket<Value> = Readonly<Record<string, Value | undefined>>;

export type ArchiveInspector = ReturnType<typeof useArchiveInspector>;

/** Checks the archive of counted study time, and puts parts back from files that the learner has kept. */
export function useArchiveInspector(scope: StudyTimeScope) {
  const translate = useInterfaceText();
  const store = useAppState();
  const task = useTask("操作未完成，请保留当前窗口并重试。");
  const [results, setResults] = useState<ByBucket<ArchiveInspection>>({});
  const [head, setHead] = useState<{ bucket: string; text: string | undefined }>();
  const [repair, setRepair] = useState<PendingRepair>();
  const [backups, setBackups] = useState<ByBucket<readonly ArchiveRepairEntry[]>>({});
  const { epoch } = scope;

  const run = (work: (signal: AbortSignal) => Promise<string | undefined>) =>
    void task.run(async (signal) => {
      try {
        const outcome = await work(signal);
        signal.throwIfAborted();
        return outcome;
      } catch (error) {
        setRepair(undefined);
        if (signal.aborted)
          throw new Error("当前操作已停止；已提交的修复及修复前记录保留，请重新检查。", { cause: error });
        if (error instanceof ArchiveChangedError)
          throw new Error("主记录或归档引用已变化，或原文已被更新；请重新检查并选择文件。", { cause: error });
        throw error;
      }
    });

  const inspect = async ({ bucket, root }: ArchiveReference, signal: AbortSignal, withText = false) => {
    const found = await store.inspectStudyArchive(epoch, bucket, root, signal, withText);
    signal.throwIfAborted();
    const { raw: _, ...result } = found;
    setResults((before) => ({ ...before, [bucket]: result }));
    return found;
  };

  return {
    task,
    results,
    head,
    repair,
    backups,

    checkAll: (references: readonly ArchiveReference[]) =>
      run(async (signal) => {
        for (const reference of references) await inspect(reference, signal);
        return "本次归档检查已完成；读取失败和缺失记录不会被视为完整。";
      }),

    check: (reference: ArchiveReference) =>
      run(async (signal) => {
        await inspect(reference, signal);
        return undefined;
      }),

    openHead: (reference: ArchiveReference) =>
      run(async (signal) => {
        const { bucket, raw: text } = await inspect(reference, signal, true);
        setHead({ bucket, text });
        return undefined;
      }),

    closeHead: () => setHead(undefined),

    exportInspection: (reference: ArchiveReference) =>
      run(async (signal) => {
        const file = writeArchiveInspectionFile(scope, await inspect(reference, signal, true));
        await exportRawCopy(file, signal, "study-archive", translate);
        return "已发起检查记录导出；原归档、汇总和待处理事件均保持不变。";
      }),

    chooseFile: (reference: ArchiveReference, file: File) => {
      setRepair(undefined);
      run(async (signal) => {
        const { bucket, root } = reference;
        if (file.size > maxArchiveFileLength) throw new Error("归档文件超过可处理容量。");
        const candidate = await parseArchiveInspectionFile(await file.text(), scope, bucket, root);
        const { status, raw: seen } = await inspect(reference, signal, true);
        if (status === "ready") return "当前归档已完整，无需修复。";
        if (status === "unavailable") throw new Error("当前原文尚未安全读取，不能覆盖。请先重试检查。");
        setRepair({ bucket, root, candidate, seen });
        return "文件校验通过，请核对并确认修复。";
      });
    },

    confirmRepair: ({ bucket, root, candidate, seen }: PendingRepair) =>
      run(async (signal) => {
        await store.repairStudyArchive(epoch, bucket, root, candidate, seen, signal);
        signal.throwIfAborted();
        setRepair(undefined);
        setHead(undefined);
        setBackups((before) => ({ ...before, [bucket]: undefined }));
        try {
          await inspect({ bucket, root }, signal);
        } catch (error) {
          if (signal.aborted) throw error;
          return "归档分片已写入且修复前记录已保留，但后续检查未完成，请重试检查。";
        }
        return "归档分片已修复，修复前记录已保留。请重新检查，再自行重试待处理时长。";
      }),

    cancelRepair: () => setRepair(undefined),

    openBackups: ({ bucket, root }: ArchiveReference) =>
      run(async (signal) => {
        const found = await store.listStudyArchiveRepairs(epoch, bucket, root, signal);
        setBackups((before) => ({ ...before, [bucket]: found }));
        return undefined;
      }),

    exportBackup: ({ bucket, root }: ArchiveReference, id: string) =>
      run(async (signal) => {
        const backup = await store.readStudyArchiveRepair(epoch, bucket, root, id, signal);
        await exportRawCopy(backup, signal, "study-archive", translate);
        return undefined;
      }),
  };
}
