import { useLayoutEffect } from "react";
import type { LearnerPreferences } from "../../domain/entry/displayPreferences";
import { tell } from "../../platform/windowEvents";

type ReadingMotionApplierProps = Pick<LearnerPreferences, "readingSize" | "motion">;

/** Tells the style sheet and running effects how the learner wants to read. */
export function ReadingMotionApplier({ readingSize, motion }: ReadingMotionApplierProps) {
  useLayoutEffect(() => {
    const { dataset } = document.documentElement;
    dataset["readingSize"] = readingSize;
    dataset["motionPreference"] = motion;
    tell("tarnel:motion-preference");
  }, [readingSize, motion]);
  return null;
}
