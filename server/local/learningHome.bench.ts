import { mkdir, mkdtemp, rm, writeFile } from "node:fs/promises";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { type Browser, type Page, chromium } from "@playwright/test";
import react from "@vitejs/plugin-react";
import { build } from "vite";
import { afterAll, beforeAll } from "vitest";
import { findChromium } from "../../scripts/chromium.mjs";
import { largeCatalogue } from "../../src/domain/course/largeCatalogue.testing";
import { enterAs } from "../../tests/visitors";
import { measure } from "../../tests/measure";
import { builtApplication, finishedApplication } from "./application";
import { demonstrationOrigins, demonstrationSettings } from "./demonstration";
import { startLocalServer } from "./localServer";

const port = 4788;
let folder: string;
let closeServer: () => Promise<void>;
let browser: Browser;
let small: Page;
let large: Page;
let bare: Page;

beforeAll(async () => {
  Object.assign(process.env, demonstrationSettings);
  folder = await mkdtemp(join(tmpdir(), "strivana-"));
  const openApplication = async () => {
    const files = join(folder, "application");
    await builtApplication(files);
    await buildBarePage(join(files, "bare"));
    return finishedApplication(files);
  };
  closeServer = await startLocalServer({ port, folder, openApplication });
  browser = await chromium.launch({ executablePath: findChromium() });
  small = await openLearner();
  large = await openLearner();
  bare = await (await newContext()).newPage();
  const cacheKey = `tarnel-course-public-v2:${encodeURIComponent(demonstrationOrigins.courses)}`;
  const catalogue = JSON.stringify(largeCatalogue(demonstrationOrigins.courses));
  await large.evaluate(([key, text]) => localStorage.setItem(key, text), [cacheKey, catalogue] as const);
}, 120_000);

afterAll(async () => {
  await browser.close();
  await closeServer();
  await rm(folder, { recursive: true, force: true });
});

measure(
  { name: "a learner's first press at home, with 250 courses", run: () => press(large, home) },
  { name: "with the published courses", run: () => press(small, home) },
  { atMost: 1.5 },
);

measure(
  { name: "a learner's first press at home", run: () => press(small, home) },
  { name: "on a bare page with the same framework", run: () => press(bare, barePage) },
  { atMost: 3 },
);

measure(
  { name: "a stranger's first answer", run: () => asStranger(questionnaire) },
  { name: "a press on a bare page with the same framework", run: () => asStranger(barePage) },
  { atMost: 2 },
);

interface Way {
  readonly address: string;
  /** What is pressed, and what shows then. */
  readonly button: string;
  readonly answer: string;
}

const home: Way = { address: "/learn", button: '[aria-label^="查看详情"]', answer: "[role=dialog]" };
const barePage: Way = { address: "/bare/index.html", button: "button", answer: "p" };
const questionnaire: Way = { address: "/", button: "[role=radio]", answer: "[aria-checked=true]" };

/** From the address to the answer, as a hand at the machine would bring it about. */
async function press(page: Page, { address, button, answer }: Way): Promise<void> {
  await page.goto(address, { waitUntil: "commit" });
  // Playwright's own looks come a tenth of a second apart.
  await page.waitForFunction((there) => document.querySelector(there), button);
  // It may still be moving in, which keeps nobody from pressing it.
  await page.click(`${button} >> nth=0`, { force: true });
  await page.waitForFunction((there) => document.querySelector(there), answer);
}

async function buildBarePage(outDir: string): Promise<void> {
  await mkdir(outDir);
  await build({
    configFile: false,
    logLevel: "error",
    plugins: [react()],
    build: { outDir, rollupOptions: { input: "tests/barePage.tsx", output: { entryFileNames: "page.js" } } },
  });
  // The local server's strip comes with every page.
  const page = `<!doctype html><title>Bare</title><script defer src="/local/page.js"></script><div id="root"></div><script type="module" src="page.js"></script>`;
  await writeFile(join(outDir, "index.html"), page);
}

async function asStranger(way: Way): Promise<void> {
  const context = await newContext();
  await press(await context.newPage(), way);
  await context.close();
}

const newContext = () => browser.newContext({ baseURL: `http://localhost:${port}` });

/** A learner who has been here before, and whose courses don't change. */
async function openLearner(): Promise<Page> {
  const context = await newContext();
  await enterAs(context, "learner", true);
  const page = await context.newPage();
  await press(page, home);
  // A route of Playwright's would also make the browser fetch every file anew.
  const browserTools = await context.newCDPSession(page);
  await browserTools.send("Network.enable");
  await browserTools.send("Network.setBlockedURLs", { urls: ["*get_published_course_catalog*"] });
  return page;
}
