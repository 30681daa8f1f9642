/*
 * Keeps an editable copy of the account's profile and moves it between account, form and device. A
 * read fills the form, `change` edits it, and `save` sends it with the revision it was read at and
 * then takes the answer over to this device. Reading alone never changes the device; that takes a
 * save or `adopt`. While the form is untouched it follows newer revisions from elsewhere, but
 * edits are not overwritten by that.
 */
import { useEffect, useEffectEvent, useState, useSyncExternalStore } from "react";
import { guardProfileSave } from "../../../cloud/account/guardProfileSave";
import { readLearnerProfile, saveLearnerProfile } from "../../../cloud/account/learnerProfileService";
import { latestProfile, refreshProfileDocument } from "../../../cloud/account/profileDocument";
import { useRequestId } from "../../../cloud/account/useRequestId";
import { learnerClientFor } from "../../../cloud/learner/learnerClient";
import type { LearnerProfile, LearnerProfileInput } from "../../../domain/account/learnerProfile";
import { isTimeZone } from "../../../domain/base/timeZone";
import { keepStoredDisplayName } from "../../../domain/course/productNames";
import { cutDisplayName } from "../../../domain/learner/learnerDocument";
import type { LearnerWorkspace } from "../../../domain/learner/storageKeys";
import { onReturn } from "../../../platform/learnerReturn";
import { stoppable } from "../../../platform/stoppable";
import { hear } from "../../../platform/windowEvents";
import { useAppState } from "../../../state/appState";
import type { LocalWriteStamp } from "../../../state/localWriteStamp";
import { useTask } from "../../../ui/task/useTask";

export const wrongName = "显示名称需为1–32个字符。";
export const wrongZone = "请填写有效时区，例如 Asia/Shanghai 或 America/New_York。";

/** The account's profile under the learner's hands, and the ways between account, form and device. */
export function useCloudProfile(workspace: LearnerWorkspace) {
  const { userId } = workspace;
  const { displayName, profileAvatar, applyLearnerProfile, getLocalWriteStamp } = useAppState();
  const local = { displayName, avatar: profileAvatar };
  /** Missing until the account has been asked. It may have no profile yet. */
  const [read, setRead] = useState<{ readonly profile: LearnerProfile | undefined }>();
  // The form starts from the device's values and is filled before the account has answered. Until
  // then `canSave` is false.
  const [input, setInput] = useState<LearnerProfileInput>(() => newProfile(local));
  const [isChanged, setChanged] = useState(false);
  const task = useTask("保存失败，当前修改保留，可重试。");
  const request = useRequestId();

  // Edits during a running task are dropped, because its answer may replace the whole form. An
  // edit also clears the last outcome, which no longer fits the form.
  function change(part: Partial<LearnerProfileInput>) {
    if (task.busy) return;
    setInput({ ...input, ...part });
    setChanged(true);
    task.forget();
  }

  // Takes over what the account holds, and is the only place where `read` is set. It replaces the
  // form, marks it as unchanged and forgets the request id, so the next save counts as a new
  // request.
  function show(profile: LearnerProfile | undefined) {
    setRead({ profile });
    setInput(profile ? inputOf(profile) : newProfile(local));
    setChanged(false);
    request.forget();
  }

  const readProfile = (failure: string, done?: string) =>
    task.run(async (signal) => {
      show(await readLearnerProfile(userId, signal));
      return done;
    }, failure);

  // Checks the input, guards and sends the save, shows the answer and then adopts it on this
  // device. An error on the way ends it there, so a refused name or time zone sends nothing.
  async function save() {
    // Taken before the first wait, so that it stands for the device's data as it was when the
    // learner pressed save. `adopt` hands the same stamp on at the end.
    const stamp = getLocalWriteStamp();
    const stored = read?.profile;
    const name = keepStoredDisplayName(input.displayName.trim(), stored?.displayName ?? displayName);
    const wanted = { ...input, displayName: name, timeZone: input.timeZone.trim() };
    // A name is accepted only if cutting it to the allowed form changes nothing. It is refused
    // rather than shortened without a word.
    if (cutDisplayName(name) !== name) throw new Error(wrongName);
    if (!isTimeZone(wanted.timeZone)) throw new Error(wrongZone);
    // From here on there is something to lose.
    setChanged(true);
    await guardProfileSave(workspace, stamp);
    // Revision 0 stands for an account without a profile.
    const revision = stored?.revision ?? 0;
    // The id is asked for by contents and revision and is forgotten only in `show`. After a failed
    // save, an unchanged form asks with the same values again.
    const id = request.idFor(wanted, revision);
    const { profile, replayed } = await saveLearnerProfile(userId, wanted, revision, id);
    show(profile);
    // Other pages show the profile with its portrait, which this answer doesn't hold.
    void refreshProfileDocument(userId).catch(() => {});
    // The form already shows the saved profile here. If this step fails, the cloud has the change
    // and only the device lacks it, which is what the error text says.
    await adopt(profile, stamp);
    return replayed
      ? "先前的保存已确认，已采用云端最新资料，没有重复创建操作。"
      : "资料已保存到云端，并同步到当前账号的本机显示。";
  }

  async function adopt({ displayName: name, avatar }: LearnerProfile, stamp: LocalWriteStamp) {
    // Nobody else may have signed in.
    learnerClientFor(userId);
    // False means that nothing was taken over, so it must not pass for success.
    if (!(await applyLearnerProfile(name, avatar, stamp)))
      throw new Error("云端资料已确认，但本机数据已变化或写入失败；请核对后重新采用云端资料。");
  }

  // Does nothing once a read has succeeded. That makes it fit for a retry when the network
  // returns, without replacing a form in use.
  const readFirst = useEffectEvent(() => {
    if (!read) void readProfile("无法读取云端资料。");
  });
  // Only tells the learner. The form is left alone even if untouched, and events for other
  // accounts are ignored.
  const tellOfImport = useEffectEvent((imported: { readonly userId: string }) => {
    if (imported.userId === userId)
      void task.run(async () => "游客资料已由迁入流程更新；当前表单保留，请重新读取云端资料后核对。");
  });
  // The empty list is enough, because effect events see the current values. The signal removes
  // both listeners when the page goes.
  useEffect(() => {
    readFirst();
    return stoppable((signal) => {
      onReturn((to) => to === "network" && readFirst(), signal);
      hear("tarnel-profile-imported", (imported) => tellOfImport(imported), signal);
    });
  }, []);

  // The card below saves the same profile. A form that nobody has touched goes along.
  const latest = useSyncExternalStore(latestProfile.subscribe, latestProfile.get);
  // A profile of another owner counts as 0, which is never above the form's own revision.
  const latestRevision = latest?.owner === userId ? (latest.snapshot?.revision ?? 0) : 0;
  // With the form read at revision 3 and the latest at 5, an untouched form is outdated. Once
  // revision 5 is shown, 5 > 5 is false and the following stops.
  const isOutdated = read !== undefined && !isChanged && latestRevision > (read.profile?.revision ?? 0);
  const catchUp = useEffectEvent(show);
  useEffect(() => {
    if (!isOutdated) return undefined;
    // Touching the form makes `isOutdated` false, which aborts the signal. The check in `follow`
    // then keeps a late answer from replacing the learner's edit.
    return stoppable((signal) => {
      const follow = (profile: LearnerProfile | undefined) => signal.aborted || catchUp(profile);
      // Without an answer, the next save says that the profile has changed.
      readLearnerProfile(userId, signal).then(follow, () => undefined);
    });
  }, [isOutdated, userId]);

  return {
    task,
    input,
    change,
    isRead: read !== undefined,
    isChanged,
    /** An account without a profile may save the one that the form begins with. */
    canSave: read !== undefined && (isChanged || !read.profile),
    save: () => task.run(save),
    readAgain: () => readProfile("读取失败，当前表单保留。", "已读取云端资料，本机显示资料保持原值，采用后才会改变。"),
    fillFromDevice: () => change(local),
    /** Takes the account's name and avatar over to this device. */
    adopt:
      read?.profile &&
      (() =>
        task.run(async () => {
          // Uses the profile as last read, not the one in the form, so unsaved edits don't reach
          // the device this way.
          await adopt(read.profile!, getLocalWriteStamp());
          return "已采用已读取的云端资料到当前账号。";
        }, "本机写入失败。")),
  };
}

/**
 * Values for an account that has no profile yet. The browser's time zone is used, with a fixed one
 * where it gives none, and both kinds of notification start switched off.
 */
function newProfile(local: Pick<LearnerProfileInput, "displayName" | "avatar">): LearnerProfileInput {
  const { timeZone } = Intl.DateTimeFormat().resolvedOptions();
  return {
    ...local,
    language: "zh-CN",
    timeZone: timeZone || "Asia/Shanghai",
    studyNotifications: false,
    rewardNotifications: false,
  };
}

/**
 * Picks only the fields the form may send. The revision stays behind in `read`.
 */
function inputOf(profile: LearnerProfile): LearnerProfileInput {
  const { displayName, avatar, language, timeZone, studyNotifications, rewardNotifications } = profile;
  return { displayName, avatar, language, timeZone, studyNotifications, rewardNotifications };
}
