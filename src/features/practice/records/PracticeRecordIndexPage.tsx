import { useDeferredValue, useMemo } from "react";
import { usePracticeStore } from "../../../cloud/practice/usePracticeStore";
import {
  buildPracticeRecordIndex,
  filterPracticeRecords,
  type PracticeRecordEntry,
} from "../../../domain/practice/recordIndex";
import { sameResultScope } from "../../../domain/practice/resultScope";
import { useAppState } from "../../../state/appState";
import { useAnnouncement } from "../../../ui/feedback/Announcer";
import { OriginLink } from "../../../ui/navigation/OriginLink";
import { useTypedQuery } from "../../../ui/navigation/useTypedQuery";
import { Button } from "../../../ui/primitives/Button";
import { EmptyState } from "../../../ui/primitives/EmptyState";
import { Alert } from "../../../ui/primitives/Feedback";
import { Columns, Page } from "../../../ui/primitives/Page";
import { PageBackLink } from "../../../ui/primitives/PageBackLink";
import { PageHeading } from "../../../ui/primitives/PageHeading";
import { SelectField } from "../../../ui/primitives/SelectField";
import { Status } from "../../../ui/primitives/Status";
import { TextField } from "../../../ui/primitives/TextField";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { PracticeLinks } from "../PracticeLinks";
import { RecordDays } from "./RecordDays";
import { useStoredText } from "../useStoredText";
import "./PracticeRecordIndexPage.css";

const kinds = {
  all: "全部本机来源",
  teaching: "课程 / 独立教学结果",
  tool: "工具与财务计算",
  options: "期权日志与模型",
};
type Kind = keyof typeof kinds;

/** All that a learner has kept from practice, to find and open again. */
export function PracticeRecordIndexPage() {
  const translate = useInterfaceText();
  const read = useStoredText();
  const { entries, scope, foreign } = usePracticeRecords();
  const [query, change] = useTypedQuery();
  const value = (name: string) => query.get(name) ?? "";
  const filter = (name: string, chosen: string) => change({ record: "", [name]: chosen });

  const [key, text, version] = [value("record"), value("q"), value("version")];
  const kind = Object.hasOwn(kinds, value("kind")) ? (value("kind") as Kind) : "all";
  const sought = useDeferredValue(text);
  const found = useMemo(
    () => filterPracticeRecords(entries, kind, sought, key, version, read),
    [entries, kind, sought, key, version, read],
  );
  const count = useAnnouncement<HTMLParagraphElement>(700, true);
  return (
    <Page>
      <Columns widths="320px 1fr" sticky="first" search={query}>
        <>
          <PageHeading eyebrow="PRACTICE RECORDS" title="练习记录" back={<PageBackLink to="/profile" />} />
          <p className="note">
            {translate(
              "统一查找当前学习空间的教学结果、工具计算和期权日志。各来源继续独立保存；这里只汇总此设备记录，不自动读取或上传云端版本。",
            )}
          </p>
          <PracticeLinks
            label={translate("原记录管理入口")}
            links={[
              { to: "/practice/results", label: translate("教学结果库与账号读取") },
              { to: "/history", label: translate("工具记录") },
              { to: "/tool/options-sandbox?tab=journal", label: translate("期权日志管理") },
            ]}
          />
          <div className="record-filters">
            <TextField
              type="search"
              icon="search"
              label={translate("搜索记录")}
              placeholder={translate("目标、课程、工具或复盘关键词")}
              maxLength={500}
              autoComplete="off"
              value={text}
              onChange={(typed) => filter("q", typed)}
            />
            <SelectField<Kind>
              label={translate("记录来源")}
              value={kind}
              options={(Object.keys(kinds) as Kind[]).map((each) => ({ value: each, label: translate(kinds[each]) }))}
              onChange={(chosen) => filter("kind", chosen === "all" ? "" : chosen)}
            />
            <SelectField
              label={translate("教学版本")}
              value={version}
              options={[
                { value: "", label: translate("全部教学版本 / 非教学记录") },
                ...versionsOf(entries).map((each) => ({ value: each, label: translate("仅教学 v{0}", each) })),
                ...(version && !versionsOf(entries).includes(version)
                  ? [{ value: version, label: translate("当前版本不可用") }]
                  : []),
              ]}
              onChange={(chosen) => filter("version", chosen)}
            />
          </div>
        </>
        <>
          {foreign && (
            <Alert>
              {translate(
                "教学结果库的归属或原文尚未核对，未将其混入当前记录。可在账号页导出原文处理；工具和期权列表仍来自当前学习空间。",
              )}
            </Alert>
          )}
          {!foreign && !scope && (
            <Status busy>{translate("教学结果的学习空间代次仍在核对，当前暂不列出该来源。")}</Status>
          )}
          <p ref={count} className="note" role="status" aria-live="off">
            {translate(
              "找到 {0} 条记录，当前学习空间本机共 {1} 条。教学结果按版本分别列出。",
              found.length,
              entries.length,
            )}
          </p>
          {key && (
            <Button variant="secondary" onClick={() => change({ record: "" })}>
              {translate("查看其他记录")}
            </Button>
          )}
          {found.length > 0 ? <RecordDays entries={found} /> : <NothingFound isOneRecord={key !== ""} />}
          <p className="note">
            {translate(
              "记录数量不是完成课节数，也不会转换为 XP 或模拟资金。本机与账号数据的同步、删除及版本规则以各原记录入口为准。",
            )}
          </p>
        </>
      </Columns>
    </Page>
  );
}

function usePracticeRecords() {
  const { localActivities, optionsPracticeJournal } = useAppState();
  const { scope, foreign, library } = usePracticeStore();
  const entries = useMemo(() => {
    const results = scope && !foreign ? (library?.records ?? []) : [];
    const own = results.filter((record) => scope && sameResultScope(record.scope, scope));
    return buildPracticeRecordIndex(own, localActivities, optionsPracticeJournal);
  }, [scope, foreign, library, localActivities, optionsPracticeJournal]);
  return { entries, scope, foreign };
}

function versionsOf(entries: readonly PracticeRecordEntry[]): string[] {
  const versions = new Set(entries.flatMap(({ version = [] }) => version));
  return [...versions].toSorted((a, b) => a - b).map(String);
}

function NothingFound({ isOneRecord }: { isOneRecord: boolean }) {
  const translate = useInterfaceText();
  return (
    <EmptyState icon="calendar" title={translate(isOneRecord ? "该记录当前不可用" : "当前筛选没有记录")}>
      <p>
        {translate(
          isOneRecord
            ? "记录可能已删除、来源尚未读取，或已切换学习空间。未用新数据冒充原记录。"
            : "调整来源或关键词，也可以完成练习后保存完整结果。",
        )}
      </p>
      <OriginLink to="/tools">{translate("前往学习工具")}</OriginLink>
    </EmptyState>
  );
}
