import { randomUUID } from "node:crypto";
import { afterEach, beforeEach, expect, test } from "vitest";
import {
  isBoardRowAlias,
  parseLeaderboardPreference,
  parseTotalXpLeaderboard,
  parseWeeklyLearningPreference,
} from "../../src/domain/growth/leaderboardReply";
import { photoAddress } from "../../src/domain/account/portraitPhoto.testing";
import { defaultLearnerPreferences } from "../../src/domain/entry/displayPreferences";
import { onEachDatabase, type TestLearner } from "./testing/backend";

onEachDatabase("leaderboard", (backend) => {
  beforeEach(() => backend.query("delete from app.xp_totals"));
  /** Ranks are told from amounts that are counted as they change. */
  const expectTrueCounts = async () => {
    const counted = await backend.query("select xp, learners from app.board_amounts where learners > 0 order by xp");
    const found = await backend.query(`
      select xp, count(*)::integer as learners from app.xp_totals join app.learner_spaces using (owner_id)
      where not closed and not exists (
        select from app.board_preferences choice where choice.owner_id = xp_totals.owner_id and board = 'total' and not opt_in
      ) group by xp order by xp`);
    expect(counted).toEqual(found);
  };
  afterEach(expectTrueCounts);

  /** Learners with these XP, who reached them one after the other. */
  const addLearners = async (...amounts: number[]): Promise<TestLearner[]> => {
    const learners = amounts.map(() => backend.learner());
    await backend.query(
      `with added as (
        insert into app.learner_spaces (owner_id) select unnest($1::uuid[])
      )
      insert into app.xp_totals
      select id, xp, timestamptz '2027-01-05' + place * interval '1 second'
      from unnest($1::uuid[], $2::integer[]) with ordinality as added (id, xp, place)`,
      [learners.map(({ id }) => id), amounts],
    );
    return learners;
  };
  const owned = ({ id }: TestLearner) => ({ p_expected_owner: id, p_generation: 0 });
  const boardOf = async (learner: TestLearner) =>
    parseTotalXpLeaderboard(await learner.call("get_total_xp_leaderboard_v2", owned(learner)), 0);
  const take = (learner: TestLearner, p_opt_in: boolean, p_expected_revision: number, p_alias = "学习者") =>
    ["set_total_xp_leaderboard_preference", { ...owned(learner), p_alias, p_opt_in, p_expected_revision }] as const;

  test("equal XP share a rank, and whoever has none isn't listed", async () => {
    const [first] = await addLearners(300, 500, 0, 500, 20);
    const { rows, optIn, ownRow } = await boardOf(first!);
    expect(rows.map(({ rank, xp, self }) => [rank, xp, self])).toEqual([
      [1, 500, false],
      [1, 500, false],
      [2, 300, true],
      [3, 20, false],
    ]);
    expect([optIn, ownRow]).toEqual([true, null]);
  });

  test("a learner below a full board sees the own place", async () => {
    const amounts = Array.from({ length: 100 }, (_, index) => 5000 - index * 10);
    const [level, lower] = await addLearners(4010, 20, 30, 30, ...amounts.slice(0, 99), 4010);
    const last = (await boardOf(lower!)).rows.at(-1);
    expect(last).toMatchObject({ rank: 100, xp: 4010 });
    expect((await boardOf(lower!)).ownRow).toMatchObject({ rank: 102, xp: 20, self: true });
    // Got there first, so the other one with as much XP is left out.
    expect((await boardOf(level!)).rows.at(-1)).toMatchObject({ rank: 100, self: true });
  });

  test("learners who left the board or closed their learning space are neither listed nor counted", async () => {
    const [first, gone, closed, last] = await addLearners(40, 30, 20, 10);
    await gone!.call(...take(gone!, false, 0));
    await backend.query("update app.learner_spaces set closed = true where owner_id = $1", [closed!.id]);
    expect((await boardOf(last!)).rows.map(({ xp }) => xp)).toEqual([40, 10]);
    expect(await boardOf(gone!)).toMatchObject({ optIn: false, ownRow: null });
    expect(await first!.codeOf("get_total_xp_leaderboard_v2", { ...owned(first!), p_generation: 1 })).toBe("P2002");
    expect(await closed!.codeOf("get_total_xp_leaderboard_v2", owned(closed!))).toBe("P2001");

    await backend.query("update app.settings set value = 'false' where name = 'leaderboard'");
    expect(await boardOf(last!)).toMatchObject({ enabled: false, rows: [] });
    await backend.query("update app.settings set value = 'true' where name = 'leaderboard'");
  });

  test("a learner may leave before the first XP, come back, erase, begin anew and go for good", async () => {
    const [first, last] = await addLearners(40, 10);
    const award = (id: string) => backend.query("select app.award_xp($1, 'lesson', gen_random_uuid()::text, 20)", [id]);
    const listed = async () => (await boardOf(last!)).rows.map(({ xp }) => xp);
    const learner = backend.learner();
    await learner.call(...take(learner, false, 0));
    await award(learner.id);
    expect(await listed()).toEqual([40, 10]);
    await learner.call(...take(learner, true, 1));
    await award(learner.id);
    expect(await listed()).toEqual([40, 40, 10]);

    const { dataStamp } = await learner.call<{ dataStamp: string }>("get_learner_data_status");
    const request = () => ({ p_request_id: randomUUID() });
    await learner.call("erase_learner_data", { ...request(), p_expected_stamp: dataStamp, p_generation: 0 });
    expect(await listed()).toEqual([40, 10]);
    await learner.call("reopen_learner_data", { ...request(), p_generation: 1 });
    expect(await listed()).toEqual([40, 40, 10]);
    for (const { id } of [learner, first!]) await backend.query("select app.delete_learner($1)", [id]);
    expect(await listed()).toEqual([10]);
  });

  test("awards that meet at the same amounts don't lock each other out", async () => {
    const learners = await addLearners(...Array.from({ length: 24 }, (_, index) => 10 + 20 * (index % 3)));
    const twoAwards = "select app.award_xp($1, 'lesson', 'one', 20), app.award_xp($1, 'week', 'one', 20)";
    await Promise.all(learners.map(({ id }) => backend.query(twoAwards, [id])));
    expect(new Set((await boardOf(learners[0]!)).rows.map(({ xp }) => xp))).toEqual(new Set([90, 70, 50]));
  });

  test("names, avatars and photos come from the profile, a photo under a key of its own", async () => {
    const [ada, ben, cem] = await addLearners(30, 20, 10);
    const photo = { kind: "photo", dataUrl: photoAddress() };
    const save = (learner: TestLearner, displayName: string, profilePortrait: object | null, revision = 0) =>
      learner.call("save_learner_profile_document", {
        p_document: { displayName, profileAvatar: "rocket", preferences: defaultLearnerPreferences, profilePortrait },
        p_expected_revision: revision,
        p_request_id: randomUUID(),
        p_generation: 0,
      });
    await save(ada!, "Ada", photo);
    await save(ben!, "ben@home", { kind: "lumo", pose: "think" });
    const { rows } = await boardOf(cem!);
    const key = rows[0]!.portrait?.kind === "photo" ? rows[0]!.portrait.key : "";
    expect(rows).toMatchObject([
      { alias: "Ada", avatar: "rocket", portrait: { kind: "photo" } },
      { alias: "benhome", portrait: { kind: "lumo", pose: "think" } },
      { alias: "学习者", avatar: "initial", portrait: null },
    ]);

    const photoFor = (p_photo_key: string) =>
      cem!.call("get_total_xp_leaderboard_photo", { ...owned(cem!), p_photo_key });
    expect(await photoFor(key)).toBe(photo.dataUrl);
    expect(await photoFor("0".repeat(32))).toBeNull();
    await ada!.call(...take(ada!, false, 0));
    expect(await photoFor(key)).toBeNull();
    await ada!.call(...take(ada!, true, 1));
    await save(ada!, "Ada", null, 1);
    expect(await photoFor(key)).toBeNull();

    // From before photos of other sizes were refused.
    const huge = { kind: "photo", dataUrl: photoAddress(23_000, 23_000) };
    const [{ hugeKey }] = (await backend.query<{ hugeKey: string }>(
      `update public.learner_profiles set document = jsonb_set(document, '{profilePortrait}', $2) where owner_id = $1
        returning board_portrait ->> 'key' as "hugeKey"`,
      [ada!.id, JSON.stringify(huge)],
    )) as [{ hugeKey: string }];
    expect(await photoFor(hugeKey)).toBeNull();
  });

  test("no character of any name makes devices refuse the board", async () => {
    const suspicious = Array.from({ length: 0x110000 }, (_, code) => code)
      .filter((code) => code > 0 && !(code >= 0xd800 && code < 0xe000))
      .map((code) => String.fromCodePoint(code))
      .filter((character) => /[\p{Cc}\p{Cf}\s@]/u.test(character));
    const names = suspicious.flatMap((character) => [
      character,
      `${character}a${character}b${character}`,
      `\u200d${character}a${character}\u200c`,
    ]);
    const shown = await backend.query<{ name: string; shown: string }>(
      "select name, app.board_name(name) as shown from unnest($1::text[]) name",
      [[...names, "👩‍🚀", " 小 明 ", "🚀".repeat(32)]],
    );
    expect(shown.filter((row) => !isBoardRowAlias(row.shown))).toEqual([]);
    expect(shown.slice(-3).map((row) => row.shown)).toEqual(["👩‍🚀", "小 明", "🚀".repeat(32)]);
  });

  test("the choice to take part is saved by its revision, for either board", async () => {
    const learner = backend.learner();
    const read = async (board: string) => learner.call(`get_${board}_preference`, owned(learner));
    expect(parseLeaderboardPreference(await read("total_xp_leaderboard"), 0).revision).toBe(0);
    expect(parseWeeklyLearningPreference(await read("learning_weekly"), 0).revision).toBe(0);

    const saved = parseLeaderboardPreference(await learner.call(...take(learner, false, 0, "小满")), 0);
    expect(saved).toEqual({ alias: "小满", optIn: false, revision: 1 });
    expect(await learner.codeOf(...take(learner, true, 0))).toBe("40001");
    for (const alias of ["", " a", "a@b", "👩‍🚀", "a\u202eb", "长".repeat(33)])
      expect(await learner.codeOf(...take(learner, true, 1, alias))).toBe("22023");
    expect(parseLeaderboardPreference(await read("total_xp_leaderboard"), 0)).toEqual(saved);

    const [, weekly] = take(learner, true, 0, "小满");
    const answer = await learner.call("set_learning_weekly_preference", weekly);
    expect(parseWeeklyLearningPreference(answer, 0)).toMatchObject({ alias: "小满", optIn: true, revision: 1 });
  });
});
