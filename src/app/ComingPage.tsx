import { Page } from "../ui/primitives/Page";
import { PageHeading } from "../ui/primitives/PageHeading";

/** Keeps the place of a page that is still being built, so that every address works from the first day. */
export function ComingPage({ title }: { title: string }) {
  return (
    <Page>
      <PageHeading title={title} subtitle="这个页面正在准备。" />
    </Page>
  );
}
