import { type CourseImportDocument, toCourseImportDocument } from "../domain/course/courseDocument";
import {
  buildOptionsCatalogLessons,
  optionsCourseId,
  optionsCourseNote,
  optionsCourseTitle,
} from "../domain/course/optionsCourse";
import { toCatalogLessons, type WrittenCourse } from "../domain/course/writtenCourse";
import { optionsCourseDays } from "./optionsCourse/days";

const written = import.meta.glob<WrittenCourse>("./courses/*/course.ts", { eager: true, import: "course" });
const pictureFiles = import.meta.glob<string>("./pictures/*", { eager: true, import: "default", query: "?inline" });

/** Where courses stand in the catalogue; a new learner starts with the first. Gaps leave room for more without a new edition of others. */
const places: Readonly<Record<string, number>> = {
  "ai-trader-28": 10,
  [optionsCourseId]: 20,
  "options-micro-contract-rights": 30,
  "options-micro-payoff-moneyness": 40,
  "options-micro-option-chain-liquidity": 50,
  "options-micro-greeks-scenarios": 60,
  "options-micro-iv-event-risk": 70,
  "options-micro-strategies-risk": 80,
  "options-micro-assignment-settlement": 90,
  "options-micro-paper-practice-journal": 100,
  "classic-trading-28": 110,
  "ai-investing-28": 120,
  "ai-trader-app-supplement": 130,
};

const pictures = Object.fromEntries(
  Object.entries(pictureFiles).map(([path, picture]) => [path.replace(/^.*\/|\.\w+$/g, ""), picture]),
);

/** Every course that learners are offered, in the form in which the course backend publishes it. */
export const publishedCourses: readonly CourseImportDocument[] = [
  publish(
    { id: optionsCourseId, title: optionsCourseTitle, subtitle: optionsCourseNote, tags: ["期权投教"] },
    buildOptionsCatalogLessons(optionsCourseDays),
  ),
  ...Object.values(written).map((course) => publish(course, toCatalogLessons(course.lessons, pictures))),
];

function publish(
  { id, title, subtitle, tags }: Omit<WrittenCourse, "lessons">,
  lessons: CourseImportDocument["lessons"],
): CourseImportDocument {
  const settings = { visible: true, sortOrder: places[id] ?? 1000, tags };
  return toCourseImportDocument({ settings, id, title, subtitle, lessons });
}
