import { gzipSync } from "node:zlib";
import { type Response, expect, test } from "@playwright/test";

test("what loads before the first screen stays small enough for a cheap phone", async ({ page }) => {
  const responses: Response[] = [];
  page.on("response", (response) => responses.push(response));
  await page.goto("/", { waitUntil: "networkidle" });
  await expect(page.locator("#root > *").first()).toBeVisible();

  const files = responses.filter((response) => response.request().resourceType() !== "fetch");
  const sizes = await Promise.all(
    files.map(async (file) => ({
      file: new URL(file.url()).pathname,
      "kB compressed": Math.round(gzipSync(await file.body()).length / 100) / 10,
    })),
  );
  const sum = sizes.reduce((total, size) => total + size["kB compressed"], 0);
  console.table([...sizes, { file: "all", "kB compressed": Math.round(sum) }]);
  expect(sum).toBeLessThan(350);
});
