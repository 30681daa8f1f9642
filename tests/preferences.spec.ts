import { expect, type Page, test } from "@playwright/test";
import { demonstrationKey } from "../server/local/demonstration";
import { button } from "./controls";
import { enterAs, sessionKey } from "./visitors";

/** Another device of the same learner has answered the study questionnaire. */
async function answerElsewhere(page: Page) {
  await page.goto("/mail/");
  const session = await page.evaluate((key) => localStorage.getItem(key)!, sessionKey);
  const answer = await page.request.post("/learner/rest/v1/rpc/save_learner_preference", {
    headers: { apikey: demonstrationKey, Authorization: `Bearer ${JSON.parse(session).access_token}` },
    data: {
      p_request_id: crypto.randomUUID(),
      p_generation: 0,
      p_kind: "entry",
      p_value: { version: 1, answers: { start: 1, skill: 2 } },
      p_expected_revision: 0,
    },
  });
  expect(answer.ok()).toBe(true);
}

test("where two devices answered differently, the learner chooses, and the other answers stay as a copy", async ({
  page,
  context,
}) => {
  await enterAs(context, "learner", true);
  await answerElsewhere(page);
  await page.goto("/account/settings/preferences");
  const copies = page.getByText(/^偏好副本 \d+ 份/);
  await button(page, "核对并采用云端学习偏好问卷").click();
  // What was shown is what counts: a question that was put away changes nothing.
  await button(page, "取消偏好核对").click();
  await expect(copies).toContainText("偏好副本 0 份");
  await button(page, "核对并保留本机学习偏好问卷").click();
  await button(page, "保留副本并提交本机偏好").click();
  await expect(page.getByText("云端：10 项旧版学习偏好回答 · 待同步 0 条")).toBeVisible();
  await expect(button(page, "核对并采用云端学习偏好问卷")).toBeHidden();
  await expect(copies).toContainText("偏好副本 1 份");
  await button(page, "清除本机偏好副本").click();
  await button(page, "确认清除偏好副本").click();
  await expect(copies).toContainText("偏好副本 0 份");
});

test("answers from before the account get into it once", async ({ page, context }) => {
  await enterAs(context, "learner", true);
  await page.goto("/account/settings/import");
  await button(page, "预览本账号旧问卷").click();
  await page.getByRole("checkbox", { name: "学习偏好问卷" }).check();
  await button(page, "核对问卷迁入内容").click();
  await button(page, "确认问卷迁入当前账号").click();
  await expect(page.getByText("学习偏好问卷：已核对")).toBeVisible();
  await button(page, "预览本账号旧问卷").click();
  await expect(page.getByText("与云端相同，已经核对，无需重复上传。")).toBeVisible();
  await expect(page.getByRole("checkbox", { name: "学习偏好问卷" })).toBeDisabled();
});
