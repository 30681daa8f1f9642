import { expect, onTestFinished, test } from "vitest";
import { answerOf, ObjectDatabase } from "./objectDatabase";

function openDatabase() {
  const name = `object-database-${crypto.randomUUID()}`;
  const open = (version: number) =>
    new ObjectDatabase({
      name,
      version,
      stores: ["notes"],
      openFailure: "closed",
      blockedFailure: () => new Error("blocked"),
    });
  const database = open(1);
  onTestFinished(async () => {
    await database.close();
    indexedDB.deleteDatabase(name);
  });
  const noteAt = (key: string) => database.read(["notes"], "unread", ({ notes }) => answerOf(notes.get(key)));
  return { database, open, noteAt };
}

test("a refusal after the first write takes it back", async () => {
  const { database, noteAt } = openDatabase();
  const update = database.update(
    ["notes"],
    "unsaved",
    async () => "text",
    (text, { notes }) => {
      notes.put(text, "key");
      throw new Error("refused");
    },
  );
  await expect(update).rejects.toThrow("refused");
  expect(await noteAt("key")).toBeUndefined();
});

test("a transaction that ended while its reader waited for something else is not reported as saved", async () => {
  const { database, noteAt } = openDatabase();
  const wait = () => new Promise((resolve) => setTimeout(resolve, 20));
  const update = database.update(["notes"], "unsaved", wait, (_, { notes }) => void notes.put("text", "key"));
  await expect(update).rejects.toThrow("unsaved");
  expect(await noteAt("key")).toBeUndefined();
});

test("what can't be stored fails with the error that the caller chose", async () => {
  const { database } = openDatabase();
  const asked = async () => undefined;
  const failure = () => new Error("chosen");
  // The key is there already, which the browser says only later.
  const addTwice = database.update(["notes"], failure, asked, (_, { notes }) => {
    notes.add("text", "key");
    notes.add("text", "key");
  });
  await expect(addTwice).rejects.toThrow("chosen");
});

test("a newer version takes the database over, and the older one is told", async () => {
  const { database, open, noteAt } = openDatabase();
  await database.open();
  const newer = open(2);
  onTestFinished(() => newer.close());
  await newer.open();
  await expect(noteAt("key")).rejects.toThrow("version");
});
