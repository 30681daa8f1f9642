/*
 * Shows the study time that waits to get into the learner's record, and lets it be searched,
 * filtered, exported or removed. The scope decides what is read: without one the page only says
 * that the records are unknown, and with one the list is read anew at every render, with the
 * store's subscription asking for the renders. Export and removal work on the raw text of an
 * entry, so they also serve texts that couldn't be parsed. What is still missing from the record
 * is worked out while an entry is drawn, against the sessions in the app state.
 */
import { type ReactNode, useSyncExternalStore } from "react";
import { useCourseCatalog } from "../../cloud/catalogue/useCourseCatalog";
import { entryOf } from "../../domain/base/textMap";
import type { StudyTimeSession } from "../../domain/learner/studyTime";
import { useAppState } from "../../state/appState";
import { exportRawCopy, wrapRawExport } from "../../state/exports/rawCopyExport";
import type { StudyTimeScope } from "../../state/sideStores/studyTimeScope";
import { useStudyTimeScope } from "../../state/sideStores/useStudyTimeScope";
import type { PendingStudyTimeEvent } from "../../state/studyTime/pendingEvent";
import {
  type PendingStudyTimeEntry,
  listPendingStudyTime,
  pendingStudyTimeVersion,
  subscribePendingStudyTime,
} from "../../state/studyTime/pendingStudyTime";
import { OriginLink } from "../../ui/navigation/OriginLink";
import { Button } from "../../ui/primitives/Button";
import { Details } from "../../ui/primitives/Details";
import { Alert } from "../../ui/primitives/Feedback";
import { RawText } from "../../ui/primitives/RawText";
import { RecordEntry } from "../../ui/primitives/RecordEntry";
import { Tag } from "../../ui/primitives/Tag";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { UnknownRecordPage } from "./LocalRecordsPage";
import { useDisplayTime } from "../../ui/text/useDisplayTime";
import { type RecordFilter, WaitingRecords } from "./WaitingRecords";

const texts = {
  title: "待处理学习时长",
  intro: "仅查看当前账号、学习来源与账户周期的待处理原文。保存成功的记录会自动移出列表，已累计时长可在个人资料查看。",
  rules: [
    "待处理记录不会自动过期。存储失败时可能仅保留当前窗口，刷新或系统结束会丢失窗口内容，请先导出。现有完整本机备份只包含正式时长与回执，不包含这里的待处理原文。",
    "移除队列记录不会扣回已累计时长，也不会删除当前或已归档的去重回执。历史回执保留用于识别迟到请求；确认重置、恢复备份或注销时，会清理该账号旧周期归档。若原课节窗口仍在计时，同一会话后续的累计记录可能补存此前时长；需要停止时请先离开课节。",
    "格式完整且键匹配的记录会精确删除。损坏或非标准键只移除此原文版本的列表记录，原文保留到确认重置或注销；同一键的新原文仍会出现。不提供导入、补发奖励或隐藏课程入口。",
  ],
  search: "搜索待处理时长",
  filter: "筛选待处理时长",
  readCount: "已读取 {0} 条记录 · 第 {1}/{2} 页",
  unreadable: "部分时长记录无法读取，列表可能不完整。请保留当前窗口，恢复存储权限后重试。",
  readAgain: "重试读取待处理时长",
  list: {
    count: "找到 {0} 条记录 · 第 {1}/{2} 页",
    label: "待处理时长分页",
    previous: "上一页时长",
    next: "下一页时长",
  },
  nothing: "当前没有待处理时长",
  noMatch: "没有匹配的时长记录",
  nothingNote: "已提交的时长保留在个人资料；无需为清空列表重新学习或领取奖励。",
  export: "导出时长原文",
  exported: "已发起时长原文导出，原记录仍保留。",
  remove: "准备移除时长记录",
  question: {
    label: "确认移除待处理时长",
    title: "移除所选队列记录？",
    confirm: "确认移除时长记录",
    cancel: "保留时长记录",
  },
  notRemoved: "记录已变化、已保存或清理未完成，请重新核对。",
  failure: "操作未完成，原记录仍保留，请重试。",
};

/**
 * The filters may overlap. A damaged text that only this window holds appears under both the
 * second and the third. An entry without an event is one that gave no usable record, and its raw
 * text is all there is to show.
 */
const filters: RecordFilter<PendingStudyTimeEntry>[] = [
  { label: "全部记录", shows: () => true },
  { label: "仅当前窗口", shows: ({ temporary }) => temporary },
  { label: "损坏或非标准键", shows: ({ event }) => !event },
];

const unread = {
  title: texts.title,
  text: "尚未确认当前账号的本机记录，请先恢复存储或登录状态。",
  way: { to: "/account", text: "前往账号" },
};

/** Study time that hasn't got into the learner's record yet. */
export function PendingStudyTime() {
  const scope = useStudyTimeScope();
  // The scope as text makes the key, so a new object with the same values keeps the list's state,
  // while another account, source or period starts it afresh. Otherwise a search or an open
  // question could carry over to other records.
  if (scope) return <PendingEntries key={JSON.stringify(scope)} scope={scope} />;
  return <UnknownRecordPage {...unread} />;
}

function PendingEntries({ scope }: { scope: StudyTimeScope }) {
  const translate = useInterfaceText();
  const titleOf = useEntryTitle();
  const { removePendingStudyTime } = useAppState();
  // The version itself isn't used here. The subscription only draws the list again when it
  // changes, so that the next line reads the entries of that moment.
  useSyncExternalStore(subscribePendingStudyTime, pendingStudyTimeVersion);
  const { entries, failed } = listPendingStudyTime(scope);
  return (
    <WaitingRecords
      texts={texts}
      items={entries}
      failed={failed}
      filters={filters}
      searchText={(entry) => `${titleOf(entry)} ${entry.event?.session ?? ""}`}
      ways={
        <p className="note">
          <OriginLink to="/learning/time-archive">{translate("检查学习时长归档")}</OriginLink>
        </p>
      }
      nothingWay={
        <Button variant="text" to="/profile">
          {translate("查看个人资料")}
        </Button>
      }
      warnings={(entry) => [
        translate(
          "{0}。请先导出需要的原文。移除不扣回已累计时长；原窗口继续计时，后续累计记录仍可能补存此前时长。",
          titleOf(entry),
        ),
        ...(entry.event ? [] : [translate("此损坏或非标准键只移除当前原文版本的列表记录，原文保留到确认重置或注销。")]),
      ]}
      onExport={({ raw }, signal) => exportRawCopy(wrapRawExport("study-time", raw), signal, "study-time", translate)}
      onRemove={async ({ key, raw, event }, signal) => {
        // The raw text goes along with the key, so the request names the version that the learner
        // saw and not just its place. Undefined instead of a sentence tells the caller that
        // nothing was removed.
        if (!(await removePendingStudyTime(scope.epoch, key, raw, signal))) return undefined;
        // With an event the record itself is gone. Without one only this version has left the
        // list, and the learner must be told that its text is still kept.
        return event
          ? "所选队列记录已移除，已累计时长保持不变。"
          : "所选原文版本已移出列表，损坏原文保留至重置或注销。";
      }}
    >
      {(entry, actions) => <PendingEntry entry={entry} title={titleOf(entry)} actions={actions} />}
    </WaitingRecords>
  );
}

type PendingEntryProps = { entry: PendingStudyTimeEntry; title: string; actions: ReactNode };

/**
 * The second of the two figures shrinks as the record catches up, because the receipt is looked up
 * by session at each render. The first is the whole total of the session and not just the waiting
 * part.
 */
function PendingEntry({ entry: { event, raw, temporary }, title, actions }: PendingEntryProps) {
  const translate = useInterfaceText();
  const { studyTimeSessions } = useAppState();
  const { format } = useDisplayTime();
  const place = temporary ? "仅当前窗口保留" : "本机待处理记录";
  // The date has three cases: none without an event, a sentence for an event that has no time, and
  // otherwise the formatted time. Comparing with undefined keeps a time of 0 a time.
  return (
    <RecordEntry
      tags={<Tag tone={temporary ? "amber" : "neutral"}>{translate(place)}</Tag>}
      date={event && (event.updatedAt === undefined ? translate("此旧记录未保存时间。") : format(event.updatedAt))}
      title={title}
      action={actions}
    >
      {event ? (
        <>
          <p>
            {translate(
              "会话累计：{0} 秒 · 其中待合并：{1} 秒",
              inSeconds(event.milliseconds),
              inSeconds(uncounted(event, entryOf(studyTimeSessions, event.session))),
            )}
          </p>
          <p>{translate("课节标识：{0}", event.lesson)}</p>
        </>
      ) : (
        <Alert>{translate("无法解析记录或键与正文不一致，原文保持原样。")}</Alert>
      )}
      <Details summary={translate("查看时长原文开头")}>
        <RawText>{raw}</RawText>
        <p className="note">
          {translate("页面显示开头 1200 字符；导出文件的 raw 字段保留完整原文，包括无法显示的字符。")}
        </p>
      </Details>
    </RecordEntry>
  );
}

/**
 * Gives back a function because hooks can't be called for one entry at a time inside callbacks.
 * The search, the warning and the heading use the same function, so an entry can be found by the
 * title it shows.
 */
function useEntryTitle(): (entry: PendingStudyTimeEntry) => string {
  const translate = useInterfaceText();
  const { lessons } = useCourseCatalog();
  return ({ event }) => {
    if (!event) return translate("无法识别的时长记录");
    // A lesson that the catalogue doesn't have lends its id as the title, so the entry stays
    // recognizable.
    return translate(lessons.find(({ id }) => id === event.lesson)?.title ?? event.lesson);
  };
}

/** What the learner's record doesn't hold yet of a session. */
function uncounted(event: PendingStudyTimeEvent, receipt: StudyTimeSession | undefined): number {
  // A receipt only counts against the event if source and lesson agree as well. Without such a
  // receipt the whole total is still uncounted.
  const isSame = receipt?.source === event.source && receipt.lesson === event.lesson;
  // Both totals run from the start of the session, so their difference is what is new: 90000
  // against 60000 leaves 30000, shown as 30 seconds. If the record is already ahead, say 120000,
  // the result is 0 and not negative.
  return Math.max(0, event.milliseconds - (isSame ? receipt.milliseconds : 0));
}

/**
 * Three decimals keep single milliseconds visible: 1234567 becomes 1,234.567 and 90000 becomes 90.
 * The number format stays the same whatever language the interface has.
 */
function inSeconds(milliseconds: number): string {
  return new Intl.NumberFormat("zh-CN", { maximumFractionDigits: 3 }).format(milliseconds / 1000);
}
