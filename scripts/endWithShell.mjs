/** npm hands a signal to its shell alone, whose end would leave this process behind. From here on it hears of it, too. */
export function endWithShell() {
  const shell = process.ppid;
  if (process.env.npm_lifecycle_event)
    setInterval(() => process.ppid !== shell && process.emit("SIGTERM"), 500).unref();
}
