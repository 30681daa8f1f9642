/*
 * Checks which quote evidence is accepted, both on its own and for an order placed at a given
 * time. The cases start from one valid sample and damage it, by hand or at random.
 */
import * as fc from "fast-check";
import { expect, test } from "vitest";
import { damaged } from "../base/damaged.testing";
import { evidenceForOrder, validateQuoteEvidence } from "./quoteEvidence";

const evidence = {
  provider: "publisher/stocks",
  sourceUrl: "https://data.example/stocks",
  quotedAt: "2026-11-27",
  retrievedAt: "2026-11-28T01:00:00.000Z",
};

test("evidence comes out without foreign members", () =>
  expect(validateQuoteEvidence({ ...evidence, price: 1 })).toEqual(evidence));

// Each change spoils one member of the valid sample. The late quote is six minutes past its
// retrieval, one more than the clock tolerance.
test.each([
  ["no provider", { provider: " " }],
  ["a provider over two lines", { provider: "a\nb" }],
  ["an unencrypted source", { sourceUrl: "http://data.example/stocks" }],
  ["a source with a query", { sourceUrl: "https://data.example/stocks?key=1" }],
  ["a date that the calendar lacks", { quotedAt: "2026-02-30" }],
  ["an instant in another zone", { quotedAt: "2026-11-27T01:00:00+08:00" }],
  ["a retrieval without its time", { retrievedAt: "2026-11-28" }],
  ["a quote from after its retrieval", { quotedAt: "2026-11-28T01:06:00Z" }],
  ["a missing member", { retrievedAt: undefined }],
])("%s is no evidence", (_, change) => expect(validateQuoteEvidence({ ...evidence, ...change })).toBeUndefined());

test("an order can't rest on a quote from its future", () => {
  // Retrieval at 01:00 suits an order at 00:55, as the tolerance includes its limit, but not one
  // at 00:54.
  const retrieved = Date.parse(evidence.retrievedAt);
  expect(evidenceForOrder(evidence, retrieved - 5 * 60_000)).toEqual(evidence);
  expect(evidenceForOrder(evidence, retrieved - 6 * 60_000)).toBeUndefined();
});

test("damaged evidence comes out clean or not at all", () =>
  fc.assert(
    fc.property(fc.oneof(damaged(evidence), fc.anything()), (value) => {
      // Compared by structure, so a clean copy of the value counts too.
      expect([undefined, value]).toContainEqual(validateQuoteEvidence(value));
    }),
  ));
