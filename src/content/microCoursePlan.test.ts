import { expect, test } from "vitest";
import type { MicroCoursePlanRow } from "../domain/course/microLesson";
import type { WrittenCourse } from "../domain/course/writtenCourse";
import { optionsMicroCoursePlan } from "./microCoursePlan";

const published = import.meta.glob<WrittenCourse>("./courses/options-micro-*/course.ts", {
  eager: true,
  import: "course",
});

test.each([
  ["专项微课程", 8, 14],
  ["课时主题", 4, 21],
  ["学习目标与知识点", 13, 31],
  ["练习/产出", 10, 30],
  ["建议检查题", 9, 20],
] as const)("%s fits its place on the card or page", (key, shortest, longest) => {
  const texts = optionsMicroCoursePlan.map((row) => row[key]);
  expect(texts.filter((text) => text.length < shortest || text.length > longest)).toEqual([]);
});

test("lessons keep their places and source days, which old learner records depend on", () => {
  expect([...planned((row) => `${row.课次}: day ${row.sourceDay}`)]).toEqual([
    ["contract-rights", ["1: day 1", "2: day 2", "3: day 3", "4: day 14", "5: day 3"]],
    ["payoff-moneyness", ["1: day 4", "2: day 4", "3: day 8", "4: day 5", "5: day 4"]],
    ["option-chain-liquidity", ["1: day 6", "2: day 6", "3: day 6", "4: day 6", "5: day 6"]],
    ["greeks-scenarios", ["1: day 10", "2: day 11", "3: day 12", "4: day 13", "5: day 14"]],
    ["iv-event-risk", ["1: day 13", "2: day 13", "3: day 20", "4: day 20", "5: day 20"]],
    ["strategies-risk", ["1: day 16", "2: day 17", "3: day 18", "4: day 19", "5: day 21"]],
    ["assignment-settlement", ["1: day 3", "2: day 3", "3: day 3", "4: day 3", "5: day 3"]],
    ["paper-practice-journal", ["1: day 22", "2: day 22", "3: day 26", "4: day 28", "5: day 27"]],
  ]);
});

test("courses are published under their planned titles", () => {
  const titles = Object.values(published).map((course) => [
    course.id.replace("options-micro-", ""),
    course.lessons.map((lesson) => `${course.title}: ${lesson.title}`),
  ]);
  expect(Object.fromEntries(titles)).toEqual(
    Object.fromEntries(planned((row) => `${row.专项微课程}: ${row.课时主题}`)),
  );
});

function planned(describe: (row: MicroCoursePlanRow) => string): Map<string, string[]> {
  const courses = new Map<string, string[]>();
  for (const row of optionsMicroCoursePlan) {
    courses.set(row.courseSlug, [...(courses.get(row.courseSlug) ?? []), describe(row)]);
  }
  return courses;
}
