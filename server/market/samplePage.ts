import { lastKnownYear, latestCompletedSession } from "../../src/domain/market/tradingCalendar";
import { plainPage } from "../plainPage";

/** Tells whoever asks where the prices come from. */
export function samplePage(now: number): string {
  const session = latestCompletedSession(now);
  return plainPage(
    "合成演示数据",
    `<h1>合成演示数据，非真实行情</h1>
  <p>股票、期权和加密资产的价格都由程序编出，只供练习。代码是真的，价格不是，也说明不了真实市场会怎样走。</p>
  <p>${
    session
      ? `股票和期权现在是 ${session} 的收盘价。`
      : `现在没有股票和期权价格：交易日历从 2026 年 1 月 2 日收盘后开始，到 ${lastKnownYear} 年底结束。`
  }加密资产的对比价是 24 小时以前的价格，不是前一天的收盘价。所有价格都不能用来成交。</p>
  <div lang="en">
    <h2>Synthetic sample prices, not market data</h2>
    <p>A program invents all prices of shares, options and coins for practice. The tickers are real, the prices are not.</p>
    <p>${
      session
        ? `Shares and options stand at the close of ${session}.`
        : `There are no share and option prices now: the trading calendar begins after the close of 2 January 2026 and ends with ${lastKnownYear}.`
    } The comparison price of a coin is that of 24 hours before, not the last day's close. No price can be traded at.</p>
    <p>
      Shares and options: <a href="https://creativecommons.org/licenses/by-sa/4.0/">CC BY-SA 4.0</a>.
      Coins: <a href="https://creativecommons.org/licenses/by/4.0/">CC BY 4.0</a>.
    </p>
  </div>`,
  );
}
