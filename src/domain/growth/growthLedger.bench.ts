import { measure } from "../../../tests/measure";
import { assertGrowthLedgerContinues } from "./growthGuard";
import { awardGrowthXp } from "./growthLedger";
import { type GrowthLedger, totalGrowthXp, validateGrowthLedger } from "./growthLedgerFormat";
import { heavyGrowthLedger } from "./heavyGrowthLedger.testing";

const half = heavyGrowthLedger(9_995);
const whole = heavyGrowthLedger(19_990);
// Times may grow with the record, not with its square.
const linear = { atMost: 2.3 };

measure(
  // As another object each time, since one that was checked needn't be checked again.
  { name: "checking 19,990 XP events", run: () => validateGrowthLedger({ ...whole }) },
  { name: "half of them", run: () => validateGrowthLedger({ ...half }) },
  linear,
);
measure(
  { name: "guarding a commit that leaves 19,990 XP events alone", run: commitOf(whole, whole) },
  { name: "half of them", run: commitOf(half, half) },
  linear,
);
measure(
  { name: "guarding a commit that adds to 19,990 XP events", run: commitOf(whole, withReview(whole)) },
  { name: "to half of them", run: commitOf(half, withReview(half)) },
  linear,
);

/** Both documents come from their texts, as they do in a commit. */
function commitOf(...ledgers: [GrowthLedger, GrowthLedger]) {
  const [previous, next] = ledgers.map((growthLedger) =>
    structuredClone({ __writeEpoch: "epoch", xp: totalGrowthXp(growthLedger), growthLedger }),
  );
  return () => assertGrowthLedgerContinues(next, previous);
}

function withReview(ledger: GrowthLedger): GrowthLedger {
  return awardGrowthXp(ledger, "review", "one more", Date.parse(ledger.events.at(-1)!.at)).ledger;
}
