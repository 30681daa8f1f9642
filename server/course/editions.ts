import { optionsCourseId } from "../../src/domain/course/optionsCourse";
import { digestOf } from "../digest";
import { addJsonLines, readJsonLines } from "../jsonLines";

/** One version of a course or text that the course backend publishes. */
export interface Edition {
  readonly name: string;
  readonly version: number;
  readonly publishedAt: string;
  /** Of the document's JSON text; null where it was withdrawn. */
  readonly digest: string | null;
}

/**
 * Every edition there was, one a line, oldest first. Lines are only added: devices keep what they have read, and refuse
 * other contents under a known revision and versions that sink.
 */
const register = new URL("editions.jsonl", import.meta.url);

export const readEditions = () => readJsonLines<Edition>(register);
export const addEditions = (editions: readonly Edition[]) => addJsonLines(register, editions);

export function latestEditions(editions: readonly Edition[]): Map<string, Edition> {
  return new Map(editions.map((edition) => [edition.name, edition]));
}

/** What is still to be published: an edition for each document that is new, says something else, or is gone. */
export function nextEditions(
  published: readonly Edition[],
  documents: Readonly<Record<string, object>>,
  now: number,
): Edition[] {
  const latest = latestEditions(published);
  const newest = Math.max(0, ...published.map((edition) => Date.parse(edition.publishedAt)));
  const publishedAt = new Date(Math.max(now, newest + 1)).toISOString();
  return [...new Set([...latest.keys(), ...Object.keys(documents)])].flatMap((name) => {
    const before = latest.get(name);
    const digest = documents[name] ? digestOf(JSON.stringify(documents[name])) : null;
    if (digest === (before?.digest ?? null)) return [];
    return { name, version: versionAfter(name, before?.version ?? 0), publishedAt, digest };
  });
}

/** Devices take a second version of the options course for the first, so it is left out. */
function versionAfter(name: string, version: number): number {
  return version + (name === optionsCourseId && version === 1 ? 2 : 1);
}
