/*
 * Checks which stored data actions are taken back from the device. Sound records have to survive
 * the way through JSON unchanged; spoiled ones have to be refused with the message of the rule
 * they break. The spoiled cases are made from one pending erase of an open space.
 */
import { expect, test } from "vitest";
import { parseDataAction } from "./dataActionRecord";

const scope = "tarnel-learner-state-v1:example";
const ownerId = "11111111-1111-4111-8111-111111111111";
const remote = { generation: 3, closed: false, dataStamp: "a".repeat(64) };
/**
 * Fits the erase of `remote`: one generation further, 3 to 4, and closed.
 */
const receipt = { generation: 4, closed: true, completedAt: "2027-01-05T00:00:01.000Z" };
const erase = {
  version: 1,
  scope,
  ownerId,
  requestId: "22222222-2222-4222-8222-222222222222",
  operation: "erase",
  createdAt: "2027-01-05T00:00:00.000Z",
  localFingerprint: "b".repeat(64),
  remote,
  phase: "pending",
};
/**
 * The hash of a replaced damaged record is accepted just in this combination: an align that is
 * stopped and has no receipt.
 */
const stopped = { ...erase, operation: "align", phase: "stopped", retiredDamagedHash: "c".repeat(64) };
const parse = (action: object) => parseDataAction(JSON.stringify(action), scope, ownerId);

test("sound records come out as they were stored, without their revision", () => {
  // `__commitRevision` is added before parsing and missing from the expected result: the parser
  // tolerates it but doesn't hand it on.
  const sound = [erase, { ...erase, phase: "complete", receipt, unattributedFiles: 2 }, stopped];
  expect(sound.map((action) => parse({ ...action, __commitRevision: 5 }))).toEqual(sound);
});

// Some changes are sound in themselves and clash with the rest. A closed space can't be erased
// again, generation 5 skips the expected 4, and a receipt doesn't go with a phase that is still
// pending.
test.each<[object, string]>([
  [{ ownerId: "33333333-3333-4333-8333-333333333333" }, "账号数据操作记录无效"],
  [{ remote: { ...remote, closed: true } }, "与确认时的空间状态不符"],
  [{ phase: "accepted", receipt: { ...receipt, generation: 5 } }, "操作回执无效"],
  [{ phase: "accepted" }, "尚无有效回执"],
  [{ receipt }, "操作阶段与回执不一致"],
  [{ unattributedFiles: -1 }, "临时文件清理回执无效"],
  [{ remote: { ...remote, ownerId } }, "操作状态包含无法识别的字段"],
  [{ retiredDamagedHash: "c".repeat(64) }, "停止凭据无效"],
  [{ note: "" }, "操作包含无法识别的字段"],
])("an erase with %o is refused", (change, message) => {
  expect(() => parse({ ...erase, ...change })).toThrow(message);
});
