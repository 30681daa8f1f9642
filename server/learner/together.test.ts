import { beforeAll, expect, test } from "vitest";
import { onEachDatabase } from "./testing/backend";
import { registerTypicalLesson } from "./testing/lessons";
import { typicalCalls } from "./testing/typicalCalls";

onEachDatabase("two learners on many devices", (backend) => {
  beforeAll(() => registerTypicalLesson(backend));

  test("every procedure at once: none is forgotten, none stops another, and every count stays exact", async () => {
    const procedures = await backend.query<{ name: string }>(
      "select proname as name from pg_proc where pronamespace = 'public'::regnamespace order by name",
    );
    const learners = [backend.learner(), backend.learner()];
    expect(
      typicalCalls("")
        .map(([name]) => name)
        .toSorted(),
    ).toEqual(procedures.map(({ name }) => name));

    const outcomes = await Promise.all(
      Array.from({ length: 4 }, () => learners)
        .flat()
        .flatMap((learner) => typicalCalls(learner.id).map(([name, parameters]) => learner.codeOf(name, parameters))),
    );
    // 40P01 is a deadlock, 23505 a race for one record.
    expect(outcomes.filter((code) => !/^(accepted|P\d{4}|40001|54000|55000|22023|23503|23514)$/.test(code))).toEqual(
      [],
    );

    const tables = await backend.query<{ name: string; section: string }>(
      "select name, section from app.erasable_tables where section is not null",
    );
    for (const { id } of learners) {
      const found: Record<string, number> = {};
      for (const { name, section } of tables) {
        const [row] = await backend.query<{ size: number }>(
          `select count(*)::integer as size from ${name} where owner_id = $1`,
          [id],
        );
        found[section] = row!.size;
      }
      const [space] = await backend.query<{ counts: object; xp: boolean }>(
        `select counts, app.xp_total(owner_id) = (select coalesce(sum(xp), 0) from app.xp_entries where owner_id = $1) as xp
          from app.learner_spaces where owner_id = $1`,
        [id],
      );
      expect(space).toMatchObject({ counts: found, xp: true });
    }
  });
});
