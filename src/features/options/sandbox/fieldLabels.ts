import type { OptionStrategy, StrategyField } from "../../../domain/options/optionStrategies";

type FieldLabels = Record<StrategyField["key"], string>;

const spread: Partial<FieldLabels> = { strike: "买入腿行权价 ($)", secondStrike: "卖出腿行权价 ($)" };

const common: FieldLabels = {
  underlyingPrice: "标的买入成本 ($)",
  strike: "Call / Put 行权价 ($)",
  premium: "买入腿支付权利金 ($/股)",
  secondStrike: "卖出 Call 行权价 ($)",
  secondPremium: "卖出腿收取权利金 ($/股)",
  thirdStrike: "买入 Put 保护腿行权价 ($)",
  thirdPremium: "买入 Put 支付权利金 ($/股)",
  fourthStrike: "买入 Call 保护腿行权价 ($)",
  fourthPremium: "买入 Call 支付权利金 ($/股)",
  expirationPrice: "到期标的价格 ($)",
};

const ownLabels: Partial<Record<OptionStrategy, Partial<FieldLabels>>> = {
  "bull-call-spread": spread,
  "bear-put-spread": spread,
  "covered-call": { strike: "卖出 Call 行权价 ($)", premium: "卖出腿收取权利金 ($/股)" },
  "cash-secured-put": { strike: "卖出 Put 行权价 ($)", premium: "卖出腿收取权利金 ($/股)" },
  "protective-put": { strike: "买入 Put 行权价 ($)" },
  collar: { strike: "买入 Put 行权价 ($)", secondPremium: "卖出 Call 收取权利金 ($/股)" },
  "long-straddle": { premium: "Call 权利金 ($/股)", secondPremium: "Put 权利金 ($/股)" },
  "long-strangle": {
    strike: "买入 Put 行权价 ($)",
    secondStrike: "买入 Call 行权价 ($)",
    secondPremium: "Call 权利金 ($/股)",
  },
  "iron-condor": {
    strike: "卖出 Put 行权价 ($)",
    premium: "卖出 Put 收取权利金 ($/股)",
    secondPremium: "卖出 Call 收取权利金 ($/股)",
  },
};

/** What the fields of a strategy are called: they say which leg is bought and which is sold. */
export function fieldLabels(strategy: OptionStrategy): FieldLabels {
  return { ...common, ...ownLabels[strategy] };
}
