import type { DatasetSource } from "../../domain/market/datasetFile";
import { type StockDirectory, type StockRow, validateStockDirectory } from "../../domain/market/stockDirectory";

export interface DirectoryToCheck {
  readonly body: ArrayBuffer;
  readonly now: number;
  readonly source: DatasetSource;
}

/** A good directory comes in parts, rows first. */
export type CheckedPart =
  | { readonly rows: StockRow[] }
  | { readonly rest: Omit<StockDirectory, "rows"> }
  | { readonly fault: "format" | "content" };

const maxLength = 12_000_000;
/** Few enough for the page to take in between two frames, each with a year's quarter of prices. */
const rowsInPart = 100;

// Reading a file of 12 MB takes many frames, so it is done in a thread of its own.
self.addEventListener("message", ({ data }: MessageEvent<DirectoryToCheck>) => {
  // oxlint-disable-next-line unicorn/require-post-message-target-origin -- a worker speaks to its own page only
  for (const part of checkedParts(data)) self.postMessage(part);
});

function* checkedParts({ body, now, source }: DirectoryToCheck): Generator<CheckedPart, void> {
  const value = parse(new TextDecoder().decode(body));
  const directory = validateStockDirectory(value, now, source);
  if (!directory) {
    yield { fault: value === undefined ? "format" : "content" };
    return;
  }
  const { rows, ...rest } = directory;
  for (let i = 0; i < rows.length; i += rowsInPart) yield { rows: rows.slice(i, i + rowsInPart) };
  yield { rest };
}

function parse(text: string): unknown {
  if (text.length > maxLength) return undefined;
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}
