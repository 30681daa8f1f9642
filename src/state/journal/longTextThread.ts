import type { JournalChange } from "./journalChange";
import { commitAt, journalDatabase, putChange } from "./journalDatabase";

/** Pieces of a long text by their places. Those that the thread isn't told of are as they were in the last text. */
export type NewPieces = ReadonlyMap<number, string>;

/** Comes after the new pieces. An empty text in it stands for the long one. */
export interface LongChange extends JournalChange {
  readonly pieceCount: number;
  /** What the page decided by. If anything else stands there now, nothing is written. */
  readonly stamps: ReadonlyMap<string, string | undefined>;
}

/** After a failure, the page tries by itself, and hears from the browser what is wrong. */
export type ThreadAnswer = "learned" | "written" | "outdated" | "failed";

// The page names the thread after its journal.
const database = journalDatabase(self.name);
const pieces: string[] = [];

self.addEventListener("message", async ({ data }: MessageEvent<NewPieces | LongChange>) => {
  const answer = data instanceof Map ? learn(data) : await write(data as LongChange).catch(() => "failed" as const);
  // oxlint-disable-next-line unicorn/require-post-message-target-origin -- a thread speaks to its own page only
  self.postMessage(answer);
});

function learn(newPieces: NewPieces): ThreadAnswer {
  for (const [place, piece] of newPieces) pieces[place] = piece;
  return "learned";
}

async function write({ commits, learning, pieceCount, stamps }: LongChange): Promise<ThreadAnswer> {
  pieces.length = pieceCount;
  const text = pieces.join("");
  const filled = [...commits].map(([key, commit]) => [key, commit && { ...commit, raw: commit.raw || text }] as const);
  return database.update(
    ["commits", "learning"],
    "",
    (stores) => Promise.all([...stamps.keys()].map((key) => commitAt(stores.commits, key))),
    (found, stores) => {
      if ([...stamps.values()].some((stamp, index) => found[index]?.raw !== stamp)) return "outdated";
      putChange(stores, { commits: new Map(filled), learning });
      return "written";
    },
  );
}
