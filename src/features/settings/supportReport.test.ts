import { expect, test } from "vitest";
import type { RequestDiagnosticEvent } from "../../cloud/requestDiagnostics";
import { createLearningSyncRecord } from "../../domain/sync/learningSyncRecord";
import { keepsFailing, writeSupportReport } from "./supportReport";

const eventsOf = (outcomes: string) =>
  outcomes.split(" ").map((outcome) => ({ id: "", area: "sync", outcome, durationMs: 1 }) as RequestDiagnosticEvent);

test.each([
  ["ok ok network http-error timeout", true],
  ["ok network http-error canceled timeout", true],
  ["ok network timeout canceled canceled", false],
  ["network network network ok ok", false],
  ["network network", false],
])("after %s a learner is warned: %s", (outcomes, warned) => {
  expect(keepsFailing(eventsOf(outcomes))).toBe(warned);
});

test("a support report counts what waits, and tells nothing about the learner", () => {
  const at = "2027-01-05T10:00:00.000Z";
  const problem = { kind: "network", message: "林小溪的课节", at } as const;
  const journal = { ...createLearningSyncRecord("learner-key"), problems: { "basics/day-1": problem } };
  const sync = { enabled: true, ready: true, working: false, journal };
  const report = writeSupportReport({ events: eventsOf("ok"), dropped: 2 }, sync, Date.parse(at));
  expect(JSON.parse(report)).toMatchObject({
    format: "tarnel-support-diagnostics",
    exportedAt: at,
    network: { events: [{ outcome: "ok" }], dropped: 2 },
    sync: { pending: 0, conflicts: 1, paused: false, lastSuccessAt: null },
  });
  expect(report).not.toMatch(/林小溪|learner-key|basics/);
});
