import type { Translated } from "../../domain/course/writtenCourse";
import type { CourseOutline } from "./courseOutline";

/** The other days bear titles of the supplementary course, which has their English. */
export const aiTrader: Translated<CourseOutline> = {
  days: [
    {
      observedTitles: [
        "What artificial intelligence is",
        "AI trading basics",
        "How to start using artificial intelligence",
        "Going deeper into what you know",
      ],
    },
    { observedTitles: ["Taking charge of your finances", "Saving for a goal"] },
  ],
};
