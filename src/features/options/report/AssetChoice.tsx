/*
 * Shows the search field and the list of assets, and hands typing, choosing and going back to the
 * page through callbacks. The query, the matches and the busy flag come from the search hook and
 * none is kept here, so the list is unchanged when the page leaves this step and returns. Matches
 * already known stay visible while more are loading, and the message for an empty list waits until
 * a search has ended without a failure.
 */
import type { ReactNode, Ref } from "react";
import type { AnalysisAsset } from "../../../domain/services/analysisReport";
import { useSpokenMatches } from "../../../ui/feedback/useSpokenMatches";
import { Button } from "../../../ui/primitives/Button";
import { EmptyState } from "../../../ui/primitives/EmptyState";
import { ListRow } from "../../../ui/primitives/ListRow";
import { MoreButton } from "../../../ui/primitives/MoreButton";
import { PageBackLink } from "../../../ui/primitives/PageBackLink";
import { PageHeading } from "../../../ui/primitives/PageHeading";
import { Status } from "../../../ui/primitives/Status";
import { TextField } from "../../../ui/primitives/TextField";
import { useComposedText } from "../../../ui/text/composedText";
import { factSeparator, useInterfaceText } from "../../../ui/text/interfaceText";
import type { useAssetSearch } from "./useAssetSearch";
import "./AssetChoice.css";

type AssetChoiceProps = {
  titleRef: Ref<HTMLHeadingElement>;
  /**
   * Already holds the message of a failure, which is why the list itself only needs to know that
   * there was one.
   */
  notices: ReactNode;
  /** Whether one of the notices is about the list. */
  hasFailed: boolean;
  /**
   * Taken from the hook, so a change to what it returns is checked here by the compiler.
   */
  search: ReturnType<typeof useAssetSearch>;
  onType: (query: string) => void;
  onChoose: (asset: AnalysisAsset) => void;
  onBack: () => void;
};

/** The assets that the service can report on. */
export function AssetChoice({ titleRef, notices, hasFailed, search, onType, onChoose, onBack }: AssetChoiceProps) {
  const translate = useInterfaceText();
  const compose = useComposedText();
  const { query, assets, hasMore, warning, busy } = search;
  // The first argument is false while a search runs or after a failure, so the count of an
  // unfinished or broken list isn't passed on as the result for the query.
  useSpokenMatches(!busy && !hasFailed && query, assets.length, hasMore);
  return (
    <div className="asset-choice">
      <PageHeading title="选择要分析的资产" titleRef={titleRef} back={<PageBackLink to="/tools" />} />
      <div className="asset-search">
        <TextField
          label={translate("搜索资产")}
          type="search"
          icon="search"
          placeholder={translate("搜索代码或名称")}
          maxLength={100}
          value={query}
          onChange={onType}
        />
        <Button variant="text" onClick={onBack}>
          {translate("返回选择")}
        </Button>
      </div>
      <div>
        {notices}
        {warning && <p className="note">{compose(warning)}</p>}
        <ul aria-label={translate("可分析资产列表")}>
          {assets.map((asset) => (
            <ListRow
              key={`${asset.symbol} ${asset.exchange}`}
              avatar={asset.symbol[0]}
              title={compose(asset.name)}
              detail={detailOf(asset)}
              onClick={() => onChoose(asset)}
            />
          ))}
        </ul>
        {busy && <Status busy>{translate("正在获取资产…")}</Status>}
        {!busy && !hasFailed && assets.length === 0 && (
          <EmptyState icon="search" title={translate("未找到匹配的资产，请换个代码或名称。")} />
        )}
        {hasMore && (
          <MoreButton busy={busy} onClick={search.loadMore}>
            {translate("加载更多资产")}
          </MoreButton>
        )}
      </div>
    </div>
  );
}

/** Many assets go by their symbol alone. */
function detailOf({ symbol, name, exchange }: AnalysisAsset): string {
  // A symbol equal to the name would only repeat the title, so it turns into false and is filtered
  // out, as is an empty exchange. With symbol AAA, name "AAA Inc." and exchange X both parts are
  // joined; with the name AAA only X remains.
  return [symbol !== name && symbol, exchange].filter(Boolean).join(factSeparator);
}
