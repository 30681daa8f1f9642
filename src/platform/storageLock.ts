import { anyOfSignals } from "./anyOfSignals";
import { whileHere } from "./leftPage";
import { phone } from "./phone";
import { unlessAborted } from "./waiting";

/** Ends of the queues of a phone without named locks: its app has one page, so waiting in memory is enough. */
const queues = new Map<string, Promise<unknown>>();

/**
 * Runs a task while no other task of the same name runs, in any tab. See `lockNames.ts` for the order in which locks
 * may be nested.
 */
export async function withStorageLock<T>(name: string, task: () => Promise<T>, signal?: AbortSignal): Promise<T> {
  const start = async () => {
    signal?.throwIfAborted();
    return task();
  };
  // Missing in old browsers, and on pages without a secure connection.
  const locks = navigator.locks as LockManager | undefined;
  if (locks) {
    const leaving = new AbortController();
    const options = { signal: anyOfSignals(signal, leaving.signal) };
    const enter = () => unlessAborted(start(), leaving.signal);
    return whileHere(
      () => locks.request(`tarnel:${name}`, options, enter),
      () => leaving.abort(),
    );
  }
  if (!phone()) throw new Error("当前浏览器不支持安全的多标签页写入，请使用支持 Web Locks 的浏览器。");

  const turn = (queues.get(name) ?? Promise.resolve()).then(start, start);
  queues.set(name, turn);
  try {
    return await turn;
  } finally {
    if (queues.get(name) === turn) queues.delete(name);
  }
}
