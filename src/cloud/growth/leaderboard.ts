import { hasPortraitSize, type ProfilePortrait, parseProfilePortrait } from "../../domain/account/portrait";
import {
  isLeaderboardAlias,
  LeaderboardError,
  type LeaderboardPreference,
  parseLeaderboardPreference,
  parseTotalXpLeaderboard,
  parseWeeklyLearningPreference,
  type TotalXpLeaderboard,
  type WeeklyLearningPreference,
} from "../../domain/growth/leaderboardReply";
import { type LearnerCaller, learnerCall } from "../learner/learnerCall";
import { currentLearningGeneration } from "../learner/learnerGeneration";

type Choice = Pick<LeaderboardPreference, "alias" | "optIn">;

const failure = (kind: LeaderboardError["kind"]) => () => new LeaderboardError(kind);
const caller = {
  deadline: 15_000,
  sendsGeneration: true,
  ownerParameter: "p_expected_owner",
  failures: {
    learnerChanged: failure("identity"),
    identity: failure("identity"),
    conflict: failure("conflict"),
    unconfirmed: failure("unavailable"),
  },
} satisfies LearnerCaller;

export function getTotalXpLeaderboard(userId: string, signal: AbortSignal): Promise<TotalXpLeaderboard> {
  return ask(userId, "get_total_xp_leaderboard_v2", {}, parseTotalXpLeaderboard, signal);
}

/** Null when the learner has changed the photo meanwhile, or left the board. */
export async function getLeaderboardPhoto(
  userId: string,
  key: string,
  signal: AbortSignal,
): Promise<ProfilePortrait | null> {
  const dataUrl = await learnerCall(caller, userId, "get_total_xp_leaderboard_photo", { p_photo_key: key }, { signal });
  if (dataUrl === null) return null;
  const photo = parseProfilePortrait({ kind: "photo", dataUrl });
  return photo?.kind === "photo" && hasPortraitSize(photo.dataUrl) ? photo : refuse();
}

/** Whoever has never chosen takes part. */
export async function getLeaderboardPreference(userId: string, signal: AbortSignal): Promise<LeaderboardPreference> {
  const asked = ask(userId, "get_total_xp_leaderboard_preference", {}, parseLeaderboardPreference, signal);
  const preference = await asked;
  return preference.revision === 0 ? { ...preference, optIn: true } : preference;
}

export function setLeaderboardPreference(
  userId: string,
  choice: Choice,
  known: number,
): Promise<LeaderboardPreference> {
  return save(userId, "set_total_xp_leaderboard_preference", choice, known, parseLeaderboardPreference);
}

/** There is no weekly board any more. Whoever still stands on it can leave. */
export function getLearningWeeklyPreference(userId: string, signal: AbortSignal): Promise<WeeklyLearningPreference> {
  return ask(userId, "get_learning_weekly_preference", {}, parseWeeklyLearningPreference, signal);
}

export function setLearningWeeklyPreference(
  userId: string,
  choice: Choice,
  known: number,
): Promise<WeeklyLearningPreference> {
  return save(userId, "set_learning_weekly_preference", choice, known, parseWeeklyLearningPreference);
}

/** `known` is the revision that the learner saw. A newer one isn't overwritten. */
async function save<Preference extends LeaderboardPreference>(
  userId: string,
  procedure: string,
  { alias, optIn }: Choice,
  known: number,
  parse: (answer: unknown, generation: number) => Preference,
): Promise<Preference> {
  if (!isLeaderboardAlias(alias)) refuse();
  const request = { p_alias: alias, p_opt_in: optIn, p_expected_revision: known };
  const saved = await ask(userId, procedure, request, parse);
  return saved.alias === alias && saved.optIn === optIn && saved.revision === known + 1 ? saved : refuse();
}

async function ask<Reply>(
  userId: string,
  procedure: string,
  parameters: Readonly<Record<string, unknown>>,
  parse: (answer: unknown, generation: number) => Reply,
  signal?: AbortSignal,
): Promise<Reply> {
  const generation = currentLearningGeneration(userId);
  return parse(await learnerCall(caller, userId, procedure, parameters, { signal }), generation);
}

function refuse(): never {
  throw new LeaderboardError("invalid");
}
