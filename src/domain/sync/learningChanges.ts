/*
 * Collects edits per lesson in a map, over a document that stays the point of comparison until a
 * new one is built from both. Reading a lesson gives its pending state if it has one, otherwise
 * the state in the document. Withdrawing looks at lessons with pending edits alone, so it belongs
 * after the edits it should judge and before writing.
 */
import { sameCanonicalJson } from "../base/canonicalJson";
import {
  type LearningDocument,
  type LessonLearning,
  lessonLearningSummary,
  markHistoricalLearning,
} from "./localLearning";

/** Collects changes to a learner document lesson by lesson, and writes them into it in one go. */
export class LearningChanges<D extends LearningDocument> {
  private readonly changed = new Map<string, LessonLearning>();
  private readonly historicalIds: string[] = [];
  /** Every lesson of a merge asks for it. */
  private readonly completedIds: ReadonlySet<string>;

  constructor(private readonly document: D) {
    this.completedIds = new Set(document.completedLessonIds);
  }

  before(lessonId: string): LessonLearning {
    return lessonLearningSummary(this.document, lessonId, this.completedIds.has(lessonId));
  }

  of(lessonId: string): LessonLearning {
    return this.changed.get(lessonId) ?? this.before(lessonId);
  }

  /**
   * Later edits build on earlier ones, as `part` is laid over the pending state. A member given as
   * undefined clears the old value, while one left out keeps it.
   */
  change(lessonId: string, part: Partial<LessonLearning>): void {
    const current = this.of(lessonId);
    const next = { ...current, ...part };
    if (!sameCanonicalJson(next, current)) this.changed.set(lessonId, next);
  }

  markHistorical(lessonId: string): void {
    this.historicalIds.push(lessonId);
  }

  /** Lessons that the learner would see at another place, or with other answers. */
  visiblyChanged(): string[] {
    // A pending lesson may have been changed back, so being in the map isn't enough; its state is
    // compared with the document.
    return [...this.changed.keys()].filter(
      (id) => !sameCanonicalJson(visiblePart(this.before(id)), visiblePart(this.of(id))),
    );
  }

  /** Takes back places and completions that `isOpen` refuses, and in turn those that build on them. */
  withdraw(isOpen: (lessonId: string) => boolean): void {
    const closed = [...this.changed].flatMap(([id, { completed, progress }]) =>
      (completed || progress) && !isOpen(id) ? id : [],
    );
    for (const id of closed) this.change(id, { completed: false, completedAt: undefined, progress: undefined });
    // Closing one lesson can close another that `isOpen` judges by it, so the check repeats until
    // a pass finds none. It ends because a withdrawn lesson has neither completion nor progress
    // left and isn't picked again.
    if (closed.length > 0) this.withdraw(isOpen);
  }

  /** The document itself when nothing changed. */
  written(): D {
    const document = markHistoricalLearning(this.document, this.historicalIds);
    // Edits that cancelled each other out are dropped, so they don't force a new document.
    // Deleting from a Map while iterating over it is allowed.
    for (const [id, learning] of this.changed)
      if (sameCanonicalJson(learning, this.before(id))) this.changed.delete(id);
    if (this.changed.size === 0) return document;
    // Lessons without a pending change keep what they have, hence the default of true. A changed
    // lesson that isn't completed loses its place in the list and its feedback.
    const isCompleted = (id: string) => this.changed.get(id)?.completed ?? true;
    const completed = [...document.completedLessonIds, ...this.changed.keys()].filter(isCompleted);
    return {
      ...document,
      completedLessonIds: [...new Set(completed)],
      lessonCompletedAt: this.writeInto(document.lessonCompletedAt, ({ completedAt }) => completedAt),
      lessonProgress: this.writeInto(document.lessonProgress, ({ progress }) => progress),
      quizAttempts: this.writeInto(document.quizAttempts, ({ attempts }) => attempts),
      studyTimeMillisecondsByLesson: this.writeInto(
        document.studyTimeMillisecondsByLesson,
        ({ studyMilliseconds }) => studyMilliseconds || undefined,
      ),
      lessonFeedback: Object.fromEntries(Object.entries(document.lessonFeedback).filter(([id]) => isCompleted(id))),
    };
  }

  /**
   * Undefined removes the entry, which is also how a study time of zero leaves no entry behind.
   */
  private writeInto<T>(
    map: Readonly<Record<string, T>>,
    valueOf: (learning: LessonLearning) => T | undefined,
  ): Record<string, T> {
    const entries = new Map(Object.entries(map));
    for (const [lessonId, learning] of this.changed) {
      const value = valueOf(learning);
      if (value === undefined) entries.delete(lessonId);
      else entries.set(lessonId, value);
    }
    return Object.fromEntries(entries);
  }
}

function visiblePart({ completed, progress }: LessonLearning) {
  return {
    completed,
    pageIndex: progress?.pageIndex,
    answers: progress?.answers,
    matching: progress?.matching,
  };
}
