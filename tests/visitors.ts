import type { BrowserContext } from "@playwright/test";
import { demonstrationOrigins } from "../server/local/demonstration";
import type { EntryJourney } from "../src/domain/entry/entryJourney";
import { guestWorkspace, workspaceStorageKeys } from "../src/domain/learner/storageKeys";

const userId = "11111111-1111-4111-8111-111111111111";
const learner = { kind: "learner", projectUrl: demonstrationOrigins.learner, userId } as const;
const plan: EntryJourney = {
  version: 1,
  revision: 1,
  stage: "done",
  question: 0,
  answers: {
    start: 0,
    skill: 0,
    goal: [0],
    risk: 0,
    decision: 0,
    finance: 0,
    celebrate: 0,
    frequency: 0,
    loss: 0,
    profit: 0,
  },
  lastSeenAt: 0,
  completionMode: "basic",
};

/** Makes every page of the context one of a guest or a learner, who may have a plan from the questionnaire already. */
export async function enterAs(context: BrowserContext, who: "guest" | "learner", hasPlan: boolean): Promise<void> {
  const { entry } = workspaceStorageKeys(who === "guest" ? guestWorkspace : learner);
  await context.addInitScript(
    ([key, journey, id]) => {
      if (journey) localStorage.setItem(key, journey);
      if (id) sessionStorage.setItem("strivana:learner", id);
    },
    [entry, hasPlan ? JSON.stringify(plan) : "", who === "learner" ? userId : ""] as const,
  );
}
