import type { ReactNode } from "react";
import type { CloudLessonProgress } from "../../../domain/sync/cloudLessonReply";
import type { LearningOutboxRecord } from "../../../domain/sync/cloudOutboxRecord";
import type { StepFrame } from "../player/StepLayout";
import type { StudyPlace } from "../player/studyPlace";
import type { CloudStudy } from "./cloudStudy";

/** What every step of a lesson in the cloud gets. */
export interface CloudStepProps {
  readonly study: CloudStudy;
  readonly record: LearningOutboxRecord;
  readonly preview: CloudLessonProgress;
  readonly place: StudyPlace;
  readonly frame: StepFrame;
  readonly eyebrow: ReactNode;
  /** The button that leads on. */
  readonly onwards: ReactNode;
  /** Stores a choice, and lets the learner feel it. */
  readonly choose: (store: () => Promise<boolean>) => void;
  /** Runs a check, and lets the learner hear and feel how it went. */
  readonly check: (judge: () => Promise<boolean | undefined>) => void;
}

/** For what takes the place of the steps. */
export const noStep = { step: -1, direction: "forward", backButton: null, wait: null } as const;
