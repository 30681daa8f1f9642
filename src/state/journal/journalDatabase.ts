/*
 * Opens the journal's database with its two stores, reads single records and carries out a decided
 * change. The functions work on stores that the caller took from an open transaction.
 */
import { answerOf, ObjectDatabase } from "../../platform/objectDatabase";
import type { CommitRecord } from "./commitRecord";
import type { JournalChange } from "./journalChange";

export type JournalDatabase = ObjectDatabase<"commits" | "learning">;
export type JournalStores = Readonly<Record<"commits" | "learning", IDBObjectStore>>;

export function journalDatabase(name: string): JournalDatabase {
  return new ObjectDatabase({
    name,
    version: 2,
    stores: ["commits", "learning"],
    openFailure: "无法打开本机事务存储。",
    blockedFailure: "请关闭旧版页面后重试本机保存。",
  });
}

/** What the store holds under a key; nothing for keys that a record doesn't have. */
export async function commitAt(commits: IDBObjectStore, key: string | undefined): Promise<CommitRecord | undefined> {
  return key === undefined ? undefined : ((await answerOf(commits.get(key))) as CommitRecord | undefined);
}

/**
 * Only issues the requests and waits for none, so success is known when the transaction ends. A
 * key mapped to undefined is deleted, and one that isn't in the map stays untouched.
 */
export function putChange({ commits, learning }: JournalStores, change: JournalChange): void {
  for (const [key, commit] of change.commits) {
    if (commit) commits.put(commit, key);
    else commits.delete(key);
  }
  if (change.learning) learning.put(change.learning.value, change.learning.stateKey);
}
