/*
 * Checks a stored practice account by trading its orders again from a fixed opening balance. A
 * value must first fit a schema built for the given time and source, then its ids must agree, and
 * then its cycles are replayed, where a throw means refusal. The replay walks the orders once,
 * carrying cash, realized result and open positions, and finally values what is still held at the
 * bids of the cycle's own snapshot. The record holds no totals to trust or compare: cash, cost and
 * results are derived anew from the orders.
 */
import { timeText } from "../base/instants";
import { type Clean, conforms, finite, flag, integer, list, oneOf, record, text, where } from "../base/schema";
import type { DatasetSource } from "./datasetFile";
import { isPriced, type OptionsEodSnapshot, validateOptionsEodSnapshot } from "./optionsFeed";
import { clockTolerance } from "./quoteEvidence";

/**
 * An account of its own that earlier versions kept for practising options on past prices. It is shown and checked, never
 * written.
 */
export type LegacyOptionReplay = Clean<ReturnType<typeof replayRecord>>;
export type LegacyOptionCycle = LegacyOptionReplay["cycles"][number];

/** What a cycle comes to, in integer cents. */
export interface LegacyCycleReplay {
  readonly cashCents: number;
  readonly positions: readonly LegacyPosition[];
  readonly marketCents: number;
  readonly equityCents: number;
  readonly unrealizedCents: number;
  readonly realizedCents: number;
}

interface LegacyPosition {
  readonly contract: LegacyContract;
  readonly quantity: number;
  readonly costCents: number;
}
type LegacyContract = OptionsEodSnapshot["symbols"][number]["rows"][number] & {
  readonly symbol: string;
  readonly key: string;
};

/**
 * 1,200 dollars. The replay of a cycle starts from this amount, so another value would change
 * which stored purchases are still affordable.
 */
const openingCents = 120_000;

const order = record({
  id: text(1, 100),
  contractKey: text(),
  side: oneOf("buy", "sell"),
  quantity: integer(1, 10_000),
  price: finite(0),
  recordedAt: timeText,
});

function replayRecord(now: number, source: DatasetSource) {
  const timelyOrder = where(order, ({ recordedAt }) => Date.parse(recordedAt) <= now + clockTolerance);
  const cycle = record({
    id: text(),
    source: (value) => validateOptionsEodSnapshot(value, now, source) ?? undefined,
    multiplierAccepted: flag,
    orders: list(timelyOrder),
  });
  return record({ version: oneOf(1), activeId: text(), cycles: list(cycle, 3, 1) });
}

/** The value itself when all of it adds up. */
export function validateLegacyOptionReplay(
  value: unknown,
  now: number,
  source: DatasetSource,
): LegacyOptionReplay | null {
  if (!conforms(replayRecord(now, source), value)) return null;
  // A duplicate id makes the set smaller than the list, which is how it is noticed.
  const ids = new Set(value.cycles.map(({ id }) => id));
  if (ids.size < value.cycles.length || !ids.has(value.activeId)) return null;
  try {
    // The totals are dropped here. What counts is whether the replay throws.
    for (const cycle of value.cycles) replayLegacyOptionCycle(cycle);
    return value;
  } catch {
    return null;
  }
}

/** Trades the orders again, oldest first. Throws at the first that can't have happened. */
export function replayLegacyOptionCycle({
  id,
  source,
  multiplierAccepted,
  orders,
}: LegacyOptionCycle): LegacyCycleReplay {
  // The id repeats the day and commit of the snapshot. As ids are distinct within an account, two
  // of its cycles can't rest on the same day and commit.
  if (!multiplierAccepted || id !== `${source.asOf}:${source.sourceCommit}` || orders.length > 500)
    throw new Error("历史期权账户格式异常，原记录保持。");
  const contracts = contractsOf(source);
  const positions = new Map<string, LegacyPosition>();
  const knownIds = new Set<string>();
  let cashCents = openingCents;
  let realizedCents = 0;
  // Lets the first order pass the time check below whatever its time is.
  let lastTime = Number.NEGATIVE_INFINITY;

  for (const { id: orderId, contractKey, side, quantity, price, recordedAt } of orders) {
    const contract = contracts.get(contractKey);
    const time = Date.parse(recordedAt);
    // The price has to equal the snapshot's ask or bid exactly, without tolerance. Orders may
    // share a time but not go back in it, so the stored sequence matters.
    const isSound =
      contract &&
      isPriced(contract) &&
      price === (side === "buy" ? contract.ask : contract.bid) &&
      !knownIds.has(orderId) &&
      time >= lastTime;
    if (!isSound) throw new Error("历史期权订单校验失败，原记录保持。");
    knownIds.add(orderId);
    lastTime = time;

    const amountCents = premiumCents(quantity, price);
    const held = positions.get(contractKey) ?? { contract, quantity: 0, costCents: 0 };
    if (side === "buy") {
      // A purchase that rounds to nothing is refused, whereas a sale at a bid of zero goes through
      // and books its cost as a loss.
      if (amountCents === 0 || amountCents > cashCents) throw new Error("模拟现金不足。");
      positions.set(contractKey, {
        contract,
        quantity: held.quantity + quantity,
        costCents: held.costCents + amountCents,
      });
      cashCents -= amountCents;
    } else {
      if (quantity > held.quantity) throw new Error("可卖模拟持仓不足，不能卖空。");
      const left = held.quantity - quantity;
      // The last sale takes whatever cost remains, so rounding leaves no stray cent. Three
      // contracts that cost 1,000 cents, sold singly, release 333, then 334 (half of 667,
      // rounded), then 333.
      const soldCents = left === 0 ? held.costCents : Math.round((held.costCents * quantity) / held.quantity);
      if (left === 0) positions.delete(contractKey);
      else positions.set(contractKey, { contract, quantity: left, costCents: held.costCents - soldCents });
      cashCents += amountCents;
      realizedCents += amountCents - soldCents;
    }
  }
  // Equity equals the opening cash plus the realized and unrealized results, since cost moves
  // between them without loss.
  return { cashCents, realizedCents, ...valued([...positions.values()], cashCents) };
}

function valued(positions: readonly LegacyPosition[], cashCents: number) {
  // Held contracts count at what selling them would bring. The replay admits no contract without a
  // bid, so the zero merely satisfies the type.
  const marketCents = positions.reduce(
    (sum, { contract, quantity }) => sum + premiumCents(quantity, contract.bid ?? 0),
    0,
  );
  const costCents = positions.reduce((sum, position) => sum + position.costCents, 0);
  return {
    positions,
    marketCents,
    equityCents: cashCents + marketCents,
    unrealizedCents: marketCents - costCents,
  };
}

function contractsOf({ symbols }: OptionsEodSnapshot): Map<string, LegacyContract> {
  // Keys look like "AAPL:2026-12-11:call:250". The snapshot's schema refuses repeated contracts,
  // so no entry replaces another in the map.
  const contracts = symbols.flatMap(({ symbol, rows }) =>
    rows.map((row) => ({ ...row, symbol, key: [symbol, row.expiry, row.side, row.strike].join(":") })),
  );
  return new Map(contracts.map((contract) => [contract.key, contract]));
}

/** Rounded as it was when the orders were placed, or old accounts wouldn't add up. */
function premiumCents(quantity: number, price: number): number {
  // Two contracts at 1.25 make 2 × 1.25 × 100 = 250 dollars, or 25,000 cents.
  return Math.round((quantity * price * 100 + Number.EPSILON) * 100);
}
