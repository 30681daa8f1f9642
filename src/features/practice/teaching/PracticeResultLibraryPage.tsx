import { useRef, useState } from "react";
import { type PracticeStore, usePracticeStore } from "../../../cloud/practice/usePracticeStore";
import { recordKey, searchTeachingRecords } from "../../../domain/practice/teachingLibrary";
import { isPracticeDraftUnsaved, type TeachingRecord } from "../../../domain/practice/practiceCase";
import { sameResultScope } from "../../../domain/practice/resultScope";
import { useSpokenMatches } from "../../../ui/feedback/useSpokenMatches";
import { OriginLink } from "../../../ui/navigation/OriginLink";
import { useTypedQuery } from "../../../ui/navigation/useTypedQuery";
import { Button } from "../../../ui/primitives/Button";
import { EmptyState } from "../../../ui/primitives/EmptyState";
import { IconButton } from "../../../ui/primitives/IconButton";
import { Columns, Page } from "../../../ui/primitives/Page";
import { PageBackLink } from "../../../ui/primitives/PageBackLink";
import { PageHeading } from "../../../ui/primitives/PageHeading";
import { Segmented } from "../../../ui/primitives/Segmented";
import { TextField } from "../../../ui/primitives/TextField";
import { TaskOutcome } from "../../../ui/task/TaskOutcome";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { ForeignPractice } from "./ForeignPractice";
import { PracticeLinks } from "../PracticeLinks";
import { ResultComparison } from "../result/ResultComparison";
import { ResultRow } from "../result/ResultRow";
import { usePracticeTask } from "../usePracticeTask";
import { type ResultPlace, useResultActions } from "./useResultActions";
import "./PracticeResultLibraryPage.css";

/** The saved versions of all practice cases, to compare, restore, copy to the account and delete. */
export function PracticeResultLibraryPage() {
  const store = usePracticeStore();
  return <ResultLibrary key={store.scope && Object.values(store.scope).join()} store={store} />;
}

function ResultLibrary({ store }: { store: PracticeStore }) {
  const translate = useInterfaceText();
  const [query, change] = useTypedQuery();
  const search = query.get("q") ?? "";
  const [view, setView] = useState<ResultPlace>("device");
  const [account, setAccount] = useState<readonly TeachingRecord[]>([]);
  const [selected, setSelected] = useState<readonly string[]>([]);
  const task = usePracticeTask(store, "操作未确认，请重试。");
  const { busy, run } = task;
  const actions = useResultActions(store, view);
  const comparison = useRef<HTMLElement>(null);

  const { scope, workspace, foreign, recovery, library } = store;
  const isGuest = workspace.kind === "guest";
  const records = (view === "device" ? (library?.records ?? []) : account).filter(
    (record) => scope !== null && sameResultScope(record.scope, scope),
  );
  const [sought, soughtVersion] = [query.get("case"), query.get("version")];
  const shown = searchTeachingRecords(records, search, translate).filter(
    ({ caseId, version }) =>
      (sought === null || caseId === sought) && (soughtVersion === null || String(version) === soughtVersion),
  );
  useSpokenMatches(search, shown.length);
  const compared = records.filter((record) => selected.includes(recordKey(record)));

  const show = (next: ResultPlace) => {
    setView(next);
    setSelected([]);
  };
  const readAccount = (isCurrent: () => boolean) =>
    actions.list().then((results) => {
      if (!isCurrent()) return undefined;
      setAccount(results);
      show("account");
      return "已从账号读取版本；没有自动上传设备草稿或改动学习记录。";
    });
  const select = (key: string, isSelected: boolean) => {
    // Another tab may have deleted what was ticked before.
    const others = compared.map(recordKey).filter((one) => one !== key);
    setSelected(isSelected ? [...others, key] : others);
    if (isSelected && others.length === 1)
      requestAnimationFrame(() => comparison.current?.scrollIntoView({ block: "start" }));
  };

  return (
    <Page>
      <Columns widths="320px 1fr" sticky="first" search={search}>
        <>
          <PageHeading title="教学练习结果库" back={<PageBackLink to="/records" />} />
          <p className="note">
            {translate(
              "输入、假设、算法版本、结果与来源课节按版本保留。这里只管理教学演练，不修改学习完成、奖励、订单或余额。",
            )}
          </p>
          <PracticeLinks
            links={[
              { to: "/practice", label: translate("开始 / 继续教学练习") },
              { to: "/records", label: translate("统一练习记录") },
              { to: "/history", label: translate("既有工具记录") },
              { to: "/learn", label: translate("学习首页") },
            ]}
          />
          {isGuest ? (
            <Button
              variant="secondary"
              busy={busy}
              disabled={!scope}
              onClick={() => void run(() => actions.exportAll(records))}
            >
              {translate("导出当前完整结果库")}
            </Button>
          ) : (
            <div className="practice-library-view">
              <Segmented<ResultPlace>
                label={translate("查看哪里的结果")}
                disabled={!scope}
                value={view}
                options={[
                  { value: "device", label: translate("此设备版本") },
                  { value: "account", label: translate("读取账号结果库") },
                ]}
                onChange={(next) => (next === "device" ? show(next) : void run(readAccount))}
              />
              <IconButton
                label={translate("导出当前完整结果库")}
                icon="download"
                disabled={!scope}
                onClick={() => void run(() => actions.exportAll(records))}
              />
            </div>
          )}
          <TextField
            type="search"
            icon="search"
            label={translate("搜索目标、课节或复盘")}
            maxLength={500}
            value={search}
            onChange={(q) => change({ q })}
          />
          <p className="note">
            {scope
              ? translate("当前{0}学习空间 · 代次 {1}", translate(isGuest ? "游客设备" : "账号"), scope.generation)
              : translate("正在核对学习空间代次…")}
            {translate("。此设备最多保留 50 个版本及 500 kB，满时会阻止保存，先导出或删除。")}
          </p>
        </>
        <>
          {foreign && (
            <ForeignPractice
              store={store}
              reason={translate(
                recovery
                  ? "练习文档校验未通过，原文仍在设备备份中，未当作空库覆盖。请到账号页导出设备备份后核对。"
                  : "设备结果库属于其他身份或学习代次，未自动采用。原文仍在设备备份中。",
              )}
            />
          )}
          <div className="ends">
            <p className="secondary" role="status">
              {translate(
                "正在查看：{0} · {1} 版。",
                translate(view === "device" ? "此设备版本（不会自动上传）" : "已核对的账号版本"),
                records.length,
              )}
            </p>
            {(sought ?? soughtVersion) !== null && (
              <OriginLink to={`/practice/results?${new URLSearchParams(search && { q: search })}`}>
                {translate("清除案例筛选")}
              </OriginLink>
            )}
          </div>
          <TaskOutcome task={task} />
          {shown.length === 0 && (
            <EmptyState icon="book" title={translate("当前筛选没有结果。")}>
              <p>
                {translate(
                  "指定案例或版本可能已删除、尚未读取或属于其他学习空间；不会以其他版本代替。先计算并保存教学结果；账号历史需显式读取。",
                )}
              </p>
            </EmptyState>
          )}
          <ul>
            {shown.map((record) => {
              const key = recordKey(record);
              const isSelected = selected.includes(key);
              return (
                <ResultRow
                  key={key}
                  record={record}
                  busy={busy}
                  place={view}
                  isSelected={isSelected}
                  mayBeSelected={isSelected || compared.length < 2}
                  replacesWork={store.draft !== null && isPracticeDraftUnsaved(store.draft)}
                  onSelect={(chosen) => select(key, chosen)}
                  onRestore={() => void run((isCurrent) => actions.restore(record, isCurrent))}
                  onCopy={
                    isGuest || view === "account"
                      ? undefined
                      : () =>
                          void run(async (isCurrent) => {
                            const { results, text, problem } = await actions.copy(record, isCurrent);
                            setAccount(results);
                            if (problem) throw new Error(problem);
                            return text;
                          })
                  }
                  onDelete={() =>
                    run(async (isCurrent) => {
                      const text = await actions.remove(record, records, isCurrent);
                      if (!isCurrent()) return undefined;
                      setAccount((results) => results.filter(({ caseId }) => caseId !== record.caseId));
                      setSelected([]);
                      return text;
                    })
                  }
                />
              );
            })}
          </ul>
          <p className="note" role="status">
            {compared.length === 1 && translate("再勾选一版，就能并排比较。")}
          </p>
          {compared.length === 2 && (
            <section ref={comparison} aria-label={translate("教学结果比较")} className="practice-comparison">
              <ResultComparison left={compared[0]!} right={compared[1]!} />
            </section>
          )}
        </>
      </Columns>
    </Page>
  );
}
