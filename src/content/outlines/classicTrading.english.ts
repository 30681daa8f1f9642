import type { Translated } from "../../domain/course/writtenCourse";
import type { CourseOutline } from "./courseOutline";

/** The titles of the later days are in English already. */
export const classicTrading: Translated<CourseOutline> = {
  days: [
    { observedTitles: ["How Markets Work"] },
    { observedTitles: ["Kinds of Orders"] },
    { observedTitles: ["Reading a Price Chart"] },
    { observedTitles: ["Trends and Ranges"] },
    { observedTitles: ["Support and Resistance"] },
    { observedTitles: ["Risk per Trade"] },
    { observedTitles: ["Writing a Trading Plan"] },
  ],
};
