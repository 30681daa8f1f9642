/*
 * Offers the way to the questionnaire, but only once the entry journey is ready and its stage is
 * something other than done.
 */
import { useTextChoice } from "../../../ui/device/settingsPreferences";
import { Button } from "../../../ui/primitives/Button";
import { useEntryJourney } from "../../onboarding/entryJourney";

export function StudyPreferences() {
  const choose = useTextChoice();
  const { entry, ready } = useEntryJourney();
  if (!ready || entry.stage === "done") return null;
  return <Button to="/onboarding">{choose("填写学习计划问卷", "Answer the study plan questions")}</Button>;
}
