/*
 * Lists the study time archives that the learner's main record refers to, and checks them when
 * asked. The outer component turns the roots into sorted references, or says that the records are
 * unknown if they can't be relied on. The inner one holds search and filter, while the inspector
 * hook provides the task and the results by bucket. A result feeds the filter, the counts and the
 * single entries. Nothing is checked by opening the page.
 */
import { useRef, useState } from "react";
import { useAppState } from "../../state/appState";
import type { StudyTimeScope } from "../../state/sideStores/studyTimeScope";
import { useStudyTimeScope } from "../../state/sideStores/useStudyTimeScope";
import type { ArchiveInspection } from "../../state/studyTime/archiveInspection";
import { OriginLink } from "../../ui/navigation/OriginLink";
import { Button } from "../../ui/primitives/Button";
import { EmptyState } from "../../ui/primitives/EmptyState";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { ArchivePart } from "./ArchivePart";
import { LocalRecordsPage, UnknownRecordPage } from "./LocalRecordsPage";
import { RecordList } from "./RecordList";
import { TaskOutcome } from "../../ui/task/TaskOutcome";
import { type ArchiveReference, useArchiveInspector } from "./useArchiveInspector";

const title = "学习时长归档检查";
const frame = {
  title,
  back: { to: "/learning/pending-time", text: "返回待处理时长" },
  intro: [
    "仅检查当前学习者项目、账号和账户周期中，主记录正在引用的归档。可能包含本账号多个课程来源的去重记录；不会读取其他账号，也不会打开课程正文。",
    "检查与导出不修改汇总时长、回执或奖励。检查结果是当次读取的状态；导出前会重新读取所选版本。文件的 raw 字段保留读到的完整原文；缺失或读取失败时为 null，并注明原因，不代表空归档。",
  ],
};
const rules = {
  title: "归档异常时如何保留记录",
  texts: [
    "先导出本机业务备份和待处理时长原文，再保留这里的检查记录。恢复业务备份会开启新周期并保留已提交汇总，不会自动补回旧待处理事件。",
    "可选择以前导出的完整归档检查文件，经账号、周期和摘要校验后确认修复同一分片；修复前原文会另存于本机，不能备份就不会覆盖。不修改汇总、回执摘要或奖励，不自动重放待处理事件。非文本值或读取失败不能直接修复。",
    "修复前记录保留到本账号重置、备份恢复或注销清理；请及时导出。它不包含在常规业务备份中。",
  ],
};
const unread = {
  title,
  text: "本机主记录尚未安全读取，无法确认归档清单。请先处理主记录的恢复提示，不会把未读取的清单显示为空归档。",
  way: { to: "/profile/settings", text: "前往本机数据管理" },
};
const listTexts = {
  count: "找到 {0} 份引用 · 第 {1}/{2} 页",
  label: "归档检查分页",
  previous: "上一页归档",
  next: "下一页归档",
};
const searchLabel = "搜索归档编号";
const filterLabel = "筛选归档检查";

/**
 * A missing result means not checked yet. Apart from the first filter, a reference falls under
 * exactly one: no result, ready, or anything else.
 */
const filters = {
  all: { label: "全部引用", shows: () => true },
  unchecked: { label: "尚未检查", shows: (result?: ArchiveInspection) => !result },
  issues: { label: "异常或无法核对", shows: (result?: ArchiveInspection) => hasIssue(result) },
  ready: { label: "已确认完整", shows: (result?: ArchiveInspection) => result?.status === "ready" },
};
/**
 * Comes from the keys above, which also make the options, so a new filter needs no second list.
 */
type Filter = keyof typeof filters;

/** The archive of study time that was counted long ago, which keeps late reports from counting twice. */
export function StudyReceiptInspector() {
  const { studyTimeArchiveRoots, storageStatus } = useAppState();
  const scope = useStudyTimeScope();
  // A failed restore is treated like a missing scope. An empty list would look as if there were no
  // archives, though the record just wasn't read.
  if (!scope || storageStatus === "restore-error") return <UnknownRecordPage {...unread} />;
  // Sorts a copy, by bucket. The order also goes into the key below, so the same roots in another
  // order don't start the inspector afresh.
  const roots = Object.entries(studyTimeArchiveRoots).toSorted(([a], [b]) => (a < b ? -1 : 1));
  const references = roots.map(([bucket, root]) => ({ bucket, root }));
  // The roots are part of the key because results are looked up by bucket alone. A bucket that
  // gets a new root must not be judged by the check of the old one.
  return <Inspector key={JSON.stringify([scope, roots])} scope={scope} references={references} />;
}

function Inspector({ scope, references }: { scope: StudyTimeScope; references: readonly ArchiveReference[] }) {
  const translate = useInterfaceText();
  const inspector = useArchiveInspector(scope);
  const { task, results } = inspector;
  const [search, setSearch] = useState("");
  const [filter, setFilter] = useState<Filter>("all");
  // Points to the line with the count, which gets the focus when the page is turned.
  const line = useRef<HTMLParagraphElement>(null);

  const wanted = search.trim().toLowerCase();
  // Exactly two hex digits mean a bucket: "a3" finds bucket a3 and not each root that happens to
  // contain it. Anything else, such as "a3f", is looked for in bucket and root. An empty search is
  // contained in every text and so finds all. Only the search is put in lower case, so buckets and
  // roots are expected to be so already.
  const isNamed = ({ bucket, root }: ArchiveReference) =>
    /^[\da-f]{2}$/.test(wanted) ? bucket === wanted : `${bucket} ${root}`.includes(wanted);
  // Depends on the results, so a reference can leave the list while checks come in, for instance
  // under the filter for unchecked ones.
  const matching = references.filter(
    (reference) => isNamed(reference) && filters[filter].shows(results[reference.bucket]),
  );
  // Counts what was checked among all references, whatever search or filter is set.
  const checked = Object.values(results);

  // The view is made of the filter and the trimmed search. Changing either leads back to the first
  // page, but a space typed at the end doesn't. An empty archive and a search without matches get
  // different notices.
  return (
    <LocalRecordsPage
      {...frame}
      rules={{ ...rules, ways: <OriginLink to="/profile/settings">{translate("前往本机备份与恢复")}</OriginLink> }}
      search={{ label: searchLabel, value: search, onChange: setSearch }}
      filter={{
        label: filterLabel,
        value: filter,
        options: Object.entries(filters).map(([value, { label }]) => ({ value: value as Filter, label })),
        onChange: setFilter,
      }}
    >
      <div className="row">
        <Button busy={task.busy} disabled={references.length === 0} onClick={() => inspector.checkAll(references)}>
          {translate("检查全部归档")}
        </Button>
        {task.busy && (
          <Button variant="text" onClick={task.stop}>
            {translate("停止当前操作")}
          </Button>
        )}
      </div>
      <p className="secondary">
        {translate(
          "已检查 {0}/{1} 份 · 发现 {2} 份异常或无法核对的记录",
          checked.length,
          references.length,
          checked.filter(hasIssue).length,
        )}
      </p>
      <RecordList
        items={matching}
        view={`${filter} ${wanted}`}
        line={line}
        texts={listTexts}
        disabled={task.busy}
        notices={
          <>
            <TaskOutcome task={task} />
            {references.length === 0 && <NoArchive />}
            {references.length > 0 && matching.length === 0 && <p>{translate("没有匹配的引用，请调整搜索或筛选。")}</p>}
          </>
        }
      >
        {(reference) => <ArchivePart key={reference.bucket} reference={reference} inspector={inspector} />}
      </RecordList>
    </LocalRecordsPage>
  );
}

/**
 * For a record without any references. It says that recent time may still be in the main record,
 * so that an empty archive isn't read as lost time.
 */
function NoArchive() {
  const translate = useInterfaceText();
  return (
    <EmptyState icon="calendar" title={translate("当前没有引用历史归档")}>
      <p>{translate("近期回执和已提交汇总可能仍在主记录中。这不代表没有学习时长；无需为创建归档而重新学习。")}</p>
      <Button variant="text" to="/profile">
        {translate("查看已提交学习记录")}
      </Button>
    </EmptyState>
  );
}

/**
 * An unchecked reference is no issue. Every status other than ready is one, so a status added
 * later counts as an issue until it is handled here.
 */
function hasIssue(result: ArchiveInspection | undefined): boolean {
  return result !== undefined && result.status !== "ready";
}
