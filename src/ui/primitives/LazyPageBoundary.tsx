import { Component, type ReactNode } from "react";
import { recordModuleError } from "../../cloud/requestDiagnostics";
import { useInterfaceText } from "../text/interfaceText";
import { Button } from "./Button";
import { Card } from "./Card";
import { Page } from "./Page";

type LazyPageBoundaryProps = {
  resetKey: unknown;
  /** Nothing else stands on the page. */
  isWholePage?: boolean;
  children: ReactNode;
};
type LazyPageBoundaryState = { failed: boolean; resetKey: unknown };

/** Stands in for a page whose module didn't load. Another page, told by the reset key, gets a new chance. */
export class LazyPageBoundary extends Component<LazyPageBoundaryProps, LazyPageBoundaryState> {
  override state: LazyPageBoundaryState = { failed: false, resetKey: this.props.resetKey };

  static getDerivedStateFromError() {
    return { failed: true };
  }

  static getDerivedStateFromProps({ resetKey }: LazyPageBoundaryProps, state: LazyPageBoundaryState) {
    return Object.is(resetKey, state.resetKey) ? null : { failed: false, resetKey };
  }

  override componentDidCatch(error: unknown) {
    console.error(error);
    recordModuleError();
  }

  override render() {
    if (!this.state.failed) return this.props.children;
    return this.props.isWholePage ? (
      <Page width="setting">
        <MissingModule Title="h1" />
      </Page>
    ) : (
      <MissingModule Title="strong" />
    );
  }
}

function MissingModule({ Title }: { Title: "h1" | "strong" }) {
  const translate = useInterfaceText();
  return (
    <Card role="alert">
      <Title>{translate("此页面的本机模块无法载入")}</Title>
      <p>{translate("恢复连接后可重新载入；已保存的本机记录会保留。")}</p>
      <Button onClick={() => window.location.reload()}>{translate("重新载入页面")}</Button>
      <Button to="/learn" variant="secondary">
        {translate("返回学习首页")}
      </Button>
    </Card>
  );
}
