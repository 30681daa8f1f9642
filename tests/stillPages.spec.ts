import { type Page, expect, test } from "@playwright/test";
import { resize } from "./resize";
import { enterAs } from "./visitors";

const pages = [
  "/learn",
  "/portfolio",
  "/portfolio/options",
  "/assets",
  "/asset/AAPL",
  "/asset/BTC",
  "/paper-order/AAPL",
  "/study-calendar",
  "/profile",
  "/account/settings/profile",
];

for (const width of [390, 1280])
  test(`nothing moves while a page loads on a slow line, ${width} wide`, async ({ page, context }) => {
    test.slow();
    await enterAs(context, "learner", true);
    await resize(page, width);
    await page.goto("/paper-order/AAPL");
    await page.getByRole("button", { name: "确认模拟买入" }).click();
    await expect(page.getByText("模拟买入已记录")).toBeVisible();

    const isSlow = /market-data|\/learner\/rest|\.svg$/;
    await context.route(isSlow, async (route) => {
      await new Promise((done) => setTimeout(done, 700));
      await route.continue();
    });
    await page.addInitScript(() => {
      const shifts: string[] = [];
      Object.assign(window, { shifts });
      new PerformanceObserver((list) => {
        for (const entry of list.getEntries() as (PerformanceEntry & { value: number; sources: { node?: Node }[] })[])
          // A figure may be a digit longer than the threads in its place.
          if (entry.value > 0.01) {
            const moved = entry.sources.map(({ node }) => (node instanceof Element ? node.className : node?.nodeName));
            shifts.push(`${entry.value.toFixed(3)} ${moved.join(", ")}`);
          }
      }).observe({ type: "layout-shift", buffered: true });
    });
    for (const path of pages) {
      await page.goto(path);
      await expect(page.getByRole("heading", { level: 1 }).first(), path).toBeVisible();
      await page.waitForLoadState("networkidle");
      expect.soft(await shiftsOf(page), path).toEqual([]);
    }
  });

function shiftsOf(page: Page): Promise<string[]> {
  return page.evaluate(() => (window as unknown as { shifts: string[] }).shifts);
}
