/*
 * Sends stubbed and real requests through the wrapper and reads back what the shared recorder
 * noted. The recorder is one object for the whole module, so it's emptied before each test. Its
 * bound identity outlives that, because clearing resets only the list and the count of dropped
 * events.
 */
import { beforeEach, expect, test } from "vitest";
import { recordModuleError, serviceRecorder, withRequestDiagnostics } from "./requestDiagnostics";

const events = () => serviceRecorder.snapshot().events;

beforeEach(() => serviceRecorder.clear());

// The path decides before the kind does, except for tools, whose address is never parsed.
// "submit_learning_event" is sync because it contains "learning_event", while "get_learning_cards"
// matches no pattern and falls back to the learner's default, "service".
test.each([
  ["learner", "https://backend.example/auth/v1/token", "auth"],
  ["learner", "https://backend.example/storage/v1/object/portraits/a", "media"],
  ["learner", "https://backend.example/rest/v1/rpc/submit_learning_event", "sync"],
  ["learner", "https://backend.example/rest/v1/learner_profiles", "sync"],
  ["learner", "https://backend.example/rest/v1/rpc/get_learning_cards", "service"],
  ["cms", "https://backend.example/rest/v1/rpc/get_published_course_catalog", "cms"],
  ["tools", "/api/auth/", "tools"],
] as const)("a %s request to %s belongs to %s", async (kind, address, area) => {
  await withRequestDiagnostics(async () => new Response(), kind)(address);
  expect(events()).toMatchObject([{ area }]);
});

test("answers keep the id that the server gave them", async () => {
  // Both ids are present, so the expected "own" shows which header wins.
  const headers = { "sb-request-id": "gateway", "x-tarnel-request-id": "own" };
  await withRequestDiagnostics(async () => new Response(null, { status: 503, headers }), "learner")("/");
  expect(events()).toMatchObject([{ outcome: "http-error", status: 503, serverRequestId: "own" }]);
});

test.each([
  ["timeout", AbortSignal.timeout(0)],
  ["canceled", AbortSignal.abort()],
  ["network", undefined],
])("a failure reaches the caller, and is noted as %s", async (outcome, signal) => {
  // Nothing listens there.
  const request = withRequestDiagnostics(fetch, "learner")("http://localhost:9/", { signal });
  await expect(request).rejects.toBeInstanceOf(Error);
  expect(events()).toMatchObject([{ outcome }]);
});

test("a part of the application that can't be loaded is noted too", () => {
  recordModuleError();
  expect(events()).toMatchObject([{ area: "ui", outcome: "module-error" }]);
});

test("the list is short, and belongs to one learner", async () => {
  const send = withRequestDiagnostics(async () => new Response(), "learner");
  serviceRecorder.bind("a");
  // With room for 100, the last three of 103 events each push out the oldest one, hence 3 dropped.
  for (let count = 0; count < 103; count += 1) await send("/");
  expect(serviceRecorder.snapshot()).toMatchObject({ events: { length: 100 }, dropped: 3 });
  serviceRecorder.bind("a");
  expect(events()).toHaveLength(100);
  // Begins under "a" and ends under "b". The recorder compares the identity at both moments, so
  // this note is discarded and can't show up in the list of "b".
  const slow = send("/");
  serviceRecorder.bind("b");
  await slow;
  expect(events()).toEqual([]);
});
