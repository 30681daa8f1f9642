import { timeText } from "../base/instants";
import {
  type Clean,
  either,
  filledText,
  integer,
  isPlainRecord,
  list,
  oneOf,
  optional,
  record,
  type Schema,
  text,
  where,
} from "../base/schema";
import { type PriceDataset, validatePriceDataset } from "../prices/priceDataset";

/** What the optional online tool service can do, and how its tasks look on the way there and back. */
export type ToolServiceCapabilities = Clean<typeof validateToolServiceCapabilities>;
export type ToolServiceRequest = Clean<typeof validateToolServiceRequest>;
export type ToolServiceSource = Clean<typeof lessonSource>;
export type ToolServiceResult = CoachResult | VisionResult;
type CoachResult = Clean<typeof coachResult>;
type VisionResult = Clean<typeof visionResult>;
export type ToolServiceTask = Clean<typeof taskHead> & {
  result?: ToolServiceResult;
  error?: Clean<typeof taskError>;
};

const availability = oneOf("available", "not_configured");

export const validateToolServiceCapabilities = record({
  version: oneOf(1),
  capabilities: record({ market: oneOf("paused"), coach: availability, vision: availability }),
  storage: oneOf("ephemeral"),
  requestLimit: integer(1, 1000),
});

const lessonSource = record({
  lessonId: filledText(200),
  title: filledText(500),
  heading: filledText(1000),
  excerpt: filledText(3600),
});
const coachRequest = record({
  kind: oneOf("coach"),
  question: filledText(160),
  sources: firstOfEachLesson(list(lessonSource, 3, 1)),
});
const visionRequest = record({
  kind: oneOf("vision"),
  image: record({
    mimeType: oneOf("image/png", "image/jpeg", "image/webp"),
    base64: where(text(1, 7_000_000), (data) => data.length % 4 === 0 && /^[A-Za-z0-9+/]*={0,2}$/.test(data)),
  }),
  context: text(0, 500),
});

export const validateToolServiceRequest = either(coachRequest, visionRequest);

const resultOrigin = { model: filledText(100), generatedAt: timeText };
const coachResult = where(
  record({
    kind: oneOf("coach"),
    answer: filledText(6000),
    evidence: oneOf("supported", "insufficient"),
    citations: list(filledText(200), 3),
    ...resultOrigin,
  }),
  ({ citations, evidence }) => citations.length > 0 || evidence === "insufficient",
);
const visionResult = record({
  kind: oneOf("vision"),
  observations: list(filledText(1000), 20),
  uncertainties: list(filledText(1000), 20),
  dataset: optional(transcribedDataset),
  ...resultOrigin,
});

/** With the request at hand, a result must answer it: no citation of a lesson that wasn't sent along. */
export function validateToolServiceResult(value: unknown, request?: ToolServiceRequest): ToolServiceResult | undefined {
  const result = coachResult(value) ?? visionResult(value);
  if (!result || !request) return result;
  if (result.kind === "vision") return request.kind === "vision" ? result : undefined;
  if (request.kind !== "coach") return undefined;
  const sent = request.sources.map((source) => source.lessonId);
  return result.citations.every((lessonId) => sent.includes(lessonId)) ? result : undefined;
}

const taskHead = record({
  version: oneOf(1),
  id: filledText(100),
  kind: oneOf("coach", "vision"),
  status: oneOf("queued", "running", "succeeded", "failed", "cancelled"),
  createdAt: timeText,
  updatedAt: timeText,
});
const taskError = record({ code: filledText(100), message: filledText(500) });

export function validateToolServiceTask(value: unknown): ToolServiceTask | undefined {
  const task: ToolServiceTask | undefined = taskHead(value);
  if (!task || !isPlainRecord(value)) return undefined;
  const result = validateToolServiceResult(value.result);
  if (result) task.result = result;
  if (task.status === "succeeded" && result?.kind !== task.kind) return undefined;
  if (task.status !== "failed") return task;
  const error = taskError(value.error);
  return error && { ...task, error };
}

function firstOfEachLesson(sources: Schema<ToolServiceSource[]>): Schema<ToolServiceSource[]> {
  return (value) =>
    sources(value)?.filter((source, i, all) => all.findIndex((other) => other.lessonId === source.lessonId) === i);
}

/** Prices that a model read off a picture never pass for a learner's own entry. */
function transcribedDataset(value: unknown): PriceDataset | undefined {
  const dataset = validatePriceDataset(value);
  return dataset && { ...dataset, source: "service", sourceLabel: "图片识别数据 · 待人工核验" };
}
