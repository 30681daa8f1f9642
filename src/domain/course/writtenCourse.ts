import type { CatalogLesson, ChapterMark, LessonPage, LessonStep, MatchingPair } from "./catalogLesson";

/**
 * How authors write a course: texts and answers only. Ids, labels, order and the published form follow from here.
 * A translation repeats the same shape with the texts alone, so nothing is written beside its original twice.
 */
export interface WrittenCourse {
  readonly id: string;
  readonly title: string;
  readonly subtitle: string;
  readonly tags: readonly string[];
  readonly lessons: readonly WrittenLesson[];
}

export interface WrittenLesson {
  readonly id: string;
  readonly dayLabel: string;
  readonly title: string;
  readonly pages: readonly WrittenPage[];
  readonly questions: readonly WrittenQuestion[];
  readonly matching?: readonly MatchingPair[];
  /** Order of the lesson, as in "p0 q0 p1 m": pages and questions by index, `m` for the pairs. */
  readonly flow?: string;
  readonly chapters?: readonly ChapterMark[];
  /** Ids of the lessons to complete first; without it, the lesson before. */
  readonly requires?: readonly string[];
}

export interface WrittenPage extends Omit<LessonPage, "imageDataUrl" | "mediaId"> {
  /** A picture of `src/content/pictures/`, without its ending. */
  readonly picture?: string;
}

export interface WrittenQuestion {
  readonly prompt: string;
  readonly choices: readonly string[];
  /** Position of the right choice; a list makes it a question with several right choices. */
  readonly answer: number | readonly number[];
  readonly why: string;
}

/** The texts of a written record in another language, at the same places; what isn't text is left out. */
export type Translated<T> = T extends string
  ? string
  : T extends readonly (infer Item)[]
    ? readonly Translated<Item>[]
    : T extends object
      ? { readonly [K in keyof T]?: Translated<T[K]> }
      : never;

/** Pairs every text with its translation at the same place. */
export function pairTexts(original: unknown, translation: unknown): [original: string, translation: string][] {
  if (typeof original === "string" && typeof translation === "string") return [[original, translation]];
  if (typeof original !== "object" || typeof translation !== "object" || !original || !translation) return [];
  return Object.entries(translation).flatMap(([place, text]) => pairTexts(Reflect.get(original, place), text));
}

export function toCatalogLessons(
  lessons: readonly WrittenLesson[],
  pictures: Readonly<Record<string, string>>,
): CatalogLesson[] {
  return lessons.map((lesson, position) => {
    const before = lessons[position - 1];
    const requires = lesson.requires ?? (before ? [before.id] : []);
    return {
      id: lesson.id,
      title: lesson.title,
      dayLabel: lesson.dayLabel,
      paperRewardEligible: isFunded(position),
      requiresCompletedLessonIds: [...requires],
      pages: lesson.pages.map(({ picture, ...page }) =>
        picture === undefined ? page : { ...page, imageDataUrl: pictures[picture] },
      ),
      questions: lesson.questions.map((question, index) => ({
        id: `q${index + 1}`,
        kind: typeof question.answer === "number" ? ("single" as const) : ("multi" as const),
        prompt: question.prompt,
        choices: [...question.choices],
        answer: writtenAnswer(question),
        explanation: question.why,
      })),
      matching: [...(lesson.matching ?? [])],
      ...(lesson.flow === undefined ? {} : { steps: parseFlow(lesson.flow) }),
      ...(lesson.chapters === undefined ? {} : { chapters: [...lesson.chapters] }),
    };
  });
}

/**
 * Two of three lessons pay simulated funds, so that five in a row always earn the week's reward. The others can be completed
 * while the paper account books nothing.
 */
function isFunded(position: number): boolean {
  return position % 3 < 2;
}

export function parseFlow(flow: string): LessonStep[] {
  return flow.split(" ").map((step) => {
    if (step === "m") return { type: "matching" };
    return { type: step.startsWith("p") ? "page" : "question", index: Number(step.slice(1)) };
  });
}

/** A position outside the choices gives an empty answer, which no published lesson may have. */
export function writtenAnswer({ choices, answer }: WrittenQuestion): string | string[] {
  return typeof answer === "number" ? (choices[answer] ?? "") : answer.map((index) => choices[index] ?? "");
}
