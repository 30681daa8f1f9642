/*
 * Asks before signing the learner out and then does it through a task. The same text about the
 * consequences stands above the button and inside the confirmation, with an extra line when the
 * journal holds unsynced records. The question stays open when signing out fails, so it can be
 * confirmed again.
 */
import { useState } from "react";
import { learnerBackendClient } from "../../../cloud/learner/learnerClient";
import { SignInError } from "../../../cloud/learner/signInService";
import { useLearningSync } from "../../../cloud/sync/learningSync";
import { useTextChoice } from "../../../ui/device/settingsPreferences";
import { Button } from "../../../ui/primitives/Button";
import { Confirmation } from "../../../ui/primitives/Confirmation";
import { TaskOutcome } from "../../../ui/task/TaskOutcome";
import { useTask } from "../../../ui/task/useTask";
import { useLearnerAuth } from "../learnerAuth";
import { countUnsynced } from "../syncSummary";

export function SignOutPanel() {
  const choose = useTextChoice();
  // Without a journal there is nothing to count, and the line about waiting records is left out.
  const { journal } = useLearningSync();
  const { setNotice } = useLearnerAuth();
  const task = useTask("退出失败，请重试。");
  const { busy } = task;
  const [isAsked, setAsked] = useState(false);

  const signOut = () =>
    task.run(async () => {
      // Without a backend client the optional chain ends here, catch included, and the notice is
      // still emptied.
      await learnerBackendClient?.signOut().catch((failure) => {
        // A sign-in error gets a text that tells the learner what to do. Other failures pass
        // unchanged to the task.
        throw failure instanceof SignInError ? new Error("退出尚未确认，请检查网络后重试。") : failure;
      });
      // It was about this account.
      setNotice("");
    });

  const consequences = (
    <>
      <p>
        {choose(
          "退出后将回到问卷。下次登录可继续学习。",
          "After signing out, you will return to the questionnaire. You can continue learning when you sign in again.",
        )}
      </p>
      {journal && countUnsynced(journal) > 0 && (
        <p>{choose("还有记录等待同步，将保存在本设备。", "Records waiting to sync will stay on this device.")}</p>
      )}
    </>
  );
  return (
    <>
      {isAsked ? (
        <Confirmation
          label={choose("确认退出登录", "Confirm sign out")}
          confirm={busy ? choose("正在退出…", "Signing out…") : choose("确认退出", "Confirm sign out")}
          cancel={choose("取消", "Cancel")}
          busy={busy}
          onConfirm={() => void signOut()}
          onCancel={() => {
            // Leaving the question also forgets the task's outcome, or the message of a failed try
            // would still stand below the button.
            setAsked(false);
            task.forget();
          }}
        >
          {consequences}
        </Confirmation>
      ) : (
        <>
          {consequences}
          <Button onClick={() => setAsked(true)}>{choose("退出登录", "Sign out")}</Button>
        </>
      )}
      <TaskOutcome task={task} />
    </>
  );
}
