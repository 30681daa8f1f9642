import { randomUUID } from "node:crypto";
import { array, assert, asyncProperty, constantFrom, nat, record } from "fast-check";
import { beforeAll, expect, test } from "vitest";
import { withCloudChosen, withCloudState, withoutCopy } from "../../src/domain/sync/cloudComparison";
import {
  type CloudLearningAction,
  type CloudLearningEvent,
  type CloudLessonProgress,
  type LearningEventResult,
  type LearningScope,
  parseCloudCourseState,
  parseLearningEventResult,
} from "../../src/domain/sync/cloudLessonReply";
import { withEvent, withStart } from "../../src/domain/sync/cloudOutbox";
import { type LearningOutboxRecord, parseOutboxRecord, progressOf } from "../../src/domain/sync/cloudOutboxRecord";
import { replayCloudProgress } from "../../src/domain/sync/cloudPreview";
import { LearningApiError } from "../../src/domain/sync/learningApiError";
import { sendQueuedEvents } from "../../src/domain/sync/sendQueuedEvents";
import { Refusal } from "../local/gateway/refusal";
import { onEachDatabase, type TestLearner } from "./testing/backend";
import { publishedLesson, registerTypicalLesson } from "./testing/lessons";

const lesson = publishedLesson("basics", "day-1");
const right: Record<string, string[]> = { q1: ["B"], q2: ["A", "C"], q3: ["C", "A", "B"] };
const wrong: Record<string, string[]> = { q1: ["A"], q2: ["A"], q3: ["A", "B", "C"] };
const kinds: Record<string, LearningApiError["kind"]> = { "40001": "conflict", "22023": "invalid" };

/** Studies the lesson and sends what was done, by the application's own rules. */
class Device {
  readonly done: CloudLearningEvent[] = [];
  readonly copied: CloudLearningEvent[] = [];
  record: LearningOutboxRecord;

  constructor(
    private readonly learner: TestLearner,
    private readonly scope: LearningScope,
  ) {
    this.record = parseOutboxRecord(undefined, scope, randomUUID());
  }

  study(action: string, choice: number): void {
    const { snapshot, remote, conflict, started } = this.record;
    if (!snapshot || remote || conflict) return;
    if (!started) {
      this.change((known) => withStart(known, randomUUID()));
      return;
    }
    const { currentStep, maxStep, passedQuestionIds, matchingPassed } = replayCloudProgress(this.record, lesson);
    const questionId = `q${(choice % 3) + 1}`;
    const isReady = maxStep === 4 && passedQuestionIds.length === 3 && matchingPassed;
    const actions: Record<string, CloudLearningAction> = {
      "go on": { kind: "step", payload: { stepIndex: Math.min(maxStep + 1, 4) } },
      "go back": { kind: "step", payload: { stepIndex: Math.max(currentStep - 1, 0) } },
      answer: { kind: "answer", payload: { questionId, answer: (choice > 3 ? right : wrong)[questionId]! } },
      match: { kind: "matching", payload: { pairs: { call: "buy" } } },
      read: { kind: "study", payload: { milliseconds: 1000 } },
      complete: isReady ? { kind: "complete", payload: {} } : { kind: "study", payload: { milliseconds: 10 } },
    };
    this.change((known) => withEvent(known, actions[action]!, randomUUID(), currentStep));
  }

  /** Does all that the lesson asks for. */
  finish(): void {
    const rest = ["go on", "go on", "go on", "go on", "go on", "match"];
    for (const action of rest) this.study(action, 0);
    for (const rightChoice of [4, 5, 6]) this.study("answer", rightChoice);
    this.study("complete", 0);
  }

  /** `faults`: what becomes of the first requests. */
  async sync(faults: readonly string[] = []): Promise<void> {
    const left = [...faults];
    const submit = async (event: CloudLearningEvent): Promise<LearningEventResult> => {
      const fault = left.shift();
      if (fault === "request lost") throw new LearningApiError("unconfirmed");
      const answer = await this.call("submit_learning_event", {
        p_event_id: event.id,
        p_kind: event.kind,
        p_payload: event.payload,
        p_expected_revision: event.expectedRevision,
        p_expected_content_origin: this.scope.contentOrigin,
      });
      if (fault === "answer lost") throw new LearningApiError("unconfirmed");
      return parseLearningEventResult(answer, this.scope, event);
    };
    const update = async (change: Parameters<Device["change"]>[0]) => this.change(change);
    const sending = sendQueuedEvents({ isOnline: () => true, update, submit, askForState: () => this.ask() });
    await sending.catch((error: unknown) => {
      if (!(error instanceof LearningApiError)) throw error;
    });
  }

  async read(): Promise<void> {
    const state = await this.ask();
    this.change((known) => withCloudState(known, state, true));
  }

  /** The learner takes the cloud's progress, exports the copy and deletes it. */
  settle(): void {
    if (!this.record.remote) return;
    this.change((known) => withCloudChosen(known, randomUUID(), randomUUID()));
    for (const { id, events } of this.record.recovery) {
      this.copied.push(...events);
      this.change((known) => withoutCopy(known, id));
    }
  }

  private change(change: (known: LearningOutboxRecord) => LearningOutboxRecord): LearningOutboxRecord {
    const known = new Set(this.record.events.map(({ id }) => id));
    this.record = parseOutboxRecord(change(this.record), this.scope, "");
    this.done.push(...this.record.events.filter(({ id }) => !known.has(id)));
    return this.record;
  }

  private async ask() {
    return parseCloudCourseState(await this.call("get_learner_lesson_progress"), this.scope);
  }

  private async call(procedure: string, parameters: object = {}): Promise<unknown> {
    const { sourceId, courseId, version, lessonId, userId } = this.scope;
    const place = { p_source_id: sourceId, p_course_id: courseId, p_version: version, p_lesson_id: lessonId };
    try {
      return await this.learner.call(procedure, { ...place, ...parameters, p_expected_user_id: userId });
    } catch (error) {
      const kind = error instanceof Refusal ? kinds[error.body.code] : undefined;
      throw kind ? new LearningApiError(kind) : error;
    }
  }
}

/** Whether the progress has what the event was about. */
function holds(progress: CloudLessonProgress, event: CloudLearningEvent): boolean {
  switch (event.kind) {
    case "step":
      return progress.maxStep >= event.payload.stepIndex;
    case "answer":
      return JSON.stringify(progress.answers[event.payload.questionId]) === JSON.stringify(event.payload.answer);
    case "matching":
      return progress.matchingPassed;
    case "complete":
      return progress.completed;
    default:
      return false;
  }
}

onEachDatabase("one lesson on two devices", (backend) => {
  beforeAll(() => registerTypicalLesson(backend));

  const action = constantFrom(
    "go on",
    "go on",
    "go back",
    "answer",
    "answer",
    "match",
    "read",
    "complete",
    "sync",
    "look",
  );
  const faults = array(constantFrom("none", "request lost", "answer lost"), { maxLength: 4 });
  const plans = array(record({ device: nat(1), action, choice: nat(8), faults }), { minLength: 10, maxLength: 60 });

  test("ends on the same progress, and all that was done is in it or in a copy", async () => {
    await assert(
      asyncProperty(plans, async (plan) => {
        const learner = backend.learner();
        const scope = {
          userId: learner.id,
          project: "https://learner.test",
          contentOrigin: "https://courses.test",
          sourceId: "main",
          courseId: "basics",
          lessonId: "day-1",
          version: 1,
        };
        const devices = [new Device(learner, scope), new Device(learner, scope)];
        for (const device of devices) await device.read();
        for (const { device: index, action: next, choice, faults: wire } of plan) {
          backend.now += 1000;
          const device = devices[index]!;
          if (next === "sync") await device.sync(wire);
          else if (next === "look") await device.read();
          else if (next === "complete" && choice > 6) device.finish();
          else device.study(next, choice);
        }
        for (const device of [...devices, ...devices, ...devices]) {
          backend.now += 1000;
          await device.sync();
          device.settle();
          await device.sync();
          await device.read();
        }

        const [one, other] = devices.map(({ record: { snapshot, events, remote, conflict } }) => {
          expect({ events, remote, conflict }).toEqual({ events: [], remote: null, conflict: null });
          return progressOf(snapshot);
        });
        expect(one).toEqual(other);
        const isCompleted = devices.some(({ done }) => done.some(({ kind }) => kind === "complete"));
        expect(one!.completed).toBe(isCompleted);

        const accepted = await backend.query<{ id: string; progress: CloudLessonProgress }>(
          "select id, reply -> 'progress' as progress from app.cloud_events where owner_id = $1",
          [learner.id],
        );
        const kept = new Set([...accepted, ...devices.flatMap(({ copied }) => copied)].map(({ id }) => id));
        const lost = devices.flatMap(({ done }) => done).filter(({ id }) => !kept.has(id));
        expect(lost.filter((event) => !accepted.some(({ progress }) => holds(progress, event)))).toEqual([]);
      }),
      { numRuns: 40 },
    );
  });
});
