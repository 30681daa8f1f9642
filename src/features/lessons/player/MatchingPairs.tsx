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
  onMatch: (label: string, answer: string) => void;
};

export function MatchingPairs({ lesson, matching, onMatch }: MatchingPairsProps) {
  const translate = useInterfaceText();
  const answers = offeredMatches(lesson).map((answer) => ({ value: answer, label: translate(answer) }));
  return (
    <MatchList>
      {lesson.matching.map(({ label }) => (
        <SelectField
          key={label}
          label={translate(label)}
          options={[{ value: "", label: translate("选择解释") }, ...answers]}
          value={entryOf(matching, label) ?? ""}
          onChange={(answer) => onMatch(label, answer)}
        />
      ))}
    </MatchList>
  );
}
