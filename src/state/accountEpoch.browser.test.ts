/*
 * Follows one account from one epoch to another and checks that the side stores refuse study time
 * for an epoch they haven't moved to, then accept it after the move and drop what the old epoch
 * left. The steps build on each other, so their order matters.
 */
import { expect, test } from "vitest";
import { newUuid } from "../domain/base/ids";
import { listSelectionLibrary, writeSelectionCopy } from "./selectionCopies/selectionCopies";
import { archiveStudySessions } from "./studyTime/archivedSessions";
import { listPendingStudyTime, writePendingStudyTime } from "./studyTime/pendingStudyTime";
import { epochPrefix, listArchiveTexts } from "./studyTime/receiptArchive";
import { moveSideStores, noticeEpoch } from "./accountEpoch";

test("a learning space that was erased from elsewhere counts study time again, and keeps nothing of the old one", async () => {
  // A new id for each run keeps earlier leftovers in the browser's storage out of the results.
  const account = `tarnel-learner-state-v1:https%3A%2F%2Flearn.example:${newUuid()}`;
  const now = { project: "https://learn.example", account, epoch: "now", source: "courses" };
  const erased = { ...now, epoch: "erased" };
  const notes = `${account.replace("state-v1", "web")}:learning-note:calls`;
  expect(await moveSideStores(now, 3)).toBe(true);
  writePendingStudyTime(now, newUuid(), "calls", 1);
  writeSelectionCopy({ ...now, lesson: "calls" }, "v1", "", {
    pageIndex: 1,
    stepIdentity: "",
    answers: {},
    matching: {},
  });
  await archiveStudySessions(now, { [newUuid()]: { lesson: "calls", source: "courses", milliseconds: 1 } }, {});
  localStorage.setItem(notes, "draft");

  expect(writePendingStudyTime(erased, newUuid(), "calls", 1)).toBe(false);
  // The document already shows another epoch than the one noticed, so nothing moves, and the write
  // after it is still refused.
  expect(await noticeEpoch(erased, 4, async () => "newer still")).toBeUndefined();
  expect(writePendingStudyTime(erased, newUuid(), "calls", 1)).toBe(false);
  expect(await noticeEpoch(erased, 4, async () => "erased")).toBe(true);
  expect(writePendingStudyTime(erased, newUuid(), "calls", 1)).toBe(true);
  // The stores already expect this epoch, so the document isn't read again; the rejecting reader
  // would fail the test if it were called.
  expect(await noticeEpoch(erased, 5, () => Promise.reject(new Error("Nothing to do")))).toBeUndefined();

  expect(listPendingStudyTime(now).entries).toEqual([]);
  expect(listSelectionLibrary(now).entries).toEqual([]);
  expect(await listArchiveTexts(epochPrefix(now), () => new Error("Unreadable"))).toEqual([]);
  expect(localStorage.getItem(notes)).toBeNull();
});
