import { MemoryRouter } from "react-router";
import { beforeEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { render } from "vitest-browser-react";
import { readSettings } from "../../platform/settings/settings";
import { EmptyLibrary } from "./CatalogMessages";
import { CourseCacheRecoveryPanel } from "./CourseCacheRecoveryPanel";
import { CourseCatalogStatusPanel } from "./CourseCatalogStatusPanel";

vi.mock("../../platform/settings/builtSettings", () => ({
  settings: readSettings({ VITE_COURSE_SERVICE_URL: "https://courses.example/", VITE_COURSE_SERVICE_KEY: "a.b.c" }),
}));

const origin = "https://courses.example";
const damaged = "{damaged";
const button = (name: string) => page.getByRole("button", { name });
const catalog = { format: "tarnel-public-catalog", version: 1, revision: 1, rows: [], totalCount: 0, nextId: null };

beforeEach(() => {
  // Another tab of the same origin stores the text, so that this one hears of it.
  const otherTab = document.body.appendChild(document.createElement("iframe")).contentWindow!;
  otherTab.localStorage.setItem(`tarnel-course-public-v2:${encodeURIComponent(origin)}`, damaged);
});

test("a learner keeps the text of damaged courses, fetches them anew, and removes the text later", async () => {
  const saved = vi.spyOn(URL, "createObjectURL");
  const savedFile = async (index: number) => JSON.parse(await (saved.mock.calls[index]![0] as Blob).text());
  vi.spyOn(window, "fetch").mockImplementation(async () => Response.json(catalog));
  await render(<CourseCacheRecoveryPanel compact />);
  // The first press gives the window the focus, after which the courses are checked again.
  await page.getByRole("heading").click();
  await expect.element(page.getByRole("alert")).toHaveTextContent("请先导出原文并重建缓存");

  const exportButton = button("导出损坏课程缓存");
  // Two presses before the page can answer.
  for (let press = 0; press < 2; press += 1)
    exportButton.element().dispatchEvent(new MouseEvent("click", { bubbles: true }));
  await expect.element(page.getByText("已生成课程缓存原文备份文件。")).toBeVisible();
  expect(saved).toHaveBeenCalledOnce();
  expect(await savedFile(0)).toEqual({
    format: "tarnel-public-course-cache-export",
    version: 1,
    origin,
    exportedAt: expect.any(String),
    raw: damaged,
  });

  await button("准备重建课程缓存").click();
  await button("备份原文并重建").click();
  await expect.element(page.getByText("课程缓存已重建，损坏原文已保留在本机备份区。")).toHaveFocus();
  await expect.element(exportButton).not.toBeInTheDocument();

  await page.getByText("课程缓存原文备份（1）").click();
  await button("导出这份缓存备份").click();
  await expect
    .poll(() => savedFile(1))
    .toMatchObject({ raw: damaged, backup: { id: expect.stringMatching(/^[0-9a-f]{64}$/) } });
  vi.spyOn(window, "confirm").mockReturnValue(true);
  await button("移除此缓存备份").click();
  await expect.element(page.getByText("这份课程缓存备份已移除。")).toHaveFocus();
  await expect.element(page.getByText("课程缓存原文备份（0）")).toBeVisible();
});

test("the shell leaves it to the page to say what is wrong with the courses", async () => {
  vi.spyOn(window, "fetch").mockRejectedValue(new TypeError());
  const shell = <CourseCatalogStatusPanel compact />;
  const { rerender } = await render(shell, { wrapper: MemoryRouter });
  await expect.element(button("重试课程更新")).toBeVisible();
  await rerender(
    <>
      {shell}
      <CourseCacheRecoveryPanel compact />
    </>,
  );
  await expect.element(button("重试课程刷新")).toBeVisible();
  expect(button("重试课程更新").query()).toBeNull();
});

test("the library leads to where damaged courses can be mended", async () => {
  const status = { phase: "error", error: "…", corruptRaw: damaged } as const;
  await render(
    <MemoryRouter>
      <EmptyLibrary isConfigured hasCourses={false} isMini={false} status={status} />
    </MemoryRouter>,
  );
  await expect.element(page.getByRole("link", { name: "修复离线课程缓存" })).toHaveAttribute("href", "/learn");
});
