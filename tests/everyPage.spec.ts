import { expect, type Page, test } from "@playwright/test";
import { matchPath } from "react-router";
import { createServer } from "vite";
import { brokenNumbers, chineseTexts, seriousBarriers, widthsThatScrollSideways } from "./barriers";
import { resize } from "./resize";
import { enterAs } from "./visitors";

const { pages } = await addressTable();
const places: Record<string, string> = {
  ":courseId": "options-education-28",
  ":lessonId": "ai-trader-day1-node3",
  ":kind": "compound",
  ":symbol": "AAPL",
  ":section": "appearance",
  ":botId": "patient-preset",
};
type Visit = [pages: string, who: "guest" | "learner", addresses: string[]];
const accountSettings = ["notifications", "privacy", "faq", "contact", "identity", "logout", "sync", "leaderboard"];
const accountData = ["profile", "preferences", "import", "data"];
const visits: Visit[] = [
  ["of newcomers", "guest", ["/onboarding", "/account", "/account?mode=register", "/account?mode=recovery"]],
  ["of account settings", "learner", accountSettings.map((name) => `/account/settings/${name}`)],
  ["of account data", "learner", accountData.map((name) => `/account/settings/${name}`)],
  ...Object.entries(pages).map(([tab, addresses]): Visit => [`under ${tab}`, "learner", Object.keys(addresses)]),
];
const looks = [
  { theme: "light", language: "zh", currency: "USD", readingSize: "standard", width: 390 },
  // Words and amounts are longest here.
  { theme: "dark", language: "en", currency: "HKD", readingSize: "large", width: 1280 },
];

// Contrast is measured on pages that have arrived. A Chinese browser brings its own dates along, whatever language is chosen.
test.use({ contextOptions: { reducedMotion: "reduce" }, locale: "zh-CN" });

for (const { readingSize, width, ...settings } of looks)
  for (const [group, who, addresses] of visits)
    test(`everybody can use the pages ${group}, ${settings.theme} and ${readingSize}`, async ({ page, context }) => {
      test.slow();
      await enterAs(context, who, false);
      await context.addInitScript((chosen) => {
        for (const [name, value] of Object.entries(chosen)) localStorage.setItem(`strivane:device:${name}`, value);
      }, settings);
      if (addresses.includes("/portfolio")) await buyBitcoin(page);
      for (const address of addresses) {
        const path = address.replace(/:\w+/, (name) => places[name] ?? "anything");
        await resize(page, width);
        await page.goto(path);
        await expect(page.getByRole("heading", { level: 1 }).first(), path).toBeVisible();
        const isNamedAfterHeading = () => {
          const heading = document.querySelector("h1");
          return document.title === (heading?.dataset["windowTitle"] ?? `${heading?.textContent} · Strivana`);
        };
        await expect.poll(() => page.evaluate(isNamedAfterHeading), path).toBe(true);
        await page.evaluate((size) => (document.documentElement.dataset["readingSize"] = size), readingSize);
        const links = await page
          .locator("#root a[href^='/']")
          .evaluateAll((all) => all.map((link) => (link as HTMLAnchorElement).pathname));
        expect.soft(links.filter(leadsNowhere), path).toEqual([]);
        if (settings.language === "en") expect.soft(await chineseTexts(page), path).toEqual([]);
        expect.soft(await seriousBarriers(page), path).toEqual([]);
        expect.soft(await brokenNumbers(page), path).toEqual([]);
        expect.soft(await widthsThatScrollSideways(page), path).toEqual([]);
      }
    });

/** Its price is the longest there is, and who holds something has more amounts to read. */
async function buyBitcoin(page: Page): Promise<void> {
  await page.goto("/paper-order/BTC");
  await page.locator("button[type=submit]").click();
  await expect(page).toHaveURL("/portfolio");
}

function leadsNowhere(path: string): boolean {
  const known = [
    "/onboarding",
    "/licenses/:file",
    ...Object.values(pages).flatMap((addresses) => Object.keys(addresses)),
  ];
  return !known.some((address) => matchPath(address, path));
}

/** Pages bring styles, which Node.js can't read by itself. */
async function addressTable(): Promise<typeof import("../src/app/routes")> {
  const vite = await createServer({
    configFile: false,
    appType: "custom",
    server: { middlewareMode: true, ws: false, watch: null },
    optimizeDeps: { noDiscovery: true },
  });
  const table = await vite.ssrLoadModule("/src/app/routes.tsx");
  await vite.close();
  return table as typeof import("../src/app/routes");
}
