/*
 * Checks what the two profile services send and how they take the answers, with `fetch` replaced
 * and no server behind it. Before each test a stored session signs the learner in and the learning
 * space is set to generation 2. Each test sets `answer`, calls a service and then looks at the
 * result, the error or the recorded `requests`.
 */
import { beforeEach, expect, test, vi } from "vitest";
import type { ProfileDocument } from "../../domain/account/learnerProfile";
import { defaultLearnerPreferences } from "../../domain/entry/displayPreferences";
import { readSettings } from "../../platform/settings/settings";
import { adoptLearnerDataState, blockLearningSpace, LearningSpaceClosedError } from "../learner/learnerGeneration";
import { LearnerProfileConflictError, readLearnerProfile, saveLearnerProfile } from "./learnerProfileService";
import { saveProfileDocument } from "./profileDocument";

// Vitest moves this call above the imports, so the services already see this address and key when
// they load.
vi.mock("../../platform/settings/builtSettings", () => ({
  settings: readSettings({
    VITE_LEARNER_SERVICE_ADDRESS: "https://learner.example",
    VITE_LEARNER_SERVICE_KEY: "public",
  }),
}));

const learner = "00000000-0000-4000-8000-000000000001";
const requestId = "00000000-0000-4000-8000-000000000002";
const updated_at = "2027-01-05T08:00:00Z";
const account = {
  displayName: "小满",
  avatar: "plant",
  language: "zh-CN",
  timeZone: "Asia/Shanghai",
  studyNotifications: true,
  rewardNotifications: false,
} as const;
/**
 * The same account as a database row; the last test expects it to be read back as `account`.
 */
const row = {
  owner_id: learner,
  revision: 4,
  display_name: account.displayName,
  avatar: account.avatar,
  language: account.language,
  time_zone: account.timeZone,
  study_notifications: account.studyNotifications,
  reward_notifications: account.rewardNotifications,
  created_at: updated_at,
  updated_at,
};
/**
 * The spaces around the name are there to be trimmed.
 */
const document: ProfileDocument = {
  displayName: " 小满 ",
  profileAvatar: "plant",
  preferences: defaultLearnerPreferences,
  profilePortrait: { kind: "lumo", pose: "think" },
};

let requests: { readonly path: string; readonly body: unknown }[] = [];
let answer: () => Response;

beforeEach(() => {
  requests = [];
  const session = {
    access_token: "a",
    refresh_token: "r",
    expires_at: Number.MAX_SAFE_INTEGER,
    user: { id: learner },
  };
  // The end of the key is the service address from above, encoded. If the two differ, the session
  // isn't found.
  localStorage.setItem("tarnel-learner-auth-v1:https%3A%2F%2Flearner.example", JSON.stringify(session));
  // The 2 comes back as `p_generation` in the first test.
  adoptLearnerDataState(learner, 2, { ownerId: learner, closed: false, generation: 2 });
  vi.spyOn(window, "fetch").mockImplementation(async (input, init) => {
    const request = new Request(input, init);
    // Requests without a body are recorded with null.
    requests.push({ path: new URL(request.url).pathname, body: request.body && (await request.json()) });
    return answer();
  });
});

test("a profile is saved whole and trimmed, for the learning space it belongs to", async () => {
  const saved = { ...document, displayName: "小满" };
  const profile = { owner_id: learner, revision: 5, updated_at, document: saved };
  // The save is based on revision 4, so the server's receipt names 5, in both places.
  answer = () => Response.json({ profile, accepted_revision: 5, replayed: false });
  expect(await saveProfileDocument(learner, document, 4, requestId)).toMatchObject({ revision: 5, profile: saved });
  expect(requests[0]?.body).toEqual({
    p_document: saved,
    p_expected_revision: 4,
    p_request_id: requestId,
    p_generation: 2,
  });
});

test("whoever saves over another device's profile is told so", async () => {
  // Both services have to recognize the conflict by the code in the body and raise the same error
  // class, so that callers need only one check.
  answer = () => Response.json({ code: "40001" }, { status: 400 });
  const saves = [
    saveProfileDocument(learner, document, 4, requestId),
    saveLearnerProfile(learner, account, 4, requestId),
  ];
  for (const save of saves) await expect(save).rejects.toThrow(LearnerProfileConflictError);
});

test("a closed learning space can be read but not written to", async () => {
  // Blocks the space on this side only; the mocked server would still answer any request.
  blockLearningSpace(learner, new LearningSpaceClosedError());
  answer = () => Response.json([row]);
  expect(await readLearnerProfile(learner)).toMatchObject({ ...account, ownerId: learner, revision: 4 });
  await expect(saveProfileDocument(learner, document, 4, requestId)).rejects.toThrow(LearningSpaceClosedError);
  // The one request is the read. The save was refused before anything was sent.
  expect(requests).toHaveLength(1);
});
