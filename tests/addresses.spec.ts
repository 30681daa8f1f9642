import { expect, test } from "@playwright/test";
import { enterAs } from "./visitors";

const questionnaire = "你以前学过期权，或做过模拟练习吗？";
const savePlan = "保存你的专属学习计划";
const market = "全球市场行情";
const home = ["/learn?course=ai-trader-28", "28天 AI 交易员挑战"] as const;

/** Where an address leads, and the heading of the page that stands there. */
type Ways = [address: string, leadsTo: string, heading: string][];

const guestWays: Ways = [
  ["/market", "/market", market],
  ["/account", "/account", "登录"],
  ["/account/recovery?mode=login&x=1#top", "/account?mode=recovery&x=1#top", "找回密码"],
  ["/account?from=assessment&mode=login", "/account?from=assessment&mode=login", "登录"],
  ["/Admin/users", "/account", "登录"],
];
const learnerWays: Ways = [
  ["/", ...home],
  ["/account?from=assessment&mode=login", ...home],
  ["/account/identity?tab=a", "/account?tab=a", "我的账号"],
  ["/account#learning-sync", "/account/settings/sync", "学习同步"],
  ["/account/settings#learning-sync", "/account/settings#learning-sync", "账号设置"],
  ["/account/settings/constructor", "/account/settings", "账号设置"],
  ["/courses", "/learning", "学习路径"],
  ["/market", "/market", market],
  ["/discover/savings", "/calculators/savings", "储蓄目标计算器"],
  ["/discover/catalog", "/discover/catalog", "理解期权，从练习开始"],
  ["/discover/anything", "/discover/anything", "理解期权，从练习开始"],
  ["/profile/settings?edit=avatar", "/profile/settings?edit=avatar", "设置"],
  ["/profile/settings?edit=email", "/account/settings", "账号设置"],
  ["/administer", "/administer", "没有找到这个页面"],
];

const visitors: [who: "guest" | "learner", hasPlan: boolean, ways: Ways][] = [
  [
    "guest",
    false,
    [
      ...guestWays,
      ["/portfolio", "/onboarding", questionnaire],
      ["/account/settings/sync", "/onboarding", questionnaire],
    ],
  ],
  ["guest", true, [...guestWays, ["/portfolio", "/onboarding", savePlan], ["/onboarding", "/onboarding", savePlan]]],
  ["learner", false, [...learnerWays, ["/onboarding", "/onboarding", questionnaire]]],
  ["learner", true, [...learnerWays, ["/onboarding", ...home]]],
];

for (const [who, hasPlan, ways] of visitors)
  test(`a ${who} ${hasPlan ? "with" : "without"} a plan gets to the right pages`, async ({ page, context }) => {
    await enterAs(context, who, hasPlan);
    for (const [address, leadsTo, heading] of ways) {
      await page.goto(address);
      await expect(page.getByRole("heading", { level: 1, name: heading }), address).toBeVisible();
      await expect(page).toHaveURL(leadsTo);
    }
  });
