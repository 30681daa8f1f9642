import { afterEach, expect, test, vi } from "vitest";
import { createGrowthLedger } from "../../domain/growth/growthLedger";
import { identityFenceKey, workspaceStorageKeys } from "../../domain/learner/storageKeys";
import { MemoryTextStore } from "../../platform/memoryPhone.testing";
import { PhoneMirror } from "./phoneMirror";

afterEach(() => vi.useRealTimers());

const { state: key, entry } = workspaceStorageKeys({
  kind: "learner",
  projectUrl: "https://learn.example",
  userId: "6f1f2f3f-0000-4000-8000-000000000001",
});
const snapshotKey = `${key}:native-snapshot-v1`;
const guardKey = `${key}:growth-ledger-v1`;
const fenceKey = identityFenceKey(key)!;
const growthLedger = createGrowthLedger();
const document = { __writeEpoch: "now", xp: 0, growthLedger };

const copy = (revision: number, record: object = {}) =>
  JSON.stringify({ __writeEpoch: "now", ...record, __commitRevision: revision });

function openMirror() {
  const phone = new MemoryTextStore();
  const web = new MemoryTextStore();
  return { phone, web, mirror: new PhoneMirror(() => phone, web) };
}

test("a record is written under every key of both stores, above all revisions seen, and read again", async () => {
  const { phone, web, mirror } = openMirror();
  web.texts.set(snapshotKey, copy(7));
  const { revision, fallback, raw } = await mirror.writeNativeAccountRecord(key, document, 3);
  expect([revision, fallback]).toEqual([8, false]);
  for (const store of [phone, web]) expect([...store.texts.values()]).toEqual([raw, raw, raw]);
  expect(await mirror.readNativeAccountRecord(key)).toEqual({ raw, fallback: false, failed: false });
  expect(await mirror.writeNativeAccountRecord(key, document, 20)).toMatchObject({ revision: 21 });
});

test("web storage stands in for a phone that can't store, and neither can't be called saved", async () => {
  const { phone, web, mirror } = openMirror();
  phone.fails = (action) => action === "set";
  const { raw, fallback } = await mirror.writeNativeAccountRecord(key, document, 0);
  expect(fallback).toBe(true);
  expect(await mirror.readNativeAccountRecord(key)).toEqual({ raw, fallback: true, failed: false });
  web.fails = phone.fails;
  await expect(mirror.writeNativeAccountRecord(key, document, 0)).rejects.toThrow("can't set");
});

test("a phone that can't be read fails the read unless web storage has the record", async () => {
  const { phone, web, mirror } = openMirror();
  phone.fails = () => true;
  expect(await mirror.readNativeAccountRecord(entry)).toMatchObject({ raw: null, failed: true });
  web.texts.set(`${entry}:native-snapshot-v1`, copy(2));
  expect(await mirror.readNativeAccountRecord(entry)).toEqual({ raw: copy(2), fallback: true, failed: false });
  phone.fails = (_, read) => read === entry;
  web.texts.clear();
  expect(await mirror.readNativeAccountRecord(entry)).toMatchObject({ raw: null, failed: true });
});

test("a damaged copy reaches the restore, which refuses it", async () => {
  const { phone, web, mirror } = openMirror();
  phone.texts.set(entry, "{");
  web.texts.set(entry, copy(5));
  expect(await mirror.readNativeAccountRecord(entry)).toMatchObject({ raw: "{", failed: false });
});

test.each<[string, Record<string, string>, Record<string, string>, object]>([
  ["the newer of two stores", { [entry]: copy(1) }, { [entry]: copy(2) }, { __commitRevision: 2 }],
  [
    "the snapshot of another account cycle over a newer main copy",
    { [`${entry}:native-snapshot-v1`]: copy(2), [entry]: copy(9, { __writeEpoch: "before" }) },
    {},
    { __writeEpoch: "now", __commitRevision: 2 },
  ],
  [
    "a newer main copy with the fields that it dropped",
    {
      [`${entry}:native-snapshot-v1`]: copy(2, {
        learnerPreferences: { fontScale: "large" },
        studyTimeSessions: {},
        studyTimeMillisecondsByLesson: { longer: 9, shorter: 1 },
      }),
      [entry]: copy(3, { studyTimeMillisecondsByLesson: { longer: 7, shorter: 4 } }),
    },
    {},
    { learnerPreferences: { fontScale: "large" }, studyTimeMillisecondsByLesson: { longer: 9, shorter: 4 } },
  ],
])("a read gives %s", async (_, onPhone, onWeb, expected) => {
  const { phone, web, mirror } = openMirror();
  for (const [name, text] of Object.entries(onPhone)) phone.texts.set(name, text);
  for (const [name, text] of Object.entries(onWeb)) web.texts.set(name, text);
  expect(JSON.parse((await mirror.readNativeAccountRecord(entry)).raw!)).toMatchObject(expected);
});

test.each<[string, string, string, string]>([
  ["a damaged guard copy", guardKey, "{", "成长奖励保护记录损坏，请保留原文并恢复。"],
  ["a deleted guard copy", guardKey, copy(4, { deleted: true }), "已注销账号的成长记录不能重新写入。"],
  ["a deleted snapshot", snapshotKey, copy(4, { deleted: true }), "已注销账号的本机周期不能重新写入。"],
  [
    "growth of another record",
    guardKey,
    copy(4, { xp: 0, growthLedger: createGrowthLedger() }),
    "成长奖励记录无法安全续写，请保留原始数据并使用新版重新核对。",
  ],
  ["a deleted identity", fenceKey, "1", "此身份已注销，旧原生页面不能重新写入。"],
])("%s refuses the write and stays", async (_, storedKey, stored, message) => {
  const { phone, web, mirror } = openMirror();
  web.texts.set(storedKey, stored);
  await expect(mirror.writeNativeAccountRecord(key, document, 0)).rejects.toThrow(message);
  expect([phone.texts.size, [...web.texts]]).toEqual([0, [[storedKey, stored]]]);
});

test("a write overtaken by the deletion of its learner takes its own copies back", async () => {
  const { phone, web, mirror } = openMirror();
  await mirror.writeNativeAccountRecord(key, document, 0);
  const earlier = phone.texts.get(key);
  phone.fails = (action, name) => {
    if (action === "set" && name === guardKey) web.texts.set(fenceKey, "1");
    return false;
  };
  await expect(mirror.writeNativeAccountRecord(key, document, 0)).rejects.toThrow("此身份已注销");
  expect(Object.fromEntries(phone.texts)).toEqual({ [snapshotKey]: earlier, [key]: earlier });
});

test("a deletion that didn't reach every copy is not reported as done", async () => {
  const { phone, mirror } = openMirror();
  phone.fails = (action, name) => action === "set" && name === key;
  const tombstone = { __writeEpoch: "now", deleted: true };
  await expect(mirror.writeNativeAccountRecord(key, tombstone, 0)).rejects.toThrow(
    "注销围栏已保存，旧本机副本清理未完成。",
  );
});

test("the purge waits for writes on their way, but not forever", async () => {
  vi.useFakeTimers();
  const { phone, mirror } = openMirror();
  let finish = () => {};
  phone.set = () => new Promise((resolve) => (finish = resolve));
  const write = mirror.writeNativeAccountRecord(key, document, 0);
  await Promise.all([
    expect(mirror.waitNativeWrites(key)).rejects.toThrow("原生保存尚未结束"),
    vi.advanceTimersByTimeAsync(15_000),
  ]);

  const patient = mirror.waitNativeWrites(key);
  phone.set = async () => undefined;
  finish();
  await Promise.all([write, patient]);
});
