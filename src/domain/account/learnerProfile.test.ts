/*
 * Checks the profile that pages show: which portraits are accepted and which one wins, how names
 * and preferences are cleaned, and what sign stands in for a portrait. Most cases change one
 * member of a sound profile. Strict parsing, meant for cloud copies, is compared with the lenient
 * kind used on the device, and random damage makes sure that refusals keep to known messages.
 */
import { anything, assert, oneof, property } from "fast-check";
import { expect, test } from "vitest";
import { damaged } from "../base/damaged.testing";
import { refusalOf } from "../base/refusal.testing";
import { defaultLearnerPreferences } from "../entry/displayPreferences";
import { avatarSign, parseProfileDocument } from "./learnerProfile";
import { hasPortraitSize, parseProfilePortrait, type ProfilePortrait, resolvePortrait } from "./portrait";
import { photoAddress } from "./portraitPhoto.testing";

/**
 * `length` is that of the whole address with its prefix, so 160,000 and 160,001 below lie exactly
 * on either side of the limit.
 */
const jpeg = (length: number) => "data:image/jpeg;base64,/9j/".padEnd(length, "A");
const photo = (length: number): ProfilePortrait => ({ kind: "photo", dataUrl: jpeg(length) });
const profile = {
  displayName: "Ada",
  profileAvatar: "chart",
  preferences: defaultLearnerPreferences,
  profilePortrait: photo(100),
};

// Accepted values have to come out equal to what went in; refused ones give `undefined` and don't
// throw.
test.each<[string, unknown, boolean]>([
  ["a pose", { kind: "lumo", pose: "think" }, true],
  ["an unknown pose", { kind: "lumo", pose: "sleep" }, false],
  ["the largest photo", photo(160_000), true],
  ["a larger photo", photo(160_001), false],
  ["a picture of another kind", { kind: "photo", dataUrl: "data:image/png;base64,iVBORw0K" }, false],
  ["a photo that carries more than its data", { kind: "photo", dataUrl: `${jpeg(100)}" onload="` }, false],
])("%s as a portrait: %s", (_, value, accepted) =>
  expect(parseProfilePortrait(value)).toEqual(accepted ? value : undefined),
);

/** Browsers skip the first two bytes, and find this size. Read as a segment, they would lead behind it. */
const hiddenSize = [0xff, 1, 0, 15, 0xff, 0xc0, 0, 11, 8, 90, 0, 90, 0, 1, 1, 17, 0];
// Fill bytes must not change the verdict in either direction: 256 by 256 still passes behind them,
// and 23,000 by 23,000 is still refused. A size that can't be found counts as wrong.
test.each<[string, string, boolean]>([
  ["as devices draw it", photoAddress(), true],
  ["that takes gigabytes to show", photoAddress(23_000, 23_000), false],
  ["with fill bytes before its size", photoAddress(256, 256, [0xff, 0xff]), true],
  ["with fill bytes before another size", photoAddress(23_000, 23_000, [0xff]), false],
  ["that hides its size", photoAddress(256, 256, hiddenSize), false],
  ["without a size", jpeg(1001), false],
])("a photo %s has a portrait's size: %s", (_, address, isRight) => expect(hasPortraitSize(address)).toBe(isRight));

test("the account's word on the portrait goes first, also when it is no", () => {
  const local = photo(100);
  const account = (profilePortrait?: ProfilePortrait | null) => ({ profile: { profilePortrait } });
  // Without an account, or with one that doesn't mention a portrait, the device's own is kept.
  // `null` is an answer, and gives no portrait at all.
  expect(resolvePortrait(undefined, local)).toBe(local);
  expect(resolvePortrait(account(), local)).toBe(local);
  expect(resolvePortrait(account(null), local)).toBeUndefined();
  expect(resolvePortrait(account({ kind: "lumo", pose: "focus" }), local)).toEqual({ kind: "lumo", pose: "focus" });
});

test("a profile keeps its members, the name without its blanks", () => {
  // Each of these emoji takes two units of a string, so the name has a `length` of 64 and yet just
  // reaches the limit of 32 characters. The blanks around it are removed before counting.
  const emoji = "📈".repeat(32);
  expect(parseProfileDocument({ ...profile, displayName: `  ${emoji} `, xp: 5 }, true)).toEqual({
    ...profile,
    displayName: emoji,
  });
  // An absent portrait has to stay absent and `null` has to stay `null`, because `resolvePortrait`
  // treats them differently.
  const { profilePortrait: _portrait, ...silent } = profile;
  expect(parseProfileDocument(silent)).toEqual(silent);
  expect(parseProfileDocument({ ...silent, profilePortrait: null })).toEqual({ ...silent, profilePortrait: null });
});

test("preferences in need of repair are repaired on the device and refused from the cloud", () => {
  // Without `motion` the preferences are incomplete. On the device the default is filled in, which
  // gives the full profile again.
  const { motion: _motion, ...preferences } = defaultLearnerPreferences;
  expect(parseProfileDocument({ ...profile, preferences })).toEqual(profile);
  // In strict mode anything that repair would alter is refused: a missing member, a theme that
  // wouldn't come out as it went in, or no preferences at all.
  for (const given of [preferences, { ...defaultLearnerPreferences, theme: "dark" }, undefined])
    expect(() => parseProfileDocument({ ...profile, preferences: given }, true)).toThrow(
      "云端学习偏好格式无效，原资料未覆盖。",
    );
});

test("a damaged profile is refused in the learner's words", () => {
  // Damaged copies of a sound profile get past the first check more often than arbitrary values,
  // so the two together reach early and late refusals. An error with any other message, such as
  // one from reading a member of `undefined`, fails the test.
  assert(
    property(oneof(damaged(profile), anything()), (value) => {
      expect([
        "",
        "个人资料格式无效。",
        "云端学习偏好格式无效，原资料未覆盖。",
        "账号头像格式无效，原资料已保留。",
      ]).toContain(refusalOf(() => parseProfileDocument(value, true)));
    }),
  );
});

// The first letter is what a reader sees as one: a joined emoji or a flag stays whole although it
// consists of several code points. Blanks in front are skipped, and a name of nothing but blanks
// gives "O".
test.each([
  ["ada", "A"],
  [" 👩‍🔬 Ada", "👩‍🔬"],
  ["🇨🇳小溪", "🇨🇳"],
  [" ", "O"],
])("%j begins with %s", (name, initial) => expect(avatarSign("initial", name)).toBe(initial));
