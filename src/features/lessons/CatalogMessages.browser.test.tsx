import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { render } from "vitest-browser-react";
import { readSettings } from "../../platform/settings/settings";
import { usePublishedCatalog } from "../../cloud/catalogue/useCourseCatalog";
import { keepFocus } from "../../ui/navigation/keepFocus";
import { CatalogLine } from "./CatalogMessages";
import { CourseCatalogStatusPanel } from "./CourseCatalogStatusPanel";

vi.mock("../../platform/settings/builtSettings", () => ({
  settings: readSettings({ VITE_COURSE_SERVICE_URL: "https://courses.example/", VITE_COURSE_SERVICE_KEY: "a.b.c" }),
}));

const catalog = { format: "tarnel-public-catalog", version: 1, revision: 1, rows: [], totalCount: 0, nextId: null };

function Library() {
  return (
    <main tabIndex={-1}>
      <CourseCatalogStatusPanel />
      <CatalogLine status={usePublishedCatalog().status} />
    </main>
  );
}

test("checking for new courses moves the page, and the focus on it, only when it takes long", async () => {
  let answers = 0;
  const ask = vi.spyOn(window, "fetch").mockImplementation(async () => {
    await new Promise((resolve) => setTimeout(resolve, 100));
    answers += 1;
    return Response.json(catalog);
  });
  keepFocus();
  await render(<Library />);
  const check = page.getByRole("button", { name: "检查课程更新" });
  await expect.element(page.getByText(/^课程已更新/)).toBeVisible();
  const answersBefore = answers;
  await check.click();
  await expect.poll(() => answers).toBeGreaterThan(answersBefore);
  await expect.element(page.getByText(/^课程已更新/)).toBeVisible();
  await expect.element(check).toHaveFocus();

  ask.mockReturnValue(new Promise(() => undefined));
  await check.click();
  await expect.element(page.getByText("正在刷新课程，先显示已缓存的发布内容。")).toBeVisible();
  await expect.element(page.getByRole("main")).toHaveFocus();
});
