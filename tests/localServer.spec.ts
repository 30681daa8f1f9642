import { expect, test } from "@playwright/test";

test("what the learner backend mails can be read in the local mail box", async ({ page }) => {
  await page.goto("/");
  const answers = await page.evaluate(async () => {
    const address = "https://learner.strivana.test/auth/v1/signup";
    const signUp = (email: string) => ({
      method: "POST",
      headers: { apikey: "strivana-demonstration", "content-type": "application/json" },
      body: JSON.stringify({ email, password: "correct horse battery" }),
    });
    const responses = [
      fetch(address, signUp("one@example.com")),
      fetch(new Request(address, signUp("two@example.com"))),
    ];
    return (await Promise.all(responses)).map((response) => response.status);
  });
  expect(answers).toEqual([200, 200]);

  const mailBox = page.waitForEvent("popup");
  await page.getByRole("link", { name: "本地邮箱" }).click();
  for (const address of ["one@example.com", "two@example.com"]) {
    const mail = (await mailBox).getByRole("article").filter({ hasText: address });
    await expect(mail).toContainText(/\b\d{8}\b/);
  }
});
