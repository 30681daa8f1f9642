import { afterAll, beforeAll, describe, expect, test } from "vitest";
import { publishedCourses } from "../../src/content/publishedCourses";
import { entryQuestionnaireV2 } from "../../src/domain/entry/entryQuestionnaireV2";
import { parseQuestionnaireContent } from "../../src/domain/entry/questionnaireDocument";
import { defaultAnalysisCopy, validateAnalysisCopy } from "../../src/domain/options/analysisCopy";
import { type Database, learnerMigrations, migrate } from "../local/database";
import { Refusal } from "../local/gateway/refusal";
import { type RestLayer, openRestLayer } from "../local/gateway/rest";
import { availableEngines } from "../learner/testing/databases";
import { courseMigrations, fillCatalogue, publishedDocuments } from "./catalogue";
import { nextEditions } from "./editions";

const editions = nextEditions([], publishedDocuments, Date.parse("2027-02-01T00:00:00Z"));

describe.each(availableEngines())("the course backend ($name)", ({ open }) => {
  let database: Database;
  let rest: RestLayer;
  beforeAll(async () => {
    database = await open();
    await migrate(database, learnerMigrations, courseMigrations);
    rest = await openRestLayer(database);
  }, 60_000);
  afterAll(() => database.close(), 60_000);

  /** The answer's value, or the code that refuses the call. */
  async function call(procedure: string, parameters: object = {}) {
    const request = new Request(`https://courses.test/rest/v1/rpc/${procedure}`, { method: "POST" });
    try {
      return await (await rest(request, JSON.stringify(parameters), undefined)).json();
    } catch (error) {
      if (error instanceof Refusal) return error.body.code;
      throw error;
    }
  }
  const page = (revision: number | null, after: string | null) =>
    call("get_published_course_catalog", { p_expected_revision: revision, p_after_id: after, p_limit: 20 });

  test("says that it has no courses before it was filled", async () => expect(await page(null, null)).toBe("42883"));

  test.each([
    [45, [20, 20, 5]],
    [40, [20, 20]],
  ])("%i courses come in pages, and the last one says so even when it is full", async (count, sizes) => {
    await database.transaction(async (query) => {
      await query("delete from app.published_courses");
      await query(
        `insert into app.published_courses
         select id, number, json_build_object('id', id)
         from generate_series(1, $1::integer) number, concat('course', repeat('-a', number % 2), number) id`,
        [count],
      );
      await query("insert into app.published_courses values ('withdrawn', 99)");
    });
    const pages = [await page(null, null)];
    while (pages.at(-1).nextId !== null) pages.push(await page(99, pages.at(-1).nextId));
    expect(pages.map(({ rows }) => rows.length)).toEqual(sizes);
    const ids: string[] = pages.flatMap(({ rows }) => rows.map((row: { id: string }) => row.id));
    expect(ids.every((id, place) => place === 0 || ids[place - 1]! < id)).toBe(true);
    expect(pages.every(({ revision, totalCount }) => revision === 99 && totalCount === count)).toBe(true);
    expect(await page(98, null)).toBe("40001");
  });

  test("offers what the repository holds", async () => {
    await fillCatalogue(database, editions);
    const { rows, revision } = await page(null, null);
    expect(revision).toBe(Date.parse("2027-02-01T00:00:00Z"));
    expect(rows.map((row: { document: object }) => row.document)).toEqual(
      publishedCourses.toSorted((a, b) => (a.courseId < b.courseId ? -1 : 1)),
    );
    const source = "https://courses.example";
    const questionnaire = await call("get_options_learning_questionnaire");
    expect(parseQuestionnaireContent({ ...questionnaire, source }).document).toEqual(entryQuestionnaireV2);
    expect(validateAnalysisCopy(await call("get_options_analysis_content"))).toEqual(defaultAnalysisCopy());
  });
});
