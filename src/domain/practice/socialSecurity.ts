import { isDayKey } from "../base/instants";
import { lifeTableRates } from "./lifeTable";
import { assertNonNegative } from "./moneyGrowth";

export type SocialSecurityInput = {
  /** Date of birth, `YYYY-MM-DD`. */
  dob: string;
  /** Monthly benefit at full retirement age. */
  pia: number;
  /** Column of the life table: 0 for men, 1 for women. */
  sex: 0 | 1;
  /** `ssa` weighs payments by the chance to be alive, `fixed` pays for certain until `endAge`. */
  mode: "ssa" | "fixed";
  endAge: number;
  discount: number;
};

/** Ages are whole months since the month of birth: 744 is 62 years. `pv` is worth money at the start of age 62. */
export type ClaimOption = { month: number; monthly: number; pv: number };

export type AnnualClaimAmount = { year: number; onward: boolean; amount: number };

export type ClaimEstimate = {
  best: ClaimOption;
  results: ClaimOption[];
  fra: number;
  first: number;
  filingDate: (month: number) => string;
  annual: AnnualClaimAmount[];
};

const age62 = 744;
const age70 = 840;
const age120 = 1440;

/** Compares claiming a US old-age benefit in each month from 62 to 70. */
export function estimateSocialSecurityClaims(social: SocialSecurityInput): ClaimEstimate {
  checkInput(social);
  const [birthYear, birthMonth, birthDay] = social.dob.split("-").map(Number) as [number, number, number];
  // The rules count a birthday on 1 January to the year before.
  const fra = fullRetirementAgeMonths(birthMonth === 1 && birthDay === 1 ? birthYear - 1 : birthYear);
  const first = birthDay > 2 ? age62 + 1 : age62;
  const horizon = social.mode === "fixed" ? Math.round(social.endAge * 12) : age120;
  const payments = expectedPayments(social, horizon);
  const results = Array.from({ length: age70 - first + 1 }, (_, i) => {
    const month = first + i;
    const monthly = adjustedBenefit(month, fra, social.pia);
    return { month, monthly, pv: monthly * payments[month]! };
  });
  const best = results.reduce((highest, option) => (option.pv > highest.pv ? option : highest));
  const birth = birthYear * 12 + birthMonth - 1;
  return {
    best,
    results,
    fra,
    first,
    filingDate: (month) => calendarMonth(birth + month),
    annual: annualAmounts(best.monthly, birth + best.month, birth + horizon - 1),
  };
}

export function fullRetirementAgeMonths(birthYear: number): number {
  return 792 + 2 * Math.min(6, Math.max(0, birthYear - 1954));
}

/** Claiming early costs 5/9 percent for each of 36 months and 5/12 percent before; each month of delay adds 2/3 percent. */
export function adjustedBenefit(claimMonth: number, fraMonths: number, pia: number): number {
  const early = fraMonths - claimMonth;
  if (early <= 0) return pia * (1 - early / 150);
  return pia * (1 - Math.min(36, early) / 180 - Math.max(0, early - 36) / 240);
}

export function formatAgeMonths(months: number): string {
  const rest = months % 12;
  return `${Math.floor(months / 12)} 岁${rest === 0 ? "" : ` ${rest} 个月`}`;
}

function checkInput({ dob, pia, sex, mode, endAge, discount }: SocialSecurityInput): void {
  assertNonNegative([pia, endAge, discount]);
  const valid =
    isDayKey(dob) &&
    dob >= "1943" &&
    dob < "2101" &&
    pia <= 20_000 &&
    (sex === 0 || sex === 1) &&
    (mode === "ssa" || mode === "fixed") &&
    endAge >= 70 &&
    endAge <= 120 &&
    discount <= 20;
  if (!valid) throw new Error("请检查出生日期、福利金额和计算假设");
}

/** For each month of age, how many monthly payments are still to be expected from then on, discounted to age 62. */
function expectedPayments({ sex, mode, discount }: SocialSecurityInput, horizon: number): number[] {
  const monthlyDiscount = Math.log1p(discount / 100) / 12;
  const payments = Array.from({ length: horizon + 1 }, () => 0);
  let alive = 1;
  for (let month = age62; month < horizon; month += 1) {
    const deathRate = mode === "ssa" ? lifeTableRates[Math.floor(month / 12) - 62]![sex] : 0;
    const monthOfYear = (month % 12) + 1;
    payments[month] = alive * (1 - (deathRate * monthOfYear) / 12) * Math.exp(-monthlyDiscount * (month - age62 + 1));
    if (monthOfYear === 12) alive *= 1 - deathRate;
  }
  for (let month = horizon - 1; month >= age62; month -= 1) payments[month]! += payments[month + 1]!;
  return payments;
}

/** What the first six calendar years pay. Months count from year 0. */
function annualAmounts(monthly: number, start: number, end: number): AnnualClaimAmount[] {
  const startYear = Math.floor(start / 12);
  const endYear = Math.floor(end / 12);
  const lastYear = Math.min(startYear + 5, endYear);
  return Array.from({ length: Math.max(0, lastYear - startYear + 1) }, (_, i) => {
    const year = startYear + i;
    const months = Math.min(end, year * 12 + 11) - Math.max(start, year * 12) + 1;
    return { year, onward: year === lastYear && year < endYear, amount: monthly * Math.max(0, months) };
  });
}

function calendarMonth(months: number): string {
  return `${Math.floor(months / 12)}-${String((months % 12) + 1).padStart(2, "0")}`;
}
