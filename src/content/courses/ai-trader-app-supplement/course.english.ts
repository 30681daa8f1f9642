/*
 * Joins four weeks of English lessons into one translated course. It holds only text for readers;
 * the course id is set in course.ts alone.
 */
import type { Translated, WrittenCourse } from "../../../domain/course/writtenCourse";
import { week1 } from "./week1.english";
import { week2 } from "./week2.english";
import { week3 } from "./week3.english";
import { week4 } from "./week4.english";

/**
 * The weeks are spread in the same order as in course.ts. The week 1 entries carry no id or day
 * number, so a lesson moved in one language only would no longer stand at the same place as its
 * counterpart.
 */
export const english: Translated<WrittenCourse> = {
  title: "Supplementary Path for AI Traders",
  subtitle: "Learn how markets work, how to analyze them and how to manage risk",
  tags: ["AI trading"],
  lessons: [...week1, ...week2, ...week3, ...week4],
};
