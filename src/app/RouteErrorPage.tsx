import { Button } from "../ui/primitives/Button";
import { Page } from "../ui/primitives/Page";
import { PageHeading } from "../ui/primitives/PageHeading";
import { useInterfaceText } from "../ui/text/interfaceText";

/** What the router shows when a page can't be rendered. */
export function RouteErrorPage() {
  const translate = useInterfaceText();
  return (
    <main>
      <Page width="entry">
        <PageHeading title="页面暂时无法载入" subtitle="请检查网络后重试。重新加载页面不会清除已保存的本机记录。" />
        <Button onClick={() => location.reload()}>{translate("重新加载页面")}</Button>
      </Page>
    </main>
  );
}
