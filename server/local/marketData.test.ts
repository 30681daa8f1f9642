import { expect, test } from "vitest";
import { marketData } from "./marketData";

test.each([
  ["/", 200, "text/html; charset=utf-8"],
  ["/status", 200, "text/html; charset=utf-8"],
  ["/crypto-quotes.json", 200, "application/json"],
  ["/constructor", 404, "text/plain;charset=UTF-8"],
])("%s", async (path, status, type) => {
  const response = await marketData.answer(new Request(`http://localhost${path}`));
  expect([response.status, response.headers.get("content-type")]).toEqual([status, type]);
});
