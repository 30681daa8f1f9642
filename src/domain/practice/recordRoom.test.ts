import { expect, test } from "vitest";
import { recordsPushedOut, recordsWithRoom } from "./recordRoom";

const record = (length: number) => ({
  id: "0".repeat(22),
  summary: "x".repeat(length),
  createdAt: new Date(0).toISOString(),
});

test.each([
  { records: 99, length: 10, added: 10, gone: 0 },
  { records: 100, length: 10, added: 10, gone: 1 },
  { records: 5, length: 200_000, added: 100_000, gone: 0 },
  { records: 5, length: 200_000, added: 300_000, gone: 1 },
  { records: 4, length: 299_000, added: 700_000, gone: 3 },
])("$records records of $length letters lose $gone to one of $added", ({ records, length, added, gone }) => {
  const before = Array.from({ length: records }, () => record(length));
  expect(recordsPushedOut(before)(() => record(added))).toBe(gone);
  expect(recordsWithRoom([record(added), ...before])).toHaveLength(records + 1 - gone);
});
