/*
 * Checks how bot preferences are filled in, saved and changed, and how the entry questionnaire's
 * fingerprint behaves. Seeding merges entry answers with saved ones, and building turns the result
 * into a quiz that can be stored. The cases share a small set of answers that is enough to save
 * and a fuller one that leaves no question open for someone who has traded before.
 */
import { describe, expect, test } from "vitest";
import { type ChallengeAnswers, type ChallengeQuiz, initialChallengeState } from "../services/botChallenge";
import {
  buildBotPreferenceQuiz,
  chosenBotPreset,
  entryAnswersFingerprint,
  seedBotPreferenceAnswers,
  setBotPreferenceAnswer,
} from "./botPreferences";
import { defaultEntryJourney, type EntryJourney } from "./entryJourney";
import { finishedJourney } from "./entryJourney.testing";

/**
 * The experience plus the three choices that saving insists on. Start 0 means that barriers is not
 * asked, so the fuller set below has none either.
 */
const setup = { start: 0, frequency: 1, loss: 1, profit: 0 } as const;
const everything = { ...setup, skill: 1, goal: [3, 1], risk: 1, decision: 1, finance: 1, celebrate: 1 } as const;

describe("the editor begins with", () => {
  // Version 1 without a kept wording, but already begun, resolves to the first wording, which
  // makes its answers usable for bots.
  const trading: EntryJourney = {
    ...defaultEntryJourney(),
    question: 1,
    answers: { start: 1, barriers: [2], frequency: 2 },
  };
  // In the second row the saved start 0 replaces the entry's 1, so barriers [2] is dropped, and
  // the saved frequency 3 wins over 2.
  test.each<[string, EntryJourney, ChallengeAnswers, ChallengeAnswers]>([
    ["answers about trading", trading, {}, trading.answers],
    ["the saved ones before those", trading, { start: 0, frequency: 3 }, { start: 0, frequency: 3 }],
    ["none about learning options", finishedJourney, {}, {}],
    ["a saved choice", finishedJourney, { ...setup, bot: 5, botManual: true }, { ...setup, bot: 5, botManual: true }],
  ])("%s", (_, entry, answers, expected) =>
    expect(seedBotPreferenceAnswers(entry, { at: "start", answers })).toEqual(expected),
  );
});

describe("saving", () => {
  const unsaved = initialChallengeState();
  // The second row lacks a frequency; a preset picked by hand doesn't make up for that.
  test.each<[string, ChallengeAnswers, string]>([
    ["experience", { frequency: 1, loss: 1, profit: 0 }, "请主动选择交易经历后保存偏好"],
    ["one of the three choices", { start: 0, loss: 1, profit: 0, bot: 2, botManual: true }, "请先补齐三项偏好。"],
  ])("asks for %s first", (_, answers, message) =>
    expect(() => buildBotPreferenceQuiz(unsaved, answers)).toThrow(message),
  );

  test.each<[string, ChallengeQuiz["at"], ChallengeAnswers, ChallengeQuiz["at"]]>([
    ["a finished questionnaire finished", "end", everything, "end"],
    ["an answered one at the presets", "frequency", everything, "bots"],
    ["one that was never begun at its first question", "start", setup, "skill"],
  ])("leaves %s", (_, at, answers, expected) => {
    // Preset 0 is derived from the answers here, so it must count as a preset and not as a missing
    // one.
    const quiz = buildBotPreferenceQuiz({ at, answers: {} }, answers);
    expect(quiz).toMatchObject({ at: expected, answers: { bot: 0, botManual: false } });
    // Saved once more, it is the same text.
    expect(JSON.stringify(buildBotPreferenceQuiz(quiz, quiz.answers))).toBe(JSON.stringify(quiz));
  });
});

test("another choice of the three drops the preset picked by hand", () => {
  const picked = { ...setup, bot: 5, botManual: true };
  expect(chosenBotPreset(picked)).toBe(5);
  // The result 4 comes from the changed answers; had the pick survived, it would still be 5.
  expect(chosenBotPreset(setBotPreferenceAnswer(picked, "profit", 3))).toBe(4);
  expect(() => setBotPreferenceAnswer(picked, "profit", 4)).toThrow("请选择有效的偏好选项。");
});

test("the entry questionnaire's fingerprint follows its answers, not its place", () => {
  const fingerprint = entryAnswersFingerprint(finishedJourney);
  // Revision and last visit aren't part of the fingerprint, so merely opening the questionnaire
  // again leaves it the same.
  expect(entryAnswersFingerprint({ ...finishedJourney, revision: 99, lastSeenAt: 99 })).toBe(fingerprint);
  expect(entryAnswersFingerprint({ ...finishedJourney, answers: { start: 0 } })).not.toBe(fingerprint);
});
