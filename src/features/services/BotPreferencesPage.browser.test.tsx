/*
 * Runs the preferences page in a real browser against a new learner's local store, with hand-made
 * session, app state and entry contexts around it. openEditor optionally stores a quiz, renders
 * the page and returns ways to write and read the store behind its back. The tests cover a first
 * save, the spoken announcement of a preset, and a conflict with another tab.
 */
import { MemoryRouter } from "react-router";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { render } from "vitest-browser-react";
import { LearnerSessionContext } from "../../cloud/session/learnerSession";
import { finishedJourney } from "../../domain/entry/entryJourney.testing";
import type { ChallengeAnswers, ChallengeQuiz } from "../../domain/services/botChallenge";
import { AppStateContext } from "../../state/appState";
import type { AppStateContextValue } from "../../state/createAppState";
import { readLocalPreference, updateLocalPreference } from "../../state/questionnaire/localPreferences";
import { newLearner } from "../../state/questionnaire/questionnaire.testing";
import { Announcer } from "../../ui/feedback/Announcer";
import { type Entry, EntryContext } from "../onboarding/entryJourney";
import { keepFocus } from "../../ui/navigation/keepFocus";
import { BotPreferencesPage } from "./BotPreferencesPage";

const setup = { start: 0, frequency: 1, loss: 1, profit: 0 } as const;
/**
 * A questionnaire with all its steps answered, to go with `at: "end"`. The numbers are positions
 * of options.
 */
const everything: ChallengeAnswers = { ...setup, skill: 1, goal: [1], risk: 1, decision: 1, finance: 1, celebrate: 1 };

const field = (label: string) => page.getByLabelText(label);
const save = page.getByRole("button", { name: "保存 Bot 偏好" });
/**
 * Finds a card by its preset's name, which BotCard gives the article through aria-labelledby.
 */
const cardOf = (name: string) => page.getByRole("article", { name });

/** `store` stands for another tab of the same learner. */
async function openEditor(stored?: ChallengeQuiz) {
  const { workspace, stamp } = await newLearner();
  const read = () => readLocalPreference(workspace, "challenge");
  // Reads the revision right before each write, so a test can store again after the page itself
  // has saved.
  const store = async (quiz: ChallengeQuiz) =>
    updateLocalPreference(workspace, "challenge", (await read()).revision, stamp, () => quiz);
  // Has to happen before the render, so that the page opens with these answers.
  if (stored) await store(stored);
  const session = { workspace, session: null, recovery: false, ready: true, error: "" };
  const value = { getLocalWriteStamp: () => stamp, accountEpoch: stamp.epoch, paperAccount: null };
  await render(
    <MemoryRouter>
      <Announcer />
      <LearnerSessionContext value={{ ...session, retry: () => {}, finishRecovery: () => {} }}>
        <AppStateContext
          value={{ value: value as Partial<AppStateContextValue> as AppStateContextValue, subscribe: () => () => {} }}
        >
          <EntryContext
            value={{ entry: finishedJourney, ready: true, error: "", retry: () => {} } as Partial<Entry> as Entry}
          >
            <main tabIndex={-1}>
              <BotPreferencesPage />
            </main>
          </EntryContext>
        </AppStateContext>
      </LearnerSessionContext>
    </MemoryRouter>,
  );
  // Goes to the store rather than the screen, so the tests see what was really saved.
  return { store, stored: async () => (await read()).aux };
}

test("a learner who never answered says first what is missing, and saves without finishing the questionnaire", async () => {
  const { stored } = await openEditor();
  // The button works though nothing is answered: building the quiz throws, which changesNothing
  // treats as a change.
  await save.click();
  await expect.element(page.getByRole("alert")).toHaveTextContent("请主动选择交易经历后保存偏好");
  await field("交易经历").selectOptions("做过交易");
  await expect.element(page.getByRole("alert")).not.toBeInTheDocument();
  // Picks the option at position 1 in all three. Together they choose Meridian without a press on
  // any card.
  for (const label of ["示例交易频率偏好", "面对亏损的偏好", "面对获利的偏好"]) await field(label).selectOptions("1");
  await expect.element(page.getByText("当前选择：Meridian · 未运行")).toBeVisible();
  // A choice by hand sets botManual. The next answer has to undo it, which is why false is
  // expected in the store.
  await cardOf("Tempo").getByRole("button").click();
  await field("面对获利的偏好").selectOptions("3");
  // It was picked for other answers.
  await expect.element(page.getByText("当前选择：Heron · 未运行")).toBeVisible();
  await save.click();
  await expect.element(page.getByText("Bot 偏好已保存。")).toBeVisible();
  // The draft now builds exactly what is stored, so there is nothing left to save.
  await expect.element(save).toHaveAttribute("aria-disabled", "true");
  const answers = { start: 0, frequency: 1, loss: 1, profit: 3, bot: 4, botManual: false };
  expect(await stored()).toEqual({ at: "skill", answers });
});

test("listeners hear which preset their answers choose, but not the one that the page opens with", async () => {
  // The announcement is read from the first shadow root attached after this, so the spy has to be
  // in place before the page renders.
  const open = vi.spyOn(Element.prototype, "attachShadow");
  await openEditor({ at: "end", answers: { ...everything, bot: 0 } });
  await field("面对获利的偏好").selectOptions("3");
  // The anchor matters: the opening preset's message in front of this one would fail the match.
  await expect.poll(() => open.mock.results[0]!.value.textContent).toMatch(/^当前选择：Heron/);
});

test("what another tab saves is never written over, and the learner's own choices stay until they are given up", async () => {
  // Needed for the last check, where the focused reload button disappears and focus should land on
  // main.
  keepFocus();
  const { store, stored } = await openEditor({ at: "end", answers: { ...everything, bot: 0 } });
  await field("面对亏损的偏好").selectOptions("3");
  // Differs from the first stored quiz in frequency and preset, so the reload can be told from the
  // learner's own draft, which changed only the loss answer.
  const theirs: ChallengeQuiz = { at: "end", answers: { ...everything, frequency: 3, bot: 5, botManual: true } };
  await store(theirs);
  const reload = page.getByRole("button", { name: "读取最新偏好并放弃本页修改" });
  await expect.element(reload).toBeVisible();
  await expect.element(field("面对亏损的偏好")).toHaveValue("3");
  await expect.element(field("面对亏损的偏好")).toBeDisabled();
  await expect.element(save).toHaveAttribute("aria-disabled", "true");
  expect(await stored()).toEqual(theirs);
  await reload.click();
  // The editor was mounted anew, so its draft comes from the other tab's answers.
  await expect.element(field("示例交易频率偏好")).toHaveValue("3");
  await expect.element(page.getByText("当前选择：Tempo · 未运行")).toBeVisible();
  await expect.element(page.getByRole("main")).toHaveFocus();
});
