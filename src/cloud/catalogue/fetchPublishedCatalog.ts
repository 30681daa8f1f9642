import { isPlainRecord } from "../../domain/base/schema";
import {
  type CatalogPageRequest,
  CatalogRevisionChangedError,
  isCatalogCurrent,
  type PublishedCatalog,
  readCatalogPages,
} from "../../domain/course/catalogReply";
import type { CourseContentDocument } from "../../domain/course/courseDocument";
import { jsonOf, ServiceError } from "../askService";
import { callCourseService, type CourseService } from "../courseService";

/** Nothing when `known`, the courses on this device, are still the latest. */
export async function fetchPublishedCatalog(
  service: CourseService,
  signal: AbortSignal,
  { catalogSnapshot, courses }: Pick<CourseContentDocument, "catalogSnapshot" | "courses">,
): Promise<PublishedCatalog | undefined> {
  const ask = (request: CatalogPageRequest) => fetchPage(service, request, signal);
  const isKnown = catalogSnapshot?.origin === service.origin;
  if (isKnown && (await isCatalogCurrent(ask, { revision: catalogSnapshot.revision, courses }))) return undefined;
  return readCatalogPages(ask, service.origin);
}

/** The sentence for a learner whose courses couldn't be brought up to date. */
export function catalogErrorMessage(error: unknown, signal: AbortSignal): string {
  if (signal.aborted) return "课程目录刷新超时，原缓存已保留，请联网后重试。";
  if (error instanceof ServiceError)
    return error.fault === "network"
      ? "课程目录连接失败，原缓存已保留，请检查网络后重试。"
      : "课程目录响应无效，原缓存已保留，请重试或联系管理员。";
  if (error instanceof DOMException) return "本机课程缓存未能保存，原缓存已保留。请检查存储空间后重试。";
  return error instanceof Error ? error.message : "课程内容服务暂不可用，继续使用本机缓存。";
}

async function fetchPage(service: CourseService, request: CatalogPageRequest, signal: AbortSignal): Promise<unknown> {
  const answer = await callCourseService(service, "get_published_course_catalog", request, { signal });
  const body = jsonOf(answer);
  if (answer.ok) return body;
  const code = isPlainRecord(body) ? body.code : undefined;
  if (code === "40001") throw new CatalogRevisionChangedError();
  // The procedure isn't there.
  if (code === "PGRST202" || code === "42883") throw new Error("课程目录服务尚未开通，已保留本机课程。请联系管理员。");
  throw new Error("课程内容服务暂不可用，继续使用本机缓存。");
}
