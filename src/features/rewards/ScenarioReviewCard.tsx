/*
 * Lets the learner look back at one saved price scenario by typing its direction, end prices and
 * amplitude again and choosing a risk and a next action. The saved activities are narrowed to
 * scenarios with bands, and the chosen one is found again at each render from the stored runId.
 * All answers wait as strings in one record until submit turns them into a reflection for
 * completeGrowthScenario. Its result either empties the form or becomes an error, and the task
 * carries the outcome to the screen.
 */
import { useState } from "react";
import { typedNumber, typedPercentage } from "../../domain/base/typedNumber";
import { growthResultText, type ScenarioReflection } from "../../domain/growth/growthExperiences";
import type { LocalActivity } from "../../domain/practice/localActivities";
import type { ScenarioRun } from "../../domain/practice/practiceRun";
import { useAppState } from "../../state/appState";
import { Button } from "../../ui/primitives/Button";
import { Section } from "../../ui/primitives/Page";
import { SelectField } from "../../ui/primitives/SelectField";
import { TextField } from "../../ui/primitives/TextField";
import { TaskOutcome } from "../../ui/task/TaskOutcome";
import { useTask } from "../../ui/task/useTask";
import { useComposedText } from "../../ui/text/composedText";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { localTime } from "../../ui/text/localTime";
import { PaidToday } from "./PaidToday";

/**
 * Serves as first state, as reset value and as the source of the Entries type, so a new form field
 * has to start here. Numbers stay as typed text until submit.
 */
const noEntries = { runId: "", direction: "", start: "", end: "", percent: "", risk: "", nextAction: "" };
type Entries = typeof noEntries;

/**
 * The keys go into the reflection and the texts go through translate. With `satisfies` the group
 * names are checked against Entries, yet keep their exact keys for choiceField.
 */
const choices = {
  direction: { up: "上行", down: "下行", flat: "不变" },
  risk: { "loss-possible": "下行情景可能造成损失", "results-uncertain": "假设结果不代表未来行情" },
  nextAction: {
    "check-assumptions": "核对输入假设",
    "compare-scenario": "比较其他情景",
    "record-and-review": "记录并复盘判断",
  },
} satisfies Partial<Record<keyof Entries, Record<string, string>>>;

/** A look back at a price scenario that the learner has saved: its numbers again, and what follows from them. */
export function ScenarioReviewCard() {
  const translate = useInterfaceText();
  const compose = useComposedText();
  const { localActivities, completeGrowthScenario } = useAppState();
  const [entries, setEntries] = useState(noEntries);
  const task = useTask();
  const scenarios = localActivities.filter(hasScenario);
  // Derived rather than stored: if the activity leaves the list, the answer fields vanish and the
  // button is disabled, even though runId is still set.
  const chosen = scenarios.find(({ id }) => id === entries.runId);

  const field = (name: keyof Entries) => ({
    value: entries[name],
    required: true,
    // Merges into the latest entries, so two changes before a render don't undo each other.
    onChange: (value: string) => setEntries((given) => ({ ...given, [name]: value })),
  });
  // The empty first option keeps a required select unanswered until the learner picks something.
  const choiceField = (name: keyof typeof choices) => ({
    ...field(name),
    options: [
      { value: "", label: translate("请选择") },
      ...Object.entries(choices[name]).map(([value, label]) => ({ value, label: translate(label) })),
    ],
  });
  const submit = () =>
    task.run(async () => {
      // The entries are converted inside the task, so a throw while parsing a number rejects the
      // task instead of escaping from the submit handler.
      const result = await completeGrowthScenario(reflectionOf(entries));
      if (!result.saved) throw new Error(growthResultText(result));
      // Reached only after a save: a failed one throws above and leaves everything typed in place
      // for another try.
      setEntries(noEntries);
      return growthResultText(result);
    });
  return (
    <Section title={translate("每日情景复盘 · 10 XP")} id="scenario-review">
      <p className="secondary">{translate("选择一个已保存的价格情景，回顾你的判断与风险。")}</p>
      <PaidToday exercise="scenario" />
      <Button variant="secondary" to="/tool/analyzer">
        {translate("计算价格情景")}
      </Button>
      <form
        className="scenario-review"
        onSubmit={(event) => {
          event.preventDefault();
          void submit();
        }}
      >
        <SelectField
          {...field("runId")}
          label={translate("选择已保存情景")}
          help={
            chosen &&
            translate(
              "{0}输入价格从 {1} 到 {2}，情景幅度 ±{3}%。",
              compose(chosen.summary),
              chosen.run.result.prices[0]!,
              chosen.run.result.prices.at(-1)!,
              chosen.run.input.amplitude,
            )
          }
          options={[
            { value: "", label: translate("请选择") },
            ...scenarios.map(({ id, createdAt, title }) => ({
              value: id,
              label: `${localTime(createdAt)} · ${compose(title)}`,
            })),
          ]}
          onChange={(runId) => {
            // Replaces the onChange that field supplies, so it must come after the spread. Answers
            // already typed stay when the scenario changes, but the outcome of the earlier attempt
            // goes.
            setEntries((given) => ({ ...given, runId }));
            task.forget();
          }}
        />
        {chosen && (
          <>
            <SelectField {...choiceField("direction")} label={translate("输入序列方向")} />
            <TextField {...field("start")} inputMode="decimal" label={translate("输入首个价格")} />
            <TextField {...field("end")} inputMode="decimal" label={translate("输入最后价格")} />
            <TextField {...field("percent")} inputMode="decimal" label={translate("使用的情景幅度（%）")} />
            <SelectField {...choiceField("risk")} label={translate("风险复盘")} />
            <SelectField {...choiceField("nextAction")} label={translate("下一步行动")} />
          </>
        )}
        <Button type="submit" disabled={!chosen} busy={task.busy}>
          {translate("核验并完成情景复盘")}
        </Button>
      </form>
      <TaskOutcome task={task} />
    </Section>
  );
}

/** Reports of the chart service are saved as scenarios too, but have no bands to look back at. */
function hasScenario(activity: LocalActivity): activity is LocalActivity & { readonly run: ScenarioRun } {
  // An activity without a run fails the second check, since undefined isn't "scenario". The last
  // check tells the two kinds of result apart by their keys.
  const { kind, run } = activity;
  return kind === "scenario" && run?.kind === "scenario" && "scenario" in run.result;
}

/**
 * The cast turns plain strings into the narrower reflection type, so the compiler won't tell when
 * a key in choices no longer fits it.
 */
function reflectionOf({ runId, direction, start, end, percent, risk, nextAction }: Entries): ScenarioReflection {
  return {
    runId,
    direction,
    expected: { start: typedNumber(start), end: typedNumber(end), percent: typedPercentage(percent) },
    reflection: { risk, nextAction },
  } as ScenarioReflection;
}
