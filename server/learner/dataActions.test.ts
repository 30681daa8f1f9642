import { randomUUID } from "node:crypto";
import { expect, test } from "vitest";
import { parseDataActionReceipt } from "../../src/domain/account/dataActionReply";
import { parseLearnerDataState } from "../../src/domain/account/learnerDataReply";
import {
  checkExportCancelled,
  parseLearnerExportManifest,
  parseLearnerExportPage,
} from "../../src/domain/account/learnerExportReply";
import { announceRestoration } from "./announceRestoration";
import { type TestBackend, type TestLearner, onEachDatabase } from "./testing/backend";

onEachDatabase("data actions", (backend) => {
  const status = async (learner: TestLearner) =>
    parseLearnerDataState(await learner.call("get_learner_data_status"), learner.id);

  test("a learner never seen has an open, empty space, and looking leaves no trace", async () => {
    const learner = backend.learner();
    expect(await status(learner)).toMatchObject({ generation: 0, closed: false, counts: { events: 0 } });
    expect(await backend.query("select owner_id from app.learner_spaces where owner_id = $1", [learner.id])).toEqual(
      [],
    );
  });

  test("every change of a counted record changes the stamp and the counts", async () => {
    const learner = backend.learner();
    await addEvents(backend, learner, 3);
    const seen = [await status(learner)];
    for (const change of ["update app.learning_events set kind = 'study'", "delete from app.learning_events"]) {
      await backend.query(`${change} where owner_id = $1 and sequence = 1`, [learner.id]);
      seen.push(await status(learner));
    }
    expect(seen.map(({ counts }) => counts.events)).toEqual([3, 3, 2]);
    expect(new Set(seen.map(({ dataStamp }) => dataStamp)).size).toBe(3);
  });

  test("an erase removes what was seen, closes the space, and is answered again after a lost answer", async () => {
    const learner = backend.learner();
    const other = backend.learner();
    await addEvents(backend, learner, 2);
    await addEvents(backend, other, 1);
    const { dataStamp } = await status(learner);
    const erase = { p_request_id: randomUUID(), p_expected_stamp: dataStamp, p_generation: 0 };
    const asked = { ownerId: learner.id, requestId: erase.p_request_id, operation: "erase" } as const;

    expect(await learner.codeOf("erase_learner_data", { ...erase, p_expected_stamp: "0".repeat(64) })).toBe("40001");
    expect(await learner.codeOf("erase_learner_data", { ...erase, p_generation: 1 })).toBe("P2002");
    const receipt = parseDataActionReceipt(await learner.call("erase_learner_data", erase), asked);
    expect(receipt).toMatchObject({
      replayed: false,
      acceptedGeneration: 1,
      state: { closed: true, retainedActions: 1 },
    });
    expect(await learner.codeOf("erase_learner_data", { ...erase, p_request_id: randomUUID() })).toBe("P2001");
    expect((await status(other)).counts.events).toBe(1);

    const reopen = { p_request_id: randomUUID(), p_generation: 1 };
    expect(await learner.codeOf("reopen_learner_data", { ...reopen, p_generation: 0 })).toBe("P2002");
    const reopened = parseDataActionReceipt(await learner.call("reopen_learner_data", reopen), {
      ...asked,
      requestId: reopen.p_request_id,
      operation: "reopen",
    });
    expect(reopened).toMatchObject({ acceptedGeneration: 2, state: { closed: false } });
    expect(await learner.codeOf("reopen_learner_data", { ...reopen, p_request_id: randomUUID() })).toBe("40001");

    const replayed = parseDataActionReceipt(await learner.call("erase_learner_data", erase), asked);
    expect(replayed).toMatchObject({ replayed: true, acceptedGeneration: 1, state: { closed: false, generation: 2 } });
  });

  test("a learner without any records can erase, also after a restored backup", async () => {
    await announceRestoration(backend.database, backend.now);
    const learner = backend.learner();
    const { dataStamp } = await status(learner);
    await learner.call("erase_learner_data", {
      p_request_id: randomUUID(),
      p_expected_stamp: dataStamp,
      p_generation: 0,
    });
    expect(await status(learner)).toMatchObject({ generation: 1, closed: true });
  });

  test("what a restored backup brings back is erased again, in the learning space that each learner's devices know", async () => {
    const [erased, renewed, other] = [backend.learner(), backend.learner(), backend.learner()];
    for (const learner of [erased, renewed, other]) await addEvents(backend, learner, 2);
    const eraseAgain = (learner: TestLearner, generation: number, closed: boolean) =>
      backend.query("call app.erase_again($1, $2, $3)", [learner.id, generation, closed]);
    await eraseAgain(erased, 1, true);
    await eraseAgain(renewed, 2, false);
    await eraseAgain(other, 0, false);
    expect(await status(erased)).toMatchObject({ generation: 1, closed: true, counts: { events: 0 } });
    expect(await status(renewed)).toMatchObject({ generation: 2, closed: false, counts: { events: 0 } });
    expect(await status(other)).toMatchObject({ generation: 0, closed: false, counts: { events: 2 } });

    // Learned since, also by somebody whom the backup doesn't know.
    await addEvents(backend, renewed, 1);
    await eraseAgain(renewed, 2, false);
    expect((await status(renewed)).counts.events).toBe(1);
    const newer = backend.learner();
    await eraseAgain(newer, 2, false);
    expect(await status(newer)).toMatchObject({ generation: 2, closed: false });
  });

  test("an export reads one frozen copy page by page, whatever is learnt meanwhile", async () => {
    const learner = backend.learner();
    await addEvents(backend, learner, 43);
    const request = { p_request_id: randomUUID(), p_generation: 0 };
    const start = async () =>
      parseLearnerExportManifest(await learner.call("start_learner_export", request), learner.id, request.p_request_id);
    const manifest = await start();
    await addEvents(backend, learner, 1);
    expect(await start()).toEqual(manifest);

    const items: unknown[] = [];
    for (let more = true; more;) {
      const asked = { ...request, p_section: "events", p_after: items.length };
      const reply = await learner.call("read_learner_export", asked);
      const page = parseLearnerExportPage(reply, manifest, "events", items.length);
      items.push(...page.items);
      more = page.hasMore;
    }
    const events = await backend.query("select id from app.learning_events where owner_id = $1", [learner.id]);
    expect([new Set(items.map((item) => (item as { id: string }).id)).size, events.length]).toEqual([43, 44]);
    for (const wrong of [
      { p_section: "events", p_after: 44 },
      { p_section: "x", p_after: 0 },
      { p_section: null, p_after: 0 },
    ])
      expect(await learner.codeOf("read_learner_export", { ...request, ...wrong })).toBe("22023");
  });

  test("an export that expired or was cancelled never comes back", async () => {
    const learner = backend.learner();
    await addEvents(backend, learner, 1);
    const [expiring, cancelled, unknown] = [randomUUID(), randomUUID(), randomUUID()];
    const codeFor = (id: string) => learner.codeOf("start_learner_export", { p_request_id: id, p_generation: 0 });
    expect([await codeFor(expiring), await codeFor(cancelled)]).toEqual(["accepted", "accepted"]);
    for (const id of [cancelled, unknown])
      checkExportCancelled(await learner.call("cancel_learner_export", { p_request_id: id }), learner.id, id);
    expect([await codeFor(cancelled), await codeFor(unknown)]).toEqual(["P2003", "P2003"]);

    const before = backend.now;
    backend.now += 86_400_000;
    expect(await codeFor(expiring)).toBe("P2003");
    expect(await codeFor(randomUUID())).toBe("accepted");
    const kept = await backend.query("select request_id from app.export_pages where owner_id = $1", [learner.id]);
    expect(kept).toHaveLength(1);
    backend.now = before;
  });

  test("a deleted learner's token brings nothing back, not even in a first call that was under way", async () => {
    const learner = backend.learner();
    await Promise.all([
      backend.query("select app.delete_learner($1)", [learner.id]),
      learner.codeOf("cancel_learner_export", { p_request_id: randomUUID() }),
    ]);
    expect(await learner.codeOf("get_learner_data_status")).toBe("42501");
    expect(await learner.codeOf("cancel_learner_export", { p_request_id: randomUUID() })).toBe("42501");
    expect(await backend.query("select owner_id from app.learner_spaces where owner_id = $1", [learner.id])).toEqual(
      [],
    );
  });
});

async function addEvents(backend: TestBackend, { id }: TestLearner, size: number): Promise<void> {
  await backend.query("insert into app.learner_spaces (owner_id) values ($1) on conflict do nothing", [id]);
  await backend.query(
    `insert into app.learning_events
      (owner_id, id, device_id, sequence, course_id, lesson_id, content_version, kind, payload, expected_revision,
        accepted_revision, occurred_at)
      select $1, gen_random_uuid(), $1, place, 'course', 'lesson', 'managed:1', 'position', '{}', 0, 1, now()
      from generate_series(1, $2::integer) place`,
    [id, size],
  );
}
