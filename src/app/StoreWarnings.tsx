import { Children, type ReactNode, useSyncExternalStore } from "react";
import { phone } from "../platform/phone";
import {
  hasWindowOnlySelectionCopies,
  subscribeWindowOnlySelectionCopies,
} from "../state/selectionCopies/selectionCopies";
import type { LearnerStore } from "../state/learnerStore";
import type { SideStoreUpkeep } from "../state/sideStoreUpkeep";
import { hasWindowOnlyStudyTime, subscribePendingStudyTime } from "../state/studyTime/pendingStudyTime";
import { Button } from "../ui/primitives/Button";
import { useInterfaceText } from "../ui/text/interfaceText";
import { WarningLine } from "./WarningLine";
import "./StoreWarnings.css";

/** Says above every page what of the learner's work waits beside the record, and how to help it in. */
export function StoreWarnings({ store, upkeep }: { store: LearnerStore; upkeep: SideStoreUpkeep }) {
  const translate = useInterfaceText();
  const hasOnlyHereTime = useSyncExternalStore(subscribePendingStudyTime, hasWindowOnlyStudyTime);
  const hasUncountedTime = useSyncExternalStore(upkeep.hasUncountedTime.subscribe, upkeep.hasUncountedTime.get);
  const hasOnlyHereChoices = useSyncExternalStore(subscribeWindowOnlySelectionCopies, hasWindowOnlySelectionCopies);
  const hasLeftovers = useSyncExternalStore(store.hasLeftovers.subscribe, store.hasLeftovers.get);
  const link = (to: string, text: string) => (
    <Button variant="text" to={to}>
      {translate(text)}
    </Button>
  );
  return (
    <Warnings>
      {hasOnlyHereTime && (
        <WarningLine role="alert">
          {translate("部分学习时长仅保留在当前窗口，请返回原账号重试保存后再关闭或刷新。其他账号不会接收这些时长。")}
          {link("/learning/pending-time", "管理当前账号待处理时长")}
        </WarningLine>
      )}
      {hasUncountedTime && (
        <WarningLine role="alert">
          {translate("部分学习时长尚未合并到本机记录，待处理原文仍保留。")}
          <Button variant="text" onClick={() => void upkeep.countStudyTime()}>
            {translate("重试保存学习时长")}
          </Button>
          {link("/learning/pending-time", "查看待处理时长")}
          {link("/learning/time-archive", "检查学习时长归档")}
        </WarningLine>
      )}
      {hasOnlyHereChoices && (
        <WarningLine role="alert">
          {translate(
            "部分课节选择副本仅保留在当前窗口。请返回原账号恢复或导出，再关闭或刷新；其他账号不能查看这些选择。",
          )}
          {link("/learning/selection-copies", "查看当前账号选择副本")}
        </WarningLine>
      )}
      {hasLeftovers && (
        <WarningLine role="alert">
          {translate("主要记录已更新，但部分旧的本机数据未能清理。")}
          <Button variant="text" onClick={() => void upkeep.retryEpochCleanup()}>
            {translate("重试清理本机数据")}
          </Button>
        </WarningLine>
      )}
      {!phone() && !("locks" in navigator) && (
        <WarningLine role="alert">
          {translate(
            "此环境不支持安全的多标签页写入，已暂停保存。请使用 HTTPS 或 localhost 下支持 Web Locks 的浏览器；已有记录不会被覆盖。",
          )}
        </WarningLine>
      )}
    </Warnings>
  );
}

/** Takes no place on the page while there is nothing to say. */
function Warnings({ children }: { children: ReactNode }) {
  return Children.toArray(children).length > 0 && <div className="store-warnings">{children}</div>;
}
