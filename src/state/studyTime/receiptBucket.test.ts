/*
 * Pins down the bucket text format: how its digest is made, that equal receipts serialize equally,
 * and which texts the parser refuses.
 */
import { expect, test } from "vitest";
import { archiveDigest, canonicalBucketText, emptyReceiptBucket, parseReceiptBucket } from "./receiptBucket";

const owner = { project: "", account: "guest", epoch: "now" };
/**
 * These ids start with "AB" yet belong to bucket "ab", so letter case must not matter when ids are
 * matched to buckets.
 */
const id = (end: string) => `ABCDEF00-0000-4000-8000-00000000000${end}`;
const receipt = { lesson: "calls", source: "courses", milliseconds: 1000 };

test("a bucket's root is the digest of its quoted text, which older archives rely on", async () => {
  // A different digest would make loadReceiptBucket refuse the texts already stored under old
  // roots.
  expect(await archiveDigest("abc")).toBe("6cc43f858fbb763301637b5af970e2a46b46f461f27e5a0f41e009c59b827b25");
});

test("the same receipts give the same text, whatever their order and extras", () => {
  const bucket = { ...emptyReceiptBucket(owner, "ab"), note: "kept" };
  const text = canonicalBucketText({ ...bucket, receipts: { [id("1")]: receipt, [id("2")]: receipt } });
  // The extra `tab` must vanish from a receipt, while the bucket's own `note` survives.
  const noted = { milliseconds: 1000, tab: 1, source: "courses", lesson: "calls" };
  expect(canonicalBucketText({ ...bucket, receipts: { [id("2")]: noted, [id("1")]: receipt } })).toBe(text);
  expect(parseReceiptBucket(text, owner, "ab")).toEqual(JSON.parse(text));
  expect(JSON.parse(text)).toMatchObject({ note: "kept" });
});

test.each([
  ["of another epoch", { scope: { ...owner, epoch: "then" } }, "时长归档归属或格式无效，原文已保留。"],
  ["of another bucket", { bucket: "ac" }, "时长归档归属或格式无效，原文已保留。"],
  ["of another form", { schema: 1 }, "时长归档归属或格式无效，原文已保留。"],
  ["with a receipt of another bucket", { receipts: { [`ac${id("1").slice(2)}`]: receipt } }, "时长归档回执损坏"],
  ["with a damaged receipt", { receipts: { [id("1")]: { ...receipt, milliseconds: -1 } } }, "时长归档回执损坏"],
  ["that is too long", { note: "x".repeat(4_194_304) }, "时长归档分片超出容量，原文已保留。"],
])("a text %s is no bucket", (_, change, refusal) => {
  // Each row alters one part of an otherwise valid empty bucket. toThrow matches part of a
  // message, so a row may give just its beginning.
  const text = JSON.stringify({ ...emptyReceiptBucket(owner, "ab"), ...change });
  expect(() => parseReceiptBucket(text, owner, "ab")).toThrow(refusal);
});
