import { expect, test } from "vitest";
import { checkDeleteReceipt, readResultList, readSaveReceipt } from "./practiceResultReply";
import { guestResultScope } from "./resultScope";
import { learnerScope, sampleCaseId, sampleRecord } from "./teachingRecords.testing";

const saved = sampleRecord({}, 3, learnerScope);
const owned = { ownerId: learnerScope.ownerId, generation: learnerScope.generation };
const receipt = { ...owned, caseId: sampleCaseId, revision: 3, replayed: false, document: saved };

test("a saved version is accepted when the account holds the same, in any order of members", () => {
  const reordered = Object.fromEntries(Object.entries(saved).toReversed());
  expect(readSaveReceipt({ ...receipt, replayed: true, document: reordered }, saved)).toEqual(saved);
});

test.each([
  ["another revision", { revision: 4 }, "账号保存回执不匹配，原固定请求保留。"],
  ["another generation", { generation: 3 }, "账号保存回执不匹配，原固定请求保留。"],
  ["another goal", { document: { ...saved, goal: "其他" } }, "账号结果内容与本次快照不匹配。"],
  [
    "another owner's document",
    { document: { ...saved, scope: guestResultScope } },
    "结果归属、代次或结构无效，未采用服务端记录。",
  ],
  ["no document", { document: null }, "结果归属、代次或结构无效，未采用服务端记录。"],
])("a save receipt with %s is refused", (_, change, refusal) =>
  expect(() => readSaveReceipt({ ...receipt, ...change }, saved)).toThrow(refusal),
);

test("a list is read whole or not at all", () => {
  const reply = { schemaVersion: 1, ...owned, items: [saved] };
  expect(readResultList(reply, learnerScope)).toEqual([saved]);
  const foreign = { ...reply, items: [saved, sampleRecord()] };
  expect(() => readResultList(foreign, learnerScope)).toThrow("结果归属、代次或结构无效，未采用服务端记录。");
  expect(() => readResultList({ ...reply, items: Array(51).fill(saved) }, learnerScope)).toThrow(
    "账号结果列表回执无效。",
  );
});

test("a deletion counts only when the account confirms this case", () => {
  const confirmed = { ...owned, caseId: sampleCaseId, deleted: true };
  expect(() => checkDeleteReceipt(confirmed, learnerScope, sampleCaseId)).not.toThrow();
  for (const change of [{ deleted: false }, { caseId: "other" }, { ownerId: "other" }])
    expect(() => checkDeleteReceipt({ ...confirmed, ...change }, learnerScope, sampleCaseId)).toThrow(
      "账号删除回执不匹配，请重新读取核对。",
    );
});
