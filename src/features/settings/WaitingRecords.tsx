import { Fragment, type ReactNode, useReducer, useRef, useState } from "react";
import { holdsWords } from "../../domain/base/holdsWords";
import { Button } from "../../ui/primitives/Button";
import { Confirmation } from "../../ui/primitives/Confirmation";
import { EmptyState } from "../../ui/primitives/EmptyState";
import { Alert } from "../../ui/primitives/Feedback";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { LocalRecordsPage } from "./LocalRecordsPage";
import { RecordList, type RecordListTexts, focusSoon } from "./RecordList";
import { TaskOutcome } from "../../ui/task/TaskOutcome";
import { useTask } from "../../ui/task/useTask";

const back = { to: "/profile/settings", text: "返回设置" };
const rulesTitle = "保留与清理规则";

interface WaitingRecordsTexts {
  readonly title: string;
  readonly intro: string;
  readonly rules: readonly string[];
  readonly search: string;
  readonly filter: string;
  readonly list: RecordListTexts;
  /** Instead of the list's own count, when not all can be read. */
  readonly readCount: string;
  readonly unreadable: string;
  readonly readAgain: string;
  readonly nothing: string;
  readonly noMatch: string;
  readonly nothingNote: string;
  readonly export: string;
  readonly exported: string;
  readonly remove: string;
  readonly question: {
    readonly label: string;
    readonly title: string;
    readonly confirm: string;
    readonly cancel: string;
  };
  readonly notRemoved: string;
  readonly failure: string;
}

export interface RecordFilter<Item> {
  readonly label: string;
  readonly shows: (item: Item) => boolean;
}

interface WaitingRecordsProps<Item> {
  texts: WaitingRecordsTexts;
  items: readonly Item[];
  /** Whether local storage kept some to itself. */
  failed: boolean;
  /** The one that shows everything comes first. */
  filters: readonly RecordFilter<Item>[];
  searchText: (item: Item) => string;
  ways?: ReactNode;
  /** What to do when there is nothing. */
  nothingWay: ReactNode;
  /** What the learner should know before this one goes. */
  warnings: (item: Item) => readonly string[];
  onExport: (item: Item, signal: AbortSignal) => Promise<void>;
  /** Gives what has become of it; nothing when it is still there. */
  onRemove: (item: Item, signal: AbortSignal) => Promise<string | undefined>;
  /** Draws one, with the buttons that belong to it. */
  children: (item: Item, actions: ReactNode) => ReactNode;
}

/** What waits beside the learner's record, to be found, read, kept in a file or let go. */
export function WaitingRecords<Item extends { readonly key: string }>({
  texts,
  items,
  failed,
  filters,
  ...page
}: WaitingRecordsProps<Item>) {
  const translate = useInterfaceText();
  const [search, setSearch] = useState("");
  const [filter, setFilter] = useState("0");
  const [chosen, setChosen] = useState<Item>();
  const task = useTask(texts.failure);
  const line = useRef<HTMLParagraphElement>(null);
  const [, listAgain] = useReducer((count: number) => count + 1, 0);

  const matching = items.filter(
    (item) => filters[Number(filter)]!.shows(item) && holdsWords(page.searchText(item), search),
  );
  const isFiltered = search.trim() !== "" || filter !== "0";

  const save = (item: Item) =>
    task.run(async (signal) => {
      await page.onExport(item, signal);
      return texts.exported;
    });
  const remove = (item: Item) =>
    task.run(async (signal) => {
      const outcome = await page.onRemove(item, signal);
      setChosen(undefined);
      focusSoon(line);
      if (outcome === undefined) throw new Error(texts.notRemoved);
      return outcome;
    });
  const choose = (item: Item) => {
    task.forget();
    setChosen(item);
  };

  const question = chosen && (
    <Confirmation
      label={translate(texts.question.label)}
      confirm={translate(texts.question.confirm)}
      cancel={translate(texts.question.cancel)}
      busy={task.busy}
      onConfirm={() => void remove(chosen)}
      onCancel={() => setChosen(undefined)}
    >
      <h2>{translate(texts.question.title)}</h2>
      {page.warnings(chosen).map((text) => (
        <p key={text}>{text}</p>
      ))}
    </Confirmation>
  );
  const actionsFor = (item: Item) => (
    <div className="row">
      <Button variant="quiet" disabled={task.busy} onClick={() => void save(item)}>
        {translate(texts.export)}
      </Button>
      <Button variant="quiet" disabled={task.busy} onClick={() => choose(item)}>
        {translate(texts.remove)}
      </Button>
    </div>
  );

  return (
    <LocalRecordsPage
      title={texts.title}
      back={back}
      intro={[texts.intro]}
      ways={page.ways}
      rules={{ title: rulesTitle, texts: texts.rules }}
      search={{ label: texts.search, value: search, onChange: setSearch }}
      filter={{
        label: texts.filter,
        value: filter,
        options: filters.map(({ label }, index) => ({ value: String(index), label })),
        onChange: setFilter,
      }}
    >
      {failed && (
        <Alert>
          {translate(texts.unreadable)}
          <Button variant="text" onClick={listAgain}>
            {translate(texts.readAgain)}
          </Button>
        </Alert>
      )}
      <RecordList
        items={matching}
        view={`${filter} ${search.trim()}`}
        line={line}
        texts={failed ? { ...texts.list, count: texts.readCount } : texts.list}
        disabled={task.busy}
        notices={
          <>
            <TaskOutcome task={task} />
            {chosen && !matching.some(({ key }) => key === chosen.key) && question}
            {matching.length === 0 && !failed && (
              <EmptyState icon="calendar" title={translate(isFiltered ? texts.noMatch : texts.nothing)}>
                <p>{translate(texts.nothingNote)}</p>
                {page.nothingWay}
              </EmptyState>
            )}
          </>
        }
      >
        {(item) => (
          <Fragment key={item.key}>
            {page.children(item, actionsFor(item))}
            {chosen?.key === item.key && question}
          </Fragment>
        )}
      </RecordList>
    </LocalRecordsPage>
  );
}
