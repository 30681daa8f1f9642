import type { ReactNode } from "react";
import { Button } from "../../ui/primitives/Button";
import { Alert } from "../../ui/primitives/Feedback";
import { OpeningPage } from "../../ui/primitives/OpeningPage";
import { Page } from "../../ui/primitives/Page";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { EntryBrandMark } from "./EntryBrandMark";
import { usePlanHandoff } from "./usePlanHandoff";
import "./LearningPlanHandoffGate.css";

/** Opens the pages once a plan from before the sign-in is in the account. */
export function LearningPlanHandoffGate({ children }: { children: ReactNode }) {
  const translate = useInterfaceText();
  const { state, retry, defer, letGo } = usePlanHandoff();
  switch (state.kind) {
    case "ready":
      return children;
    case "deferred":
      return (
        <>
          <aside className="handoff-reminder" aria-label={translate("学习计划保存")}>
            <p>{translate("本次问卷仍保存在这台设备，稍后可以继续保存到账号。")}</p>
            <Button variant="text" onClick={retry}>
              {translate("重试保存学习计划")}
            </Button>
          </aside>
          {children}
        </>
      );
    case "working":
      return <OpeningPage line="正在承接你的学习计划…" />;
    default:
  }
  const isRefused = state.kind === "refused";
  return (
    <main className="handoff-gate">
      <Page width="entry">
        <EntryBrandMark />
        <h1>{translate(isRefused ? "请核对本次学习计划" : "学习计划暂未保存")}</h1>
        <Alert>{translate(state.message)}</Alert>
        {isRefused ? (
          <Button busy={state.isBusy} onClick={() => void letGo()}>
            {translate("保留账号计划，继续学习")}
          </Button>
        ) : (
          <>
            <Button onClick={retry}>{translate("重试保存学习计划")}</Button>
            <Button variant="text" onClick={defer}>
              {translate("先继续学习")}
            </Button>
          </>
        )}
      </Page>
    </main>
  );
}
