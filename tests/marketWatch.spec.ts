import { expect, type Page, test } from "@playwright/test";
import { enterAs } from "./visitors";

/** What the provider's frame was asked to show. */
async function chartOf(page: Page) {
  const address = new URL((await page.locator("iframe").getAttribute("src"))!);
  const { symbols, colorTheme } = JSON.parse(decodeURIComponent(address.hash.slice(1)));
  return [symbols[0][0], colorTheme, address.searchParams.get("locale")];
}

test("a guest looks at markets, also while the provider can't be reached", async ({ page, context }) => {
  await enterAs(context, "guest", true);
  await context.route("https://www.tradingview-widget.com/**", (route) => route.abort());
  await page.goto("/onboarding");
  await page.getByRole("link", { name: "先看看市场行情" }).click();
  await expect(page).toHaveURL("/market");
  expect(await chartOf(page)).toEqual(["NASDAQ:AAPL|1D", "light", "zh_CN"]);

  await page.getByText("查询其他标的").click();
  const typed = page.getByLabel("输入行情代码");
  await typed.fill("LSE:VOD");
  await typed.press("Enter");
  await expect(typed).toHaveAccessibleDescription("请输入有效的美股代码，例如 AMD 或 NYSE:DIS。");
  await page.getByLabel("美股代码交易所").selectOption("NYSE");
  await typed.fill("dis");
  await typed.press("Enter");
  const symbol = page.getByLabel("行情标的");
  await expect(symbol.getByRole("option").first()).toHaveText("NYSE:DIS");
  expect((await chartOf(page))[0]).toBe("NYSE:DIS|1D");
  await expect(page.locator("iframe")).toBeInViewport();
  // A listed symbol on another exchange is another symbol.
  await typed.fill("aapl");
  await typed.press("Enter");
  expect((await chartOf(page))[0]).toBe("NYSE:AAPL|1D");
  await symbol.selectOption("AAPL · Apple · NASDAQ");
  await expect(symbol.getByRole("option")).toHaveCount(6);
  expect((await chartOf(page))[0]).toBe("NASDAQ:AAPL|1D");

  await symbol.selectOption("MSFT · Microsoft · NASDAQ");
  await page.getByRole("button", { name: "美股 / ETF" }).click();
  expect((await chartOf(page))[0]).toBe("NASDAQ:AAPL|1D");
  await page.getByText("查询其他标的").click();
  await expect(typed).toHaveValue("");
  await expect(page.getByLabel("美股代码交易所")).toHaveValue("NYSE");

  await page.evaluate(() => {
    localStorage.setItem("strivane:device:theme", "dark");
    localStorage.setItem("strivane:device:language", "en");
    window.dispatchEvent(new Event("storage"));
  });
  await expect(page.getByRole("heading", { name: "Global markets" })).toBeVisible();
  await page.getByRole("button", { name: "Mainland China" }).click();
  expect(await chartOf(page)).toEqual(["SSE:600519|1D", "dark", "en"]);

  const provider = page.getByRole("link", { name: "view 600519 on TradingView" });
  await expect(provider).toHaveAttribute("href", "https://www.tradingview.com/symbols/SSE-600519/");
  await context.setOffline(true);
  await expect(page.locator("iframe")).toHaveCount(0);
  await expect(provider).toBeVisible();
  await page.getByRole("button", { name: "Hong Kong" }).click();
  await expect(page.getByText("Look up another symbol")).toHaveCount(0);
  await context.setOffline(false);
  expect((await chartOf(page))[0]).toBe("HSI:HSI|1D");
});
