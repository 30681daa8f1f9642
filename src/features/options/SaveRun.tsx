import { useState } from "react";
import { canonicalJson } from "../../domain/base/canonicalJson";
import { type OptionsCase, storableOptionsCase } from "../../domain/options/optionsCase";
import { practiceRecordHref } from "../../domain/practice/activityRestore";
import { modelActivity, stressActivity } from "../../domain/practice/optionsRuns";
import { useAppState } from "../../state/appState";
import { OriginLink } from "../../ui/navigation/OriginLink";
import { Button } from "../../ui/primitives/Button";
import { TaskOutcome } from "../../ui/task/TaskOutcome";
import { useTask } from "../../ui/task/useTask";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { useToolCourseBridge } from "../practice/useToolCourseBridge";

const tools = {
  model: {
    activity: modelActivity,
    save: "保存模型与全部参数",
    saved: "模型结果已保存",
    done: "已保存在本机工具记录，可恢复全部参数并重新估值。",
    link: "查看刚保存的模型记录",
  },
  stress: {
    activity: stressActivity,
    save: "保存联合压力案例",
    saved: "联合压力案例已保存",
    done: "完整压力案例已保存，可从本机工具记录恢复。",
    link: "查看刚保存的压力记录",
  },
};

type SaveRunProps = { tool: keyof typeof tools; given: OptionsCase };

/** Keeps a valuation with all that went into it, once for each state of the inputs. It is drawn again after every save. */
export function SaveRun({ tool, given }: SaveRunProps) {
  const translate = useInterfaceText();
  const { addLocalActivity, localActivities } = useAppState();
  const { store, teaching } = useToolCourseBridge(tool);
  const task = useTask(unconfirmed);
  const [last, setLast] = useState<{ signature: string; id?: string }>();
  const { activity, save, saved, done, link } = tools[tool];

  const signature = canonicalJson([{ ...storableOptionsCase(given), tab: tool }, teaching ?? null]);
  const isLast = last?.signature === signature;
  const isSaved = isLast && localActivities.some(({ id }) => id === last.id);

  const keep = () =>
    task.run(async () => {
      setLast({ signature });
      const isSameSpace = store.capture();
      const id = await addLocalActivity(activity(given, teaching));
      if (!id || !isSameSpace()) throw new Error(unconfirmed);
      setLast({ signature, id });
      return done;
    });
  return (
    <>
      <Button disabled={isSaved || !store.scope} busy={task.busy} onClick={() => void keep()}>
        {translate(isSaved ? saved : save)}
      </Button>
      {isLast && (isSaved || task.outcome?.failed) && <TaskOutcome task={task} />}
      {isSaved && <OriginLink to={practiceRecordHref(`tool:${last.id}`)}>{translate(link)}</OriginLink>}
    </>
  );
}

const unconfirmed = "保存尚未确认或学习空间已变化，请重新读取后重试。";
