import { expect, test } from "vitest";
import {
  type AchievementCounts,
  achievementShareText,
  buildAchievements,
  isAchievementEarned,
  learnerAchievements,
} from "./achievements";
import { awardGrowthXp, createGrowthLedger } from "./growthLedger";

const none: AchievementCounts = { completedLessonCount: 0, correctAnswerCount: 0, activeStreakDays: 0 };
const earned = (counts: Partial<AchievementCounts>) =>
  buildAchievements({ ...none, ...counts })
    .filter(isAchievementEarned)
    .map(({ id }) => id);

test.each<[Partial<AchievementCounts>, string[]]>([
  [{}, []],
  [{ completedLessonCount: 6 }, ["first-lesson", "five-lessons"]],
  [{ dailyCheckInCount: 7, localPracticeCount: 3 }, ["daily-seven", "practice-three"]],
  [
    { correctAnswerCount: 10, completedLessonCount: 20 },
    ["first-lesson", "five-lessons", "twenty-lessons", "quiz-ten"],
  ],
  [{ activeStreakDays: 1, longestStreakDays: 3 }, ["streak-three"]],
  [{ activeStreakDays: 7 }, ["streak-three", "streak-seven"]],
  [{ earnedAchievementIds: ["streak-seven"] }, ["streak-seven"]],
])("%j earn %j", (counts, ids) => expect(earned(counts)).toEqual(ids));

test.each([
  [2, { progress: 2, missing: 2 }],
  [3, { progress: 3, missing: 0 }],
])("after a break, a streak takes all its days again, unless one of %d days was enough", (longestStreakDays, left) => {
  const achievements = buildAchievements({ ...none, activeStreakDays: 1, longestStreakDays });
  expect(achievements.find(({ id }) => id === "streak-three")).toMatchObject(left);
});

test("shared texts tell the progress, and leave out what only this device knows", () => {
  const achievements = buildAchievements({ ...none, correctAnswerCount: 4, dailyCheckInCount: 9 });
  const shared = (id: string) => achievementShareText(achievements.find((achievement) => achievement.id === id)!);
  expect(shared("quiz-ten")).toBe(
    "我正在 Strivana 挑战「知识练习者」！\n累计答对 10 次课程题目。\n当前进度：4/10 次\n一起学习，积累每一点进步。",
  );
  expect(shared("daily-seven")).toBe(
    "我在 Strivana 达成了「签到同行」！\n累计领取 7 次签到奖励。\n已达成\n一起学习，积累每一点进步。",
  );
});

test("a learner document is counted whole", () => {
  const now = Date.parse("2027-01-04T01:00:00Z");
  const attempt = { answer: ["a"], correct: true, attemptedAt: "2027-01-04" };
  const ledger = createGrowthLedger({ studyDates: ["2027-01-02", "2027-01-03"] });
  const achievements = learnerAchievements(
    {
      completedLessonIds: ["a", "b"],
      quizAttempts: { a: { q1: [attempt, { ...attempt, correct: false }], q2: [attempt] }, b: { q1: [attempt] } },
      dailyRewardClaims: [],
      growthLedger: {
        ...awardGrowthXp(awardGrowthXp(ledger, "review", "r1", now).ledger, "review", "r2", now).ledger,
        earnedAchievementIds: ["daily-seven"],
      },
    },
    now,
  );
  expect(Object.fromEntries(achievements.map(({ id, progress }) => [id, progress]))).toEqual({
    "daily-seven": 7,
    "practice-three": 2,
    "first-lesson": 1,
    "five-lessons": 2,
    "twenty-lessons": 2,
    "quiz-ten": 3,
    "streak-three": 3,
    "streak-seven": 3,
  });
});
