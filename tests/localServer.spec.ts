import { expect, test } from "@playwright/test";
import { newAddress } from "./mails";

test("what the learner backend mails can be read in the local mail box", async ({ page }) => {
  const addresses = [newAddress(), newAddress()] as const;
  await page.goto("/");
  const answers = await page.evaluate(async ([one, two]) => {
    const address = "https://learner.strivana.test/auth/v1/signup";
    const signUp = (email: string) => ({
      method: "POST",
      headers: { apikey: "strivana-demonstration", "content-type": "application/json" },
      body: JSON.stringify({ email, password: "correct horse battery" }),
    });
    const responses = [fetch(address, signUp(one)), fetch(new Request(address, signUp(two)))];
    return (await Promise.all(responses)).map((response) => response.status);
  }, addresses);
  expect(answers).toEqual([200, 200]);

  const mailBox = page.waitForEvent("popup");
  await page.getByRole("link", { name: "本地邮箱" }).click();
  for (const address of addresses) {
    const mail = (await mailBox).getByRole("article").filter({ hasText: address });
    await expect(mail).toContainText(/\b\d{8}\b/);
  }
});
