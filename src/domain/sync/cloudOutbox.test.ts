import { expect, test } from "vitest";
import { newUuid } from "../base/ids";
import { lacksRoomForCopy, withCloudChosen, withCloudState, withRefusal, withRestoredCopy } from "./cloudComparison";
import { cloudLesson } from "./cloudLesson.testing";
import {
  type CloudCourseState,
  type CloudLearningAction,
  type CloudLessonProgress,
  emptyCloudLessonProgress,
} from "./cloudLessonReply";
import { withAttempt, withDraftAnswer, withEvent, withStart } from "./cloudOutbox";
import { type LearningOutboxRecord, parseOutboxRecord } from "./cloudOutboxRecord";

const { scope, publication } = cloudLesson();
const time = "2027-01-05T10:00:00.000000+00:00";
const later = "2027-01-05T10:00:00.000500+00:00";
const atStep = (step: number, revision = 7): CloudLessonProgress => ({
  ...emptyCloudLessonProgress,
  revision,
  currentStep: step,
  maxStep: step,
  visitedSteps: Array.from({ length: step + 1 }, (_, index) => index),
  updatedAt: time,
});
const stateWith = (
  progress: CloudLessonProgress | null,
  changes: Partial<CloudCourseState> = {},
): CloudCourseState => ({
  ...publication,
  active: true,
  enabled: true,
  prerequisitesCompleted: true,
  activeVersion: 1,
  completedLessonIds: [],
  serverTime: time,
  progress,
  ...changes,
});
const study: CloudLearningAction = { kind: "study", payload: { milliseconds: 15_000 } };
const complete: CloudLearningAction = { kind: "complete", payload: {} };
const answer = (...choices: string[]): CloudLearningAction => ({
  kind: "answer",
  payload: { questionId: "q1", answer: choices },
});

/** A learner on the third step, with these actions since the server last answered. */
function studied(...actions: CloudLearningAction[]): LearningOutboxRecord {
  const begun = withCloudState(parseOutboxRecord(undefined, scope, newUuid()), stateWith(atStep(2)), true);
  return actions.reduce((known, action) => withEvent(known, action, newUuid()), withStart(begun, newUuid()));
}
const kinds = ({ events }: LearningOutboxRecord) =>
  events.map(({ kind, expectedRevision }) => [kind, expectedRevision]);

test("two quick presses count once, equal pieces of study time twice, and nothing follows a completion", () => {
  const known = studied(answer("A"), answer("A"), study, study, complete, study);
  expect(kinds(known)).toEqual([
    ["answer", 7],
    ["study", 8],
    ["study", 9],
    ["complete", 10],
  ]);
  expect(parseOutboxRecord(known, scope, "")).toEqual(known);
});

test("a press on a step that another tab has left is refused, and so is a choice that it has changed", () => {
  const moved = studied({ kind: "step", payload: { stepIndex: 3 } });
  expect(() => withEvent(moved, answer("A"), newUuid(), 2)).toThrow("学习请求未能安全保存或读取");
  const chosen = withDraftAnswer(moved, "__proto__", ["A"], []);
  expect(() => withDraftAnswer(chosen, "__proto__", ["B"], [])).toThrow("学习请求未能安全保存或读取");
  expect(withDraftAnswer(chosen, "__proto__", ["B"], ["A"]).draft.answers).toEqual({ ["__proto__"]: ["B"] });
});

const further = stateWith(atStep(4, 9));
const onlyStudied = stateWith({ ...atStep(2, 9), studyMilliseconds: 30_000 });
const sent = (known: LearningOutboxRecord) => withAttempt(known);

test.each<[string, LearningOutboxRecord, CloudCourseState, "snapshot" | "remote" | "ignored"]>([
  ["another device went on, nothing waits here", studied(), further, "snapshot"],
  ["another device went on, study time waits here", studied(study), further, "snapshot"],
  ["another device went on, an answer waits here", studied(answer("A")), further, "remote"],
  ["another device went on, a completion waits here", studied(answer("A"), complete), further, "snapshot"],
  ["another device only studied, an answer waits here", studied(answer("A")), onlyStudied, "snapshot"],
  ["the first event may have counted", sent(studied(answer("A"))), further, "ignored"],
  ["an older answer", studied(), stateWith(atStep(1, 6)), "ignored"],
  ["the same time", studied(), stateWith(atStep(2)), "ignored"],
  ["half a millisecond later", studied(), stateWith(atStep(2), { serverTime: later }), "snapshot"],
  ["the learner has erased the cloud's records", studied(), stateWith(null, { serverTime: later }), "remote"],
  ["the course has a new version", studied(), { ...further, active: false, activeVersion: 2 }, "remote"],
])("news from the cloud: %s", (_, known, state, place) => {
  const next = withCloudState(known, state, true);
  expect(next.snapshot === state ? "snapshot" : next.remote === state ? "remote" : "ignored").toBe(place);
  expect(kinds(next)).toEqual(known.events.map(({ kind }, i) => [kind, (next.snapshot?.progress?.revision ?? 0) + i]));
});

test("an earlier place is believed only if nothing was confirmed while the server was asked", () => {
  const erased = stateWith(null, { serverTime: later });
  const known = studied();
  expect(withCloudState(known, erased, false)).toBe(known);
});

/** Refused, because another device has gone on. */
function compared(known: LearningOutboxRecord, state: CloudCourseState) {
  return withRefusal(known, known, "conflict", state);
}

test("choosing the cloud's progress copies only what that lacks, and study time goes on", () => {
  const known = compared(withDraftAnswer(studied(answer("A"), study), "q2", ["B"], []), further);
  const chosen = withCloudChosen(known, newUuid(), newUuid());
  expect(kinds(chosen)).toEqual([["study", 9]]);
  expect(chosen.recovery).toMatchObject([
    { events: [{ kind: "answer" }], draft: { answers: { q1: ["A"], q2: ["B"] } } },
  ]);
  const sentOn = { ...chosen, events: [] };
  expect(withRestoredCopy(sentOn, chosen.recovery[0]!.id).draft.answers).toEqual({ q1: ["A"], q2: ["B"] });

  const closed = { ...further, active: false, activeVersion: 2 };
  const moved = withCloudChosen({ ...studied(), remote: closed }, newUuid(), newUuid());
  expect(moved).toMatchObject({ started: false, snapshot: closed, recovery: [] });
});

test("a fourth copy is refused, but not a choice that needs none", () => {
  const copy = () => ({ id: newUuid(), events: [], draft: { answers: {}, matching: {} } });
  const full = { ...compared(studied(answer("A")), further), recovery: [copy(), copy(), copy()] };
  expect(lacksRoomForCopy(full)).toBe(true);
  expect(() => withCloudChosen(full, newUuid(), newUuid())).toThrow("学习请求未能安全保存或读取");
  const erased = { ...studied(), remote: stateWith(null), recovery: full.recovery };
  // The lesson begins anew, with its first step.
  const chosen = withCloudChosen(erased, newUuid(), newUuid());
  expect(chosen).toMatchObject({ started: false, recovery: full.recovery });
  expect(kinds(withStart(chosen, newUuid()))).toEqual([["step", 0]]);
});
