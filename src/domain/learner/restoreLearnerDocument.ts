import { defaultDisplayName, profileAvatarIds } from "../account/learnerProfile";
import { parseProfilePortrait } from "../account/portrait";
import { parsedRecord } from "../base/parsedRecord";
import { integer, oneOf, type PlainRecord } from "../base/schema";
import { writeEnvelopeOf } from "../base/writeEnvelope";
import type { Lesson } from "../course/lesson";
import { normalizeLearnerPreferences } from "../entry/displayPreferences";
import { normalizeDailyRewardClaims } from "../growth/dailyCheckIn";
import { createLearningCards } from "../growth/learningCards";
import { validateLearningCards } from "../growth/learningCardsRecord";
import { normalizeOptionsPracticeJournal } from "../practice/optionsPracticeJournal";
import { normalizeLocalActivities } from "../practice/localActivities";
import { normalizeToolWorkspace } from "../practice/toolWorkspace";
import { growthFields } from "./growthFields";
import { createDefaultLearnerState, cutDisplayName, type LearnerStateDocument } from "./learnerDocument";
import { normalizeLearningNotebook } from "./learningNotebook";
import { readGrowthLedger } from "./storedGrowth";
import { readLessonRecords } from "./storedLessons";
import { readPaperAccount } from "./storedPaperAccount";
import { parseArchiveRootIndex, parseStudyTimeSessions } from "./studyTime";

export interface RestoreResult {
  readonly state: LearnerStateDocument;
  /** `restore-error`: what is stored can't be trusted, so nothing but a reset may write over it. */
  readonly storageStatus: "ready" | "restore-error";
}

/** What a restore has to know besides the stored text. */
export interface RestoreSurroundings {
  /** Every lesson that a record may tell of, those of hidden and archived courses included. */
  readonly lessons: readonly Lesson[];
  /** With one, courses that aren't loaded now may come back, so what was learned in them stays. */
  readonly hasCourseBackend: boolean;
  readonly now: number;
}

const count = integer(0);
const avatar = oneOf(...profileAvatarIds);
const starterLessonId = "ai-trader-day1-node3";

/** The learner document that a stored text stands for. It never throws: a text that can't be trusted gives an empty document. */
export function restoreLearnerState(raw: string | null, surroundings: RestoreSurroundings): RestoreResult {
  if (!raw) return { state: createDefaultLearnerState(surroundings.now), storageStatus: "ready" };
  return restoreLearnerRecord(parsedRecord(raw), surroundings);
}

/** The same for a text that was parsed already. */
export function restoreLearnerRecord(
  stored: PlainRecord | undefined,
  surroundings: RestoreSurroundings,
): RestoreResult {
  try {
    if (stored && !writeEnvelopeOf(stored).isTombstone) {
      const state = rebuildDocument(stored, surroundings);
      return { state, storageStatus: state.paperAccount ? "ready" : "restore-error" };
    }
  } catch {
    // Whatever the fault, the answer is the same: the record stays as it is until the learner restores or resets it.
  }
  return {
    state: { ...createDefaultLearnerState(surroundings.now), paperAccount: null },
    storageStatus: "restore-error",
  };
}

function rebuildDocument(stored: PlainRecord, surroundings: RestoreSurroundings): LearnerStateDocument {
  const { lessons, hasCourseBackend, now } = surroundings;
  const learningNotebook = normalizeLearningNotebook(stored.learningNotebook);
  if (!learningNotebook) throw new Error("The notebook is damaged.");

  const learned = {
    ...readLessonRecords(stored, lessons, hasCourseBackend),
    dailyRewardClaims: normalizeDailyRewardClaims(stored.dailyRewardClaims),
    localActivities: normalizeLocalActivities(stored.localActivities),
  };
  const { displayName, learningCards = createLearningCards(now) } = stored;
  const profilePortrait = parseProfilePortrait(stored.profilePortrait);
  const starterReward = learned.completedLessonIds.includes(starterLessonId)
    ? lessons.find((lesson) => lesson.id === starterLessonId)?.reward?.amount
    : undefined;
  return {
    ...growthFields(readGrowthLedger(stored, learned), now),
    learningCards: validateLearningCards(learningCards),
    displayName: (typeof displayName === "string" && cutDisplayName(displayName)) || defaultDisplayName,
    profileAvatar: avatar(stored.profileAvatar) ?? "initial",
    ...(profilePortrait && { profilePortrait }),
    onboardingComplete: stored.onboardingComplete === true,
    learnerPreferences: normalizeLearnerPreferences(stored.learnerPreferences),
    learningCapital: count(stored.learningCapital) ?? starterReward ?? 0,
    learningNotebook,
    ...learned,
    studyTimeSessions: parseStudyTimeSessions(stored.studyTimeSessions),
    studyTimeArchiveRoots: parseArchiveRootIndex(stored.studyTimeArchiveRoots),
    ...readPaperAccount(stored, learned.completedLessonIds, now),
    optionsPracticeJournal: normalizeOptionsPracticeJournal(stored.optionsPracticeJournal),
    toolWorkspace: normalizeToolWorkspace(stored.toolWorkspace),
  };
}
