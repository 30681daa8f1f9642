import type { SavedLessonPosition } from "../../domain/course/lessonAnswers";
import type { SelectionPayload } from "../../state/selectionCopies/selectionCopy";
import { useTextChoice } from "../../ui/device/settingsPreferences";
import { useInterfaceText } from "../../ui/text/interfaceText";

/** Gives the functions that tell a place in a lesson in words: the step with the chosen answers, and what was matched. */
export function useSelectionSummary() {
  const translate = useInterfaceText();
  const choose = useTextChoice();
  return {
    place: (place: SelectionPayload | SavedLessonPosition | undefined) => {
      const answers = Object.values(place?.answers ?? {}).flat();
      const chosen = answers.map((answer) => translate(answer)).join(choose("、", ", "));
      return translate("第 {0} 步 · 已选：{1}", (place?.pageIndex ?? 0) + 1, chosen || translate("尚未选择"));
    },
    matching: ({ matching }: SelectionPayload) =>
      Object.entries(matching).map(([label, choice]) => {
        const chosen = translate(choice === "" ? "尚未匹配" : choice);
        return translate(label) + choose("：", ": ") + chosen;
      }),
  };
}
