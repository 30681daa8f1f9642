import { useEffect, useEffectEvent, useMemo, useRef, useState } from "react";
import { useRequestId } from "../../../cloud/account/useRequestId";
import { createLabTaskClient, type LabTaskList } from "../../../cloud/services/labTasks";
import { errorText } from "../../../domain/base/errorText";
import { isOpenLabTask, type LabTask, type LabTaskInput, type LabTaskScope } from "../../../domain/services/labTask";
import { deliverFile } from "../../../platform/files";
import { onReturn } from "../../../platform/learnerReturn";
import { stoppable } from "../../../platform/stoppable";
import { announce } from "../../../ui/feedback/Announcer";
import { useTask } from "../../../ui/task/useTask";
import { useInterfaceText } from "../../../ui/text/interfaceText";

/** What the last reading brought. */
interface Reading {
  readonly list?: LabTaskList;
  /** Why it failed. The list is older then. */
  readonly problem?: string;
}

export type LabTasks = ReturnType<typeof useLabTasks>;

const pollPause = 1_200;
const longestPause = 30_000;

/** The tasks of a learning space as the service keeps them, and what the learner does with them. */
export function useLabTasks(scope: LabTaskScope) {
  const translate = useInterfaceText();
  const client = useMemo(() => createLabTaskClient(scope), [scope]);
  const [{ list, problem }, setReading] = useState<Reading>({});
  const task = useTask("本机任务操作未完成。");
  const request = useRequestId();
  const running = useRef<AbortController>(undefined);

  /** Only the reading that began last counts. Tells whether the service can be asked again soon. */
  const refresh = async (): Promise<boolean> => {
    running.current?.abort();
    const { signal } = (running.current = new AbortController());
    const found = await client.list(signal).catch((error: unknown) => errorText(error, "任务列表暂不可用。"));
    if (signal.aborted) return true;
    const hasFailed = typeof found === "string";
    setReading((before) => (hasFailed ? { ...before, problem: found } : { list: found }));
    return !hasFailed;
  };
  const refreshNow = useEffectEvent(refresh);
  useEffect(
    () =>
      stoppable((signal) => {
        void refreshNow();
        onReturn(() => void refreshNow(), signal);
        signal.addEventListener("abort", () => running.current?.abort());
      }),
    [],
  );

  // The list can be long, so it is asked for again only while something may still change.
  const isSettled = list !== undefined && problem === undefined && !list.tasks.some(isOpenLabTask);
  const followTasks = useEffectEvent(async (signal: AbortSignal) => {
    for (let pause = pollPause; ;) {
      await new Promise((resolve) => setTimeout(resolve, pause));
      if (signal.aborted) return;
      if (document.visibilityState === "hidden") continue;
      pause = (await refresh()) ? pollPause : Math.min(longestPause, 2 * pause);
    }
  });
  useEffect(
    () => (isSettled || task.busy ? undefined : stoppable((signal) => void followTasks(signal))),
    [isSettled, task.busy],
  );

  const operate = (work: () => Promise<string | void>) =>
    task.run(async () => {
      // What it brings would be older than what happens now.
      running.current?.abort();
      try {
        const notice = await work();
        await refresh();
        return notice;
      } catch (error) {
        // It may have been done, and only the answer is missing.
        void refresh();
        throw error;
      }
    });
  /** Repeated after a lost answer, a request keeps its id, and the service does nothing twice. */
  const begin = (contents: unknown, ask: (id: string) => Promise<LabTask>, notice: (id: string) => string) =>
    operate(async () => {
      const id = request.idFor(contents);
      const begun = await ask(id);
      request.forget();
      // Its entry in the list is notice enough for the eyes.
      if (begun.status === "succeeded") announce(translate("已完成并保存"));
      return isOpenLabTask(begun) ? notice(id) : undefined;
    });

  return {
    client,
    list,
    problem,
    task,
    refresh,
    submit: (input: LabTaskInput) =>
      begin(
        input,
        (id) => client.submit(input, id),
        (id) => translate("任务 {0} 已持久排队；离开页面不会取消，稍后可回来核对。", id.slice(0, 8)),
      ),
    retry: (earlier: LabTask) =>
      begin(
        `retry ${earlier.id}`,
        (id) => client.retry(earlier.id, id),
        () => "已按原输入与来源版本创建新尝试。",
      ),
    cancel: ({ id }: LabTask) =>
      operate(async () => {
        await client.cancel(id);
        return "已保存取消状态。迟到结果不会覆盖取消。";
      }),
    exportAll: () =>
      operate(async () => {
        const content = JSON.stringify(await client.export(), null, 2);
        const name = "strivana-local-lab-tasks.json";
        await deliverFile({ name, content }, { title: translate("导出当前任务空间") });
        return "已导出当前任务空间；文件包含问题、价格和课程摘录，请自行保管。";
      }),
  };
}
