import { entryOf } from "../../../domain/base/textMap";
import type { Lesson } from "../../../domain/course/lesson";
import { MatchList } from "../../../ui/primitives/FieldLists";
import { SelectField } from "../../../ui/primitives/SelectField";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { offeredMatches } from "./studyPlace";

type MatchingPairsProps = {
  lesson: Lesson;
  /** Label → chosen answer. */
  matching: Readonly<Record<string, string>>;
  /** The same as it was last checked. What has changed since then is open again. */
  checked: Readonly<Record<string, string>>;
  onMatch: (label: string, answer: string) => void;
};

export function MatchingPairs({ lesson, matching, checked, onMatch }: MatchingPairsProps) {
  const translate = useInterfaceText();
  const answers = offeredMatches(lesson).map((answer) => ({ value: answer, label: translate(answer) }));
  return (
    <MatchList>
      {lesson.matching.map(({ label, answer }) => {
        const chosen = entryOf(matching, label) ?? "";
        const isChecked = chosen !== "" && chosen === entryOf(checked, label);
        return (
          <SelectField
            key={label}
            label={translate(label)}
            options={[{ value: "", label: translate("选择解释") }, ...answers]}
            value={chosen}
            verdict={isChecked ? (chosen === answer ? "right" : "wrong") : undefined}
            onChange={(other) => onMatch(label, other)}
          />
        );
      })}
    </MatchList>
  );
}
