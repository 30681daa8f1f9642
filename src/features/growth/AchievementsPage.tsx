/*
 * Shows the learner's achievements as a wall of badges or, with `badge` in the query, one of them
 * at large. Both views live at one route: a tile changes the query, and the page picks the view
 * from a list that it derives anew on each render. The detail turns its achievement into a
 * condition, a progress bar and a next step. Sharing runs as a task, whose outcome decides whether
 * the text is also put up for copying by hand.
 */
import { useLayoutEffect, useRef } from "react";
import { Link, type NavigationType, useLocation, useNavigationType, useSearchParams } from "react-router";
import {
  type Achievement,
  achievementCondition,
  achievementShareText,
  isAchievementEarned,
  learnerAchievements,
} from "../../domain/growth/achievements";
import { useAppState } from "../../state/appState";
import { useTextChoice } from "../../ui/device/settingsPreferences";
import { useGrowthClock } from "../../ui/device/useGrowthClock";
import { Icon } from "../../ui/icons/Icon";
import { BackLink } from "../../ui/navigation/BackLink";
import type { NavigationState } from "../../ui/navigation/navigationRecord";
import { OriginLink } from "../../ui/navigation/OriginLink";
import { useBackNavigation } from "../../ui/navigation/useBackNavigation";
import { Button } from "../../ui/primitives/Button";
import { Columns, Page } from "../../ui/primitives/Page";
import { PageHeading } from "../../ui/primitives/PageHeading";
import { ProgressTrack } from "../../ui/primitives/ProgressTrack";
import { Tag } from "../../ui/primitives/Tag";
import { TextArea } from "../../ui/primitives/TextArea";
import { TaskOutcome } from "../../ui/task/TaskOutcome";
import { useTask } from "../../ui/task/useTask";
import { useComposedText } from "../../ui/text/composedText";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { AchievementBadge } from "./AchievementBadge";
import { shareAchievement } from "./shareAchievement";
import "./AchievementsPage.css";

/** All badges, or the one that the address names. */
export function AchievementsPage() {
  const achievements = learnerAchievements(useAppState(), useGrowthClock());
  const [query] = useSearchParams();
  // A missing or unknown id finds nothing and leads to the gallery. The key on the detail gives
  // each badge its own instance, so that focus and share outcome start afresh when the address
  // moves from one badge to another.
  const chosen = achievements.find(({ id }) => id === query.get("badge"));
  return chosen ? (
    <AchievementDetail key={chosen.id} achievement={chosen} />
  ) : (
    <AchievementGallery achievements={achievements} />
  );
}

/**
 * The count stands in the heading twice: as a full sentence for screen readers, and as short
 * figures that are hidden from them.
 */
function AchievementGallery({ achievements }: { achievements: readonly Achievement[] }) {
  const translate = useInterfaceText();
  const earned = achievements.filter(isAchievementEarned).length;
  return (
    <Page>
      <PageHeading
        title="成就"
        back={<BackLink fallback="/profile" />}
        right={
          <p className="badge-count">
            <span className="visually-hidden">
              {translate("已达成 {0} 项，共 {1} 项成就", earned, achievements.length)}
            </span>
            <span aria-hidden="true">
              <strong>{earned}</strong> / {achievements.length} {translate("已达成")}
            </span>
          </p>
        }
      />
      <ul className="badge-wall">
        {achievements.map((achievement) => {
          const { id, title, progress, target } = achievement;
          // Still a text to be translated. The tile's label needs it because the label replaces
          // the contents for screen readers, and the picture that shows the state is hidden from
          // them.
          const state = isAchievementEarned(achievement) ? "已达成" : "未达成";
          return (
            <li key={id}>
              <OriginLink
                id={`achievement-tile-${id}`}
                to={`?badge=${id}`}
                aria-label={translate(
                  "{0}，{1}，{2}/{3}，查看达成方式",
                  translate(title),
                  translate(state),
                  progress,
                  target,
                )}
              >
                <AchievementBadge achievement={achievement} />
                <strong>{translate(title)}</strong>
                <span>
                  {progress}/{target}
                </span>
              </OriginLink>
            </li>
          );
        })}
      </ul>
    </Page>
  );
}

/**
 * An earned badge leads back, any other to a place where progress can be made; both can be shared.
 * The heading takes its ref from a hook called within the markup, so that call must stay outside
 * conditions.
 */
function AchievementDetail({ achievement }: { achievement: Achievement }) {
  const translate = useInterfaceText();
  const choose = useTextChoice();
  const compose = useComposedText();
  // The close link and the button of an earned badge share this, so both leave in the same way.
  const { path, onClick: goBack } = useBackNavigation("/achievements");
  // `progress` and `missing` need not add up to `target`. With target 7, progress 5 and missing 2
  // the label says current progress; with progress 5 and missing 6 the sum is 11, and it speaks of
  // the longest streak instead.
  const { id, title, progress, target, missing, unit } = achievement;
  const isEarned = isAchievementEarned(achievement);
  return (
    <Page>
      <header className="badge-head">
        <Link
          to={path}
          state={{ motion: "back" }}
          onClick={goBack}
          aria-label={translate("关闭成就详情")}
          data-page-back
        >
          <Icon name="plus" size={28} />
        </Link>
        <img src="/strivane/logos/k-loom-wordmark.svg" alt="Strivana" width={160} height={40} />
      </header>
      <Columns widths="1fr 1fr">
        <div className="badge-stage" data-locked={!isEarned || undefined}>
          <AchievementBadge achievement={achievement} />
        </div>
        <div className="badge-words">
          <div>
            <Tag tone={isEarned ? "green" : "neutral"}>{translate(isEarned ? "已达成" : "尚未达成")}</Tag>
            <h1 ref={useArrivalFocus()} tabIndex={-1}>
              {translate(title)}
            </h1>
            <p className="secondary">{compose(achievementCondition(achievement))}</p>
            {/* The streak above every page counts more. */}
            {!isEarned && id.startsWith("streak") && (
              <p className="note">{translate("只数这台设备上的学习日，连胜保护日不算；断了就从头数。")}</p>
            )}
          </div>
          <div className="badge-progress">
            <p>
              {/* A broken streak begins anew, but the longest one stays here. */}
              {translate(progress + missing === target ? "当前进度" : "最长连胜")}
              <span>
                <strong>{progress}</strong> / {target} {translate(unit)}
              </span>
            </p>
            <ProgressTrack value={progress} max={target} label={translate("{0}进度", translate(title))} />
            <p className="secondary">
              {isEarned
                ? translate("每一步进步，都值得纪念。")
                : choose(`再积累 ${missing} ${unit}，点亮这枚徽章。`, `${missing} more to light up this badge.`)}
            </p>
          </div>
          <div className="stack">
            {isEarned ? (
              <Button to={path} onClick={goBack}>
                {translate("继续")}
              </Button>
            ) : (
              <Button id={`achievement-action-${id}`} to={placeToEarn(id)}>
                {translate("前往对应功能")}
              </Button>
            )}
            <ShareAchievement achievement={achievement} />
          </div>
        </div>
      </Columns>
    </Page>
  );
}

function placeToEarn(id: string): string {
  // Goes by the prefix of the id, so a kind of achievement without a case here ends up at
  // `/learn`.
  if (id.startsWith("daily")) return "/rewards";
  // A tool's result leads on to its review.
  return id.startsWith("practice") ? "/tools" : "/learn";
}

/**
 * Looked up by the result of shareAchievement. The line for `manual` must differ from the others,
 * since the text area appears by comparing the outcome with it.
 */
const shareOutcomes = {
  copied: "成就文案已复制，可以粘贴分享。",
  opened: "已打开分享面板。",
  manual: "可以复制下面的文案进行分享。",
  cancelled: "",
};

function ShareAchievement({ achievement }: { achievement: Achievement }) {
  const translate = useInterfaceText();
  const task = useTask();
  // The same text goes to the share and into the text area, where focus selects all of it for
  // copying.
  const text = useComposedText()(achievementShareText(achievement));
  const title = `Strivana · ${translate(achievement.title)}`;
  const dialogTitle = translate("分享成就");
  // Returns the line untranslated, which lets the comparison below work in either language.
  const share = () => task.run(async () => shareOutcomes[await shareAchievement({ title, text, dialogTitle })]);
  return (
    <>
      <Button variant="text" busy={task.busy} onClick={() => void share()}>
        {translate(task.busy ? "正在打开…" : "分享成就")}
      </Button>
      <TaskOutcome task={task} />
      {task.outcome?.text === shareOutcomes.manual && (
        <TextArea label={translate("成就分享文案")} readOnly value={text} onFocus={(event) => event.target.select()} />
      )}
    </>
  );
}

/** A badge that was opened gets the focus at its heading; one that the learner comes back to keeps what was pressed. */
function useArrivalFocus() {
  const heading = useRef<HTMLHeadingElement>(null);
  const move: `${NavigationType}` = useNavigationType();
  const { key, state } = useLocation() as { key: string; state: NavigationState | null };
  // The router reports POP for the first page of a visit too, but with the key "default", so a
  // badge opened straight from its address counts as new. Going back or forward to an entry with
  // its own key doesn't, nor does a navigation that carries a restore in its state.
  const comesBack = state?.navigationRestore !== undefined || (move === "POP" && key !== "default");
  // Holds the answer of the first render; later values are ignored, even if the location changes
  // while the badge is open.
  const isNew = useRef(!comesBack);
  // Runs once, before the browser paints, so new progress can't pull the focus away later. The
  // heading can take it because of its tabIndex of -1, and preventScroll leaves the page where it
  // is.
  useLayoutEffect(() => {
    if (isNew.current) heading.current?.focus({ preventScroll: true });
  }, []);
  return heading;
}
