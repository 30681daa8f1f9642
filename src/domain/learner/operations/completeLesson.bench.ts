import { measure } from "../../../../tests/measure";
import { settleGrowth } from "../growthFields";
import { heavyLearnerDocument } from "../heavyLearnerDocument.testing";
import { completeLesson } from "./completeLesson";

measure(
  { name: "completing a lesson after five years", run: completionAfter(1) },
  { name: "after half of them", run: completionAfter(0.5) },
  // Times may grow with the record, not with its square.
  { atMost: 2.3 },
);

function completionAfter(share: number) {
  const { document, lessons, next, now } = heavyLearnerDocument(share);
  return () => {
    const completed = completeLesson(document, next.id, undefined, { lessons, isSynced: false, now });
    if (settleGrowth(document, completed, now) === document) throw new Error("The lesson can be completed.");
  };
}
