/*
 * Drives the options analysis page in a real browser, with the app state of a test tab and
 * services whose answers each test decides. Lists are answered at once while reports wait in a
 * queue, so a test can look at the page during the wait and settle requests in an order of its
 * choosing. Every page opens with one report already saved, which the counts of saved records
 * include.
 */
import { MemoryRouter } from "react-router";
import { expect, onTestFinished, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { render } from "vitest-browser-react";
import { builtSettings, standInServices } from "../../../cloud/services/services.testing";
import { analysisReportActivity } from "../../../domain/practice/analysisReportRun";
import { chartReport } from "../../../domain/practice/chartReportRun.testing";
import { AppStateContext } from "../../../state/appState";
import { testTabs } from "../../../state/learnerTabs.testing";
import { OptionsAnalysisPage } from "../OptionsAnalysisPage";

// Vitest moves this call above the imports, so the factory has to import the settings itself. It
// yields the same object as the import at the top, which lets a test change a setting for the
// page.
vi.mock(
  "../../../platform/settings/builtSettings",
  async () => (await import("../../../cloud/services/services.testing")).builtSettings,
);

const services = standInServices();
const reports = ["AAA", "BBB"].map(chartReport);
const assets = reports.map(({ snapshot }) => snapshot.asset);

/** Answers lists at once, and reports when the test says so. */
function answerReports() {
  // Holds one resolver for each report request in the order they were sent, so waiting[1] answers
  // the second request, whatever has happened to the first.
  const waiting: ((answer: Response) => void)[] = [];
  services.answer = (request) =>
    request.method === "GET"
      ? Response.json({ assets, hasMore: false })
      : new Promise((answer) => void waiting.push(answer));
  return waiting;
}

/** `{id}` in the address stands for a report that was saved before. */
async function openPage(address: string) {
  await page.viewport(1280, 900);
  const { app } = await testTabs().openTab();
  // Saved before the page is rendered, so that an address with its id finds it on the first
  // render.
  const id = await app.value.addLocalActivity(analysisReportActivity(chartReport("OLD")));
  const screen = await render(
    <MemoryRouter initialEntries={[address.replace("{id}", id!)]}>
      <AppStateContext value={app}>
        <OptionsAnalysisPage />
      </AppStateContext>
    </MemoryRouter>,
  );
  const button = (name: string) => screen.getByRole("button", { name });
  // A function, so each call reads the records as they are then and not as they were when the page
  // opened.
  return { screen, button, saved: () => app.value.localActivities };
}

test("a failed report leaves list and search as they were, and one that was given up never shows", async () => {
  const waiting = answerReports();
  const { screen, button, saved } = await openPage("/");
  await button("选择要分析的资产").click();
  await userEvent.type(screen.getByLabelText("搜索资产"), "inc");
  await button("AAA Inc.").click();
  await expect.element(screen.getByRole("heading", { name: "正在分析AAA Inc." })).toHaveFocus();
  // Has no error body to read, so the message has to come from the status alone.
  waiting[0]!(new Response("", { status: 503 }));
  await expect.element(screen.getByRole("alert")).toHaveTextContent("分析服务尚未连接，请稍后再试。");
  await expect.element(screen.getByLabelText("搜索资产")).toHaveValue("inc");
  const searches = () =>
    services.requests.filter(({ method }) => method === "GET").map(({ url }) => new URL(url).search);
  // Looks at the last search only, since slow typing may have sent shorter queries before it.
  expect(searches().at(-1)).toBe("?q=inc&page=1");

  // This request is the second in the queue and is given up by going back. The one for BBB becomes
  // the third.
  await button("AAA Inc.").click();
  await button("返回选择").click();
  await button("选择要分析的资产").click();
  await button("BBB Inc.").click();
  // The current request is answered first and the abandoned one after it, so a late answer that
  // still counted would replace BBB with AAA.
  waiting[2]!(Response.json(reports[1]));
  waiting[1]!(Response.json(reports[0]));
  await expect.element(screen.getByRole("heading", { name: "BBB Inc. · 期权分析报告" })).toBeVisible();
  // Still just the report saved at the start: showing a report doesn't save it.
  expect(saved()).toHaveLength(1);
  // The second click must not save another copy, which the list of titles below would show.
  await button("保存报告").dblClick();
  await expect.element(button("报告已保存")).toHaveAttribute("aria-disabled", "true");
  expect(saved().map(({ title }) => title)).toEqual(["期权分析 · BBB", "期权分析 · OLD"]);
});

test("whoever chooses a picture by keyboard, or takes it out again, stays beside it", async () => {
  const { screen, button } = await openPage("/");
  // At 64 pixels a side the picture is above the minimum of 32 that the preparation asks for.
  const canvas = Object.assign(document.createElement("canvas"), { width: 64, height: 64 });
  canvas.getContext("2d");
  const picture = await new Promise<Blob>((done) => canvas.toBlob((blob) => done(blob!)));
  await userEvent.upload(
    screen.getByLabelText("上传图表截图").last(),
    new File([picture], "chart.png", { type: picture.type }),
  );
  // Passes when the focus is on the button or on an element around it. The body contains every
  // button and is where focus falls when the focused element disappears, so it has to be ruled
  // out.
  const hasFocusBeside = (name: string) => () =>
    document.activeElement?.contains(button(name).query()) && document.activeElement !== document.body;
  await expect.poll(hasFocusBeside("分析这张图表")).toBe(true);
  await button("移除图片").click();
  await expect.poll(hasFocusBeside("上传图表截图")).toBe(true);
});

test("a list that a lost connection cut short comes with the connection", async () => {
  // Fetch rejects with a TypeError when there is no connection, unlike an error status, which is
  // still a response.
  services.answer = () => Promise.reject(new TypeError("Failed to fetch"));
  const { screen, button } = await openPage("/");
  await button("选择要分析的资产").click();
  await expect.element(screen.getByRole("alert")).toHaveTextContent("暂时无法连接分析服务，请检查网络后重试。");
  answerReports();
  // The answers are already replaced here, so the event alone has to repeat the search. Nothing is
  // clicked or typed.
  window.dispatchEvent(new Event("online"));
  await expect.element(button("AAA Inc.")).toBeVisible();
  await expect.element(screen.getByRole("alert")).not.toBeInTheDocument();
});

test("a picture is sent only on request, smaller than it was, and stays for another try", async () => {
  const waiting = answerReports();
  const { screen, button } = await openPage("/");
  // Wider than the limit of 1800, so the preview has to come out smaller than the file.
  const canvas = new OffscreenCanvas(2400, 1200);
  canvas.getContext("2d")!.fillRect(0, 0, 9, 9);
  const file = new File([await canvas.convertToBlob()], "chart.png", { type: "image/png" });
  const input = screen.container.querySelector<HTMLInputElement>("input[type=file]")!;
  // Name and type claim a PNG but the content is none, so the file can't be refused by its label.
  await userEvent.upload(input, new File(["GIF"], "chart.png", { type: "image/png" }));
  await expect.element(screen.getByRole("alert")).toHaveTextContent("无法读取图片，请选择有效的图表截图。");
  await userEvent.upload(input, file);
  await expect.element(screen.getByAltText("待分析的图表截图")).toHaveProperty("naturalWidth", 1800);
  // The preview is on show by now, and still nothing has left the device.
  expect(services.requests).toEqual([]);
  await button("分析这张图表").click();
  await expect.poll(() => waiting).toHaveLength(1);
  // The upload was a PNG and goes out as a JPEG, as bare base64 without the prefix of the preview
  // address.
  expect(await services.requests[0]!.json()).toEqual({
    image: { mimeType: "image/jpeg", base64: expect.stringMatching(/^\/9j\//) },
  });
  // One of the codes for which the page offers the asset search next to the message.
  waiting[0]!(Response.json({ error: { code: "IMAGE_AMBIGUOUS" } }, { status: 422 }));
  await expect.element(screen.getByRole("alert")).toHaveTextContent("请直接搜索选择资产");
  await expect.element(button("分析这张图表")).toBeVisible();
  await button("搜索资产").click();
  await expect.element(button("AAA Inc.")).toBeVisible();
});

test("where the service reads no charts, its list is the way to a report", async () => {
  answerReports();
  builtSettings.settings.readsCharts = false;
  // The settings object is shared by the tests of this file, so it is put back even when an
  // expectation fails.
  onTestFinished(() => void (builtSettings.settings.readsCharts = true));
  const { screen, button } = await openPage("/");
  await button("选择要分析的资产").click();
  await expect.element(button("AAA Inc.")).toBeVisible();
  await button("返回选择").click();
  await expect.element(screen.getByRole("heading", { name: "选择资产进行分析" })).toBeVisible();
  expect(screen.container.querySelector("input[type=file]")).toBeNull();
});

// The rows cover a saved record, an unknown one, which falls back to the first step with a notice,
// and a mode that leads away from reports.
test.each([
  ["/?record={id}", "OLD Inc. · 期权分析报告", "报告已保存"],
  ["/?record=gone", "添加图表进行分析", "这份报告不存在或不属于当前用户，请重新分析。"],
  ["/?mode=calculator", "期权价格变化实验室", "保存实验"],
])("%s opens %s", async (address, title, text) => {
  const { screen } = await openPage(address);
  await expect.element(screen.getByRole("heading", { level: 1, name: title })).toBeVisible();
  // The match is exact because the label of the save button is also the beginning of a longer
  // message.
  await expect.element(screen.getByText(text, { exact: true })).toBeVisible();
});
