import { slug } from "../base/ids";
import { timeText } from "../base/instants";
import { type Clean, flag, integer, mapOf, oneOf, record, text } from "../base/schema";

/** Notes of an earlier version. Nothing writes them any more, but they stay the learner's. */
export type LearningNotebook = Clean<typeof notebook>;

const lessonSlug = slug(250);
const notebookEntry = record({
  title: text(1, 300),
  courseId: lessonSlug,
  note: text(0, 4000),
  noteRevision: integer(0),
  bookmarked: flag,
  updatedAt: timeText,
});
const notebook = record({ version: oneOf(1), entries: mapOf(notebookEntry, 500, lessonSlug) });

export const emptyNotebook: LearningNotebook = { version: 1, entries: {} };

/** Nothing for a damaged notebook: dropping single notes would lose them unseen. */
export function normalizeLearningNotebook(value: unknown = emptyNotebook): LearningNotebook | undefined {
  return notebook(value);
}
