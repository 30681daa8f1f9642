import { jsonBytes } from "../../domain/base/utf8";
import {
  cloudExportJobKey,
  cloudPaperIntentKey,
  dataActionKey,
  type LearnerWorkspace,
  paperLearningIntentKey,
  workspaceStorageKeys,
} from "../../domain/learner/storageKeys";
import { lockNames } from "../../platform/lockNames";
import { devicePreferences, phone } from "../../platform/phone";
import { withStorageLock } from "../../platform/storageLock";
import { commitJournal } from "../../state/journal/commitJournal";
import { JournalDamagedError } from "../../state/journal/commitRecord";
import { readWebCopy } from "../../state/journal/webCopy";
import { readPreferenceRaw } from "../../state/questionnaire/localPreferences";

/** What this device keeps of a learner, as it is stored: a damaged record comes along damaged. */
interface LearnerDeviceExport {
  readonly format: "tarnel-learner-device-export";
  readonly version: 1;
  readonly scope: string;
  readonly ownerId: string;
  readonly exportedAt: string;
  readonly records: Readonly<Record<string, unknown>>;
}

const mostBytes = 40 * 1024 * 1024;

/** Named records only: the learner's session lies in the same storage. */
export async function buildDeviceExport(workspace: LearnerWorkspace): Promise<LearnerDeviceExport> {
  const { state, entry, questionnaire } = workspaceStorageKeys(workspace);
  const committed = (key: string) => commitJournal.readLatestCommittedRaw(key);
  // All of one moment: nobody writes the learner's document meanwhile.
  const records = await withStorageLock(lockNames.learnerState(state), async () => ({
    mainRaw: await readMainRaw(state),
    entryRaw: await orAsCommitted(entry, () => readPreferenceRaw(workspace, "entry")),
    questionnaireRaw: await orAsCommitted(questionnaire, () => readPreferenceRaw(workspace, "challenge")),
    learningRaw: (await commitJournal.readRawLearningSyncRecord(state)) ?? null,
    cloudExportJobRaw: await committed(cloudExportJobKey(state)),
    dataActionRaw: await committed(dataActionKey(state)),
    paperAccountIntentRaw: await committed(cloudPaperIntentKey(state)),
    paperLearningIntentRaw: await committed(paperLearningIntentKey(state)),
  }));
  const file: LearnerDeviceExport = {
    format: "tarnel-learner-device-export",
    version: 1,
    scope: state,
    ownerId: workspace.userId,
    exportedAt: new Date().toISOString(),
    records,
  };
  if (jsonBytes(file) > mostBytes) throw new Error("本机账号数据超过40MB导出容量，原数据保留，请联系维护者完整导出。");
  return file;
}

async function readMainRaw(key: string): Promise<string | null> {
  if (!phone()) return orAsCommitted(key, () => commitJournal.readRawJournalRecord(key));
  return (await commitJournal.readLatestCommittedRaw(key)) ?? devicePreferences().get(key);
}

/** Copies that contradict each other keep a record from being used, not from being saved. */
async function orAsCommitted(key: string, read: () => Promise<string | null>): Promise<string | null> {
  try {
    return await read();
  } catch (error) {
    if (!(error instanceof JournalDamagedError)) throw error;
    return (await commitJournal.readLatestCommittedRaw(key)) ?? readWebCopy(key);
  }
}
