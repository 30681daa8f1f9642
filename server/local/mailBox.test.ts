import { mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { expect, onTestFinished, test } from "vitest";
import { openMailBox } from "./mailBox";

test("a mail that a power cut tore takes no other with it", async () => {
  const folder = mkdtempSync(join(tmpdir(), "mails-"));
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const file = join(folder, "mails.jsonl");
  writeFileSync(file, `${JSON.stringify({ to: "", subject: "first", text: "", at: "2027-01-01" })}\n{"to": "a@b`);
  const mailBox = openMailBox(file);
  await mailBox.send({ to: "learner@example.com", subject: "second", text: "" });
  const page = await (await mailBox.answer(new Request("https://mail.test/"))).text();
  expect([...page.matchAll(/<h2>(.*)<\/h2>/g)].map(([, subject]) => subject)).toEqual(["second", "first"]);
});
