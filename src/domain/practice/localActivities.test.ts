import { describe, expect, test } from "vitest";
import { normalizeLocalActivities } from "./localActivities";
import { sampleRecord } from "./teachingRecords.testing";

const scenario = sampleRecord().run;
const simulator = sampleRecord({ kind: "simulator" }).run;

describe("saved results", () => {
  const saved = (id: string, createdAt = "2026-01-01", run?: unknown) => ({
    id,
    kind: "scenario",
    title: "价格情景",
    summary: "±10%",
    createdAt,
    ...(run !== undefined && { run }),
  });

  test("keep the first of an id, newest first, without runs of another tool", () => {
    const stored = [
      saved("a", "2026-01-01", scenario),
      saved("b", "2026-01-03", simulator),
      saved("a", "2026-01-09"),
      saved("c", "2026-01-03T00:00:00Z"),
      saved("d", "soon"),
      { ...saved("e"), title: " " },
      // Pages that link to it couldn't open any more.
      saved("\ud800"),
      null,
    ];
    expect(normalizeLocalActivities(stored)).toEqual([
      saved("b", "2026-01-03"),
      saved("c", "2026-01-03T00:00:00Z"),
      saved("a", "2026-01-01", scenario),
    ]);
    expect(normalizeLocalActivities({ 0: saved("a") })).toEqual([]);
  });

  test("end at 100 and at 1,200,000 bytes, the oldest first to go", () => {
    const days = Array.from({ length: 150 }, (_, i) => new Date(i * 86_400_000).toISOString());
    const kept = normalizeLocalActivities(days.map((day, i) => saved(String(i), day)));
    expect(kept.map(({ id }) => Number(id))).toEqual(Array.from({ length: 100 }, (_, i) => 149 - i));
    const long = { ...scenario, notes: "x".repeat(240_000) };
    expect(normalizeLocalActivities(days.slice(0, 6).map((day, i) => saved(String(i), day, long)))).toHaveLength(4);
  });
});
