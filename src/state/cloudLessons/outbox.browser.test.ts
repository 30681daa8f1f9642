/*
 * Tries the outbox of cloud lesson events through its exported functions: changes made at the same
 * moment, refusals, notices to subscribers and the deletion of an account. The tests share a
 * helper that adopts a cloud state and then starts the lesson, in that order, because a start
 * without an adopted state is refused.
 */
import { expect, test, vi } from "vitest";
import { cloudLesson } from "../../domain/sync/cloudLesson.testing";
import type { CloudCourseState, LearningScope } from "../../domain/sync/cloudLessonReply";
import {
  adoptCloudLessonState,
  deleteOutboxRecordsForUser,
  enqueueCloudLearningEvent,
  listOutboxRecords,
  readAllOutboxRecords,
  readOutboxRecord,
  startCloudLesson,
  subscribeOutboxRecord,
} from "./outbox";

const refused = { name: "LearningStorageError" };

async function begin(scope: LearningScope) {
  // User and project stay out of the state. The other fields go in, so that it names the same
  // lesson as the scope it is parsed against.
  const { userId: _user, project: _project, ...publication } = scope;
  const state: CloudCourseState = {
    ...publication,
    active: true,
    enabled: true,
    prerequisitesCompleted: true,
    activeVersion: 1,
    completedLessonIds: [],
    serverTime: "2027-01-05T10:00:00+00:00",
    progress: null,
  };
  await adoptCloudLessonState(scope, state, 0);
  return startCloudLesson(scope);
}

test("what is done at once is queued one after the other, and a refusal changes nothing", async () => {
  const scope = cloudLesson().scope;
  const changed = vi.fn<() => void>();
  const stop = subscribeOutboxRecord(scope, changed);
  await expect(startCloudLesson(scope)).rejects.toMatchObject(refused);
  await begin(scope);
  const study = { kind: "study", payload: { milliseconds: 15_000 } } as const;
  // None waits for another here, yet each update works on the record that the one before it left,
  // hence the revisions 1, 2 and 3 below.
  await Promise.all([1, 2, 3].map(() => enqueueCloudLearningEvent(scope, study)));
  await expect(enqueueCloudLearningEvent(scope, { kind: "complete", payload: {} }, 4)).rejects.toMatchObject(refused);

  const { events, localRevision } = await readOutboxRecord(scope);
  expect(events.map(({ kind, expectedRevision }) => [kind, expectedRevision])).toEqual([
    ["step", 0],
    ["study", 1],
    ["study", 2],
    ["study", 3],
  ]);
  stop();
  // Adoption, start and three studies are five changes, each of which raises the local revision by
  // one and is announced once. The two refusals throw before either happens.
  expect(changed).toHaveBeenCalledTimes(localRevision);
});

test("a deleted account keeps nothing and takes nothing; others keep theirs", async () => {
  const [scope, other] = [cloudLesson().scope, cloudLesson().scope];
  const again = { ...scope, lessonId: "day-2" };
  for (const each of [scope, again, other]) await begin(each);
  expect(await readAllOutboxRecords(scope)).toMatchObject({ valid: [{ scope }, { scope: again }], corrupt: 0 });

  await deleteOutboxRecordsForUser(scope);
  await expect(readOutboxRecord(scope)).rejects.toMatchObject(refused);
  // The deletion holds for the account, so another of its lessons can't begin again either.
  await expect(begin(again)).rejects.toMatchObject(refused);
  expect(await listOutboxRecords(other)).toHaveLength(1);
});
