import { isPlainRecord, type PlainRecord } from "../../domain/base/schema";
import { cleanEntries, entryOf } from "../../domain/base/textMap";
import { writeEnvelopeOf } from "../../domain/base/writeEnvelope";

/** Fields that pages of earlier releases don't know and drop when they write. Copies of the document bring them back. */
export const mirroredFields = [
  "learnerPreferences",
  "learningNotebook",
  "studyTimeSessions",
  "studyTimeArchiveRoots",
] as const;
export type MirroredField = (typeof mirroredFields)[number];

/** What is kept of a document to bring back one of its fields. */
export function fieldCopy(document: PlainRecord, field: MirroredField): PlainRecord {
  const { __writeEpoch, studyTimeMillisecondsByLesson } = document;
  return {
    __writeEpoch,
    [field]: document[field],
    ...(field === "studyTimeSessions" && { studyTimeMillisecondsByLesson }),
  };
}

/** Puts a field back from another copy of the same account cycle. The very same document when it isn't missing there. */
export function fillMirroredField(document: PlainRecord, copy: PlainRecord, field: MirroredField): PlainRecord {
  const { epoch, isTombstone } = writeEnvelopeOf(document);
  const isMissing = !isTombstone && !Object.hasOwn(document, field) && isPlainRecord(copy[field]);
  if (!isMissing || epoch === undefined || epoch !== writeEnvelopeOf(copy).epoch) return document;
  const filled = { ...document, [field]: copy[field] };
  return field === "studyTimeSessions" ? { ...filled, ...longestStudyTimes(document, copy) } : filled;
}

/** An earlier release went on counting the time of each lesson, though not by session. */
function longestStudyTimes(document: PlainRecord, copy: PlainRecord): PlainRecord {
  const { studyTimeMillisecondsByLesson: counted } = document;
  const { studyTimeMillisecondsByLesson: copied } = copy;
  if (!isPlainRecord(copied) || !(counted === undefined || isPlainRecord(counted))) return {};
  const longest = cleanEntries(counted, (milliseconds, lesson) =>
    isStudyTime(milliseconds) ? Math.max(milliseconds, Number(entryOf(copied, lesson)) || 0) : undefined,
  );
  const entries = [...Object.entries(copied), ...Object.entries(longest)];
  return { studyTimeMillisecondsByLesson: Object.fromEntries(entries) };
}

function isStudyTime(value: unknown): value is number {
  return Number.isSafeInteger(value) && Number(value) >= 0;
}
