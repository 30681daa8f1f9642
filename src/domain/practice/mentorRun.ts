import type { CompleteLesson, Lesson } from "../course/lesson";
import type { CourseToolContext } from "./courseTools";
import { type CourseSearchTopic, isProgressQuestion, searchCourseText } from "./courseSearch";
import type { MentorRun } from "./practiceRun";
import { createRunHeader } from "./runHeader";

/** What an answer may draw on. */
interface CourseMaterial {
  /** The lessons that the learner can open now, in their order. */
  readonly lessons: readonly Lesson[];
  /** Brings the texts of a lesson, which may take a connection. */
  readonly open: (lesson: Lesson) => Promise<CompleteLesson>;
  readonly completedLessonIds: readonly string[];
  readonly xp: number;
  readonly checkIns: number;
  /** For learners who read the courses in another language than they were written in. */
  readonly translate?: ((text: string) => string) | undefined;
}

/** Answers from what is on the device: with the learner's progress, or with passages of the courses. It makes up nothing. */
export async function answerCourseQuestion(
  question: string,
  topic: CourseSearchTopic | undefined,
  material: CourseMaterial,
  teaching?: CourseToolContext,
  now = Date.now(),
): Promise<MentorRun> {
  const query = question.trim();
  return {
    ...createRunHeader(undefined, "accessible-courses", "local-v1", now),
    ...(teaching && { teaching }),
    kind: "mentor",
    input: { query, ...(topic && { topic }) },
    result: isProgressQuestion(query) ? progress(material) : await passages(query, topic, material),
  };
}

/** What the record of an answer is called. */
export function mentorRecordTitle({ input }: MentorRun): string {
  return `课程查询：${input.query.slice(0, 80)}`;
}

function progress({ lessons, completedLessonIds, xp, checkIns }: CourseMaterial): MentorRun["result"] {
  const next = lessons.find(({ id }) => !completedLessonIds.includes(id));
  const done = completedLessonIds.length;
  if (!next)
    return {
      intent: "progress",
      summary: `已完成 ${done} 项学习；当前 ${xp} XP，累计签到 ${checkIns} 次。当前开放内容已完成，可以复习已学课程。`,
      sources: [],
    };
  return {
    intent: "progress",
    summary: `已完成 ${done} 项学习；当前 ${xp} XP，累计签到 ${checkIns} 次。可以继续「${next.title}」。`,
    sources: [],
    nextLessonId: next.id,
    nextLessonTitle: next.title,
  };
}

async function passages(
  query: string,
  topic: CourseSearchTopic | undefined,
  { lessons, open, translate }: CourseMaterial,
): Promise<MentorRun["result"]> {
  const sources = searchCourseText(query, await Promise.all(lessons.map(open)), topic, translate);
  const summary = sources.map(({ title, heading }) => `${title}：${heading}`).join("\n");
  return { intent: "course", summary: summary || "当前可访问课程中没有找到对应资料。", sources };
}
