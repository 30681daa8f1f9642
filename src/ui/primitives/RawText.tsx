import "./RawText.css";

const excerptLength = 1200;

/** A stored text as it is: its beginning, or the whole of it. */
export function RawText({ isWhole = false, children }: { isWhole?: boolean; children: string }) {
  return <pre className="raw-text">{isWhole ? children : children.slice(0, excerptLength)}</pre>;
}
