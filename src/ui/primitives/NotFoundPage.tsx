import { Button } from "./Button";
import { Page } from "./Page";
import { PageHeading } from "./PageHeading";
import { useInterfaceText } from "../text/interfaceText";

export function NotFoundPage() {
  const translate = useInterfaceText();
  return (
    <Page>
      <PageHeading title="没有找到这个页面" />
      <Button to="/learn">{translate("回到学习首页")}</Button>
    </Page>
  );
}
