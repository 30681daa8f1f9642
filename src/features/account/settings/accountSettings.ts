/*
 * Holds the tables from which the settings list and the pages under it are built. The groups give
 * the rows in their order. A second table adds pages without a row, and both are merged into one
 * lookup by name for `accountSection`. An entry either brings its contents or points elsewhere
 * with `to`. The tables are built once, when the module loads, so the build settings they depend
 * on are read only then.
 */
import type { ComponentType } from "react";
import { entryOf } from "../../../domain/base/textMap";
import { type LearnerWorkspace } from "../../../domain/learner/storageKeys";
import { settings } from "../../../platform/settings/builtSettings";
import type { IconName } from "../../../ui/icons/Icon";
import { CloudCheckinPanel } from "../../growth/CloudCheckinPanel";
import { LeaderboardParticipationPanel } from "../../growth/LeaderboardParticipationPanel";
import { LearningSyncCard } from "../LearningSyncCard";
import { AccountDeletion } from "./AccountDeletion";
import { AccountIdentityPanel } from "./AccountIdentityPanel";
import { DataSettings } from "./DataSettings";
import { AppearanceSetting, CurrencySetting, LanguageSetting, SoundSetting } from "./DeviceSettings";
import { FrequentQuestions, SupportContact } from "./Help";
import { ImportSettings } from "./ImportSettings";
import { LegacyDeviceRecordsPanel } from "./LegacyDeviceRecordsPanel";
import { NotificationSetting } from "./NotificationSetting";
import { PreferenceSyncPanel } from "./PreferenceSyncPanel";
import { PrivacyPolicy, TermsOfUse } from "./PolicyList";
import { ProfileSettings } from "./ProfileSettings";
import { SignOutPanel } from "./SignOutPanel";

/** A page at `/account/settings/…`, named in the address as in the tables below. */
interface AccountSection {
  /**
   * Used as a key for the interface language as well as the Chinese text, so it isn't necessarily
   * what the learner reads.
   */
  readonly title: string;
  /** Missing where the page stands elsewhere. */
  readonly Content?: ComponentType<{ readonly workspace: LearnerWorkspace }>;
  /** Stands beside the contents on the desktop. Without one the learner does. */
  readonly icon?: IconName;
  /** The contents bring a panel of their own, and no page shows two. */
  readonly hasPanel?: true;
  /** Where that is. */
  readonly to?: string;
}

/** Has a row in the list of settings. */
interface AccountSetting extends AccountSection {
  /**
   * Optional on a section, required here, since a row is drawn with it.
   */
  readonly icon: IconName;
  /** What the row says, where it isn't the page's title. */
  readonly label?: string;
}

/**
 * Each key is also the page's name in the address, so renaming one breaks links to it. The order
 * here is the order of the groups and rows. Contact and growth are spread in conditionally:
 * spreading a falsy value adds no key, so a switched-off entry has neither a row nor a page.
 */
export const accountSettingsGroups: readonly {
  readonly title: string;
  readonly settings: Readonly<Record<string, AccountSetting>>;
}[] = [
  {
    title: "偏好设置",
    settings: {
      appearance: { icon: "settings", title: "外观", Content: AppearanceSetting },
      language: { icon: "book", title: "语言", Content: LanguageSetting },
      currency: { icon: "portfolio", title: "货币", Content: CurrencySetting },
      notifications: { icon: "calendar", title: "通知", Content: NotificationSetting },
      sound: { icon: "tools", title: "音效", Content: SoundSetting },
      learning: { icon: "edit", title: "学习与体验设置", to: "/settings" },
    },
  },
  {
    title: "数据与隐私",
    settings: {
      terms: { icon: "book", title: "条款与政策", Content: TermsOfUse },
      privacy: {
        icon: "shield",
        label: "隐私政策",
        title: "数据保存与隐私说明",
        Content: PrivacyPolicy,
      },
      device: {
        icon: "download",
        title: "本机数据与备份",
        to: "/help/local-data",
      },
      leaderboard: { icon: "leaderboard", title: "排行榜设置", Content: LeaderboardParticipationPanel },
    },
  },
  {
    title: "帮助",
    settings: {
      faq: { icon: "book", title: "常见问题", Content: FrequentQuestions },
      help: { icon: "shield", title: "帮助与隐私", to: "/help" },
      ...(settings.supportContact && {
        contact: { icon: "profile", title: "联系客服", Content: SupportContact },
      }),
    },
  },
  {
    title: "账户",
    settings: {
      identity: { icon: "profile", title: "我的账户", Content: AccountIdentityPanel },
      ...(settings.learnerGrowthEnabled && {
        growth: { icon: "calendar", title: "云端签到", Content: CloudCheckinPanel },
      }),
      security: { icon: "lock", title: "注销账户", Content: AccountDeletion },
      logout: { icon: "arrow", title: "退出登录", Content: SignOutPanel },
    },
  },
];

/** Other pages lead to these. The list of settings doesn't show them. */
const accountSections: Readonly<Record<string, AccountSection>> = {
  profile: { title: "个人资料", Content: ProfileSettings },
  preferences: { title: "问卷与偏好", hasPanel: true, Content: PreferenceSyncPanel },
  sync: { icon: "sync", title: "学习同步", Content: LearningSyncCard },
  import: { title: "迁入游客记录", hasPanel: true, Content: ImportSettings },
  data: { title: "数据与安全", hasPanel: true, Content: DataSettings },
  legacy: { title: "历史设备记录", Content: LegacyDeviceRecordsPanel },
};

/**
 * The groups are assigned after the other sections, and later groups after earlier ones, so a
 * repeated key would silently replace the earlier entry. No key occurs twice now, and a new one
 * has to differ from those in all the tables. The empty object is the target, which keeps
 * `accountSections` itself unchanged.
 */
const allSections: Readonly<Record<string, AccountSection>> = Object.assign(
  {},
  accountSections,
  ...accountSettingsGroups.map((group) => group.settings),
);

/**
 * Finds a page by its name, whether or not it has a row: both "logout" and "sync" are found.
 * Callers have to handle undefined for an unknown name, and an entry without `Content`, such as
 * "help", which only has `to`.
 */
export function accountSection(name: string): AccountSection | undefined {
  return entryOf(allSections, name);
}
