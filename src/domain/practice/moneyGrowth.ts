export type GrowthPoint = { year: number; balance: number; principal: number };
export type GrowthProjection = GrowthPoint & { interest: number; points: GrowthPoint[] };
export type SavingsPlan = {
  payment: number;
  balance: number;
  principal: number;
  interest: number;
  /** False when no time is left to reach the goal. */
  possible: boolean;
};

export function assertNonNegative(values: readonly number[]): void {
  if (!values.every((value) => Number.isFinite(value) && value >= 0)) throw new Error("请输入有效的非负数");
}

/** Interest comes first each month, then the month's contribution. Rates are percent a year. */
export function computeCompoundGrowth(initial: number, monthly: number, rate: number, years: number): GrowthProjection {
  const months = termInMonths(initial, monthly, rate, years);
  const points: GrowthPoint[] = [{ year: 0, balance: initial, principal: initial }];
  let balance = initial;
  for (let month = 1; month <= months; month += 1) {
    const principal = initial + monthly * month;
    // Adding up would leave a trace of interest where there is none.
    balance = rate === 0 ? principal : balance * (1 + rate / 1200) + monthly;
    if (month % 12 === 0 || month === months) points.push({ year: month / 12, balance, principal });
  }
  const last = points.at(-1)!;
  return { ...last, interest: last.balance - last.principal, points };
}

/** The monthly contribution that turns the initial amount into the goal. */
export function computeSavingsGoal(initial: number, goal: number, rate: number, years: number): SavingsPlan {
  const months = termInMonths(initial, goal, rate, years);
  const monthlyRate = rate / 1200;
  // Small rates would lose their digits in (1 + rate) ** months - 1.
  const growth = Math.expm1(months * Math.log1p(monthlyRate));
  const endValueOfPayments = monthlyRate === 0 ? months : growth / monthlyRate;
  const payment = months === 0 ? 0 : Math.max(0, (goal - initial * (1 + growth)) / endValueOfPayments);
  const balance = initial * (1 + growth) + payment * endValueOfPayments;
  const principal = initial + payment * months;
  return { payment, balance, principal, interest: balance - principal, possible: months > 0 || initial >= goal };
}

export function retirementProjection(
  initial: number,
  monthly: number,
  rate: number,
  age: number,
  retirement: number,
): GrowthProjection {
  assertNonNegative([age, retirement]);
  if (age > 100 || retirement > 100) throw new Error("年龄范围为 0–100 岁");
  if (retirement < age) throw new Error("目标退休年龄不能小于当前年龄");
  return computeCompoundGrowth(initial, monthly, rate, retirement - age);
}

function termInMonths(initial: number, amount: number, rate: number, years: number): number {
  assertNonNegative([initial, amount, rate, years]);
  if (years > 100 || rate > 100 || initial > 1e12 || amount > 1e12) throw new Error("输入超出计算范围");
  return Math.round(years * 12);
}
