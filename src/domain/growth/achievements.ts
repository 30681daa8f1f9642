import type { QuizAttempts } from "../course/lessonAnswers";
import type { DailyRewardClaim } from "./dailyCheckIn";
import type { GrowthLedger } from "./growthLedgerFormat";
import { summarizeStudyStreak } from "./growthSummary";

export interface Achievement {
  readonly id: string;
  readonly title: string;
  /** What it takes. */
  readonly detail: string;
  readonly icon: string;
  /** 0 to `target`; earned when both are equal. */
  readonly progress: number;
  readonly target: number;
  /** What it still takes. A broken streak begins anew, however long it was. */
  readonly missing: number;
  readonly unit: string;
}

export interface AchievementCounts {
  readonly completedLessonCount: number;
  readonly correctAnswerCount: number;
  readonly activeStreakDays: number;
  readonly longestStreakDays?: number;
  readonly dailyCheckInCount?: number;
  readonly localPracticeCount?: number;
  /** Earned once is earned for good, whatever the counts say later. */
  readonly earnedAchievementIds?: readonly string[];
}

/** What a learner document says about its achievements. */
interface AchievementSources {
  readonly completedLessonIds: readonly string[];
  readonly quizAttempts: QuizAttempts;
  readonly dailyRewardClaims: readonly DailyRewardClaim[];
  readonly growthLedger: GrowthLedger;
}

/** The achievements of a learner document at this moment, for the page that shows them and the write that keeps them. */
export function learnerAchievements(document: AchievementSources, now = Date.now()): Achievement[] {
  const { events, earnedAchievementIds } = document.growthLedger;
  const { streakDays, longestStreakDays } = summarizeStudyStreak(document.growthLedger, now);
  return buildAchievements({
    completedLessonCount: document.completedLessonIds.length,
    correctAnswerCount: countCorrectAnswers(document.quizAttempts),
    activeStreakDays: streakDays,
    longestStreakDays,
    dailyCheckInCount: document.dailyRewardClaims.length,
    localPracticeCount: events.filter(({ source }) => source === "review" || source === "scenario").length,
    earnedAchievementIds,
  });
}

export function countCorrectAnswers(quizAttempts: QuizAttempts): number {
  const attempts = Object.values(quizAttempts).flatMap((ofLesson) => Object.values(ofLesson).flat());
  return attempts.filter((attempt) => attempt.correct).length;
}

export function buildAchievements(counts: AchievementCounts): Achievement[] {
  const { completedLessonCount: lessons, correctAnswerCount, activeStreakDays } = counts;
  const { dailyCheckInCount = 0, localPracticeCount = 0, longestStreakDays = 0 } = counts;
  const streak = Math.max(activeStreakDays, longestStreakDays);
  const achievement = (
    id: string,
    title: string,
    detail: string,
    icon: string,
    count: number,
    target: number,
    unit: string,
    current = count,
  ): Achievement => {
    const isEarned = counts.earnedAchievementIds?.includes(id) ?? false;
    const progress = isEarned ? target : Math.min(Math.max(count, 0), target);
    return {
      id,
      title,
      detail,
      icon,
      progress,
      target,
      missing: progress === target ? 0 : target - current,
      unit,
    };
  };
  return [
    achievement("daily-seven", "签到同行", "累计领取 7 次本机签到奖励", "✓", dailyCheckInCount, 7, "次"),
    achievement("practice-three", "动手探索", "完成 3 次经校验的复习或情景练习", "⌁", localPracticeCount, 3, "条"),
    achievement("first-lesson", "初次探索", "完成第一项学习活动", "🌱", lessons, 1, "项"),
    achievement("five-lessons", "稳步前进", "累计完成 5 项学习活动", "📚", lessons, 5, "项"),
    achievement("twenty-lessons", "持续成长", "累计完成 20 项学习活动", "🎓", lessons, 20, "项"),
    achievement("quiz-ten", "知识练习者", "累计答对 10 次课程题目", "🧠", correctAnswerCount, 10, "次"),
    achievement("streak-three", "连续学习", "保持 3 天有效学习连胜", "🔥", streak, 3, "天", activeStreakDays),
    achievement("streak-seven", "一周同行", "保持 7 天有效学习连胜", "✨", streak, 7, "天", activeStreakDays),
  ];
}

export function isAchievementEarned({ progress, target }: Achievement): boolean {
  return progress >= target;
}

export function achievementShareText(achievement: Achievement): string {
  const { title, progress, target, unit } = achievement;
  const isEarned = isAchievementEarned(achievement);
  return [
    `${isEarned ? "我在 Strivana 达成了" : "我正在 Strivana 挑战"}「${title}」！`,
    achievementCondition(achievement),
    isEarned ? "已达成" : `当前进度：${progress}/${target} ${unit}`,
    "一起学习，积累每一点进步。",
  ].join("\n");
}

/** The condition as a sentence of its own, without what only matters on this device. */
export function achievementCondition({ detail }: Achievement): string {
  return `${detail.replaceAll("本机", "")}。`;
}
