import { parsedRecord } from "../../domain/base/parsedRecord";
import { commitStampKey, syncStampKey } from "../../domain/learner/storageKeys";
import { whileHere } from "../../platform/leftPage";
import type { JournalChange } from "./journalChange";
import { commitAt, type JournalStores } from "./journalDatabase";
import type { LongChange, NewPieces, ThreadAnswer } from "./longTextThread";
// Comes with the page, because the first long text may have to be stored without a network.
// oxlint-disable-next-line import/default -- the build makes a class of the file
import Thread from "./longTextThread?worker&inline";
import { longText, recordPieces } from "./recordText";

interface PreparedChange {
  readonly change: LongChange;
  readonly pieces: readonly string[];
}

const longPiece = 100_000;

/**
 * Some years of learning are a text of many megabytes, stored in three copies, and whoever hands it to the browser can't answer
 * a tap meanwhile. So a thread beside the page does it. It remembers the pieces of the last text, and hears only of new ones.
 */
export class LongTextWriter {
  readonly #journal: string;
  #thread: Worker | undefined;
  #pieces: readonly string[] = [];
  #hear: (answer: ThreadAnswer) => void = () => undefined;
  #isBusy = false;
  /** The browser gives the page no thread, or none that can write. The page does it by itself then. */
  #isMissing = false;

  constructor(journal: string) {
    this.#journal = journal;
  }

  /** For the transaction that decides on the change of a document. Gives nothing if the page had better write by itself. */
  async prepare(
    stores: JournalStores,
    { commits, ...change }: JournalChange,
    documentKey: string,
  ): Promise<PreparedChange | undefined> {
    const text = commits.get(documentKey)?.raw ?? "";
    if (text.length <= longText || this.#isBusy || this.#isMissing) return undefined;
    const pieces = recordPieces(parsedRecord(text)!);
    const withoutText = [...commits].map(
      ([key, commit]) => [key, commit?.raw === text ? { ...commit, raw: "" } : commit] as const,
    );
    const stamps = [commitStampKey(documentKey)!, syncStampKey(documentKey)].map(
      async (key) => [key, (await commitAt(stores.commits, key))?.raw] as const,
    );
    return {
      change: {
        ...change,
        commits: new Map(withoutText),
        pieceCount: pieces.length,
        stamps: new Map(await Promise.all(stamps)),
      },
      pieces,
    };
  }

  /** False when nothing was written, and the change has to be decided on once more. */
  async write({ change, pieces }: PreparedChange): Promise<boolean> {
    if (this.#isBusy) return false;
    this.#isBusy = true;
    try {
      const newPieces = [...pieces.entries()].filter(([place, piece]) => piece !== this.#pieces[place]);
      const isLong = ([, { length }]: [number, string]) => length > longPiece;
      this.#pieces = pieces;
      // Long ones go one by one, and taps come in between.
      for (const piece of newPieces.filter(isLong)) await this.#ask(new Map([piece]));
      await this.#ask(new Map(newPieces.filter((piece) => !isLong(piece))));
      return (await this.#ask(change)) === "written";
    } finally {
      this.#isBusy = false;
    }
  }

  end(): void {
    this.#thread?.terminate();
    this.#thread = undefined;
    this.#pieces = [];
  }

  /** One question at a time. */
  async #ask(question: NewPieces | LongChange): Promise<ThreadAnswer> {
    if (this.#isMissing) return "failed";
    const start = () =>
      new Promise<ThreadAnswer>((resolve) => {
        this.#hear = resolve;
        this.#thread ??= this.#start();
        // oxlint-disable-next-line unicorn/require-post-message-target-origin -- a thread has none
        this.#thread.postMessage(question);
      });
    const answer = await whileHere(start, () => this.end()).catch(() => "failed" as const);
    if (answer === "failed") {
      this.#isMissing = true;
      this.end();
    }
    return answer;
  }

  #start(): Worker {
    const thread = new Thread({ name: this.#journal });
    thread.addEventListener("message", ({ data }: MessageEvent<ThreadAnswer>) => this.#hear(data));
    thread.addEventListener("error", () => this.#hear("failed"));
    return thread;
  }
}
