import { expect, test } from "vitest";
import { dailyCounter } from "./dailyCounter";

test.each([
  ["192.0.2.1", "192.0.2.1", true],
  ["192.0.2.1", "192.0.2.2", false],
  ["2001:db8:1:2::1", "2001:db8:1:2:ffff:0:1:9", true],
  ["2001:db8::1", "2001:db8::ffff:0:0:9", true],
  ["2001:db8::1", "2001:db8:0:1::1", false],
  ["::ffff:192.0.2.1", "::ffff:192.0.2.2", false],
])("%s and %s count as one caller: %s", (one, other, isSame) => {
  const mayAsk = dailyCounter(1);
  const ask = (address: string) =>
    mayAsk(new Request("https://service.test/", { headers: { "x-forwarded-for": address } }));
  expect([ask(one), ask(other)]).toEqual([true, !isSame]);
});
