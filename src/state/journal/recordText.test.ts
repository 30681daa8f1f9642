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
