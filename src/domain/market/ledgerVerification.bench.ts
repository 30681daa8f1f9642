import { measure } from "../../../tests/measure";
import { builtInAssets } from "./builtInAssets";
import { heavyPaperAccount } from "./heavyPaperAccount.testing";
import { verifyFundingLedger } from "./ledgerVerification";

measure(
  { name: "replaying 9,990 funding events with 900 orders", run: verificationOf(9_990) },
  { name: "half of them", run: verificationOf(4_995) },
  // Times may grow with the record, not with its square.
  { atMost: 2.3 },
);

function verificationOf(eventCount: number) {
  const { ledger, cash, positions, orders } = structuredClone(heavyPaperAccount(eventCount));
  return () => {
    if (!verifyFundingLedger(ledger, cash, positions, orders, builtInAssets)) throw new Error("The ledger is sound.");
  };
}
