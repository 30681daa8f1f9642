import "./BusyThreads.css";

/** Three threads that are being woven. Stands before the text that says what is under way. */
export function BusyThreads() {
  return (
    <span className="busy-threads" aria-hidden="true">
      <i />
      <i />
      <i />
    </span>
  );
}
