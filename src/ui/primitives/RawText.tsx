import type { CSSProperties } from "react";
import { hasChinese } from "../../domain/base/hasChinese";
import "./RawText.css";

const excerptLength = 1200;
const linesInPart = 100;

/** A stored text as it is: its beginning, or the whole of it. */
export function RawText({ isWhole = false, children }: { isWhole?: boolean; children: string }) {
  return (
    // An English voice would spell it.
    <pre className="raw-text" lang={hasChinese(children) ? "zh-CN" : undefined}>
      {isWhole ? <Parts lines={children.split("\n")} /> : children.slice(0, excerptLength)}
    </pre>
  );
}

/** A year's ledger has tens of thousands of lines. Only the parts in view are laid out. */
function Parts({ lines }: { lines: readonly string[] }) {
  const starts = Array.from({ length: Math.ceil(lines.length / linesInPart) }, (_, index) => index * linesInPart);
  return starts.map((start) => {
    const part = lines.slice(start, start + linesInPart);
    return (
      <span key={start} style={{ "--lines": part.length } as CSSProperties}>
        {`${part.join("\n")}\n`}
      </span>
    );
  });
}
