import { settings } from "../../platform/settings/builtSettings";
import { phone } from "../../platform/phone";

/** Opens the phone app. */
export const appLink = "com.tarnel.learning://auth/account";
export const invalidLinkRoute = "/account?email-link=invalid";
/** The service's own account of what went wrong with a link. */
export const linkErrorParameters = ["error", "error_code", "error_description"] as const;

const expiredLinkCodes = ["otp_expired", "flow_state_expired", "flow_state_not_found", "bad_code_verifier"];

/** Where the links in mails for a forgotten password and for a new address lead. */
export function learnerAuthCallbackUrl(): string {
  if (phone()) return appLink;
  const { protocol, hostname, origin } = location;
  if (protocol !== "https:" && !(protocol === "http:" && ["localhost", "127.0.0.1"].includes(hostname)))
    throw new Error("学习者登录回调地址未正确配置。");
  return new URL(`${settings.basePath}account`, origin).href;
}

/** Where the links in sign-up mails lead. For the phone app it may be a page, for those who read the mail elsewhere. */
export function learnerSignupRedirectUrl(): string {
  const page = settings.signupConfirmationPageAddress;
  if (!phone() || page === "") return learnerAuthCallbackUrl();
  if (!/^https:\/\/[^/?#@:]+\/account$/.test(page))
    throw new Error("注册邮箱确认回调须配置为体验站的 HTTPS 账号页面。");
  return page;
}

/** The page that explains why a link didn't work, for the reasons that learners can do something about. */
export function emailLinkErrorRoute(code: string | undefined): string | undefined {
  if (code === "pkce_code_verifier_not_found") return "/account?email-link=other-device";
  return code !== undefined && expiredLinkCodes.includes(code) ? invalidLinkRoute : undefined;
}

/** True when a mail's link has led here without success. The service says so in the query or in the fragment. */
export function hasEmailLinkErrorCode(search: string, hash: string): boolean {
  return [search, hash.replace(/^#/, "")].some((part) => {
    const query = new URLSearchParams(part);
    return expiredLinkCodes.includes(query.get("error_code") ?? "") || query.get("error") === "access_denied";
  });
}

export function isInvalidEmailLink(search: string, hash: string): boolean {
  return new URLSearchParams(search).get("email-link") === "invalid" || hasEmailLinkErrorCode(search, hash);
}
