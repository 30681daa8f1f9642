import { useMemo } from "react";
import { recordsPushedOut } from "../../domain/practice/recordRoom";
import { useAppState } from "../../state/appState";
import { useInterfaceText } from "../../ui/text/interfaceText";

type PushedOutNoteProps = {
  /** What would be saved. Nothing as long as there is nothing to save. */
  make: (() => object) | undefined;
  /** Whose records they are. */
  of?: "tools" | "journal";
};

/** Says before the learner saves how many of the oldest records will have to go for it. */
export function PushedOutNote({ make, of = "tools" }: PushedOutNoteProps) {
  const translate = useInterfaceText();
  const { localActivities, optionsPracticeJournal } = useAppState();
  const records = of === "journal" ? optionsPracticeJournal : localActivities;
  const pushedOut = useMemo(() => recordsPushedOut(records), [records]);
  const count = make ? pushedOut(make) : 0;
  if (count === 0) return null;
  return (
    <p className="note">
      {translate(
        of === "journal"
          ? "期权学习日志的容量有限：保存这次计算会移除最早的 {0} 条。"
          : "本机工具记录的容量有限：保存此结果会移除最早的 {0} 条。",
        count,
      )}
    </p>
  );
}
