/*
 * Covers the path of questionnaire answers from a journey or quiz into a preference value, through
 * the parser, and back into a journey on another device. Refused values must give the exact
 * message, because the parser reports most faults with one text. The fixtures are a full set of
 * answers for a newcomer and a completed bot questionnaire built on it.
 */
import { assert, constant, oneof, property } from "fast-check";
import { describe, expect, test } from "vitest";
import { damaged } from "../base/damaged.testing";
import type { ChallengeQuiz } from "../services/botChallenge";
import { defaultEntryJourney, type EntryJourney } from "./entryJourney";
import type { EntryAnswers } from "./entryQuestion";
import {
  applyEntryPreferenceToJourney,
  buildChallengePreferenceValue,
  buildEntryPreferenceValue,
  canonicalPreferenceJson,
  isValidPreferenceHead,
  parsePreferenceValue,
  type PreferenceKind,
  summarizePreferenceValue,
} from "./preferenceValue";
import { bundledEntryContentV1, bundledEntryContentV2 } from "./questionnaireDocument";

const refusal = "问卷或 Bot 偏好格式、版本或步骤无效，原记录保留。";
const questionnaireContent = bundledEntryContentV2();
const shared: EntryAnswers = {
  start: 0,
  skill: 2,
  goal: [0, 3],
  risk: 1,
  decision: 0,
  finance: 2,
  celebrate: 0,
  frequency: 3,
  loss: 0,
  profit: 0,
};
/**
 * Carries both bot members, since a manual pick is only accepted together with a bot.
 */
const finished: ChallengeQuiz = { at: "end", answers: { ...shared, bot: 3, botManual: true } };

test("equal choices have equal texts, however they were written down", () => {
  // Members of the answers are in alphabetical order and options in ascending order. The version
  // comes first, because the parser builds the outer object anew.
  const text = '{"version":1,"answers":{"goal":[0,3],"skill":2,"start":0}}';
  expect(canonicalPreferenceJson("entry", { answers: { start: 0, skill: 2, goal: [3, 0] }, version: 1 })).toBe(text);
  expect(canonicalPreferenceJson("entry", JSON.parse(text))).toBe(text);
});

// The prototype case goes through JSON.parse because that creates an own member called __proto__,
// while an object literal would set the prototype and the parser would see no such key. Option 5
// is refused for a question whose highest index is 4.
test.each<[string, PreferenceKind, unknown]>([
  ["an unknown kind", "tools" as PreferenceKind, { version: 1, answers: {} }],
  ["a later version", "entry", { version: 3, answers: {} }],
  ["a second version of the bot questionnaire", "challenge", { version: 2, quiz: finished }],
  ["a member of its own", "entry", { version: 1, answers: {}, note: "" }],
  ["a wording in a value that has none", "entry", { version: 1, answers: {}, questionnaireContent }],
  ["an unknown question", "entry", { version: 1, answers: { start: 0, bot: 1 } }],
  ["a question named like a prototype", "entry", JSON.parse('{"version":1,"answers":{"start":0,"__proto__":1}}')],
  ["answers without the first one", "entry", { version: 1, answers: { skill: 1 } }],
  ["an option that doesn't exist", "entry", { version: 1, answers: { start: 0, skill: 5 } }],
  ["an option chosen twice", "entry", { version: 1, answers: { start: 0, goal: [1, 1] } }],
  ["a newcomer's answer of someone experienced", "entry", { version: 1, answers: { start: 0, barriers: [0] } }],
  ["a hand-picked nothing", "challenge", { version: 1, quiz: { at: "goal", answers: { ...shared, botManual: true } } }],
  ["an end without a choice", "challenge", { version: 1, quiz: { at: "end", answers: shared } }],
  ["a place behind an open question", "challenge", { version: 1, quiz: { at: "risk", answers: { start: 0 } } }],
  ["a step that isn't shown", "challenge", { version: 1, quiz: { at: "intro", answers: { start: 0 } } }],
])("%s is refused", (_, kind, value) => expect(() => parsePreferenceValue(kind, value)).toThrow(refusal));

test("a value about options needs their wording", () => {
  // An older wording under version 2 is valid in itself, so it gets a message of its own. A
  // missing one already fails in the wording's parser, whose message is matched here in part.
  const value = { version: 2, answers: {}, questionnaireContent: bundledEntryContentV1() };
  expect(() => parsePreferenceValue("entry", value)).toThrow("期权学习问卷语义版本无效，原记录保留。");
  expect(() => parsePreferenceValue("entry", { version: 2, answers: {} })).toThrow("问卷内容快照无效");
});

test("a damaged record from the cloud is told apart without an error", () => {
  const head = {
    kind: "entry",
    revision: 999_999_999,
    value: { version: 2, answers: shared, questionnaireContent },
    updatedAt: "2027-01-05T08:00:00Z",
  };
  expect(isValidPreferenceHead(head)).toBe(true);
  // An entry value has no quiz, so relabelling the record isn't enough to make it one of the other
  // kind.
  expect(isValidPreferenceHead({ ...head, kind: "challenge" })).toBe(false);
  // The first numbers outside the range on either side; the record above sits on its upper end.
  for (const revision of [0, 1_000_000_000]) expect(isValidPreferenceHead({ ...head, revision })).toBe(false);
  const quiz = { ...head, kind: "challenge", value: { version: 1, quiz: finished } };
  // Which boolean comes back depends on the damage, so only its type is checked: an exception that
  // escapes fails the property.
  assert(
    property(oneof(damaged(head), damaged(quiz), constant(undefined)), (value) => {
      expect(typeof isValidPreferenceHead(value)).toBe("boolean");
    }),
  );
});

describe("journeys and values", () => {
  test("an unbegun journey says nothing, a begun one only what was asked", () => {
    expect(buildEntryPreferenceValue(defaultEntryJourney())).toEqual({ version: 1, answers: {} });
    // With start 0 the question about barriers isn't asked. Its leftover answer has to disappear
    // from both kinds of value, or the parser would refuse them.
    const answers = { start: 0, barriers: [1], skill: 1 } as const;
    const journey: EntryJourney = { ...defaultEntryJourney(), version: 2, question: 2, answers, questionnaireContent };
    expect(buildEntryPreferenceValue(journey)).toEqual({
      version: 2,
      answers: { start: 0, skill: 1 },
      questionnaireContent,
    });
    expect(buildChallengePreferenceValue({ at: "start", answers }).quiz.answers).toEqual({ start: 0, skill: 1 });
  });

  // Columns are the received answers, the stage before, and what must change. An empty list of
  // barriers counts as open, so even a finished journey returns to the quiz at index 2. With all
  // ten answers the question rests on the last index, 9, and only the stage depends on what the
  // device had before.
  test.each<[string, EntryAnswers, EntryJourney["stage"], Partial<EntryJourney>]>([
    ["with an open question", { start: 1, skill: 2, barriers: [] }, "done", { stage: "quiz", question: 2 }],
    ["with every answer, to a new device", shared, "quiz", { stage: "result", question: 9 }],
    ["with every answer, to a finished journey", shared, "done", { stage: "done", question: 9 }],
  ])("a value %s moves the journey", (_, answers, stage, expected) => {
    // Revision 4 must become 5, while members the value doesn't speak of, such as the completion
    // mode, stay as they are.
    const journey: EntryJourney = { ...defaultEntryJourney(), revision: 4, stage, completionMode: "account" };
    expect(applyEntryPreferenceToJourney(journey, { version: 1, answers })).toEqual({
      ...journey,
      ...expected,
      answers,
      revision: 5,
      questionnaireContent: bundledEntryContentV1(),
    });
  });
});

test("a value in one line", () => {
  const { skill, goal, risk, decision } = shared;
  const answers = { start: 0, skill, goal, risk, decision } as const;
  expect(summarizePreferenceValue({ version: 2, answers, questionnaireContent })).toBe("5 项期权学习偏好回答");
  expect(summarizePreferenceValue({ version: 1, answers })).toBe("5 项旧版学习偏好回答");
  // The finished quiz also holds a bot and the manual mark, yet it counts 10 answers like the one
  // before; the bot shows up as a name instead.
  const challenge = (quiz: ChallengeQuiz) => summarizePreferenceValue({ version: 1, quiz });
  expect(challenge({ at: "start", answers: {} })).toBe("0 项回答 · 尚未开始");
  expect(challenge({ at: "intro", answers: { start: 1 } })).toBe("1 项回答 · 开始使用 Strivana 学习期权");
  expect(challenge({ at: "bots", answers: shared })).toBe("10 项回答 · 选择你的 AI 机器人");
  expect(challenge(finished)).toBe("10 项回答 · 设置已完成 · Gale");
});
