/*
 * Joins four weekly lesson arrays and the course's own labels into one course record.
 */
import type { WrittenCourse } from "../../../domain/course/writtenCourse";
import { week1 } from "./week1";
import { week2 } from "./week2";
import { week3 } from "./week3";
import { week4 } from "./week4";

/**
 * The spread order is the lesson order, so swapping weeks reorders the course.
 */
export const course: WrittenCourse = {
  id: "ai-trader-28",
  title: "28天 AI 交易员挑战",
  subtitle: "AI 工具与交易基础",
  tags: ["AI 交易"],
  lessons: [...week1, ...week2, ...week3, ...week4],
};
