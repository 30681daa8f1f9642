import { modelDollars } from "../options/dollarTexts";
import { evaluateOptionModel } from "../options/optionModel";
import { type OptionsCase, storableOptionsCase } from "../options/optionsCase";
import { paperStrategySummary } from "../options/paperStrategy";
import { strategyLegs } from "../options/optionStrategies";
import { breakevenText, maxLossAndGain, payoffPerUnitAtExpiry } from "../options/payoff";
import { stressTest } from "../options/portfolioValuation";
import type { CourseToolContext } from "./courseTools";
import type { OptionsPracticeRecord } from "./optionsPracticeJournal";
import type { NewLocalActivity } from "./localActivities";
import type { OptionsRun } from "./practiceRun";
import { createRunHeader } from "./runHeader";

type NewJournalEntry = Omit<OptionsPracticeRecord, "id" | "createdAt">;

/** Runs carry the goal of the lesson that they were made for. */
type Teaching = CourseToolContext | undefined;

/** The paper strategy at expiry. */
export function payoffRun(given: OptionsCase, teaching: Teaching): OptionsRun {
  const { payoff } = given;
  return {
    ...runOf(given, "local-v2", teaching),
    result: {
      view: "payoff",
      payoffPerUnit: payoffPerUnitAtExpiry(payoff),
      breakeven: breakevenText(payoff),
      ...maxLossAndGain(payoff),
      legs: strategyLegs(payoff),
    },
  };
}

/** The paper strategy with the learner's reasons for it. */
export function journalEntry(given: OptionsCase, teaching: Teaching): NewJournalEntry {
  const { payoff, quantity, thesis, riskBoundary, marketNotes } = given;
  const { strategy, underlyingPrice, expirationPrice } = payoff;
  return {
    run: payoffRun(given, teaching),
    strategy,
    contractSummary: paperStrategySummary(payoff),
    underlyingPrice,
    expirationPrice,
    quantity,
    payoffPerUnit: payoffPerUnitAtExpiry(payoff) * given.multiplier,
    thesis,
    riskBoundary,
    marketNotes,
  };
}

/** One option before expiry, with what it was bought for as its premium, if the learner knows it. */
export function modelActivity(given: OptionsCase, teaching: Teaching): NewLocalActivity {
  const { option, spot, strike, daysToExpiry, marketPrice } = given.model;
  const model = evaluateOptionModel(given.model);
  const isCall = option === "c";
  const price = modelDollars(model.price, 4);
  return {
    kind: "options",
    title: "期权模型估值",
    summary: `${isCall ? "Call" : "Put"} · S $${spot} · K $${strike} · ${daysToExpiry} 天 · 理论价 ${price}/股`,
    run: {
      ...runOf(given, "local-v1", teaching),
      result: {
        view: "model",
        model,
        legs: [{ right: isCall ? "call" : "put", side: "buy", strike, premium: marketPrice ?? model.price }],
      },
    },
  };
}

/** The paper strategy under the learner's shocks. */
export function stressActivity(given: OptionsCase, teaching: Teaching): NewLocalActivity {
  const { settings, base, rows } = stressTest(given);
  const { priceMovePercent, elapsedDays, volatilityShift } = settings;
  const shift = String(volatilityShift).replace("-", "−");
  return {
    kind: "options",
    title: "期权联合压力测试",
    summary: `${given.payoff.strategy} · ${given.quantity} 张 · 价格 ±${priceMovePercent}% · 经过 ${elapsedDays} 天 · 波动率变化 ${shift} 个百分点`,
    run: {
      ...runOf({ ...given, stress: settings }, "local-v2", teaching),
      result: { view: "stress", stress: { base, rows }, legs: base.legs },
    },
  };
}

function runOf(given: OptionsCase, version: "local-v1" | "local-v2", teaching: Teaching) {
  return {
    ...createRunHeader(given.caseId, "manual", version),
    ...(teaching && { teaching }),
    kind: "options",
    // Of the parts that this run isn't about, whatever is typed so far.
    input: storableOptionsCase(given),
  } as const;
}
