import type { ChallengeAnswers, ChallengeQuiz } from "../../domain/services/botChallenge";

/** What the steps of the bot questionnaire know and do. */
export interface ChallengeWalk {
  /** With the choices that are still being stored. */
  readonly answers: ChallengeAnswers;
  /** Keeps a choice and stays. */
  readonly note: (next: (answers: ChallengeAnswers) => ChallengeAnswers) => Promise<void>;
  /** Leads to another step, in one write with what was answered. */
  readonly go: (next: (quiz: ChallengeQuiz) => ChallengeQuiz) => Promise<void>;
}

export interface ChallengeStepProps {
  readonly walk: ChallengeWalk;
  readonly direction: "forward" | "back" | undefined;
}
