import { expect, test } from "vitest";
import { createOptionsCase, type OptionsCase } from "../options/optionsCase";
import { applyStrategyDefaults } from "../options/paperStrategy";
import { optionStrategies } from "../options/optionStrategies";
import { normalizeOptionsPracticeJournal } from "./optionsPracticeJournal";
import { journalEntry, modelActivity, stressActivity } from "./optionsRuns";
import { normalizeLocalActivities } from "./localActivities";

const members = { id: "1-a", createdAt: "2027-01-04T08:00:00.000Z" };
const fresh = createOptionsCase();
/** Another tab holds a field that is still empty. */
const typing = { ...fresh.payoff, strike: Number.NaN };

test.each(optionStrategies)("%s is kept in the journal with all that went into it", (strategy) => {
  const given: OptionsCase = {
    ...fresh,
    payoff: applyStrategyDefaults(fresh.payoff, strategy),
    model: { ...fresh.model, spot: Number.NaN },
    thesis: "期限内上涨",
    riskBoundary: "最多亏 $500",
  };
  const entry = journalEntry(given, undefined);
  expect(normalizeOptionsPracticeJournal([{ ...entry, ...members }])).toEqual([{ ...entry, ...members }]);
  expect(entry.payoffPerUnit).toBe(100 * (entry.run!.result.view === "payoff" ? entry.run!.result.payoffPerUnit : 0));
});

test("a valuation is kept with what the option was bought for", () => {
  const activity = modelActivity({ ...fresh, payoff: typing, model: { ...fresh.model, marketPrice: 4.2 } }, undefined);
  expect(activity.summary).toBe("Call · S $100 · K $100 · 30 天 · 理论价 $3.5475/股");
  expect(activity.run).toMatchObject({ result: { legs: [{ premium: 4.2 }] } });
  expect(normalizeLocalActivities([{ ...activity, ...members }])[0]?.run).toEqual(activity.run);
});

test("a stress test is kept with its shocks", () => {
  const activity = stressActivity(fresh, undefined);
  expect(activity.summary).toBe("long-call · 1 张 · 价格 ±10% · 经过 7 天 · 波动率变化 5 个百分点");
  expect(normalizeLocalActivities([{ ...activity, ...members }])[0]?.run).toEqual(activity.run);
  expect(activity.run).toMatchObject({ input: { stress: { priceMovePercent: 10 } } });
});
