import { isPlainOrigin } from "../base/addresses";
import { either, exactRecord, integer, oneOf, type Schema, text, where } from "../base/schema";
import { jsonBytes } from "../base/utf8";
import { entryQuestionnaireV1 } from "./entryQuestionnaireV1";
import { entryQuestionnaireV2 } from "./entryQuestionnaireV2";

/** All words of the entry questionnaire. */
export type QuestionnaireDocument = typeof entryQuestionnaireV1;

/** A wording with its version and origin, as journeys keep it from their first answer on. */
export type QuestionnaireContentSnapshot = TradingContent | LearningContent;

interface TradingContent {
  readonly schemaVersion: 1;
  readonly contentVersion: number;
  readonly source: string;
  readonly document: QuestionnaireDocument;
}

interface LearningContent {
  readonly schemaVersion: 2;
  readonly semanticVersion: typeof learningSemantics;
  readonly classifierVersion: 1;
  readonly contentVersion: number;
  /** `bundled:…` or the origin of the course backend that published it. */
  readonly source: string;
  readonly document: QuestionnaireDocument;
}

const learningSemantics = "options-learning-v2";
const bundledLearningSource = "bundled:options-learning-v2";

export function bundledEntryContentV1(): TradingContent {
  return {
    schemaVersion: 1,
    contentVersion: 1,
    source: "bundled:entry-v1",
    document: structuredClone(entryQuestionnaireV1),
  };
}

export function bundledEntryContentV2(): LearningContent {
  return {
    schemaVersion: 2,
    semanticVersion: learningSemantics,
    classifierVersion: 1,
    contentVersion: 1,
    source: bundledLearningSource,
    document: structuredClone(entryQuestionnaireV2),
  };
}

/** 1 to 1000 characters that every store and screen can hold: no NUL, no half of a surrogate pair. */
const shownText = where(text(), (value) => value.trim() !== "" && /^[^\0\p{Cs}]{1,1000}$/u.test(value));

const questionnaireDocument = where(
  shapedLike(entryQuestionnaireV1),
  (document) => jsonBytes(document) <= 60_000,
) as Schema<QuestionnaireDocument>;

const tradingContent: Schema<TradingContent> = where(
  exactRecord({
    schemaVersion: oneOf(1),
    contentVersion: integer(1),
    source: text(1, 2048),
    document: questionnaireDocument,
  }),
  (snapshot) => jsonBytes(snapshot) <= 128_000,
);

const learningContent: Schema<LearningContent> = where(
  exactRecord({
    schemaVersion: oneOf(2),
    semanticVersion: oneOf(learningSemantics),
    classifierVersion: oneOf(1),
    contentVersion: integer(1),
    source: where(text(1, 2048), isQuestionnaireSource),
    document: questionnaireDocument,
  }),
  (snapshot) => jsonBytes(snapshot) <= 120_000,
);

/** The snapshot with its members in one order, so that equal ones have equal JSON texts. */
export function parseQuestionnaireContent(value: unknown, expectedSource?: string): QuestionnaireContentSnapshot {
  const snapshot = either(tradingContent, learningContent)(value);
  if (!snapshot || (expectedSource !== undefined && snapshot.source !== expectedSource))
    throw new Error("问卷内容快照无效，原始记录已保留。");
  return snapshot;
}

/** Published wordings name their backend by its bare `https` origin, in the one spelling that browsers give it. */
export function isQuestionnaireSource(source: string): boolean {
  return (
    source === bundledLearningSource ||
    (/^https:\/\/[a-z0-9]+([.-][a-z0-9]+)*(:[1-9]\d{0,4})?$/.test(source) && isPlainOrigin(source))
  );
}

/** A schema for values with the template's members, list lengths and ids, and any other texts. */
function shapedLike(template: unknown, name = ""): Schema<unknown> {
  if (typeof template === "string") return name === "id" ? oneOf(template) : shownText;
  if (!Array.isArray(template)) {
    const members = Object.entries(template as object);
    return exactRecord(Object.fromEntries(members.map(([member, inner]) => [member, shapedLike(inner, member)])));
  }
  const items = template.map((item) => shapedLike(item));
  return (value) => {
    if (!Array.isArray(value) || value.length !== items.length) return undefined;
    const clean = items.map((item, index) => item(value[index]));
    return clean.includes(undefined) ? undefined : clean;
  };
}
