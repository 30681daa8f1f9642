/*
 * Runs both clean-ups of retired notes against the browser's real storage. Each test puts a
 * neighbour's data beside the learner's, to show that only the named account loses anything.
 */
import { expect, test } from "vitest";
import { newUuid } from "../../domain/base/ids";
import { purgeNoteDrafts, revokeNoteDrafts } from "./noteDrafts";
import { purgeRetiredNotebook } from "./retiredNotebook";

test("note drafts go with their account only", () => {
  const [learner, neighbour] = [newUuid(), newUuid()];
  const draftOf = (user: string) => `tarnel-learner-web:https%3A%2F%2Flearn.example:${user}:learning-note:calls`;
  const guestDraft = "tarnel-guest-note-draft-v1:calls";
  for (const key of [draftOf(learner), draftOf(neighbour), guestDraft]) localStorage.setItem(key, "draft");
  expect(revokeNoteDrafts(`tarnel-learner-state-v1:https%3A%2F%2Flearn.example:${learner}`)).toBe(true);
  expect(localStorage.getItem(draftOf(learner))).toBeNull();
  expect(localStorage.getItem(draftOf(neighbour))).toBe("draft");

  const guest = "tarnel-hybrid-demo-state-v1";
  // The guest's key is no learner state key, so revoking throws before it touches storage. Purging
  // has no such check and takes the guest prefix for a key that doesn't match its pattern.
  expect(() => revokeNoteDrafts(guest)).toThrow("不能注销此笔记草稿范围。");
  expect(localStorage.getItem(guestDraft)).toBe("draft");
  expect(purgeNoteDrafts(guest)).toBe(true);
  expect(localStorage.getItem(guestDraft)).toBeNull();
});

test("a learner's notebook is emptied, and a mark keeps older pages from filling it again", async () => {
  const project = "https://learn.example";
  const [userId, neighbour] = [newUuid(), newUuid()];
  // This first purge makes sure that the store exists: the plain open below has no upgrade handler
  // to create it.
  await purgeRetiredNotebook({ project, userId });
  const database = await new Promise<IDBDatabase>((resolve) => {
    const request = indexedDB.open("tarnel-cloud-notebook-v1");
    request.addEventListener("success", () => resolve(request.result));
  });
  const keys = [JSON.stringify([project, userId, "calls"]), JSON.stringify([project, neighbour, "calls"]), "unknown"];
  const records = () => database.transaction("records", "readwrite").objectStore("records");
  // Nobody waits for these writes. Read-write transactions on one store run in the order they were
  // created, so the purge comes after them.
  for (const key of keys) records().put({}, key);

  await purgeRetiredNotebook({ project, userId });
  const left = await new Promise((resolve) => {
    const request = records().getAllKeys();
    request.addEventListener("success", () => resolve(request.result));
  });
  // Keys come back sorted, "[" before "d" before "u". A key that names no account stays.
  expect(left).toEqual([keys[1], `deleted:${JSON.stringify([project, userId])}`, "unknown"]);
  await expect(purgeRetiredNotebook({ project, userId: userId.toUpperCase() })).rejects.toThrow("云笔记未能安全保存");
});
