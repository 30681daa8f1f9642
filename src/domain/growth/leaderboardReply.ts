import { addDays, shanghaiWeekKey } from "../base/instants";
import {
  type Clean,
  either,
  exactRecord,
  flag,
  integer,
  list,
  matching,
  nullable,
  oneOf,
  text,
  where,
} from "../base/schema";
import { serverDay, serverTime } from "../base/serverTime";
import { learningGeneration } from "../account/learnerDataReply";
import { profileAvatarIds } from "../account/learnerProfile";
import { mascotPoses } from "../account/portrait";

export type LeaderboardEntry = Clean<typeof leaderboardEntry>;
export type TotalXpLeaderboard = Omit<Clean<typeof totalXpLeaderboard>, "version" | "generation">;
export type LeaderboardPreference = Omit<Clean<typeof leaderboardPreference>, "version" | "generation">;
export type WeeklyLearningPreference = Clean<typeof weeklyLearningPreference>;

const leaderboardErrors = {
  identity: "学习者身份已改变，请重新登录原账号后读取排行榜。",
  invalid: "排行榜数据未通过核验，请重试。",
  conflict: "参榜设置已被另一页面修改，请重新读取并确认后再保存。",
  unavailable: "排行榜暂时无法确认，请稍后重试。",
};

export class LeaderboardError extends Error {
  override readonly name = "LeaderboardError";

  constructor(readonly kind: keyof typeof leaderboardErrors) {
    super(leaderboardErrors[kind]);
  }
}

/** Stands on the board for whoever has chosen no name. */
export const unnamedLearner = "学习者";

const maxRows = 100;
const revision = integer(0, 2_147_483_647);
const alias = where(text(), isLeaderboardAlias);

const leaderboardEntry = exactRecord({
  rank: integer(1),
  alias: where(text(), isBoardRowAlias),
  xp: integer(1),
  /** The caller's own row. */
  self: flag,
  avatar: oneOf(...profileAvatarIds),
  /** Photos are fetched by their key, one by one. */
  portrait: nullable(
    either(
      exactRecord({ kind: oneOf("photo"), key: matching(/^[0-9a-f]{32}$/) }),
      exactRecord({ kind: oneOf("lumo"), pose: oneOf(...mascotPoses.map(({ pose }) => pose)) }),
    ),
  ),
});

const totalXpLeaderboard = where(
  exactRecord({
    version: oneOf(2),
    generation: learningGeneration,
    enabled: flag,
    optIn: flag,
    rows: where(list(leaderboardEntry, maxRows), checkDenseRanking),
    ownRow: nullable(leaderboardEntry),
  }),
  ({ enabled, optIn, rows, ownRow }) => {
    const ownRows = [...rows, ...(ownRow ? [ownRow] : [])].filter((row) => row.self).length;
    return ownRows <= (optIn ? 1 : 0) && (enabled || rows.length === 0) && (!ownRow || standsBelow(rows, ownRow));
  },
);

const leaderboardPreference = where(
  exactRecord({ version: oneOf(1), generation: learningGeneration, alias, optIn: flag, revision }),
  isPlausiblePreference,
);

const weeklyLearningPreference = where(
  exactRecord({
    schemaVersion: oneOf(1),
    policyVersion: oneOf(2),
    timezone: oneOf("Asia/Shanghai"),
    periodStart: serverDay,
    periodEnd: serverDay,
    serverTime,
    enabled: flag,
    fundingEnabled: flag,
    generation: learningGeneration,
    alias,
    optIn: flag,
    revision,
  }),
  (preference) =>
    isPlausiblePreference(preference) &&
    preference.periodStart === shanghaiWeekKey(Date.parse(preference.serverTime)) &&
    preference.periodEnd === addDays(preference.periodStart, 7),
);

/** Names that strangers see: nothing invisible, no addresses, no account ids. */
export function isLeaderboardAlias(value: string): boolean {
  return (
    isShort(value) &&
    value === value.trim() &&
    !/[\p{Cc}\p{Cf}\p{Cs}@]/u.test(value) &&
    !/[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}/i.test(value)
  );
}

/** The board also shows names in which joiners hold emoji and some scripts together. */
export function isBoardRowAlias(value: string): boolean {
  return isShort(value) && isLeaderboardAlias(value.replace(/[\u200c\u200d]/g, ""));
}

/** 1 to 32 code points; an emoji counts as one. */
function isShort(value: string): boolean {
  return /^.{1,32}$/su.test(value);
}

/** Equal XP share a rank, and the next lower XP have the next rank. */
function checkDenseRanking(rows: readonly { rank: number; xp: number }[]): boolean {
  return rows.every((row, index) => {
    const above = rows[index - 1];
    if (!above) return row.rank === 1;
    return row.xp === above.xp ? row.rank === above.rank : row.xp < above.xp && row.rank === above.rank + 1;
  });
}

export function parseTotalXpLeaderboard(answer: unknown, generation: number): TotalXpLeaderboard {
  const { enabled, optIn, rows, ownRow } = ofGeneration(totalXpLeaderboard(answer), generation);
  return { enabled, optIn, rows, ownRow };
}

export function parseLeaderboardPreference(answer: unknown, generation: number): LeaderboardPreference {
  const preference = ofGeneration(leaderboardPreference(answer), generation);
  return { alias: preference.alias, optIn: preference.optIn, revision: preference.revision };
}

export function parseWeeklyLearningPreference(answer: unknown, generation: number): WeeklyLearningPreference {
  return ofGeneration(weeklyLearningPreference(answer), generation);
}

/** The caller's row comes apart only when the board is full, and then from below its last row. */
function standsBelow(rows: readonly LeaderboardEntry[], ownRow: LeaderboardEntry): boolean {
  const last = rows.at(-1);
  if (!last || rows.length < maxRows || !ownRow.self) return false;
  return ownRow.xp === last.xp ? ownRow.rank === last.rank : ownRow.xp < last.xp && ownRow.rank > last.rank;
}

/** Before the first save there is only the default. */
function isPlausiblePreference(preference: { alias: string; optIn: boolean; revision: number }): boolean {
  return preference.revision > 0 || (!preference.optIn && preference.alias === unnamedLearner);
}

function ofGeneration<T extends { generation: number }>(answer: T | undefined, generation: number): T {
  if (answer?.generation !== generation) throw new LeaderboardError("invalid");
  return answer;
}
