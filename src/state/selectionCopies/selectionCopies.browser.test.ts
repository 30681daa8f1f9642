/*
 * Exercises selection copies in real local storage, often with a second page that loads the same
 * module and so has a page id and memory of its own. Tests write copies through one page or plant
 * raw texts, then check what listing, removal and epoch changes leave. Every scope gets a new
 * account, which keeps the tests apart although they share one storage.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import { newUuid } from "../../domain/base/ids";
import { fillLocalStorage, openOtherPage } from "../sideStores/browserPages.testing";
import {
  findCurrentSelectionCopy,
  hasWindowOnlySelectionCopies,
  isLiveSelectionCopy,
  isStandardSelectionKey,
  listLessonSelectionCopies,
  listSelectionLibrary,
  releaseCurrentSelectionCopy,
  removeLibrarySelectionCopy,
  removeSelectionCopy,
  subscribeWindowOnlySelectionCopies,
  writeSelectionCopy,
} from "./selectionCopies";
import { recordSelectionEpoch, revokeSelectionCopies, startSelectionEpoch } from "./selectionEpoch";

const payload = (pageIndex: number) => ({ pageIndex, stepIdentity: "q1", answers: { q1: ["涨"] }, matching: {} });

/** A learner whom no other test knows, in a lesson. */
function newScope() {
  const scope = { project: "", account: newUuid(), epoch: "now", source: "courses", lesson: "calls/1" };
  // Revoking ends the account's copies but leaves its revoked mark, so an account can't be used
  // again after its test.
  onTestFinished(() => void revokeSelectionCopies(scope.project, scope.account));
  const prefix = `tarnel-lesson-selection-v1::${scope.account}:`;
  return { scope, prefix, drafts: `${prefix}draft:now:courses:calls%2F1:` };
}

const write = (scope: Parameters<typeof writeSelectionCopy>[0], pageIndex = 1) =>
  writeSelectionCopy(scope, "v1", "看涨期权", payload(pageIndex));
/**
 * The page index tells copies apart: payload(5) shows up here as 5.
 */
const pagesOf = (scope: Parameters<typeof writeSelectionCopy>[0]) =>
  listLessonSelectionCopies(scope).copies.map(({ draft }) => draft.payload.pageIndex);
const openOther = () =>
  openOtherPage<typeof import("./selectionCopies")>(new URL("selectionCopies.ts", import.meta.url).href);

test("each page keeps its newest choices, and lets go of them once exactly they are saved", async () => {
  const { scope } = newScope();
  const other = await openOther();
  const first = write(scope, 1);
  expect(first).toMatchObject({ temporary: false, draft: { version: 2, payload: payload(1) } });
  other.writeSelectionCopy(scope, "v1", "看涨期权", payload(5));
  const second = write(scope, 2);
  // Both copies may carry the same millisecond, so their order isn't fixed and sets are compared.
  expect(new Set(pagesOf(scope))).toEqual(new Set([2, 5]));
  expect(isLiveSelectionCopy(scope, first.key, first.raw)).toBe(false);
  expect(isLiveSelectionCopy(scope, second.key, second.raw)).toBe(true);

  expect(findCurrentSelectionCopy(scope, "v1", payload(1))).toBeUndefined();
  expect(findCurrentSelectionCopy(scope, "v2", payload(2))).toBeUndefined();
  // This copy is live, but it lies under the other page's id, and only this page's prefix is
  // searched.
  expect(findCurrentSelectionCopy(scope, "v1", payload(5))).toBeUndefined();
  releaseCurrentSelectionCopy(scope, findCurrentSelectionCopy(scope, "v1", payload(2))!);
  expect(pagesOf(scope)).toEqual([5]);
});

test("copies that this version can't have written are hidden instead of deleted", () => {
  const { scope, drafts } = newScope();
  const { draft } = write({ ...scope, lesson: "elsewhere" });
  // Version 1 with the scope set back to this lesson: the text is readable and belongs here, yet
  // its key isn't a standard one.
  const old = JSON.stringify({ ...draft, version: 1, scope });
  // In the last key the lesson is a lone "%", which can't be decoded, so the library can't name
  // its lesson.
  const texts = { [`${drafts}tab`]: old, [`${drafts}damaged`]: "{", [drafts.replace("calls%2F1", "%")]: old };
  for (const [key, raw] of Object.entries(texts)) localStorage.setItem(key, raw);
  const lesson = listLessonSelectionCopies(scope);
  expect(lesson).toMatchObject({ copies: [{ raw: old }], damaged: [{ raw: "{" }], failed: false });
  expect(isStandardSelectionKey(`${drafts}tab`, old)).toBe(false);
  // Both readable copies share one time, as the old one was spread from the new. Entries without a
  // copy have no time and come last.
  const library = listSelectionLibrary(scope).entries.map((entry) => [entry.lesson, entry.copy !== undefined]);
  expect(library).toEqual([
    ["calls/1", true],
    ["elsewhere", true],
    [undefined, false],
    ["calls/1", false],
  ]);

  // The stored text differs from the one given, so nothing is removed. A key that holds nothing,
  // as at the end of this test, counts as gone.
  expect(removeSelectionCopy(scope, `${drafts}tab`, "changed")).toBe(false);
  for (const [key, raw] of Object.entries(texts)) {
    // True means hidden here: the raw text stays in storage, while the library no longer lists it.
    expect(removeLibrarySelectionCopy(scope, key, raw)).toBe(true);
    expect(localStorage.getItem(key)).toBe(raw);
  }
  expect(listSelectionLibrary(scope).entries).toMatchObject([{ lesson: "elsewhere" }]);
  expect(removeSelectionCopy(scope, `${drafts}gone`, old)).toBe(true);
});

test("beyond 200 copies, or without room, choices stay in the page", () => {
  const { scope, prefix } = newScope();
  // Empty texts of another epoch count towards the limit too. With 200 of them there is no room;
  // once one is removed, 199 is below 200 and the next write is stored.
  for (let index = 0; index < 200; index += 1) localStorage.setItem(`${prefix}draft:then::x:${index}`, "");
  const heard = vi.fn<() => void>();
  onTestFinished(subscribeWindowOnlySelectionCopies(heard));
  expect(write(scope, 1).temporary).toBe(true);
  expect(hasWindowOnlySelectionCopies()).toBe(true);
  expect(heard).toHaveBeenCalledOnce();
  localStorage.removeItem(`${prefix}draft:then::x:0`);
  expect(write(scope, 2).temporary).toBe(false);
  expect(hasWindowOnlySelectionCopies()).toBe(false);

  fillLocalStorage();
  const held = write(scope, 3);
  expect(held.temporary).toBe(true);
  // The full storage couldn't take the third copy, so the second stays stored beside it. Removing
  // the held copy brings the second back as the newest.
  expect(pagesOf(scope)).toEqual([3, 2]);
  expect(findCurrentSelectionCopy(scope, "v1", payload(3))).toMatchObject({ key: held.key });
  expect(removeSelectionCopy(scope, held.key, held.raw)).toBe(true);
  expect(pagesOf(scope)).toEqual([2]);
});

test("the newest document says whose copies count, in every page", async () => {
  const { scope, prefix } = newScope();
  const { project, account } = scope;
  const next = { ...scope, epoch: "next" };
  const refusal = "账户周期已变化，旧选择不会写入。";
  const other = await openOther();
  write(scope);
  write(next);
  // No epoch was recorded before, so both writes above were accepted. Now revision 5 belongs to
  // "now", and another epoch with the same revision is refused.
  expect(recordSelectionEpoch(project, account, "now", 5)).toBe(true);
  expect(recordSelectionEpoch(project, account, "next", 5)).toBe(false);
  expect(() => write(next)).toThrow(refusal);

  expect(startSelectionEpoch(project, account, "next", 6)).toBe(true);
  expect(recordSelectionEpoch(project, account, "now", 5)).toBe(false);
  // The other page needs no event for this: it reads the stored epoch again before each write.
  expect(() => other.writeSelectionCopy(scope, "v1", "", payload(1))).toThrow(refusal);
  expect(listLessonSelectionCopies(scope).copies).toEqual([]);
  expect(Object.keys(localStorage).filter((key) => key.startsWith(`${prefix}draft:now`))).toEqual([]);
  // The copy from the start of the test. Recording "now" made it not current but left its text, so
  // it counts again under "next".
  expect(pagesOf(next)).toEqual([1]);

  const free = fillLocalStorage();
  expect(other.writeSelectionCopy(next, "v1", "", payload(2)).temporary).toBe(true);
  // Revoking has to store a mark and reports false without room, so the space is given back first.
  free();
  expect(revokeSelectionCopies(project, account)).toBe(true);
  // The revocation reaches the other page as a message, some time later, hence the polling.
  await expect.poll(() => other.hasWindowOnlySelectionCopies()).toBe(false);
  expect(() => other.writeSelectionCopy(next, "v1", "", payload(1))).toThrow(refusal);
  // Revision 9 is newer than 6, but a revoked account takes no epoch again.
  expect(recordSelectionEpoch(project, account, "later", 9)).toBe(false);
});
