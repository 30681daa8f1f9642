import { haveDistinctIds } from "../base/distinct";
import { lowerCaseUuid } from "../base/ids";
import { timeText } from "../base/instants";
import {
  type Clean,
  conforms,
  either,
  exactRecord,
  flag,
  integer,
  list,
  oneOf,
  optional,
  record,
  type Schema,
  text,
  where,
} from "../base/schema";
import { sha256Digest } from "../base/sha256";
import {
  canonicalPreferenceJson,
  type PreferenceKind,
  preferenceHeads,
  preferenceKinds,
  preferenceValue,
} from "./preferenceValue";

/** What this device still has to tell the learner backend about a learner's questionnaires, and what it last heard. */
export type PreferenceQueue = Readonly<Clean<typeof queueRecord>> & {
  readonly transfers?: readonly QuestionnaireTransfer[];
};

/** One change. Its id and expected revision never change, so that the backend recognises a repeated request. */
export type PreferenceRequest = Readonly<Clean<typeof preferenceRequest>>;
/** A choice of this device that was set aside, with the requests that were withdrawn. */
export type PreferenceArchive = PreferenceQueue["archives"][number];
export type QuestionnaireTransfer = Readonly<Clean<typeof questionnaireTransfer>>;

const maxQueueLength = 4_000_000;
/** Once so many changes wait to be sent, none can follow them. */
export const maxPendingPreferences = 200;

const kind = oneOf(...preferenceKinds);

const requestOf = <K extends PreferenceKind>(of: K) =>
  record({
    id: lowerCaseUuid,
    kind: oneOf(of),
    value: preferenceValue(of),
    /** The cloud revision that the change builds on; 0 before there is a record. */
    expectedRevision: integer(0, 999_999_998),
    createdAt: timeText,
  });
const preferenceRequest = either(requestOf("entry"), requestOf("challenge"));

const archiveOf = <K extends PreferenceKind>(of: K) =>
  record({
    id: lowerCaseUuid,
    kind: oneOf(of),
    at: timeText,
    reason: text(0, 1000),
    local: preferenceValue(of),
    events: list(requestOf(of), maxPendingPreferences),
  });

const problem = optional(
  record({
    /** A conflict waits for the learner's choice; a network problem for the next run. */
    kind: oneOf("conflict", "network"),
    message: text(0, 2000),
    at: timeText,
  }),
);

const canonicalText = (of: PreferenceKind) =>
  optional(
    where(text(), (json) => {
      try {
        return canonicalPreferenceJson(of, JSON.parse(json)) === json;
      } catch {
        return false;
      }
    }),
  );

const queueRecord = record({
  version: oneOf(1),
  /** Oldest first; they are sent in this order. */
  pending: where(list(preferenceRequest, maxPendingPreferences), haveDistinctIds),
  heads: exactRecord({ entry: optional(preferenceHeads.entry), challenge: optional(preferenceHeads.challenge) }),
  /** Canonical text of the last value that device and cloud agreed on. */
  applied: exactRecord({ entry: canonicalText("entry"), challenge: canonicalText("challenge") }),
  problems: exactRecord({ entry: problem, challenge: problem }),
  /** Questionnaires finished elsewhere pay nothing here. */
  receivedChallengeCompletion: optional(flag),
  receivedQuestionnaireCompletion: optional(flag),
  archives: list(either(archiveOf("entry"), archiveOf("challenge")), 50),
});

const questionnaireTransfer = record({
  id: lowerCaseUuid,
  origin: oneOf("guest", "local"),
  createdAt: timeText,
  items: where(
    list(
      record({
        kind,
        sourceFingerprint: sha256Digest,
        requestId: lowerCaseUuid,
        status: oneOf("queued", "accepted", "stopped"),
      }),
      2,
      1,
    ),
    ([first, second]) => first?.kind !== second?.kind,
  ),
});
const transferList: Schema<QuestionnaireTransfer[]> = list(questionnaireTransfer, 50);

export function emptyPreferenceQueue(): PreferenceQueue {
  return { version: 1, pending: [], heads: {}, applied: {}, problems: {}, archives: [] };
}

/** Gives the stored queue itself. One that breaks a rule is never repaired: it may hold the only copy of a choice. */
export function parsePreferenceQueue(value: unknown): PreferenceQueue {
  if (value === undefined) return emptyPreferenceQueue();
  if (!conforms(queueRecord, value) || JSON.stringify(value).length > maxQueueLength)
    throw new Error("问卷偏好同步记录损坏或超出容量，原记录保留，请先导出。");
  if (!preferenceKinds.every((of) => buildsOnEachOther(value.pending.filter((request) => request.kind === of))))
    throw new Error("偏好队列修订不连续，原记录保留。");
  const { transfers }: PreferenceQueue = value;
  if (transfers !== undefined) {
    if (!conforms(transferList, transfers)) throw new Error("偏好迁入凭据损坏或超出容量，原记录保留。");
    if (!haveDistinctIds(transfers)) throw new Error("偏好迁入批次标识重复，原记录保留。");
  }
  return value;
}

function buildsOnEachOther(requests: readonly PreferenceRequest[]): boolean {
  return requests.every(({ expectedRevision }, index) => expectedRevision === requests[0]!.expectedRevision + index);
}
