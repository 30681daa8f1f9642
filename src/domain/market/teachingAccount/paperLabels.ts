/*
 * Holds the Chinese labels for request kinds, order states and ledger kinds; the `Record` types
 * make the compiler refuse a table that lacks a key, so a new kind needs its label here.
 */
import type { PaperRequestKind } from "./paperIntent";
import type { ServerPaperLedgerEntry, ServerPaperOrder } from "./serverPaperReply";

export const paperRequestLabels: Readonly<Record<PaperRequestKind, string>> = {
  open: "独立开户",
  preview: "订单预览",
  confirm: "确认订单",
  cancel: "取消预览",
  scenario: "切换教学情景",
  "correction-preview": "冲正预览",
  "correction-confirm": "冲正确认",
  review: "复盘保存",
};

export const paperOrderLabels: Readonly<Record<ServerPaperOrder["state"], string>> = {
  preview: "待确认预览",
  filled: "模拟已成交",
  expired: "预览已过期",
  rejected: "账户变化，需重做预览",
  canceled: "预览已取消",
};

export const paperLedgerLabels: Readonly<Record<ServerPaperLedgerEntry["kind"], string>> = {
  opening: "初始教学金",
  grant: "经核验教学赠款",
  trade: "模拟成交",
  fee: "教学费用",
};
