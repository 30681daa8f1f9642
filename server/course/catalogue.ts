import { publishedCourses } from "../../src/content/publishedCourses";
import { bundledEntryContentV2 } from "../../src/domain/entry/questionnaireDocument";
import { defaultAnalysisCopy } from "../../src/domain/options/analysisCopy";
import type { Database } from "../database";
import { type Edition, latestEditions, nextEditions, readEditions } from "./editions";

export const courseMigrations = new URL("migrations/", import.meta.url);

const courses = new Map(publishedCourses.map((course) => [course.courseId, course]));
const { source: _, ...questionnaire } = bundledEntryContentV2();
/** Their names have spaces, so no course can be called the same. */
const texts = { "learning questionnaire": questionnaire, "analysis copy": defaultAnalysisCopy() };

/** All that the course backend publishes, as it stands in the repository. */
export const publishedDocuments: Readonly<Record<string, object>> = { ...Object.fromEntries(courses), ...texts };

/** What was published so far, and what differs from it in the repository. */
export async function findEditions(): Promise<{ published: Edition[]; unpublished: Edition[] }> {
  const published = await readEditions();
  return { published, unpublished: nextEditions(published, publishedDocuments, Date.now()) };
}

/** Gives the course backend the latest edition of everything. */
export async function fillCatalogue(database: Database, editions: readonly Edition[]): Promise<void> {
  const latest = latestEditions(editions);
  const textRows = Object.entries(texts).map(([name, text]) => ({
    name,
    content: { ...text, contentVersion: latest.get(name)!.version },
  }));
  const courseRows = [...latest.values()]
    .filter(({ name }) => !Object.hasOwn(texts, name))
    .map((edition) => ({
      id: edition.name,
      revision: Date.parse(edition.publishedAt),
      entry: catalogueEntry(edition),
    }));
  await database.transaction(async (query) => {
    await query("delete from app.published_courses; delete from app.published_texts");
    await query(
      `insert into app.published_courses (id, revision, entry)
       select id, revision, entry from json_to_recordset($1) as course (id text, revision bigint, entry json)`,
      [JSON.stringify(courseRows)],
    );
    await query(
      `insert into app.published_texts (name, content)
       select name, content from json_to_recordset($1) as text (name text, content json)`,
      [JSON.stringify(textRows)],
    );
  });
}

function catalogueEntry({ name, version, publishedAt }: Edition): object | undefined {
  const document = courses.get(name);
  return (
    document && {
      id: name,
      slug: name,
      title: document.title,
      subtitle: document.subtitle,
      status: "published",
      version,
      document,
      published_at: publishedAt,
    }
  );
}
