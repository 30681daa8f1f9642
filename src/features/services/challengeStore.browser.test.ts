import { expect, test } from "vitest";
import type { ChallengeQuiz } from "../../domain/services/botChallenge";
import { type LocalWriteStamp, writeStampOf } from "../../state/localWriteStamp";
import { commitJournal } from "../../state/journal/commitJournal";
import { readLocalPreference } from "../../state/questionnaire/localPreferences";
import { newLearner } from "../../state/questionnaire/questionnaire.testing";
import { ChallengeStore } from "./challengeStore";

const choosing = (goal: number[]): ChallengeQuiz => ({ at: "goal", answers: { start: 0, skill: 1, goal } });
const choose = (goal: number[]) => (quiz: ChallengeQuiz) => ({ ...quiz, answers: { ...quiz.answers, goal } });
const goOn = (quiz: ChallengeQuiz): ChallengeQuiz => ({ ...quiz, at: "risk" });

/** Two tabs of one learner, who is asked for goals. */
async function openTabs() {
  const { workspace, keys, stamp } = await newLearner();
  let current: LocalWriteStamp = stamp;
  const openTab = async () => {
    const tab = new ChallengeStore(workspace, () => current);
    await tab.load();
    return tab;
  };
  const tab = await openTab();
  await tab.setState(choosing([]));
  return {
    tab,
    otherTab: await openTab(),
    stored: async () => (await readLocalPreference(workspace, "challenge")).aux,
    /** What a reset of the paper account leaves behind. */
    beginCycle: async () => {
      const { raw } = await commitJournal.readJournalRecord(keys.state);
      const document = JSON.parse(raw!);
      document.paperAccount = { ...document.paperAccount, cycleId: "next" };
      await commitJournal.commitJournalRecord(keys.state, document);
      current = writeStampOf(document);
    },
  };
}

test("quick choices show at once, and all are stored before the step that follows them", async () => {
  const { tab, stored } = await openTabs();
  const changes = [tab.setState(choose([0])), tab.setState(choose([0, 2])), tab.setState(goOn)];
  expect(tab.get()).toMatchObject({ state: choosing([]), answers: { goal: [0, 2] }, busy: true });
  expect(await Promise.all(changes)).toEqual([true, true, true]);
  expect(await stored()).toEqual({ ...choosing([0, 2]), at: "risk" });
  expect(tab.get()).toMatchObject({ state: await stored(), busy: false });
});

test("a choice that lost against another tab takes along what was to follow it, and the learner sees why and what is there now", async () => {
  const { tab, otherTab, stored } = await openTabs();
  await otherTab.setState(choose([4]));
  expect(await Promise.all([tab.setState(choose([1])), tab.setState(goOn)])).toEqual([false, false]);
  const refusal = "另一页面已更新偏好，请重新读取后继续。";
  expect(tab.get()).toMatchObject({ state: choosing([4]), answers: { goal: [4] }, refusal });
  await tab.load();
  expect(tab.get().refusal).toBe(refusal);

  expect(await tab.setState(choose([1]))).toBe(true);
  expect(tab.get().refusal).toBe("");
  expect(await stored()).toEqual(choosing([1]));
});

test("another cycle of the paper account doesn't stop the questionnaire", async () => {
  const { tab, stored, beginCycle } = await openTabs();
  await beginCycle();
  expect(await tab.setState(choose([3]))).toBe(true);
  expect(await stored()).toEqual(choosing([3]));
});
