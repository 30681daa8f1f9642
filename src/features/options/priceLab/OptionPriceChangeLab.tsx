import { type ReactNode, useState } from "react";
import { useSearchParams } from "react-router";
import { priceLabActivity, savedPriceLab } from "../../../domain/practice/priceLabRun";
import { useAppStateOnce } from "../../../state/appState";
import { Details } from "../../../ui/primitives/Details";
import { DetailsOnDemand } from "../../../ui/primitives/DetailsOnDemand";
import { Alert } from "../../../ui/primitives/Feedback";
import { Page } from "../../../ui/primitives/Page";
import { PageBackLink } from "../../../ui/primitives/PageBackLink";
import { PageHeading } from "../../../ui/primitives/PageHeading";
import { StagePage } from "../../../ui/primitives/StagePage";
import { TextArea } from "../../../ui/primitives/TextArea";
import { useInterfaceText } from "../../../ui/text/interfaceText";
import { ContractFields, ConditionFields } from "./PriceLabFields";
import { PriceLabNotes } from "./PriceLabNotes";
import { PriceLabPosition } from "./PriceLabPosition";
import { PriceLabStage } from "./PriceLabStage";
import { SavedScenarios } from "../SavedScenarios";
import { SavedLabResult } from "./SavedLabResult";
import { SaveExperiment } from "../SaveExperiment";
import { usePriceLab } from "./usePriceLab";

type OptionPriceChangeLabProps = {
  /** The record that the address names is gone, because the learner has deleted it here. */
  onRecordDeleted?: () => void;
};

/** What a contract is worth before and after its conditions change: the price falls, stays and rises at once. */
export function OptionPriceChangeLab({ onRecordDeleted }: OptionPriceChangeLabProps) {
  const readOnce = useAppStateOnce();
  const [query] = useSearchParams();
  const record = query.get("record");
  // Later saves may push it out of the list, and it stays open.
  const [opened, setOpened] = useState(() => savedPriceLab(readOnce().localActivities, record));
  const forget = (id: string) => {
    if (id !== record) return;
    setOpened(undefined);
    onRecordDeleted?.();
  };
  // Made here, the long list isn't drawn again with every letter that is typed.
  const saved = <SavedScenarios of="experiments" onDelete={forget} />;
  return <Experiment opened={opened} isMissing={record !== null && !opened} saved={saved} />;
}

type ExperimentProps = {
  opened: ReturnType<typeof savedPriceLab>;
  /** The address names a record that isn't there. */
  isMissing: boolean;
  saved: ReactNode;
};

function Experiment({ opened, isMissing, saved }: ExperimentProps) {
  const translate = useInterfaceText();
  const lab = usePriceLab(opened?.input);
  const { input, result, change } = lab;
  return (
    <Page>
      <StagePage
        head={
          <>
            <PageHeading title="期权价格变化实验室" back={<PageBackLink to="/tools" />} />
            {isMissing && <Alert>{translate("这份实验记录不存在或不属于当前用户。")}</Alert>}
          </>
        }
        stage={<PriceLabStage lab={lab} />}
      >
        <ContractFields lab={lab} />
        <ConditionFields lab={lab} />
        <div>
          <DetailsOnDemand summary={translate("更多参数与盈亏")}>
            <PriceLabPosition lab={lab} />
          </DetailsOnDemand>
          <Details summary={translate("笔记")}>
            <div className="stack">
              <TextArea
                label={translate("我的记录")}
                maxLength={1200}
                value={input.thesis}
                onChange={(thesis) => change({ thesis })}
              />
              <TextArea
                label={translate("观察重点")}
                maxLength={1200}
                value={input.riskBoundary}
                onChange={(riskBoundary) => change({ riskBoundary })}
              />
            </div>
          </Details>
          <Details summary={translate("模型与数据说明")}>
            <PriceLabNotes input={input} isOpened={opened !== undefined} />
          </Details>
          {opened?.result && (
            <Details summary={translate("保存时的结果")}>
              <SavedLabResult result={opened.result} />
            </Details>
          )}
        </div>
        <SaveExperiment
          signature={JSON.stringify(input)}
          disabled={!result}
          make={() => priceLabActivity(input, result!.analysis, opened?.contentVersion)}
          opened={opened?.id}
          texts={{
            save: translate("保存实验"),
            saving: translate("正在保存…"),
            saved: translate("实验已保存"),
            view: translate("查看已保存记录"),
            done: translate("实验已保存。"),
            failed: translate("未能保存，请保留当前页面后重试。"),
          }}
        />
        {saved}
      </StagePage>
    </Page>
  );
}
