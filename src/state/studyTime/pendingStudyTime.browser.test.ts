import { expect, onTestFinished, test, vi } from "vitest";
import { newUuid } from "../../domain/base/ids";
import { fillLocalStorage, openOtherPage } from "../sideStores/browserPages.testing";
import {
  dismissPendingStudyTime,
  hasWindowOnlyStudyTime,
  isPendingStudyTimeLive,
  listPendingStudyTime,
  listValidPendingStudyTime,
  removePendingStudyTimeEntry,
  setPendingStudyTimeEpoch,
  subscribePendingStudyTime,
  writePendingStudyTime,
} from "./pendingStudyTime";

/** A learner whom no other test knows. */
function newScope() {
  const scope = { project: "https://learn.example", account: `learner:${newUuid()}`, epoch: "now", source: "courses" };
  onTestFinished(() => void setPendingStudyTimeEpoch(scope.project, scope.account));
  const prefix = `tarnel-study-time-v1:https%3A%2F%2Flearn.example:${encodeURIComponent(scope.account)}:`;
  return { scope, prefix, pending: `${prefix}pending:now:courses:` };
}

const keysFrom = (prefix: string) => Object.keys(localStorage).filter((key) => key.startsWith(prefix));
const totals = (scope: Parameters<typeof listPendingStudyTime>[0]) =>
  listPendingStudyTime(scope).entries.map(({ event }) => event?.milliseconds);

test("a session waits with its newest total, until exactly that one was counted", () => {
  const { scope, pending } = newScope();
  const session = newUuid();
  writePendingStudyTime(scope, session, "calls", 15_000);
  const [first] = listValidPendingStudyTime(scope).entries;
  writePendingStudyTime(scope, session, "calls", 30_000);
  const [second] = listValidPendingStudyTime(scope).entries;
  expect(keysFrom(pending)).toEqual([`${pending}${session}:${second!.event.edit}`]);
  expect(isPendingStudyTimeLive(scope, first!.key, first!.raw)).toBe(false);

  removePendingStudyTimeEntry(first!);
  expect(totals(scope)).toEqual([30_000]);
  removePendingStudyTimeEntry(second!);
  expect(totals(scope)).toEqual([]);
  expect(() => writePendingStudyTime(scope, session, "calls", -1)).toThrow("学习时长事件无效。");
});

test("damaged texts are shown last and never counted; dismissed ones come back only when they change", () => {
  const { scope, pending } = newScope();
  writePendingStudyTime(scope, newUuid(), "calls", 1000);
  const [whole] = listValidPendingStudyTime(scope).entries;
  const { event, raw } = whole!;
  const damaged = {
    [`${pending}${event.session}:${newUuid()}`]: raw,
    [`${pending}${event.session}:x`]: "{",
    [`${pending}long`]: JSON.stringify({ ...event, more: "x".repeat(20_000) }),
    [`${pending}moved`]: JSON.stringify({ ...event, source: "elsewhere" }),
  };
  for (const [key, text] of Object.entries(damaged)) localStorage.setItem(key, text);
  expect(totals(scope)).toEqual([1000, undefined, undefined, undefined, undefined]);
  expect(listValidPendingStudyTime(scope)).toMatchObject({ entries: [{ raw }], damaged: true });

  for (const [key, text] of Object.entries(damaged)) {
    expect(dismissPendingStudyTime(scope, key, "other text")).toBe(false);
    expect(dismissPendingStudyTime(scope, key, text)).toBe(true);
    expect(localStorage.getItem(key)).toBe(text);
  }
  expect(dismissPendingStudyTime(scope, whole!.key, raw)).toBe(true);
  expect(listValidPendingStudyTime(scope)).toEqual({ entries: [], failed: false, damaged: false });
  localStorage.setItem(`${pending}moved`, "changed");
  expect(listPendingStudyTime(scope).entries).toMatchObject([{ raw: "changed" }]);
});

test("when local storage is full, time waits in the page and moves there once it can", () => {
  const { scope, pending } = newScope();
  const session = newUuid();
  writePendingStudyTime(scope, newUuid(), "calls", 1);
  const free = fillLocalStorage();
  const heard = vi.fn<() => void>();
  onTestFinished(subscribePendingStudyTime(heard));
  expect(writePendingStudyTime(scope, session, "puts", 15_000)).toBe(true);
  expect(heard).toHaveBeenCalledOnce();
  expect(hasWindowOnlyStudyTime()).toBe(true);
  expect(listPendingStudyTime(scope).entries).toMatchObject([{ temporary: true, event: { session } }, {}]);

  free();
  writePendingStudyTime(scope, session, "puts", 30_000);
  expect(hasWindowOnlyStudyTime()).toBe(false);
  expect(keysFrom(pending)).toHaveLength(2);
  expect(totals(scope)).toEqual([30_000, 1]);
});

test("an account has room for 2,000 sessions, dismissed texts aside", () => {
  const { scope, prefix, pending } = newScope();
  const session = newUuid();
  writePendingStudyTime(scope, session, "calls", 1);
  for (let index = 1; index < 2000; index += 1) localStorage.setItem(`${prefix}pending:then:courses:${index}`, "");
  writePendingStudyTime(scope, session, "calls", 2);
  expect(hasWindowOnlyStudyTime()).toBe(false);
  localStorage.setItem(`${pending}damaged`, "{");
  dismissPendingStudyTime(scope, `${pending}damaged`, "{");
  writePendingStudyTime(scope, newUuid(), "calls", 3);
  expect(hasWindowOnlyStudyTime()).toBe(true);
  localStorage.removeItem(`${prefix}pending:then:courses:1`);
  writePendingStudyTime(scope, newUuid(), "calls", 4);
  expect(keysFrom(pending)).toHaveLength(3);
});

test("a new epoch ends what waits for others, and the end of an account is final, in every page", async () => {
  const { scope, prefix, pending } = newScope();
  const next = { ...scope, epoch: "next" };
  const other = await openOtherPage<typeof import("./pendingStudyTime")>(
    new URL("pendingStudyTime.ts", import.meta.url).href,
  );
  const free = fillLocalStorage();
  other.writePendingStudyTime(scope, newUuid(), "calls", 1);
  expect(other.hasWindowOnlyStudyTime()).toBe(true);
  free();
  writePendingStudyTime(scope, newUuid(), "calls", 2);
  writePendingStudyTime(next, newUuid(), "calls", 3);
  for (const { epoch } of [scope, next]) {
    localStorage.setItem(`${prefix}pending:${epoch}:courses:damaged`, epoch);
    dismissPendingStudyTime({ ...scope, epoch }, `${prefix}pending:${epoch}:courses:damaged`, epoch);
  }

  expect(setPendingStudyTimeEpoch(scope.project, scope.account, "next")).toBe(true);
  expect(keysFrom(pending)).toEqual([]);
  expect(keysFrom(`${prefix}discard:`)).toHaveLength(1);
  expect(totals(next)).toEqual([3]);
  expect(writePendingStudyTime(scope, newUuid(), "calls", 4)).toBe(false);
  await expect.poll(() => other.hasWindowOnlyStudyTime()).toBe(false);
  expect(other.writePendingStudyTime(scope, newUuid(), "calls", 4)).toBe(false);

  expect(setPendingStudyTimeEpoch(scope.project, scope.account)).toBe(true);
  setPendingStudyTimeEpoch(scope.project, scope.account, "next");
  expect(keysFrom(`${prefix}pending:`)).toEqual([]);
  for (const page of [{ writePendingStudyTime, listPendingStudyTime }, other]) {
    expect(page.writePendingStudyTime(next, newUuid(), "calls", 5)).toBe(false);
    expect(page.listPendingStudyTime(next)).toEqual({ entries: [], failed: false });
  }
});
