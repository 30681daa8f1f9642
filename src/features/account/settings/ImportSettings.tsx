import { useLearnerSession } from "../../../cloud/session/learnerSession";
import { Columns } from "../../../ui/primitives/Page";
import { GuestMigrationPanel } from "./GuestMigrationPanel";
import { GuestProfileCopy } from "./GuestProfileCopy";
import { QuestionnaireMigrationPanel } from "./QuestionnaireMigrationPanel";

/** What a learner can bring into the account from this device. */
export function ImportSettings() {
  const { workspace } = useLearnerSession();
  return (
    workspace.kind === "learner" && (
      <div key={workspace.userId}>
        <GuestMigrationPanel workspace={workspace} />
        <Columns widths="400px 1fr">
          <QuestionnaireMigrationPanel workspace={workspace} />
          <GuestProfileCopy />
        </Columns>
      </div>
    )
  );
}
