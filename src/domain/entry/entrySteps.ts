import { setChallengeAnswer } from "../services/botChallenge";
import { type EntryJourney, entryQuestionOrder, isEntryAnswerValid } from "./entryJourney";
import type { EntryAnswers, EntryQuestionId } from "./entryQuestion";

/** Answers the question that the learner sees, and goes on to the next one. */
export function answerEntryQuestion<Id extends EntryQuestionId>(
  journey: EntryJourney,
  id: Id,
  answer: EntryAnswers[Id],
): EntryJourney {
  const answered = noteEntryAnswer(journey, id, answer);
  const question = journey.question + 1;
  const isLast = question === entryQuestionOrder(answered.answers).length;
  return isLast ? { ...answered, stage: "analysis" } : { ...answered, question };
}

/** Keeps the choice and stays, since several options may be chosen. */
export function noteEntryAnswer<Id extends EntryQuestionId>(
  journey: EntryJourney,
  id: Id,
  answer: EntryAnswers[Id],
): EntryJourney {
  const { stage, question, answers } = journey;
  if (stage !== "quiz" || entryQuestionOrder(answers)[question] !== id)
    throw new Error("问卷进度已变化，请确认当前题目后继续。");
  return { ...journey, answers: setChallengeAnswer(answers, id, answer) };
}

const stages: readonly EntryJourney["stage"][] = ["quiz", "analysis", "result", "path", "ready", "done"];

/** Grows with every step of the way. */
export function entryStepPlace({ stage, question }: Pick<EntryJourney, "stage" | "question">): number {
  return stages.indexOf(stage) * 100 + question;
}

/** The step to return to for a place of the way, if the learner has come that far. Nobody waits twice for the analysis. */
export function entryStepAt({ answers }: EntryJourney, place: number): Partial<EntryJourney> | undefined {
  const stage = stages[Math.floor(place / 100)];
  const question = place % 100;
  const order = entryQuestionOrder(answers);
  const before = stage === "quiz" ? order.slice(0, question) : order;
  const isReached = stage && question < order.length && before.every((id) => isEntryAnswerValid(answers, id));
  return isReached ? { stage: stage === "analysis" ? "quiz" : stage, question } : undefined;
}

/** One step back; nothing at the first question, and once the plan is made. */
export function previousEntryStep({ stage, question }: EntryJourney): Partial<EntryJourney> | undefined {
  switch (stage) {
    case "quiz":
      return question > 0 ? { question: question - 1 } : undefined;
    case "analysis":
    case "result":
      return { stage: "quiz" };
    case "path":
      return { stage: "result" };
    case "ready":
      return { stage: "path" };
    default:
      return undefined;
  }
}
