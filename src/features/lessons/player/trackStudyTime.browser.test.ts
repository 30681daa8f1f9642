/*
 * Runs study sessions against a fake clock and reads back the pending study time they write. A
 * session keeps a single entry whose total grows, so the expected lists hold one number, or none
 * before the first report. Time reaches that entry on a 15-second tick, at a pause or at the end.
 */
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { newUuid } from "../../../domain/base/ids";
import { memoryPhone } from "../../../platform/memoryPhone.testing";
import { replacePhone } from "../../../platform/phone";
import { hear } from "../../../platform/windowEvents";
import { listValidPendingStudyTime, setPendingStudyTimeEpoch } from "../../../state/studyTime/pendingStudyTime";
import { trackStudyTime } from "./trackStudyTime";

// The interval and performance.now must be faked together, since ticks trigger the reports but the
// clock measures their length by performance.now.
beforeEach(() => vi.useFakeTimers({ toFake: ["setInterval", "clearInterval", "performance"] }));
afterEach(() => vi.useRealTimers());

/**
 * Each call uses a new account id, so sessions of different tests don't share a scope. The cleanup
 * may end a session twice: without a running period, the second pause reports nothing.
 */
function study() {
  const scope = { project: "", account: newUuid(), epoch: "now", source: "courses" };
  const end = trackStudyTime(scope, "calls");
  onTestFinished(() => {
    end();
    setPendingStudyTimeEpoch(scope.project, scope.account);
  });
  const reported = () => listValidPendingStudyTime(scope).entries.map(({ event }) => event.milliseconds);
  return { end, reported };
}

function show(visibility: DocumentVisibilityState) {
  vi.spyOn(document, "visibilityState", "get").mockReturnValue(visibility);
  document.dispatchEvent(new Event("visibilitychange"));
}

test("a session counts while the lesson can be seen, reports one total, and tells of each pause after its last report", () => {
  const { end, reported } = study();
  const atPauses: number[][] = [];
  const visit = new AbortController();
  onTestFinished(() => visit.abort());
  hear("tarnel-study-paused", () => atPauses.push(reported()), visit.signal);
  vi.advanceTimersByTime(14_000);
  expect(reported()).toEqual([]);
  vi.advanceTimersByTime(26_000);
  // Ticks came at 15 and 30 seconds; the remaining 10 seconds are reported only when the page is
  // hidden.
  expect(reported()).toEqual([30_000]);
  show("hidden");
  expect(reported()).toEqual([40_000]);
  vi.advanceTimersByTime(600_000);
  show("visible");
  // Only whole milliseconds are reported: 500 of these 500.6 join the 40,000.
  vi.advanceTimersByTime(500.6);
  end();
  vi.advanceTimersByTime(60_000);
  expect(reported()).toEqual([40_500]);
  expect(atPauses).toEqual([[40_000], [40_500]]);
});

test("an app in the background doesn't count", () => {
  const phone = memoryPhone();
  // Has to come before study(), because the clock looks up the phone once, when it starts.
  replacePhone(phone);
  onTestFinished(() => replacePhone(undefined));
  const { reported } = study();
  vi.advanceTimersByTime(5000);
  phone.setActive(false);
  vi.advanceTimersByTime(60_000);
  expect(reported()).toEqual([5000]);
  phone.setActive(true);
  // Ends 75 seconds after the start, exactly on a tick, so the 10 new seconds are already
  // reported.
  vi.advanceTimersByTime(10_000);
  expect(reported()).toEqual([15_000]);
});

test("a night over an open lesson isn't study", () => {
  const { end, reported } = study();
  vi.advanceTimersByTime(15_000);
  const evening = performance.now();
  // Advancing the timers by eight hours would tick every 15 seconds and count it all. Moving only
  // performance.now makes one gap above the 60-second limit, which is dropped; the 5 seconds after
  // it still count.
  const clock = vi.spyOn(performance, "now").mockReturnValue(evening + 8 * 3_600_000);
  vi.advanceTimersByTime(15_000);
  clock.mockReturnValue(evening + 8 * 3_600_000 + 5000);
  end();
  clock.mockRestore();
  expect(reported()).toEqual([20_000]);
});
