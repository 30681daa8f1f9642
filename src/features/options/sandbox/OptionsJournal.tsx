import type { ReactNode } from "react";
import { modelDollars } from "../../../domain/options/dollarTexts";
import { definitionOf, optionStrategyLabels } from "../../../domain/options/optionStrategies";
import { activityRestoreHref, journalRestoreHref } from "../../../domain/practice/activityRestore";
import type { OptionsPracticeRecord } from "../../../domain/practice/optionsPracticeJournal";
import type { LocalActivity } from "../../../domain/practice/localActivities";
import type { PracticeRun } from "../../../domain/practice/practiceRun";
import { strikesBeside } from "../../../domain/practice/strikesBeside";
import { useAppState } from "../../../state/appState";
import { passFocusOn } from "../../../ui/navigation/passFocusOn";
import { Amount } from "../../../ui/primitives/Amount";
import { Button } from "../../../ui/primitives/Button";
import { EmptyState } from "../../../ui/primitives/EmptyState";
import { Section } from "../../../ui/primitives/Page";
import { Tag } from "../../../ui/primitives/Tag";
import { useComposedText } from "../../../ui/text/composedText";
import { factSeparator, useInterfaceText } from "../../../ui/text/interfaceText";
import { localTime } from "../../../ui/text/localTime";
import { SavedSummary } from "../../practice/SavedSummary";
import { TeachingSnapshotAside } from "../../practice/TeachingSnapshotAside";
import { useStoredText } from "../../practice/useStoredText";
import { leaveFocusToTab } from "./leaveFocusToTab";
import "./OptionsJournal.css";

/** What the learner has kept from the sandbox: valuations first, then the journal. */
export function OptionsJournal({ onStart }: { onStart: () => void }) {
  const translate = useInterfaceText();
  const { optionsPracticeJournal, removeOptionsPracticeRecord, localActivities, removeLocalActivity } = useAppState();
  const activities = localActivities.filter(({ kind }) => kind === "options");
  const count = activities.length + optionsPracticeJournal.length;
  return (
    <Section title={translate("纸面练习日志")} right={<Tag>{translate("{0} 条", count)}</Tag>}>
      <p className="note">
        {translate("本机工具记录")}
        <br />
        {translate("记录保留完整假设与参数，可以重新计算；最多保留最新 100 条，不计入组合资产。")}
      </p>
      <div>
        {activities.map((activity) => (
          <ActivityEntry key={activity.id} activity={activity} onRemove={() => void removeLocalActivity(activity.id)} />
        ))}
        {optionsPracticeJournal.map((entry) => (
          <JournalEntry key={entry.id} entry={entry} onRemove={() => void removeOptionsPracticeRecord(entry.id)} />
        ))}
      </div>
      {count === 0 && (
        <div ref={leaveFocusToTab}>
          <EmptyState icon="calendar" title={translate("还没有纸面练习日志")}>
            <p>{translate("先完成一次练习并填写观点与风险边界，再保存到本机。")}</p>
            <Button onClick={onStart}>{translate("开始纸面练习")}</Button>
          </EmptyState>
        </div>
      )}
    </Section>
  );
}

function ActivityEntry({ activity, onRemove }: { activity: LocalActivity; onRemove: () => void }) {
  const translate = useInterfaceText();
  const stored = useStoredText();
  const { title, summary, createdAt, run } = activity;
  const isStress = run?.kind === "options" && run.result.view === "stress";
  return (
    <Entry
      title={translate(title)}
      run={run}
      restoreTo={activityRestoreHref(activity)}
      restore={isStress ? "恢复压力案例并重算" : "恢复模型并重算"}
      lost="旧版摘要 · 无原始参数"
      onRemove={onRemove}
    >
      <p className="note">
        <time dateTime={createdAt}>{localTime(createdAt)}</time>
      </p>
      <p>
        <SavedSummary strikes={strikesBeside(activity)}>{stored(summary)}</SavedSummary>
      </p>
    </Entry>
  );
}

function JournalEntry({ entry, onRemove }: { entry: OptionsPracticeRecord; onRemove: () => void }) {
  const translate = useInterfaceText();
  const compose = useComposedText();
  const { strategy, createdAt, contractSummary, underlyingPrice, expirationPrice, quantity, run } = entry;
  const result = entry.payoffPerUnit * quantity;
  const hasShares = definitionOf(strategy).stock;
  const notes = [
    ["事前假设：", entry.thesis],
    ["风险边界：", entry.riskBoundary],
    ["观察 / 事后说明：", entry.marketNotes],
  ] as const;
  return (
    <Entry
      title={translate(optionStrategyLabels[strategy])}
      figure={
        <>
          {translate("纸面结果")} <Amount trend={result}>{modelDollars(result)}</Amount>
        </>
      }
      run={run}
      restoreTo={journalRestoreHref(entry)}
      restore="恢复练习并重算"
      lost="旧版摘要 · 未保存完整合约参数，无法恢复重算。"
      onRemove={onRemove}
    >
      <p className="note">
        <time dateTime={createdAt}>{localTime(createdAt)}</time>
        {factSeparator}
        {compose(contractSummary)}
      </p>
      <p className="note">
        {/* Without shares, nobody was asked for a price before the expiry. */}
        {translate(hasShares ? "参考价 → 到期价" : "到期标的价")}{" "}
        <b>
          {hasShares && `${modelDollars(underlyingPrice)} → `}
          {modelDollars(expirationPrice)}
        </b>
        {factSeparator}
        {translate("合约数量")} <b>{quantity}</b>
      </p>
      {notes.map(
        ([label, note]) =>
          note && (
            <p key={label}>
              <span>{translate(label)}</span> {note}
            </p>
          ),
      )}
    </Entry>
  );
}

type EntryProps = {
  title: string;
  figure?: ReactNode;
  run: PracticeRun | undefined;
  restoreTo: string | undefined;
  restore: string;
  /** Stands where an entry of an earlier version can't be opened. */
  lost: string;
  onRemove: () => void;
  children: ReactNode;
};

function Entry({ title, figure, run, restoreTo, restore, lost, onRemove, children }: EntryProps) {
  const translate = useInterfaceText();
  return (
    <article className="journal-entry">
      <header>
        <h3>{title}</h3>
        {figure && <p>{figure}</p>}
      </header>
      {children}
      <TeachingSnapshotAside captured={run?.teaching} current={undefined} />
      <footer className="ends">
        {restoreTo ? (
          <Button variant="quiet" to={restoreTo}>
            {translate(restore)}
          </Button>
        ) : (
          <span className="note">{translate(lost)}</span>
        )}
        <Button
          variant="text"
          aria-label={translate("删除 {0}", title)}
          data-belated-press="off"
          onClick={({ currentTarget }) => {
            passFocusOn(currentTarget);
            onRemove();
          }}
        >
          {translate("删除")}
        </Button>
      </footer>
    </article>
  );
}
