import { hasPortraitSize } from "../account/portrait";
import { timeText } from "../base/instants";
import { parsedRecord } from "../base/parsedRecord";
import { isPlainRecord } from "../base/schema";
import { utf8Length } from "../base/utf8";
import type { LearnerStateDocument } from "./learnerDocument";
import { restoreLearnerRecord, type RestoreSurroundings } from "./restoreLearnerDocument";

const format = "tarnel-hybrid-local-backup";
const version = 1;
const maxBytes = 20_971_520;

/** In the order in which a file lists them. The first backups had only the fields that are marked as required. */
const fields: Readonly<Record<keyof LearnerStateDocument, "required" | "added">> = {
  xp: "required",
  growthLedger: "added",
  learningCards: "added",
  displayName: "required",
  profileAvatar: "required",
  profilePortrait: "added",
  onboardingComplete: "required",
  learnerPreferences: "added",
  learningNotebook: "added",
  learningCapital: "required",
  streakDays: "required",
  lastStudyDate: "required",
  studyDates: "required",
  lessonFeedback: "required",
  completedLessonIds: "required",
  historicalLearningIds: "added",
  lessonCompletedAt: "required",
  studyTimeMillisecondsByLesson: "added",
  studyTimeSessions: "added",
  studyTimeArchiveRoots: "added",
  lessonProgress: "required",
  quizAttempts: "required",
  paperCash: "required",
  paperAccount: "added",
  positions: "required",
  orders: "required",
  optionsPracticeJournal: "required",
  dailyRewardClaims: "added",
  localActivities: "added",
  toolWorkspace: "added",
};

/** What a backup file carries of the document. Archived study times stay behind: they belong to this device's account cycle. */
export function backupDataOf(document: LearnerStateDocument): Partial<LearnerStateDocument> {
  const names = Object.keys(fields) as (keyof LearnerStateDocument)[];
  return Object.fromEntries(names.map((name) => [name, name === "studyTimeArchiveRoots" ? {} : document[name]]));
}

/** The text of a backup file. Throws rather than give one that couldn't be restored. */
export function writeLocalBackup(document: LearnerStateDocument, surroundings: RestoreSurroundings): string {
  const exportedAt = new Date(surroundings.now).toISOString();
  const backup = JSON.stringify({ format, version, exportedAt, data: backupDataOf(document) });
  if (!parseLocalBackup(backup, surroundings)) throw new Error("本机记录尚未安全读取，未生成备份。");
  return backup;
}

/** The document of a backup file, or nothing when any of it would be refused. */
export function parseLocalBackup(backup: string, surroundings: RestoreSurroundings): LearnerStateDocument | undefined {
  const file = backup.length <= maxBytes && utf8Length(backup) <= maxBytes ? parsedRecord(backup) : undefined;
  const data = file?.format === format && file.version === version ? file.data : undefined;
  if (!isPlainRecord(data)) return undefined;
  const isWhole = Object.entries(fields).every(([name, kind]) => kind === "added" || Object.hasOwn(data, name));
  const { state, storageStatus } = restoreLearnerRecord(data, surroundings);
  if (!isWhole || storageStatus !== "ready") return undefined;
  const { profilePortrait, ...rest } = state;
  // Backups may be somebody else's. The page on which the photo could be changed would be the first that it keeps from opening.
  return profilePortrait?.kind === "photo" && !hasPortraitSize(profilePortrait.dataUrl) ? rest : state;
}

/** When a backup was made, if it says so. Files of one day have the same name. */
export function localBackupTime(backup: string): string | undefined {
  return timeText(parsedRecord(backup)?.exportedAt);
}
