import { isDayKey } from "../../../domain/base/instants";
import { toolKindLabels } from "../../../domain/practice/practiceRun";
import { useTypedQuery } from "../../../ui/navigation/useTypedQuery";
import { Button } from "../../../ui/primitives/Button";
import { Columns, Page } from "../../../ui/primitives/Page";
import { PageBackLink } from "../../../ui/primitives/PageBackLink";
import { PageHeading } from "../../../ui/primitives/PageHeading";
import { SelectField } from "../../../ui/primitives/SelectField";
import { TextField } from "../../../ui/primitives/TextField";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { BeijingDays } from "../../growth/BeijingDays";
import { type ActivityKind, LocalActivityHistory } from "./LocalActivityHistory";

/** The results that a learner saved from the tools, to open again and to delete. */
export function ToolHistoryPage() {
  const translate = useInterfaceText();
  const [query, change] = useTypedQuery();
  const addressed = query.get("date");
  const day = isDayKey(addressed) ? addressed : "";
  const asked = query.get("kind") ?? "";
  const kind = Object.hasOwn(toolKindLabels, asked) ? (asked as ActivityKind) : "all";
  return (
    <Page>
      <Columns widths="320px 1fr" sticky="first" search={day + kind}>
        <>
          <PageHeading eyebrow="TOOL HISTORY" title="工具记录" back={<PageBackLink to="/records" />} />
          <div className="stack">
            <TextField
              type="date"
              label={translate("筛选工具记录日期")}
              value={day}
              onChange={(date) => change({ date })}
            />
            {day && (
              <>
                <BeijingDays now={Date.parse(day)} />
                <Button variant="text" onClick={() => change({ date: "" })}>
                  {translate("查看全部日期")}
                </Button>
              </>
            )}
            <SelectField<ActivityKind | "all">
              label={translate("筛选工具记录")}
              value={kind}
              options={[
                { value: "all", label: translate("全部工具") },
                ...Object.entries(toolKindLabels).map(([value, label]) => ({
                  value: value as ActivityKind,
                  label: translate(label),
                })),
              ]}
              onChange={(chosen) => change({ kind: chosen === "all" ? "" : chosen })}
            />
          </div>
          <p className="note">
            {translate(
              "保留最近最多 100 条完整工具记录；达到存储容量上限时优先保留新记录。旧版摘要仅供查看。记录不计入现金、课程连胜或课程完成数量。",
            )}
          </p>
        </>
        <LocalActivityHistory day={day} kind={kind} />
      </Columns>
    </Page>
  );
}
