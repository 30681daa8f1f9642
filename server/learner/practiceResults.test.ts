import { randomUUID } from "node:crypto";
import { expect, test } from "vitest";
import type { TeachingRecord } from "../../src/domain/practice/practiceCase";
import { checkDeleteReceipt, readResultList, readSaveReceipt } from "../../src/domain/practice/practiceResultReply";
import { sampleRecord } from "../../src/domain/practice/teachingRecords.testing";
import type { Query } from "../database";
import { onEachDatabase, type TestLearner } from "./testing/backend";

const scopeOf = ({ id }: TestLearner, generation = 0) => ({
  projectUrl: "https://learner.test",
  ownerId: id,
  generation,
});

const save = (document: TeachingRecord) =>
  [
    "save_practice_result",
    {
      p_document: document,
      p_expected_revision: document.version - 1,
      p_request_id: document.requestId,
      p_generation: document.scope.generation,
    },
  ] as const;
const remove = (p_case_id: string, p_expected_revision: number) =>
  ["delete_practice_case", { p_case_id, p_expected_revision, p_generation: 0 }] as const;

onEachDatabase("practice results", (backend) => {
  /** The next version of the sample case, or the first one of a new case. */
  const versionOf = (learner: TestLearner, version = 1, caseId = sampleRecord().caseId): TeachingRecord => {
    const sample = sampleRecord({ initialCash: String(version) }, version, scopeOf(learner));
    return { ...sample, requestId: randomUUID(), caseId, run: { ...sample.run, caseId } };
  };
  const listOf = async (learner: TestLearner) =>
    readResultList(await learner.call("list_practice_results", { p_generation: 0 }), scopeOf(learner));

  test("versions are kept word for word, newest first, and a repeated save makes no second one", async () => {
    const learner = backend.learner();
    const [first, second] = [versionOf(learner), versionOf(learner, 2)];
    readSaveReceipt(await learner.call(...save(first)), first);
    readSaveReceipt(await learner.call(...save(second)), second);
    const repeated = await learner.call(...save(first));
    readSaveReceipt(repeated, first);
    expect(repeated).toMatchObject({ replayed: true });
    expect(await listOf(learner)).toEqual([second, first]);
  });

  test("a version that another device has made, or changed, is refused", async () => {
    const learner = backend.learner();
    const first = versionOf(learner);
    await learner.call(...save(first));
    expect(await learner.codeOf(...save(versionOf(learner)))).toBe("40001");
    expect(await learner.codeOf(...save(versionOf(learner, 3)))).toBe("40001");
    expect(await learner.codeOf(...save({ ...first, goal: "别的目标" }))).toBe("40001");
    expect(await learner.codeOf(...remove(first.caseId, 0))).toBe("40001");
    expect(await listOf(learner)).toEqual([first]);
  });

  test("records that would make the list unreadable never get in", async () => {
    const learner = backend.learner();
    const good = versionOf(learner);
    const bad: object[] = [
      { scope: scopeOf(backend.learner()) },
      { scope: { ...good.scope, generation: 1 } },
      { caseId: "nonsense" },
      { schemaVersion: 2 },
      { requestId: randomUUID() },
      { reflection: "长".repeat(1_000_000) },
    ];
    for (const change of bad) {
      const [name, parameters] = save(good);
      expect(await learner.codeOf(name, { ...parameters, p_document: { ...good, ...change } })).toBe("22023");
    }
    expect(await listOf(learner)).toEqual([]);
  });

  test("a deleted case stays deleted, also for a save that was still under way", async () => {
    const learner = backend.learner();
    const [first, second] = [versionOf(learner), versionOf(learner, 2)];
    await learner.call(...save(first));
    await learner.call(...save(second));
    const deleted = await learner.call(...remove(first.caseId, 2));
    checkDeleteReceipt(deleted, scopeOf(learner), first.caseId);
    expect(await learner.call(...remove(first.caseId, 2))).toEqual(deleted);
    for (const late of [first, versionOf(learner, 3), versionOf(learner)])
      expect(await learner.codeOf(...save(late))).toBe("40001");
    expect(await listOf(learner)).toEqual([]);
  });

  test("an erase takes results and deletions along", async () => {
    const learner = backend.learner();
    const deletedCase = randomUUID();
    await learner.call(...save(versionOf(learner)));
    await learner.call(...remove(deletedCase, 1));
    const { dataStamp } = await learner.call<{ dataStamp: string }>("get_learner_data_status");
    const erase = { p_request_id: randomUUID(), p_expected_stamp: dataStamp, p_generation: 0 };
    expect(await learner.call("erase_learner_data", erase)).toMatchObject({
      state: { counts: { practiceCases: 0, practiceVersions: 0 } },
    });
    await learner.call("reopen_learner_data", { p_request_id: randomUUID(), p_generation: 1 });
    const fresh = { ...versionOf(learner, 1, deletedCase), scope: scopeOf(learner, 2) };
    readSaveReceipt(await learner.call(...save(fresh)), fresh);
  });

  test("results and their exports take only so many bytes a day", async () => {
    const learner = backend.learner();
    const saveLarge = (version: number) =>
      learner.codeOf(...save({ ...versionOf(learner, version), reflection: "x".repeat(900_000) }));
    const exported = () => learner.codeOf("start_learner_export", { p_request_id: randomUUID(), p_generation: 0 });
    for (let version = 1; version <= 11; version += 1) expect(await saveLarge(version)).toBe("accepted");
    expect([await saveLarge(12), await exported()]).toEqual(["54000", "accepted"]);
    const more = "update app.daily_uses set uses = uses + 65000000 where owner_id = $1 and name = 'export bytes'";
    await backend.query(more, [learner.id]);
    expect(await exported()).toBe("54000");
    backend.now += 86_400_000;
    expect([await saveLarge(12), await exported()]).toEqual(["accepted", "accepted"]);
  });

  test("all results at once take the database little more memory than their text", async () => {
    const { id } = backend.learner();
    await backend.query("insert into app.learner_spaces (owner_id) values ($1)", [id]);
    await backend.query("insert into app.practice_cases values ($1, $1, 10)", [id]);
    await backend.query(
      `insert into app.practice_versions select $1, $1, version, gen_random_uuid(), document
        from generate_series(1, 10) version, (select jsonb_agg(1) as document from generate_series(1, 300000)) large`,
      [id],
    );
    const taken = await backend.database.transaction(async (query) => {
      await query("select set_config('request.jwt.claims', $1, true)", [JSON.stringify({ sub: id })]);
      const before = await peakMemory(query);
      await query("select public.list_practice_results(0)");
      return (await peakMemory(query)) - before;
    });
    expect(taken).toBeLessThan(150_000);
  });

  test("the account holds 50 versions", async () => {
    const learner = backend.learner();
    for (let version = 1; version <= 50; version += 1) await learner.call(...save(versionOf(learner, version)));
    const another = versionOf(learner, 1, randomUUID());
    expect(await learner.codeOf(...save(another))).toBe("54000");
    expect(await listOf(learner)).toHaveLength(50);
    await learner.call(...remove(sampleRecord().caseId, 50));
    readSaveReceipt(await learner.call(...save(another)), another);
  });
});

/** What the connection's process has taken so far, in kilobytes. The embedded database has none of its own. */
async function peakMemory(query: Query): Promise<number> {
  const [row] = await query<{ peak: number }>(`
    select coalesce(substring(pg_read_file('/proc/self/status', 0, 10000, true) from 'VmHWM:\\s+(\\d+)')::integer, 0) as peak`);
  return row!.peak;
}
