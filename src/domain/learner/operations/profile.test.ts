import { expect, test } from "vitest";
import type { ProfilePortrait } from "../../account/portrait";
import { defaultLearnerPreferences } from "../../entry/displayPreferences";
import { createDefaultLearnerState } from "../learnerDocument";
import {
  applyLearnerProfile,
  completeOnboarding,
  saveProfileIdentity,
  setDisplayName,
  setLearnerPreferences,
  setLearnerProfile,
  setProfileAvatar,
} from "./profile";

const portrait: ProfilePortrait = { kind: "lumo", pose: "focus" };
const document = { ...createDefaultLearnerState(), displayName: "小林", profilePortrait: portrait };
const rockets = "🚀".repeat(33);

test("names are trimmed, and cut only where nobody sees the field", () => {
  const profile = {
    displayName: ` ${rockets}`,
    profileAvatar: "plant",
    preferences: defaultLearnerPreferences,
  } as const;
  expect(setLearnerProfile(document, profile).displayName).toBe("🚀".repeat(32));
  expect(setLearnerProfile(document, { ...profile, displayName: " " }).displayName).toBe("Strivane 学习者");
  expect(setDisplayName(document, rockets).displayName).toBe("🚀".repeat(32));
  for (const name of ["  ", "\u200B\u3164", rockets]) {
    expect(saveProfileIdentity(document, name, undefined, "plant")).toBe(document);
    expect(applyLearnerProfile(document, name, "plant")).toBe(document);
  }
  for (const name of [" ", " 小林 "]) expect(setDisplayName(document, name)).toBe(document);
});

test("a portrait stays, changes or goes as each editor means it", () => {
  const profile = { displayName: "小林", profileAvatar: "plant", preferences: defaultLearnerPreferences } as const;
  const broken = { kind: "photo", dataUrl: "data:image/png;base64,AA==" } as const;
  expect(setLearnerProfile(document, profile).profilePortrait).toBe(portrait);
  expect(setLearnerProfile(document, { ...profile, profilePortrait: null })).not.toHaveProperty("profilePortrait");
  expect(applyLearnerProfile(document, "小林", "plant").profilePortrait).toBe(portrait);
  expect(saveProfileIdentity(document, " 林 ", undefined, "plant")).not.toHaveProperty("profilePortrait");
  expect(saveProfileIdentity(document, "小林", broken, "plant")).toBe(document);
  const withAvatar = setProfileAvatar(document, "initial");
  expect(withAvatar).not.toHaveProperty("profilePortrait");
  expect(setProfileAvatar(withAvatar, "initial")).toBe(withAvatar);
});

test("preferences change unless another page was faster", () => {
  const large = setLearnerPreferences(document, { readingSize: "large" }, { readingSize: "standard" });
  expect(large.learnerPreferences).toEqual({ ...defaultLearnerPreferences, readingSize: "large" });
  expect(setLearnerPreferences(large, { readingSize: "standard" }, { readingSize: "standard" })).toBe(large);
});

test("onboarding is completed once", () => {
  const complete = completeOnboarding(document);
  expect(complete.onboardingComplete).toBe(true);
  expect(completeOnboarding(complete)).toBe(complete);
});
