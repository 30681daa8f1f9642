/*
 * Checks the rules that hold for a learner's data as a whole: who can read a row, when a day or
 * week begins, and how daily limits and XP are counted. Most checks call the SQL functions
 * directly through backend.query, while reads of preferences go through the learner. Days are
 * compared with the functions that the device uses, so that both sides agree.
 */
import { expect, test } from "vitest";
import { shanghaiDayKey, shanghaiWeekKey } from "../../src/domain/base/instants";
import { type TestLearner, onEachDatabase } from "./testing/backend";

onEachDatabase("learning spaces", (backend) => {
  const open = ({ id }: TestLearner) => backend.query("insert into app.learner_spaces (owner_id) values ($1)", [id]);

  test("a learner reads own rows only", async () => {
    const [ada, ben] = [backend.learner(), backend.learner()];
    for (const learner of [ada, ben]) {
      await open(learner);
      await backend.query(
        `insert into public.learner_preferences (owner_id, kind, revision, value) values ($1, 'entry', 1, '{"version": 1}')`,
        [learner.id],
      );
    }
    expect(await ada.read("learner_preferences", "select=owner_id,kind")).toEqual([
      { owner_id: ada.id, kind: "entry" },
    ]);
    // Asking for another learner's rows is no error, it just finds nothing.
    expect(await ada.read("learner_preferences", `owner_id=eq.${ben.id}`)).toEqual([]);
  });

  test("days and weeks are the device's, midnight is that of a time zone", async () => {
    // Shanghai is eight hours ahead of UTC, so its midnight is at 16:00Z. The first two times are
    // the last second of a year and the first of the next, the third begins a Monday and thus a
    // week, and the last lies before 1970, where timestamps are negative.
    const times = ["2026-12-31T15:59:59Z", "2026-12-31T16:00:00Z", "2027-01-03T16:00:00Z", "1969-12-31T15:59:59Z"];
    for (const time of times) {
      const [row] = await backend.query("select app.day($1)::text as day, app.week(app.day($1))::text as week", [time]);
      expect(row).toEqual({ day: shanghaiDayKey(Date.parse(time)), week: shanghaiWeekKey(Date.parse(time)) });
    }
    // New York's clocks go forward on this very day, so its next midnight is at 04:00Z and not
    // 05:00Z. An unknown or empty zone falls back to midnight in Shanghai.
    const zones = {
      "America/New_York": "2027-03-15T04:00Z",
      "Mars/Olympus": "2027-03-14T16:00Z",
      "": "2027-03-14T16:00Z",
    };
    for (const [zone, midnight] of Object.entries(zones)) {
      const [row] = await backend.query("select app.next_midnight('2027-03-14T08:00Z', $1) as at", [zone]);
      expect(row).toEqual({ at: new Date(midnight) });
    }
  });

  test("limits count a day's uses, and a day pays 150 XP at most", async () => {
    const learner = backend.learner();
    await open(learner);
    const use = () => backend.query("select app.limit_daily($1, 'greeting', 2)", [learner.id]);
    await use();
    await use();
    await expect(use()).rejects.toThrow("54000");
    const award = async (source: string, key: string, xp: number) =>
      (
        await backend.query<{ paid: number }>("select app.award_xp($1, $2, $3, $4) as paid", [
          learner.id,
          source,
          key,
          xp,
        ])
      )[0]?.paid;
    // After 140 only 10 of the 30 are left to pay, and then nothing. The awards must run one after
    // the other, as they do inside this array.
    expect([await award("lesson", "a", 140), await award("week", "b", 30), await award("lesson", "c", 20)]).toEqual([
      140, 10, 0,
    ]);

    const before = backend.now;
    // A day later both the uses and the XP start afresh. The clock is shared, so it is put back at
    // the end.
    backend.now += 86_400_000;
    await use();
    expect(await award("lesson", "d", 20)).toBe(20);
    backend.now = before;
  });
});
