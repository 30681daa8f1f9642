import { useLearnerSession } from "../../../cloud/session/learnerSession";
import { useLearningSync } from "../../../cloud/sync/learningSync";
import type { GuestLessonPreview } from "../../../domain/sync/guestPreview";
import type { GuestMigrationBatch } from "../../../domain/account/migrationBatch";
import { normalizeLearnerDisplayName } from "../../../domain/course/productNames";
import type { LearnerWorkspace } from "../../../domain/learner/storageKeys";
import { type LessonLearning, lessonLearningSummary } from "../../../domain/sync/localLearning";
import { hasLearning } from "../../../domain/sync/guestMigration";
import { useAppState } from "../../../state/appState";
import { useAnnouncement } from "../../../ui/feedback/Announcer";
import { Button } from "../../../ui/primitives/Button";
import { Checkbox } from "../../../ui/primitives/Checkbox";
import { Confirmation } from "../../../ui/primitives/Confirmation";
import { Details } from "../../../ui/primitives/Details";
import { Alert } from "../../../ui/primitives/Feedback";
import { Columns } from "../../../ui/primitives/Page";
import { TallPanel } from "../../../ui/primitives/Panel";
import { TaskOutcome } from "../../../ui/task/TaskOutcome";
import { useComposedText } from "../../../ui/text/composedText";
import { localTime } from "../../../ui/text/localTime";
import { EnglishGap } from "../../../ui/text/EnglishGap";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { useGuestMigration } from "./useGuestMigration";
import "./GuestMigrationPanel.css";

type Migration = ReturnType<typeof useGuestMigration>;

/** Brings what a guest of this device has learned into the account. */
export function GuestMigrationPanel({ workspace }: { workspace: LearnerWorkspace }) {
  const translate = useInterfaceText();
  const { session } = useLearnerSession();
  const { working, journal } = useLearningSync();
  const migration = useGuestMigration(workspace);
  const { task, seen, plan, look, check, chosen, includeProfile } = migration;
  const isBusy = task.busy || working;
  return (
    <section className="guest-migration" aria-label={translate("游客记录迁入")}>
      <Columns widths="400px 1fr" sticky="first">
        <TallPanel art="panel-merge" phoneArt="panel-merge-phone">
          <h2>{translate("迁入本机游客记录")}</h2>
          <p className="secondary">
            {translate("选择这台设备上的游客学习记录，迁入当前账号")}{" "}
            <strong>{session?.user.email || translate("学习者")}</strong>
            {translate("。账号已有记录默认保留；游客原数据不会删除。")}
          </p>
          <p className="note">
            {translate(
              "阅读位置、历史答题、完成状态和学习时长可以迁入，名称与头像另行选择。XP、签到奖励、学习资本、模拟资金、持仓订单和工具记录不迁入。",
            )}
          </p>
          <Button variant={seen ? "text" : "primary"} busy={task.busy} disabled={isBusy} onClick={() => void look()}>
            {translate(task.busy ? "正在核对…" : seen ? "重新读取游客预览" : "查看本机游客记录")}
          </Button>
        </TallPanel>
        <div className="stack">
          {seen && <Choices migration={migration} seen={seen} isBusy={isBusy} />}
          {seen && !plan && (
            <Button
              busy={task.busy}
              disabled={isBusy || (chosen.size === 0 && !includeProfile)}
              onClick={() => void check(seen)}
            >
              {translate("核对迁入内容")}
            </Button>
          )}
          {plan && (
            <Confirmation
              label={translate("确认迁入游客记录")}
              confirm={translate("确认迁入当前账号")}
              cancel={translate("返回修改选择")}
              busy={isBusy}
              onConfirm={() => void migration.confirm()}
              onCancel={migration.reconsider}
            >
              <p>
                <strong>
                  {translate(
                    plan.profile ? "确认迁入 {0} 节课及名称／头像？" : "确认迁入 {0} 节课？",
                    plan.items.length,
                  )}
                </strong>
              </p>
              <p>
                {translate("目标账号：")}
                <EnglishGap />
                <strong>{session?.user.email || workspace.userId}</strong>
                {translate(
                  "。选中课节按游客位置恢复；账号已完成状态和更长的学习时长保留，原账号记录先存副本。历史答题会重新校验，历史完成不算本次新完成，也不补发奖励。",
                )}
              </p>
            </Confirmation>
          )}
          <TaskOutcome task={task} />
          {journal?.migrations && journal.migrations.length > 0 && <Batches batches={journal.migrations} />}
        </div>
      </Columns>
    </section>
  );
}

type ChoicesProps = { migration: Migration; seen: NonNullable<Migration["seen"]>; isBusy: boolean };

function Choices({ migration, seen, isBusy }: ChoicesProps) {
  const compose = useComposedText();
  const translate = useInterfaceText();
  const { preview, cloud, profileProblem } = seen;
  const { plan, includeProfile, chooseProfile } = migration;
  const title = useAnnouncement<HTMLHeadingElement>();
  const isFixed = isBusy || plan !== undefined;
  const cloudName = cloud?.profile && normalizeLearnerDisplayName(cloud.profile.displayName);
  return (
    <fieldset className="guest-lessons">
      <legend>
        <h2 ref={title}>{translate("选择要迁入的内容")}</h2>
      </legend>
      {preview.warnings.map((warning) => (
        <p key={warning} className="secondary">
          {compose(warning)}
        </p>
      ))}
      {preview.lessons.length === 0 && <p className="secondary">{translate("游客没有可迁入的当前开放课节。")}</p>}
      {preview.lessons.map((lesson) => (
        <LessonChoice key={lesson.lessonId} migration={migration} lesson={lesson} isFixed={isFixed} />
      ))}
      {preview.profile && (
        <Checkbox checked={includeProfile} disabled={isFixed || !cloud} onChange={chooseProfile}>
          <strong>
            {translate("名称与头像：{0}", translate(normalizeLearnerDisplayName(preview.profile.displayName)))}
          </strong>
          <small>
            {translate(
              "当前云端：{0}。确认后提交云端；语言、时区与提醒保持当前账号设置。",
              translate(cloudName ?? (cloud ? "尚未建立资料" : "读取未完成")),
            )}
          </small>
        </Checkbox>
      )}
      {profileProblem && <Alert>{translate(profileProblem)}</Alert>}
    </fieldset>
  );
}

function LessonChoice({
  migration,
  lesson,
  isFixed,
}: {
  migration: Migration;
  lesson: GuestLessonPreview;
  isFixed: boolean;
}) {
  const compose = useComposedText();
  const translate = useInterfaceText();
  const { lessonId, title, completed, pageIndex, attempts, studyMilliseconds, notes } = lesson;
  const account = lessonLearningSummary(useAppState(), lessonId);
  const isPending = migration.isPending(lessonId);
  const isOpen = migration.isOpen(lessonId);
  return (
    <Checkbox
      checked={migration.chosen.has(lessonId)}
      disabled={isFixed || isPending || !isOpen}
      onChange={(isOn) => migration.chooseLesson(lessonId, isOn)}
    >
      <strong>{translate(title)}</strong>
      <small>
        {translate(
          "游客：{0} · {1} 次尝试 · {2} 秒",
          completed ? translate("历史完成") : translate("第 {0} 步", pageIndex + 1),
          Object.values(attempts).flat().length,
          Math.floor(studyMilliseconds / 1000),
        )}
      </small>
      <small>
        {standingOf(account, translate)}
        {isPending && translate("；请先处理账号待同步记录")}
      </small>
      {!isOpen && <small>{translate("前面的课节完成后才能迁入，可一并选择。")}</small>}
      {notes.map((note) => (
        <small key={note}>{compose(note)}</small>
      ))}
    </Checkbox>
  );
}

function standingOf(account: LessonLearning, translate: ReturnType<typeof useInterfaceText>): string {
  if (account.completed) return translate("账号已完成");
  if (account.progress) return translate("账号在第 {0} 步", account.progress.pageIndex + 1);
  return translate(hasLearning(account) ? "账号已有学习记录" : "账号暂无记录");
}

function Batches({ batches }: { batches: readonly GuestMigrationBatch[] }) {
  const translate = useInterfaceText();
  return (
    <Details open summary={translate("游客迁入批次（{0}）", batches.length)}>
      <ul className="stack">
        {batches.toReversed().map((batch) => {
          const { id, createdAt, items, profile } = batch;
          const events = items.flatMap((item) => item.events);
          const accepted = events.filter(({ status }) => status === "accepted").length;
          return (
            <li key={id}>
              <p>
                {localTime(createdAt)} · {translate("{0} 节课", items.length)}
              </p>
              <p className="note">
                {translate(outcomeOf(batch))} · {translate("学习事件 {0}/{1} 已确认", accepted, events.length)}
                {profile && ` · ${translate(profileOutcomes[profile.status])}`}
              </p>
              {profile?.message && <p className="note">{translate(profile.message)}</p>}
            </li>
          );
        })}
      </ul>
      <Button variant="text" to="/account/settings/sync">
        {translate("查看学习同步与冲突副本")}
      </Button>
    </Details>
  );
}

const profileOutcomes = {
  accepted: "资料已确认",
  conflict: "资料需核对",
  stopped: "资料已停止",
  queued: "资料待确认",
} as const;

function outcomeOf({ items, profile }: GuestMigrationBatch): string {
  const states = [...items.flatMap(({ events }) => events), ...(profile ? [profile] : [])].map(({ status }) => status);
  if (states.includes("conflict")) return "资料发生冲突，请重新读取并核对；原表单与游客数据保留。";
  if (states.includes("stopped")) return "部分待发内容已停止，副本保留；云端历史不撤销。";
  return states.includes("queued") ? "等待云端核对" : "迁入已核对";
}
