import { originText } from "../base/addresses";
import { lowerCaseUuid } from "../base/ids";
import { timeText } from "../base/instants";
import {
  type Clean,
  type CleanRecord,
  either,
  exactRecord,
  filledText,
  finite,
  flag,
  integer,
  list,
  nullable,
  oneOf,
  optional,
  record,
  type Schema,
  text,
  where,
} from "../base/schema";
import { sha256Digest } from "../base/sha256";
import { priceValue } from "../prices/priceDataset";

/** The learning space whose tasks these are. Every record names it, so that none of another learner or an erased space passes. */
export type LabTaskScope = Clean<typeof labTaskScope>;
export type LabTaskInput = Clean<typeof labTaskInput>;
/** A task as the service keeps it. */
export type LabTask = Clean<ReturnType<typeof labTask>>;
/** A prepared picture that the service keeps for a day. */
export type LabAsset = Clean<ReturnType<typeof labAsset>>;
/** Why the service refuses a request. */
export type LabTaskErrorCode =
  | "STORE_CAPACITY"
  | "AUTH_CHANGED"
  | "AUTH_REQUIRED"
  | "INVALID_IMAGE"
  | "ASSET_EXPIRED"
  | "ASSET_MISSING"
  | "FORBIDDEN"
  | "STALE_GENERATION"
  | "INVALID_INPUT"
  | "NOT_FOUND"
  | "CONFLICT"
  | "QUOTA_EXCEEDED"
  | "BUSY"
  | "RETRY_LIMIT"
  | "STORAGE_UNAVAILABLE";

/** Practice records build on what services report, so their list of the rules can't be used here. */
const strategy = oneOf("rex", "maya", "byte");

export const maxLabTasks = 60;
export const maxLabAssets = 3;
/** Of a task, each of which is one run of the same input. */
export const maxLabAttempts = 3;
export const maxLabPictureBytes = 5_242_880;
export const maxLabPictureSide = 2048;
export const labRuleVersion = "tarnel-education-rules-v1";

export const labTaskScope = record({
  projectUrl: originText,
  userId: lowerCaseUuid,
  generation: integer(0, 999_999_999),
  identityKind: oneOf("learner", "local-demo"),
});

export const labTaskInput = either(
  exactRecord({ kind: oneOf("coach-retrieval"), question: trimmed(160) }),
  either(
    exactRecord({ kind: oneOf("image-preparation"), assetId: lowerCaseUuid }),
    exactRecord({
      kind: oneOf("bot-replay"),
      strategy,
      prices: list(priceValue, 2000, 5),
      initialCash: finite(1, 100_000_000),
      feeBps: finite(0, 100),
      slippageBps: finite(0, 500),
      datasetLabel: trimmed(100),
    }),
  ),
);

const source = record({
  lessonId: text(0, 200),
  title: text(0, 500),
  heading: text(0, 1000),
  excerpt: text(0, 360),
  contentVersion: text(1, 100),
  sourceHash: sha256Digest,
});

const retrieval = record({
  kind: oneOf("coach-retrieval"),
  mode: oneOf("local-retrieval"),
  result: record({
    model: oneOf("local-keyword-retrieval-v1"),
    kind: oneOf("coach"),
    answer: text(0, 6000),
    evidence: oneOf("supported", "insufficient"),
    citations: list(text(0, 200)),
    generatedAt: text(),
  }),
});
const preparation = record({
  kind: oneOf("image-preparation"),
  mode: oneOf("local-image-preparation"),
  providerStatus: oneOf("not-configured"),
  image: record({ assetId: lowerCaseUuid, ...pictureFacts() }),
});
const execution = record({
  index: integer(1),
  signalIndex: integer(0),
  side: oneOf("buy", "sell"),
  reason: oneOf("signal-entry", "signal-exit", "stop"),
  price: finite(),
  referencePrice: finite(),
  quantity: finite(),
  fee: finite(),
  cashAfter: finite(),
});
const replay = record({
  kind: oneOf("bot-replay"),
  mode: oneOf("deterministic-local"),
  ruleVersion: oneOf(labRuleVersion),
  strategy,
  rule: text(),
  datasetHash: sha256Digest,
  replay: record({
    equity: list(finite()),
    benchmark: list(finite()),
    finalValue: finite(),
    returnPercent: finite(),
    maxDrawdown: finite(),
    totalFees: finite(),
    totalSlippage: finite(),
    trades: finite(),
    benchmarkReturnPercent: finite(),
    benchmarkFinalValue: finite(),
    profit: finite(),
    cash: finite(),
    openQuantity: finite(),
    warmupObservations: finite(),
    executions: list(execution),
  }),
});

const runFields = {
  schemaVersion: oneOf(1),
  id: lowerCaseUuid,
  input: labTaskInput,
  inputHash: sha256Digest,
  status: oneOf("queued", "running", "succeeded", "failed", "cancelled", "timed_out"),
  phase: oneOf("queued", "loading-sources", "retrieving", "replaying", "preparing-image", "persisting", "finished"),
  createdAt: timeText,
  updatedAt: timeText,
  deadlineAt: timeText,
  attempt: integer(1, maxLabAttempts),
  /** How often the service took it up again after an instance had gone. */
  recovered: integer(0),
  processedObservations: integer(0, 2000),
  sourcesLoaded: flag,
  sources: list(source, 3),
  usage: record({
    requests: oneOf(1),
    providerCalls: oneOf(0),
    billedTokens: oneOf(0),
    inputCharacters: integer(0),
    observations: integer(0),
  }),
  error: optional(nullable(text())),
  result: optional(nullable(either(retrieval, either(preparation, replay)))),
};
const finished = ["succeeded", "failed", "cancelled", "timed_out"];
const failures = ["SOURCE_UNAVAILABLE", "EXECUTION_FAILED", "ASSET_EXPIRED", "ASSET_MISSING"];

/** A task of this scope whose parts agree with each other. */
export function labTask(scope: LabTaskScope) {
  return where(record({ scope: sameScope(scope), ...runFields }), (task) => {
    const { input, usage, status, phase, error } = task;
    return (
      usage.inputCharacters === (input.kind === "coach-retrieval" ? input.question.length : 0) &&
      usage.observations === (input.kind === "bot-replay" ? input.prices.length : 0) &&
      (phase === "finished" || !finished.includes(status)) &&
      (status !== "failed" || failures.includes(error ?? "")) &&
      (status !== "timed_out" || error === "TIMEOUT") &&
      (status !== "succeeded" || answers(task))
    );
  });
}

/** Whether something may still become of it. */
export function isOpenLabTask({ status }: Pick<LabTask, "status">): boolean {
  return status === "queued" || status === "running";
}

/** What the service says of all tasks at once. Each of them is checked by itself. */
export function labTaskList(scope: LabTaskScope) {
  return record({
    schemaVersion: oneOf(1),
    scope: sameScope(scope),
    tasks: list((task) => task, maxLabTasks),
    usage: record({ accepted: integer(), limit: integer() }),
  });
}

export function labAsset(scope: LabTaskScope) {
  return where(
    record({
      id: lowerCaseUuid,
      scope: sameScope(scope),
      ...pictureFacts(),
      createdAt: timeText,
      consentAt: timeText,
      expiresAt: timeText,
      deletedAt: optional(timeText),
    }),
    ({ createdAt, expiresAt }) => Date.parse(createdAt) < Date.parse(expiresAt),
  );
}

export function labAssetList(scope: LabTaskScope) {
  return record({ scope: sameScope(scope), assets: list((asset) => asset, maxLabAssets) });
}

/** What the second replay did otherwise than the first, and whether it is the rule's doing. */
export function compareLabReplays(first: LabTask, second: LabTask) {
  const [one, other] = [first, second].map(({ status, result }) => {
    if (status !== "succeeded" || result?.kind !== "bot-replay") return undefined;
    return result;
  });
  if (!one || !other || !sameScope(first.scope)(second.scope)) throw new Error("只能比较同一空间的已完成规则回放。");
  return {
    sameDataset: one.datasetHash === other.datasetHash,
    sameRuleVersion: one.ruleVersion === other.ruleVersion,
    sameInputs: first.inputHash === second.inputHash,
    returnDifference: other.replay.returnPercent - one.replay.returnPercent,
    drawdownDifference: other.replay.maxDrawdown - one.replay.maxDrawdown,
    feesDifference: other.replay.totalFees - one.replay.totalFees,
  };
}

function pictureFacts() {
  return {
    mimeType: oneOf("image/png"),
    width: integer(1, maxLabPictureSide),
    height: integer(1, maxLabPictureSide),
    /** A PNG can't be smaller. */
    bytes: integer(45, maxLabPictureBytes),
    sha256: sha256Digest,
  };
}

/** The length counts as typed. */
function trimmed(maxLength: number): Schema<string> {
  return (value) => filledText(maxLength)(value)?.trim();
}

function sameScope(scope: LabTaskScope): Schema<LabTaskScope> {
  return where(labTaskScope, (other) =>
    (Object.keys(scope) as (keyof LabTaskScope)[]).every((name) => scope[name] === other[name]),
  );
}

function answers({ input, result, sources }: CleanRecord<typeof runFields>): boolean {
  if (result?.kind === "coach-retrieval" && input.kind === "coach-retrieval")
    return result.result.citations.every((cited) => sources.some(({ lessonId }) => lessonId === cited));
  if (result?.kind === "image-preparation" && input.kind === "image-preparation")
    return result.image.assetId === input.assetId;
  if (result?.kind !== "bot-replay" || input.kind !== "bot-replay") return false;
  const { equity, benchmark, executions } = result.replay;
  const count = input.prices.length;
  return (
    result.strategy === input.strategy &&
    equity.length === count &&
    benchmark.length === count &&
    executions.length <= count &&
    executions.every(({ index, signalIndex }) => index < count && signalIndex === index - 1)
  );
}
