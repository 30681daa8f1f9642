import { sameCanonicalJson } from "../base/canonicalJson";
import { timeText } from "../base/instants";
import {
  type Clean,
  filledText,
  flag,
  integer,
  isPlainRecord,
  nullable,
  oneOf,
  record,
  type Schema,
  text,
  where,
} from "../base/schema";
import { type LearnerPreferences, normalizeLearnerPreferences } from "../entry/displayPreferences";
import { parseProfilePortrait, type ProfilePortrait } from "./portrait";

/** Stored under the product's old name, shown under the current one. */
export const defaultDisplayName = "Strivane 学习者";

export const avatarPresets = [
  /** Shows the first character of the learner's name. */
  { id: "initial", symbol: undefined, label: "姓名首字母" },
  { id: "chart", symbol: "📈", label: "图表" },
  { id: "plant", symbol: "🌱", label: "成长" },
  { id: "target", symbol: "🎯", label: "目标" },
  { id: "brain", symbol: "🧠", label: "思考" },
  { id: "rocket", symbol: "🚀", label: "探索" },
] as const;

export const profileAvatarIds = avatarPresets.map(({ id }) => id);

/** What stands for a learner without a portrait: the chosen sign, or the first letter of the name. */
export function avatarSign(avatar: ProfileDocument["profileAvatar"], name: string): string {
  return avatarPresets.find(({ id }) => id === avatar)?.symbol ?? initialOf(name);
}

/** Flags and joined emoji are one letter, except in Firefox 124, which can't tell. */
export function initialOf(name: string): string {
  const letters = name.trim();
  const [first] =
    "Segmenter" in Intl ? new Intl.Segmenter().segment(letters) : Array.from(letters, (segment) => ({ segment }));
  return (first?.segment ?? "O").toLocaleUpperCase();
}

/** The account's profile as pages show it. */
export interface ProfileDocument {
  readonly displayName: string;
  readonly profileAvatar: (typeof profileAvatarIds)[number];
  readonly preferences: LearnerPreferences;
  /** `null`: the learner wants none. Absent: the account doesn't say, so the device's own portrait stays. */
  readonly profilePortrait?: ProfilePortrait | null;
}

/** What the cloud profile editor saves. */
export type LearnerProfileInput = Readonly<Clean<typeof learnerProfileInput>>;
export type LearnerProfile = Readonly<Clean<typeof learnerProfile>>;

/** An emoji counts as one character. */
const displayName = where(filledText(), (name) => /^.{1,32}$/su.test(name));
const trimmedDisplayName: Schema<string> = (value) =>
  typeof value === "string" ? displayName(value.trim()) : undefined;
const avatar = oneOf(...profileAvatarIds);

const inputFields = {
  displayName,
  avatar,
  language: oneOf("zh-CN", "en-US"),
  timeZone: text(1, 100),
  studyNotifications: flag,
  rewardNotifications: flag,
};
export const learnerProfileInput = record(inputFields);
export const learnerProfile = record({
  ownerId: text(),
  revision: integer(1),
  ...inputFields,
  createdAt: timeText,
  updatedAt: timeText,
});

const identity = record({ displayName: trimmedDisplayName, profileAvatar: avatar });

/**
 * Strict for cloud copies: preferences that would need any repair are refused, so that no device quietly rewrites what
 * another one saved.
 */
export function parseProfileDocument(value: unknown, strict = false): ProfileDocument {
  const named = identity(value);
  if (!named || !isPlainRecord(value)) throw new Error("个人资料格式无效。");
  const preferences = normalizeLearnerPreferences(value.preferences);
  if (strict && !(isPlainRecord(value.preferences) && sameCanonicalJson(value.preferences, preferences)))
    throw new Error("云端学习偏好格式无效，原资料未覆盖。");
  if (value.profilePortrait === undefined) return { ...named, preferences };
  const profilePortrait = nullable(parseProfilePortrait)(value.profilePortrait);
  if (profilePortrait === undefined) throw new Error("账号头像格式无效，原资料已保留。");
  return { ...named, preferences, profilePortrait };
}
