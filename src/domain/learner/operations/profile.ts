import { defaultDisplayName, type ProfileDocument } from "../../account/learnerProfile";
import { parseProfilePortrait, type ProfilePortrait } from "../../account/portrait";
import { type LearnerPreferences, normalizeLearnerPreferences } from "../../entry/displayPreferences";
import { cutDisplayName, type LearnerStateDocument } from "../learnerDocument";

type Avatar = LearnerStateDocument["profileAvatar"];

/** Takes over a whole profile. A name that is too long is cut. */
export function setLearnerProfile(document: LearnerStateDocument, profile: ProfileDocument): LearnerStateDocument {
  const { displayName, profileAvatar, profilePortrait, preferences } = profile;
  const next = {
    ...document,
    displayName: cutDisplayName(displayName) ?? defaultDisplayName,
    profileAvatar,
    learnerPreferences: normalizeLearnerPreferences(preferences),
  };
  return profilePortrait === undefined ? next : withPortrait(next, parseProfilePortrait(profilePortrait));
}

/** With expected values, changes nothing when another page was faster. */
export function setLearnerPreferences(
  document: LearnerStateDocument,
  patch: Partial<LearnerPreferences>,
  expected?: Partial<LearnerPreferences>,
): LearnerStateDocument {
  const { learnerPreferences: current } = document;
  const names = Object.keys(patch) as (keyof LearnerPreferences)[];
  if (expected && names.some((name) => current[name] !== expected[name])) return document;
  return { ...document, learnerPreferences: normalizeLearnerPreferences({ ...current, ...patch }) };
}

/** Saves what the learner typed and chose, or nothing at all. */
export function saveProfileIdentity(
  document: LearnerStateDocument,
  name: string,
  portrait: ProfilePortrait | undefined,
  avatar: Avatar,
): LearnerStateDocument {
  const named = applyLearnerProfile(document, name, avatar);
  const profilePortrait = parseProfilePortrait(portrait);
  if (named === document || (portrait && !profilePortrait)) return document;
  return withPortrait(named, profilePortrait);
}

/** Name and avatar of the cloud profile, which knows no portrait. */
export function applyLearnerProfile(
  document: LearnerStateDocument,
  name: string,
  avatar: Avatar,
): LearnerStateDocument {
  const displayName = name.trim();
  if (cutDisplayName(displayName) !== displayName) return document;
  return { ...document, displayName, profileAvatar: avatar };
}

export function setDisplayName(document: LearnerStateDocument, name: string): LearnerStateDocument {
  const displayName = cutDisplayName(name) ?? document.displayName;
  return displayName === document.displayName ? document : { ...document, displayName };
}

export function setProfileAvatar(document: LearnerStateDocument, avatar: Avatar): LearnerStateDocument {
  if (document.profileAvatar === avatar && !document.profilePortrait) return document;
  return withPortrait({ ...document, profileAvatar: avatar }, undefined);
}

export function completeOnboarding(document: LearnerStateDocument): LearnerStateDocument {
  return document.onboardingComplete ? document : { ...document, onboardingComplete: true };
}

function withPortrait(document: LearnerStateDocument, portrait: ProfilePortrait | undefined): LearnerStateDocument {
  const { profilePortrait: _previous, ...rest } = document;
  return portrait ? { ...rest, profilePortrait: portrait } : rest;
}
