import { array, assert, asyncProperty, constantFrom, nat, record } from "fast-check";
import { beforeAll, expect, test } from "vitest";
import type { Lesson } from "../../src/domain/course/lesson";
import { isCorrectAnswer } from "../../src/domain/course/lessonAnswers";
import { buildContentVersion } from "../../src/domain/sync/contentVersion";
import { buildLearningEventDrafts, type LessonChange } from "../../src/domain/sync/learningEvent";
import { type LearningHead, streamOf } from "../../src/domain/sync/learningHead";
import { parseHeadPage, parseLearningEventReceipt } from "../../src/domain/sync/learningReplies";
import {
  appendLearningEvents,
  createLearningSyncRecord,
  parseLearningSyncRecord,
} from "../../src/domain/sync/learningSyncRecord";
import { type LessonContracts, lessonKey } from "../../src/domain/sync/lessonContracts";
import type { LearningDocument } from "../../src/domain/sync/localLearning";
import { mergeLearningHeads } from "../../src/domain/sync/mergeLearningHeads";
import { overtakenMessage } from "../../src/domain/sync/overtakenEvents";
import { findStaleStreams, retireStaleStream } from "../../src/domain/sync/staleStreams";
import { onEachDatabase, type TestBackend, type TestLearner } from "./testing/backend";
import { publishedLesson, register } from "./testing/lessons";

const reference = { origin: "https://courses.test", fingerprint: "", steps: {} };

/** The course in one of its versions, as a device that has it knows it. */
interface Course {
  lessons: Lesson[];
  contracts: LessonContracts;
}

async function courseAt(version: number): Promise<Course> {
  const lessons = ["day1", "day2"].map((id) => publishedLesson("options", id, version));
  const entries = lessons.map(async (lesson) => {
    const contract = await buildContentVersion(lesson);
    return [lessonKey(lesson.courseId, lesson.id), { lesson, contract, configuredOrigin: reference.origin }] as const;
  });
  return { lessons, contracts: new Map(await Promise.all(entries)) };
}

/** Studies and syncs by the application's own rules. */
class Device {
  document: LearningDocument = {
    completedLessonIds: [],
    lessonCompletedAt: {},
    lessonProgress: {},
    quizAttempts: {},
    studyTimeMillisecondsByLesson: {},
    lessonFeedback: {},
    historicalLearningIds: [],
    paperAccount: null,
  };
  journal = createLearningSyncRecord("test");
  readonly completed = new Set<string>();

  constructor(
    private readonly backend: TestBackend,
    private readonly learner: TestLearner,
    private course: Course,
  ) {}

  async study(action: string, place: number, choice: number): Promise<void> {
    const lesson = this.course.lessons[place]!;
    if (this.document.completedLessonIds.includes(lesson.id) || action === "study")
      await this.spendTime(lesson, choice + 1);
    else if (action === "answer") await this.answer(lesson, choice % 3, choice > 9);
    else if (action === "turn page") await this.turnPage(lesson, choice % 5);
    else await this.complete(lesson);
  }

  private async write(change: LessonChange, fields: Partial<LearningDocument>): Promise<void> {
    const after = { ...this.document, ...fields };
    const drafts = await buildLearningEventDrafts(change, this.document, after, this.course.lessons, this.backend.now);
    this.journal = appendLearningEvents(this.journal, drafts);
    this.document = after;
  }

  private spendTime(lesson: Lesson, milliseconds: number) {
    const times = this.document.studyTimeMillisecondsByLesson;
    const studyTimeMillisecondsByLesson = { ...times, [lesson.id]: (times[lesson.id] ?? 0) + milliseconds };
    return this.write({ kind: "study", lesson }, { studyTimeMillisecondsByLesson });
  }

  private answer(lesson: Lesson, index: number, isRight: boolean) {
    const question = lesson.questions[index]!;
    const answer = isRight ? [question.answer].flat() : ["A"];
    const { quizAttempts } = this.document;
    const attempts = quizAttempts[lesson.id] ?? {};
    const attempt = { answer, correct: isCorrectAnswer(question, answer), attemptedAt: this.time() };
    const answered = { ...attempts, [question.id]: [...(attempts[question.id] ?? []), attempt] };
    return this.write(
      { kind: "attempt", lesson, questionId: question.id, answer },
      { quizAttempts: { ...quizAttempts, [lesson.id]: answered } },
    );
  }

  private turnPage(lesson: Lesson, pageIndex: number) {
    const position = { pageIndex, matching: { call: "buy" }, updatedAt: this.time() };
    const lessonProgress = { ...this.document.lessonProgress, [lesson.id]: position };
    return this.write({ kind: "position", lesson }, { lessonProgress });
  }

  private async complete(lesson: Lesson) {
    for (const index of lesson.questions.keys()) await this.answer(lesson, index, true);
    await this.turnPage(lesson, 4);
    const { completedLessonIds, lessonCompletedAt, lessonProgress } = this.document;
    const { [lesson.id]: _position, ...otherProgress } = lessonProgress;
    this.completed.add(lesson.id);
    await this.write(
      { kind: "complete", lesson },
      {
        completedLessonIds: [...completedLessonIds, lesson.id],
        lessonCompletedAt: { ...lessonCompletedAt, [lesson.id]: this.time() },
        lessonProgress: otherProgress,
      },
    );
  }

  private time(): string {
    return new Date(this.backend.now).toISOString();
  }

  updateCourse(course: Course): void {
    this.course = course;
    this.merge([], {});
  }

  async sync(): Promise<void> {
    for (const event of this.journal.pending) {
      if (this.journal.problems[streamOf(event)]) continue;
      const call = ["submit_learning_event", { p_event: event, p_generation: 0 }] as const;
      const answer = await this.learner.call(...call).catch((error: { body?: { code: string } }) => {
        if (error.body?.code !== "40001") throw error;
      });
      if (answer) {
        this.merge([parseLearningEventReceipt(answer, event).snapshot], { acknowledged: [event.id] });
      } else {
        const problem = { kind: "conflict" as const, message: overtakenMessage, at: event.occurredAt };
        this.journal = { ...this.journal, problems: { ...this.journal.problems, [streamOf(event)]: problem } };
      }
    }
    const { cursor } = this.journal;
    const search = `last_sequence=gt.${cursor}&order=last_sequence&limit=100`;
    const page = parseHeadPage(await this.learner.read("learner_learning_heads", search), this.learner.id, cursor);
    this.merge(page.snapshots, { cursor: page.cursor });
  }

  /** The learner takes the cloud's record wherever it differs. */
  settle(): void {
    const { contracts } = this.course;
    for (const stream of Object.keys(this.journal.problems)) {
      if (!findStaleStreams(this.journal, contracts).includes(stream)) {
        this.merge([], { forceStream: stream });
        continue;
      }
      const pendingIds = this.journal.pending.filter((event) => streamOf(event) === stream).map(({ id }) => id);
      const view = { pendingIds, headRevision: this.journal.heads[stream]?.revision ?? 0 };
      const { document, journal, backend } = this;
      this.keep(retireStaleStream(document, journal, stream, contracts, view, backend.now, reference));
    }
  }

  private merge(heads: LearningHead[], options: Parameters<typeof mergeLearningHeads>[4]): void {
    const { document, journal, course, backend } = this;
    this.keep(mergeLearningHeads(document, journal, heads, course.contracts, options, backend.now, reference));
  }

  private keep({ state, journal }: ReturnType<typeof mergeLearningHeads<LearningDocument>>): void {
    this.document = state;
    this.journal = parseLearningSyncRecord(journal, "test");
  }
}

onEachDatabase("two devices of one learner", (backend) => {
  let courses: [Course, Course];
  beforeAll(async () => {
    courses = [await courseAt(1), await courseAt(2)];
    await register(backend, ...courses.flatMap(({ lessons }) => lessons));
  });

  const action = constantFrom(
    "turn page",
    "turn page",
    "answer",
    "complete",
    "complete",
    "study",
    "sync",
    "sync",
    "update",
  );
  const plans = array(record({ device: nat(1), action, place: nat(1), choice: nat(20) }), {
    minLength: 5,
    maxLength: 40,
  });

  test("end up alike, and all that was done is in the cloud or in a copy", async () => {
    await assert(
      asyncProperty(plans, async (plan) => {
        const learner = backend.learner();
        const devices = [1, 2].map(() => new Device(backend, learner, courses[0]));
        const done = new Set<string>();
        for (const { device: index, action: next, place, choice } of plan) {
          backend.now += 1000;
          const device = devices[index]!;
          // Until it is sent, an event may take in what follows it. It then goes by a new id.
          const waiting = device.journal.pending.map(({ id }) => id);
          if (next === "sync") await device.sync();
          else if (next === "update") device.updateCourse(courses[1]);
          else {
            await device.study(next, place, choice);
            for (const id of waiting) done.delete(id);
            for (const { id } of device.journal.pending) done.add(id);
          }
        }
        const isUpdated = plan.some(({ action: next }) => next === "update");
        for (const device of [...devices, ...devices, ...devices]) {
          device.updateCourse(courses[isUpdated ? 1 : 0]);
          await device.sync();
          device.settle();
        }
        const accepted = await backend.query<{ id: string; kind: string; lesson_id: string }>(
          "select id, kind, lesson_id from app.learning_events where owner_id = $1",
          [learner.id],
        );
        const copies = devices.flatMap(({ journal }) => journal.archives.flatMap(({ events }) => events));
        const kept = new Set([...accepted, ...copies].map(({ id }) => id));
        expect([...done].filter((id) => !kept.has(id))).toEqual([]);
        const completed = new Set(accepted.filter(({ kind }) => kind === "complete").map((event) => event.lesson_id));
        // Whatever the other device did in it, a lesson that was completed stays so.
        expect(completed).toEqual(new Set(devices.flatMap((device) => [...device.completed])));
        for (const { document, journal } of devices) {
          expect([journal.pending, journal.problems]).toEqual([[], {}]);
          expect(new Set(document.completedLessonIds)).toEqual(completed);
        }
        // Each device finds its own place in a new version, and tells it when the learner goes on.
        const [one, other] = devices.map(({ document }) => [
          document.quizAttempts,
          isUpdated ? {} : document.lessonProgress,
        ]);
        expect(one).toEqual(other);
      }),
      { numRuns: 12 },
    );
  });
});
