import { useInterfaceText } from "../../ui/text/interfaceText";

type PushedOutNoteProps = {
  /** How many of the oldest records have to go for the one that may be saved. */
  count: number;
  /** Whose records they are. */
  of?: "tools" | "journal";
};

/** Says what saving will cost, before the learner saves. */
export function PushedOutNote({ count, of = "tools" }: PushedOutNoteProps) {
  const translate = useInterfaceText();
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
