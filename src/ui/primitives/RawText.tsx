import { hasChinese } from "../../domain/base/hasChinese";
import "./RawText.css";

const excerptLength = 1200;

/** A stored text as it is: its beginning, or the whole of it. */
export function RawText({ isWhole = false, children }: { isWhole?: boolean; children: string }) {
  return (
    // An English voice would spell it.
    <pre className="raw-text" lang={hasChinese(children) ? "zh-CN" : undefined}>
      {isWhole ? children : children.slice(0, excerptLength)}
    </pre>
  );
}
