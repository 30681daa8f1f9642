import { type FormEvent, useEffect, useRef, useState } from "react";
import { useNavigate } from "react-router";
import { guardProfileSave } from "../../../cloud/account/guardProfileSave";
import { LearnerProfileConflictError } from "../../../cloud/account/learnerProfileService";
import { saveProfileDocument } from "../../../cloud/account/profileDocument";
import { useLearnerSession } from "../../../cloud/session/learnerSession";
import { avatarSign, initialOf, type ProfileDocument } from "../../../domain/account/learnerProfile";
import { mascotPoses, type ProfilePortrait, resolvePortrait } from "../../../domain/account/portrait";
import type { ProfileDocumentSnapshot } from "../../../domain/account/profileReply";
import { defaultLearnerPreferences } from "../../../domain/entry/displayPreferences";
import { cutDisplayName } from "../../../domain/learner/learnerDocument";
import { useAppState, useAppStateOnce } from "../../../state/appState";
import { Button } from "../../../ui/primitives/Button";
import { Drop } from "../../../ui/primitives/Drop";
import { focusFirstError } from "../../../ui/primitives/Field";
import { Columns } from "../../../ui/primitives/Page";
import { TextField } from "../../../ui/primitives/TextField";
import { TaskOutcome } from "../../../ui/task/TaskOutcome";
import { blameOf, useTask } from "../../../ui/task/useTask";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { useShownName } from "../../../ui/text/useShownName";
import { LearnerDrop } from "../LearnerDrop";
import { PortraitImage } from "../../../ui/primitives/PortraitImage";
import { PortraitStage } from "./PortraitStage";
import { useCamera } from "./useCamera";
import { useRequestId } from "../../../cloud/account/useRequestId";

type ProfileIdentityEditorProps = {
  /** The account's profile, from which the editor starts; nothing until there is one. */
  snapshot: ProfileDocumentSnapshot | undefined;
  /** Reads the profile again, after another device has changed it. */
  reload: () => void;
};

const wrongName = "名字需为 1 至 32 个字符。";

export function ProfileIdentityEditor({ snapshot, reload }: ProfileIdentityEditorProps) {
  const translate = useInterfaceText();
  const navigate = useNavigate();
  const { workspace } = useLearnerSession();
  const { profilePortrait: localPortrait, getLocalWriteStamp, saveProfileIdentity } = useAppState();
  const local = useAppStateOnce()();
  // The profile as it was when the learner began: what comes meanwhile must not be overwritten.
  const [start] = useState(() => ({
    revision: snapshot?.revision ?? 0,
    name: snapshot?.profile.displayName ?? local.displayName,
    avatar: snapshot?.profile.profileAvatar ?? local.profileAvatar,
    preferences: snapshot?.profile.preferences ?? defaultLearnerPreferences,
  }));
  const shownName = useShownName()(start.name);
  const [name, setName] = useState(shownName);
  const [avatar, setAvatar] = useState(start.avatar);
  const [portrait, setPortrait] = useState(() => resolvePortrait(snapshot, local.profilePortrait));
  const camera = useCamera();
  const [hasConflict, setConflict] = useState(false);
  const task = useTask("资料未保存，请重试。");
  const request = useRequestId();
  const blame = blameOf(task, wrongName);
  const form = useRef<HTMLFormElement>(null);
  useEffect(() => {
    if (task.outcome?.failed) focusFirstError(form.current!);
  }, [task.outcome]);

  /** Nothing: the learner's initial. A sign of the former kind comes back with the next portrait, which hides it. */
  const choose = (chosen: ProfilePortrait | undefined) => {
    setPortrait(chosen);
    setAvatar(chosen ? start.avatar : "initial");
  };

  async function save(signal: AbortSignal) {
    const displayName = name.trim() === shownName ? start.name : name.trim();
    if (cutDisplayName(displayName) !== displayName) throw new Error(wrongName);
    if (workspace.kind === "guest") return;
    const stamp = getLocalWriteStamp();
    const profile: ProfileDocument = {
      displayName,
      profileAvatar: avatar,
      preferences: start.preferences,
      profilePortrait: portrait ?? null,
    };
    await guardProfileSave(workspace, stamp);
    const saved = await saveProfileDocument(workspace.userId, profile, start.revision, request.idFor(profile));
    const { displayName: savedName, profilePortrait, profileAvatar } = saved.profile;
    // The account's copy goes first everywhere, so this one may fail.
    await saveProfileIdentity(savedName, profilePortrait ?? undefined, profileAvatar, stamp);
    if (!signal.aborted) await navigate("/profile", { replace: true });
  }

  const submit = (event: FormEvent) => {
    event.preventDefault();
    if (camera.stream || hasConflict) return;
    void task.run((signal) =>
      save(signal).catch((error) => {
        setConflict(error instanceof LearnerProfileConflictError);
        throw error;
      }),
    );
  };

  // What is being saved stays as it is.
  const pick = (chosen: ProfilePortrait | undefined) => {
    if (task.busy) return;
    task.forget();
    choose(chosen);
  };
  const letterOf = name.trim() || start.name;
  const isSame = (one: ProfilePortrait | undefined) => JSON.stringify(one) === JSON.stringify(portrait);
  return (
    <form className="profile-edit" ref={form} onSubmit={submit}>
      <Columns widths="1fr 1fr">
        <PortraitStage task={task} camera={camera} onChoose={choose}>
          <LearnerDrop portrait={portrait} sign={avatarSign(avatar, letterOf)} />
        </PortraitStage>
        <div className="profile-edit-fields">
          <div className="portrait-presets" role="group" aria-label={translate("预设头像")}>
            <button
              type="button"
              aria-label={translate("姓名首字")}
              aria-pressed={!portrait && avatar === "initial"}
              onClick={() => pick(undefined)}
            >
              <Drop size={60}>{initialOf(letterOf)}</Drop>
            </button>
            {mascotPoses.map(({ pose, label }) => {
              const mascot = { kind: "lumo", pose } as const;
              return (
                <button
                  key={pose}
                  type="button"
                  aria-label={translate(label)}
                  aria-pressed={isSame(mascot)}
                  onClick={() => pick(mascot)}
                >
                  <Drop size={60}>
                    <PortraitImage portrait={mascot} />
                  </Drop>
                </button>
              );
            })}
          </div>
          {localPortrait && !isSame(localPortrait) && (
            <Button variant="text" onClick={() => pick(localPortrait)}>
              {translate("使用本机头像")}
            </Button>
          )}
          <TextField
            label={translate("显示名称")}
            autoComplete="nickname"
            maxLength={64}
            required
            readOnly={task.busy}
            value={name}
            onChange={setName}
            error={blame && translate(blame)}
          />
          {!blame && <TaskOutcome task={task} />}
          {hasConflict && (
            <Button variant="secondary" onClick={reload}>
              {translate("放弃当前修改并读取最新资料")}
            </Button>
          )}
          <Button type="submit" busy={task.busy} disabled={camera.stream !== undefined || hasConflict}>
            {translate("保存到账号")}
          </Button>
        </div>
      </Columns>
    </form>
  );
}
