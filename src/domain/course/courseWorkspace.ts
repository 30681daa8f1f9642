import { normalizeProjectUrl, plainOrigin } from "../base/addresses";

export interface CourseServiceSettings {
  /** Whether a course backend was meant to be there, even if its address is unusable. */
  readonly cloud: boolean;
  /** Origin of the course backend; empty without a usable one. */
  readonly project: string;
  /** Storage key of the public course cache. */
  readonly publicKey: string;
}

export interface CourseWorkspace {
  readonly kind: "local";
}

export const localCourseWorkspace: CourseWorkspace = { kind: "local" };

export function parseCourseServiceSettings(settings: {
  readonly address?: string;
  readonly key?: string;
  readonly publicDemo?: string;
  readonly basePath?: string;
}): CourseServiceSettings {
  const address = settings.address?.trim() ?? "";
  const cloud = address !== "" || Boolean(settings.key?.trim());
  const project = plainOrigin(address) ?? "";
  if (cloud) return { cloud, project, publicKey: cacheKey("tarnel-course-public-v2", project || "invalid-config") };
  const isDemo = settings.publicDemo === "true";
  const publicKey = isDemo ? cacheKey("tarnel-course-share-v2", settings.basePath ?? "/") : "tarnel-course-content-v1";
  return { cloud, project, publicKey };
}

export function courseWorkspaceStorageKey({ kind }: CourseWorkspace, { publicKey }: CourseServiceSettings): string {
  return { local: publicKey }[kind];
}

/** Where the published courses of a project are kept. Throws for an unusable address. */
export function publishedCacheKeyFor(address: string, { project, publicKey }: CourseServiceSettings): string {
  return normalizeProjectUrl(address) === project ? publicKey : legacyPublishedCacheKey(address);
}

/** Earlier versions kept a cache for each project. It is still read, never written. */
export function legacyPublishedCacheKey(address: string): string {
  return cacheKey("tarnel-course-published-v1", normalizeProjectUrl(address));
}

function cacheKey(name: string, scope: string): string {
  return `${name}:${encodeURIComponent(scope)}`;
}
