import { MemoryRouter } from "react-router";
import { beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { page } from "vitest/browser";
import { render } from "vitest-browser-react";
import { LearnerSessionContext } from "../../cloud/session/learnerSession";
import { defaultEntryJourney } from "../../domain/entry/entryJourney";
import { finishedJourney } from "../../domain/entry/entryJourney.testing";
import { guestWorkspace } from "../../domain/learner/storageKeys";
import { allGrants } from "../../domain/market/fundingLedger";
import { AppStateContext } from "../../state/appState";
import type { AppStateContextValue } from "../../state/createAppState";
import { testTabs } from "../../state/learnerTabs.testing";
import { readLocalPreference } from "../../state/questionnaire/localPreferences";
import { setGuestJourney } from "../../state/questionnaire/questionnaire.testing";
import { EntryScreen } from "./EntryScreen";
import { KeyedEntryProvider } from "./KeyedEntryProvider";

const session = { workspace: guestWorkspace, session: null, recovery: false, ready: true, error: "" };
const operations = { retry: () => undefined, finishRecovery: () => undefined };

/** The questionnaire of a guest. `change` replaces operations of the store. */
async function openScreen(change: (app: AppStateContextValue) => Partial<AppStateContextValue> = () => ({})) {
  const { app } = await testTabs().openTab();
  const changed = change(app.value);
  const state = {
    subscribe: app.subscribe,
    get value() {
      return { ...app.value, ...changed };
    },
  };
  await render(
    <MemoryRouter>
      <LearnerSessionContext value={{ ...session, ...operations }}>
        <AppStateContext value={state}>
          <KeyedEntryProvider storageKey="entry">
            <EntryScreen />
          </KeyedEntryProvider>
        </AppStateContext>
      </LearnerSessionContext>
    </MemoryRouter>,
  );
  return app;
}

const readJourney = async () => (await readLocalPreference(guestWorkspace, "entry")).aux;
const isBackTaken = () => !window.dispatchEvent(new Event("tarnel:request-entry-back", { cancelable: true }));

/** An event of its own, long before what came before it is stored. */
async function tap(element: Element): Promise<void> {
  await new Promise((resolve) => setTimeout(resolve));
  (element as HTMLElement).click();
}

beforeEach(() => vi.restoreAllMocks());

test("the phone's back button goes through the questions, and leaves at the first", async () => {
  await setGuestJourney({ ...finishedJourney, stage: "quiz", question: 1 });
  await openScreen();
  await expect.element(page.getByText("2 / 11")).toBeVisible();
  expect(isBackTaken()).toBe(true);
  await expect.element(page.getByText("1 / 11")).toBeVisible();
  expect(isBackTaken()).toBe(false);
});

test("quick ticks all count, and a second tap on the button is none", async () => {
  await setGuestJourney({ ...defaultEntryJourney(), answers: { start: 1, skill: 0 }, question: 2 });
  await openScreen();
  const ticks = page.getByRole("checkbox");
  await expect.element(ticks.first()).toBeVisible();
  for (const tick of ticks.elements()) await tap(tick);
  const next = page.getByRole("button", { name: "继续" }).element();
  for (const button of [next, next]) await tap(button);
  await expect.element(page.getByText("4 / 11")).toBeVisible();
  expect((await readJourney()).answers.barriers).toEqual([0, 1, 2, 3]);
  await expect.element(page.getByRole("alert")).not.toBeInTheDocument();
});

test("a double click answers one question, with reduced motion too", async () => {
  document.documentElement.dataset["motionPreference"] = "reduce";
  onTestFinished(() => {
    delete document.documentElement.dataset["motionPreference"];
  });
  await setGuestJourney(defaultEntryJourney());
  await openScreen();
  const option = page.getByRole("radio").first();
  // However slow the machine, the second click comes a moment after the new question.
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  onTestFinished(() => void vi.useRealTimers());
  await option.click();
  await expect.poll(() => vi.advanceTimersByTime(1) && page.getByText("2 / 10").query()).not.toBeNull();
  await option.click({ force: true });
  vi.useRealTimers();
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(await readJourney()).toMatchObject({ question: 1, answers: { start: 0 } });
});

test("whoever is just going back doesn't end the questionnaire as well", async () => {
  await setGuestJourney({ ...finishedJourney, stage: "ready", completionMode: undefined });
  const app = await openScreen();
  const finish = page.getByRole("button", { name: "开始学习" });
  await expect.element(finish).toBeVisible();
  expect(isBackTaken()).toBe(true);
  await tap(finish.element());
  await expect.poll(() => page.getByRole("button", { name: "继续" }).query()).not.toBeNull();
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect((await readJourney()).stage).toBe("path");
  expect(page.getByRole("alert").query()).toBeNull();
  expect(allGrants(app.value.paperAccount!).filter(({ type }) => type === "questionnaire")).toEqual([]);
});

test("a reset in the middle of the last step leaves the plan open, and paying stays with one grant", async () => {
  await setGuestJourney({ ...finishedJourney, stage: "ready", completionMode: undefined });
  let resets = 1;
  const app = await openScreen(({ completeOnboarding, resetDemoData }) => ({
    async completeOnboarding(stamp) {
      const isDone = await completeOnboarding(stamp);
      if (resets-- > 0) await resetDemoData();
      return isDone;
    },
  }));
  const finish = page.getByRole("button", { name: "开始学习" });
  await finish.click();
  await expect.element(page.getByRole("alert")).toHaveTextContent("账号已重置或问卷已变化，请重新核对后继续。");
  expect((await readJourney()).stage).toBe("ready");
  await finish.click();
  await expect.poll(() => readJourney()).toMatchObject({ stage: "done", completionMode: "basic" });
  expect(allGrants(app.value.paperAccount!).filter(({ type }) => type === "questionnaire")).toHaveLength(1);
});
