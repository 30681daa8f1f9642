import { expect, test } from "vitest";
import { blankPracticeDraft, type PracticeInput, validateTeachingRecord } from "./practiceCase";
import { type PayoffRun, validatePracticeRun } from "./practiceRun";
import { guestResultScope } from "./resultScope";
import { sampleRecord } from "./teachingRecords.testing";
import { buildTeachingRecord, teachingRecordCurve, teachingRecordMetrics } from "./teachingResult";

const condor: Partial<PracticeInput> = {
  kind: "options",
  optionStrategy: "iron-condor",
  strike: "95",
  premium: "2",
  secondPremium: "2",
  quantity: "2",
};

function round(value: number): number {
  return Number(value.toFixed(4));
}

test.each<[string, Partial<PracticeInput>, (number | string)[]]>([
  ["a scenario", {}, [100.8, 112, 123.2]],
  ["a long call", { kind: "options", secondStrike: "" }, [4, 400, 600, "理论无上限"]],
  ["an iron condor", condor, [-2.6, -520, 520, 480]],
  ["a replay", { kind: "simulator", feeBps: "0", slippageBps: "0" }, [10343.1373, 343.1373]],
])("%s gives its figures and a record that is read back", (_, typed, figures) => {
  const record = sampleRecord(typed);
  const shown = teachingRecordMetrics(record.run).map(({ value }) =>
    typeof value === "number" ? round(value) : value,
  );
  expect(shown.slice(0, figures.length)).toEqual(figures);
  expect(validateTeachingRecord(JSON.parse(JSON.stringify(record)), validatePracticeRun)).toEqual(record);
});

test("numbers may be typed on a Chinese keyboard", () =>
  expect(sampleRecord({ amplitude: "１５" }).run.input).toMatchObject({ amplitude: 15 }));

test("numbers that the strategy doesn't use count as 0", () => {
  const { run } = sampleRecord({ kind: "options", spot: "nonsense" });
  expect(run.input).toMatchObject({ payoff: { strike: 100, premium: 6, expirationPrice: 110, secondStrike: 0 } });
});

test.each<[string, Partial<PracticeInput>, string]>([
  ["half a contract", { kind: "options", quantity: "2.5" }, "合约组数必须为 1–1000 的整数。"],
  ["no contract", { kind: "options", quantity: "0" }, "合约组数必须为 1–1000 的整数。"],
  ["1001 contracts", { kind: "options", quantity: "1001" }, "合约组数必须为 1–1000 的整数。"],
  ["an empty premium", { kind: "options", premium: " " }, "请填写有效的第一腿权利金。"],
  [
    "strikes out of order",
    { ...condor, thirdStrike: "96" },
    "Iron Condor 行权价应按买入 Put、卖出 Put、卖出 Call、买入 Call 递增。",
  ],
  ["a word for a number", { amplitude: "ten" }, "请填写有效的情景幅度。"],
  ["a number in another notation", { amplitude: "0x10" }, "请填写有效的情景幅度。"],
  ["four prices", { pricesText: "1,2,3,4" }, "请输入 5–2000 个收盘价，以逗号或换行分隔。"],
  [
    "a fee of 101 bps",
    { kind: "simulator", feeBps: "101" },
    "费用应在 0–100 bps、滑点应在 0–500 bps 之间。1 bps = 0.01%。",
  ],
])("%s can't be computed, and the learner reads why", (_, typed, refusal) =>
  expect(() => sampleRecord(typed)).toThrow(refusal),
);

test("a case needs a goal before anything is computed", () => {
  const draft = blankPracticeDraft(guestResultScope);
  const unusable = { ...draft, goal: "  ", input: { ...draft.input, pricesText: "" } };
  expect(() => buildTeachingRecord(unusable, 1)).toThrow("请先写下本次教学练习目标。");
});

test("runs of the first algorithm version kept the payoff of a whole contract", () => {
  const run = sampleRecord({ kind: "options" }).run as PayoffRun;
  const older: PayoffRun = { ...run, algorithmVersion: "local-v1", result: { ...run.result, payoffPerUnit: 400 } };
  expect(teachingRecordMetrics(older).slice(0, 2)).toEqual(teachingRecordMetrics(run).slice(0, 2));
});

test("curves are drawn from the record's own numbers", () => {
  const call = teachingRecordCurve(sampleRecord({ kind: "options", quantity: "2" }).run).points;
  expect(call).toHaveLength(33);
  expect(call).toContainEqual({ x: 106, y: 0 });
  expect(call.at(-1)).toEqual({ x: 165, y: 11_800 });
  expect(teachingRecordCurve(sampleRecord({ amplitude: "0" }).run).points.map(({ y }) => y)).toEqual([112, 112, 112]);
  const replay = teachingRecordCurve(sampleRecord({ kind: "simulator" }).run).points;
  expect(replay).toHaveLength(8);
  expect(replay[0]).toEqual({ x: 1, y: 10_000 });
});
