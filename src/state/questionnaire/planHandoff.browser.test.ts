import { beforeEach, expect, test, vi } from "vitest";
import { finishedJourney } from "../../domain/entry/entryJourney.testing";
import { learningPlanHandoffKey } from "../../domain/entry/planHandoff";
import { commitJournal } from "../journal/commitJournal";
import {
  bindLearningPlanEmail,
  cancelLearningPlanHandoff,
  createLearningPlanHandoff,
  readLearningPlanHandoff,
  readPendingLearningPlanHandoff,
  writeLearningPlanHandoff,
} from "./planHandoff";
import { project, setGuestJourney } from "./questionnaire.testing";

beforeEach(() => setGuestJourney(finishedJourney));

const create = () => createLearningPlanHandoff(project, true, finishedJourney);

test("a plan waits for the address that the guest signs up with", async () => {
  const id = await create();
  await expect(bindLearningPlanEmail(project, "ada@example.com", "another")).rejects.toThrow("学习计划授权已更新");
  await bindLearningPlanEmail(project, "ada@example.com", id);
  await bindLearningPlanEmail(project, " Bob@Example.com ", id);
  const handoff = await readPendingLearningPlanHandoff(project);
  expect(handoff).toMatchObject({ id, expectedEmail: "bob@example.com" });

  await writeLearningPlanHandoff({ ...handoff!, binding: { userId: id, stamp: { epoch: null } } });
  await bindLearningPlanEmail(project, "bob@example.com", id);
  await expect(bindLearningPlanEmail(project, "ada@example.com", id)).rejects.toThrow("本次学习计划已绑定账号");
});

test("whoever begins to sign up once more can still come by the first mail, with the same plan only", async () => {
  await bindLearningPlanEmail(project, "ada@example.com", await create());
  await create();
  expect(await readPendingLearningPlanHandoff(project)).toMatchObject({ expectedEmail: "ada@example.com" });
  const other = { ...finishedJourney, answers: { ...finishedJourney.answers, profit: 3 } };
  await setGuestJourney(other);
  await createLearningPlanHandoff(project, true, other);
  expect(await readPendingLearningPlanHandoff(project)).not.toHaveProperty("expectedEmail");
});

// Her name has letters that no id or fingerprint can have.
test("an ended handoff names nobody and never opens again", async () => {
  await create();
  await bindLearningPlanEmail(project, "wilma@example.com");
  const handoff = await readPendingLearningPlanHandoff(project);
  await expect(cancelLearningPlanHandoff(project, "another")).rejects.toThrow("学习计划授权已在其他页面更新");
  await cancelLearningPlanHandoff(project);
  expect(await readPendingLearningPlanHandoff(project)).toBeUndefined();
  expect(await commitJournal.readLatestCommittedRaw(learningPlanHandoffKey(project))).not.toContain("wilma");
  await expect(writeLearningPlanHandoff(handoff!)).rejects.toThrow("本次学习计划授权已结束");
  await expect(bindLearningPlanEmail(project, "wilma@example.com")).rejects.toThrow("本次学习计划授权已过期");
});

test("after a week nothing of the address is left", async () => {
  await create();
  await bindLearningPlanEmail(project, "wilma@example.com");
  vi.spyOn(Date, "now").mockReturnValue(Date.now() + 7 * 86_400_000 + 1000);
  expect(await readLearningPlanHandoff(project)).toBeUndefined();
  vi.restoreAllMocks();
  expect(await readLearningPlanHandoff(project)).toMatchObject({ status: "cancelled" });
  expect(localStorage.getItem(learningPlanHandoffKey(project))).not.toContain("wilma");
});

test("a plan from a clock that ran ahead goes on, for a week from when the clock is right", async () => {
  const now = Date.now();
  const time = vi.spyOn(Date, "now").mockReturnValue(now + 30 * 86_400_000);
  const id = await create();
  time.mockReturnValue(now);
  await bindLearningPlanEmail(project, "ada@example.com", id);
  expect(await readPendingLearningPlanHandoff(project)).toMatchObject({ id, createdAt: now });
  time.mockReturnValue(now + 7 * 86_400_000 + 1000);
  expect(await readPendingLearningPlanHandoff(project)).toBeUndefined();
  time.mockRestore();
});

test("only the plan that the guest sees is remembered", async () => {
  await expect(createLearningPlanHandoff(project, false)).rejects.toThrow("尚未同意");
  const { answers } = finishedJourney;
  const seen = { ...finishedJourney, answers: { ...answers, profit: 3 } };
  await expect(createLearningPlanHandoff(project, true, seen)).rejects.toThrow("显示的学习计划与已保存记录不同");
  await setGuestJourney({ ...finishedJourney, stage: "ready" });
  await expect(create()).rejects.toThrow("请先完成学习问卷");
});
