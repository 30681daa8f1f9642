/*
 * Times what restoring a learner document costs beyond parsing its JSON, and how the checks alone
 * grow from half a record to a whole one. Both measurements build their records before a run
 * begins.
 */
import { measure } from "../../../tests/measure";
import { parsedRecord } from "../base/parsedRecord";
import { heavyLearnerDocument } from "./heavyLearnerDocument.testing";
import { restoreLearnerRecord } from "./restoreLearnerDocument";

const { stored, surroundings } = storedYears(1);
measure(
  { name: "restoring five years of learning", run: () => restoreLearnerRecord(JSON.parse(stored), surroundings) },
  { name: "parsing their text alone", run: () => JSON.parse(stored) },
  { atMost: 6 },
);
measure(
  { name: "checking all that was parsed", run: checksOf(1) },
  { name: "half of it", run: checksOf(0.5) },
  // Times may grow with the record, not with its square.
  { atMost: 2.3 },
);

function checksOf(share: number) {
  const years = storedYears(share);
  const record = parsedRecord(years.stored);
  return () => {
    const { storageStatus } = restoreLearnerRecord(record, years.surroundings);
    // A refused record comes back as a status, not as an error, and could skip work that is to be
    // timed.
    if (storageStatus !== "ready") throw new Error("The document is sound.");
  };
}

function storedYears(share: number) {
  const { document, lessons, now } = heavyLearnerDocument(share);
  return { stored: JSON.stringify(document), surroundings: { lessons, hasCourseBackend: true, now } };
}
