import { useEffect, useState } from "react";
import { deliverAccountFile } from "../../../cloud/account/accountFile";
import { flushCloudLearningEvents } from "../../../cloud/lessons/cloudLessons";
import type { LearnerWorkspace } from "../../../domain/learner/storageKeys";
import type { LearningScope } from "../../../domain/sync/cloudLessonReply";
import { type LearningOutboxRecord, outboxScopeKey } from "../../../domain/sync/cloudOutboxRecord";
import { readAllOutboxRecords, readOutboxRecord } from "../../../state/cloudLessons/outbox";
import { useOnline } from "../../../ui/device/useOnline";
import { Button } from "../../../ui/primitives/Button";
import { TaskOutcome } from "../../../ui/task/TaskOutcome";
import { useTask } from "../../../ui/task/useTask";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { syncOutcome } from "./CloudStatus";

type OlderVersionsProps = { scope: LearningScope; workspace: LearnerWorkspace };

/** What was done in a lesson before it was published anew, and the cloud has never confirmed. */
export function OlderVersions({ scope, workspace }: OlderVersionsProps) {
  const translate = useInterfaceText();
  const isOnline = useOnline();
  const task = useTask();
  const { older, unreadable, replace } = useOlderVersions(scope);

  const confirm = (known: LearningOutboxRecord) =>
    task.run(async () => {
      try {
        return syncOutcome(await flushCloudLearningEvents(known.scope));
      } finally {
        replace(await readOutboxRecord(known.scope));
      }
    });
  const exportCopy = (known: LearningOutboxRecord) =>
    task.run((signal) => {
      const name = "strivana-cloud-learning-copy.json";
      const file = { name, title: "导出旧版本副本", read: async () => known };
      return deliverAccountFile(workspace, file, signal, translate);
    });
  return (
    <>
      {unreadable > 0 && (
        <p className="note">{translate("另有 {0} 份记录无法读取，原文保持完整，可导出本设备副本。", unreadable)}</p>
      )}
      {older.length > 0 && (
        <section className="section">
          <header>
            <h2>{translate("旧版本的本设备记录")}</h2>
          </header>
          {older.map((known) => (
            <div key={outboxScopeKey(known.scope)} className="stack">
              <p>
                {translate(
                  "版本 {0} · {1} 条待确认 · {2} 份恢复副本",
                  known.scope.version,
                  known.events.length,
                  known.recovery.length,
                )}
              </p>
              <div className="row">
                <Button variant="quiet" disabled={task.busy || !isOnline} onClick={() => void confirm(known)}>
                  {translate("确认旧版本请求")}
                </Button>
                <Button variant="quiet" disabled={task.busy} onClick={() => void exportCopy(known)}>
                  {translate("导出旧版本副本")}
                </Button>
              </div>
            </div>
          ))}
          <TaskOutcome task={task} />
        </section>
      )}
    </>
  );
}

function useOlderVersions(scope: LearningScope) {
  const [found, setFound] = useState({ older: [] as LearningOutboxRecord[], unreadable: 0 });
  useEffect(() => {
    let isOpen = true;
    const look = async () => {
      const { valid, corrupt } = await readAllOutboxRecords(scope);
      if (isOpen) setFound({ older: valid.filter((known) => isOlder(known, scope)), unreadable: corrupt });
    };
    // Whatever keeps the records from being read, the lesson tells it.
    look().catch(() => undefined);
    return () => {
      isOpen = false;
    };
  }, [scope]);
  const replace = (record: LearningOutboxRecord) =>
    setFound(({ older, unreadable }) => {
      const others = older.map((known) => (known.scope.version === record.scope.version ? record : known));
      return { older: others.filter((known) => isOlder(known, scope)), unreadable };
    });
  return { ...found, replace };
}

/** Whether the record is about another version of this lesson, with something in it that the cloud lacks. */
function isOlder({ scope: other, events, recovery }: LearningOutboxRecord, scope: LearningScope): boolean {
  const isSameLesson = outboxScopeKey({ ...other, version: scope.version }) === outboxScopeKey(scope);
  return isSameLesson && other.version !== scope.version && events.length + recovery.length > 0;
}
