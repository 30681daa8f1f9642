/*
 * Brings lessons and, if wanted, the profile from the guest's records into the account. `look`
 * reads both sides and proposes a choice, `check` turns the choice into a plan, and `confirm`
 * carries out that plan. Any change to the choice drops the plan, so only what the learner was
 * last shown can be confirmed. Choices always pass through `openLessons`, which knows which
 * lessons depend on others. The guest's preview is required, while an unreadable profile only
 * leaves its reason behind.
 */
import { useEffect, useEffectEvent, useState } from "react";
import { commitGuestMigration, readGuestPreviewLocked } from "../../../cloud/account/guestMigration";
import { readLearnerProfile } from "../../../cloud/account/learnerProfileService";
import { useLearningSync } from "../../../cloud/sync/learningSync";
import {
  type GuestMigrationPlan,
  hasLearning,
  openLessons,
  planGuestMigration,
} from "../../../domain/sync/guestMigration";
import type { GuestMigrationPreview } from "../../../domain/sync/guestPreview";
import type { LearnerProfile } from "../../../domain/account/learnerProfile";
import { errorText } from "../../../domain/base/errorText";
import { type LearnerWorkspace, workspaceStorageKeys } from "../../../domain/learner/storageKeys";
import type { LearningSyncRecord } from "../../../domain/sync/learningSyncRecord";
import { lessonLearningSummary } from "../../../domain/sync/localLearning";
import { stoppable } from "../../../platform/stoppable";
import { hear } from "../../../platform/windowEvents";
import { useAppState } from "../../../state/appState";
import { forgetChosenCourse } from "../../../state/chosenCourse";
import { listLessons } from "../../../state/courses/courseLists";
import { commitJournal } from "../../../state/journal/commitJournal";
import type { LocalWriteStamp } from "../../../state/localWriteStamp";
import { useTask } from "../../../ui/task/useTask";

/**
 * `cloud` has three states: missing when unread, holding undefined when the account has no
 * profile, or holding the profile.
 */
interface Seen {
  readonly preview: GuestMigrationPreview;
  /** Missing when the account's profile couldn't be read, for the reason in `profileProblem`. */
  readonly cloud?: { readonly profile: LearnerProfile | undefined };
  readonly profileProblem?: string;
}

/** The learner's way from the guest's records to the account's: look, choose, agree. */
export function useGuestMigration(workspace: LearnerWorkspace) {
  const document = useAppState();
  const { getLocalWriteStamp, runLearningTransaction } = document;
  const { journal, sync } = useLearningSync();
  const task = useTask("迁入未完成，原数据保留。");
  const [seen, setSeen] = useState<Seen>();
  const [chosen, setChosen] = useState<ReadonlySet<string>>(new Set());
  const [includeProfile, setIncludeProfile] = useState(false);
  // The stamp is kept beside the plan, so that the import can be held against the device's data as
  // the plan found it.
  const [agreement, setAgreement] = useState<{ readonly plan: GuestMigrationPlan; readonly stamp: LocalWriteStamp }>();
  const { state: stateKey } = workspaceStorageKeys(workspace);

  const lessons = seen?.preview.lessons ?? [];
  // Tries the lesson together with those already chosen. It is open if it remains in the result,
  // which `isOpen` tests.
  const openWith = (lessonId: string) => openLessons(new Set([...chosen, lessonId]), lessons, document, listLessons());
  const isPending = (lessonId: string) => journal?.pending.some((event) => event.lessonId === lessonId) ?? false;

  // The one way to change the choice. The plan was made for the earlier one and has to go with it.
  function choose(ids: ReadonlySet<string>, withProfile: boolean) {
    setChosen(ids);
    setIncludeProfile(withProfile);
    setAgreement(undefined);
  }

  // The sync takes a name to the account after the import, and the next choice is about the profile as it is then.
  const followProfile = useEffectEvent(({ userId }: { readonly userId: string }) => {
    // Keeps the preview and replaces the rest, so an earlier `profileProblem` disappears once the
    // profile is there. Before the first look there is nothing to update, and it stays so.
    const show = (profile: LearnerProfile | undefined) =>
      setSeen((last) => last && { preview: last.preview, cloud: { profile } });
    // Without an answer, the next import says that the profile has changed.
    if (userId === workspace.userId) readLearnerProfile(userId).then(show, () => undefined);
  });
  useEffect(
    () => stoppable((signal) => hear("tarnel-profile-imported", (imported) => followProfile(imported), signal)),
    [],
  );

  return {
    task,
    seen,
    chosen,
    includeProfile,
    plan: agreement?.plan,
    isPending,
    /** Lessons that build on others come in with those, or after them. */
    isOpen: (lessonId: string) => openWith(lessonId).has(lessonId),
    chooseLesson: (lessonId: string, isOn: boolean) => {
      // Taking a lesson out has the rest worked out again. If B builds on A and only A is removed,
      // B can't stay by itself unless the account already has what it needs.
      const others = new Set([...chosen].filter((id) => id !== lessonId));
      choose(isOn ? openWith(lessonId) : openLessons(others, lessons, document, listLessons()), includeProfile);
    },
    chooseProfile: (isOn: boolean) => choose(chosen, isOn),
    reconsider: () => setAgreement(undefined),

    look: () =>
      task.run(async (signal) => {
        // Settled separately, so that a failing profile doesn't cost the learner the lessons.
        const [preview, cloud] = await Promise.allSettled([
          readGuestPreviewLocked(),
          readLearnerProfile(workspace.userId, signal),
        ]);
        // Cleared before the failure is thrown, or the old preview and choice would stand beside
        // the message that nothing could be read.
        choose(new Set(), false);
        setSeen(undefined);
        if (preview.status === "rejected") throw preview.reason;
        const record = await commitJournal.readLearningSyncRecord(stateKey);
        // Starts with the lessons new to the account, narrowed to those that can come in now. The
        // profile is never chosen beforehand.
        choose(
          openLessons(newLessons(preview.value, document, record), preview.value.lessons, document, listLessons()),
          false,
        );
        setSeen({
          preview: preview.value,
          ...(cloud.status === "fulfilled"
            ? { cloud: { profile: cloud.value } }
            : { profileProblem: errorText(cloud.reason, "暂时无法核对账号资料，学习记录仍可选择。") }),
        });
      }, "无法读取游客记录，原数据保留。"),

    check: ({ preview, cloud }: Seen) =>
      task.run(async () => {
        // Taken before the waits below. A write during the planning then leaves the stamp older
        // than the data, instead of going unnoticed.
        const stamp = getLocalWriteStamp();
        const account = {
          stateKey,
          document,
          journal: await commitJournal.readLearningSyncRecord(stateKey),
          cloud,
        };
        const choice = { preview, lessonIds: chosen, includeProfile };
        // The lists and the time are passed in, and nothing is written yet. The plan only waits
        // for agreement.
        setAgreement({ plan: await planGuestMigration(choice, account, listLessons(), Date.now()), stamp });
      }, "无法准备迁入，请重新预览。"),

    confirm: () =>
      task.run(async () => {
        // Without a plan there is nothing to import, and the task ends without a text.
        if (!agreement) return undefined;
        // If this fails, choice and plan stay as they are, since the lines below are not reached.
        await commitGuestMigration(workspace, agreement.plan, agreement.stamp, { runLearningTransaction });
        choose(new Set(), false);
        forgetChosenCourse();
        // Not waited for. The import is already saved on this device, and what the cloud makes of
        // it shows up later in the journal.
        void sync();
        return "已保存迁入批次并加入账号同步。游客原记录保持；云端核对结果见下方，不会补发 XP 或模拟资金。";
      }),
  };
}

/** What the account has nothing of, and hasn't been given yet. */
function newLessons(
  { lessons, fingerprint }: GuestMigrationPreview,
  document: Parameters<typeof lessonLearningSummary>[0],
  { migrations = [], pending }: LearningSyncRecord,
): ReadonlySet<string> {
  // Lessons from earlier imports of these same guest records, if all their events were accepted.
  // With A accepted twice and B accepted once and queued once, only A is carried. A changed
  // fingerprint means other records, so earlier imports don't count.
  const carried = migrations
    .filter(({ sourceFingerprint }) => sourceFingerprint === fingerprint)
    .flatMap(({ items }) => items.filter(({ events }) => events.every(({ status }) => status === "accepted")));
  // Lessons with events still waiting to sync count as known too, whether those came from an
  // import or from learning in the account.
  const known = new Set([...carried, ...pending].map(({ lessonId }) => lessonId));
  // Learning already in the account also rules a lesson out of the proposal. The learner may still
  // choose it by hand if it is open.
  const isNew = (id: string) => !known.has(id) && !hasLearning(lessonLearningSummary(document, id));
  return new Set(lessons.flatMap(({ lessonId }) => (isNew(lessonId) ? lessonId : [])));
}
