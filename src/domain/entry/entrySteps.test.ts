/*
 * Checks the moves through the entry questionnaire: answering and going on, noting an answer
 * without going on, and stepping back. The loops feed each result into the next call, so whole
 * walks are tested along with single moves.
 */
import { expect, test } from "vitest";
import { defaultEntryJourney, type EntryJourney, entryQuestionOrder } from "./entryJourney";
import { entryAnswers, finishedJourney } from "./entryJourney.testing";
import { answerEntryQuestion, noteEntryAnswer, previousEntryStep } from "./entrySteps";

test("newcomers answer eleven questions, others ten", () => {
  for (const [start, count] of [
    [1, 11],
    [0, 10],
  ] as const) {
    let journey = defaultEntryJourney();
    const asked = [];
    while (journey.stage === "quiz") {
      // The order is worked out anew each time, because the answer to start decides whether
      // barriers follows.
      const id = entryQuestionOrder(journey.answers)[journey.question]!;
      asked.push(id);
      journey = answerEntryQuestion(journey, id, id === "start" ? start : entryAnswers[id]);
    }
    expect(asked).toHaveLength(count);
    // Leaving the questions keeps the place at the last one, 10 for newcomers and 9 for others.
    expect(journey).toMatchObject({ stage: "analysis", question: count - 1 });
  }
});

test("another start begins the answers anew", () => {
  const again: EntryJourney = { ...finishedJourney, stage: "quiz", question: 0 };
  // Start changes from 1 to 0 here, which drops the other answers; giving 1 again, as below, keeps
  // them.
  expect(answerEntryQuestion(again, "start", 0)).toMatchObject({ answers: { start: 0 }, question: 1 });
  expect(answerEntryQuestion(again, "start", 1).answers).toEqual(entryAnswers);
});

test("only the question that is shown can be answered", () => {
  // With start 1, place 2 is barriers. Noting its answer leaves the place at 2.
  const journey: EntryJourney = { ...finishedJourney, stage: "quiz", question: 2 };
  expect(noteEntryAnswer(journey, "barriers", [3, 0])).toMatchObject({ question: 2, answers: { barriers: [3, 0] } });
  for (const other of [{ question: 3 }, { stage: "result" }] as const)
    expect(() => noteEntryAnswer({ ...journey, ...other }, "barriers", [1])).toThrow("问卷进度已变化");
});

test("back leads through every step to the first question", () => {
  let journey: EntryJourney = { ...finishedJourney, stage: "ready" };
  const steps = [];
  // A step holds just what changes, so it is laid over the journey before the next one is asked
  // for. The walk ends when there is no earlier step.
  for (let step = previousEntryStep(journey); step; step = previousEntryStep(journey)) {
    journey = { ...journey, ...step };
    steps.push(journey.stage);
  }
  expect(steps).toEqual(["path", "result", ...Array.from({ length: 11 }, () => "quiz")]);
  expect(journey.question).toBe(0);
});
