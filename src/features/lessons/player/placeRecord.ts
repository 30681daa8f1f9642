import type { Lesson } from "../../../domain/course/lesson";
import { stepIdentityAt } from "../../../domain/course/lessonFlow";
import type { ChapterContext } from "../../../domain/learner/operations/studyRules";
import type { AppStateContextValue } from "../../../state/createAppState";
import {
  findCurrentSelectionCopy,
  isLiveSelectionCopy,
  releaseCurrentSelectionCopy,
  type SelectionCopyEntry,
  writeSelectionCopy,
} from "../../../state/selectionCopies/selectionCopies";
import type { SelectionPayload, SelectionScope } from "../../../state/selectionCopies/selectionCopy";
import type { StudyPlace } from "./studyPlace";

/** How a learner's place gets into the record: choices stand beside it as a copy until it has them. */
export class PlaceRecord {
  readonly lesson: Lesson;
  /** Fingerprint of the lesson. */
  readonly identity: string;
  /** Nothing until the account cycle is known; then there are no copies. */
  readonly scope: SelectionScope | undefined;
  readonly #context: ChapterContext | undefined;
  readonly #saveLessonProgress: AppStateContextValue["saveLessonProgress"];

  constructor(
    lesson: Lesson,
    identity: string,
    scope: SelectionScope | undefined,
    context: ChapterContext | undefined,
    { saveLessonProgress }: Pick<AppStateContextValue, "saveLessonProgress">,
  ) {
    this.lesson = lesson;
    this.identity = identity;
    this.scope = scope;
    this.#context = context;
    this.#saveLessonProgress = saveLessonProgress;
  }

  payloadOf({ step, answers, matching }: StudyPlace): SelectionPayload {
    const { flowVersion } = this.lesson;
    return {
      pageIndex: step,
      stepIdentity: stepIdentityAt(this.lesson, step) ?? "",
      ...(flowVersion !== undefined && { flowVersion }),
      answers,
      matching,
    };
  }

  /** Gives the warning for the learner; nothing when all is well. */
  copy(place: StudyPlace): string {
    if (!this.scope) return "";
    try {
      const { temporary } = writeSelectionCopy(this.scope, this.identity, this.lesson.title, this.payloadOf(place));
      return temporary ? "选择副本暂未写入存储，仅保留在当前窗口。请保留窗口，恢复存储后保存或导出。" : "";
    } catch {
      return "选择副本未建立，账户周期可能已变化或内容超过容量。请保留页面并核对账号后重试。";
    }
  }

  /** Whether exactly these choices would outlive the page. */
  isCopied(place: StudyPlace): boolean {
    const copy = this.#currentCopy(place);
    return this.scope !== undefined && copy !== undefined && isLiveSelectionCopy(this.scope, copy.key, copy.raw);
  }

  /** `seen`: fingerprint of the saved place that this one may replace; any without it. */
  async save(place: StudyPlace, seen?: string): Promise<boolean> {
    const copy = this.#currentCopy(place);
    const isSaved = await this.#write(this.payloadOf(place), undefined, seen);
    if (isSaved && copy && this.scope) releaseCurrentSelectionCopy(this.scope, copy);
    return isSaved;
  }

  /** Takes back the place of a copy, unless the record has changed since the learner compared the two. */
  async restore({ key, raw, draft }: SelectionCopyEntry, recordVersion: string): Promise<StudyPlace | undefined> {
    const { scope, identity } = this;
    if (!scope || draft.identity !== identity || !isLiveSelectionCopy(scope, key, raw)) return undefined;
    const { pageIndex: step, answers, matching } = draft.payload;
    const isSaved = await this.#write(draft.payload, { recordVersion, identity, key, raw });
    return isSaved ? { step, answers, matching } : undefined;
  }

  #currentCopy(place: StudyPlace) {
    return this.scope && findCurrentSelectionCopy(this.scope, this.identity, this.payloadOf(place));
  }

  #write(payload: SelectionPayload, copy?: Parameters<AppStateContextValue["saveLessonProgress"]>[6], seen?: string) {
    const { pageIndex, matching, flowVersion, answers, stepIdentity } = payload;
    const place = [this.lesson.id, pageIndex, matching, flowVersion, answers, stepIdentity] as const;
    return this.#saveLessonProgress(...place, copy, this.#context, seen);
  }
}
