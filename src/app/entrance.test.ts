import { expect, test } from "vitest";
import { entranceFor, movedAccountAddress } from "./entrance";

test.each([
  // Path, then for guests and for learners, each before and after the questionnaire.
  ["/onboarding", "questionnaire", "savePlan", "questionnaire", "/learn"],
  ["/onboarding/", "questionnaire", "savePlan", "questionnaire", "/learn"],
  ["/account", "accountEntry", "accountEntry", "pages", "pages"],
  ["/account/settings", "/onboarding", "/onboarding", "pages", "pages"],
  ["/account/settings/sync", "/onboarding", "/onboarding", "pages", "pages"],
  ["/market", "pages", "pages", "pages", "pages"],
  ["/market/more", "/onboarding", "/onboarding", "pages", "pages"],
  ["/portfolio", "/onboarding", "/onboarding", "pages", "pages"],
  ["/nowhere", "/onboarding", "/onboarding", "pages", "pages"],
])("%s", (path, newGuest, guest, newLearner, learner) => {
  expect([entranceFor(path, "guest", false), entranceFor(path, "guest", true)]).toEqual([newGuest, guest]);
  expect([entranceFor(path, "learner", false), entranceFor(path, "learner", true)]).toEqual([newLearner, learner]);
});

test.each([
  ["/account/recovery?mode=login&x=1#top", "/account?mode=recovery&x=1#top"],
  ["/account/recovery/", "/account?mode=recovery"],
  ["/account/identity?tab=a", "/account?tab=a"],
  ["/account/identity/more", undefined],
])("%s has moved to %s", (address, moved) => {
  const to = movedAccountAddress(new URL(address, "https://strivana.invalid"));
  expect(to && to.pathname + to.search + to.hash).toBe(moved);
});
