import { type CalculatorInput, validateCalculatorInput } from "../../../domain/practice/calculators";
import { practiceRecordHref } from "../../../domain/practice/activityRestore";
import { financeActivity } from "../../../domain/practice/financeRun";
import { Button } from "../../../ui/primitives/Button";
import { TaskOutcome } from "../../../ui/task/TaskOutcome";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { PushedOutNote } from "../PushedOutNote";
import { useSavedOnce } from "../useSavedOnce";
import { useToolCourseBridge } from "../useToolCourseBridge";
import "./FinanceRecordSave.css";

type FinanceRecordSaveProps = {
  input: CalculatorInput;
  /** The calculator has no result. */
  disabled?: boolean;
  /** Another button of the page comes first. */
  isSecondary?: boolean;
};

/** Keeps a calculation with all its assumptions, once for each state of them. */
export function FinanceRecordSave({ input, disabled = false, isSecondary = false }: FinanceRecordSaveProps) {
  const translate = useInterfaceText();
  const { store, teaching } = useToolCourseBridge(input.calculatorKind);
  const isComplete = !disabled && validateCalculatorInput(input) !== undefined;
  const make = () => financeActivity(input, teaching);
  const { savedId, task, save } = useSavedOnce({
    madeFrom: [input, teaching ?? null],
    make,
    store,
    done: "完整财务计算已保存在本机工具历史，可恢复原输入并重新计算。",
    otherwise: "当前学习空间的记录尚未确认保存，请保留输入后重试。",
  });
  const canSave = isComplete && store.scope !== null;
  return (
    <section className="finance-save" aria-label={translate("财务计算完整记录")}>
      <p className="note">
        {translate(
          "将本次输入、假设、结果数字及年度/逐月数据保存在现有本机工具历史。修改输入后需重新保存；旧快照保留原版本。",
        )}
      </p>
      <Button
        variant={isSecondary ? "secondary" : "primary"}
        busy={task.busy}
        disabled={!canSave || savedId !== undefined}
        onClick={save}
      >
        {translate(savedId ? "此版本已保存" : "保存财务假设与完整结果")}
      </Button>
      <PushedOutNote make={isComplete && !savedId ? make : undefined} />
      {savedId && (
        <Button variant="text" to={practiceRecordHref(`tool:${savedId}`)}>
          {translate("查看刚保存的练习记录")}
        </Button>
      )}
      <Button variant="text" to="/records">
        {translate("查看全部练习记录")}
      </Button>
      <TaskOutcome task={task} />
    </section>
  );
}
