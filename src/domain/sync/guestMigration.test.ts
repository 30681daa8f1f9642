/*
 * Follows one guest's record from its preview through the choice of lessons to the plan and its
 * application. The preview is made once and shared, while each migration test builds its own
 * account document and journal. The tests check that applying is repeatable, that the account's
 * own learning survives the merge, and that a plan is refused once the account has moved on.
 */
import { beforeAll, describe, expect, test } from "vitest";
import type { Lesson } from "../course/lesson";
import { JournalRefusalError } from "./journalRefusal";
import { learningDocument, learningHeadOf, now, publishedLesson } from "./learningSync.testing";
import { createLearningSyncRecord, type LearningSyncRecord } from "./learningSyncRecord";
import type { LearningDocument } from "./localLearning";
import { applyGuestMigration, type GuestMigrationPlan, openLessons, planGuestMigration } from "./guestMigration";
import { type GuestMigrationPreview, previewGuestRecord } from "./guestPreview";
import { isValidGuestMigrationRecord } from "../account/migrationBatch";
import { restartLearningSync } from "./restartLearningSync";

const stateKey = "tarnel-learner-state-v1:test";
/**
 * `soon` is three days after `at`. In the guest's record, a completion dated `soon` comes along
 * without its date.
 */
const at = "2027-01-04T08:00:00.000Z";
const soon = "2027-01-07T08:00:00.000Z";
const lessons: readonly Lesson[] = [
  publishedLesson(),
  { ...publishedLesson(1, "day-2"), requiresCompletedLessonIds: ["basics-day-1"] },
  { ...publishedLesson(1, "day-3"), requiresCompletedLessonIds: ["basics-day-2"] },
];
const [first, second, third] = lessons.map(({ id }) => id) as [string, string, string];
/**
 * Stored as wrong whatever the answer, so a `correct: true` in the preview can only come from
 * grading.
 */
const attempt = (answer: string, attemptedAt = at) => ({ answer: [answer], attemptedAt, correct: false });

/** Has completed two lessons, and begun the third. */
const guest = {
  displayName: " 小林 ",
  profileAvatar: "plant",
  paperAccount: { cycleId: "cycle" },
  completedLessonIds: [first, second, "archived-lesson"],
  lessonCompletedAt: { [first]: at, [second]: soon },
  lessonProgress: { [third]: { pageIndex: 2, matching: {}, answers: { "day-3-q1": ["B"] } } },
  quizAttempts: { [first]: { "day-1-q1": [attempt("A"), attempt("B"), attempt("B", soon), attempt("C")] } },
  studyTimeMillisecondsByLesson: { [first]: 60_000, [second]: -5, [third]: 0 },
};

let preview: GuestMigrationPreview;
// Runs before the tests but after the tables of `test.each` are built, so rows must not read
// `preview` themselves; only the test bodies do.
beforeAll(async () => {
  preview = await previewGuestRecord(JSON.stringify(guest), lessons, now);
});

test("a guest's record shows what can come along, and says what can't", () => {
  expect(preview).toMatchObject({
    cycle: "cycle",
    profile: { displayName: "小林", avatar: "plant" },
    warnings: ["1 节已归档、未开放或无法识别的记录不迁入，原游客数据保留。"],
    lessons: [
      {
        completed: true,
        completedAt: at,
        // Graded anew.
        attempts: { "day-1-q1": [{ correct: false }, { correct: true }] },
        studyMilliseconds: 60_000,
        notes: ["有 2 条不兼容、超期或无效尝试不迁入。"],
      },
      {
        completed: true,
        studyMilliseconds: 0,
        notes: ["原完成时间无法核验，迁入历史不附加推测日期。", "无效学习时长不迁入。"],
      },
      { completed: false, pageIndex: 2, answers: { "day-3-q1": ["B"] }, notes: [] },
    ],
  });
  // `toMatchObject` passes over additional members, so the missing date needs a check of its own.
  expect(preview.lessons[1]).not.toHaveProperty("completedAt");
});

test.each([
  [null, "这台设备没有游客学习记录。"],
  ["[1]", "游客记录损坏，原文保留，请先导出。"],
  [
    JSON.stringify({ paperAccount: { cycleId: "x".repeat(201) } }),
    "游客记录的来源标记异常，原数据保留，请先导出核对。",
  ],
])("a record that can't be trusted is refused: %.20s", (raw, message) =>
  expect(previewGuestRecord(raw, lessons, now)).rejects.toThrow(message),
);

// In the first row the second lesson drops out because the first is neither chosen nor completed.
// That takes away what the third builds on, so nothing is left.
test.each([
  ["without the ones before them, they would vanish", [second, third], [], []],
  ["all together they hold", [first, second, third], [], [first, second, third]],
  ["the account may have completed the first", [second, third], [first], [second, third]],
])("lessons that build on others: %s", (_, chosen, completedLessonIds, open) =>
  expect([...openLessons(new Set(chosen), preview.lessons, { completedLessonIds }, lessons)]).toEqual(open),
);

describe("a migration", () => {
  const empty = createLearningSyncRecord(stateKey);
  // `cloud` is present with an undefined profile: the account was read and has none. Leaving
  // `cloud` out would make planning throw, as the profile is included.
  const plan = (document: LearningDocument, journal: LearningSyncRecord = empty, lessonIds = [first, second, third]) =>
    planGuestMigration(
      { preview, lessonIds: new Set(lessonIds), includeProfile: true },
      { stateKey, document, journal, cloud: { profile: undefined } },
      lessons,
      now,
    );

  test("brings the learning once, however often it is applied", async () => {
    const document = learningDocument();
    const agreed = await plan(document);
    const { state, journal } = applyGuestMigration(document, empty, agreed, now);
    expect(state).toMatchObject({
      completedLessonIds: [first, second],
      lessonCompletedAt: { [first]: at },
      lessonProgress: { [third]: { pageIndex: 2, answers: { "day-3-q1": ["B"] } } },
      studyTimeMillisecondsByLesson: { [first]: 60_000 },
      // Neither XP nor simulated funds are paid for them.
      historicalLearningIds: [first, second],
      paperAccount: { historicalLessonIds: [first, second] },
    });
    // One import per lesson, in the order of the preview.
    expect(journal.pending.map(({ kind, lessonId }) => `${kind} ${lessonId}`)).toEqual(
      [first, second, third].map((id) => `import ${id}`),
    );
    expect(journal.migrations).toMatchObject([
      { id: agreed.id, profile: { requestId: agreed.id, expectedRevision: 0 } },
    ]);
    expect(journal.migrations!.every(isValidGuestMigrationRecord)).toBe(true);
    // The account had nothing of these lessons, so there was nothing to copy.
    expect(journal.archives).toEqual([]);

    // The journal already holds a batch with the plan's id, so both arguments come back as they
    // were.
    const again = applyGuestMigration(state, journal, agreed, now);
    expect([again.state, again.journal]).toEqual([state, journal]);
    // The time of planning isn't part of the id, only the source, the choice and the account's
    // state are.
    expect((await plan(document)).id).toBe(agreed.id);

    // The learner resets the account's record before anything was sent, and wants the guest's again.
    const reset = { ...restartLearningSync(journal, state, now), paused: false };
    // The plan is applied to the original document, not to `state`. The stopped batch doesn't
    // count as done, so the three imports are queued again and the new batch takes its place
    // instead of joining it. `paused` is cleared above because planning and applying both refuse a
    // paused journal.
    const anew = applyGuestMigration(document, reset, await plan(document, reset), now);
    expect(anew.state).toEqual(state);
    expect(anew.journal.pending).toHaveLength(3);
    expect(anew.journal.migrations).toHaveLength(1);
  });

  test("lets the account's own records grow, and keeps a copy of them", async () => {
    // The same answer at the same time as one of the guest's attempts, so it must not be added
    // twice.
    const own = attempt("B");
    const document = learningDocument({
      completedLessonIds: [first],
      lessonCompletedAt: { [first]: soon },
      quizAttempts: { [first]: { "day-1-q1": [{ ...own, correct: true }, attempt("A", soon)] } },
      studyTimeMillisecondsByLesson: { [first]: 90_000 },
    });
    const { state, journal } = applyGuestMigration(document, empty, await plan(document), now);
    // The account's completion date wins over the guest's, though it is the later one.
    expect(state.lessonCompletedAt[first]).toBe(soon);
    // The larger of 90,000 and 60,000, not their sum.
    expect(state.studyTimeMillisecondsByLesson[first]).toBe(90_000);
    // The guest's A has the same time as the account's B. The sort is stable and the account's
    // attempts go in first, so B stays ahead.
    expect(state.quizAttempts[first]!["day-1-q1"]!.map(({ answer, source }) => [...answer, source])).toEqual([
      ["B", undefined],
      ["A", "imported"],
      ["A", undefined],
    ]);
    expect(journal.archives).toMatchObject([{ local: { completed: true, milliseconds: 90_000 } }]);
  });

  const changed = "账号学习记录已变化，请重新预览并核对后迁入。";
  // Each row gives the document and the journal changes that the plan meets when it is applied. In
  // the last row the added "x" keeps all 50 ids different from the plan's; an equal id would count
  // as already applied and return without an error.
  test.each<[string, (agreed: GuestMigrationPlan) => [LearningDocument, Partial<LearningSyncRecord>], string]>([
    [
      "the learner goes on learning",
      () => [learningDocument({ studyTimeMillisecondsByLesson: { [first]: 1 } }), {}],
      changed,
    ],
    [
      "another device does",
      () => [learningDocument(), { heads: { "basics/basics-day-1@managed:1": learningHeadOf() } }],
      changed,
    ],
    ["syncing is paused", () => [learningDocument(), { paused: true }], "同步已暂停，尚未迁入记录。"],
    [
      "there are too many already",
      ({ id }) => [
        learningDocument(),
        {
          migrations: Array.from({ length: 50 }, (_, index) => ({
            id: id.replace(/.{2}$/, `${10 + index}`) + "x",
            sourceFingerprint: "",
            sourceCycle: "",
            createdAt: at,
            items: [],
          })),
        },
      ],
      "游客迁移记录达到50批，请先导出并处理历史，再继续迁入。",
    ],
  ])("changes nothing when %s after the plan", async (_, change, message) => {
    const agreed = await plan(learningDocument());
    const [document, journal] = change(agreed);
    // A function, since applying throws at once, and called twice to check both the message and
    // the class.
    const apply = () => applyGuestMigration(document, { ...empty, ...journal }, agreed, now);
    expect(apply).toThrow(message);
    expect(apply).toThrow(JournalRefusalError);
  });
});
