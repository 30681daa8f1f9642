interface PresetTip {
  /** What the preference doesn't protect from. */
  readonly risk: string;
  /** A practice that shows it, and where. */
  readonly exercise: string;
  readonly route: string;
}

/** By the preset's id. */
export const presetTeachingTips: Readonly<Record<string, PresetTip>> = {
  "cautious-preset": {
    risk: "保守偏好仍可能亏损；止损是假设阈值，跳空不会保证按该价退出。",
    exercise: "用联合压力比较价格冲击与预设止损概念。",
    route: "/tool/options-sandbox?tab=stress",
  },
  "adaptive-preset": {
    risk: "灵活偏好不等于能识别市场状态；改变规则可能过拟合。",
    exercise: "固定同一输入，比较三种教育规则的成交与基准。",
    route: "/tool/simulator",
  },
  "balanced-preset": {
    risk: "均衡是偏好描述，不能保证分散损失或正收益。",
    exercise: "保持价格不变，比较费用和滑点对期末估值的影响。",
    route: "/tool/simulator",
  },
  "momentum-preset": {
    risk: "动量偏好可能面对反转、追高与较大回撤。",
    exercise: "用先涨后跌序列核对信号、下一期成交与回撤。",
    route: "/tool/simulator",
  },
  "patient-preset": {
    risk: "较少信号可能错过行情，也不能保证信号可靠。",
    exercise: "核对形态证据与失效条件，保留无符合形态的反例。",
    route: "/tool/patterns",
  },
  "high-activity-preset": {
    risk: "较高活动可能增加周转、费用和损失，并非更高收益。",
    exercise: "对同一频繁反转序列增加 bps，比较逐笔成本。",
    route: "/tool/simulator",
  },
};
