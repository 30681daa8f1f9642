import { areDistinct } from "../../domain/base/distinct";
import { isInstantText } from "../../domain/base/instants";
import { parsedRecord } from "../../domain/base/parsedRecord";
import { type Clean, integer, list, mapOf, oneOf, optional, record, text, where } from "../../domain/base/schema";

/** A learner's place in a lesson with the choices made there, kept until the learner's document has it too. */
export type LessonSelectionCopy = Clean<typeof selectionCopy>;
export type SelectionPayload = Clean<typeof selectionPayload>;
/** A `StudyTimeScope` and a lesson. */
export type SelectionScope = Clean<typeof selectionScope>;

const maxRawLength = 8_388_608;

export const selectionScope = record({
  project: keyText(0, 2048),
  account: keyText(0, 200),
  epoch: keyText(1, 100),
  source: keyText(0, 4096),
  lesson: keyText(1, 240),
});

export const selectionPayload = record({
  pageIndex: integer(0, 999),
  stepIdentity: text(0, 10_000),
  flowVersion: optional(integer()),
  answers: mapOf(where(list(text(0, 10_000), 100), areDistinct), 500, text(0, 240)),
  matching: mapOf(text(0, 10_000), 500, text(0, 10_000)),
});

const selectionCopy = record({
  format: oneOf("tarnel-lesson-selection"),
  version: oneOf(1, 2),
  scope: selectionScope,
  /** Fingerprint of the lesson as it was then. */
  identity: text(0, 4_194_304),
  title: text(0, 1000),
  payload: selectionPayload,
  updatedAt: where(text(0, 40), isInstantText),
  edit: text(0, 100),
});

export function parseSelectionCopy(raw: string): LessonSelectionCopy | undefined {
  return raw.length <= maxRawLength ? selectionCopy(parsedRecord(raw)) : undefined;
}

/** Storage keys can't be made of half characters. */
function keyText(minLength: number, maxLength: number) {
  return where(text(minLength, maxLength), (value) => !/\p{Surrogate}/u.test(value));
}
