import type { Translated } from "../../domain/course/writtenCourse";
import type { CourseOutline } from "./courseOutline";

/** The other days bear titles of the supplementary course, which has their English. */
export const aiTrader: Translated<CourseOutline> = {
  days: [
    {
      observedTitles: [
        "What artificial intelligence is",
        "AI trading basics",
        "Getting started with AI",
        "Going deeper",
      ],
    },
    { observedTitles: ["Taking charge of your money", "Saving for a goal"] },
  ],
};
