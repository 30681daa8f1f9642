import { expect, test } from "vitest";
import {
  isBoardRowAlias,
  isLeaderboardAlias,
  LeaderboardError,
  parseLeaderboardPreference,
  parseTotalXpLeaderboard,
  parseWeeklyLearningPreference,
} from "./leaderboardReply";

const row = (rank: number, xp: number, more: object = {}) => ({
  rank,
  alias: `学习者${rank}`,
  xp,
  self: false,
  avatar: "initial",
  portrait: null,
  ...more,
});
const board = {
  version: 2,
  generation: 3,
  enabled: true,
  optIn: true,
  rows: [row(1, 500), row(1, 500), row(2, 300)],
  ownRow: null,
};
const full = Array.from({ length: 100 }, (_, index) => row(index + 1, 150 - index));
const own = (rank: number, xp: number) => row(rank, xp, { self: true });

const outcome = (parse: () => unknown) => {
  try {
    return parse();
  } catch (error) {
    return error;
  }
};

test.each<[string, object, boolean]>([
  ["equal XP on one rank", {}, true],
  ["equal XP on two ranks", { rows: [row(1, 500), row(2, 500)] }, false],
  ["a skipped rank", { rows: [row(1, 500), row(3, 300)] }, false],
  ["rising XP", { rows: [row(1, 300), row(2, 500)] }, false],
  ["the caller among the rows", { rows: [own(1, 500)] }, true],
  ["the caller, who takes no part", { rows: [own(1, 500)], optIn: false }, false],
  ["a closed board with rows", { enabled: false }, false],
  ["the caller level with a full board's end", { rows: full, ownRow: own(100, 51) }, true],
  ["the caller level, but ranked lower", { rows: full, ownRow: own(101, 51) }, false],
  ["the caller below a full board", { rows: full, ownRow: own(350, 40) }, true],
  ["the caller below a board with room", { rows: full.slice(1, 2), ownRow: own(350, 40) }, false],
  ["another generation", { generation: 4 }, false],
  ["an unknown member", { secret: 1 }, false],
  [
    "a photo and a mascot",
    {
      rows: [
        row(1, 5, { portrait: { kind: "photo", key: "0".repeat(32) } }),
        row(2, 4, { portrait: { kind: "lumo", pose: "think" } }),
      ],
    },
    true,
  ],
  [
    "a photo itself",
    { rows: [row(1, 5, { portrait: { kind: "photo", dataUrl: "data:image/jpeg;base64,/9j/" } })] },
    false,
  ],
])("a board with %s", (_, change, isTaken) => {
  const { version, generation, ...shown } = { ...board, ...change };
  const parse = () => parseTotalXpLeaderboard({ version, generation, ...shown }, 3);
  expect(outcome(parse)).toEqual(isTaken ? shown : new LeaderboardError("invalid"));
});

test.each([
  ["小明 Li", true],
  ["👩‍🚀", false],
  ["🚀".repeat(32), true],
  ["🚀".repeat(33), false],
  [" a", false],
  ["a@b", false],
  ["", false],
  ["a\u202eb", false],
  [`x00000000-0000-4000-8000-00000000000a`, false],
])("%j may be chosen as an alias: %s", (alias, isTaken) => expect(isLeaderboardAlias(alias)).toBe(isTaken));

test("the board also shows joined emoji", () => expect(isBoardRowAlias("👩‍🚀")).toBe(true));

test("preferences start as the default and belong to their generation", () => {
  const preference = { version: 1, generation: 3, alias: "学习者", optIn: false, revision: 0 };
  expect(parseLeaderboardPreference(preference, 3)).toEqual({ alias: "学习者", optIn: false, revision: 0 });
  for (const change of [{ optIn: true }, { alias: "a" }, { generation: 2 }])
    expect(() => parseLeaderboardPreference({ ...preference, ...change }, 3)).toThrow(LeaderboardError);
});

test("a weekly preference names the server's week", () => {
  const weekly = {
    schemaVersion: 1,
    policyVersion: 2,
    timezone: "Asia/Shanghai",
    periodStart: "2027-01-04",
    periodEnd: "2027-01-11",
    serverTime: "2027-01-03T16:00:00Z",
    enabled: true,
    fundingEnabled: false,
    generation: 3,
    alias: "a",
    optIn: true,
    revision: 1,
  };
  expect(parseWeeklyLearningPreference(weekly, 3)).toEqual(weekly);
  for (const change of [{ serverTime: "2027-01-03T15:59:59Z" }, { periodEnd: "2027-01-10" }])
    expect(() => parseWeeklyLearningPreference({ ...weekly, ...change }, 3)).toThrow(LeaderboardError);
});
