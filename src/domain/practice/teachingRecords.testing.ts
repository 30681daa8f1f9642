import { blankPracticeDraft, type PracticeInput, type TeachingRecord } from "./practiceCase";
import { guestResultScope, type ResultScope } from "./resultScope";
import { buildTeachingRecord } from "./teachingResult";

export const sampleCaseId = "a1111111-1111-4111-8111-111111111111";
export const sampleRequestId = "22222222-2222-4222-8222-222222222222";
export const learnerScope: ResultScope = {
  projectUrl: "https://learner.example",
  ownerId: "33333333-3333-4333-8333-333333333333",
  generation: 2,
};

/** A version as the practice page computes it, from the default input with some fields typed over. */
export function sampleRecord(
  typed: Partial<PracticeInput> = {},
  version = 1,
  scope = guestResultScope,
): TeachingRecord {
  const draft = blankPracticeDraft(scope, () => sampleCaseId);
  const input = { ...draft.input, ...typed };
  const now = Date.parse("2026-03-01T02:00:00Z");
  return buildTeachingRecord({ ...draft, input, goal: "核对情景" }, version, now, () => sampleRequestId);
}
