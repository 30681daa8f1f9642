import { type CSSProperties, type ReactNode, type Ref, type RefObject, useEffect, useRef } from "react";
import "./Page.css";

type PageProps = {
  /** App pages are 1180 wide, lessons and questionnaires 1120, single settings 560 from the left edge. */
  width?: "app" | "lesson" | "completion" | "entry" | "setting";
  children: ReactNode;
};

/** The column that a page's blocks stand in. */
export function Page({ width = "app", children }: PageProps) {
  return <div className={`page page-${width}`}>{children}</div>;
}

type SectionProps = {
  title: ReactNode;
  /** For a section whose steps take the focus to its title. */
  titleRef?: Ref<HTMLHeadingElement>;
  right?: ReactNode;
  /** For links that lead to it. */
  id?: string;
  /** Accessible name, for sections that are found by it. */
  label?: string;
  children: ReactNode;
};

export function Section({ title, titleRef, right, id, label, children }: SectionProps) {
  return (
    <section className="section" id={id} aria-label={label}>
      <header>
        <h2 ref={titleRef} tabIndex={titleRef ? -1 : undefined}>
          {title}
        </h2>
        {right}
      </header>
      {children}
    </section>
  );
}

type ColumnsProps = {
  /** Widths on the desktop, from left to right, such as "400px 1fr". */
  widths: string;
  /** The first child stands at the right. Phones still show it first. */
  swapped?: boolean;
  /** Which child stays in view while the other scrolls. */
  sticky?: "first" | "second";
  /** What the fields of the first child look for in the second. */
  search?: unknown;
  children: [ReactNode, ReactNode];
};

/** Two columns on the desktop, one after the other on phones. */
export function Columns({ widths, swapped = false, sticky, search, children: [first, second] }: ColumnsProps) {
  const list = useRef<HTMLDivElement>(null);
  useFirstMatches(list, search);
  return (
    <div className="columns" data-swapped={swapped || undefined} style={{ "--widths": widths } as CSSProperties}>
      <div {...(sticky === "first" && stickyColumn)}>{first}</div>
      <div ref={list} {...(sticky === "second" && stickyColumn)}>
        {second}
      </div>
    </div>
  );
}

/** Goes back to the start of a list that was scrolled while its search stayed in view: the best match would stand far above. */
function useFirstMatches(list: RefObject<HTMLElement | null>, search: unknown): void {
  const shown = useRef(search);
  useEffect(() => {
    if (search === shown.current) return;
    shown.current = search;
    if (!list.current || list.current.getBoundingClientRect().top >= 0) return;
    list.current.scrollIntoView();
    // The field in use may stand at the foot of a tall column.
    document.activeElement?.scrollIntoView({ block: "nearest" });
  }, [list, search]);
}

/** Tells the styles its height: a column taller than the window comes to rest with its foot in view. */
export const stickyColumn = {
  "data-sticky": true,
  ref(column: HTMLDivElement | null) {
    const size = new ResizeObserver(() => column?.style.setProperty("--column-height", `${column.offsetHeight}px`));
    if (column) size.observe(column);
    return () => size.disconnect();
  },
};

/** Buttons that stay in reach: at the window's foot on phones, at the column's foot on the desktop. Primary first. */
export function StickyActions({ label, children }: { label?: string; children: ReactNode }) {
  return (
    <nav className="sticky-actions" aria-label={label}>
      {children}
    </nav>
  );
}
