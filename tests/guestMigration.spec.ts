import { expect, type Page, test } from "@playwright/test";
import { demonstrationKey } from "../server/local/demonstration";
import { guestWorkspace, workspaceStorageKeys } from "../src/domain/learner/storageKeys";
import { button } from "./controls";
import { readDevice } from "./deviceRecords";
import { dieEverywhere, installFuse } from "./fuse";
import { enterAs, sessionKey } from "./visitors";

const lessonId = "ai-trader-day1-node3";
const { state: guestKey } = workspaceStorageKeys(guestWorkspace);
const guest = {
  __writeEpoch: "guest",
  displayName: "小溪",
  profileAvatar: "plant",
  completedLessonIds: [lessonId],
  studyTimeMillisecondsByLesson: { [lessonId]: 412_000 },
};

/** Up to the last question. */
async function choose(page: Page): Promise<void> {
  await page.goto("/account/settings/import");
  await button(page, "查看本机游客记录").click();
  await page.getByRole("checkbox", { name: "如何开始使用人工智能" }).check();
  await page.getByRole("checkbox", { name: "名称与头像" }).check();
  await button(page, "核对迁入内容").click();
  await expect(button(page, "确认迁入当前账号")).toBeVisible();
}

test("what a guest has learned arrives in the account once, wherever the page dies", async ({ context, page }) => {
  await page.goto("/mail/");
  await page.evaluate(([key, text]) => localStorage.setItem(key, text), [guestKey, JSON.stringify(guest)] as const);
  const fuse = await installFuse(context);

  await dieEverywhere(9, async (steps) => {
    await enterAs(context, "learner", true);
    const dying = await context.newPage();
    await choose(dying);
    const settled = dying.getByText("迁入已核对");
    const isDead = await fuse.kill(
      dying,
      steps,
      () => button(dying, "确认迁入当前账号").click(),
      async () => {
        await expect(settled).toBeVisible();
        // Among the choices for the next import.
        await expect(dying.getByText("当前云端：小溪")).toBeVisible();
      },
    );

    const next = await context.newPage();
    await next.goto("/account/settings/import");
    const batches = next.getByText(/^游客迁入批次/);
    await expect(button(next, "查看本机游客记录")).toBeEnabled();
    if ((await batches.count()) === 0) {
      await choose(next);
      await button(next, "确认迁入当前账号").click();
    }
    await expect(next.getByText("迁入已核对 · 学习事件 1/1 已确认 · 资料已确认")).toBeVisible();
    await expect(batches).toHaveText("游客迁入批次（1）");
    await next.close();

    const device = await readDevice(context);
    const { access_token } = JSON.parse(device[sessionKey]!) as { access_token: string };
    const headers = { apikey: demonstrationKey, authorization: `Bearer ${access_token}` };
    const readRows = async (table: string) =>
      (await context.request.get(`/learner/rest/v1/${table}`, { headers })).json();
    expect(await readRows("learner_learning_heads?select=lesson_id,revision,progress")).toMatchObject([
      { lesson_id: lessonId, revision: 1, progress: { completed: true, studyMilliseconds: 412_000 } },
    ]);
    expect(await readRows("learner_profiles?select=display_name,revision")).toEqual([
      { display_name: "小溪", revision: 1 },
    ]);
    expect(device[guestKey]).toBe(JSON.stringify(guest));
    return isDead;
  });
});
