/*
 * Assembles the English wording of the trading course by joining four week arrays into one lesson
 * list; it sets text and tags but no id.
 */
import type { Translated, WrittenCourse } from "../../../domain/course/writtenCourse";
import { week1 } from "./week1.english";
import { week2 } from "./week2.english";
import { week3 } from "./week3.english";
import { week4 } from "./week4.english";

/**
 * Spread order fixes lesson order, so swapping two spreads moves whole weeks; day numbers quoted
 * inside week1's text would then no longer match.
 */
export const english: Translated<WrittenCourse> = {
  title: "28-Day Trading Challenge",
  subtitle: "Markets and trading, step by step",
  tags: ["Trading basics"],
  lessons: [...week1, ...week2, ...week3, ...week4],
};
