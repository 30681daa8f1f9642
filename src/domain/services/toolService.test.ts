import { assert, property } from "fast-check";
import { expect, test } from "vitest";
import { damaged } from "../base/damaged.testing";
import {
  validateToolServiceCapabilities,
  validateToolServiceRequest,
  validateToolServiceResult,
  validateToolServiceTask,
} from "./toolService";

const source = { lessonId: "l1", title: "期权", heading: "权利金", excerpt: "买方付权利金。" };
const question = { kind: "coach" as const, question: "什么是权利金？", sources: [source] };
const picture = { kind: "vision" as const, image: { mimeType: "image/png" as const, base64: "AAA=" }, context: "" };
const origin = { model: "m1", generatedAt: "2026-01-02T03:04:05Z" };
const answer = { kind: "coach", answer: "买方付的价钱。", evidence: "supported", citations: ["l1"], ...origin };
const closes = [1, 2, 3, 4, 5].map((close) => ({ close }));
const dataset = {
  version: 1,
  id: "d1",
  format: "close",
  symbol: "EDU",
  currency: "USD",
  timeframe: "sequence",
  source: "manual",
  sourceLabel: "手动输入",
  importedAt: "2026-01-02",
  asOf: null,
  delayMinutes: null,
  bars: closes,
};
const reading = { kind: "vision", observations: ["上行"], uncertainties: [], dataset, ...origin };
const task = {
  version: 1,
  id: "t1",
  kind: "coach",
  status: "queued",
  createdAt: "2026-01-02",
  updatedAt: "2026-01-02",
};

test("capabilities of another service version are refused", () => {
  const capabilities = { market: "paused", coach: "available", vision: "not_configured" };
  const reply = { version: 1, capabilities, storage: "ephemeral", requestLimit: 1000 };
  expect(validateToolServiceCapabilities(reply)).toEqual(reply);
  for (const other of [
    { requestLimit: 0 },
    { requestLimit: 1001 },
    { storage: "permanent" },
    { capabilities: { ...capabilities, market: "available" } },
  ])
    expect(validateToolServiceCapabilities({ ...reply, ...other })).toBeUndefined();
});

test("a question sends each lesson once and nothing else of it", () => {
  const again = { ...source, heading: "到期日" };
  const request = validateToolServiceRequest({ ...question, sources: [{ ...source, note: "private" }, again] });
  expect(request).toEqual(question);
  for (const bad of [
    { sources: [] },
    { question: " " },
    { question: "长".repeat(161) },
    { sources: [source, source, source, source] },
  ])
    expect(validateToolServiceRequest({ ...question, ...bad })).toBeUndefined();
});

test.each([
  ["AAAA", true],
  ["AA==", true],
  ["AAA", false],
  ["A===", false],
  ["AA_-", false],
  ["", false],
])("the picture data %j passes: %s", (base64, passes) => {
  const request = { ...picture, image: { ...picture.image, base64 } };
  expect(validateToolServiceRequest(request) !== undefined).toBe(passes);
});

test("a result must answer its request", () => {
  expect(validateToolServiceResult(answer, question)).toEqual(answer);
  expect(validateToolServiceResult({ ...answer, citations: ["l2"] })).toBeDefined();
  expect(validateToolServiceResult({ ...answer, citations: ["l2"] }, question)).toBeUndefined();
  expect(validateToolServiceResult({ ...answer, citations: [] }, question)).toBeUndefined();
  expect(validateToolServiceResult({ ...answer, citations: [], evidence: "insufficient" }, question)).toBeDefined();
  expect(validateToolServiceResult(answer, picture)).toBeUndefined();
  expect(validateToolServiceResult(reading, question)).toBeUndefined();
});

test("prices read off a picture are labelled as such, and bad ones spoil the result", () => {
  expect(validateToolServiceResult(reading, picture)).toMatchObject({
    dataset: { source: "service", sourceLabel: "图片识别数据 · 待人工核验", bars: closes },
  });
  const fourPrices = { ...reading, dataset: { ...dataset, bars: closes.slice(1) } };
  expect(validateToolServiceResult(fourPrices, picture)).toBeUndefined();
});

test.each([
  ["a waiting task", task, task],
  [
    "a finished one",
    { ...task, status: "succeeded", result: answer },
    { ...task, status: "succeeded", result: answer },
  ],
  ["a finished one without a result", { ...task, status: "succeeded" }, undefined],
  ["a result of the other kind", { ...task, status: "succeeded", result: reading }, undefined],
  ["a failure without a reason", { ...task, status: "failed" }, undefined],
  [
    "a failure",
    { ...task, status: "failed", error: { code: "X", message: "忙" }, result: {} },
    { ...task, status: "failed", error: { code: "X", message: "忙" } },
  ],
  [
    "a stray error",
    { ...task, status: "running", error: { code: "X", message: "忙" } },
    { ...task, status: "running" },
  ],
])("%s", (_, reply, read) => expect(validateToolServiceTask(reply)).toEqual(read));

test("a damaged reply is refused or cleaned, never an error", () => {
  assert(
    property(damaged({ ...task, kind: "vision", status: "succeeded", result: reading }), (reply) => {
      const clean = validateToolServiceTask(reply);
      expect(validateToolServiceTask(clean)).toEqual(clean);
    }),
  );
});
