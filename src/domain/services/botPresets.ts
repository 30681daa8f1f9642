/** One of the six preferences a learner can keep for a bot. The figures are for display: nothing runs or trades by them. */
export interface BotProfile {
  readonly id: string;
  readonly name: string;
  /** Activity, risk and exposure to volatility, each from 0 to 4. */
  readonly meters: readonly [number, number, number];
  readonly color: string;
  readonly description: string;
  /** Percent. */
  readonly stop: number;
  /** Percent. */
  readonly target: number;
  readonly tags: readonly [string, string, string];
  readonly notes: readonly [string, string, string];
}

/** Saved answers name a preset by its place in this list. */
export const botProfileList: readonly BotProfile[] = [
  {
    id: "cautious-preset",
    name: "Anchor",
    meters: [0, 0, 0],
    color: "#9ad060",
    description:
      "Anchor 先想会亏多少，适合把保住本金放在第一位的人。它严守风险纪律，每笔只冒很小的险，做法前后一致；交易较少，每一笔都先看本金会不会受损。",
    stop: 2,
    target: 4,
    tags: ["少量信号", "严格止损", "小目标"],
    notes: ["信号较少，较快退出", "优先保护账户余额", "保持较小仓位"],
  },
  {
    id: "adaptive-preset",
    name: "Prisma",
    meters: [2, 1, 2],
    color: "#9a7cf0",
    description: "Prisma 看情况换节奏：行情不清楚时更挑剔，条件合适时更活跃。它适合想保留灵活性的人。",
    stop: 5,
    target: 10,
    tags: ["频繁信号", "自适应止损", "多样目标"],
    notes: ["根据市场情况切换策略", "保持活跃，避免过度交易", "策略表现可能每周变化"],
  },
  {
    id: "balanced-preset",
    name: "Meridian",
    meters: [1, 4, 1],
    color: "#6bb9d6",
    description: "Meridian 走中间的路：兼顾增长机会和风险管理，按固定的方法挑选交易，不算最谨慎，也不算最活跃。",
    stop: 4,
    target: 8,
    tags: ["稳定信号", "平衡止损", "中等目标"],
    notes: ["全天持续提供交易机会", "及时止损，追求稳步收益", "避免两端的极端设置"],
  },
  {
    id: "momentum-preset",
    name: "Gale",
    meters: [2, 2, 2],
    color: "#dc6963",
    description:
      "Gale 跟着强势行情跑，节奏很快。它先求增长，账户价值的起伏也更大，只适合受得住大起大落和频繁交易的人。",
    stop: 8,
    target: 15,
    tags: ["频繁信号", "宽幅止损", "大目标"],
    notes: ["频繁寻找入场机会，并扩大仓位", "等待行情走完再退出", "准备应对双向大幅波动"],
  },
  {
    id: "patient-preset",
    name: "Heron",
    meters: [0, 0, 1],
    color: "#8279f4",
    description: "Heron 等得住：信号更强、也符合条件，它才行动。它看重信号的质量，不看重数量。",
    stop: 4,
    target: 12,
    tags: ["少量信号", "严格止损", "耐心退出"],
    notes: ["严格筛选入场机会", "仓位较小，持有时间较长", "有时连续几天没有信号"],
  },
  {
    id: "high-activity-preset",
    name: "Tempo",
    meters: [3, 2, 3],
    color: "#eeae57",
    description:
      "Tempo 闲不住：查看市场更勤，信号可能比安静的预设多；账户的盈利和亏损也都可能随之放大。它适合想多做几笔交易的人。",
    stop: 8,
    target: 18,
    tags: ["持续信号", "宽幅止损", "大目标"],
    notes: ["提供最高的信号频率", "瞄准较大的市场波动", "六种预设中回撤可能最大"],
  },
];

/** All preset numbers in the order shown, the given one in front. */
export function botDisplayOrder(first?: number): number[] {
  const others = [1, 0, 2, 3, 4, 5].filter((preset) => preset !== first);
  return first === undefined ? others : [first, ...others];
}

/** A picture for each option of the three setup questions. */
export const botSetupImages = {
  frequency: [
    "tarnel-setup-shield-1.webp",
    "tarnel-setup-balance_scale.webp",
    "tarnel-setup-bullseye.webp",
    "tarnel-setup-rocket.webp",
  ],
  loss: [
    "tarnel-setup-scissors.webp",
    "tarnel-setup-door.webp",
    "tarnel-setup-rightwards_hand.webp",
    "tarnel-setup-mantelpiece_clock.webp",
  ],
  profit: [
    "tarnel-setup-coin.webp",
    "tarnel-setup-dollar_banknote.webp",
    "tarnel-setup-money_bag-1.webp",
    "tarnel-setup-trophy.webp",
  ],
} as const;

const setupImageFiles = new Map([
  ["tarnel-hero.webp", "illustrations/learning-hero.svg"],
  ["tarnel-quiz-trend.svg", "illustrations/topic-volatility.svg"],
  ["tarnel-cautious-preset.webp", "illustrations/topic-risk.svg"],
  ["tarnel-adaptive-preset.webp", "illustrations/topic-volatility.svg"],
  ["tarnel-balanced-preset.webp", "illustrations/topic-strategy.svg"],
  ["tarnel-momentum-preset.webp", "illustrations/topic-greeks.svg"],
  ["tarnel-patient-preset.webp", "illustrations/topic-review.svg"],
  ["tarnel-high-activity-preset.webp", "illustrations/topic-rights.svg"],
  ["tarnel-setup-shield-1.webp", "icons/shield.svg"],
  ["tarnel-setup-balance_scale.webp", "icons/shield.svg"],
  ["tarnel-setup-bullseye.webp", "icons/compass.svg"],
  ["tarnel-setup-rocket.webp", "icons/xp.svg"],
  ["tarnel-setup-scissors.webp", "icons/filter.svg"],
  ["tarnel-setup-door.webp", "icons/play.svg"],
  ["tarnel-setup-rightwards_hand.webp", "icons/check.svg"],
  ["tarnel-setup-mantelpiece_clock.webp", "icons/calendar.svg"],
  ["tarnel-setup-coin.webp", "icons/credit.svg"],
  ["tarnel-setup-dollar_banknote.webp", "icons/credit.svg"],
  ["tarnel-setup-money_bag-1.webp", "icons/portfolio.svg"],
  ["tarnel-setup-trophy.webp", "icons/rank.svg"],
]);

export function setupImagePath(imageName: string): string {
  return `/strivane/${setupImageFiles.get(imageName) ?? "illustrations/empty-records.svg"}`;
}
