/*
 * Checks the entry journey from storage to its use: parsing, the wording it is tied to, the order
 * and validity of answers, and what is concluded from them. Most cases vary one finished version 2
 * journey in a single respect, so that a refusal can be put down to that change. Both bundled
 * wordings are at hand, because several functions decide by the wording's version.
 */
import { expect, test } from "vitest";
import {
  attachQuestionnaireContent,
  classifyLearningStyle,
  dailyMinutesFromAnswers,
  defaultEntryJourney,
  type EntryJourney,
  entryQuestionOrder,
  isEntryAnswerValid,
  parseEntryJourney,
  pickJourneyContent,
} from "./entryJourney";
import { entryAnswers, finishedJourney } from "./entryJourney.testing";
import type { EntryAnswers } from "./entryQuestion";
import { bundledEntryContentV1, bundledEntryContentV2 } from "./questionnaireDocument";

const [trading, learning] = [bundledEntryContentV1(), bundledEntryContentV2()];
/**
 * Profit is the last question, so these answers leave just the end open.
 */
const { profit: _profit, ...openEnd } = entryAnswers;
test("a stored journey comes back with everything it holds", () => {
  // The parser copies the record as it is, so a member that it doesn't know survives as well.
  const stored = { ...finishedJourney, __commitRevision: 4 };
  expect(parseEntryJourney(JSON.stringify(stored))).toEqual(stored);
  expect(parseEntryJourney(null)).toEqual(defaultEntryJourney());
});

// The messages follow the order of the checks: the record's form, its wording, the match of
// versions, then completeness. Undefined members vanish in JSON, so those rows store a record
// without the member, whereas null is kept and refused as a wording. Start 1 gives eleven
// questions at places 0 to 10, which puts 11 just past the end.
test.each<[string, unknown, string]>([
  ["nothing", null, "引导记录无法读取"],
  ["a fractional revision", { ...finishedJourney, revision: 0.5 }, "引导记录无法读取"],
  ["a list of answers", { ...finishedJourney, answers: [] }, "引导记录无法读取"],
  ["a damaged wording", { ...finishedJourney, questionnaireContent: null }, "问卷内容快照无效"],
  ["no wording where one belongs", { ...finishedJourney, questionnaireContent: undefined }, "问卷容器与语义版本不匹配"],
  ["a wording of another version", { ...finishedJourney, version: 1 }, "问卷容器与语义版本不匹配"],
  ["no question at its place", { ...finishedJourney, question: 11 }, "引导记录不完整"],
  ["a place before the first", { ...finishedJourney, question: -1 }, "引导记录不完整"],
  ["no way of completion", { ...finishedJourney, completionMode: undefined }, "引导记录不完整"],
  ["a result but an open question", { ...finishedJourney, stage: "result", answers: openEnd }, "引导记录不完整"],
  [
    "a skipped question",
    { ...finishedJourney, stage: "quiz", question: 4, answers: { start: 1, skill: 2 } },
    "引导记录不完整",
  ],
])("a stored journey with %s is refused", (_, stored, message) =>
  expect(() => parseEntryJourney(JSON.stringify(stored))).toThrow(message),
);

test("a journey in the middle of its questions is complete so far", () => {
  const { start, skill, barriers, goal } = entryAnswers;
  // Place 4 needs valid answers to the four questions before it, which are start, skill, barriers
  // and goal; risk and the later ones may still be missing.
  const journey: EntryJourney = {
    ...finishedJourney,
    stage: "quiz",
    question: 4,
    answers: { start, skill, barriers, goal },
  };
  expect(parseEntryJourney(JSON.stringify(journey))).toEqual(journey);
});

test("a journey keeps the wording it was begun with", () => {
  // One answer is enough to count as begun, and a begun version 1 journey without a kept wording
  // belongs to the first one.
  const begun: EntryJourney = { ...defaultEntryJourney(), question: 1, answers: { start: 0 } };
  expect(pickJourneyContent(defaultEntryJourney())).toBeUndefined();
  expect(pickJourneyContent(begun)).toEqual(trading);
  expect(pickJourneyContent(finishedJourney)).toEqual(learning);
  expect(() => pickJourneyContent({ ...begun, version: 2 })).toThrow("新版问卷缺少语义快照");
  expect(() => pickJourneyContent({ ...finishedJourney, version: 1 })).toThrow("问卷容器与语义版本不匹配");

  // Attaching also moves the version to that of the wording, since a journey whose two versions
  // differ is refused.
  expect(attachQuestionnaireContent(begun, learning)).toEqual({ ...begun, version: 2, questionnaireContent: learning });
  // The wording already kept wins over the one offered.
  expect(attachQuestionnaireContent(finishedJourney, trading)).toEqual(finishedJourney);
});

test("only newcomers are asked what holds them back", () => {
  // The sample answers are listed in asking order, so their keys double as the expected order.
  expect(entryQuestionOrder({ start: 0 })).toEqual(Object.keys(entryAnswers).filter((id) => id !== "barriers"));
  expect(entryQuestionOrder({ start: 1 })).toEqual(Object.keys(entryAnswers));
});

// Skill has options 0 to 4. Goal takes several answers, so it needs a list with at least one valid
// option. A name without options leaves a range from 0 to -1, which no answer fits.
test.each<[string, unknown, boolean]>([
  ["start", 1, true],
  ["start", 2, false],
  ["skill", 4, true],
  ["skill", 5, false],
  ["skill", "1", false],
  ["goal", [4, 0], true],
  ["goal", [], false],
  ["goal", [5], false],
  ["goal", 1, false],
  ["intro", 0, false],
  ["__proto__", 0, false],
])("%s answered with %j: %s", (id, answer, valid) =>
  expect(isEntryAnswerValid(Object.fromEntries([[id, answer]]), id)).toBe(valid),
);

// With learning options, skill or finance of at most 1, or left out, means steady; otherwise goal
// 2 or 3 or celebrate 3 means active. The earlier wording looks at risk and frequency alone, and a
// missing frequency counts as infinite, so risk 0 by itself stays balanced.
test.each<[EntryAnswers, string, string]>([
  [{ skill: 4, finance: 2, goal: [1, 3] }, "active", "balanced"],
  [{ skill: 4, finance: 2, goal: [4], celebrate: 3 }, "active", "balanced"],
  [{ skill: 4, finance: 2, goal: [4], celebrate: 0 }, "balanced", "balanced"],
  [{ skill: 1, finance: 2, goal: [3] }, "steady", "balanced"],
  [{ skill: 4, finance: 1, goal: [3] }, "steady", "balanced"],
  [{ finance: 2, goal: [3] }, "steady", "balanced"],
  [{ risk: 3, frequency: 0 }, "steady", "steady"],
  [{ risk: 0, frequency: 1 }, "steady", "active"],
  [{ risk: 0, frequency: 2 }, "steady", "balanced"],
  [{ risk: 0 }, "steady", "balanced"],
])("%j begins %s with options, %s in the earlier wording", (answers, withOptions, earlier) => {
  expect(classifyLearningStyle(answers, learning)).toBe(withOptions);
  expect(classifyLearningStyle(answers, trading)).toBe(earlier);
  // Without a wording the earlier rules apply.
  expect(classifyLearningStyle(answers)).toBe(earlier);
});

test("minutes a day are only known from the wording that asks for them", () => {
  // Frequency 3 picks the fourth of 5, 10, 15 and 20 minutes. A missing one becomes index -1,
  // which finds nothing.
  expect(dailyMinutesFromAnswers(entryAnswers, learning)).toBe(20);
  expect(dailyMinutesFromAnswers({}, learning)).toBeUndefined();
  expect(dailyMinutesFromAnswers(entryAnswers, trading)).toBeUndefined();
});
