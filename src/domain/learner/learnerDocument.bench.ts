/*
 * Measures restoring a document and completing a lesson, each with a whole record and with half of
 * one, to see how the time grows with size.
 */
import { measure } from "../../../tests/measure";
import { settleGrowth } from "./growthFields";
import { heavyLearnerDocument } from "./heavyLearnerDocument.testing";
import { completeLesson } from "./operations/completeLesson";
import { restoreLearnerState } from "./restoreLearnerDocument";

const whole = heavyLearnerDocument();
const half = heavyLearnerDocument(0.5);
// Times may grow with the record, not with its square.
const linear = { atMost: 2.3 };

measure(
  { name: "restoring five years of learning", run: restoreOf(whole) },
  { name: "half of them", run: restoreOf(half) },
  linear,
);
measure(
  { name: "completing a lesson after five years", run: completionOf(whole) },
  { name: "after half of them", run: completionOf(half) },
  linear,
);

function restoreOf({ document, lessons, now }: typeof whole) {
  // Turned into text once, outside the measured function, so only the restoring is timed.
  const stored = JSON.stringify(document);
  return () => {
    const { storageStatus } = restoreLearnerState(stored, { lessons, hasCourseBackend: true, now });
    if (storageStatus !== "ready") throw new Error("The document is sound.");
  };
}

function completionOf({ document, lessons, next, now }: typeof whole) {
  return () => {
    const completed = completeLesson(document, next.id, undefined, { lessons, isSynced: false, now });
    // settleGrowth returns the document itself only when the completion changed nothing, so a
    // refused lesson can't pass for a fast one. The result is dropped, and each run starts from
    // the same document.
    if (settleGrowth(document, completed, now) === document) throw new Error("The lesson can be completed.");
  };
}
