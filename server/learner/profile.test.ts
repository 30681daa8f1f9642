import { randomUUID } from "node:crypto";
import { expect, test } from "vitest";
import {
  parseLearnerProfile,
  parseLearnerProfileReceipt,
  parseProfileDocumentReceipt,
  parseProfileDocumentRow,
} from "../../src/domain/account/profileReply";
import { photoAddress } from "../../src/domain/account/portraitPhoto.testing";
import { defaultLearnerPreferences } from "../../src/domain/entry/displayPreferences";
import { onEachDatabase, type TestLearner } from "./testing/backend";

const account = {
  displayName: "小满",
  avatar: "plant",
  language: "en-US",
  timeZone: "Europe/Berlin",
  studyNotifications: true,
  rewardNotifications: false,
};
const document = {
  displayName: "小满 🌱",
  profileAvatar: "rocket",
  preferences: { ...defaultLearnerPreferences, dailyMinutes: 20 },
  profilePortrait: { kind: "photo", dataUrl: photoAddress().padEnd(160_000, "A") },
};

type Call = [procedure: string, parameters: object];
const save = (p_profile: unknown, p_expected_revision: number, p_request_id = randomUUID()): Call => [
  "save_learner_profile",
  { p_profile, p_expected_revision, p_request_id, p_generation: 0 },
];
const saveDocument = (p_document: unknown, p_expected_revision: number, p_request_id = randomUUID()): Call => [
  "save_learner_profile_document",
  { p_document, p_expected_revision, p_request_id, p_generation: 0 },
];

onEachDatabase("profile", (backend) => {
  const rowOf = async (learner: TestLearner) => (await learner.read("learner_profiles"))[0];

  test("either shape creates a profile that both kinds of page can read", async () => {
    const [ada, bo] = [backend.learner(), backend.learner()];
    const flat = parseLearnerProfileReceipt(await ada.call(...save(account, 0)), ada.id);
    expect(flat).toMatchObject({ acceptedRevision: 1, replayed: false, profile: account });
    expect(parseProfileDocumentRow(await rowOf(ada), ada.id).profile).toEqual({
      displayName: "小满",
      profileAvatar: "plant",
      preferences: defaultLearnerPreferences,
    });

    const answer = await bo.call(...saveDocument(document, 0));
    expect(parseProfileDocumentReceipt(answer, bo.id, 0).profile).toEqual(document);
    expect(parseLearnerProfile(await rowOf(bo), bo.id)).toMatchObject({
      displayName: "小满 🌱",
      avatar: "rocket",
      language: "zh-CN",
      timeZone: "Asia/Shanghai",
      studyNotifications: false,
    });
  });

  test("saving one shape keeps what only the other one holds, and makes older copies of both stale", async () => {
    const learner = backend.learner();
    await learner.call(...save(account, 0));
    await learner.call(...saveDocument(document, 1));
    expect(await learner.codeOf(...save(account, 1))).toBe("40001");
    await learner.call(...save({ ...account, displayName: "  大雪\u3000" }, 2));
    const row = await rowOf(learner);
    expect(parseLearnerProfile(row, learner.id)).toMatchObject({ revision: 3, displayName: "大雪", language: "en-US" });
    expect(parseProfileDocumentRow(row, learner.id)).toMatchObject({
      revision: 3,
      profile: { ...document, displayName: "大雪", profileAvatar: "plant" },
    });
  });

  test("a repeated request changes nothing and answers with the profile as it is now", async () => {
    const learner = backend.learner();
    const request = saveDocument(document, 0);
    await learner.call(...request);
    await learner.call(...save(account, 1));
    const replayed = parseProfileDocumentReceipt(await learner.call(...request), learner.id, 0);
    expect(replayed).toMatchObject({ revision: 2, profile: { displayName: "小满" } });
  });

  test("a device that saves in a loop is stopped until tomorrow", async () => {
    const learner = backend.learner();
    await learner.call(...save(account, 0));
    await backend.query("update app.daily_uses set uses = uses + 998 where owner_id = $1", [learner.id]);
    await learner.call(...saveDocument(document, 1));
    expect(await learner.codeOf(...save(account, 2))).toBe("54000");
    backend.now += 24 * 3_600_000;
    expect(await learner.codeOf(...save(account, 2))).toBe("accepted");
  });

  test.each([
    ["a blank name", save({ ...account, displayName: "\u3000\ufeff " }, 0)],
    ["33 characters", save({ ...account, displayName: "😀".repeat(33) }, 0)],
    ["an unknown avatar", save({ ...account, avatar: "crown" }, 0)],
    ["a missing member", save({ displayName: "小满" }, 0)],
    ["preferences that devices would have to repair", saveDocument({ ...document, preferences: { version: 1 } }, 0)],
    [
      "a portrait that is no JPEG",
      saveDocument({ ...document, profilePortrait: { kind: "photo", dataUrl: "data:image/png;base64,iVBO" } }, 0),
    ],
    [
      "a photo that takes gigabytes to show",
      saveDocument(
        { ...document, profilePortrait: { kind: "photo", dataUrl: photoAddress(23_000, 23_000, [255]) } },
        0,
      ),
    ],
    ["an unknown pose", saveDocument({ ...document, profilePortrait: { kind: "lumo", pose: "sleep" } }, 0)],
  ])("%s is refused", async (_, request) => expect(await backend.learner().codeOf(...request)).toBe("22023"));
});
