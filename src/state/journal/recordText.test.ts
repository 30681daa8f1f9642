import { expect, test } from "vitest";
import { heavyLearnerDocument } from "../../domain/learner/heavyLearnerDocument.testing";
import { recordText } from "./recordText";

test("a text put together from known parts is the one that the whole record has", () => {
  const { document, next } = heavyLearnerDocument(0.01);
  const changes = [
    {},
    { displayName: "“小林”\n", profilePortrait: undefined, orders: [undefined] },
    { quizAttempts: { ...document.quizAttempts, [next.id]: undefined, ['"']: { "": [] } } },
  ];
  for (const change of changes) {
    const record = { ...document, ...change };
    expect(recordText(record)).toBe(JSON.stringify(record));
  }
});

test("a long text is written in ASCII alone, and says the same", () => {
  const record = { 名字: "“小林” 😀 \ud800", notes: { 期权: ["é".repeat(1_000_000)] } };
  const text = recordText(record);
  expect(text).toMatch(/^[\0-\x7F]*$/);
  expect(JSON.parse(text)).toEqual(record);
});
