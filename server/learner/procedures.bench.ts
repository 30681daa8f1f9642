import { afterAll, beforeAll, describe } from "vitest";
import { measure } from "../../tests/measure";
import { TestBackend, type TestLearner } from "./testing/backend";
import { availableEngines } from "./testing/databases";
import { completion, publishedLesson, register } from "./testing/lessons";

const lesson = publishedLesson("basics", "day-1");

/** What the learner with this many earlier calls sends next. */
const calls: Record<string, (count: number, learner: TestLearner) => object> = {
  get_learner_data_status: () => ({}),
  submit_learning_event: (count) => ({
    p_event: { ...completion(lesson, count), kind: "study", payload: { milliseconds: 1 } },
    p_generation: 0,
  }),
  get_learning_card_access: (_count, { id }) => ({
    p_course_id: "basics",
    p_lesson_id: "basics-day-1",
    p_expected_owner: id,
    p_generation: 0,
  }),
  get_total_xp_leaderboard_v2: (_count, { id }) => ({ p_expected_owner: id, p_generation: 0 }),
};

const clients = 8;

for (const engine of availableEngines()) {
  describe(`learner backend (${engine.name})`, () => {
    const [crowded, quiet] = [new TestBackend(), new TestBackend()];
    beforeAll(async () => {
      await Promise.all([crowded, quiet].map(async (backend) => backend.open(await engine.open())));
      await Promise.all([fill(crowded, 10_000), fill(quiet, 100)]);
    }, 120_000);
    afterAll(() => Promise.all([crowded, quiet].map((backend) => backend.database.close())), 60_000);

    for (const [procedure, parametersOf] of Object.entries(calls)) {
      const runs = [crowded, quiet].map((backend) => callsAtOnce(backend, procedure, parametersOf));
      for (const [index, unit] of (["calls/s", "ms for 99 of 100"] as const).entries()) {
        measure(
          { name: `${procedure} with 10,000 learners (${engine.name})`, run: async () => (await runs[0]!())[index] },
          { name: "with 100 learners", run: async () => (await runs[1]!())[index] },
          // The cost of a call must not grow with the number of learners.
          { unit, ...(unit === "calls/s" ? {} : { atMost: 2 }) },
        );
      }
    }
  });
}

/** Eight clients call one after another; gives calls a second, and how long all but the slowest hundredth took. */
function callsAtOnce(backend: TestBackend, procedure: string, parametersOf: (typeof calls)[string]) {
  const learners = Array.from({ length: clients }, () => backend.learner());
  let count = 0;
  const repeat = async (learner: TestLearner, durations: number[]) => {
    for (let call = 0; call < 25; call += 1) {
      const start = performance.now();
      await learner.call(procedure, parametersOf(count + call, learner));
      durations.push(performance.now() - start);
    }
  };
  return async (): Promise<[number, number]> => {
    // Whose rank takes the longest to find.
    if (count === 0)
      for (const { id } of learners) {
        await backend.query("insert into app.learner_spaces (owner_id) values ($1)", [id]);
        await backend.query("insert into app.xp_totals values ($1, 1, now())", [id]);
      }
    const durations: number[] = [];
    const start = performance.now();
    await Promise.all(learners.map((learner) => repeat(learner, durations)));
    const seconds = (performance.now() - start) / 1000;
    count += 25;
    return [durations.length / seconds, durations.toSorted((a, b) => a - b)[Math.floor(durations.length * 0.99)]!];
  };
}

async function fill(backend: TestBackend, learners: number): Promise<void> {
  await register(backend, lesson);
  await backend.query(`
    create table filled as select gen_random_uuid() as owner_id from generate_series(1, ${learners});
    insert into app.learner_spaces (owner_id) select owner_id from filled;
    insert into app.learning_events
      (owner_id, id, device_id, sequence, course_id, lesson_id, content_version, kind, payload, expected_revision,
        accepted_revision, occurred_at)
      select owner_id, gen_random_uuid(), owner_id, place, 'course', 'lesson', 'managed:1', 'study', '{}', place - 1, place, now()
      from filled, generate_series(1, 10) place;
    insert into public.learner_learning_heads
      select owner_id, 'basics', 'basics-day-' || place, 'managed:1', 1, place, '{"completed": true}', '{}', 'validated', now()
      from filled, generate_series(1, 10) place;
    insert into app.course_sights select owner_id, 'basics', '{basics-day-1}' from filled;
    insert into app.card_uses select owner_id, 'protection', owner_id, null, null, current_date, now() from filled;
    insert into app.xp_totals select owner_id, 5 * row_number() over (), now() from filled;
    drop table filled;
    analyze;`);
}
