import { practiceRuleProfiles, runRuleBacktest } from "../practice/ruleSimulator";
import { type LabTask, labRuleVersion, type LabTaskInput, type LabTaskScope } from "./labTask";

export const labScope: LabTaskScope = {
  projectUrl: "https://learner.example",
  userId: "00000000-0000-4000-8000-000000000001",
  generation: 3,
  identityKind: "learner",
};

const digest = "a".repeat(64);
const now = "2027-01-04T08:00:00.000Z";

/** A replay that has ended, as the service sends it. */
export function finishedReplay(id: string, input: Extract<LabTaskInput, { kind: "bot-replay" }>): LabTask {
  const { strategy, prices, initialCash, feeBps, slippageBps } = input;
  return {
    schemaVersion: 1,
    scope: labScope,
    id,
    input,
    inputHash: digest,
    status: "succeeded",
    phase: "finished",
    createdAt: now,
    updatedAt: now,
    deadlineAt: now,
    attempt: 1,
    recovered: 0,
    processedObservations: prices.length,
    sourcesLoaded: false,
    sources: [],
    usage: { requests: 1, providerCalls: 0, billedTokens: 0, inputCharacters: 0, observations: prices.length },
    result: {
      kind: "bot-replay",
      mode: "deterministic-local",
      ruleVersion: labRuleVersion,
      strategy,
      rule: practiceRuleProfiles[strategy].rule,
      datasetHash: digest,
      replay: runRuleBacktest(prices, initialCash, strategy, { feeBps, slippageBps }),
    },
  };
}
