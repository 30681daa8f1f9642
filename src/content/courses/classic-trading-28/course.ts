/*
 * Assembles the Chinese course record, including its id, by flattening four week arrays into a
 * single lesson list.
 */
import type { WrittenCourse } from "../../../domain/course/writtenCourse";
import { week1 } from "./week1";
import { week2 } from "./week2";
import { week3 } from "./week3";
import { week4 } from "./week4";

/**
 * The spreads run once, when the module loads, and copy references to the lesson objects in week
 * order.
 */
export const course: WrittenCourse = {
  id: "classic-trading-28",
  title: "28天交易挑战",
  subtitle: "循序学习市场与交易",
  tags: ["交易基础"],
  lessons: [...week1, ...week2, ...week3, ...week4],
};
