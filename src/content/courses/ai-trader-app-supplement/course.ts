/*
 * Joins the four weeks of Chinese lessons into the written course, which also carries the course
 * id and from which the supplement lessons are built.
 */
import type { WrittenCourse } from "../../../domain/course/writtenCourse";
import { week1 } from "./week1";
import { week2 } from "./week2";
import { week3 } from "./week3";
import { week4 } from "./week4";

/**
 * The order of the spreads sets the order of the days: the test expects day 3 first and looks up
 * each later day by its position, so swapping two weeks breaks it.
 */
export const course: WrittenCourse = {
  id: "ai-trader-app-supplement",
  title: "AI 交易员学习补充路径",
  subtitle: "学习市场基础、分析方法与风险管理",
  tags: ["AI 交易"],
  lessons: [...week1, ...week2, ...week3, ...week4],
};
