import { expect, test } from "vitest";
import { withinJsonBudget } from "./jsonBudget";

test("the first entry over the budget ends the list, smaller ones behind it included", () => {
  // "é" takes four bytes with its quotes, "e" three.
  expect(withinJsonBudget(["é", "é", "e"], 8)).toEqual(["é", "é"]);
  expect(withinJsonBudget(["é", "é", "e"], 7)).toEqual(["é"]);
  expect(withinJsonBudget(["é", "é", "e"], 11)).toEqual(["é", "é", "e"]);
});
