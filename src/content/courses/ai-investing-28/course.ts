/*
 * Joins four weeks of lessons into one course, in the order in which they are taught.
 */
import type { WrittenCourse } from "../../../domain/course/writtenCourse";
import { week1 } from "./week1";
import { week2 } from "./week2";
import { week3 } from "./week3";
import { week4 } from "./week4";

/**
 * The id must equal the folder name, which courses.test.ts checks.
 */
export const course: WrittenCourse = {
  id: "ai-investing-28",
  title: "28-Day AI Investing Challenge",
  subtitle: "AI 辅助的投资基础",
  tags: ["AI 投资"],
  lessons: [...week1, ...week2, ...week3, ...week4],
};
