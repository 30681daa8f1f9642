import { parsedAddress } from "../../domain/base/addresses";
import type { PhoneBridge } from "../../platform/phoneBridge";
import { sha256 } from "../../domain/base/sha256";
import { stoppable } from "../../platform/stoppable";
import { appLink, hasEmailLinkErrorCode } from "./emailLinks";

type AppLink = { readonly code: string } | "invalid" | "expired";

/** Hears of the mail links that open the phone app, the one that started it included. Gives the function that ends it. */
export function listenForAuthDeepLinks(
  app: PhoneBridge["app"],
  openCode: (code: string) => Promise<void>,
  fail: (isExpired: boolean) => void,
): () => void {
  return stoppable((signal) => {
    const failInTime = () => signal.aborted || fail(false);
    const open = (address: string | undefined) => {
      const link = address === undefined ? undefined : parseAuthDeepLink(address);
      if (signal.aborted || link === undefined) return;
      if (typeof link === "string") fail(link === "expired");
      else openCode(link.code).catch(failInTime);
    };
    signal.addEventListener("abort", app.linkOpened(open, failInTime));
    app.launchLink().then(open, failInTime);
  });
}

/** Links that have nothing to do with signing in give nothing. */
export function parseAuthDeepLink(address: string): AppLink | undefined {
  const url = address.length <= 8192 && !/[\0-\u0020\u007F]/.test(address) && parsedAddress(address);
  if (!url) return undefined;
  const { protocol, hostname, pathname, username, password, port, search, searchParams, hash } = url;
  if (`${protocol}//${hostname}${pathname}` !== appLink) return undefined;
  if (username || password || port) return "invalid";
  if (!searchParams.has("code") && hasEmailLinkErrorCode(search, hash)) return "expired";
  const code = searchParams.get("code") ?? "";
  const isPlain = hash === "" && searchParams.size === 1 && /^[\w.~-]{1,4096}$/.test(code);
  return isPlain ? { code } : "invalid";
}

/** A phone may deliver one link twice: as the one that started the app, and as one that was opened. */
export function dedupeCodeExchange<Result>(
  exchange: (code: string) => Promise<Result>,
): (code: string) => Promise<Result | undefined> {
  /** By digest, so that no code is kept. */
  const exchanges = new Map<string, Promise<Result> | undefined>();
  return async (code) => {
    const digest = await sha256(code);
    if (exchanges.has(digest)) return exchanges.get(digest);
    if (exchanges.size >= 128) throw new Error("本次运行的登录链接已达上限，请重新打开 App。");
    const pending = exchange(code);
    exchanges.set(digest, pending);
    try {
      return await pending;
    } finally {
      exchanges.set(digest, undefined);
    }
  };
}
