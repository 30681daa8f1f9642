import { withinJsonBudget } from "../base/jsonBudget";
import { jsonBytes } from "../base/utf8";

/** Saved results, and entries of the journal: the newest ones that find room, and no more of them than this. */
export const mostRecords = 100;
const recordsBudget = 1_200_000;

/** For whole records, the newest in front. */
export function recordsWithRoom<T>(records: readonly T[]): T[] {
  return withinJsonBudget(records.slice(0, mostRecords), recordsBudget);
}

/** Tells of another record how many of these, the oldest ones, have to go for it. */
export function recordsPushedOut(records: readonly object[]): (make: () => object) => number {
  const sizes = records.map(jsonBytes);
  const taken = sizes.reduce((sum, size) => sum + size, 0);
  return (make) => {
    // None is as large as that, and most learners never get there: tools would make a record for each move of a slider.
    if (sizes.length < mostRecords && taken < recordsBudget / 2) return 0;
    let room = recordsBudget - jsonBytes({ id: "0".repeat(22), ...make(), createdAt: new Date(0).toISOString() });
    const firstOver = sizes.findIndex((size, index) => index === mostRecords - 1 || (room -= size) < 0);
    return firstOver < 0 ? 0 : sizes.length - firstOver;
  };
}
