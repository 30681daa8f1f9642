/*
 * Sample answers and a finished journey built from them, shared by the entry tests.
 */
import type { EntryJourney } from "./entryJourney";
import type { EntryAnswers } from "./entryQuestion";
import { bundledEntryContentV2 } from "./questionnaireDocument";

/**
 * Start 1 brings in barriers, so there are eleven answers and the last place is 10.
 */
export const entryAnswers: EntryAnswers = {
  start: 1,
  skill: 2,
  barriers: [0],
  goal: [1, 3],
  risk: 1,
  decision: 0,
  finance: 2,
  celebrate: 0,
  frequency: 3,
  loss: 0,
  profit: 0,
};

/** A guest's journey with a plan at its end. */
export const finishedJourney: EntryJourney = {
  version: 2,
  revision: 12,
  stage: "done",
  question: 10,
  answers: entryAnswers,
  questionnaireContent: bundledEntryContentV2(),
  lastSeenAt: 5,
  completionMode: "basic",
};
