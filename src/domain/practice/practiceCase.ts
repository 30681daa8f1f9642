import { canonicalJson } from "../base/canonicalJson";
import { lowerCaseUuid, newUuid } from "../base/ids";
import { isInstantText } from "../base/instants";
import { type Clean, filledText, integer, oneOf, optional, record, type Schema, text, where } from "../base/schema";
import { optionStrategy } from "../options/optionStrategies";
import { longestPriceList } from "../prices/priceDataset";
import type { PayoffRun, PracticeRun, ScenarioRun, SimulatorRun } from "./practiceRun";
import { type ResultScope, sameResultScope, validateCourseRef, validateResultScope } from "./resultScope";
import { practiceStrategy } from "./ruleSimulator";

/** What the learner typed for a practice, number fields included: they are read only when a version is computed. */
export type PracticeInput = Clean<typeof validatePracticeInput>;
/** One computed version of a practice case. */
export type TeachingRecord = Clean<ReturnType<typeof teachingRecord>>;
/** The calculations that a practice case can keep. */
export type TeachingRun = PayoffRun | ScenarioRun | SimulatorRun;
/** The learner's one working copy. */
export type TeachingDraft = Omit<Clean<typeof draftFields>, "snapshot"> & { snapshot?: TeachingRecord };

const typed = text(0, 64);

export const validatePracticeInput = record({
  kind: oneOf("scenario", "simulator", "options"),
  pricesText: text(0, longestPriceList),
  amplitude: typed,
  initialCash: typed,
  strategy: practiceStrategy,
  feeBps: typed,
  slippageBps: typed,
  quantity: typed,
  optionStrategy,
  spot: typed,
  strike: typed,
  premium: typed,
  secondStrike: typed,
  secondPremium: typed,
  thirdStrike: typed,
  thirdPremium: typed,
  fourthStrike: typed,
  fourthPremium: typed,
  expirationPrice: typed,
});

export const suggestedTeachingGoals = [
  "观察同一输入的上下行情景与边界",
  "核对费用、滑点与策略回放结果",
  "检验合约乘数、到期盈亏与最大损失",
];

export const defaultPracticeInput: PracticeInput = {
  kind: "scenario",
  pricesText: "100, 102, 101, 104, 107, 105, 109, 112",
  amplitude: "10",
  initialCash: "10000",
  strategy: "maya",
  feeBps: "10",
  slippageBps: "5",
  quantity: "1",
  optionStrategy: "long-call",
  spot: "100",
  strike: "100",
  premium: "6",
  secondStrike: "105",
  secondPremium: "2.5",
  thirdStrike: "90",
  thirdPremium: "0.8",
  fourthStrike: "110",
  fourthPremium: "0.8",
  expirationPrice: "110",
};

const teachingRecord = (validateRun: Schema<PracticeRun>) =>
  where(
    record({
      schemaVersion: oneOf(1),
      caseId: lowerCaseUuid,
      requestId: lowerCaseUuid,
      version: integer(1),
      scope: validateResultScope,
      course: validateCourseRef,
      input: validatePracticeInput,
      run: (value) => {
        const run = validateRun(value);
        return run && isTeachingRun(run) ? run : undefined;
      },
      goal: filledText(500),
      reflection: text(0, 2000),
      createdAt: where(text(0, 50), isInstantText),
    }),
    ({ caseId, input, run }) => run.caseId === caseId && run.kind === input.kind,
  );

export function validateTeachingRecord(value: unknown, validateRun: Schema<PracticeRun>): TeachingRecord | undefined {
  return teachingRecord(validateRun)(value);
}

const draftFields = record({
  schemaVersion: oneOf(1),
  scope: validateResultScope,
  caseId: lowerCaseUuid,
  course: validateCourseRef,
  goal: text(0, 500),
  reflection: text(0, 2000),
  input: validatePracticeInput,
  /** The version last saved or restored; 0 for a new case. */
  baseVersion: optional(integer(0)),
  snapshot: optional((value: unknown) => value),
});

/** A broken snapshot can be computed again and is left out; a snapshot of another case means the draft is mixed up. */
export function validatePracticeDraft(value: unknown, validateRun: Schema<PracticeRun>): TeachingDraft | undefined {
  const draft = draftFields(value);
  if (!draft) return undefined;
  const { snapshot: stored, ...working } = draft;
  const snapshot = validateTeachingRecord(stored, validateRun);
  if (!snapshot) return working;
  const ownSnapshot = snapshot.caseId === draft.caseId && sameResultScope(snapshot.scope, draft.scope);
  return ownSnapshot ? { ...working, snapshot } : undefined;
}

/** Records are equal when these texts are. A member without a value counts as null: servers return it that way. */
export function canonicalPracticeJson(value: unknown): string {
  return canonicalJson(value, "null");
}

export function samePracticeInput(a: PracticeInput, b: PracticeInput): boolean {
  return (Object.keys(defaultPracticeInput) as (keyof PracticeInput)[]).every((name) => a[name] === b[name]);
}

/** Whether the draft has changed since its snapshot was computed. */
export function isPracticeDraftStale(draft: TeachingDraft): boolean {
  const { snapshot } = draft;
  return (
    !snapshot ||
    !samePracticeInput(snapshot.input, draft.input) ||
    snapshot.goal !== draft.goal ||
    snapshot.reflection !== draft.reflection ||
    canonicalPracticeJson(snapshot.course) !== canonicalPracticeJson(draft.course) ||
    !sameResultScope(snapshot.scope, draft.scope)
  );
}

/** Whether another case in its place would take away what no saved version holds. */
export function isPracticeDraftUnsaved(draft: TeachingDraft): boolean {
  const { snapshot, baseVersion, goal, reflection, input } = draft;
  if (snapshot) return baseVersion !== snapshot.version || isPracticeDraftStale(draft);
  return goal !== "" || reflection !== "" || !samePracticeInput(input, defaultPracticeInput);
}

export function blankPracticeDraft(scope: ResultScope, newId = newUuid): TeachingDraft {
  return {
    schemaVersion: 1,
    scope: { ...scope },
    caseId: newId(),
    course: null,
    goal: "",
    reflection: "",
    input: { ...defaultPracticeInput },
    baseVersion: 0,
  };
}

/** A new case that starts from what this one says. Its results stay behind. */
export function copyPracticeDraft(draft: TeachingDraft, newId = newUuid): TeachingDraft {
  const { snapshot: _snapshot, ...working } = draft;
  return { ...structuredClone(working), caseId: newId(), baseVersion: 0 };
}

function isTeachingRun(run: PracticeRun): run is TeachingRun {
  if (run.kind === "options") return run.result.view === "payoff";
  return run.kind === "simulator" || (run.kind === "scenario" && run.marketAnalysis === undefined);
}
