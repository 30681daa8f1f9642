/** Calls back each frame with the seconds since the frame before, until the callback returns false. Returns what ends it early. */
export function animateFrames(step: (seconds: number) => boolean): () => void {
  let before: number | undefined;
  let frame = requestAnimationFrame(function next(now) {
    const seconds = before === undefined ? 1 / 60 : (now - before) / 1000;
    before = now;
    if (step(seconds)) frame = requestAnimationFrame(next);
  });
  return () => cancelAnimationFrame(frame);
}
