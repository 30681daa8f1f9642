import { useInterfaceText } from "../text/interfaceText";
import { useShownRows } from "../navigation/useShownRows";
import { MoreButton } from "./MoreButton";

const portion = 100;

/** The first items of a long list, and the button that shows more. `list` tells one list from another in the same place. */
export function usePortion<Item>(items: readonly Item[], list?: string) {
  const translate = useInterfaceText();
  const [count, setCount] = useShownRows(portion, list);
  const more = count < items.length && (
    <MoreButton variant="text" onClick={() => setCount(count + portion)}>
      {translate("显示更多（{0} / {1}）", count, items.length)}
    </MoreButton>
  );
  return [items.slice(0, count), more] as const;
}
