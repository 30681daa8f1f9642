/*
 * Checks the bot questionnaire: which steps are walked, how a changed answer affects the others,
 * which preset is suggested, how answers read as words and how a stored state is cleaned. Most
 * tests start from one set of answers by a learner who has traded before and has not chosen a
 * preset. The last test feeds arbitrary values to the cleaning and demands that a second pass
 * change nothing.
 */
import * as fc from "fast-check";
import { expect, test } from "vitest";
import {
  botPresetFromSetup,
  botQuestionnaireSteps,
  type ChallengeAnswers,
  challengeAnswerLabel,
  challengeProfileRows,
  challengeStepOrder,
  nextChallengeStep,
  normalizeChallengeQuiz,
  setChallengeAnswer,
} from "./botChallenge";
import { botDisplayOrder, botProfileList, botSetupImages, setupImagePath } from "./botPresets";

/**
 * `barriers` is left out because a learner with `start: 0` never sees that step, and `bot` is left
 * out so that tests can add it.
 */
const answered: ChallengeAnswers = {
  start: 0,
  skill: 2,
  goal: [3, 0],
  risk: 3,
  decision: 0,
  finance: 1,
  celebrate: 2,
  frequency: 1,
  loss: 1,
  profit: 0,
};

test("newcomers and those who ask for the explanation walk more steps", () => {
  expect(challengeStepOrder({ start: 1, viewedExplanation: true })).toEqual(Object.keys(botQuestionnaireSteps));
  // Of the 22 steps, the three for newcomers and the explanation are hidden.
  expect(challengeStepOrder({ start: 0 })).toHaveLength(18);
  expect(nextChallengeStep({ at: "start", answers: { start: 1 } }).at).toBe("intro");
  expect(nextChallengeStep({ at: "start", answers: { start: 0 } }).at).toBe("skill");
  // Past the last step the walk returns to the opening screen.
  expect(nextChallengeStep({ at: "end", answers: { start: 0 } }).at).toBe("start");
});

test("a new start drops every answer, a new setup answer drops only the preset", () => {
  const chosen = { ...answered, bot: 3, botManual: true };
  // Giving the same answer again counts as no change, so even `start` keeps everything.
  expect(setChallengeAnswer(chosen, "start", 0)).toEqual(chosen);
  expect(setChallengeAnswer(chosen, "start", 1)).toEqual({ start: 1 });
  expect(setChallengeAnswer(chosen, "loss", 1)).toEqual(chosen);
  expect(setChallengeAnswer(chosen, "loss", 2)).toEqual({ ...answered, loss: 2 });
  expect(setChallengeAnswer(chosen, "risk", 0)).toEqual({ ...chosen, risk: 0 });
});

// An activity of 4 lies outside the table, and a missing profit answer gives no suggestion either.
test.each([
  [3, 1, 0, 2],
  [1, 1, 0, 0],
  [0, 0, 1, 4],
  [0, 3, 2, 3],
  [2, 2, 3, 5],
  [4, 0, 0, undefined],
  [0, 0, undefined, undefined],
])("activity %s, loss %s and profit %s suggest preset %s", (frequency, loss, profit, preset) =>
  expect(botPresetFromSetup({ frequency, loss, profit })).toBe(preset),
);

test("the chosen preset leads the list", () => {
  // The chosen preset moves to the front while the others keep their usual order.
  expect(botDisplayOrder(3)).toEqual([3, 1, 0, 2, 4, 5]);
  expect(botDisplayOrder()).toEqual([1, 0, 2, 3, 4, 5]);
});

test("answers read as words", () => {
  expect(challengeAnswerLabel(answered, "goal")).toBe("远程友好型、灵活安排");
  // Option 9 doesn't exist and leaves no text behind.
  expect(challengeAnswerLabel({ goal: [9] }, "goal")).toBe("");
  expect(challengeProfileRows(answered).map((row) => row.value)).toEqual(["掌握基本知识", "再投资", "谨慎", "偏稳健"]);
});

test("every preset and setup option has a picture of its own", () => {
  // An unknown name falls back to the empty picture, so a name without a file of its own would
  // show up in the filtered list.
  const names = [...Object.values(botSetupImages).flat(), ...botProfileList.map(({ id }) => `tarnel-${id}.webp`)];
  expect(names.map(setupImagePath).filter((path) => path.endsWith("empty-records.svg"))).toEqual([]);
  expect(setupImagePath("other.webp")).toBe("/strivane/illustrations/empty-records.svg");
});

// `toEqual` treats a key set to undefined like a missing one, so `risk: undefined` stands for a
// dropped answer.
test.each([
  ["nothing stored", undefined, "start", {}],
  ["a position without answers", { at: "bots", answers: {} }, "start", {}],
  ["answers without a start", { at: "goal", answers: { skill: 1 } }, "start", { skill: 1 }],
  ["an unchosen preset", { at: "detail", answers: answered }, "bots", answered],
  ["a hidden step", { at: "explain", answers: answered }, "start", answered],
  ["an empty list", { at: "end", answers: { ...answered, goal: [] } }, "goal", { ...answered, goal: [] }],
  ["an unknown option", { at: "end", answers: { ...answered, risk: 7 } }, "risk", { ...answered, risk: undefined }],
  [
    "repeats and a hand-picked nothing",
    { at: "start", answers: { start: 1, barriers: [2, 2, 9], botManual: true } },
    "start",
    { start: 1, barriers: [2] },
  ],
])("a stored questionnaire with %s comes back usable", (_, stored, at, answers) =>
  expect(normalizeChallengeQuiz(stored)).toEqual({ at, answers }),
);

test("whatever is stored, the questionnaire opens and stays as it was cleaned", () => {
  const steps = fc.constantFrom("start", ...Object.keys(botQuestionnaireSteps));
  // Real keys with mixed values: -1 and 6 lie just outside the widest range of options, 0 to 5,
  // and the lists may hold repeats.
  const options = fc.dictionary(
    fc.constantFrom(...Object.keys({ ...answered, barriers: 0, bot: 0, botManual: 0, viewedExplanation: 0 })),
    fc.oneof(fc.integer({ min: -1, max: 6 }), fc.array(fc.integer({ min: 0, max: 5 })), fc.boolean(), fc.anything()),
  );
  fc.assert(
    fc.property(fc.oneof(fc.anything(), fc.record({ at: steps, answers: options })), (stored) => {
      const quiz = normalizeChallengeQuiz(stored);
      // The clone makes the second pass work on a separate copy, as it would after storing and
      // loading.
      expect(normalizeChallengeQuiz(structuredClone(quiz))).toEqual(quiz);
    }),
  );
});
