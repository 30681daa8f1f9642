/*
 * Checks the comparison of two sets of preferences, with small builders for the entry, bot and
 * learning forms of a stored value.
 */
import { expect, test } from "vitest";
import { differingAnswers } from "./differingAnswers";
import type { PreferenceValue } from "./preferenceValue";
import { bundledEntryContentV2 } from "./questionnaireDocument";

const entry = (answers: object): PreferenceValue => ({ version: 1, answers });
const challenge = (answers: object): PreferenceValue => ({ version: 1, quiz: { at: "start", answers } });
const learning = (answers: object): PreferenceValue => ({
  version: 2,
  answers,
  questionnaireContent: bundledEntryContentV2(),
});

// The last column joins the two sides of every difference into one list, so one differing question
// gives two entries. In the first row the equal start is left out and only goal remains.
test.each<[string, PreferenceValue, PreferenceValue, readonly (readonly string[])[]]>([
  [
    "one side may have left a question out",
    entry({ start: 0, goal: [0, 1] }),
    entry({ start: 0 }),
    [["灵活安排", "与薪资无关"], []],
  ],
  ["the preset counts, too", challenge({ start: 0, bot: 0 }), challenge({ start: 0, bot: 3 }), [["Anchor"], ["Gale"]]],
  ["answers to other questions can't be compared", entry({ start: 0 }), learning({ start: 1 }), []],
])("%s", (_, one, other, chosen) => {
  expect(differingAnswers(one, other).flatMap((difference) => difference.chosen)).toEqual(chosen);
});
