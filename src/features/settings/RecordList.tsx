import { type ReactNode, type RefObject, useState } from "react";
import { Button } from "../../ui/primitives/Button";
import { useInterfaceText } from "../../ui/text/interfaceText";

const pageSize = 12;

export interface RecordListTexts {
  /** How many there are ({0}), and the page ({1}) of the pages ({2}). */
  readonly count: string;
  readonly label: string;
  readonly previous: string;
  readonly next: string;
}

interface RecordListProps<Item> {
  items: readonly Item[];
  /** Another search or filter begins with the first page. */
  view?: string;
  /** Says how many there are, and takes the focus when the list has changed. */
  line: RefObject<HTMLParagraphElement | null>;
  texts: RecordListTexts;
  disabled: boolean;
  /** Stands between the count and the list. */
  notices?: ReactNode;
  children: (item: Item) => ReactNode;
}

/** Records, twelve a page. */
export function RecordList<Item>({
  items,
  view = "",
  line,
  texts,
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
        {translate(texts.count, items.length, page + 1, pages)}
      </p>
      {notices}
      {items.slice(page * pageSize, (page + 1) * pageSize).map(children)}
      {pages > 1 && (
        <nav className="ends" aria-label={translate(texts.label)}>
          {turn(texts.previous, page - 1)}
          <span>
            {page + 1} / {pages}
          </span>
          {turn(texts.next, page + 1)}
        </nav>
      )}
    </>
  );
}

/** After the change that the learner made is drawn. */
export function focusSoon(line: RefObject<HTMLElement | null>): void {
  requestAnimationFrame(() => line.current?.focus());
}
