import { type ReactNode, type RefObject, useState } from "react";
import { Button } from "../../ui/primitives/Button";
import { useInterfaceText } from "../../ui/text/interfaceText";

const pageSize = 12;

interface RecordListProps<Item> {
  items: readonly Item[];
  /** Another search or filter begins with the first page. */
  view?: string;
  /** Says how many there are ({0}), and the page ({1}) of the pages ({2}). */
  count: string;
  /** Says it, and takes the focus when the list below has changed. */
  line: RefObject<HTMLParagraphElement | null>;
  turning: { label: string; previous: string; next: string };
  disabled: boolean;
  /** Stands between the count and the list. */
  notices?: ReactNode;
  children: (item: Item) => ReactNode;
}

/** Records, twelve a page. */
export function RecordList<Item>({
  items,
  view = "",
  count,
  line,
  turning,
  disabled,
  notices,
  children,
}: RecordListProps<Item>) {
  const translate = useInterfaceText();
  const [asked, setAsked] = useState({ view, page: 0 });
  const pages = Math.max(1, Math.ceil(items.length / pageSize));
  const page = Math.min(asked.view === view ? asked.page : 0, pages - 1);
  const turn = (text: string, to: number) => (
    <Button
      variant="quiet"
      disabled={disabled || to < 0 || to >= pages}
      onClick={() => {
        setAsked({ view, page: to });
        focusSoon(line);
      }}
    >
      {translate(text)}
    </Button>
  );
  return (
    <>
      <p className="secondary" role="status" tabIndex={-1} ref={line}>
        {translate(count, items.length, page + 1, pages)}
      </p>
      {notices}
      {items.slice(page * pageSize, (page + 1) * pageSize).map(children)}
      {pages > 1 && (
        <nav className="ends" aria-label={translate(turning.label)}>
          {turn(turning.previous, page - 1)}
          <span>
            {page + 1} / {pages}
          </span>
          {turn(turning.next, page + 1)}
        </nav>
      )}
    </>
  );
}

/** After the change that the learner made is drawn. */
export function focusSoon(line: RefObject<HTMLElement | null>): void {
  requestAnimationFrame(() => line.current?.focus());
}
