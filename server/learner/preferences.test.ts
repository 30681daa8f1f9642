import { randomUUID } from "node:crypto";
import { expect, test } from "vitest";
import { parsePreferenceReceipt, parsePreferenceRows } from "../../src/domain/entry/preferenceReply";
import { bundledEntryContentV2 } from "../../src/domain/entry/questionnaireDocument";
import { onEachDatabase } from "./testing/backend";

const save = (p_kind: string, p_value: unknown, p_expected_revision: number, p_request_id = randomUUID()) =>
  ["save_learner_preference", { p_kind, p_value, p_expected_revision, p_request_id, p_generation: 0 }] as const;

const entry = {
  version: 2,
  answers: { start: 1, skill: 4, barriers: [3, 0], goal: [], profit: 3 },
  questionnaireContent: bundledEntryContentV2(),
};
const options = {
  skill: 4,
  goal: [4],
  risk: 0,
  decision: 2,
  finance: 1,
  celebrate: 3,
  frequency: 0,
  loss: 1,
  profit: 2,
};
const challenge = { version: 1, quiz: { at: "end", answers: { start: 0, ...options, bot: 5, botManual: true } } };

onEachDatabase("preferences", (backend) => {
  test("requests of one kind follow each other, and the other kind has its own count", async () => {
    const learner = backend.learner();
    const started = { version: 1, answers: {} };
    const first = save("entry", started, 0);
    await learner.call(...first);
    const second = parsePreferenceReceipt(await learner.call(...save("entry", entry, 1)), learner.id, {
      kind: "entry",
      value: entry,
      expectedRevision: 1,
    });
    expect(second).toMatchObject({ acceptedRevision: 2, replayed: false });
    expect(await learner.codeOf(...save("entry", entry, 1))).toBe("40001");
    expect(
      parsePreferenceReceipt(await learner.call(...first), learner.id, {
        kind: "entry",
        value: started,
        expectedRevision: 0,
      }),
    ).toEqual({ head: second.head, acceptedRevision: 1, replayed: true });

    await learner.call(...save("challenge", challenge, 0));
    const heads = parsePreferenceRows(await learner.read("learner_preferences", "order=kind"), learner.id);
    expect(heads).toMatchObject([{ kind: "challenge", revision: 1, value: challenge }, second.head]);
  });

  test.each([
    ["an option that no question has", "entry", { version: 1, answers: { start: 0, skill: 5 } }],
    ["an option chosen twice", "entry", { version: 1, answers: { start: 0, goal: [1, 1] } }],
    ["answers without the first one", "entry", { version: 1, answers: { skill: 1 } }],
    ["barriers of someone who has none", "entry", { version: 1, answers: { start: 0, barriers: [1] } }],
    ["a challenge's answer in the entry questionnaire", "entry", { version: 1, answers: { start: 0, bot: 1 } }],
    ["answers to a wording that isn't there", "entry", { version: 2, answers: {} }],
    [
      "a bot setting without a bot",
      "challenge",
      { version: 1, quiz: { at: "start", answers: { start: 0, botManual: true } } },
    ],
    ["another kind", "theme", { version: 1, answers: {} }],
    ["a later version", "challenge", { version: 2, quiz: { at: "start", answers: {} } }],
  ])("%s is refused", async (_, kind, value) =>
    expect(await backend.learner().codeOf(...save(kind, value, 0))).toBe("22023"),
  );
});
