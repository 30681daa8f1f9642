import { defaultDisplayName, type ProfileDocument } from "../account/learnerProfile";
import type { ProfilePortrait } from "../account/portrait";
import type { DayKey } from "../base/instants";
import { parsedRecord } from "../base/parsedRecord";
import { writeEnvelopeOf } from "../base/writeEnvelope";
import type { QuizAttempts, SavedLessonPosition } from "../course/lessonAnswers";
import { defaultLearnerPreferences, type LearnerPreferences } from "../entry/displayPreferences";
import type { DailyRewardClaim } from "../growth/dailyCheckIn";
import { createGrowthLedger } from "../growth/growthLedger";
import type { GrowthLedger } from "../growth/growthLedgerFormat";
import { createLearningCards } from "../growth/learningCards";
import type { LearningCardsRecord } from "../growth/learningCardsRecord";
import { createFundingLedger, type FundingLedger, initialPaperCash } from "../market/fundingLedger";
import type { PaperOrder } from "../market/paperOrder";
import type { PaperPosition } from "../market/paperPosition";
import type { OptionsPracticeRecord } from "../practice/optionsPracticeJournal";
import type { LocalActivity } from "../practice/localActivities";
import type { ToolWorkspace } from "../practice/toolWorkspace";
import { emptyNotebook, type LearningNotebook } from "./learningNotebook";
import type { StudyTimeSession } from "./studyTime";

/**
 * Everything a learner did on this device, in one record. It has no version of its own: whoever reads it rebuilds it field
 * by field, so that documents of any age come out in today's form.
 */
export interface LearnerStateDocument {
  /** The growth ledger's total. No operation sets it. */
  readonly xp: number;
  readonly growthLedger: GrowthLedger;
  readonly learningCards: LearningCardsRecord;
  readonly displayName: string;
  readonly profileAvatar: ProfileDocument["profileAvatar"];
  readonly profilePortrait?: ProfilePortrait;
  readonly onboardingComplete: boolean;
  readonly learnerPreferences: LearnerPreferences;
  /** Rewards of earlier versions, which nothing adds to any more. */
  readonly learningCapital: number;
  /** Follow from the growth ledger, as of the last write or restore. */
  readonly streakDays: number;
  readonly lastStudyDate: DayKey | null;
  readonly studyDates: readonly DayKey[];
  readonly lessonFeedback: Readonly<Record<string, LessonRating>>;
  readonly completedLessonIds: readonly string[];
  /** Lessons known to be learned elsewhere. Completing them here pays no XP. */
  readonly historicalLearningIds: readonly string[];
  readonly lessonCompletedAt: Readonly<Record<string, string>>;
  readonly learningNotebook: LearningNotebook;
  readonly studyTimeSessions: Readonly<Record<string, StudyTimeSession>>;
  readonly studyTimeArchiveRoots: Readonly<Record<string, string>>;
  readonly studyTimeMillisecondsByLesson: Readonly<Record<string, number>>;
  /** Where unfinished lessons go on. */
  readonly lessonProgress: Readonly<Record<string, SavedLessonPosition>>;
  readonly quizAttempts: QuizAttempts;
  /** US dollars: the balance of the paper account. */
  readonly paperCash: number;
  /** `null` when the stored ledger broke its rules. Nothing is written over it then. */
  readonly paperAccount: FundingLedger | null;
  readonly positions: readonly PaperPosition[];
  /** Newest first. */
  readonly orders: readonly PaperOrder[];
  readonly optionsPracticeJournal: readonly OptionsPracticeRecord[];
  readonly dailyRewardClaims: readonly DailyRewardClaim[];
  /** Newest first. */
  readonly localActivities: readonly LocalActivity[];
  readonly toolWorkspace: ToolWorkspace;
}

export type LessonRating = (typeof lessonRatings)[number];
export const lessonRatings = ["helpful", "neutral", "needs-improvement", "skipped"] as const;

const maxEpochLength = 100;

export function createDefaultLearnerState(now = Date.now()): LearnerStateDocument {
  return {
    xp: 0,
    growthLedger: createGrowthLedger(),
    learningCards: createLearningCards(now),
    displayName: defaultDisplayName,
    profileAvatar: "initial",
    onboardingComplete: false,
    learnerPreferences: defaultLearnerPreferences,
    learningCapital: 0,
    streakDays: 0,
    lastStudyDate: null,
    studyDates: [],
    lessonFeedback: {},
    completedLessonIds: [],
    historicalLearningIds: [],
    lessonCompletedAt: {},
    learningNotebook: emptyNotebook,
    studyTimeSessions: {},
    studyTimeArchiveRoots: {},
    studyTimeMillisecondsByLesson: {},
    lessonProgress: {},
    quizAttempts: {},
    paperCash: initialPaperCash,
    paperAccount: createFundingLedger(initialPaperCash, [], [], [], false, now),
    positions: [],
    orders: [],
    optionsPracticeJournal: [],
    dailyRewardClaims: [],
    localActivities: [],
    toolWorkspace: {},
  };
}

/** The account cycle that a stored document belongs to. */
export function readWriteEpoch(stored: string | null): string | undefined {
  const { epoch } = writeEnvelopeOf((stored && parsedRecord(stored)) || {});
  return epoch !== undefined && epoch.length <= maxEpochLength ? epoch : undefined;
}

/** The name as it is kept: the first 32 characters, an emoji counting as one. Nothing for a name that nobody can see. */
export function cutDisplayName(name: string): string | undefined {
  return /^(?=.{0,31}[^\s\p{Default_Ignorable_Code_Point}]).{1,32}/su.exec(name.trim())?.[0].trimEnd();
}
