import { expect, test } from "vitest";
import { photoAddress } from "../account/portraitPhoto.testing";
import { heavyLearnerDocument } from "./heavyLearnerDocument.testing";
import { localBackupTime, parseLocalBackup, writeLocalBackup } from "./localBackup";

const { document, lessons, now } = heavyLearnerDocument(0.01);
const surroundings = { lessons, hasCourseBackend: false, now };
const backup = writeLocalBackup({ ...document, studyTimeArchiveRoots: { "0a": "0a".repeat(32) } }, surroundings);
const parsed = JSON.parse(backup);
const parse = (change: object, dataChange: object = {}) =>
  parseLocalBackup(JSON.stringify({ ...parsed, ...change, data: { ...parsed.data, ...dataChange } }), surroundings);

test("a backup brings the document back, without study times that were archived on this device", () => {
  expect(parseLocalBackup(backup, surroundings)).toEqual(document);
  expect(Object.keys(parsed)).toEqual(["format", "version", "exportedAt", "data"]);
  expect(localBackupTime(backup)).toBe(new Date(now).toISOString());
});

test("older backups lack what came later, and nothing else", () => {
  const { growthLedger: _, paperAccount: __, studyTimeSessions: ___, ...older } = parsed.data;
  const read = (data: object) => parseLocalBackup(JSON.stringify({ ...parsed, data }), surroundings);
  expect(read(older)?.xp).toBe(document.xp);
  const { optionsPracticeJournal: _journal, ...damaged } = older;
  expect(read(damaged)).toBeUndefined();
});

test.each<[string, object, object?]>([
  ["another format", { format: "other" }],
  ["another version", { version: 2 }],
  ["a tombstone", {}, { deleted: true }],
  ["a paper account that doesn't add up", {}, { paperCash: 1 }],
  ["more than 20 MB", { note: "课".repeat(7_000_000) }],
])("a file with %s is no backup", (_, change, dataChange) => expect(parse(change, dataChange)).toBeUndefined());

test("a backup brings a photo only in the size that devices draw: others can take gigabytes to show", () => {
  const parseWithPhoto = (dataUrl: string) => parse({}, { profilePortrait: { kind: "photo", dataUrl } });
  expect(parseWithPhoto(photoAddress())?.profilePortrait).toEqual({ kind: "photo", dataUrl: photoAddress() });
  expect(parseWithPhoto(photoAddress(23_000, 23_000))).toEqual(document);
});

test("a record that couldn't be read isn't exported as a good backup", () => {
  expect(() => writeLocalBackup({ ...document, paperAccount: null }, surroundings)).toThrow(
    "本机记录尚未安全读取，未生成备份。",
  );
});
