import type { ReactNode } from "react";
import { BackControl } from "../../ui/navigation/BackControl";
import { Button } from "../../ui/primitives/Button";
import { Details } from "../../ui/primitives/Details";
import { Alert } from "../../ui/primitives/Feedback";
import { Columns, Page } from "../../ui/primitives/Page";
import { PageHeading } from "../../ui/primitives/PageHeading";
import type { Option } from "../../ui/primitives/option";
import { SelectField } from "../../ui/primitives/SelectField";
import { TextField } from "../../ui/primitives/TextField";
import { useInterfaceText } from "../../ui/text/interfaceText";
import { useDisplayTime } from "../../ui/text/useDisplayTime";

interface LocalRecordsPageProps<Filter extends string> {
  title: string;
  back: { to: string; text: string };
  intro: readonly string[];
  /** Under the introduction. */
  ways?: ReactNode;
  rules: { title: string; texts: readonly string[]; ways?: ReactNode };
  search: { label: string; value: string; onChange: (search: string) => void };
  filter: { label: string; value: Filter; options: readonly Option<Filter>[]; onChange: (filter: Filter) => void };
  children: ReactNode;
}

/** The frame of the pages on which learners look after what waits beside their record. */
export function LocalRecordsPage<Filter extends string>({
  title,
  back,
  intro,
  ways,
  rules,
  search,
  filter,
  children,
}: LocalRecordsPageProps<Filter>) {
  const translate = useInterfaceText();
  const { zone } = useDisplayTime();
  const options = filter.options.map(({ value, label }) => ({ value, label: translate(label) }));
  return (
    <Page>
      <Columns widths="320px 1fr" sticky="first" search={search.value + filter.value}>
        <div className="stack">
          <PageHeading title={title} back={<BackControl to={back.to}>{back.text}</BackControl>} />
          {intro.map((text) => (
            <p key={text} className="note">
              {translate(text)}
            </p>
          ))}
          {ways}
          <TextField {...search} label={translate(search.label)} icon="search" type="search" />
          <SelectField {...filter} label={translate(filter.label)} options={options} />
          <Details summary={translate(rules.title)}>
            <div className="stack note">
              {rules.texts.map((text) => (
                <p key={text}>{translate(text)}</p>
              ))}
              {rules.ways}
            </div>
          </Details>
          <p className="meta">{translate("显示时区：{0}", zone)}</p>
        </div>
        <>{children}</>
      </Columns>
    </Page>
  );
}

/** Instead of such a page while the learner's record isn't known, so that nobody takes it for empty. */
export function UnknownRecordPage({
  title,
  text,
  way,
}: {
  title: string;
  text: string;
  way: { to: string; text: string };
}) {
  const translate = useInterfaceText();
  return (
    <Page width="setting">
      <PageHeading title={title} />
      <Alert>{translate(text)}</Alert>
      <Button to={way.to}>{translate(way.text)}</Button>
    </Page>
  );
}
