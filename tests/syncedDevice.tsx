import { useContext, useLayoutEffect } from "react";
import { createRoot } from "react-dom/client";
import { MemoryRouter } from "react-router";
import { AppStateProvider } from "../src/app/AppStateProvider";
import { LearningSyncProvider } from "../src/app/LearningSyncProvider";
import { learnerBackendClient, learnerProjectUrl } from "../src/cloud/learner/learnerClient";
import { type LearningSyncContextValue, useLearningSync } from "../src/cloud/sync/learningSync";
import { lessonSteps } from "../src/domain/course/lessonFlow";
import { workspaceStorageKeys } from "../src/domain/learner/storageKeys";
import { viewOfStream } from "../src/domain/sync/staleStreams";
import { AppStateContext } from "../src/state/appState";
import { listPublishedLessons } from "../src/state/courses/courseLists";
import type { AppStateContextValue } from "../src/state/createAppState";
import { readLocalPreference, updateLocalPreference } from "../src/state/questionnaire/localPreferences";

export type Deed = "answer" | "turn page" | "spend time" | "complete";

declare global {
  interface Window {
    /** What every page of the application has in hand. */
    device: { readonly app: AppStateContextValue; readonly sync: LearningSyncContextValue };
    /** Does in a lesson what the lesson's own page would do. */
    study: (lesson: number, deed: Deed, choice: number) => Promise<unknown>;
    /** Answers the first question of the questionnaire. */
    answerQuestionnaire: (answer: 0 | 1) => Promise<unknown>;
    shown: () => ReturnType<typeof shown>;
    /** Decides for the cloud wherever it differs, and stops what is out of date. Tells whether there was anything. */
    settle: () => Promise<boolean>;
  }
}

const { user } = learnerBackendClient!.storedSession()!;
const workspace = { kind: "learner", projectUrl: learnerProjectUrl, userId: user.id } as const;
const keys = workspaceStorageKeys(workspace);

function Device() {
  const app = useContext(AppStateContext)!;
  const sync = useLearningSync();
  useLayoutEffect(() => {
    window.device = {
      get app() {
        return app.value;
      },
      sync,
    };
  });
  return <p>Ready</p>;
}

window.study = async (place, deed, choice) => {
  const { app } = window.device;
  const lesson = listPublishedLessons()[place]!;
  const { id, questions } = lesson;
  const lastStep = lessonSteps(lesson).length - 1;
  if (deed === "spend time") return app.addLessonStudyMilliseconds(id, choice + 1);
  if (deed === "turn page") return app.saveLessonProgress(id, choice % (lastStep + 1), {});
  if (deed === "answer")
    return app.recordQuizAttempt(id, questions[choice % questions.length]!.id, [choice % 3 ? "A" : "B"]);
  for (const question of questions) await app.recordQuizAttempt(id, question.id, ["B"]);
  await app.saveLessonProgress(id, lastStep, {});
  return app.completeLesson(id);
};

window.answerQuestionnaire = async (answer) => {
  const { revision } = await readLocalPreference(workspace, "entry");
  return updateLocalPreference(workspace, "entry", revision, window.device.app.getLocalWriteStamp(), (journey) => ({
    ...journey,
    answers: { start: answer },
  }));
};

window.shown = shown;

export type Shown = ReturnType<typeof shown>;

/** What the learner sees of all this. */
function shown() {
  const { app, sync } = window.device;
  const { completedLessonIds, lessonProgress, paperAccount, displayName, learnerPreferences, storageStatus } = app;
  const { problem } = sync;
  const journal = sync.journal!;
  const quizAttempts = withoutMember(app.quizAttempts, "questionVersion");
  return {
    completedLessonIds,
    lessonProgress,
    quizAttempts,
    paperAccount,
    displayName,
    learnerPreferences,
    storageStatus,
    journal,
    problem,
  };
}

/** Only the device notes it. */
function withoutMember<T>(value: T, member: string): T {
  return JSON.parse(JSON.stringify(value, (name, part: unknown) => (name === member ? undefined : part))) as T;
}

window.settle = async () => {
  const { sync, app } = window.device;
  const stamp = app.getLocalWriteStamp();
  for (const stream of sync.staleStreams)
    await sync.retireStream(stream, { ...viewOfStream(sync.journal!, stream), stamp });
  const { heads, problems } = window.device.sync.journal!;
  const conflicts = Object.keys(problems).filter((stream) => heads[stream]);
  for (const stream of conflicts) await sync.acceptCloud(stream);
  return sync.staleStreams.length + conflicts.length > 0;
};

createRoot(document.getElementById("root")!).render(
  <MemoryRouter>
    <AppStateProvider storageKey={keys.state} questionnaireStorageKey={keys.questionnaire} enableLearningSync>
      <LearningSyncProvider workspace={workspace} storageKey={keys.state}>
        <Device />
      </LearningSyncProvider>
    </AppStateProvider>
  </MemoryRouter>,
);
