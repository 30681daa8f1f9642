import { readJson } from "../domain/base/readJson";
import { jsonOf, type ServiceRequest } from "./askService";
import { callCourseService, type CourseService } from "./courseService";

/** Words that the course backend may renew without a new build. */
export interface PublishedWording<Wording> {
  readonly procedure: string;
  /** Begins the key under which the last wording is stored, for times without a connection. */
  readonly cache: string;
  readonly request: Pick<ServiceRequest, "largestAnswer" | "deadline" | "send">;
  /** Throws for what isn't one. Equal wordings have equal JSON texts. */
  readonly parse: (reply: unknown, origin: string) => Wording;
  /** What is stored, and back again. */
  readonly pack: (wording: Wording, origin: string) => unknown;
  readonly unpack: (stored: unknown, origin: string) => Wording;
}

/** Never fails: without a new wording, the last one that came serves on. There is none when none ever came. */
export async function loadWording<Wording extends { readonly contentVersion: number }>(
  service: CourseService,
  { procedure, cache, request, parse, pack, unpack }: PublishedWording<Wording>,
): Promise<{ readonly wording?: Wording; readonly isCurrent: boolean }> {
  const { origin } = service;
  const key = `${cache}:${encodeURIComponent(origin)}`;
  const known = readStored(key, (stored) => unpack(stored, origin));
  try {
    const answer = await callCourseService(service, procedure, {}, request);
    if (!answer.ok) throw new Error("There is no published wording.");
    const wording = parse(jsonOf(answer), origin);
    if (known && !mayFollow(wording, known)) throw new Error("The published wording went back.");
    keep(key, JSON.stringify(pack(wording, origin)));
    return { wording, isCurrent: true };
  } catch {
    return { ...(known && { wording: known }), isCurrent: false };
  }
}

/** A version, once published, never changes and is never taken back. */
function mayFollow(next: { readonly contentVersion: number }, known: { readonly contentVersion: number }): boolean {
  if (next.contentVersion !== known.contentVersion) return next.contentVersion > known.contentVersion;
  return JSON.stringify(next) === JSON.stringify(known);
}

function readStored<Wording>(key: string, unpack: (stored: unknown) => Wording): Wording | undefined {
  try {
    return unpack(readJson(localStorage.getItem(key)!));
  } catch {
    return undefined;
  }
}

function keep(key: string, text: string): void {
  try {
    localStorage.setItem(key, text);
  } catch {
    // The next reading asks again.
  }
}
