/*
 * Drives the receipt archive from recording through damage to repair, mostly against both the
 * browser's storage and an in-memory phone. A document that outgrows its limit hands receipts to
 * buckets and keeps a root for each, and later steps find a bucket by scope, digits and root. The
 * repair tests first save a whole text, then spoil or delete the stored one, and check what may
 * replace it and which backups remain.
 */
import { afterEach, beforeEach, describe, expect, test } from "vitest";
import { newUuid } from "../../domain/base/ids";
import type { StudyTimeSession } from "../../domain/learner/studyTime";
import { memoryPhone } from "../../platform/memoryPhone.testing";
import { replacePhone } from "../../platform/phone";
import { inspectReceiptBucket, parseArchiveInspectionFile, writeArchiveInspectionFile } from "./archiveInspection";
import { listRepairBackups, readRepairBackup, repairReceiptBucket } from "./archiveRepair";
import { archiveStudySessions, purgeStudyArchive, recordStudySession } from "./archivedSessions";
import { bucketKey, deleteArchiveKeys, epochPrefix, listArchiveTexts, writeArchiveTexts } from "./receiptArchive";

const signal = new AbortController().signal;
const session = (milliseconds: number, lesson = "calls"): StudyTimeSession => ({
  lesson,
  source: "courses",
  milliseconds,
});
/** Ids whose first digits name their buckets: the first 64 are in 00, the next in 01, and so on. */
const id = (index: number) =>
  `${String(Math.floor(index / 64)).padStart(2, "0")}000000-0000-4000-8000-${String(index).padStart(12, "0")}`;

/**
 * A new account for each scope keeps tests apart, though they share the browser's storage.
 */
function newScope() {
  return { project: "https://learn.example", account: newUuid(), epoch: "now", source: "courses" };
}

/**
 * The lesson total matches the receipts, 1000 for each, so a wrong count shows up as a plain
 * difference. No roots means that nothing has been archived yet.
 */
function documentWith(sessions: number) {
  const ids = Array.from({ length: sessions }, (_, index) => id(index));
  return {
    studyTimeSessions: Object.fromEntries(ids.map((each) => [each, session(1000)])) as Record<string, StudyTimeSession>,
    studyTimeMillisecondsByLesson: { calls: sessions * 1000 } as Record<string, number>,
    studyTimeArchiveRoots: {} as Record<string, string>,
  };
}

async function keysOf(owner: ReturnType<typeof newScope>) {
  return (await listArchiveTexts(epochPrefix(owner), () => new Error("Unreadable"))).map(([key]) => key);
}

describe.each([
  ["browser", () => undefined],
  ["phone", memoryPhone],
])("on a %s", (_, device) => {
  // Without a phone the archive uses the browser. Each phone test gets a new memory, and the phone
  // is taken away afterwards so that later tests don't inherit it.
  beforeEach(() => replacePhone(device()));
  afterEach(() => replacePhone(undefined));

  test("the oldest receipts move out, and what they counted never counts again", async () => {
    const scope = newScope();
    // 511 sessions and this one make 512, which still fit.
    const almostFull = await recordStudySession(scope, documentWith(511), id(600), session(1000));
    expect(almostFull.studyTimeArchiveRoots).toEqual({});
    const moved = await recordStudySession(scope, almostFull, id(601), session(1000));
    // The 513th session sets off the move: the 64 receipts of bucket 00 leave, 513 - 64 = 449
    // stay, and the first left is id(64). The total still counts all 513.
    expect(Object.keys(moved.studyTimeSessions)).toHaveLength(449);
    expect(Object.keys(moved.studyTimeSessions)[0]).toBe(id(64));
    expect(Object.keys(moved.studyTimeArchiveRoots)).toEqual(["00"]);
    expect(moved.studyTimeMillisecondsByLesson).toEqual({ calls: 513_000 });

    // The archive already holds 1000 for this id, so nothing is added and the very same document
    // comes back.
    expect(await recordStudySession(scope, moved, id(5), session(1000))).toBe(moved);
    // Only the growth counts: 1500 - 1000 adds 500 to 513,000. The longer receipt stands in the
    // document again, while the archive still holds the shorter one.
    const grown = await recordStudySession(scope, moved, id(5), session(1500));
    expect(grown.studyTimeMillisecondsByLesson).toEqual({ calls: 513_500 });
    expect(grown.studyTimeSessions).toHaveProperty([id(5)], session(1500));
    await expect(recordStudySession(scope, moved, id(5), session(1500, "puts"))).rejects.toThrow(
      "时长归档课节不一致。",
    );

    // Archiving the longer receipt replaces the 1000 in the bucket. After that 1499 is refused,
    // because an archived time may not shrink, and an equal 1500 leaves the roots as they are.
    const again = await archiveStudySessions(scope, { [id(5)]: session(1500) }, grown.studyTimeArchiveRoots);
    await expect(archiveStudySessions(scope, { [id(5)]: session(1499) }, again)).rejects.toThrow("未清理主记录");
    expect(await archiveStudySessions(scope, { [id(5)]: session(1500) }, again)).toEqual(again);
  });

  test("texts that no document refers to go with the next move, texts of another epoch with its end", async () => {
    const scope = newScope();
    const then = { ...scope, epoch: "then" };
    const stranger = { ...scope, account: newUuid() };
    const full = documentWith(512);
    // The returned documents are dropped on purpose, which leaves each owner with a stored bucket
    // that no document names.
    for (const owner of [scope, then, stranger]) await recordStudySession(owner, full, id(600), session(1));
    // That write was never committed, so the next one begins with the same document.
    const changed = { ...full, studyTimeSessions: { ...full.studyTimeSessions, [id(1)]: session(2000) } };
    const { studyTimeArchiveRoots: roots } = await recordStudySession(scope, changed, id(600), session(1));
    expect(await keysOf(scope)).toEqual([bucketKey(scope, "00", roots["00"]!)]);

    // Given an epoch, the purge spares that one and clears the account's others; without it, the
    // account loses all of them. The stranger's bucket survives both.
    await purgeStudyArchive(scope.project, scope.account, "now");
    expect([await keysOf(scope), await keysOf(then)]).toMatchObject([{ length: 1 }, { length: 0 }]);
    await purgeStudyArchive(scope.project, scope.account);
    expect([await keysOf(scope), await keysOf(stranger)]).toMatchObject([{ length: 0 }, { length: 1 }]);
  });

  test("a missing or damaged bucket stops the count, until the learner repairs it from a file", async () => {
    const scope = newScope();
    const moved = await recordStudySession(scope, documentWith(512), id(600), session(1));
    const root = moved.studyTimeArchiveRoots["00"]!;
    const key = bucketKey(scope, "00", root);
    const inspect = () => inspectReceiptBucket(scope, "00", root, signal, true);
    // Taken while the bucket is intact: it supplies the file to repair from and the result that
    // the repaired bucket must match.
    const whole = await inspect();
    expect(whole).toMatchObject({ status: "ready", reason: "verified", count: 64, sourceCount: 1 });
    const file = writeArchiveInspectionFile(scope, whole);
    const candidate = await parseArchiveInspectionFile(file, scope, "00", root);

    // Written under the old key, so the text no longer matches the root in it. Recording must fail
    // here, since without the archived time it can't tell how much of the 9000 is new.
    await writeArchiveTexts([[key, "damaged"]]);
    expect(await inspect()).toMatchObject({ status: "damaged", reason: "checksum", raw: "damaged" });
    await expect(recordStudySession(scope, moved, id(7), session(9000))).rejects.toThrow(
      "时长归档校验不符，原文已保留。",
    );
    await deleteArchiveKeys(scope, (each) => each === key);
    expect(await inspect()).toMatchObject({ status: "missing", reason: "missing" });
    await expect(recordStudySession(scope, moved, id(7), session(9000))).rejects.toThrow("缺少已确认的时长归档");

    // The fifth argument is the text that the learner last saw. Here it says "damaged" while the
    // key is already gone, so the repair is refused; `undefined` stands for a missing text.
    const outdated = repairReceiptBucket(scope, "00", root, candidate, "damaged", signal);
    await expect(outdated).rejects.toThrow("归档原文已变化，请重新选择文件。");
    await repairReceiptBucket(scope, "00", root, candidate, undefined, signal);
    await writeArchiveTexts([[key, "damaged again"]]);
    await repairReceiptBucket(scope, "00", root, candidate, "damaged again", signal);
    // The expected text is wrong, yet this succeeds, because the stored text is already the
    // candidate. It adds no backup, as the two entries below show.
    await repairReceiptBucket(scope, "00", root, candidate, "already whole", signal);
    expect(await inspect()).toEqual({ ...whole, checkedAt: expect.any(String) });

    const backups = await listRepairBackups(scope, "00", signal);
    const lengths = backups.map(({ previous, characters }) => [previous, characters]);
    // Keyed by kind, so the order of the list doesn't matter. 13 is the length of "damaged again".
    expect(Object.fromEntries(lengths)).toEqual({ missing: 0, damaged: 13 });
    const { id: damaged } = backups.find(({ previous }) => previous === "damaged")!;
    expect(JSON.parse(await readRepairBackup(scope, "00", damaged, signal))).toMatchObject({ raw: "damaged again" });
    // Repairs outlive the tidying of the archive.
    await recordStudySession(
      scope,
      { ...documentWith(512), studyTimeArchiveRoots: { "00": root } },
      id(601),
      session(1),
    );
    expect(await listRepairBackups(scope, "00", signal)).toEqual(backups);
    // One backup that can't be read fails the whole list instead of being left out of it.
    await writeArchiveTexts([[`${epochPrefix(scope)}repair-backup:00:unknown`, ""]]);
    await expect(listRepairBackups(scope, "00", signal)).rejects.toThrow("修复前记录暂无法读取。");
  });
});

test("only a whole text of exactly the bucket in question is taken from a file", async () => {
  const scope = newScope();
  const roots = await archiveStudySessions(scope, { [id(1)]: session(1) }, {});
  const root = roots["00"]!;
  const whole = await inspectReceiptBucket(scope, "00", root, signal, true);
  // Writes the file for one owner but reads it for `scope`, so each case below can spoil a single
  // part.
  const take = (owner: typeof scope, inspection: typeof whole, ofRoot = root) =>
    parseArchiveInspectionFile(writeArchiveInspectionFile(owner, inspection), scope, "00", ofRoot);
  const mismatch = "文件的账号、周期、归档编号或原文不匹配。";
  const { raw: _, ...withoutText } = whole;
  await expect(take({ ...scope, epoch: "then" }, whole)).rejects.toThrow(mismatch);
  await expect(take(scope, whole, "0".repeat(64))).rejects.toThrow(mismatch);
  await expect(take(scope, withoutText)).rejects.toThrow(mismatch);
  // A trailing space leaves the JSON valid, so it takes the digest to notice it.
  await expect(take(scope, { ...whole, raw: `${whole.raw} ` })).rejects.toThrow("文件原文不符合当前归档校验标识");
  await expect(parseArchiveInspectionFile("[]", scope, "00", root)).rejects.toThrow("请选择完整的归档检查 JSON 文件。");
});

test("of two repairs at once, one is refused and leaves nothing behind", async () => {
  const scope = newScope();
  const root = (await archiveStudySessions(scope, { [id(1)]: session(1) }, {}))["00"]!;
  const { raw } = await inspectReceiptBucket(scope, "00", root, signal, true);
  await writeArchiveTexts([[bucketKey(scope, "00", root), "damaged"]]);
  const repair = () => repairReceiptBucket(scope, "00", root, raw!, "damaged", signal);
  // Both expect "damaged", and whichever writes first makes that untrue for the other. Either may
  // win, so the results are sorted by status, "fulfilled" before "rejected".
  const results = await Promise.allSettled([repair(), repair()]);
  expect(results.toSorted((a, b) => a.status.localeCompare(b.status))).toMatchObject([
    { status: "fulfilled" },
    { reason: { message: "归档原文已变化，未覆盖新内容。" } },
  ]);
  // The refused repair must not leave its own backup behind.
  expect(await listRepairBackups(scope, "00", signal)).toHaveLength(1);
});

test("a phone that fails while it repairs has the replaced text safe first", async () => {
  const phone = memoryPhone();
  replacePhone(phone);
  const scope = newScope();
  const root = (await archiveStudySessions(scope, { [id(1)]: session(1) }, {}))["00"]!;
  const key = bucketKey(scope, "00", root);
  const candidate = phone.preferences.texts.get(key)!;
  phone.preferences.texts.set(key, "damaged");
  // Fails reads of this one key only; the inspection reports that as a reason instead of throwing.
  phone.preferences.fails = (action, each) => action === "get" && each === key;
  expect(await inspectReceiptBucket(scope, "00", root, signal)).toMatchObject({ reason: "read-failed" });
  // Now only writing the bucket fails. The backup has another key, so it can be stored first, and
  // its 7 characters are those of "damaged".
  phone.preferences.fails = (action, each) => action === "set" && each === key;
  await expect(repairReceiptBucket(scope, "00", root, candidate, "damaged", signal)).rejects.toThrow("can't set");
  expect(phone.preferences.texts.get(key)).toBe("damaged");
  expect(await listRepairBackups(scope, "00", signal)).toMatchObject([{ characters: 7 }]);
  replacePhone(undefined);
});
