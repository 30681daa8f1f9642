/*
 * Edits a teaching draft without keeping any state of its own: values come from the draft, and a
 * change goes up as a patch. Fields of the draft, such as goal and course, are patched directly,
 * while tool inputs pass through edit, which rebuilds the whole input. The chosen tool decides
 * which fields appear, but the values of hidden fields stay in the input and return with their
 * tool.
 */
import { type OptionStrategy, optionStrategies, optionStrategyLabels } from "../../../domain/options/optionStrategies";
import { type PracticeInput, suggestedTeachingGoals, type TeachingDraft } from "../../../domain/practice/practiceCase";
import { practiceFields, practiceToolLabels, withTeachingStrategy } from "../../../domain/practice/practiceFields";
import type { CourseRef } from "../../../domain/practice/resultScope";
import { practiceRuleProfiles, type PracticeStrategy } from "../../../domain/practice/ruleSimulator";
import { longestPriceList } from "../../../domain/prices/priceDataset";
import { useTextChoice } from "../../../ui/device/settingsPreferences";
import { Chips } from "../../../ui/primitives/Chips";
import { InputList } from "../../../ui/primitives/FieldLists";
import { Segmented } from "../../../ui/primitives/Segmented";
import { SelectField } from "../../../ui/primitives/SelectField";
import { TextArea } from "../../../ui/primitives/TextArea";
import { TextField } from "../../../ui/primitives/TextField";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { useFieldLabel } from "../useFieldLabel";
import { useLegNames } from "../useLegNames";

type PracticeFormProps = {
  draft: TeachingDraft;
  /** The lessons that are open to the learner. */
  courses: readonly CourseRef[];
  /**
   * Set on the fieldset, which disables the native controls inside it at once, so a new field
   * needs no lock of its own.
   */
  disabled: boolean;
  /**
   * A patch names just the fields that change. Its input, however, has to be complete, because the
   * form hands over the full object in place of the old one.
   */
  onChange: (patch: Partial<TeachingDraft>) => void;
};

/** Goal, tool and input of a practice. What was typed for one tool or strategy is still there after a look at another. */
export function PracticeForm({ draft, courses, disabled, onChange }: PracticeFormProps) {
  const translate = useInterfaceText();
  const { input, course } = draft;
  // Spreads the present input first, so that a patch can't drop its neighbours: edit({ kind:
  // "options" }) changes the tool and keeps pricesText for the way back.
  const edit = (patch: Partial<PracticeInput>) => onChange({ input: { ...input, ...patch } });
  const choose = useTextChoice();
  const name = useFieldLabel();
  // Translated before use, because the chosen text itself becomes the goal. A chip counts as
  // chosen when the goal equals its wording in the current language.
  const goals = suggestedTeachingGoals.map((goal) => translate(goal));
  // A draft without a course counts as open, since there is no link that could be lost.
  const isOpen = !course || courses.some(({ lessonId }) => lessonId === course.lessonId);
  // A linked lesson that is no longer open is put in front of the others. Otherwise the select
  // would have no option for its value and the learner couldn't see or keep the link. With open
  // lessons A and B and a link to C, the list is C, A, B.
  const lessons = [...(isOpen ? [] : [course]), ...courses];
  // The empty value stands for independent practice: no lesson has that id, find gives undefined,
  // and the course becomes null. The decimal fields keep their text as it was typed, so
  // half-finished entries such as "12." survive; no number is parsed here.
  return (
    <fieldset className="stack practice-form" disabled={disabled}>
      <SelectField
        label={translate("关联当前可访问课节")}
        value={course?.lessonId ?? ""}
        options={[
          { value: "", label: translate("独立教学练习") },
          ...lessons.map(({ lessonId, title }) => ({ value: lessonId, label: translate(title) })),
        ]}
        onChange={(id) => onChange({ course: lessons.find(({ lessonId }) => lessonId === id) ?? null })}
      />
      <TextArea
        label={translate("教学目标")}
        rows={2}
        maxLength={500}
        value={draft.goal}
        onChange={(goal) => onChange({ goal })}
      />
      <Chips
        label={translate("建议的教学目标")}
        value={draft.goal}
        options={goals.map((goal) => ({ value: goal, label: goal }))}
        onChange={(goal) => onChange({ goal })}
      />
      <div className="field">
        <span className="practice-label" aria-hidden="true">
          {translate("练习工具")}
        </span>
        <Segmented
          label={translate("练习工具")}
          value={input.kind}
          options={(Object.keys(practiceToolLabels) as PracticeInput["kind"][]).map((kind) => ({
            value: kind,
            label: translate(practiceToolLabels[kind]),
          }))}
          onChange={(kind) => edit({ kind })}
        />
      </div>
      {input.kind === "options" ? (
        <StrategyField input={input} onEdit={edit} />
      ) : (
        <PricesField input={input} onEdit={edit} />
      )}
      <InputList>
        {practiceFields(input).map(({ key, ...field }) => (
          <TextField
            key={key}
            label={name(field)}
            inputMode="decimal"
            autoComplete="off"
            maxLength={64}
            value={input[key]}
            onChange={(typed) => edit({ [key]: typed })}
          />
        ))}
      </InputList>
      {input.kind === "options" && (
        <p className="note">
          {[
            translate("只显示并校验当前策略实际使用的参数；切换策略时保留其他参数草稿。"),
            ...(input.optionStrategy === "long-straddle"
              ? [translate("同价跨式的 Call 与 Put 共用第一行权价，分别填写两腿权利金。")]
              : []),
            translate("所有价格有效范围 0–100,000，组合约组数 1–1000。"),
          ].join(choose("", " "))}
        </p>
      )}
      <TextArea
        label={translate("假设与复盘记录（计入本版快照）")}
        maxLength={2000}
        value={draft.reflection}
        onChange={(reflection) => onChange({ reflection })}
      />
    </fieldset>
  );
}

/**
 * Shared by the two tool-specific parts, so both write through the same edit and can't replace the
 * input with an incomplete one.
 */
type InputPartProps = { input: PracticeInput; onEdit: (patch: Partial<PracticeInput>) => void };

function StrategyField({ input, onEdit }: InputPartProps) {
  const translate = useInterfaceText();
  const legNames = useLegNames();
  // The new strategy goes through withTeachingStrategy together with the whole input, not as a
  // bare optionStrategy, so that function decides what else changes with it. The help text names
  // the legs of the strategy now chosen.
  return (
    <SelectField<OptionStrategy>
      label={translate("期权教学策略")}
      help={legNames(input.optionStrategy)}
      value={input.optionStrategy}
      options={optionStrategies.map((value) => ({ value, label: translate(optionStrategyLabels[value]) }))}
      onChange={(optionStrategy) => onEdit(withTeachingStrategy(input, optionStrategy))}
    />
  );
}

/**
 * Serves both tools that work on a price series. They share pricesText, so a list typed for the
 * scenario is there for the simulator too; only the simulator adds the choice of a rule.
 */
function PricesField({ input, onEdit }: InputPartProps) {
  const translate = useInterfaceText();
  // Text that is too long is reported but still passed on, so the learner can shorten it. The
  // length is measured in characters, separators included, and a text exactly at the limit is
  // accepted.
  return (
    <>
      {/* Without a limit: it would cut a pasted list in the middle of a number, and the last price decides the scenario. */}
      <TextArea
        label={translate("手动价格序列（USD / 单位标的）")}
        value={input.pricesText}
        error={input.pricesText.length > longestPriceList && translate("输入过长，最多支持 2000 个价格。")}
        onChange={(pricesText) => onEdit({ pricesText })}
      />
      {input.kind === "simulator" && (
        <SelectField<PracticeStrategy>
          label={translate("固定教学规则")}
          value={input.strategy}
          options={(Object.keys(practiceRuleProfiles) as PracticeStrategy[]).map((value) => ({
            value,
            label: translate(practiceRuleProfiles[value].label),
          }))}
          onChange={(strategy) => onEdit({ strategy })}
        />
      )}
    </>
  );
}
