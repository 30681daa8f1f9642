import "./RawText.css";

/** The beginning of a stored text, as it is. */
export function RawText({ children }: { children: string }) {
  return <pre className="raw-text">{children.slice(0, 1200)}</pre>;
}
