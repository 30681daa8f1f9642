/*
 * Loads the questionnaire's wording from the course service and falls back to the kept copy, then
 * to the built-in content, with a notice that tells which. Replies and kept copies pass through
 * the same parser, so neither can bring in an earlier schema.
 */
import { isPlainRecord } from "../../domain/base/schema";
import {
  bundledEntryContentV2,
  parseQuestionnaireContent,
  type QuestionnaireContentSnapshot,
} from "../../domain/entry/questionnaireDocument";
import { settings } from "../../platform/settings/builtSettings";
import { courseService } from "../courseService";
import { loadWording } from "../publishedWording";

export interface LoadedQuestionnaire {
  readonly snapshot: QuestionnaireContentSnapshot;
  /** What the learner should know about its origin; empty for the published wording. */
  readonly notice: string;
}

/** The wording for a questionnaire that begins now. Never fails: what was published last, or the built-in one, stands in. */
export async function loadEntryQuestionnaire(deadline = 5000): Promise<LoadedQuestionnaire> {
  if (!courseService) {
    // A service that was set up but can't be used is told; where none was set up, the built-in
    // wording is normal and needs no notice.
    const isMisconfigured = settings.courseService.cloud;
    const notice = isMisconfigured ? "问卷内容服务配置暂不可用，当前使用随应用提供的离线内容。" : "";
    return { snapshot: bundledEntryContentV2(), notice };
  }
  const { wording, isCurrent } = await loadWording(courseService, {
    procedure: "get_options_learning_questionnaire",
    cache: "tarnel-entry-content-v2",
    request: { largestAnswer: 128_000, deadline },
    parse: learningContent,
    pack: (snapshot) => snapshot,
    unpack: learningContent,
  });
  if (wording)
    return { snapshot: wording, notice: isCurrent ? "" : "问卷内容暂无法更新，当前使用此前保存的离线版本。" };
  const notice = "问卷内容暂不可用，当前使用随应用提供的离线内容；联网后新问卷将读取最新版本。";
  return { snapshot: bundledEntryContentV2(), notice };
}

function learningContent(reply: unknown, origin: string): QuestionnaireContentSnapshot {
  // The origin replaces whatever source the reply names, so the snapshot is parsed as coming from
  // where it was fetched.
  const snapshot = parseQuestionnaireContent(isPlainRecord(reply) ? { ...reply, source: origin } : reply, origin);
  if (snapshot.schemaVersion !== 2) throw new Error("The questionnaire is of an earlier kind.");
  return snapshot;
}
