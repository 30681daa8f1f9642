import { settleGrowth } from "../domain/learner/growthFields";
import { heavyLearnerDocument } from "../domain/learner/heavyLearnerDocument.testing";
import { createDefaultLearnerState, type LearnerStateDocument } from "../domain/learner/learnerDocument";
import { placePaperOrder } from "../domain/learner/operations/paperTrading";
import { heavyGrowthLedger } from "../domain/growth/heavyGrowthLedger.testing";

/** A diligent learner's record: 300 completed lessons, 1,000 orders, 5,000 study sessions and a megabyte of tool history. */
export function heavyRecord() {
  const { document: years, lessons, next, now } = heavyLearnerDocument();
  const traded = Array.from({ length: 1_000 }).reduce<LearnerStateDocument>(
    (document, _, index) =>
      placePaperOrder(document, index % 2 === 0 ? "buy" : "sell", "AAPL", 1, 180, now + 1, undefined, now),
    createDefaultLearnerState(now),
  );
  const { paperAccount, paperCash, positions, orders } = traded;
  const notes = "先想好最多能亏多少，再看能赚多少。".repeat(70).slice(0, 1_150);
  const position = { strategy: "collar", contractSummary: "", underlyingPrice: 100, expirationPrice: 110 } as const;
  const record = { ...position, quantity: 1, payoffPerUnit: 0, thesis: notes, riskBoundary: notes, marketNotes: notes };
  const optionsPracticeJournal = Array.from({ length: 100 }, (_, index) => ({
    ...record,
    id: `record-${index}`,
    createdAt: new Date(now).toISOString(),
  }));
  const growthLedger = heavyGrowthLedger(2_000);
  const document = { ...years, paperAccount, paperCash, positions, orders, optionsPracticeJournal, growthLedger };
  return { document: settleGrowth(years, document, now), lessons, next, now };
}
