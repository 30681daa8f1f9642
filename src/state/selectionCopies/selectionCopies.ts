import { sameCanonicalJson } from "../../domain/base/canonicalJson";
import { isUuid, newUuid } from "../../domain/base/ids";
import { type SideText, newestFirst } from "../sideStores/sideTexts";
import { type AccountEpoch, type StudyTimeScope, isSameScope } from "../sideStores/studyTimeScope";
import {
  type LessonSelectionCopy,
  type SelectionPayload,
  type SelectionScope,
  parseSelectionCopy,
  selectionPayload,
  selectionScope,
} from "./selectionCopy";
import { isSelectionEpochCurrent, selectionAccount, selectionTexts } from "./selectionEpoch";

export interface SelectionCopyEntry extends SideText {
  readonly draft: LessonSelectionCopy;
}

export interface SelectionLibraryEntry extends SideText {
  /** Missing when the key doesn't tell. */
  readonly lesson: string | undefined;
  /** Missing when the text is damaged or doesn't belong under its key. */
  readonly copy: SelectionCopyEntry | undefined;
}

type StoredText = Pick<SideText, "key" | "raw">;

/** Pages write under ids of their own, so two that show the same lesson keep a copy each. */
const pageId = newUuid();

export const subscribeSelectionCopies = selectionTexts.changes.subscribe;
export const selectionCopiesVersion = selectionTexts.changes.version;
export const subscribeWindowOnlySelectionCopies = selectionTexts.temporaryChanges.subscribe;
export const hasWindowOnlySelectionCopies = selectionTexts.hasTemporary;

/** Keeps what a learner chose, in place of this page's older copy of the lesson. */
export function writeSelectionCopy(
  scope: SelectionScope,
  identity: string,
  title: string,
  payload: SelectionPayload,
): SelectionCopyEntry {
  const owner = selectionScope(scope);
  const choices = selectionPayload(payload);
  if (!owner || !choices) throw new Error("课节选择副本无效。");
  const edit = newUuid();
  const draft: LessonSelectionCopy = {
    format: "tarnel-lesson-selection",
    version: 2,
    scope: owner,
    identity,
    title,
    payload: choices,
    updatedAt: new Date().toISOString(),
    edit,
  };
  const raw = JSON.stringify(draft);
  if (!parseSelectionCopy(raw)) throw new Error("课节选择超过副本容量，请保留页面。");
  if (!isSelectionEpochCurrent(owner)) throw new Error("账户周期已变化，旧选择不会写入。");
  return { ...selectionTexts.replace(pagePrefix(owner), edit, raw), draft };
}

export function listLessonSelectionCopies(scope: SelectionScope) {
  const { texts, failed } = listCurrent(scope, lessonPrefix(scope));
  const found = texts.map((text) => ({ ...text, copy: copyOf(text, scope) }));
  const copies = newestFirst(
    found.flatMap(({ copy }) => copy ?? []),
    ({ draft }) => draft.updatedAt,
  );
  const damaged: StoredText[] = found.filter(({ copy }) => !copy);
  return { copies, damaged, failed };
}

/** The copies of all lessons, also of those that are no longer taught. */
export function listSelectionLibrary(scope: StudyTimeScope): { entries: SelectionLibraryEntry[]; failed: boolean } {
  const prefix = sourcePrefix(scope);
  const { texts, failed } = listCurrent(scope, prefix);
  const entries = texts.map((text): SelectionLibraryEntry => {
    const lesson = lessonOf(text.key.slice(prefix.length));
    return { ...text, lesson, copy: lesson === undefined ? undefined : copyOf(text, { ...scope, lesson }) };
  });
  return { entries: newestFirst(entries, ({ copy }) => copy?.draft.updatedAt), failed };
}

/** True when exactly this copy is gone, or hidden because other versions may still write under its key. */
export function removeSelectionCopy(scope: SelectionScope, key: string, raw: string): boolean {
  return key.startsWith(lessonPrefix(scope)) && end(scope, key, raw);
}

export function removeLibrarySelectionCopy(scope: StudyTimeScope, key: string, raw: string): boolean {
  return key.startsWith(sourcePrefix(scope)) && isSelectionEpochCurrent(scope) && end(scope, key, raw);
}

/** Whether exactly this copy can still be taken back into its lesson. */
export function isLiveSelectionCopy(scope: SelectionScope, key: string, raw: string): boolean {
  return (
    key.startsWith(lessonPrefix(scope)) &&
    copyOf({ key, raw, temporary: false }, scope) !== undefined &&
    isSelectionEpochCurrent(scope) &&
    selectionTexts.isLive(key, raw)
  );
}

/** This page's copy of the lesson, if it holds exactly these choices. */
export function findCurrentSelectionCopy(
  scope: SelectionScope,
  identity: string,
  payload: SelectionPayload,
): StoredText | undefined {
  // A temporary copy is always newer than the page's stored one.
  const { texts } = selectionTexts.list(pagePrefix(scope));
  const current = texts.find(({ temporary }) => temporary) ?? texts[0];
  const draft = current && parseSelectionCopy(current.raw);
  return draft?.identity === identity && sameCanonicalJson(draft.payload, payload) ? current : undefined;
}

/** For a copy whose choices are in the learner's document now. */
export function releaseCurrentSelectionCopy(scope: SelectionScope, { key, raw }: StoredText): void {
  removeSelectionCopy(scope, key, raw);
}

/** Whether this version wrote the copy. Only then nobody else writes under its key. */
export function isStandardSelectionKey(key: string, raw: string): boolean {
  const copy = parseSelectionCopy(raw);
  if (copy?.version !== 2) return false;
  const prefix = lessonPrefix(copy.scope);
  const [page, edit, ...rest] = key.slice(prefix.length).split(":");
  return key.startsWith(prefix) && isUuid(page) && isUuid(edit) && edit === copy.edit && rest.length === 0;
}

function listCurrent(owner: AccountEpoch, prefix: string) {
  return isSelectionEpochCurrent(owner) ? selectionTexts.list(prefix) : { texts: [], failed: false };
}

function copyOf(text: SideText, scope: SelectionScope): SelectionCopyEntry | undefined {
  const draft = parseSelectionCopy(text.raw);
  const belongsHere = draft && isSameScope(draft.scope, scope) && draft.scope.lesson === scope.lesson;
  return belongsHere ? { ...text, draft } : undefined;
}

function end({ epoch }: AccountEpoch, key: string, raw: string): boolean {
  try {
    const found = selectionTexts.read(key);
    if (found !== raw) return found === null;
  } catch {
    return false;
  }
  if (isStandardSelectionKey(key, raw)) return selectionTexts.remove(key, raw);
  const edit = parseSelectionCopy(raw)?.edit;
  return selectionTexts.hide(key, raw, edit === undefined ? { epoch, raw } : { epoch, edit });
}

function lessonOf(keyRest: string): string | undefined {
  try {
    const lesson = decodeURIComponent(keyRest.split(":", 1)[0] ?? "");
    return lesson !== "" && lesson.length <= 240 ? lesson : undefined;
  } catch {
    return undefined;
  }
}

function pagePrefix(scope: SelectionScope): string {
  return `${lessonPrefix(scope)}${pageId}:`;
}

function lessonPrefix(scope: SelectionScope): string {
  return `${sourcePrefix(scope)}${encodeURIComponent(scope.lesson)}:`;
}

function sourcePrefix(scope: StudyTimeScope): string {
  return `${selectionAccount(scope)}draft:${encodeURIComponent(scope.epoch)}:${encodeURIComponent(scope.source)}:`;
}
