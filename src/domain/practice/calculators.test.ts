/*
 * Checks the calculators at three levels: the growth and benefit formulas, the validation of
 * inputs, and the result that gets saved. Money is compared after rounding to cents, except where
 * an exact zero or a simple division is expected. The later tests override fields of
 * defaultCalculatorInput, so they depend on its values. Ages in the benefit tests are counted in
 * months, 840 being 70 years.
 */
import { expect, test } from "vitest";
import {
  buildCalculatorResult,
  type CalculatorInput,
  defaultCalculatorInput,
  validateCalculatorInput,
} from "./calculators";
import { computeCompoundGrowth, computeSavingsGoal, retirementProjection } from "./moneyGrowth";
import { estimateSocialSecurityClaims, formatAgeMonths, type SocialSecurityInput } from "./socialSecurity";

const cents = (amounts: readonly number[]) => amounts.map((amount) => amount.toFixed(2));
const social = defaultCalculatorInput.social;

test("monthly contributions grow with interest", () => {
  // Principal is what was paid in: 10,000 + 120 * 200 = 34,000. The rest of the balance is
  // interest.
  const { balance, principal, interest, points } = computeCompoundGrowth(10_000, 200, 7, 10);
  expect(cents([balance, principal, interest])).toEqual(["54713.58", "34000.00", "20713.58"]);
  expect(points.map(({ year }) => year)).toEqual([0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10]);
  expect(computeCompoundGrowth(10_000, 200, 7, 10.5).year).toBe(10.5);
  // 0.04 years are 0.48 months, which round to none, so nothing is paid in and only the starting
  // point remains.
  expect(computeCompoundGrowth(10_000, 200, 7, 0.04)).toMatchObject({ balance: 10_000, points: [{ year: 0 }] });
  // Adding up 1200 payments of 33.33 leaves rounding errors, which mustn't appear as interest.
  expect(computeCompoundGrowth(0.1, 33.33, 0, 100).interest).toBe(0);
});

test("a savings goal has its monthly price", () => {
  const { payment, balance, principal } = computeSavingsGoal(10_000, 25_000, 7, 10);
  // The payment keeps its full precision: 120 times the rounded 28.33 would give a principal of
  // 13,399.60 instead.
  expect(cents([payment, balance, principal])).toEqual(["28.33", "25000.00", "13399.53"]);
  // Without interest the gap is simply divided: 15,000 / 120 = 125.
  expect(computeSavingsGoal(10_000, 25_000, 0, 10).payment).toBe(125);
  expect(computeSavingsGoal(25_000, 25_000, 7, 10).payment).toBe(0);
  // So small a rate vanishes in 1 + rate.
  expect(computeSavingsGoal(0, 1200, 1e-13, 1).payment).toBeCloseTo(100, 9);
  // With no months to pay in, the payment is 0 and the flag tells this apart from a goal already
  // met.
  expect(computeSavingsGoal(0, 25_000, 7, 0)).toMatchObject({ payment: 0, possible: false });
});

test("saving for retirement runs until the target age", () => {
  // 35 years of 200 a month add 84,000 to the first 10,000. The curve has 36 points because it
  // includes the start.
  const { balance, principal, points } = retirementProjection(10_000, 200, 7, 30, 65);
  expect(cents([balance, principal])).toEqual(["475272.44", "94000.00"]);
  expect(points).toHaveLength(36);
  expect(retirementProjection(10_000, 200, 7, 30, 30).points).toHaveLength(1);
});

test("claiming a benefit is weighed month by month", () => {
  const { best, results, fra, first, filingDate, annual } = estimateSocialSecurityClaims(social);
  // The claim months run from 745 to 840 with both ends included, which makes 96. Month 790 is 65
  // years and 10 months after June 1965, hence April 2031.
  expect({ fra, first, options: results.length, month: best.month, filed: filingDate(best.month) }).toEqual({
    fra: 804,
    first: 745,
    options: 96,
    month: 790,
    filed: "2031-04",
  });
  expect(cents([best.monthly, best.pv])).toEqual(["1844.44", "266439.91"]);
  // The first year holds only April to December, 9 * 1844.44 = 16,600. The last row stands for the
  // years from 2036 on.
  expect(annual.map(({ year, onward, amount }) => [year, onward, amount.toFixed(2)])).toEqual([
    [2031, false, "16600.00"],
    [2032, false, "22133.33"],
    [2033, false, "22133.33"],
    [2034, false, "22133.33"],
    [2035, false, "22133.33"],
    [2036, true, "22133.33"],
  ]);
});

// With no benefit all months are worth the same, and the earliest wins. Social Security counts a
// birthday on 1 January towards the year before, so full retirement age is 802 months here, as for
// 1959.
test.each<[string, Partial<SocialSecurityInput>, { month: number; filed: string; first: number; fra: number }]>([
  ["a woman", { sex: 1 }, { month: 824, filed: "2034-02", first: 745, fra: 804 }],
  ["a certain lifespan", { mode: "fixed" }, { month: 840, filed: "2035-06", first: 745, fra: 804 }],
  ["no benefit", { pia: 0 }, { month: 745, filed: "2027-07", first: 745, fra: 804 }],
  ["a birthday on 1 January", { dob: "1960-01-01", pia: 0 }, { month: 744, filed: "2022-01", first: 744, fra: 802 }],
])("the best month for %s", (_, change, expected) => {
  const { best, filingDate, first, fra } = estimateSocialSecurityClaims({ ...social, ...change });
  expect({ month: best.month, filed: filingDate(best.month), first, fra }).toEqual(expected);
});

test("payments that end at 70 leave nothing for who claims then", () =>
  expect(estimateSocialSecurityClaims({ ...social, mode: "fixed", endAge: 70 }).results.at(-1)!.pv).toBe(0));

const badClaim = "请检查出生日期、福利金额和计算假设";

// The row with both a wrong age and a negative amount expects the message about age, so the order
// of the checks matters.
test.each<[Partial<Omit<CalculatorInput, "social">> & { social?: Partial<SocialSecurityInput> }, string]>([
  [{ initial: Number.NaN }, "请输入有效的非负数"],
  [{ calculatorKind: "savings", goal: 1e12 + 1 }, "输入超出计算范围"],
  [{ calculatorKind: "retirement", age: 101, initial: -1 }, "年龄范围为 0–100 岁"],
  [{ calculatorKind: "retirement", age: 65, retirement: 30 }, "目标退休年龄不能小于当前年龄"],
  [{ calculatorKind: "social-security", social: { dob: "2023-02-30" } }, badClaim],
  [{ calculatorKind: "social-security", social: { dob: "1942-12-31" } }, badClaim],
  [{ calculatorKind: "social-security", social: { dob: "65-06-15" } }, badClaim],
  [{ calculatorKind: "social-security", social: { discount: 20.5 } }, badClaim],
  [{ calculatorKind: "social-security", social: { endAge: 50 } }, badClaim],
])("%o is refused in words, and as a stored input", (change, message) => {
  // Social is merged on its own, because spreading the change alone would replace the whole object
  // with its one field.
  const input = { ...defaultCalculatorInput, ...change, social: { ...social, ...change.social } };
  expect(() => buildCalculatorResult(input)).toThrow(message);
  expect(validateCalculatorInput(input)).toBeUndefined();
});

test("a stored input is copied whole, and only its own calculator is asked", () => {
  // This birth date would be refused by the benefit calculator, but another one is selected, so it
  // passes.
  const stored = { ...defaultCalculatorInput, note: 1, social: { dob: "soon" } };
  const copy = validateCalculatorInput(stored);
  expect(copy).toEqual(stored);
  expect(copy?.social).not.toBe(stored.social);
  expect(validateCalculatorInput({ ...stored, social: { dob: "1965-06-15 " } })).toBeUndefined();
  // Even for a calculator that doesn't use it, the birth date has to be a string.
  expect(validateCalculatorInput({ ...stored, social: { dob: 1965 } })).toBeUndefined();
});

test("results are saved in words, figures and a curve", () => {
  // The merge is shallow, so a change to social has to bring all its fields.
  const result = (change: Partial<CalculatorInput>) => buildCalculatorResult({ ...defaultCalculatorInput, ...change });
  expect(result({ monthly: 0, rate: 0 })).toMatchObject({
    summary: "按月复利、月末投入；预计名义余额 10000 USD；不含通胀、税费。",
    curve: { length: 11 },
  });
  // With zero years there's no curve, and the summary says that the goal can't be reached.
  expect(result({ calculatorKind: "savings", years: 0 })).toEqual({
    summary: "按月复利、月末投入；预计名义余额 10000 USD；零期限不足目标，目标不可达。",
    metrics: [
      { label: "预计余额", value: 10_000, unit: "USD" },
      { label: "本金", value: 10_000, unit: "USD" },
      { label: "利息", value: 0, unit: "USD" },
      { label: "每月需存入", value: 0, unit: "USD/月" },
    ],
    curve: [],
  });
  expect(result({ calculatorKind: "social-security", social: { ...social, mode: "fixed" } })).toMatchObject({
    summary: "美国社保参考估算；最高现值领取年龄 840 月龄；名义月福利 2480 USD。",
    curve: { length: 96 },
  });
});

test("ages in months read as people say them", () => {
  expect([744, 745, 790].map(formatAgeMonths)).toEqual(["62 岁", "62 岁 1 个月", "65 岁 10 个月"]);
});
