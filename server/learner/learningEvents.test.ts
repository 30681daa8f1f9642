/*
 * Sends learning events to the database procedure submit_learning_event and checks what it grades,
 * stores, repeats and refuses. A test describes only the kind and payload of an event; eventOf
 * makes it whole, submit sends it and parses the receipt, and study sends a series in order. What
 * was stored is read back through headsOf and the parser for head pages. The tests share the
 * registered lessons and the clock backend.now, but each makes a learner of its own, so that
 * revisions start from 0 again.
 */
import { randomUUID } from "node:crypto";
import { assert, asyncProperty, constantFrom } from "fast-check";
import { beforeAll, expect, test } from "vitest";
import { damaged } from "../../src/domain/base/damaged.testing";
import { buildContentVersion } from "../../src/domain/sync/contentVersion";
import { isLearningSyncEvent, type LearningSyncEvent } from "../../src/domain/sync/learningEvent";
import { parseHeadPage, parseLearningEventReceipt } from "../../src/domain/sync/learningReplies";
import { createLearningSyncRecord } from "../../src/domain/sync/learningSyncRecord";
import { isAfterRestoration } from "../../src/domain/sync/restoredBackend";
import { announceRestoration } from "./announceRestoration";
import { onEachDatabase, type TestLearner } from "./testing/backend";
import { publishedLesson, register } from "./testing/lessons";

const lesson = publishedLesson("options", "day1");
/**
 * Holds the right answer to all three questions, so it also serves as the payload of a completion
 * that must be accepted. The second answer is a set, for which C, A is as good as A, C; the third
 * is an order.
 */
const place = {
  pageIndex: 4,
  matching: { call: "buy" },
  answers: { "day1-q1": ["B"], "day1-q2": ["C", "A"], "day1-q3": ["C", "A", "B"] },
};
/**
 * Lacks the attempts that an import also carries. Each test adds its own.
 */
const imported = {
  ...place,
  completed: true,
  studyMilliseconds: 60_000,
  historicalCompletedAt: "2026-12-01T08:00:00.000Z",
  sourceKey: "a".repeat(64),
};

type Content = Pick<LearningSyncEvent, "kind" | "payload">;

/**
 * Fills in what a test doesn't care about. Each call draws a new id, so two calls with the same
 * content make two events; a test of repetition has to send the same object again. The changes are
 * spread last and win over both the defaults and the content.
 */
function eventOf(
  content: Content,
  expectedRevision: number,
  changes: Partial<LearningSyncEvent> = {},
): LearningSyncEvent {
  // Every event comes from a new device, which is why the sequence can stay at 1.
  const event = {
    courseId: lesson.courseId,
    lessonId: lesson.id,
    contentVersion: "managed:1",
    occurredAt: "2027-01-05T10:00:00.000Z",
    ...content,
    id: randomUUID(),
    deviceId: randomUUID(),
    sequence: 1,
    expectedRevision,
    ...changes,
  };
  if (!isLearningSyncEvent(event)) throw new Error("No device sends this event.");
  return event;
}

onEachDatabase("learning events", (backend) => {
  // Takes an unknown event because some tests send broken ones on purpose. The result is a tuple,
  // so that it can be spread into learner.call as well as learner.codeOf.
  const call = (event: unknown) => ["submit_learning_event", { p_event: event, p_generation: 0 }] as const;
  const submit = async (learner: TestLearner, event: LearningSyncEvent) =>
    parseLearningEventReceipt(await learner.call(...call(event)), event);
  /** Sends one event after the other, as a device does. */
  const study = async (learner: TestLearner, ...contents: Content[]) => {
    const receipts = [];
    // The index is the expected revision: the first event expects 0, the second 1. This only works
    // for a learner who has nothing yet for this lesson version, and only if each event is awaited
    // before the next is sent. At least one content is needed, or there is no last receipt to
    // return.
    for (const [revision, content] of contents.entries())
      receipts.push(await submit(learner, eventOf(content, revision)));
    return receipts.at(-1)!;
  };
  // The order by last_sequence puts the head that was written last at the end, on which several
  // expectations below rely.
  const headsOf = async (learner: TestLearner) =>
    parseHeadPage(await learner.read("learner_learning_heads", "order=last_sequence"), learner.id, 0).snapshots;

  // The second version of day1 and the lesson day2 are there for the tests that write to more than
  // one head.
  beforeAll(() => register(backend, lesson, publishedLesson("options", "day1", 2), publishedLesson("options", "day2")));

  test("a lesson studied from start to end", async () => {
    const learner = backend.learner();
    // The server's clock is set apart from the 10:00 at which the events say they occurred, so
    // that the expectations can tell the two times apart: completedAt is the server's, attemptedAt
    // the device's.
    backend.now = Date.parse("2027-01-05T16:30:00Z");
    const attempt = (questionId: string, answer: string[]): Content => ({
      kind: "attempt",
      payload: { questionId, answer },
    });
    const { snapshot } = await study(
      learner,
      { kind: "position", payload: { pageIndex: 1, matching: {}, answers: { "day1-q1": ["A"] } } },
      attempt("day1-q1", ["A"]),
      attempt("day1-q1", ["B"]),
      { kind: "study", payload: { milliseconds: 300_000 } },
      { kind: "study", payload: { milliseconds: 5 } },
      { kind: "complete", payload: place },
    );
    // Six events make revision 6, and the two study times add up: 300,000 + 5 = 300,005. The page
    // and answers are those of the completion, which replaced the earlier position with its wrong
    // answer.
    expect(snapshot).toMatchObject({
      revision: 6,
      lastSequence: 6,
      progress: { ...place, completed: true, studyMilliseconds: 300_005 },
      attempts: {
        "day1-q1": [
          { answer: ["A"], correct: false },
          { answer: ["B"], correct: true, attemptedAt: "2027-01-05T10:00:00.000Z" },
        ],
      },
      completionSource: "validated",
      completedAt: "2027-01-05T16:30:00.000Z",
    });
    // The head that a device would download must equal the one that came with the last receipt.
    expect(await headsOf(learner)).toEqual([snapshot]);
  });

  // The first answer of each list is the right one. A set may come in another order but not with a
  // choice missing or added, while an order must match place by place.
  test.each([
    ["one choice", "q1", [["B"], ["A"], ["B", "A"]]],
    ["a set", "q2", [["C", "A"], ["A"], ["A", "B", "C"]]],
    [
      "an order",
      "q3",
      [
        ["C", "A", "B"],
        ["A", "B", "C"],
        ["C", "A"],
      ],
    ],
  ])("%s is graded as on the device", async (_, question, answers) => {
    const learner = backend.learner();
    const grades = [];
    for (const [revision, answer] of answers.entries()) {
      const event = eventOf({ kind: "attempt", payload: { questionId: `day1-${question}`, answer } }, revision);
      // A wrong answer is still an accepted event and raises the revision, so the next one can
      // expect the index as before.
      grades.push((await submit(learner, event)).correct);
    }
    expect(grades).toEqual(answers.map((_answer, index) => index === 0));
  });

  test("a repeated event counts once, and says again what it was worth", async () => {
    const learner = backend.learner();
    const event = eventOf({ kind: "attempt", payload: { questionId: "day1-q1", answer: ["B"] } }, 0);
    const next = eventOf({ kind: "study", payload: { milliseconds: 10 } }, 1);
    // The same id arrives three times at once. Just one of the calls may record it, the other two
    // must be told that it was a replay.
    const answers = await Promise.all([event, event, event].map((same) => submit(learner, same)));
    expect(answers.filter((answer) => !answer.replayed)).toHaveLength(1);
    await submit(learner, next);
    // The receipt of a repeat mixes old and new: the accepted revision and the grade are those of
    // the first time, the snapshot is the current one, which the study event has since moved to
    // revision 2.
    expect(await submit(learner, event)).toMatchObject({
      acceptedRevision: 1,
      replayed: true,
      correct: true,
      snapshot: { revision: 2 },
    });
  });

  test("a completion needs everything right, in the end or on the way", async () => {
    const learner = backend.learner();
    // The second answer is wrong here and the third is missing.
    const half = { ...place, answers: { "day1-q1": ["B"], "day1-q2": ["A"] } };
    expect(await learner.codeOf(...call(eventOf({ kind: "complete", payload: half }, 0)))).toBe("40001");
    expect(await learner.codeOf(...call(eventOf({ kind: "complete", payload: { ...place, matching: {} } }, 0)))).toBe(
      "40001",
    );
    // The refusals above left the revision at 0, so study can begin there. Now the same half is
    // enough: the second and third questions were answered right in attempts, the first is right
    // in the completion itself.
    const { snapshot } = await study(
      learner,
      { kind: "attempt", payload: { questionId: "day1-q2", answer: ["A", "C"] } },
      { kind: "attempt", payload: { questionId: "day1-q3", answer: ["C", "A", "B"] } },
      { kind: "complete", payload: half },
    );
    expect(snapshot.progress.completed).toBe(true);
  });

  test("nothing takes a completion back", async () => {
    const learner = backend.learner();
    const { snapshot } = await study(
      learner,
      { kind: "complete", payload: place },
      { kind: "position", payload: { pageIndex: 0, matching: {}, answers: {} } },
      { kind: "import", payload: { ...imported, attempts: {} } },
    );
    // Both later events are accepted and counted, hence revision 3, but neither the empty position
    // nor the import changes the place or the source. Only the imported study time is added to the
    // 0 from before.
    expect(snapshot).toMatchObject({
      revision: 3,
      completionSource: "validated",
      progress: { ...place, studyMilliseconds: 60_000 },
    });
  });

  test("a guest's history arrives in parts: attempts add up, time and place don't", async () => {
    const learner = backend.learner();
    // Minutes above 59 run on into the next hour, so minute 100 is 09:40.
    const at = (minute: number) => new Date(Date.UTC(2026, 11, 1, 8, minute)).toISOString();
    // Odd minutes give the right answer B, even ones the wrong answer A, so a grade shows which
    // attempt was kept.
    const attempts = (minutes: number[]) =>
      minutes.map((minute) => ({ answer: [minute % 2 ? "B" : "A"], attemptedAt: at(minute) }));
    // Each part repeats the same 60,000 milliseconds. If they were added up, three parts would
    // come to 180,000.
    const part = (minutes: number[]): Content => ({
      kind: "import",
      payload: { ...imported, attempts: { "day1-q1": attempts(minutes) } },
    });
    const many = Array.from({ length: 99 }, (_, minute) => minute + 2);
    // Minutes 0 to 100 are sent, 101 different attempts, with minute 1 in two parts and the first
    // part out of order.
    const { snapshot } = await study(learner, part([1, 0]), part([1, ...many]), part([]));
    expect(snapshot).toMatchObject({
      completionSource: "imported",
      completedAt: "2026-12-01T08:00:00.000Z",
      progress: { ...place, completed: true, studyMilliseconds: 60_000 },
    });
    const kept = snapshot.attempts["day1-q1"]!;
    // Of the 101 attempts the latest hundred remain, sorted by time: minute 0 is dropped and
    // minute 1 appears once.
    expect(kept.map(({ attemptedAt }) => attemptedAt)).toEqual([1, ...many].map(at));
    expect(kept.slice(0, 2)).toMatchObject([{ correct: true, source: "imported" }, { correct: false }]);
  });

  test("a completion of an older version still counts after the next one is published", async () => {
    const learner = backend.learner();
    await submit(
      learner,
      eventOf({ kind: "study", payload: { milliseconds: 10 } }, 0, { contentVersion: "managed:2" }),
    );
    // Expects revision 0 although the learner has already written, because revisions are counted
    // for each lesson version. The sequence runs across all of a learner's versions, so this event
    // gets 2.
    await submit(learner, eventOf({ kind: "complete", payload: place }, 0));
    expect((await headsOf(learner)).map(({ contentVersion, lastSequence }) => [contentVersion, lastSequence])).toEqual([
      ["managed:2", 1],
      ["managed:1", 2],
    ]);
  });

  test("devices that write at once are put in one order, and only one of them wins a revision", async () => {
    const learner = backend.learner();
    // Sixteen events, eight for each of two lessons, all expect revision 0. One for each lesson
    // can win, which leaves 14 refusals.
    const codes = await Promise.all(
      [lesson.id, "options-day2"].flatMap((lessonId) =>
        Array.from({ length: 8 }, () =>
          learner.codeOf(...call(eventOf({ kind: "study", payload: { milliseconds: 1 } }, 0, { lessonId }))),
        ),
      ),
    );
    expect(codes.toSorted()).toEqual([...Array<string>(14).fill("40001"), "accepted", "accepted"]);
    // The refused events used up no sequence number, or there would be gaps between the two heads.
    expect((await headsOf(learner)).map(({ lastSequence }) => lastSequence)).toEqual([1, 2]);
  });

  // The last three events are altered after eventOf has returned, so its check doesn't see the
  // change and the server has to refuse them itself. A new learner stands at revision 0, which
  // makes an expected revision of 3 wrong.
  test.each([
    ["another revision", "40001", eventOf({ kind: "study", payload: { milliseconds: 1 } }, 3)],
    [
      "an unknown version",
      "23503",
      eventOf({ kind: "study", payload: { milliseconds: 1 } }, 0, { contentVersion: "managed:9" }),
    ],
    ["an unknown question", "22023", eventOf({ kind: "attempt", payload: { questionId: "q9", answer: ["A"] } }, 0)],
    // A hundred long texts for an answer would come back with every later reply.
    ["an unknown choice", "22023", eventOf({ kind: "attempt", payload: { questionId: "day1-q1", answer: ["D"] } }, 0)],
    [
      "an unknown choice in a guest's history",
      "22023",
      eventOf(
        {
          kind: "import",
          payload: { ...imported, attempts: { "day1-q1": [{ answer: ["D"], attemptedAt: "2026-12-01T08:00:00Z" }] } },
        },
        0,
      ),
    ],
    [
      "too long a study time",
      "22023",
      { ...eventOf({ kind: "study", payload: { milliseconds: 1 } }, 0), payload: { milliseconds: 300_001 } },
    ],
    [
      "a time that no calendar has",
      "22023",
      { ...eventOf({ kind: "study", payload: { milliseconds: 1 } }, 0), occurredAt: "2027-02-30T10:00:00Z" },
    ],
    [
      "a place without answers",
      "22023",
      { ...eventOf({ kind: "position", payload: place }, 0), payload: { pageIndex: 1, matching: {} } },
    ],
  ])("%s is refused with %s", async (_, code, event) => {
    expect(await backend.learner().codeOf(...call(event))).toBe(code);
  });

  test("whatever an event holds, it is refused or leaves records that devices can read", async () => {
    const contents: Content[] = [
      { kind: "position", payload: place },
      { kind: "attempt", payload: { questionId: "day1-q1", answer: ["B"] } },
      { kind: "study", payload: { milliseconds: 1 } },
      { kind: "complete", payload: place },
      {
        kind: "import",
        payload: { ...imported, attempts: { "day1-q1": [{ answer: ["B"], attemptedAt: "2026-12-01T08:00:00Z" }] } },
      },
    ];
    // Starts from a valid event of each kind and damages it, so that most of its structure can
    // still get past the first checks.
    const events = constantFrom(...contents.map((content) => eventOf(content, 0))).chain(damaged);
    await assert(
      asyncProperty(events, async (event) => {
        const learner = backend.learner();
        // An undefined event is sent as null, since JSON has no undefined. PostgreSQL uses 22P05
        // for characters it can't convert, such as a null character inside a JSON string. Any
        // other code counts as a failure.
        expect(await learner.codeOf(...call(event ?? null))).toMatch(/^(accepted|22023|23503|40001|22P05)$/);
        // Needs no expectation: the test fails if the parser throws on what the event has left
        // behind.
        await headsOf(learner);
      }),
      { numRuns: 200 },
    );
  });

  test("a day's events may take fifty million bytes", async () => {
    const learner = backend.learner();
    const next = (revision: number) =>
      call(eventOf({ kind: "position", payload: { ...place, pageIndex: 1 } }, revision));
    // The first event creates the day's counters, which the update below needs to find.
    await learner.call(...next(0));
    // Leaves less than 100 of the fifty million bytes, and an event with its two UUIDs is longer
    // than that.
    await backend.query("update app.daily_uses set uses = uses + 49999900 where owner_id = $1 and name like '%bytes'", [
      learner.id,
    ]);
    expect(await learner.codeOf(...next(1))).toBe("54000");
    // The same revision is accepted a day later, so the refusal neither stored the event nor moved
    // the revision.
    backend.now += 24 * 3_600_000;
    expect(await learner.codeOf(...next(1))).toBe("accepted");
  });

  test("built-in lessons without a reward are completed as the device says", async () => {
    const builtIn = publishedLesson("built-in", "intro", 1, { publication: undefined, syncVersion: undefined });
    await register(backend, builtIn);
    // The content version is computed from the lesson, as the default managed:1 of eventOf doesn't
    // apply to it.
    const { contentVersion } = await buildContentVersion(builtIn);
    // No answers are given at all. A rewarded lesson would refuse this, as the half completion
    // above shows.
    const event = eventOf({ kind: "complete", payload: { pageIndex: 0, matching: {}, answers: {} } }, 0, {
      courseId: builtIn.courseId,
      lessonId: builtIn.id,
      contentVersion,
    });
    expect((await submit(backend.learner(), event)).snapshot.completionSource).toBe("validated");
  });

  test("devices whose account is newer than a restored backup hear of what others have brought back", async () => {
    // Addresses the database as a whole, not one learner, and so comes after the tests that expect
    // sequences to count from 1.
    await announceRestoration(backend.database, backend.now);
    const { snapshot } = await study(backend.learner(), { kind: "position", payload: place });
    // A device that had already read up to 11. A new learner's single event must still have a
    // sequence that tells it of the restoration.
    const other = { ...createLearningSyncRecord("learner"), cursor: 11 };
    expect(isAfterRestoration(other, snapshot.lastSequence)).toBe(true);
  });
});
