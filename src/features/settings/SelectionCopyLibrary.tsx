/*
 * Lists the lesson choices kept on this device for the current scope, including those whose lesson
 * is no longer in the catalogue. Each stored entry is joined at every render with the catalogue
 * and the completed lessons, which tells whether its lesson may be opened or is done. The joined
 * entries go to the shared list, which is given the search text, the warnings, the export and the
 * removal. Nothing is restored here: an entry at most links to its lesson. Removal says different
 * things for standard and other keys, because the text of the latter is kept.
 */
import { type ReactNode, useSyncExternalStore } from "react";
import { useCourseCatalog } from "../../cloud/catalogue/useCourseCatalog";
import { missingPrerequisites } from "../../domain/course/courseProgress";
import { useAppState } from "../../state/appState";
import { exportSelectionCopy } from "../../state/exports/rawCopyExport";
import {
  type SelectionLibraryEntry,
  isStandardSelectionKey,
  listSelectionLibrary,
  removeLibrarySelectionCopy,
  selectionCopiesVersion,
  subscribeSelectionCopies,
} from "../../state/selectionCopies/selectionCopies";
import type { StudyTimeScope } from "../../state/sideStores/studyTimeScope";
import { useStudyTimeScope } from "../../state/sideStores/useStudyTimeScope";
import { OriginLink } from "../../ui/navigation/OriginLink";
import { Button } from "../../ui/primitives/Button";
import { Details } from "../../ui/primitives/Details";
import { Alert } from "../../ui/primitives/Feedback";
import { RawText } from "../../ui/primitives/RawText";
import { RecordEntry } from "../../ui/primitives/RecordEntry";
import { Tag } from "../../ui/primitives/Tag";
import { useCourseEnglish } from "../../ui/text/courseEnglish";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { UnknownRecordPage } from "./LocalRecordsPage";
import { useDisplayTime } from "../../ui/text/useDisplayTime";
import { useSelectionSummary } from "./useSelectionSummary";
import { type RecordFilter, WaitingRecords } from "./WaitingRecords";

const texts = {
  title: "课节选择副本",
  intro:
    "仅查看当前账号、当前学习来源与账户周期的本机副本。课节下架或目录暂缺时仍可导出和管理，不会重新开放课程正文。导出文件的 raw 字段保留完整原文，不提供文件自动导入。",
  rules: [
    "副本不会自动过期。达到副本数量或存储空间阈值时，仅保留当前窗口的最新选择并提醒。新格式按每次编辑分开保存，确认保存后清理精确对应版本；当前窗口的新持久副本会替换自己的旧编辑。",
    "删除新格式副本会清理该版本原文。旧格式或损坏键只移除所选版本的列表记录，原文保留至确认重置或注销；旧页面写入新版本仍会出现。请先导出需要的内容。仅窗口副本无法跨刷新或系统结束保留。",
  ],
  search: "搜索选择副本",
  filter: "筛选选择副本",
  readCount: "已读取 {0} 份副本 · 第 {1}/{2} 页",
  unreadable: "部分副本暂时无法读取，列表可能不完整。请保留当前窗口，恢复存储权限后重试。",
  readAgain: "重试读取选择副本",
  list: { count: "找到 {0} 份副本 · 第 {1}/{2} 页", label: "选择副本分页", previous: "上一页副本", next: "下一页副本" },
  nothing: "当前没有选择副本",
  noMatch: "没有匹配的选择副本",
  nothingNote: "可以修改筛选，或在课节中继续学习。副本与正式进度分开，不会增加成绩或奖励。",
  export: "导出副本原文",
  exported: "已发起导出，原副本仍保留。",
  remove: "准备清理此副本",
  question: {
    label: "确认清理选择副本",
    title: "清理所选副本？",
    confirm: "确认清理此副本",
    cancel: "保留此副本",
  },
  notRemoved: "副本已变化或清理未完成，请重新核对。",
  failure: "操作未完成，原副本仍保留，请重试。",
};

/**
 * Added to the question before a removal when the key isn't a standard one, so the learner knows
 * beforehand that the text itself will stay.
 */
const hiddenOnly = "此旧格式或损坏键仅移除当前版本的列表记录，原文保留至确认重置或注销。旧页面的新版本不会被删除。";

/**
 * A stored entry together with what catalogue and record say of its lesson. The two added fields
 * are worked out at every render and aren't stored, so they follow a lesson that is completed or
 * withdrawn meanwhile.
 */
interface ShownCopy extends SelectionLibraryEntry {
  /** Whether the learner may open its lesson. */
  readonly isOpen: boolean;
  /**
   * Doesn't depend on the catalogue, so a lesson can be completed and yet not open.
   */
  readonly isCompleted: boolean;
}

/**
 * The last filter takes two kinds: texts that gave no copy, and copies that were read well but lie
 * under a key that isn't standard. The second kind still shows its title and choices.
 */
const filters: RecordFilter<ShownCopy>[] = [
  { label: "全部副本", shows: () => true },
  { label: "仅当前窗口", shows: ({ temporary }) => temporary },
  { label: "课节暂不可进入", shows: ({ isOpen }) => !isOpen },
  { label: "损坏或旧格式", shows: ({ key, raw, copy }) => !copy || !isStandardSelectionKey(key, raw) },
];

const unread = {
  title: texts.title,
  text: "尚未确认当前账号的本机记录，请先恢复本机存储或登录状态。",
  way: { to: "/account", text: "前往学习者账号" },
};

/** What learners chose in their lessons and their record doesn't have yet, also in lessons that are gone. */
export function SelectionCopyLibrary() {
  const scope = useStudyTimeScope();
  // The key compares scopes by content. Another scope gives a new list without the search, filter
  // or question of the old one.
  if (scope) return <SelectionCopies key={JSON.stringify(scope)} scope={scope} />;
  return <UnknownRecordPage {...unread} />;
}

function SelectionCopies({ scope }: { scope: StudyTimeScope }) {
  const translate = useInterfaceText();
  const { completedLessonIds } = useAppState();
  const { lessons } = useCourseCatalog();
  // Only there to draw again when the copies change. Without it a copy that was saved or released
  // elsewhere would leave this list out of date until something else drew it.
  useSyncExternalStore(subscribeSelectionCopies, selectionCopiesVersion);
  const { entries, failed } = listSelectionLibrary(scope);
  // Goes through the lessons and not the entries, so two copies of one lesson name its course
  // once, while two lessons of one course name it twice. Lessons missing from the catalogue have
  // no course to name here.
  useCourseEnglish(
    lessons.filter(({ id }) => entries.some(({ lesson }) => lesson === id)).map((lesson) => lesson.courseId),
  );
  // Open means that the catalogue has the lesson and that no prerequisite is missing. A lesson
  // that isn't found counts as closed, which leaves export and removal available but no link.
  const copies = entries.map((entry): ShownCopy => {
    const lesson = lessons.find(({ id }) => id === entry.lesson);
    return {
      ...entry,
      isOpen: lesson !== undefined && missingPrerequisites(lesson, completedLessonIds).length === 0,
      isCompleted: entry.lesson !== undefined && completedLessonIds.includes(entry.lesson),
    };
  });
  // Used for the search and the warning. A text that couldn't be read gets a fixed name, so all
  // such copies can be found by it.
  const nameOf = ({ copy }: ShownCopy) => translate(copy?.draft.title ?? "无法识别的副本");
  return (
    <WaitingRecords
      texts={texts}
      items={copies}
      failed={failed}
      filters={filters}
      searchText={(shown) => {
        // The defaults let an unreadable copy pass through with its fixed name and its lesson id
        // alone. Answers are flattened because one may hold several choices, and an undefined
        // lesson adds nothing but a space when joined.
        const { answers = {}, matching = {} } = shown.copy?.draft.payload ?? {};
        return [nameOf(shown), shown.lesson, ...Object.values(answers).flat(), ...Object.values(matching)].join(" ");
      }}
      nothingWay={
        <Button variant="text" to="/learning">
          {translate("前往课程目录")}
        </Button>
      }
      warnings={(shown) => [
        translate("{0}。请确认需要的内容已经导出。", nameOf(shown)),
        ...(isStandardSelectionKey(shown.key, shown.raw) ? [] : [translate(hiddenOnly)]),
      ]}
      onExport={({ raw }, signal) => exportSelectionCopy(raw, signal, translate)}
      onRemove={async ({ key, raw }) => {
        // Key and raw text together name the version shown, so a newer text under the same key
        // isn't what the learner agreed to remove. Undefined reports that nothing was removed.
        if (!removeLibrarySelectionCopy(scope, key, raw)) return undefined;
        // The raw text takes part in this test as well as the key, so both are needed to choose
        // the right sentence.
        return isStandardSelectionKey(key, raw) ? "所选副本已删除。" : "所选版本已移除，旧格式原文保留至重置或注销。";
      }}
    >
      {(shown, actions) => <LibraryEntry shown={shown} actions={actions} />}
    </WaitingRecords>
  );
}

/**
 * Whether there is a draft decides the date, the title, the body and the details at once. A copy
 * without one shows the beginning of its raw text instead of a summary, and can still be exported
 * and removed.
 */
function LibraryEntry({ shown, actions }: { shown: ShownCopy; actions: ReactNode }) {
  const translate = useInterfaceText();
  const { format } = useDisplayTime();
  const summary = useSelectionSummary();
  const { lesson, copy, raw, temporary, isOpen, isCompleted } = shown;
  const draft = copy?.draft;
  // An open lesson has an id, since it was found by it. The link tests the id all the same,
  // because the type doesn't tell and the address needs a string. The id is encoded so that a
  // slash or a question mark in it can't change the route.
  return (
    <RecordEntry
      tags={
        <>
          <Tag tone={temporary ? "amber" : "neutral"}>{translate(temporary ? "仅当前窗口保留" : "本机副本")}</Tag>
          <Tag tone={isOpen ? "purple" : "neutral"}>{translate(isOpen ? "课节可进入" : "课节暂不可进入")}</Tag>
          {isCompleted && <Tag tone="green">{translate("已完成")}</Tag>}
        </>
      }
      date={draft && format(draft.updatedAt)}
      title={translate(draft?.title ?? "无法识别的选择副本")}
      action={actions}
    >
      {draft ? <p>{summary.place(draft.payload)}</p> : <Alert>{translate("无法解析这份副本，原文保持原样。")}</Alert>}
      {lesson !== undefined && isOpen ? (
        <p>
          <OriginLink to={`/lesson/${encodeURIComponent(lesson)}`}>
            {translate(isCompleted ? "查看已完成课节" : "前往课节比较恢复")}
          </OriginLink>
        </p>
      ) : (
        <p>{translate("可导出核对或清理副本；不提供隐藏课程正文或完成入口。")}</p>
      )}
      {draft ? (
        <Details summary={translate("查看匹配与副本信息")}>
          {summary.matching(draft.payload).map((text) => (
            <p key={text}>{text}</p>
          ))}
          <p>{translate("课节标识：{0}", lesson ?? "")}</p>
        </Details>
      ) : (
        <Details summary={translate("查看原文开头")}>
          <RawText>{raw}</RawText>
          <p className="note">{translate("仅显示开头 1200 字符，导出保留完整原文。")}</p>
        </Details>
      )}
    </RecordEntry>
  );
}
