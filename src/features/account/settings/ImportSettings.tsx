import { useLearnerSession } from "../../../cloud/session/learnerSession";
import { QuestionnaireMigrationPanel } from "./QuestionnaireMigrationPanel";

/** What a learner can bring into the account from this device. */
export function ImportSettings() {
  const { workspace } = useLearnerSession();
  return workspace.kind === "learner" && <QuestionnaireMigrationPanel key={workspace.userId} workspace={workspace} />;
}
