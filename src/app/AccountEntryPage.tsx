import { PageFrame } from "./PageFrame";
import { LearnerAccountPage } from "./routes";

/** The account page without the shell, for those whose records aren't open. */
export function AccountEntryPage({ entryOnly = false }: { entryOnly?: boolean }) {
  return (
    <main>
      <PageFrame loading="正在打开账号页面…">
        <LearnerAccountPage entryOnly={entryOnly} />
      </PageFrame>
    </main>
  );
}
