import { expect, test } from "vitest";
import type { Lesson } from "../course/lesson";
import { answerCourseQuestion } from "./mentorRun";

test("a question about the learner needs no texts of lessons, which may take a connection", async () => {
  const material = {
    lessons: [{ id: "a", title: "期权入门" } as Lesson],
    open: () => Promise.reject(new Error("offline")),
    completedLessonIds: [],
    xp: 20,
    checkIns: 1,
  };
  const { result } = await answerCourseQuestion("我的 XP", undefined, material);
  expect(result.summary).toBe("已完成 0 项学习；当前 20 XP，累计签到 1 次。可以继续「期权入门」。");
  await expect(answerCourseQuestion("期权", undefined, material)).rejects.toThrow("offline");
});
