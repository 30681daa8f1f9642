import type { Reporter } from "@playwright/test/reporter";
import { isBeyondCalendar, lastKnownYear } from "../src/domain/market/tradingCalendar";

/** Says why journeys that trade fail, where it isn't their fault. */
export default class CalendarEnd implements Reporter {
  onEnd(): void {
    if (isBeyondCalendar())
      console.log(`
  The trading calendar ends with ${lastKnownYear}, and with it all prices of shares and options: journeys that need them fail.
  Add the next year's holidays to src/domain/market/tradingCalendar.ts.`);
  }
}
