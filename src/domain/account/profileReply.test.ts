/*
 * Checks how server replies about a profile are turned into local values or refused. Rows in the
 * server's column names go in, and the expected result is either the renamed value or one exact
 * message. The messages matter because they tell a missing profile, a damaged one and a bad
 * receipt apart.
 */
import { expect, test } from "vitest";
import { refusalOf } from "../base/refusal.testing";
import { defaultLearnerPreferences } from "../entry/displayPreferences";
import {
  parseLearnerProfile,
  parseLearnerProfileReceipt,
  parseProfileDocumentReceipt,
  parseProfileDocumentRow,
} from "./profileReply";

const userId = "8d9a3a52-0f0a-4c58-8a3e-8f2f5d1f6f00";
/**
 * Microseconds and a numeric offset differ from what `toISOString` prints, so the equal results
 * below also prove that times stay as written.
 */
const time = "2027-01-05T08:00:00.123456+00:00";
const columns = {
  owner_id: userId,
  revision: 5,
  display_name: "Ada",
  avatar: "rocket",
  language: "zh-CN",
  time_zone: "Asia/Shanghai",
  study_notifications: true,
  reward_notifications: false,
  created_at: time,
  updated_at: time,
};
const profile = {
  ownerId: userId,
  revision: 5,
  displayName: "Ada",
  avatar: "rocket",
  language: "zh-CN",
  timeZone: "Asia/Shanghai",
  studyNotifications: true,
  rewardNotifications: false,
  createdAt: time,
  updatedAt: time,
};
const document = { displayName: "Ada", profileAvatar: "rocket", preferences: defaultLearnerPreferences };
const row = { owner_id: userId, revision: 5, document, updated_at: time };

test("a profile row is taken whole or not at all", () => {
  expect(parseLearnerProfile(columns, userId)).toEqual(profile);
  expect(() => parseLearnerProfile(undefined, userId)).toThrow("服务端未返回有效学习者资料。");
  // Each entry spoils one column of a good row, so a refusal can be put down to that column alone.
  const damages = [
    { owner_id: "someone-else" },
    { revision: 0 },
    { display_name: ` ${"a".repeat(31)} ` },
    { display_name: "  " },
    { avatar: "robot" },
    { language: "de-DE" },
    { time_zone: "" },
    { study_notifications: "true" },
    { updated_at: "soon" },
  ];
  for (const damage of damages)
    expect(
      refusalOf(() => parseLearnerProfile({ ...columns, ...damage }, userId)),
      JSON.stringify(damage),
    ).toBe("学习者资料归属或格式无效，未覆盖本机资料。");
});

test("a saved profile comes with a revision that it has reached", () => {
  // The profile stands at revision 5 and the save made revision 4, which is fine for a replay. An
  // accepted revision of 6 would lie ahead of the profile it came with.
  const answer = { profile: columns, accepted_revision: 4, replayed: true };
  expect(parseLearnerProfileReceipt(answer, userId)).toEqual({ profile, acceptedRevision: 4, replayed: true });
  for (const damage of [{ accepted_revision: 0 }, { accepted_revision: 6 }, { replayed: 1 }])
    expect(() => parseLearnerProfileReceipt({ ...answer, ...damage }, userId)).toThrow(
      "资料保存回执无效，请重新读取核对。",
    );
  // An answer that is no record counts as a missing profile, so the message is not the one about
  // receipts.
  expect(() => parseLearnerProfileReceipt(null, userId)).toThrow("服务端未返回有效学习者资料。");
});

test("a document row belongs to the learner and needs no repair", () => {
  expect(parseProfileDocumentRow(row, userId)).toEqual({ revision: 5, profile: document, updatedAt: time });
  for (const damage of [{ owner_id: "someone-else" }, { revision: "5" }, { updated_at: null }])
    expect(() => parseProfileDocumentRow({ ...row, ...damage }, userId)).toThrow(
      "云端资料归属或版本无效，未覆盖本机记录。",
    );
  // Owner, revision and time are good here, so the refusal comes from reading the document, with
  // its own message.
  expect(() => parseProfileDocumentRow({ ...row, document: { ...document, preferences: {} } }, userId)).toThrow(
    "云端学习偏好格式无效",
  );
});

// The save is based on revision 4, so it must have made revision 5. A later current revision, such
// as 7, is believed only of a replay.
test.each([
  ["as expected", { revision: 5, accepted_revision: 5, replayed: false }, true],
  ["again, after other saves", { revision: 7, accepted_revision: 5, replayed: true }, true],
  ["at once, yet after other saves", { revision: 7, accepted_revision: 5, replayed: false }, false],
  ["as another revision", { revision: 7, accepted_revision: 6, replayed: true }, false],
])("a document saved %s", (_, { revision, ...receipt }, accepted) => {
  const read = () => parseProfileDocumentReceipt({ profile: { ...row, revision }, ...receipt }, userId, 4);
  // `refusalOf` gives an empty text where nothing was thrown, which lets one line cover both
  // outcomes.
  expect(refusalOf(read)).toBe(accepted ? "" : "个人资料回执无效，固定请求保留供核对。");
});
