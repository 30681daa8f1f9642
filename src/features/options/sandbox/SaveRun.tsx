import { type OptionsCase, storableOptionsCase } from "../../../domain/options/optionsCase";
import { practiceRecordHref } from "../../../domain/practice/activityRestore";
import { modelActivity, stressActivity } from "../../../domain/practice/optionsRuns";
import { OriginLink } from "../../../ui/navigation/OriginLink";
import { Button } from "../../../ui/primitives/Button";
import { TaskOutcome } from "../../../ui/task/TaskOutcome";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { PushedOutNote } from "../../practice/PushedOutNote";
import { useSavedOnce } from "../../practice/useSavedOnce";
import { useToolCourseBridge } from "../../practice/useToolCourseBridge";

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

/** Keeps a valuation with all that went into it. It is drawn again after every save. */
export function SaveRun({ tool, given }: SaveRunProps) {
  const translate = useInterfaceText();
  const { store, teaching } = useToolCourseBridge(tool);
  const { activity, save: saveLabel, saved, done, link } = tools[tool];
  const make = () => activity(given, teaching);
  const { savedId, save, task } = useSavedOnce({
    madeFrom: [{ ...storableOptionsCase(given), tab: tool }, teaching ?? null],
    make,
    store,
    done,
    otherwise: "保存尚未确认或学习空间已变化，请重新读取后重试。",
  });
  return (
    <>
      <Button disabled={savedId !== undefined || !store.scope} busy={task.busy} onClick={save}>
        {translate(savedId ? saved : saveLabel)}
      </Button>
      <PushedOutNote make={savedId ? undefined : make} />
      <TaskOutcome task={task} />
      {savedId && <OriginLink to={practiceRecordHref(`tool:${savedId}`)}>{translate(link)}</OriginLink>}
    </>
  );
}
