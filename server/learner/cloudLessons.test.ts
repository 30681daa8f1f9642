import { randomUUID } from "node:crypto";
import { beforeAll, expect, test } from "vitest";
import { validateFundingSnapshot } from "../../src/domain/market/fundingSnapshotReply";
import {
  type CloudLearningAction,
  type LearningScope,
  parseCloudCourseState,
  parseLearningEventResult,
} from "../../src/domain/sync/cloudLessonReply";
import { onEachDatabase, type TestLearner } from "./testing/backend";
import { publishedLesson, register } from "./testing/lessons";

const origin = "https://courses.test";
const lessons = Array.from({ length: 40 }, (_, index) => publishedLesson("options", `day${index + 1}`));
const answers = { q1: ["B"], q2: ["C", "A"], q3: ["C", "A", "B"] };
const wholeLesson: CloudLearningAction[] = [
  ...[0, 1, 2, 3, 4].map((stepIndex) => ({ kind: "step", payload: { stepIndex } }) as const),
  ...Object.entries(answers).map(
    ([questionId, answer]) => ({ kind: "answer", payload: { questionId, answer } }) as const,
  ),
  { kind: "matching", payload: { pairs: { call: "buy" } } },
  { kind: "complete", payload: {} },
];

onEachDatabase("lessons in cloud mode", (backend) => {
  beforeAll(async () => {
    await register(
      backend,
      ...lessons,
      publishedLesson("options", "later", 1, { requiresCompletedLessonIds: ["options-day1"] }),
    );
    await backend.query("insert into app.cloud_sources values ('main', $1, true), ('new-name', $1, true)", [origin]);
  });

  const scopeOf = (learner: TestLearner, lessonId: string): LearningScope => ({
    userId: learner.id,
    project: "https://learner.test",
    contentOrigin: origin,
    sourceId: "main",
    courseId: "options",
    lessonId,
    version: 1,
  });
  const call = (scope: LearningScope, { kind, payload }: CloudLearningAction, revision: number, id = randomUUID()) =>
    [
      "submit_learning_event",
      {
        p_source_id: scope.sourceId,
        p_course_id: scope.courseId,
        p_version: scope.version,
        p_lesson_id: scope.lessonId,
        p_event_id: id,
        p_kind: kind,
        p_payload: payload,
        p_expected_revision: revision,
        p_expected_content_origin: scope.contentOrigin,
        p_expected_user_id: scope.userId,
      },
    ] as const;
  const study = async (learner: TestLearner, lessonId: string, sourceId = "main") => {
    const scope = { ...scopeOf(learner, lessonId), sourceId };
    const results = [];
    for (const [expectedRevision, action] of wholeLesson.entries()) {
      const id = randomUUID();
      const answer = await learner.call(...call(scope, action, expectedRevision, id));
      results.push(parseLearningEventResult(answer, scope, { ...action, id, expectedRevision }));
    }
    return results.at(-1)!;
  };
  const stateOf = async (learner: TestLearner, lessonId: string) => {
    const { userId, sourceId, courseId, version } = scopeOf(learner, lessonId);
    const answer = await learner.call("get_learner_lesson_progress", {
      p_source_id: sourceId,
      p_course_id: courseId,
      p_version: version,
      p_lesson_id: lessonId,
      p_expected_user_id: userId,
    });
    return answer && parseCloudCourseState(answer, scopeOf(learner, lessonId));
  };

  test("a lesson from the first step to its completion", async () => {
    const learner = backend.learner();
    expect(await stateOf(learner, "day1")).toMatchObject({
      active: true,
      enabled: true,
      activeVersion: 1,
      progress: null,
    });
    expect(await stateOf(learner, "later")).toMatchObject({ prerequisitesCompleted: false });
    expect(await learner.codeOf(...call(scopeOf(learner, "later"), wholeLesson[0]!, 0))).toBe("55000");

    const { firstCompletion, xpAwarded, xpTotal, progress } = await study(learner, "day1");
    expect({ firstCompletion, xpAwarded, xpTotal }).toEqual({ firstCompletion: true, xpAwarded: 20, xpTotal: 20 });
    expect(progress).toMatchObject({ answers, matchingPassed: true, completed: true });
    expect(await stateOf(learner, "day1")).toMatchObject({ completedLessonIds: ["day1"], progress });
    expect(await stateOf(learner, "later")).toMatchObject({ prerequisitesCompleted: true });
  });

  test("a lesson completed here opens the next one at the learner's midnight", async () => {
    const learner = backend.learner();
    const reason = async () => {
      const lesson = { p_course_id: "options", p_lesson_id: "options-later" };
      const asked = { ...lesson, p_expected_owner: learner.id, p_generation: 0 };
      return (await learner.call<{ reason: string }>("get_learning_card_access", asked)).reason;
    };
    // Nobody has asked for the course before.
    await study(learner, "day1");
    expect(await reason()).toBe("daily-limit");
    backend.now += 86_400_000;
    expect(await reason()).toBe("ready");
  });

  test("a repeated event gets its first answer, word for word", async () => {
    const learner = backend.learner();
    const first = call(scopeOf(learner, "day1"), wholeLesson[0]!, 0);
    const answer = await learner.call(...first);
    await learner.call(...call(scopeOf(learner, "day1"), wholeLesson[1]!, 1));
    expect(await learner.call(...first)).toEqual(answer);
  });

  test.each<[string, string, CloudLearningAction, Partial<LearningScope>?]>([
    ["a step too far", "22023", { kind: "step", payload: { stepIndex: 1 } }],
    ["a choice that isn't offered", "22023", { kind: "answer", payload: { questionId: "q1", answer: ["D"] } }],
    ["a question of another lesson", "22023", { kind: "answer", payload: { questionId: "q9", answer: ["A"] } }],
    ["a pair that isn't offered", "22023", { kind: "matching", payload: { pairs: { call: "sell" } } }],
    ["a completion without the lesson", "22023", { kind: "complete", payload: {} }],
    ["another course backend", "TRN01", wholeLesson[0]!, { contentOrigin: "https://other.test" }],
    ["an unknown lesson", "55000", wholeLesson[0]!, { lessonId: "day99" }],
    ["an unknown source", "55000", wholeLesson[0]!, { sourceId: "other" }],
  ])("%s is refused with %s", async (_, code, action, changes) => {
    const learner = backend.learner();
    expect(await learner.codeOf(...call({ ...scopeOf(learner, "day1"), ...changes }, action, 0))).toBe(code);
  });

  test("lessons pay simulated dollars into a ledger that devices can check page by page", async () => {
    const learner = backend.learner();
    const page = async (before: number | null) =>
      validateFundingSnapshot(
        await learner.call("get_learner_funding", { p_before_sequence: before, p_expected_user_id: learner.id }),
        learner.id,
        before ?? undefined,
      );
    backend.now = Date.parse("2027-01-04T12:00:00Z");
    await study(learner, "day40");
    expect(await page(null)).toMatchObject({ enabled: false, balanceCents: null, entries: [] });

    await backend.query("update app.settings set value = 'true' where name = 'lesson funding'");
    for (let index = 1; index <= 6; index += 1) await study(learner, `day${index}`);
    const { entries, ...totals } = await page(null);
    expect(entries.map(({ amountCents }) => amountCents)).toEqual([0, 2000, 2000, 5000, 2000, 2000, 2000, 120_000]);
    expect(totals).toMatchObject({
      balanceCents: 135_000,
      totalGrantsCents: 15_000,
      dailyPaidCount: 5,
      dailyPaidCents: 10_000,
      weeklyCompleted: 6,
      weeklyPaid: true,
      nextBeforeSequence: null,
    });

    backend.now = Date.parse("2027-01-10T16:00:00Z");
    // The same lesson, whatever its source is called by now, and one that was learned before lessons paid.
    await study(learner, "day1", "new-name");
    await study(learner, "day40", "new-name");
    expect((await page(null)).entries).toEqual(entries);
    for (let index = 7; index <= 32; index += 1) await study(learner, `day${index}`);
    const newest = await page(null);
    expect(newest).toMatchObject({ lastSequence: 35, nextBeforeSequence: 6, weeklyCompleted: 26 });
    expect((await page(newest.nextBeforeSequence)).entries).toEqual(entries.slice(3));
  });

  test("a lesson that was learned before lessons paid brings nothing, also after an erase", async () => {
    const learner = backend.learner();
    const pay = (on: boolean) =>
      backend.query("update app.settings set value = $1 where name = 'lesson funding'", [String(on)]);
    await pay(false);
    await study(learner, "day1");
    await pay(true);
    const { dataStamp } = await learner.call<{ dataStamp: string }>("get_learner_data_status");
    const erase = { p_request_id: randomUUID(), p_expected_stamp: dataStamp, p_generation: 0 };
    await learner.call("erase_learner_data", erase);
    await learner.call("reopen_learner_data", { p_request_id: randomUUID(), p_generation: 1 });
    backend.now += 60_000;
    await study(learner, "day1");
    await study(learner, "day2");
    const funding = { p_before_sequence: null, p_expected_user_id: learner.id };
    const { entries } = validateFundingSnapshot(await learner.call("get_learner_funding", funding), learner.id);
    expect(entries.map(({ kind, lessonId }) => [kind, lessonId])).toEqual([
      ["lesson", "day2"],
      ["opening", null],
    ]);
  });
});
