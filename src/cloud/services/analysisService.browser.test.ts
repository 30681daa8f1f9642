import { expect, test, vi } from "vitest";
import { chartReport } from "../../domain/practice/chartReportRun.testing";
import { type ReportRequest, requestAnalysisReport, searchAnalysisAssets } from "./analysisService";
import { hurryTimeouts, standInServices } from "./services.testing";

// Vitest hoists this call above the imports, so the settings are already replaced when the client
// reads its address at load. For the same reason the factory imports its module itself.
vi.mock("../../platform/settings/builtSettings", async () => (await import("./services.testing")).builtSettings);

const services = standInServices();
const report = chartReport();
const { asset } = report.snapshot;
const image: ReportRequest = { image: { mimeType: "image/jpeg", base64: "/9j/" } };
const { signal } = new AbortController();

const json = (text: string, status = 200) =>
  new Response(text, { status, headers: { "content-type": "application/json" } });
const refusal = (status: number, code?: string) => json(JSON.stringify({ error: { code } }), status);
const unreachable = () => {
  throw new TypeError("Failed to fetch");
};
/** A report with so much white space behind it. */
const reportOf = (bytes: number) => json(JSON.stringify(report).padEnd(bytes));

// White space after JSON doesn't change its content, so the first two rows differ in size alone
// and pin the limit at exactly 150,000 bytes. `padEnd` never shortens a string, so `reportOf(0)`
// is the plain report.
test.each<[string, ReportRequest, () => Response, string | typeof report]>([
  ["a report of 150,000 bytes", { asset }, () => reportOf(150_000), report],
  ["one byte more", { asset }, () => reportOf(150_001), "分析结果过大，请重试。"],
  ["nobody there", { asset }, unreachable, "暂时无法连接分析服务，请检查网络后重试。"],
  ["the page itself", { asset }, () => new Response("<html>"), "分析服务尚未连接，请稍后再试。"],
  ["half an answer", { asset }, () => json('{"version":'), "分析结果格式无效，请重试。"],
  [
    "an invented figure",
    { asset },
    () => json(JSON.stringify({ ...report, metrics: {} })),
    "报告缺少有效数据，请重新分析。",
  ],
  ["another exchange", { asset: { ...asset, exchange: "X" } }, () => reportOf(0), "报告标的与所选资产不一致，请重试。"],
  ["the same symbol in small letters", { asset: { ...asset, symbol: "edu" } }, () => reportOf(0), report],
  [
    "a code says more than its status",
    { asset },
    () => refusal(422, "STALE_MARKET"),
    "该标的行情日期较旧，请选择其他资产后重试。",
  ],
  [
    "an asset without prices",
    { asset },
    () => refusal(422, "?"),
    "该标的行情暂不可用或历史不足，请选择其他资产后重试。",
  ],
  [
    "a picture of nothing",
    image,
    () => refusal(422),
    "未能确定图片中的标的，请上传包含清晰代码的单一资产图表，或直接选择资产。",
  ],
  ["a token that stays refused", { asset }, () => refusal(401), "请先登录，再生成分析报告。"],
  ["too many requests", { asset }, () => refusal(429), "请求较多，请稍后重试。"],
  ["a broken service", { asset }, () => new Response("", { status: 500 }), "本次分析未完成，请稍后重试。"],
])("%s", async (_, request, answer, expected) => {
  services.answer = answer;
  // A rejection becomes its message, so that one comparison serves both the reports and the
  // failures.
  const outcome = await requestAnalysisReport(request, signal).catch((error: Error) => error.message);
  expect(outcome).toEqual(expected);
});

test("a token that the service refuses is renewed, once", async () => {
  const tokens = () => services.requests.map(({ headers }) => headers.get("authorization"));
  // The first token gets a 401, which makes the client distrust its session and ask again with a
  // new one. The row with a lasting 401 above shows that it gives up after that.
  services.answer = ({ headers }) => (headers.get("authorization") === "Bearer renewed" ? reportOf(0) : refusal(401));
  expect(await requestAnalysisReport({ asset }, signal)).toEqual(report);
  expect(tokens()).toEqual(["Bearer token", "Bearer renewed"]);
});

test("a service that never answers is given up", async () => {
  hurryTimeouts();
  // This promise never settles, so only the deadline can end the wait.
  services.answer = () => new Promise(() => {});
  await expect(requestAnalysisReport({ asset }, signal)).rejects.toThrow("分析等待超时，请稍后重试。");
});

test("one bad row fails the list, and a long remark is left out", async () => {
  // One character over the limit of 240. The remark is dropped, but the rows still arrive.
  const page = { assets: [asset], hasMore: true, warning: "x".repeat(241) };
  services.answer = () => json(JSON.stringify(page));
  expect(await searchAnalysisAssets(" a&b ", 2, signal)).toEqual({ ...page, warning: "" });
  // The query is trimmed and then encoded. Left as it is, the "&" would end the parameter and
  // begin another.
  expect(services.requests[0]!.url).toBe(`${location.origin}/api/analysis/assets?q=a%26b&page=2`);
  // The page is serialized anew for each answer, so this row is in the next one. Its symbol is
  // invalid, and the good row before it doesn't save the list.
  page.assets.push({ ...asset, symbol: "A B" });
  await expect(searchAnalysisAssets("", 1, signal)).rejects.toThrow("资产列表格式无效。");
});
