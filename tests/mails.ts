import { type APIRequestContext, expect } from "@playwright/test";

/** Who signs up in journeys. All of them share one mail box. */
export function newAddress(): string {
  return `${crypto.randomUUID()}@example.com`;
}

/** What the last mail to an address holds. */
export async function readMail(request: APIRequestContext, address: string): Promise<{ code: string; link: string }> {
  let mail = "";
  await expect(async () => {
    const page = await (await request.get("/mail/")).text();
    mail = page.split("<article>").find((article) => article.includes(address)) ?? "";
    expect(mail, `a mail to ${address}`).not.toBe("");
  }).toPass();
  const [code = ""] = /\b\d{8}\b/.exec(mail) ?? [];
  const [, link = ""] = /href="(http[^"]+)"/.exec(mail) ?? [];
  return { code, link: link.replaceAll("&#38;", "&") };
}
