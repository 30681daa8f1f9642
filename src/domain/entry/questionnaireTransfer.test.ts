import { describe, expect, test } from "vitest";
import { enqueuePreferenceChange } from "./preferenceQueue";
import { emptyPreferenceQueue, type PreferenceQueue } from "./preferenceQueueRecord";
import type {
  ChallengePreferenceValue,
  EntryPreferenceValue,
  PreferenceKind,
  PreferenceValues,
} from "./preferenceValue";
import { bundledEntryContentV2 } from "./questionnaireDocument";
import {
  applyQuestionnaireTransfer,
  buildQuestionnaireTransferPlan,
  entryAnswersConflict,
  fingerprintQuestionnaire,
  type QuestionnaireSource,
} from "./questionnaireTransfer";

const now = Date.parse("2027-01-05T08:00:00Z");
const trading: EntryPreferenceValue = { version: 1, answers: { start: 0 } };
const learning: EntryPreferenceValue = {
  version: 2,
  answers: { start: 1, goal: [0, 3] },
  questionnaireContent: bundledEntryContentV2(),
};
const nothing: EntryPreferenceValue = { version: 1, answers: {} };
const notBegun: ChallengePreferenceValue = { version: 1, quiz: { at: "start", answers: {} } };
const answered = { start: 0, skill: 1, goal: [1], risk: 1, decision: 1, finance: 1, celebrate: 1 } as const;
const finished: ChallengePreferenceValue = {
  version: 1,
  quiz: { at: "end", answers: { ...answered, frequency: 1, loss: 1, profit: 1, bot: 2 } },
};
const account: PreferenceValues = { entry: nothing, challenge: notBegun };
const empty = emptyPreferenceQueue();
const inCloud = (value: EntryPreferenceValue): PreferenceQueue => ({
  ...empty,
  heads: { entry: { kind: "entry", revision: 3, value, updatedAt: new Date(now).toISOString() } },
});

const entry = await fingerprintQuestionnaire("entry", learning, true);
const challenge = await fingerprintQuestionnaire("challenge", finished);
const plan = (
  sources: readonly QuestionnaireSource[] = [entry, challenge],
  queue = empty,
  target = account,
  kinds: readonly PreferenceKind[] = sources.map(({ kind }) => kind),
) => buildQuestionnaireTransferPlan("scope", "guest", sources, kinds, target, queue, { epoch: "one", cycleId: "two" });

describe("a plan", () => {
  test("made twice of the same is the same", async () => {
    const [first, second] = await Promise.all([plan([entry]), plan([entry], empty, account, ["entry", "entry"])]);
    expect(second).toEqual(first);
    expect((await plan([entry], inCloud(trading))).id).not.toBe(first.id);
  });

  const old = fingerprintQuestionnaire("entry", trading);
  test.each<[string, () => Promise<unknown>, string]>([
    ["nothing chosen", () => plan([]), "请先选择"],
    ["a questionnaire that isn't there", () => plan([entry], empty, account, ["challenge"]), "没有可迁移回答"],
    ["no answers", async () => plan([await fingerprintQuestionnaire("entry", nothing)]), "没有可迁移回答"],
    ["answers changed since", () => plan([{ ...entry, historicalComplete: false }]), "来源校验无效"],
    [
      "an earlier wording than the account's",
      async () => plan([await old], empty, { ...account, entry: learning }),
      "旧版游客问卷",
    ],
    ["an earlier wording than the cloud's", async () => plan([await old], inCloud(learning)), "旧版游客问卷"],
    ["what the cloud has already", () => plan([entry], inCloud(learning)), "无需重复上传"],
    [
      "a change still on its way",
      () => plan([entry], enqueuePreferenceChange(empty, "entry", trading, nothing)),
      "有待处理的同步",
    ],
  ])("with %s is refused", async (_, make, message) => expect(make()).rejects.toThrow(message));
});

describe("a transfer", () => {
  const apply = async (queue: PreferenceQueue, locals = account) =>
    applyQuestionnaireTransfer(queue, locals, await plan(), now);

  test("queues the answers, keeps those of the account, and counts as finished elsewhere", async () => {
    const { sync, apply: written } = await apply(empty);
    expect(written).toEqual({ entry: learning, challenge: finished });
    expect(sync).toMatchObject({
      pending: [
        { kind: "entry", value: learning, expectedRevision: 0 },
        { kind: "challenge", value: finished },
      ],
      archives: [{ local: nothing }, { local: notBegun }],
      receivedQuestionnaireCompletion: true,
      receivedChallengeCompletion: true,
    });
    expect(sync.transfers?.[0]?.items.map(({ requestId }) => requestId)).toEqual(sync.pending.map(({ id }) => id));
    expect(await apply(sync)).toEqual({ sync, apply: {} });
  });

  test.each<[string, PreferenceQueue, PreferenceValues]>([
    ["the account's answers changed", empty, { ...account, entry: { ...learning, answers: { start: 0 } } }],
    ["another device was faster", inCloud({ ...learning, answers: { start: 0 } }), account],
  ])("is refused when %s after the plan", async (_, queue, locals) => {
    await expect(apply(queue, locals)).rejects.toThrow("账号问卷或云端记录已变化");
  });
});

test("answers of the account stand in the way only when they say something else", () => {
  expect(entryAnswersConflict(learning, undefined, nothing, { ...learning, answers: { goal: [0, 3], start: 1 } })).toBe(
    false,
  );
  expect(entryAnswersConflict(learning, nothing, trading)).toBe(true);
});
