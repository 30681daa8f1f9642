/*
 * Asks the analysis service for a page of assets or for a report, and hands on only what passed
 * validation. Both calls go through `ask`, which finds the address, sends the request with a
 * token, and turns known faults, refusals and unreadable content into an error with a text for the
 * learner and a code. The callers then check the shape of the content. Other errors, such as the
 * caller's own abort, pass through unchanged.
 */
import { serviceBase } from "../../domain/base/addresses";
import { flag, list, optional, record, text } from "../../domain/base/schema";
import {
  type AnalysisAsset,
  type MarketAnalysisReport,
  validateMarketAnalysisReport,
  validateMarketAsset,
} from "../../domain/services/analysisReport";
import { besidePage } from "../../platform/besidePage";
import { settings } from "../../platform/settings/builtSettings";
import { jsonIfAny, refusalCode, type ServiceAnswer, ServiceError } from "../askService";
import { askWithToken } from "./askWithToken";

/** Why there is no list and no report, in the learner's words. */
export class AnalysisServiceError extends Error {
  constructor(
    message: string,
    readonly code = "SERVICE",
  ) {
    super(message);
  }
}

export type ReportRequest =
  | { readonly asset: AnalysisAsset }
  | { readonly image: { readonly mimeType: "image/jpeg"; readonly base64: string } };

export interface AssetPage {
  readonly assets: readonly AnalysisAsset[];
  readonly hasMore: boolean;
  /** What the service has to say about the list. */
  readonly warning: string;
}

/**
 * Has the order of the error's constructor parameters, so it can be spread into them. Without a
 * code, the default "SERVICE" applies.
 */
type Reason = readonly [text: string, code?: string];

/** What the service's own codes mean. They say more than the status. */
const refusals: Readonly<Record<string, string>> = {
  MARKET_UNAVAILABLE: "行情源暂时响应较慢，请稍后重试。",
  STALE_MARKET: "该标的行情日期较旧，请选择其他资产后重试。",
  TIMEOUT: "分析等待超时，请稍后重试。",
  AI_INVALID: "本次报告未通过数据核验，请重新生成。",
  IMAGE_AMBIGUOUS: "截图中的标的无法唯一匹配，请直接搜索选择资产。",
};
/**
 * Shared by three cases: no address in the settings, a 503, and a successful answer that isn't
 * JSON.
 */
const notConnected: Reason = ["分析服务尚未连接，请稍后再试。", "NOT_CONFIGURED"];
const statuses: Readonly<Record<number, Reason>> = {
  401: ["请先登录，再生成分析报告。", "AUTH_REQUIRED"],
  403: ["当前账号暂时无法使用分析服务。", "FORBIDDEN"],
  413: ["图片过大，请选择5MB以内的图片。", "IMAGE_SIZE"],
  422: ["未能确定图片中的标的，请上传包含清晰代码的单一资产图表，或直接选择资产。", "IMAGE_UNCLEAR"],
  429: ["请求较多，请稍后重试。", "LIMIT"],
  503: notConnected,
};
/**
 * Partial on purpose of the lookup in `ask`: a fault without an entry here is thrown on as the
 * ServiceError it was.
 */
const faults: Readonly<Partial<Record<ServiceError["fault"], Reason>>> = {
  network: ["暂时无法连接分析服务，请检查网络后重试。", "NETWORK"],
  timeout: ["分析等待超时，请稍后重试。", "TIMEOUT"],
  tooLarge: ["分析结果过大，请重试。"],
};

/**
 * Rows and remark pass through unchecked here and are validated afterwards. That way a bad row
 * gets its own message, and a bad remark can be dropped without failing the page.
 */
const assetPage = record({ assets: list((asset) => asset, 100), hasMore: flag, warning: optional((note) => note) });
const warning = text(0, 240);

export const hasAnalysisService = settings.analysisServiceAddress !== "";

export async function searchAnalysisAssets(query: string, page: number, signal: AbortSignal): Promise<AssetPage> {
  const search = `q=${encodeURIComponent(query.trim())}&page=${page}`;
  const found = assetPage(await ask(`/assets?${search}`, signal, 65_000));
  if (!found) throw new AnalysisServiceError("资产列表无法读取。");
  // One invalid row makes the whole result undefined, so a list is never shown with gaps.
  const assets = list(validateMarketAsset)(found.assets);
  if (!assets) throw new AnalysisServiceError("资产列表格式无效。");
  return { assets, hasMore: found.hasMore, warning: warning(found.warning) ?? "" };
}

export async function requestAnalysisReport(
  request: ReportRequest,
  signal: AbortSignal,
): Promise<MarketAnalysisReport> {
  // The deadline in milliseconds also covers the wait for a token and a possible second attempt.
  const report = validateMarketAnalysisReport(await ask("/report", signal, 95_000, request));
  if (!report) throw new AnalysisServiceError("报告缺少有效数据，请重新分析。", "INVALID_REPORT");
  // A report can be valid and still be about something else. A request with a picture names no
  // asset, so there is nothing to compare it with.
  if ("asset" in request && !isSameAsset(request.asset, report.snapshot.asset))
    throw new AnalysisServiceError("报告标的与所选资产不一致，请重试。", "INVALID_REPORT");
  return report;
}

async function ask(path: string, signal: AbortSignal, deadline: number, body?: ReportRequest): Promise<unknown> {
  // An empty address would be the page's own, which then got the picture.
  if (!hasAnalysisService) throw new AnalysisServiceError(...notConnected);
  const base = serviceBase(besidePage(settings.analysisServiceAddress), location.origin);
  if (!base) throw new AnalysisServiceError("分析服务地址配置无效。", "NOT_CONFIGURED");
  // The body decides the method: a search has none and is a GET, a report request is a POST.
  const answer = await askWithToken(base + path, {
    method: body ? "POST" : "GET",
    body,
    headers: { "Content-Type": "application/json" },
    signal,
    deadline,
    largestAnswer: 150_000,
  }).catch((error: unknown) => {
    const reason = error instanceof ServiceError && faults[error.fault];
    throw reason ? new AnalysisServiceError(...reason) : error;
  });
  // Comes before the check of the type, so that a 401 with an HTML body still asks the learner to
  // sign in instead of claiming that the service isn't connected.
  if (!answer.ok) throw new AnalysisServiceError(...refusalReason(answer, body));
  // A host without the service answers with its start page.
  if (answer.type !== "application/json") throw new AnalysisServiceError(...notConnected);
  const content = jsonIfAny(answer);
  // Undefined can't be a JSON value, so it stands for unreadable text alone. Readable content of
  // the wrong shape is left to the caller's validation.
  if (content === undefined) throw new AnalysisServiceError("分析结果格式无效，请重试。");
  return content;
}

function refusalReason(answer: ServiceAnswer, body: ReportRequest | undefined): Reason {
  const code = refusalCode(answer) ?? "";
  // Only own keys count. A plain lookup of a code like "constructor" would find what the object
  // inherits.
  if (Object.hasOwn(refusals, code)) return [refusals[code]!, code];
  // The table's text for 422 speaks of a picture, so a request with an asset needs another. For an
  // asset, 422 with "STALE_MARKET" is settled by the code above, and 422 with "?" ends here. For a
  // picture without a known code, the table answers.
  if (answer.status === 422 && body && "asset" in body)
    return ["该标的行情暂不可用或历史不足，请选择其他资产后重试。", "MARKET_UNAVAILABLE"];
  return statuses[answer.status] ?? ["本次分析未完成，请稍后重试。"];
}

function isSameAsset(one: AnalysisAsset, other: AnalysisAsset): boolean {
  // The symbol may differ in case, so "edu" fits "EDU", but the exchange has to be identical.
  return one.symbol.toLowerCase() === other.symbol.toLowerCase() && one.exchange === other.exchange;
}
