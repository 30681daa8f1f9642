/*
 * Stacks the guest migration panel above two columns, the questionnaire migration and the guest
 * profile copy, and hands the workspace to the first two, while the profile copy gets no props.
 */
import { type LearnerWorkspace } from "../../../domain/learner/storageKeys";
import { Columns } from "../../../ui/primitives/Page";
import { GuestMigrationPanel } from "./GuestMigrationPanel";
import { GuestProfileCopy } from "./GuestProfileCopy";
import { QuestionnaireMigrationPanel } from "./QuestionnaireMigrationPanel";

/** What a learner can bring into the account from this device. */
export function ImportSettings({ workspace }: { workspace: LearnerWorkspace }) {
  return (
    <>
      <GuestMigrationPanel workspace={workspace} />
      <Columns widths="400px 1fr">
        <QuestionnaireMigrationPanel workspace={workspace} />
        <GuestProfileCopy />
      </Columns>
    </>
  );
}
