import { MemoryRouter } from "react-router";
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { render } from "vitest-browser-react";
import { LearnerSessionContext } from "../../cloud/session/learnerSession";
import { LearningSyncContext, type LearningSyncContextValue } from "../../cloud/sync/learningSync";
import type { ChallengeQuiz } from "../../domain/services/botChallenge";
import { AppStateContext } from "../../state/appState";
import { testTabs } from "../../state/learnerTabs.testing";
import { updateLocalPreference } from "../../state/questionnaire/localPreferences";
import { newLearner } from "../../state/questionnaire/questionnaire.testing";
import { ChallengePage } from "./ChallengePage";

const answered = { start: 0, skill: 1, goal: [1], risk: 1, decision: 1, finance: 1, celebrate: 1 } as const;
const finished: ChallengeQuiz = { at: "end", answers: { ...answered, frequency: 1, loss: 1, profit: 1, bot: 2 } };

test("whoever left between the last step and the payment is paid on coming back, and can ask again when that fails", async () => {
  const { workspace, stamp } = await newLearner();
  await updateLocalPreference(workspace, "challenge", 0, stamp, () => finished);
  const { app } = await testTabs().openTab();
  const { completeQuestionnaire } = app.value;
  let failures = 1;
  const change = {
    completeQuestionnaire: async () => (failures-- > 0 ? Promise.reject(new Error()) : completeQuestionnaire()),
  };
  const state = {
    subscribe: app.subscribe,
    get value() {
      return { ...app.value, ...change };
    },
  };
  const session = { workspace, session: null, recovery: false, ready: true, error: "" };
  await render(
    <MemoryRouter>
      <LearnerSessionContext value={{ ...session, retry: () => {}, finishRecovery: () => {} }}>
        <LearningSyncContext value={{ journal: null } as LearningSyncContextValue}>
          <AppStateContext value={state}>
            <ChallengePage />
          </AppStateContext>
        </LearningSyncContext>
      </LearnerSessionContext>
    </MemoryRouter>,
  );
  await expect.element(page.getByText("模拟资金尚未到账")).toBeVisible();
  await page.getByRole("button", { name: "重试" }).click();
  await expect.element(page.getByText("首次问卷任务：$20 模拟资金已到账。")).toBeVisible();
  expect(app.value.paperCash).toBe(1220);
});
