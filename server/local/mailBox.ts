import { appendFile, readFile } from "node:fs/promises";
import { plainPage } from "../plainPage";
import type { LocalService, Mail, SendMail } from "./service";

type SentMail = Mail & { at: string };

/** Keeps every mail that a backend sends in a file, and shows them in the browser. */
export function openMailBox(file: string): LocalService & { send: SendMail } {
  return {
    path: "/mail/",
    // The line break comes first, so that a line which a power cut tore takes no other with it.
    send: (mail) => appendFile(file, `\n${JSON.stringify({ ...mail, at: new Date().toISOString() })}`),
    async answer() {
      const lines = (await readFile(file, "utf8").catch(() => "")).split("\n");
      const mails = lines.flatMap(readMail).toReversed();
      return new Response(mailPage(mails), {
        headers: {
          "content-type": "text/html; charset=utf-8",
          "content-security-policy": "default-src 'none'; style-src 'unsafe-inline'; frame-ancestors 'none'",
          "cache-control": "no-store",
        },
      });
    },
  };
}

/** Nothing for an empty line, or a torn one. */
function readMail(line: string): SentMail[] {
  try {
    return [JSON.parse(line) as SentMail];
  } catch {
    return [];
  }
}

function mailPage(mails: readonly SentMail[]): string {
  const articles = mails.map(
    ({ to, subject, text, at }) => `<article>
      <h2>${escape(subject)}</h2>
      <p class="to">${escape(to)} · <time>${escape(new Date(at).toLocaleString("zh-CN"))}</time></p>
      <p class="text">${escape(text).replaceAll(/https?:\/\/[^\s<]+/g, '<a href="$&">$&</a>')}</p>
    </article>`,
  );
  return plainPage(
    "本地邮箱",
    `<h1>本地邮箱</h1>
    <p>本机服务不发送邮件，所有邮件都在这里。<br />This server sends no mail. Everything it would send is here.</p>
    ${articles.join("") || "<p>还没有邮件。</p>"}`,
    `article { padding: 16px 0; border-top: 1px solid #e2e0ed }
    .text { margin: 8px 0 0; white-space: pre-line; overflow-wrap: anywhere }
    h2 { margin: 0; font-size: 17px } .to { margin: 0; color: #545270; font-size: 13px }`,
  );
}

function escape(text: string): string {
  return text.replaceAll(/[&<>"]/g, (character) => `&#${character.codePointAt(0)};`);
}
