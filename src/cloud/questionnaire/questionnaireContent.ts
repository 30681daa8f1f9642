import { readJson } from "../../domain/base/readJson";
import { isPlainRecord } from "../../domain/base/schema";
import {
  bundledEntryContentV2,
  parseQuestionnaireContent,
  type QuestionnaireContentSnapshot,
} from "../../domain/entry/questionnaireDocument";
import { settings } from "../../platform/settings/builtSettings";
import { callCourseService, courseService, type CourseService } from "../courseService";

export interface LoadedQuestionnaire {
  readonly snapshot: QuestionnaireContentSnapshot;
  /** What the learner should know about its origin; empty for the published wording. */
  readonly notice: string;
}

const largestReply = 128_000;

/** The wording for a questionnaire that begins now. Never fails: what was published last, or the built-in one, stands in. */
export async function loadEntryQuestionnaire(deadline = 5000): Promise<LoadedQuestionnaire> {
  if (!courseService) {
    const isMisconfigured = settings.courseService.cloud;
    const notice = isMisconfigured ? "问卷内容服务配置暂不可用，当前使用随应用提供的离线内容。" : "";
    return { snapshot: bundledEntryContentV2(), notice };
  }
  const cacheKey = `tarnel-entry-content-v2:${encodeURIComponent(courseService.origin)}`;
  const cached = readCached(cacheKey, courseService.origin);
  try {
    const snapshot = learningContent(await fetchQuestionnaire(courseService, deadline), courseService.origin);
    if (cached && !mayFollow(snapshot, cached)) throw new Error("The published questionnaire went back.");
    keep(cacheKey, snapshot);
    return { snapshot, notice: "" };
  } catch {
    return cached
      ? { snapshot: cached, notice: "问卷内容暂无法更新，当前使用此前保存的离线版本。" }
      : {
          snapshot: bundledEntryContentV2(),
          notice: "问卷内容暂不可用，当前使用随应用提供的离线内容；联网后新问卷将读取最新版本。",
        };
  }
}

/** The deadline covers the whole body, which is counted while it arrives. */
async function fetchQuestionnaire(service: CourseService, deadline: number): Promise<unknown> {
  const finished = new AbortController();
  const signal = AbortSignal.any([finished.signal, AbortSignal.timeout(deadline)]);
  try {
    const { ok, body } = await callCourseService(service, "get_options_learning_questionnaire", {}, signal);
    if (!ok || !body) throw new Error("There is no questionnaire.");
    const reader = body.getReader();
    const decoder = new TextDecoder("utf-8", { fatal: true });
    let text = "";
    let size = 0;
    for (let part = await reader.read(); !part.done; part = await reader.read()) {
      size += part.value.length;
      if (size > largestReply) throw new Error("The questionnaire is too large.");
      text += decoder.decode(part.value, { stream: true });
    }
    return readJson(text + decoder.decode());
  } finally {
    finished.abort();
  }
}

function learningContent(reply: unknown, origin: string): QuestionnaireContentSnapshot {
  const snapshot = parseQuestionnaireContent(isPlainRecord(reply) ? { ...reply, source: origin } : reply, origin);
  if (snapshot.schemaVersion !== 2) throw new Error("The questionnaire is of an earlier kind.");
  return snapshot;
}

/** A version, once published, never changes and is never taken back. */
function mayFollow(next: QuestionnaireContentSnapshot, known: QuestionnaireContentSnapshot): boolean {
  if (next.contentVersion !== known.contentVersion) return next.contentVersion > known.contentVersion;
  return JSON.stringify(next.document) === JSON.stringify(known.document);
}

function readCached(key: string, origin: string): QuestionnaireContentSnapshot | undefined {
  try {
    return learningContent(readJson(localStorage.getItem(key)!), origin);
  } catch {
    return undefined;
  }
}

function keep(key: string, snapshot: QuestionnaireContentSnapshot): void {
  try {
    localStorage.setItem(key, JSON.stringify(snapshot));
  } catch {
    // The next questionnaire asks again.
  }
}
