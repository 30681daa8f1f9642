import { array, assert, constantFrom, property, record } from "fast-check";
import { describe, expect, test } from "vitest";
import { damaged } from "../base/damaged.testing";
import { refusalOf } from "../base/refusal.testing";
import { entryAnswers } from "./entryJourney.testing";
import type { EntryAnswers } from "./entryQuestion";
import {
  applyPreferenceHeads,
  enqueuePreferenceChange,
  resolvePreferenceQueueConflict,
  stopPendingPreferenceRequests,
} from "./preferenceQueue";
import { emptyPreferenceQueue, parsePreferenceQueue, type PreferenceQueue } from "./preferenceQueueRecord";
import {
  canonicalPreferenceJson,
  type ChallengePreferenceValue,
  type EntryPreferenceValue,
  type PreferenceHead,
  type PreferenceValues,
} from "./preferenceValue";
import { bundledEntryContentV2 } from "./questionnaireDocument";

const now = Date.parse("2027-01-05T08:00:00Z");
const at = "2027-01-05T08:00:00.000Z";
const full = "问卷偏好同步记录损坏或超出容量，原记录保留，请先导出。";

const trading = (answers: EntryAnswers): EntryPreferenceValue => ({ version: 1, answers });
const learning = (answers: EntryAnswers): EntryPreferenceValue => ({
  version: 2,
  answers,
  questionnaireContent: bundledEntryContentV2(),
});
const [nothing, mine, theirs] = [trading({}), trading({ start: 1 }), trading({ start: 0 })];
const notBegun: ChallengePreferenceValue = { version: 1, quiz: { at: "start", answers: {} } };
const answered = { start: 0, skill: 1, goal: [], risk: 1, decision: 1, finance: 1, celebrate: 1 } as const;
const finished: ChallengePreferenceValue = {
  version: 1,
  quiz: { at: "end", answers: { ...answered, goal: [1], frequency: 1, loss: 1, profit: 1, bot: 2 } },
};

const entryHead = (revision: number, value: EntryPreferenceValue): PreferenceHead => ({
  kind: "entry",
  revision,
  value,
  updatedAt: at,
});
const challengeHead: PreferenceHead = { kind: "challenge", revision: 1, value: finished, updatedAt: at };
const locals = (entry: EntryPreferenceValue): PreferenceValues => ({ entry, challenge: notBegun });
const withHead = (head: PreferenceHead, more: Partial<PreferenceQueue> = {}): PreferenceQueue => ({
  ...emptyPreferenceQueue(),
  heads: { [head.kind]: head },
  ...more,
});
const withTransfer = (queue: PreferenceQueue): PreferenceQueue => ({
  ...queue,
  transfers: [
    {
      id: "00000000-0000-4000-8000-000000000001",
      origin: "guest",
      createdAt: at,
      items: [{ kind: "entry", sourceFingerprint: "a".repeat(64), requestId: queue.pending[0]!.id, status: "queued" }],
    },
  ],
});
const enqueue = (queue: PreferenceQueue, value: EntryPreferenceValue, previous = nothing) =>
  enqueuePreferenceChange(queue, "entry", value, previous, now);

describe("queuing", () => {
  test("each change builds on the revision that the one before it will make", () => {
    const changes = [mine, trading({ start: 1, skill: 2 }), trading({ start: 1, skill: 3 })];
    const queue = changes.reduce((sync, value) => enqueue(sync, value), withHead(entryHead(4, theirs)));
    expect(queue.pending.map(({ expectedRevision }) => expectedRevision)).toEqual([4, 5, 6]);
    expect(enqueue(emptyPreferenceQueue(), mine).pending[0]).toMatchObject({ expectedRevision: 0, createdAt: at });
    expect(enqueue(queue, mine, mine)).toBe(queue);
  });

  test("the earlier questionnaire never replaces the one about options", () => {
    const queue = withHead(entryHead(4, learning({ start: 0 })));
    expect(() => enqueue(queue, mine)).toThrow("旧版问卷不能覆盖已保存的期权学习问卷");
  });
});

describe("a stored queue", () => {
  const waiting = enqueue(enqueue(emptyPreferenceQueue(), mine), theirs);
  const stopped = stopPendingPreferenceRequests(waiting, now)!;
  const [first, second] = waiting.pending;
  const transfer = withTransfer(waiting).transfers![0]!;

  test.each<[string, object, string]>([
    ["a gap between changes", { pending: [first, { ...second, expectedRevision: 2 }] }, "偏好队列修订不连续"],
    ["a change twice", { pending: [first, first] }, full],
    ["another kind's record", { heads: { entry: challengeHead } }, full],
    ["an agreed value in another spelling", { applied: { entry: '{"answers":{},"version":1}' } }, full],
    ["an unknown kind", { problems: { tools: { kind: "network", message: "", at } } }, full],
    ["a 51st archive", { archives: Array(51).fill(stopped.archives[0]) }, full],
    ["more than 4,000,000 characters", { note: "a".repeat(4_000_000) }, full],
    [
      "a kind twice in one import",
      { transfers: [{ ...transfer, items: Array(2).fill(transfer.items[0]) }] },
      "偏好迁入凭据损坏",
    ],
    ["an import twice", { transfers: [transfer, transfer] }, "偏好迁入批次标识重复"],
  ])("with %s is refused", (_, damage, message) =>
    expect(() => parsePreferenceQueue({ ...waiting, ...damage })).toThrow(message),
  );

  test("is given back itself, and damage is always reported in the learner's words", () => {
    const complete = withTransfer({ ...stopped, ...withHead(challengeHead), pending: waiting.pending });
    expect(parsePreferenceQueue(complete)).toBe(complete);
    expect(parsePreferenceQueue(undefined)).toEqual(emptyPreferenceQueue());
    assert(
      property(damaged(complete), (stored) => {
        expect(refusalOf(() => parsePreferenceQueue(stored))).toMatch(
          /^$|^(问卷偏好同步记录损坏|偏好队列修订不连续|偏好迁入)/,
        );
      }),
    );
  });

  test("that is full takes no further change", () => {
    const pending = Array.from({ length: 200 }, (_, index) => ({
      ...first!,
      id: `00000000-0000-4000-8000-${String(index).padStart(12, "0")}`,
      expectedRevision: index,
    }));
    const queue = parsePreferenceQueue({ ...waiting, pending });
    expect(() => enqueue(queue, theirs)).toThrow(full);
  });
});

describe("records from the cloud", () => {
  const agreedOn = (value: EntryPreferenceValue) => ({ applied: { entry: canonicalPreferenceJson("entry", value) } });
  const waiting = (revision: number) => ({ pending: enqueue(withHead(entryHead(revision, theirs)), mine).pending });

  test.each<
    [string, Partial<PreferenceQueue>, EntryPreferenceValue, EntryPreferenceValue, "adopt" | "conflict" | "wait"]
  >([
    ["nothing was answered here", {}, nothing, theirs, "adopt"],
    ["only the cloud changed", agreedOn(mine), mine, theirs, "adopt"],
    ["both changed", agreedOn(nothing), mine, theirs, "conflict"],
    ["this device's change still waits", waiting(5), mine, theirs, "wait"],
    ["this device's change builds on an older record", waiting(4), mine, theirs, "conflict"],
    ["the cloud moved on to the newer questionnaire", waiting(5), mine, learning({ start: 1 }), "conflict"],
  ])("when %s", (_, more, local, cloud, expected) => {
    const queue = { ...emptyPreferenceQueue(), ...more };
    const { sync, apply } = applyPreferenceHeads(queue, [entryHead(5, cloud)], locals(local), undefined, now);
    expect(apply).toEqual(expected === "adopt" ? { entry: cloud } : {});
    expect(sync.problems.entry?.kind).toBe(expected === "conflict" ? "conflict" : undefined);
    expect(sync.applied).toEqual(expected === "adopt" ? agreedOn(cloud).applied : queue.applied);
    expect(sync.pending).toEqual(queue.pending);
  });

  test("agreement ends a problem, and a questionnaire finished elsewhere is remembered", () => {
    const problems = { entry: { kind: "network", message: "", at } } as const;
    const queue = { ...emptyPreferenceQueue(), problems };
    const heads = [entryHead(5, mine), challengeHead];
    const { sync, apply } = applyPreferenceHeads(queue, heads, locals(mine), undefined, now);
    expect(sync.problems).toEqual({});
    expect(apply).toEqual({ challenge: finished });
    expect(sync.receivedChallengeCompletion).toBe(true);
  });

  test("only an entry questionnaire without open questions counts as finished elsewhere, whichever answers are kept", () => {
    const complete = learning(entryAnswers);
    const { goal: _goal, ...open } = entryAnswers;
    const take = (cloud: EntryPreferenceValue) =>
      applyPreferenceHeads(emptyPreferenceQueue(), [entryHead(1, cloud)], locals(nothing), undefined, now).sync;
    expect(take(complete).receivedQuestionnaireCompletion).toBe(true);
    expect(take(learning(open)).receivedQuestionnaireCompletion).toBeUndefined();

    const local = learning({ start: 0 });
    const view = { revision: 1, local: canonicalPreferenceJson("entry", local), pendingIds: [] };
    const resolved = resolvePreferenceQueueConflict(
      withHead(entryHead(1, complete)),
      "entry",
      local,
      "local",
      view,
      now,
    );
    expect(resolved.sync.receivedQuestionnaireCompletion).toBe(true);
  });

  test("an accepted request leaves the queue, and its import knows", () => {
    const queue = withTransfer(enqueue(withHead(entryHead(4, theirs)), mine));
    const [request] = queue.pending;
    const accept = (revision: number, id = request!.id) =>
      applyPreferenceHeads(queue, [entryHead(revision, mine)], locals(mine), id, now);
    const { sync, apply } = accept(5);
    expect(sync.pending).toEqual([]);
    expect(sync.transfers![0]!.items[0]!.status).toBe("accepted");
    expect(apply).toEqual({});
    expect(() => accept(4)).toThrow("偏好回执修订无效。");
    expect(() => accept(5, "other")).toThrow("偏好回执不属于当前待同步队列");
  });

  test("records never go back", () => {
    const queue = withHead(entryHead(4, learning({ start: 0 })), agreedOn(learning({ start: 0 })));
    const take = (head: PreferenceHead) =>
      applyPreferenceHeads(queue, [head], locals(learning({ start: 0 })), undefined, now);
    expect(take(entryHead(3, mine)).sync.heads).toEqual(queue.heads);
    expect(() => take(entryHead(4, learning({ start: 1 })))).toThrow("同一偏好修订出现不同内容");
    expect(() => take(entryHead(5, mine))).toThrow("云端问卷语义版本倒退");
  });
});

describe("a conflict", () => {
  const queue = withTransfer(
    enqueue(withHead(entryHead(4, theirs), { problems: { entry: { kind: "conflict", message: "", at } } }), mine),
  );
  const seen = {
    revision: 4,
    local: canonicalPreferenceJson("entry", mine),
    pendingIds: queue.pending.map(({ id }) => id),
  };

  test.each(["cloud", "local"] as const)("ends with the %s choice, and a copy of what was withdrawn", (choice) => {
    const { sync, apply } = resolvePreferenceQueueConflict(queue, "entry", mine, choice, seen, now);
    expect(apply).toEqual(choice === "cloud" ? theirs : undefined);
    expect(sync.archives).toMatchObject([{ kind: "entry", at, local: mine, events: queue.pending }]);
    expect(sync.problems).toEqual({});
    expect(sync.transfers![0]!.items[0]!.status).toBe("stopped");
    const resent = choice === "local" ? [{ value: mine, expectedRevision: 4 }] : [];
    expect(sync.pending).toMatchObject(resent);
    expect(sync.pending).toHaveLength(resent.length);
    expect(sync.pending[0]?.id).not.toBe(queue.pending[0]!.id);
  });

  test("needs no request when both sides hold the same by now", () => {
    const same = withHead(entryHead(4, mine));
    const view = { ...seen, pendingIds: [] };
    expect(resolvePreferenceQueueConflict(same, "entry", mine, "local", view, now).sync.pending).toEqual([]);
  });

  test("isn't decided on an outdated view", () => {
    for (const view of [{ revision: 3 }, { local: "" }, { pendingIds: [] }])
      expect(() => resolvePreferenceQueueConflict(queue, "entry", mine, "local", { ...seen, ...view }, now)).toThrow(
        "偏好记录已变化，请重新核对后确认。",
      );
  });

  test("can't bring the earlier questionnaire back", () => {
    const newer = { ...queue, heads: { entry: entryHead(4, learning({ start: 0 })) } } as PreferenceQueue;
    expect(() => resolvePreferenceQueueConflict(newer, "entry", mine, "local", seen, now)).toThrow(
      "旧版问卷不能覆盖期权学习问卷",
    );
  });
});

test("a reset withdraws every request and keeps the newest choice of each kind", () => {
  const both = enqueuePreferenceChange(
    enqueue(enqueue(withHead(challengeHead), mine), theirs),
    "challenge",
    notBegun,
    finished,
    now,
  );
  const stopped = stopPendingPreferenceRequests(withTransfer(both), now)!;
  expect(stopped).toMatchObject({ pending: [], problems: {}, heads: both.heads, applied: both.applied });
  expect(stopped.archives).toMatchObject([
    { kind: "entry", local: theirs, events: both.pending.slice(0, 2) },
    { kind: "challenge", local: notBegun, events: both.pending.slice(2) },
  ]);
  expect(stopped.transfers![0]!.items[0]!.status).toBe("stopped");
  expect(stopPendingPreferenceRequests(undefined)).toBeUndefined();
});

test("two devices agree in the end, and no choice is lost on the way", () => {
  const choices = [mine, theirs, trading({ start: 0, skill: 1 })];
  type Act = EntryPreferenceValue | "sync" | "cloud" | "local";
  const steps = record({ device: constantFrom(0, 1), act: constantFrom<Act[]>(...choices, "sync", "cloud", "local") });
  assert(
    property(array(steps), (done) => {
      const cloud: EntryPreferenceValue[] = [];
      const devices = [0, 1].map(() => ({ local: nothing, queue: emptyPreferenceQueue() }));

      const take = (device: (typeof devices)[number], acceptedId?: string) => {
        const heads = cloud.slice(-1).map((value) => entryHead(cloud.length, value));
        const { sync, apply } = applyPreferenceHeads(device.queue, heads, locals(device.local), acceptedId, now);
        Object.assign(device, { queue: sync, local: apply.entry ?? device.local });
      };
      const act = (device: (typeof devices)[number], step: Act) => {
        const { queue, local } = device;
        if (typeof step === "object") {
          Object.assign(device, { queue: enqueue(queue, step, local), local: step });
        } else if (step === "sync") {
          for (const { id, value, expectedRevision } of queue.problems.entry ? [] : queue.pending) {
            if (expectedRevision !== cloud.length) break;
            cloud.push(value as EntryPreferenceValue);
            take(device, id);
          }
          take(device);
        } else if (queue.problems.entry) {
          const view = {
            revision: queue.heads.entry!.revision,
            local: canonicalPreferenceJson("entry", local),
            pendingIds: queue.pending.map(({ id }) => id),
          };
          const { sync, apply } = resolvePreferenceQueueConflict(queue, "entry", local, step, view, now);
          Object.assign(device, { queue: sync, local: apply ?? local });
        }
      };

      for (const step of done) act(devices[step.device]!, step.act);
      for (const step of ["sync", "cloud", "sync"] as const) for (const device of devices) act(device, step);
      act(devices[0]!, "sync");

      const kept = devices.flatMap(({ queue }) =>
        queue.archives.flatMap(({ local, events }) => [local, ...events.map(({ value }) => value)]),
      );
      const chosen = done.flatMap((step) => (typeof step.act === "object" ? [step.act] : []));
      expect([...cloud, ...kept]).toEqual(expect.arrayContaining(chosen));
      expect(devices.map(({ local, queue }) => [local, queue.pending])).toEqual(
        devices.map(() => [cloud.at(-1) ?? nothing, []]),
      );
    }),
  );
});
