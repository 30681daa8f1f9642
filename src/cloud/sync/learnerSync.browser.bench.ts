import { vi } from "vitest";
import { longestPause, measure } from "../../../tests/measure";
import { learnerExportSections } from "../../domain/account/learnerDataReply";
import { newUuid } from "../../domain/base/ids";
import { workspaceStorageKeys } from "../../domain/learner/storageKeys";
import { buildLearningEventDrafts, type LearningSyncEvent } from "../../domain/sync/learningEvent";
import { readSettings } from "../../platform/settings/settings";
import { listAllLessons, listLessons, listPublishedLessons } from "../../state/courses/courseLists";
import { type AppStateContextValue, createAppState } from "../../state/createAppState";
import { journalStorage } from "../../state/documentStorage";
import { commitJournal } from "../../state/journal/commitJournal";
import { LearnerStore } from "../../state/learnerStore";
import { phoneMirror } from "../../state/phoneMirror/phoneMirror";
import { syncCourseCatalog } from "../catalogue/catalogSync";
import { LearnerSync } from "./learnerSync";

const projectUrl = "https://learner.example";

vi.mock("../../platform/settings/builtSettings", () => ({
  settings: readSettings({
    VITE_LEARNER_SERVICE_ADDRESS: "https://learner.example",
    VITE_LEARNER_SERVICE_KEY: "public",
    VITE_COURSE_SERVICE_URL: "https://courses.example",
    VITE_COURSE_SERVICE_KEY: "public",
  }),
}));

const at = "2027-01-05T10:00:00.000Z";
const courseCount = 20;
const lessonsOfCourse = 100;
/** The heads of whoever is signed in, as rows of the backend. */
let rows: ReturnType<typeof headRow>[] = [];
let ownerId = "";

window.fetch = async (input, init) => {
  const request = new Request(input, init);
  const { pathname, searchParams } = new URL(request.url);
  const name = pathname.split("/").at(-1)!;
  const answers: Record<string, () => unknown> = {
    get_published_course_catalog: () => catalogue,
    get_learner_data_status: () => status(),
    learner_preferences: () => [],
    learner_learning_heads: () => {
      const after = Number(searchParams.get("last_sequence")!.slice(3));
      return rows.filter(({ last_sequence }) => last_sequence > after).slice(0, 100);
    },
  };
  return Response.json(name === "submit_learning_event" ? accept(await request.json()) : answers[name]!());
};

const catalogue = {
  format: "tarnel-public-catalog",
  version: 1,
  revision: 1,
  totalCount: courseCount,
  nextId: null,
  rows: Array.from({ length: courseCount }, (_, index) => {
    const id = `course-${String.fromCharCode(97 + index)}`;
    const lessons = Array.from({ length: lessonsOfCourse }, (_lesson, day) => ({
      id: `day-${day}`,
      title: `Day ${day}`,
      dayLabel: "",
      pages: [{ heading: "A", body: "…" }],
      questions: [{ id: "q1", prompt: "?", choices: ["A", "B"], answer: "A", explanation: "" }],
    }));
    const document = { schemaVersion: 1, courseId: id, title: id, subtitle: "", lessons };
    return { id, slug: id, title: id, subtitle: "", status: "published", version: 1, document, published_at: at };
  }),
};

function status() {
  const counts = Object.fromEntries(learnerExportSections.map((section) => [section, 0]));
  const stamp = `${rows.length}`.padStart(64, "0");
  return { schemaVersion: 1, ownerId, generation: 0, closed: false, dataStamp: stamp, counts, serverTime: at };
}

function headRow(course_id: string, lesson_id: string, last_sequence: number, revision = 1, studyMilliseconds = 0) {
  const question = `${lesson_id.replace(`${course_id}-`, "")}-q1`;
  return {
    owner_id: ownerId,
    course_id,
    lesson_id,
    content_version: "managed:1",
    revision,
    last_sequence,
    progress: { pageIndex: 1, matching: {}, answers: { [question]: ["A"] }, completed: true, studyMilliseconds },
    attempts: { [question]: [{ answer: ["A"], correct: true, attemptedAt: at }] },
    completion_source: "validated",
    completed_at: at,
    updated_at: at,
  };
}

function accept({ p_event: event }: { p_event: LearningSyncEvent }) {
  const { courseId, lessonId, contentVersion, expectedRevision } = event;
  const revision = expectedRevision + 1;
  const { progress, attempts } = headRow(courseId, lessonId, 1, revision, revision * 300_000);
  const head = { courseId, lessonId, contentVersion, revision, lastSequence: 10_000 + revision, progress, attempts };
  const snapshot = { ...head, completionSource: "validated", completedAt: at, updatedAt: at };
  return { snapshot, acceptedRevision: revision, replayed: false, correct: null };
}

/** A device that its learner has just signed in on. */
async function newDevice() {
  ownerId = newUuid();
  const session = { access_token: "a", refresh_token: "b", expires_at: Date.now(), user: { id: ownerId } };
  localStorage.setItem(`tarnel-learner-auth-v1:${encodeURIComponent(projectUrl)}`, JSON.stringify(session));
  const workspace = { kind: "learner", projectUrl, userId: ownerId } as const;
  const { state: stateKey, questionnaire: questionnaireKey } = workspaceStorageKeys(workspace);
  const store = new LearnerStore({
    stateKey,
    questionnaireKey,
    storage: journalStorage(commitJournal, phoneMirror, stateKey, true),
    project: projectUrl,
    source: "courses",
    listAllLessons,
    listLessons,
    hasCourseBackend: true,
    now: Date.now,
    newId: newUuid,
    buildLearningEventDrafts,
  });
  await store.load();
  const sync = new LearnerSync(workspace, store);
  const end = sync.start();
  await sync.run();
  return { app: createAppState(store).value, sync, end };
}

await syncCourseCatalog(true);
const lessons = listPublishedLessons();

/** How long the page can't answer while a new device syncs. */
async function pauseOf(prepare: (app: AppStateContextValue) => unknown): Promise<number> {
  rows = [];
  const { app, sync, end } = await newDevice();
  await prepare(app);
  const pause = await longestPause(() => sync.run());
  end();
  const { journal, problem } = sync.view.status();
  if (problem || journal?.pending.length !== 0) throw new Error(`Not synced: ${problem}`);
  return pause;
}

for (const [name, prepare] of [
  [
    "2,000 lessons arrive on a new device",
    () => (rows = lessons.map(({ courseId, id }, index) => headRow(courseId, id, index + 1))),
  ],
  ["1,000 events are sent", (app) => app.addLessonStudyMilliseconds(lessons[0]!.id, 299_999_999)],
] as [string, Parameters<typeof pauseOf>[0]][])
  measure(
    { name: `the page's longest pause while ${name}`, run: () => pauseOf(prepare) },
    { name: "what still feels like at once", run: () => 100 },
    { atMost: 1, unit: "ms of pause" },
  );
