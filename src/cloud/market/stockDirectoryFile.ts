/*
 * Downloads the published stock prices and has a worker check them, off the page's own thread. The
 * bytes go over in one message; rows come back in messages of their own, and the one with the
 * remaining fields completes the directory. A reported fault, a worker error or an abort rejects
 * instead.
 */
import type { StockDirectory, StockRow } from "../../domain/market/stockDirectory";
import { anyOfSignals } from "../../platform/anyOfSignals";
import { besidePage } from "../../platform/besidePage";
import { settings } from "../../platform/settings/builtSettings";
import { fetchPublished } from "./fetchPublished";
import type { CheckedPart, DirectoryToCheck } from "./stockDirectoryChecker";

const faults = {
  format: "股票参考价格格式异常。",
  content: "股票参考价格来源或格式校验失败。",
};

/** The thread that checks the file has to come as well, and stays away with the connection. */
const checkDeadline = 12_000;

export async function fetchStockDirectory(signal?: AbortSignal): Promise<StockDirectory> {
  const address = besidePage("/market-data/stock-quotes.json");
  const { buffer } = await fetchPublished(address, "股票日终参考价格暂不可用。", signal);
  // The twelve seconds start here, once the download is done. The caller's own signal covers both
  // steps.
  return checkDirectory(buffer, anyOfSignals(signal, AbortSignal.timeout(checkDeadline)));
}

function checkDirectory(body: ArrayBuffer, signal: AbortSignal): Promise<StockDirectory> {
  const checker = new Worker(new URL("./stockDirectoryChecker.ts", import.meta.url), { type: "module" });
  const rows: StockRow[] = [];
  return new Promise<StockDirectory>((resolve, reject) => {
    // A signal that has already aborted fires no event, so the listener below would miss it.
    // Throwing here rejects the promise, and the worker is still terminated.
    signal.throwIfAborted();
    signal.addEventListener("abort", () => reject(signal.reason), { once: true });
    checker.addEventListener("error", () => reject(new Error(faults.format)));
    checker.addEventListener("message", ({ data }: MessageEvent<CheckedPart>) => {
      if ("rows" in data) rows.push(...data.rows);
      else if ("rest" in data) resolve({ ...data.rest, rows });
      else reject(new Error(faults[data.fault]));
    });
    const work: DirectoryToCheck = { body, now: Date.now(), source: settings.stockSource };
    // The buffer is transferred, not copied, and can't be used on this side afterwards.
    checker.postMessage(work, [body]);
  }).finally(() => checker.terminate());
}
