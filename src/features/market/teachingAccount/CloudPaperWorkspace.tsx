import { useLearnerSession } from "../../../cloud/session/learnerSession";
import { type LearnerWorkspace, workspaceStorageKeys } from "../../../domain/learner/storageKeys";
import { BackControl } from "../../../ui/navigation/BackControl";
import { Button } from "../../../ui/primitives/Button";
import { IconButton } from "../../../ui/primitives/IconButton";
import { Columns, Page } from "../../../ui/primitives/Page";
import { PageHeading } from "../../../ui/primitives/PageHeading";
import { Status } from "../../../ui/primitives/Status";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { PaperCorrection } from "./PaperCorrection";
import { PaperExport } from "./PaperExport";
import { PaperLedger } from "./PaperLedger";
import { PaperMessages } from "./PaperMessages";
import { PaperOpening } from "./PaperOpening";
import { PaperOrderForm } from "./PaperOrderForm";
import { PaperOrders } from "./PaperOrders";
import { PaperPositions } from "./PaperPositions";
import { PaperReturnCurve } from "./PaperReturnCurve";
import { PaperReviewPanel } from "./PaperReviewPanel";
import { PaperScenario } from "./PaperScenario";
import { PaperSummary } from "./PaperSummary";
import { PendingPaperRequest } from "./PendingPaperRequest";
import { type OpenedPaperAccount, paperPlaces, usePaperDesk } from "./usePaperDesk";
import "./paperAccount.css";

/** The teaching account that the learner backend keeps, apart from the portfolio on this device. */
export function CloudPaperWorkspace() {
  const translate = useInterfaceText();
  const { workspace, ready } = useLearnerSession();
  if (!ready)
    return (
      <Page>
        <Status busy>{translate("正在核对模拟账户身份…")}</Status>
      </Page>
    );
  if (workspace.kind === "guest") return <AccountChoice />;
  return <ServerPaperWorkspace key={workspaceStorageKeys(workspace).state} workspace={workspace} />;
}

function AccountChoice() {
  const translate = useInterfaceText();
  return (
    <Page width="setting">
      <PageHeading
        title="选择模拟账户模式"
        subtitle="当前本机教学账户继续可用。跨浏览器账户需登录后明确独立创建，资金、持仓与历史不会自动上传或合并。"
      />
      <Button to="/account">{translate("登录学习者账号")}</Button>
      <Button variant="secondary" to="/portfolio">
        {translate("继续本机模拟组合")}
      </Button>
    </Page>
  );
}

function ServerPaperWorkspace({ workspace }: { workspace: LearnerWorkspace }) {
  const translate = useInterfaceText();
  const paper = usePaperDesk(workspace);
  const { snapshot, loaded, busy } = paper;
  return (
    <div aria-busy={busy}>
      <Page>
        <PageHeading
          eyebrow="EDUCATIONAL ACCOUNT · USD"
          title="独立教学模拟账户"
          subtitle="服务器事务记账，报价来自三个固定教学情景；与真实市场、券商、Alpaca和本机模拟组合分开。"
          back={<BackControl to="/portfolio">{translate("返回本机模拟组合")}</BackControl>}
          right={<IconButton icon="sync" label={translate("重新核对账户")} disabled={busy} onClick={paper.refresh} />}
        />
        <div className="paper-answer" id={paperPlaces.answer("account")} tabIndex={-1}>
          <PaperMessages outcome={paper.account} />
          <PendingPaperRequest paper={paper} />
        </div>
        {!loaded && <Status busy>{translate("正在读取服务端账户…")}</Status>}
        {loaded && snapshot && !snapshot.account && <PaperOpening paper={paper} />}
        {isOpened(snapshot) && (
          <Columns widths="400px 1fr" sticky="first">
            <>
              <PaperSummary snapshot={snapshot} />
              <PaperScenario paper={paper} snapshot={snapshot} />
              <PaperOrderForm key={lastFilled(snapshot)} paper={paper} snapshot={snapshot} />
            </>
            <>
              <PaperPositions snapshot={snapshot} />
              <PaperReturnCurve snapshot={snapshot} />
              <PaperOrders paper={paper} snapshot={snapshot} />
              <section className="section">
                <PaperLedger snapshot={snapshot} />
                <PaperReviewPanel paper={paper} snapshot={snapshot} />
                <PaperCorrection paper={paper} snapshot={snapshot} />
                <PaperExport paper={paper} />
              </section>
            </>
          </Columns>
        )}
      </Page>
    </div>
  );
}

/** Once an order is filled, the form begins a new one: what was sold is no longer there to be sold. */
function lastFilled({ orders }: OpenedPaperAccount): string | undefined {
  return orders.find(({ state }) => state === "filled")?.id;
}

function isOpened(snapshot: { account: unknown } | null): snapshot is OpenedPaperAccount {
  return Boolean(snapshot?.account);
}
