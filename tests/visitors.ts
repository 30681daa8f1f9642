import type { APIRequestContext, BrowserContext } from "@playwright/test";
import { demonstrationKey, demonstrationOrigins } from "../server/local/demonstration";
import type { EntryJourney } from "../src/domain/entry/entryJourney";
import { guestWorkspace, workspaceStorageKeys } from "../src/domain/learner/storageKeys";
import { newAddress, readMail } from "./mails";

/** Where pages keep who is signed in. */
export const sessionKey = `tarnel-learner-auth-v1:${encodeURIComponent(demonstrationOrigins.learner)}`;

export const finishedPlan: EntryJourney = {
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

/** Makes every page of the context one of a guest or of a new learner, who may have a plan from the questionnaire already. */
export async function enterAs(context: BrowserContext, who: "guest" | "learner", hasPlan: boolean): Promise<void> {
  const session = who === "learner" ? await signUp(context.request) : undefined;
  const workspace = session
    ? ({ kind: "learner", projectUrl: demonstrationOrigins.learner, userId: session.user.id } as const)
    : guestWorkspace;
  const page = await context.newPage();
  await page.goto("/mail/");
  await page.evaluate((texts) => Object.assign(localStorage, texts), {
    ...(session && { [sessionKey]: JSON.stringify(session) }),
    ...(hasPlan && { [workspaceStorageKeys(workspace).entry]: JSON.stringify(finishedPlan) }),
  });
  await page.close();
}

/** The session of a learner who has just confirmed the address. */
async function signUp(request: APIRequestContext): Promise<{ user: { id: string } }> {
  const email = newAddress();
  const ask = (operation: string, data: object) =>
    request.post(`/learner/auth/v1/${operation}`, { headers: { apikey: demonstrationKey }, data });
  await ask("signup", { email, password: "correct horse battery" });
  const { code } = await readMail(request, email);
  return (await ask("verify", { type: "email", email, token: code })).json();
}
