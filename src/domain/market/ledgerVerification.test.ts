import * as fc from "fast-check";
import { describe, expect, test } from "vitest";
import { damaged } from "../base/damaged.testing";
import type { Lesson } from "../course/lesson";
import { builtInAssets, lookupCatalogInstrument } from "./builtInAssets";
import {
  createFundingLedger,
  type FundingEvent,
  type FundingLedger,
  grantLessonFunding,
  grantQuestionnaireFunding,
  reopenFundingLedger,
} from "./fundingLedger";
import { instrumentNotional, quantityStep, roundQuantity, type TradeSide } from "./instrument";
import { mergeFundingLedgers, verifyFundingLedger } from "./ledgerVerification";
import { applyPaperOrder, type PaperOrder } from "./paperOrder";
import type { PaperPosition } from "./paperPosition";

interface Account {
  ledger: FundingLedger;
  cash: number;
  positions: PaperPosition[];
  orders: PaperOrder[];
}

const start = Date.parse("2026-11-30T02:00:00Z");
const minute = 60_000;
const day = 24 * 60 * minute;

const open = (dollars = 1200): Account => ({
  ledger: createFundingLedger(dollars, [], [], [], false, start),
  cash: dollars,
  positions: [],
  orders: [],
});

const lesson = (id: string) => ({ id, title: id, paperRewardEligible: true }) as Lesson;

function withLedger(account: Account, ledger: FundingLedger): Account {
  return { ...account, ledger, cash: ledger.events.reduce((sum, event) => sum + event.amountCents, 0) / 100 };
}

/** Completes the lessons a minute after one another. */
function learn(account: Account, from: number, ...ids: string[]): Account {
  return ids.reduce(
    (current, id, i) => withLedger(current, grantLessonFunding(current.ledger, lesson(id), from + i * minute)!),
    account,
  );
}

function order(account: Account, side: TradeSide, symbol: string, quantity: number, price: number, now: number) {
  const { ledger, positions, orders } = account;
  const executed = applyPaperOrder(ledger, positions, lookupCatalogInstrument(symbol)!, quantity, price, side, now);
  return (
    executed && {
      ledger: executed.account,
      cash: executed.paperCash,
      positions: executed.positions,
      orders: [executed.order, ...orders],
    }
  );
}

const verify = ({ ledger, cash, positions, orders }: Account) =>
  verifyFundingLedger(ledger, cash, positions, orders, builtInAssets);
const merge = (other: Account, base: Account) =>
  mergeFundingLedgers(other.ledger, base.ledger, base.cash, base.positions, base.orders, builtInAssets);

/** Three lessons with their weekly grant, three more up to the daily limit, the questionnaire, and a share half sold. */
const lived = (() => {
  const learned = learn(open(), start, "a", "b", "c", "d", "e", "f");
  const asked = withLedger(learned, grantQuestionnaireFunding(learned.ledger, start + day)!);
  const bought = order(asked, "buy", "SPY", 2, 300.005, start + day)!;
  return order(bought, "sell", "SPY", 1, 290, start + 2 * day)!;
})();
const indexOf = (type: FundingEvent["type"]) => lived.ledger.events.findIndex((event) => event.type === type);

test("what was written by the rules is verified as it is, after a trip through storage too", () => {
  expect(verify(lived)).toBe(lived.ledger);
  const stored = structuredClone(lived);
  expect(verify(stored)).toBe(stored.ledger);
  const reopened = { ...open(), ledger: reopenFundingLedger(lived.ledger, start + 3 * day) };
  expect(verify(learn(reopened, start + 3 * day, "g", "h"))).toBeDefined();
});

test("a record taken over from before the ledger brings its orders and positions along", () => {
  const { cash, positions, orders } = lived;
  const ledger = createFundingLedger(cash, positions, orders, ["a"], true, start + 3 * day);
  const taken = { ledger, cash, positions, orders };
  expect(verify(taken)).toBe(ledger);
  expect(verify(order(taken, "sell", "SPY", 1, 310, start + 4 * day)!)).toBeDefined();
});

test("the grant of a lesson with a long id outlives its cycle", () => {
  const { ledger } = learn(open(), start, "a".repeat(240));
  expect(verify({ ...open(), ledger: reopenFundingLedger(ledger, start + day) })).toBeDefined();
});

describe("a ledger is refused", () => {
  const changeEvent = (index: number, change: Partial<FundingEvent>) => (account: Account) =>
    Object.assign(account.ledger.events[index]!, change);
  const changes: [string, (account: Account) => unknown][] = [
    ["when the cash is a cent off", (account) => (account.cash += 0.01)],
    ["when the cash isn't known", (account) => (account.cash = Number.NaN)],
    ["when the document holds another quantity", (account) => (account.positions[0]!.quantity = 2)],
    ["when the document holds more", (account) => account.positions.push({ ...account.positions[0]!, symbol: "QQQ" })],
    ["when the document holds a symbol twice", (account) => account.positions.push(account.positions[0]!)],
    ["when a profit was edited", (account) => (account.orders[0]!.realizedPnl! += 0.01)],
    ["when an order was repriced", (account) => (account.orders[1]!.price = 300.01)],
    ["when an order has no event", (account) => account.orders.push({ ...account.orders[0]!, id: "other" })],
    ["when an order stands there twice", (account) => account.orders.push(account.orders[0]!)],
    ["when an event has no order", (account) => account.orders.pop()],
    ["when two events share their id", changeEvent(2, { id: lived.ledger.events[1]!.id })],
    ["when an event is older than the one before", changeEvent(3, { createdAt: lived.ledger.openedAt })],
    ["when the opening is written differently", changeEvent(0, { createdAt: "2026-11-30T02:00:00Z" })],
    ["when the key belongs to another cycle", changeEvent(1, { key: "other:lesson:a" })],
    ["when a lesson was paid after the day's limit", changeEvent(7, { amountCents: 2_000 })],
    ["when a paid lesson was given nothing", changeEvent(1, { amountCents: 0 })],
    ["when the questionnaire was done before", (account) => (account.ledger.questionnaireHistorical = true)],
    ["when a lesson was done before", (account) => account.ledger.historicalLessonIds.push("a")],
    ["when the opening is missing", (account) => account.ledger.events.shift()],
  ];
  // The cash follows the events, so that each change is caught for its own sake.
  test.each(changes)("%s", (_, change) => {
    const account = structuredClone(lived);
    const before = account.ledger.events.reduce((sum, event) => sum + event.amountCents, 0);
    change(account);
    const after = account.ledger.events.reduce((sum, event) => sum + event.amountCents, 0);
    account.cash += (after - before) / 100;
    expect(verify(account)).toBeUndefined();
  });

  test("when the week was paid before its third lesson", () => {
    const account = structuredClone(lived);
    const { events } = account.ledger;
    const weekly = indexOf("weekly");
    events[weekly]!.createdAt = events[weekly - 1]!.createdAt;
    expect(verify(account)).toBeDefined();
    events.splice(weekly - 1, 2, events[weekly]!, events[weekly - 1]!);
    expect(verify(account)).toBeUndefined();
  });

  test("when an order was paid with a grant that came later", () => {
    const bought = order(learn(open(), start, "a"), "buy", "SPY", 1, 1220, start + day)!;
    expect(verify(bought)).toBeDefined();
    const { events } = bought.ledger;
    const [opening, granted, spent] = events;
    const at = granted!.createdAt;
    bought.orders[0]!.createdAt = at;
    bought.ledger.events = [opening!, { ...spent!, createdAt: at }, granted!];
    expect(verify(bought)).toBeUndefined();
  });
});

describe("merging a backup with the present ledger", () => {
  const backup = learn(open(), start, "a", "b");

  test("keeps the backup's cash and remembers what was paid since", () => {
    const merged = merge(learn(backup, start + day, "c"), backup)!;
    expect(merged.events).toEqual(backup.ledger.events);
    expect(merged.priorGrants!.map((grant) => grant.sourceId)).toEqual(["c", "2026-11-30"]);
    expect(grantLessonFunding(merged, lesson("c"), start + 2 * day)).toBeUndefined();
  });

  test("refuses two stories about one grant", () =>
    expect(merge(learn(open(), start + minute, "a"), backup)).toBeUndefined());

  test("a backup's own grants stay valid although the present ledger calls them history", () => {
    const funded = withLedger(backup, grantQuestionnaireFunding(backup.ledger, start + day)!);
    const present = open();
    present.ledger = {
      ...createFundingLedger(1200, [], [], ["a", "b", "old"], true, start + 2 * day),
      questionnaireHistorical: true,
    };
    expect(merge(present, funded)).toMatchObject({ historicalLessonIds: ["old"], questionnaireHistorical: false });
    expect(merge(present, backup)).toMatchObject({ historicalLessonIds: ["old"], questionnaireHistorical: true });
  });
});

test("damaged ledgers are refused without a throw", () =>
  fc.assert(
    fc.property(fc.oneof(damaged(lived.ledger), fc.anything()), (ledger) => {
      const { cash, positions, orders } = lived;
      expect([undefined, ledger]).toContain(verifyFundingLedger(ledger, cash, positions, orders, builtInAssets));
    }),
    { numRuns: 1_000 },
  ));

test("100,000 random orders replay to the same cents, and rounding alone makes nobody rich", () => {
  const symbols = ["SPY", "ETH", "BTC", "OPT:AAPL:2026-12-11:call:250"];
  const price = fc.integer({ min: 1, max: 50_000_000 }).map((tenThousandths) => tenThousandths / 10_000);
  const step = fc.record({
    symbol: fc.constantFrom(...symbols),
    side: fc.constantFrom<TradeSide>("buy", "sell"),
    // Millionths of twenty units when buying, of the position when selling.
    size: fc.oneof(fc.integer({ min: 1, max: 10 }), fc.integer({ min: 50_000, max: 1_000_000 })),
    newPrice: price,
  });
  const opening = 10_000_000_000;
  fc.assert(
    fc.property(
      fc.dictionary(fc.constantFrom(...symbols), price, { minKeys: 4 }),
      fc.array(step, { minLength: 600, maxLength: 600 }),
      fc.boolean(),
      (prices, steps, pricesMove) => {
        let account = open(opening);
        for (const { symbol, side, size, newPrice } of steps) {
          const instrument = lookupCatalogInstrument(symbol)!;
          const held = account.positions.find((position) => position.symbol === symbol)?.quantity;
          const part = ((side === "sell" && held) || 20) * (size / 1_000_000);
          const quantity = Math.max(quantityStep(instrument), roundQuantity(instrument, part));
          const unitPrice = pricesMove ? newPrice : prices[symbol]!;
          account = order(account, held ? side : "buy", symbol, quantity, unitPrice, start) ?? account;
        }
        expect(verify(account)).toBe(account.ledger);
        if (pricesMove) return;
        const worth = account.positions.map(({ symbol, quantity }) =>
          instrumentNotional(lookupCatalogInstrument(symbol)!, quantity, prices[symbol]!),
        );
        const gain = worth.reduce((sum, value) => sum + value, account.cash - opening);
        expect(gain).toBeLessThanOrEqual(0.005 * account.orders.length + 0.0001);
      },
    ),
    { numRuns: 200 },
  );
});
