import { expect, test } from "vitest";
import { dollarChange, dollars, modelDollars, shortDollars } from "./dollarTexts";

test.each([
  [modelDollars(-1250), "−$1,250.00"],
  [modelDollars(-0.0609, 4), "−$0.0609"],
  [dollars(-0.004), "$0.00"],
  [dollars(0.004, 6), "$0.004"],
  [dollars(-3.17), "−$3.17"],
  [dollarChange(6.96), "+$6.96"],
  [dollarChange(0.004), "$0.00"],
  [shortDollars(-1234), "−$1.2K"],
])("%s reads %s", (text, expected) => expect(text).toBe(expected));
