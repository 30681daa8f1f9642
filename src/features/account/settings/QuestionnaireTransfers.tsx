/*
 * Lists the questionnaire batches from the sync journal and lets the learner clear the ones that
 * have ended. Clearing takes two steps. The button stores the ids of the finished batches, which
 * swaps it for a confirmation, and agreeing sends those stored ids through the task. Batches still
 * waiting for the cloud are never among the ids.
 */
import { useState } from "react";
import { useLearningSync } from "../../../cloud/sync/learningSync";
import { questionnaireKindLabel } from "../../../domain/entry/preferenceValue";
import { useTextChoice } from "../../../ui/device/settingsPreferences";
import { OriginLink } from "../../../ui/navigation/OriginLink";
import { Button } from "../../../ui/primitives/Button";
import { Confirmation } from "../../../ui/primitives/Confirmation";
import { Details } from "../../../ui/primitives/Details";
import { TaskOutcome } from "../../../ui/task/TaskOutcome";
import { useTask } from "../../../ui/task/useTask";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { localTime } from "../../../ui/text/localTime";

/**
 * Keyed by the status of a single item, not of a batch. One batch can show several of these at
 * once.
 */
const outcomes = { accepted: "已核对", stopped: "待发请求已停止，副本保留", queued: "等待云端核对" };

/** What was brought into the account, newest first, and how far it has got. */
export function QuestionnaireTransfers({ isBusy }: { isBusy: boolean }) {
  const choose = useTextChoice();
  const translate = useInterfaceText();
  const { journal, clearPreferenceTransfers } = useLearningSync();
  const task = useTask();
  /** The finished ones at the moment of the question. */
  const [cleared, setCleared] = useState<readonly string[]>();
  // A journal that is missing or has no preferences counts as an empty list, so the whole section
  // stays away.
  const transfers = journal?.preferences?.transfers ?? [];
  // A batch is finished once no item of it is queued. Accepted plus stopped is finished, accepted
  // plus queued is not, and a batch without items would count as finished.
  const finished = transfers.filter(({ items }) => items.every(({ status }) => status !== "queued"));
  // Must stay below the hooks, since React needs them called in the same order on each render and
  // the list may fill or empty between two.
  if (transfers.length === 0) return null;

  const clear = (ids: readonly string[]) =>
    task.run(async () => {
      // A refusal comes back as false rather than as an error, so it is turned into one here. The
      // line after is skipped then, and the question stays open with the same ids for another try.
      if (!(await clearPreferenceTransfers(ids))) throw new Error("迁入记录尚未清理，请重试。");
      setCleared(undefined);
    });
  return (
    <Details open summary={translate("问卷迁入批次（{0}）", transfers.length)}>
      <div className="stack">
        <ul className="stack">
          {transfers.toReversed().map(({ id, origin, createdAt, items }) => (
            <li key={id}>
              <strong>
                {translate(origin === "guest" ? "游客问卷迁入" : "账号旧问卷上传")} · {localTime(createdAt)}
              </strong>
              {items.map(({ kind, status }) => (
                <p key={kind} className="secondary">
                  {translate(questionnaireKindLabel(kind))}
                  {choose("：", ": ")}
                  {translate(outcomes[status])}
                </p>
              ))}
            </li>
          ))}
        </ul>
        <p>
          <OriginLink id="transfers-sync" to="/account/settings/sync">
            {translate("查看同步、冲突与导出")}
          </OriginLink>
        </p>
        {cleared ? (
          <Confirmation
            label={translate("确认清理问卷迁入记录")}
            confirm={translate("确认清理已结束的问卷记录")}
            cancel={translate("保留问卷迁入记录")}
            busy={isBusy || task.busy}
            onConfirm={() => void clear(cleared)}
            onCancel={() => setCleared(undefined)}
          >
            {translate(
              "请先导出并确认保存。仅清理选中的 {0} 批已结束记录；仍在等待核对的请求、新批次、问卷本身与云端记录保留。",
              cleared.length,
            )}
          </Confirmation>
        ) : (
          <Button
            variant="text"
            disabled={isBusy || finished.length === 0}
            onClick={() => setCleared(finished.map(({ id }) => id))}
          >
            {translate("清理已结束的问卷迁入记录")}
          </Button>
        )}
        <TaskOutcome task={task} />
      </div>
    </Details>
  );
}
