import { Fragment, type ReactNode } from "react";
import { useAppState } from "../../state/appState";
import { useFinishedSaves } from "../../ui/draft/useDraft";
import { Page } from "../../ui/primitives/Page";
import { Status } from "../../ui/primitives/Status";
import { useInterfaceText } from "../../ui/text/interfaceText";

/** Holds a page that works from the record: it opens once earlier pages have saved theirs, and anew in another account cycle. */
export function DraftPage({ children }: { children: ReactNode }) {
  const translate = useInterfaceText();
  const { accountStorageKey, accountEpoch, paperAccount } = useAppState();
  if (useFinishedSaves())
    return <Fragment key={[accountStorageKey, accountEpoch, paperAccount?.cycleId].join()}>{children}</Fragment>;
  return (
    <Page>
      <Status busy>{translate("正在读取草稿…")}</Status>
    </Page>
  );
}
