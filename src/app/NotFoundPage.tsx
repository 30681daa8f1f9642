import { Button } from "../ui/primitives/Button";
import { Page } from "../ui/primitives/Page";
import { PageHeading } from "../ui/primitives/PageHeading";
import { useInterfaceText } from "../ui/text/interfaceText";

export function NotFoundPage() {
  const translate = useInterfaceText();
  return (
    <Page>
      <PageHeading title="没有找到这个页面" />
      <Button to="/learn">{translate("回到学习首页")}</Button>
    </Page>
  );
}
