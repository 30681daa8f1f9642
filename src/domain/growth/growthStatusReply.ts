import { anything, integer, list, optional, record, text } from "../base/schema";

const growthStatus = record({ ownerId: text(), xp: integer(0), history: optional(list(anything)) });

/** An account's XP from before this service, and how many entries its history has. Only their number is ever shown. */
export function parseGrowthStatus(answer: unknown, ownerId: string): { xp: number; historyCount: number } {
  const status = growthStatus(answer);
  if (status?.ownerId !== ownerId) throw new Error("历史账号奖励暂不可读，请重试。");
  return { xp: status.xp, historyCount: status.history?.length ?? 0 };
}
