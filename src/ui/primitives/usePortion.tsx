import { useState } from "react";
import { useInterfaceText } from "../text/interfaceText";
import { MoreButton } from "./MoreButton";

const portion = 100;

/** The first items of a long list, and the button that shows more. */
export function usePortion<Item>(items: readonly Item[]) {
  const translate = useInterfaceText();
  const [count, setCount] = useState(portion);
  const more = count < items.length && (
    <MoreButton variant="text" onClick={() => setCount(count + portion)}>
      {translate("显示更多（{0} / {1}）", count, items.length)}
    </MoreButton>
  );
  return [items.slice(0, count), more] as const;
}
