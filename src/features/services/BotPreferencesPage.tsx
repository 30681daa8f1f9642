/*
 * Waits for the stored quiz and the entry answers, then hands both to the editor. Until both are
 * ready it shows a busy status, and a quiz that is ready but not loaded gets an alert with a
 * retry. A failed entry read isn't handled here: the editor shows that error and locks its form.
 */
import { useState } from "react";
import { useAppState } from "../../state/appState";
import { BackControl } from "../../ui/navigation/BackControl";
import { Button } from "../../ui/primitives/Button";
import { Alert } from "../../ui/primitives/Feedback";
import { Page } from "../../ui/primitives/Page";
import { PageHeading } from "../../ui/primitives/PageHeading";
import { Status } from "../../ui/primitives/Status";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { useEntryJourney } from "../onboarding/entryJourney";
import { BotPreferenceEditor } from "./BotPreferenceEditor";
import { useChallengeQuiz } from "./useChallengeQuiz";

/** Changes the choices on bots without a walk through the questionnaire. */
export function BotPreferencesPage() {
  const translate = useInterfaceText();
  const { accountEpoch, paperAccount } = useAppState();
  const quiz = useChallengeQuiz({ strict: true });
  const entry = useEntryJourney();
  // Part of the editor's key: raising it mounts a new editor, even when the account and cycle are
  // the same, and so drops the old draft and its base.
  const [reloads, setReloads] = useState(0);
  const retry = () => {
    void quiz.retry();
    entry.retry();
  };
  // Ready doesn't mean that the quiz was read well; quiz.loaded tells that.
  const isReady = quiz.ready && entry.ready;
  if (isReady && quiz.loaded)
    return (
      <BotPreferenceEditor
        // Another learning space, or a learner who wants the latest, begins afresh.
        key={JSON.stringify([accountEpoch, paperAccount?.cycleId, reloads])}
        quiz={quiz}
        entry={entry}
        onReload={() => {
          retry();
          setReloads(reloads + 1);
        }}
      />
    );
  return (
    <Page>
      <PageHeading title="Bot 偏好编辑" back={<BackControl to="/bots">返回预设目录</BackControl>} />
      {isReady ? (
        <Alert>
          {translate(quiz.error)}{" "}
          <Button variant="text" onClick={retry}>
            {translate("重新读取偏好")}
          </Button>
        </Alert>
      ) : (
        <Status busy>{translate("正在读取已保存的偏好…")}</Status>
      )}
    </Page>
  );
}
