import { randomInt } from "node:crypto";
import type { Query } from "../../../database";
import type { Mail } from "../../service";
import { signInRefusal } from "../refusal";
import { hashToken, newToken } from "./secrets";

export interface Letter {
  email: string;
  purpose: "signup" | "recovery" | "email_change";
  /** Without one the address has no use for the letter: it isn't sent, and everything else happens alike. */
  userId: string | undefined;
  /** What the page that asked for the letter can prove when its link is opened. */
  challenge: string | null;
}

interface Sent {
  email: string;
  purpose: Letter["purpose"];
  user_id: string | null;
  code_hash: string | null;
  challenge: string | null;
  sent_at: Date;
  wrong_codes: number;
}

const lifetime = 3_600_000;
/** The page offers the next letter after a minute. Being a little quicker, the server never makes it wait again. */
const pause = 55_000;
const triesForOneCode = 5;

/** Notes a letter with a new code and link, which replace the older ones, and gives the mail to send after the commit. */
export async function writeLetter(
  query: Query,
  { email, purpose, userId, challenge }: Letter,
  linkOf: (token: string) => string,
  now: number,
): Promise<Mail[]> {
  // Two requests at once must not send two mails.
  await query("select pg_advisory_xact_lock(hashtext($1))", [email]);
  const recent = await query("select email from learner_auth.mails where email = $1 and sent_at > $2", [
    email,
    new Date(now - pause),
  ]);
  if (recent.length > 0)
    throw signInRefusal(429, "over_email_send_rate_limit", "The last mail went out less than a minute ago.");

  const code = String(randomInt(10 ** 8)).padStart(8, "0");
  const token = newToken();
  await query(
    `insert into learner_auth.mails (email, purpose, user_id, code_hash, link_hash, challenge, sent_at)
      values ($1, $2, $3, $4, $5, $6, $7)
      on conflict (email, purpose) do update set (user_id, code_hash, link_hash, challenge, sent_at, wrong_codes)
        = (excluded.user_id, excluded.code_hash, excluded.link_hash, excluded.challenge, excluded.sent_at, 0)`,
    [email, purpose, userId ?? null, hashToken(email + code), hashToken(token), challenge, new Date(now)],
  );
  return userId === undefined ? [] : [{ to: email, ...texts[purpose](code, linkOf(token)) }];
}

/** The account that a code from a letter belongs to. A refusal is returned, not thrown, so that the count of tries stays. */
export async function redeemCode(
  query: Query,
  email: string,
  purpose: Letter["purpose"],
  code: string,
  now: number,
): Promise<string | Error> {
  const [letter] = await query<Sent>("select * from learner_auth.mails where email = $1 and purpose = $2 for update", [
    email,
    purpose,
  ]);
  if (letter && letter.wrong_codes >= triesForOneCode)
    return signInRefusal(429, "over_request_rate_limit", "Too many wrong codes. Ask for a new one.");
  if (letter?.user_id && letter.code_hash === hashToken(email + code) && isFresh(letter, now)) {
    await spend(query, letter);
    return letter.user_id;
  }
  await query("update learner_auth.mails set wrong_codes = wrong_codes + 1 where email = $1 and purpose = $2", [
    email,
    purpose,
  ]);
  return signInRefusal(403, "otp_expired", "The code is wrong or has expired.");
}

export async function redeemLink(
  query: Query,
  token: string,
  now: number,
): Promise<(Sent & { user_id: string }) | undefined> {
  const [letter] = await query<Sent>("select * from learner_auth.mails where link_hash = $1 for update", [
    hashToken(token),
  ]);
  if (!letter?.user_id || !isFresh(letter, now)) return undefined;
  await spend(query, letter);
  return { ...letter, user_id: letter.user_id };
}

function isFresh(letter: Sent, now: number): boolean {
  return letter.sent_at.getTime() > now - lifetime;
}

/** The row stays: it also tells when the last mail went out. */
async function spend(query: Query, { email, purpose }: Sent): Promise<void> {
  await query("update learner_auth.mails set code_hash = null, link_hash = null where email = $1 and purpose = $2", [
    email,
    purpose,
  ]);
}

const closing = "一小时内有效。如果不是你本人操作，请忽略这封邮件。";
const inEnglish = (way: string) => `${way} It works for an hour. If this wasn't you, ignore this mail.`;

const texts: Record<Letter["purpose"], (code: string, link: string) => Omit<Mail, "to">> = {
  signup: (code, link) => ({
    subject: `${code} 是你的 Strivana 注册验证码`,
    text: `验证码：${code}\n\n请在注册页面输入。也可以在同一台设备上打开这个链接：\n${link}\n\n${closing}\n\n${inEnglish("Enter this code on the sign-up page, or open the link on the same device.")}`,
  }),
  recovery: (code, link) => ({
    subject: `${code} 是你的 Strivana 找回密码验证码`,
    text: `验证码：${code}\n\n请在找回密码的页面输入，然后设置新密码。也可以在同一台设备上打开这个链接：\n${link}\n\n${closing}\n\n${inEnglish("Enter this code where you reset your password, or open the link on the same device.")}`,
  }),
  email_change: (_, link) => ({
    subject: "确认更换 Strivana 的邮箱",
    text: `请打开这个链接，同意更换账号邮箱。新旧两个邮箱都要确认：\n${link}\n\n${closing}\n\n${inEnglish("Open the link to agree to the new address. The old and the new mailbox both have to.")}`,
  }),
};
