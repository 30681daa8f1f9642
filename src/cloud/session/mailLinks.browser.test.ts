import { afterEach, describe, expect, test, vi } from "vitest";
import { memoryPhone } from "../../platform/memoryPhone.testing";
import { replacePhone } from "../../platform/phone";
import { settings } from "../../platform/settings/builtSettings";
import { dedupeCodeExchange, parseAuthDeepLink } from "./appLinks";
import {
  emailLinkErrorRoute,
  hasEmailLinkErrorCode,
  learnerAuthCallbackUrl,
  learnerSignupRedirectUrl,
} from "./emailLinks";
import { takeAuthCodeFromUrl } from "./pageCode";

const testPage = location.href;
const address = () => location.pathname + location.search + location.hash;

afterEach(() => {
  history.replaceState(null, "", testPage);
  replacePhone(undefined);
});

describe("the code in the page's address", () => {
  test.each([
    ["/account?from=mail&code=abc#top", "abc", "/account?from=mail#top"],
    ["/account#/sign-in?code=abc&x=1", "abc", "/account#/sign-in?x=1"],
    ["/account?code=#a?code=abc", "abc", "/account#a"],
    ["/account?code=&b=%20#a?c", undefined, "/account?code=&b=%20#a?c"],
  ])("%s holds %s", (path, code, left) => {
    history.replaceState({ idx: 3 }, "", path);
    expect([takeAuthCodeFromUrl(), address(), history.state]).toEqual([code, left, { idx: 3 }]);
  });

  test("is removed, too, when it is none", () => {
    history.replaceState(null, "", `/account?code=${"a".repeat(4097)}`);
    expect(takeAuthCodeFromUrl).toThrow("登录链接无效，请重新发送。");
    expect(address()).toBe("/account");
  });
});

test.each<[link: string, meaning: ReturnType<typeof parseAuthDeepLink>]>([
  ["com.tarnel.learning://auth/account?code=abc", { code: "abc" }],
  [`com.tarnel.learning://auth/account?code=${"a".repeat(4097)}`, "invalid"],
  ["com.tarnel.learning://auth/account?code=abc&next=/admin", "invalid"],
  ["com.tarnel.learning://auth/account?code=abc&code=def", "invalid"],
  ["com.tarnel.learning://auth/account?code=abc#top", "invalid"],
  ["com.tarnel.learning://somebody@auth/account?code=abc", "invalid"],
  ["com.tarnel.learning://auth/account#error=access_denied", "expired"],
  ["com.tarnel.learning://auth/account?error_code=otp_expired&error_description=x", "expired"],
  ["com.tarnel.learning://auth/lesson?code=abc", undefined],
  ["https://auth/account?code=abc", undefined],
  ["com.tarnel.learning://auth/account?code=a c", undefined],
])("the phone's link %s", (link, meaning) => {
  expect(parseAuthDeepLink(link)).toEqual(meaning);
});

test("a code that a phone delivers twice is exchanged once, and 128 codes are enough", async () => {
  const exchange = vi.fn<(code: string) => Promise<string>>(async (code) => `session of ${code}`);
  const use = dedupeCodeExchange(exchange);
  expect(await Promise.all([use("a"), use("a")])).toEqual(["session of a", "session of a"]);
  expect(await use("a")).toBeUndefined();
  for (let count = 1; count < 128; count += 1) await use(`code ${count}`);
  await expect(use("one more")).rejects.toThrow("本次运行的登录链接已达上限");
  expect(exchange).toHaveBeenCalledTimes(128);
});

test("a failed link leads to the page that explains it", () => {
  expect(
    ["flow_state_expired", "pkce_code_verifier_not_found", "weak_password", undefined].map(emailLinkErrorRoute),
  ).toEqual(["/account?email-link=invalid", "/account?email-link=other-device", undefined, undefined]);
  expect(hasEmailLinkErrorCode("", "#error_code=otp_expired")).toBe(true);
  expect(hasEmailLinkErrorCode("?error=server_error", "")).toBe(false);
});

test("links in mails lead back to where they were asked for", () => {
  expect([learnerAuthCallbackUrl(), learnerSignupRedirectUrl()]).toEqual(Array(2).fill(`${location.origin}/account`));
  replacePhone(memoryPhone());
  const app = "com.tarnel.learning://auth/account";
  expect([learnerAuthCallbackUrl(), learnerSignupRedirectUrl()]).toEqual([app, app]);
  settings.signupConfirmationPageAddress = "https://app.example/account";
  expect(learnerSignupRedirectUrl()).toBe("https://app.example/account");
  settings.signupConfirmationPageAddress = "https://app.example:8443/account";
  expect(learnerSignupRedirectUrl).toThrow("注册邮箱确认回调须配置为体验站的 HTTPS 账号页面。");
});
