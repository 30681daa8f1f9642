/** A piece of a lesson in which the answer to a question may stand. */
export interface CoursePassage {
  readonly lessonId: string;
  readonly title: string;
  readonly heading: string;
  readonly excerpt: string;
}

export interface CourseAnswer {
  readonly answer: string;
  readonly evidence: "supported" | "insufficient";
  /** Ids of the lessons that the answer was taken from. */
  readonly citations: string[];
}

/** Stands where other services name the model that wrote an answer. */
export const courseSearchModel = "课程原文检索，不含 AI 模型";

/**
 * Words that nearly every question has, and therefore say nothing about lessons. The weather stands in some of them, but as
 * an image, and everybody asks an assistant about it.
 */
const fillers =
  /什么时候|为什么|是什么|有什么|什么样|什么|怎么样|怎么办|怎么|怎样|如何|为何|哪一个|哪些|哪个|哪里|哪种|多少钱|多少|多久|是不是|该不该|能不能|可不可以|要不要|有没有|会不会|是否|可以|应该|需要|请问|告诉我|解释|说明|介绍|意思|一下|今天|天气|现在|时候|我们|你们|他们|一个|这个|那个|区别|[我你他她的了吗呢吧啊呀是和与]|\b(?:what|whats|which|who|why|when|where|how|is|are|was|does|do|did|can|could|should|would|will|the|an?|of|to|in|on|for|and|or|my|me|it|its|i|you|your|much|many|mean|means|about|explain|tell|please|today|weather|happens?|differences?|between|if|not|doesn|don|be|into|one|some)\b/g;
/**
 * What a passage has to hold of the question's words. On real lessons, strange questions reach a third and no more than three;
 * pairs across two words count among those of a long one, so four are enough for any.
 */
const neededShare = 0.4;
const enoughWords = 4;
const quoteLength = 240;
const quotedPassages = 2;

/** What the question is about, in uninterrupted pieces. */
export function questionTerms(question: string): string[] {
  const pieces = question
    .toLowerCase()
    .replace(fillers, "\n")
    .split(/[\n\p{P}]/u);
  return pieces.map((piece) => piece.trim()).filter(Boolean);
}

/** The question's Latin words and pairs of neighbouring Chinese characters, as far as they tell what it is about. */
export function questionWords(question: string): string[] {
  const telling = question.toLowerCase().replace(fillers, " ");
  // A single letter tells something only in words such as "K 线".
  const latin = telling.match(/[a-z0-9]{2,}|\b[a-z] [\u4e00-\u9fff]/g) ?? [];
  const chinese = telling.match(/[\u4e00-\u9fff]{2,}/g) ?? [];
  const pairs = chinese.flatMap((run) => Array.from({ length: run.length - 1 }, (_, i) => run.slice(i, i + 2)));
  return [...new Set([...latin, ...pairs])];
}

/** Quotes the passages that hold most of what was asked. When none does, it says so. */
export function answerFromCourse(question: string, passages: readonly CoursePassage[]): CourseAnswer {
  const words = questionWords(question);
  const found = passages
    .map((passage) => {
      const { title, heading, excerpt } = passage;
      return { passage, share: shareOf(words, [title, heading, excerpt].join("\n")) };
    })
    .filter(({ share }) => share >= neededShare || share * words.length >= enoughWords)
    .toSorted((a, b) => b.share - a.share)
    .slice(0, quotedPassages);
  if (found.length === 0)
    return {
      answer: "这些课程片段里没有这个问题的答案。换个说法再问，或先查找相关的课程。",
      evidence: "insufficient",
      citations: [],
    };
  return {
    answer: found.map(({ passage }) => bestLines(passage.excerpt, words, quoteLength)).join("\n"),
    evidence: "supported",
    citations: [...new Set(found.map(({ passage }) => passage.lessonId))],
  };
}

/**
 * The neighbouring lines of a text that hold most of the words, as many as fit. Whole lines, because those have their own
 * English; a text in one piece is taken sentence by sentence.
 */
export function bestLines(text: string, words: readonly string[], maxLength: number): string {
  const pieces = text.split(text.trim().includes("\n") ? /(?<=\n)/ : /(?<=[。！？]|[.!?] )/);
  const windows = pieces.map((first, start) => {
    let window = first;
    for (const piece of pieces.slice(start + 1)) {
      if (window.length + piece.length > maxLength) break;
      window += piece;
    }
    return window.trim();
  });
  const shares = windows.map((window) => shareOf(words, window));
  return windows[shares.indexOf(Math.max(...shares))]!.slice(0, maxLength);
}

function shareOf(words: readonly string[], text: string): number {
  const searched = text.toLowerCase();
  return words.length === 0 ? 0 : words.filter((word) => searched.includes(word)).length / words.length;
}
