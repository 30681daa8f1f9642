/** For React's effects and other callers without a signal: gives the function that ends what was started. */
export function stoppable(start: (signal: AbortSignal) => void): () => void {
  const running = new AbortController();
  start(running.signal);
  return () => running.abort();
}

/** What several parts of a page need runs once for all of them, from the first `stoppable` start to the last end. */
export function shared(start: (signal: AbortSignal) => void): () => () => void {
  let users = 0;
  let stop = () => {};
  return () => {
    if (users === 0) stop = stoppable(start);
    users += 1;
    return () => {
      users -= 1;
      if (users === 0) stop();
    };
  };
}
