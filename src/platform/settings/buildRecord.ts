/** Which build of the application this is. */
export interface BuildRecord {
  readonly schemaVersion: 1;
  readonly buildId: string;
  /** `unknown` when it wasn't built from a repository. */
  readonly revision: string;
  /** Whether it holds changes that the revision doesn't. */
  readonly dirty: boolean;
  readonly builtAt: string;
  readonly base: "/";
  readonly routing: "browser";
  readonly dataSchema: 1;
}

/** From the sources, without a build, every page load is one of its own. */
export const buildRecord: BuildRecord = import.meta.env["BUILD_RECORD"] ?? {
  schemaVersion: 1,
  buildId: crypto.randomUUID(),
  revision: "unknown",
  dirty: false,
  builtAt: new Date().toISOString(),
  base: "/",
  routing: "browser",
  dataSchema: 1,
};
