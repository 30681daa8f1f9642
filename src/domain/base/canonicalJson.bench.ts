/*
 * Times canonical JSON against plain JSON, and comparing two ledgers against writing one.
 */
import { measure } from "../../../tests/measure";
import { canonicalJson, sameCanonicalJson } from "./canonicalJson";

/**
 * Builds new objects at each call; shared ones would be equal by identity, and the comparison
 * would skip them.
 */
const record = () =>
  Array.from({ length: 5000 }, (_, id) => ({ kind: "xp", id, dateKey: "2027-01-05", amount: { xp: 20 } }));
const [first, second] = [record(), record()];

measure(
  { name: "canonical JSON of 5,000 events", run: () => canonicalJson(first) },
  { name: "plain JSON of them", run: () => JSON.stringify(first) },
);
measure(
  { name: "comparing two records of 5,000 events", run: () => sameCanonicalJson(first, second) },
  { name: "writing one as canonical JSON", run: () => canonicalJson(first) },
  { atMost: 1 },
);
