import { useState } from "react";
import { useInterfaceText } from "../text/interfaceText";
import { Button } from "./Button";

const portion = 100;

/** The first items of a long list, and the button that shows more. */
export function usePortion<Item>(items: readonly Item[]) {
  const translate = useInterfaceText();
  const [count, setCount] = useState(portion);
  const more = count < items.length && (
    <Button variant="text" onClick={() => setCount(count + portion)}>
      {translate("显示更多（{0} / {1}）", count, items.length)}
    </Button>
  );
  return [items.slice(0, count), more] as const;
}
