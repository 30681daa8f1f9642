import { roundToCents, toCents } from "../base/cents";
import { type DayKey, dayNumber, shanghaiDayNumber, shanghaiWeekKey } from "../base/instants";
import { conforms } from "../base/schema";
import {
  allGrants,
  type FundingEvent,
  type FundingLedger,
  fundingLedger,
  fundingRules,
  lessonGrantCents,
  sourceOf,
} from "./fundingLedger";
import { type Instrument, instrumentNotional, isValidQuantity, lookupInstrument } from "./instrument";
import type { PaperOrder } from "./paperOrder";
import { type PaperPosition, type Trade, trade } from "./paperPosition";
import { evidenceForOrder } from "./quoteEvidence";

/**
 * Gives the ledger itself when replaying its events, by the rules that they were written by, leads to exactly this cash
 * and these positions, and nothing otherwise. It runs at every read of the learner's record, so an event costs the same
 * however long the ledger is.
 */
export function verifyFundingLedger(
  ledger: unknown,
  cash: number,
  positions: readonly PaperPosition[],
  orders: readonly PaperOrder[],
  instruments: readonly Instrument[],
): FundingLedger | undefined {
  if (!conforms(fundingLedger, ledger) || !isInOrder(ledger) || !grantsFollowRules(ledger)) return undefined;
  const holdings = holdingsOf(ledger.openingPositions, instruments);
  const expected = holdingsOf(positions, instruments);
  if (!holdings || !expected) return undefined;
  const balanceCents = replayOrders(ledger, holdings, orders, instruments);
  const sound = balanceCents !== undefined && balanceCents === toCents(cash) && areSameHoldings(holdings, expected);
  return sound ? ledger : undefined;
}

/**
 * Adds the grants that another copy of the ledger paid, so that nothing is paid twice, and verifies the result. Nothing
 * when the two copies tell different stories about one grant.
 */
export function mergeFundingLedgers(
  other: FundingLedger,
  base: FundingLedger,
  cash: number,
  positions: readonly PaperPosition[],
  orders: readonly PaperOrder[],
  instruments: readonly Instrument[],
): FundingLedger | undefined {
  const known = new Map(allGrants(base).map((grant) => [sourceOf(grant), grant]));
  const otherGrants = allGrants(other);
  const conflicting = otherGrants.some((grant) => {
    const ours = known.get(sourceOf(grant));
    return ours && (ours.createdAt !== grant.createdAt || ours.amountCents !== grant.amountCents);
  });
  if (conflicting) return undefined;

  // What this cycle paid for can't have been done before the ledger existed, whatever the other copy says.
  const booked = new Set(base.events.map(sourceOf));
  const merged: FundingLedger = {
    ...base,
    priorGrants: [...(base.priorGrants ?? []), ...otherGrants.filter((grant) => !known.has(sourceOf(grant)))],
    historicalLessonIds: [
      ...new Set([
        ...base.historicalLessonIds,
        ...other.historicalLessonIds.filter((sourceId) => !booked.has(sourceOf({ type: "lesson", sourceId }))),
      ]),
    ],
    questionnaireHistorical:
      base.questionnaireHistorical ||
      (other.questionnaireHistorical && !booked.has(sourceOf({ type: "questionnaire", sourceId: "first" }))),
  };
  return verifyFundingLedger(merged, cash, positions, orders, instruments);
}

function isInOrder({ cycleId, openedAt, events }: FundingLedger): boolean {
  let latest = Date.parse(openedAt);
  return events.every((event, index) => {
    const time = Date.parse(event.createdAt);
    const follows = time >= latest && event.key === `${cycleId}:${sourceOf(event)}`;
    latest = time;
    if (index > 0) return follows && event.type !== "opening";
    return follows && event.type === "opening" && event.sourceId === "opening" && event.createdAt === openedAt;
  });
}

/** Grants of earlier cycles count for the limits of a day and a week, which they themselves were checked for in their time. */
function grantsFollowRules(ledger: FundingLedger): boolean {
  const priorCount = ledger.priorGrants?.length ?? 0;
  const historicalLessonIds = new Set(ledger.historicalLessonIds);
  const lessonsByDay = new Map<number, number>();
  const paidLessonsByDay = new Map<number, number>();

  return allGrants(ledger).every(({ type, sourceId, amountCents, createdAt }, index) => {
    const isPrior = index < priorCount;
    const time = Date.parse(createdAt);
    if (type === "questionnaire") {
      const isFirst = sourceId === "first" && (isPrior || !ledger.questionnaireHistorical);
      return isFirst && amountCents === fundingRules.questionnaireCents;
    }
    if (type === "weekly") {
      const isEarned = isPrior || countInWeek(lessonsByDay, sourceId) >= fundingRules.lessonsPerWeek;
      return isEarned && sourceId === shanghaiWeekKey(time) && amountCents === fundingRules.weeklyCents;
    }
    const day = shanghaiDayNumber(time);
    const paidLessons = paidLessonsByDay.get(day) ?? 0;
    lessonsByDay.set(day, (lessonsByDay.get(day) ?? 0) + 1);
    if (amountCents > 0) paidLessonsByDay.set(day, paidLessons + 1);
    if (isPrior) return type === "lesson" && (amountCents === 0 || amountCents === fundingRules.lessonCents);
    return amountCents === lessonGrantCents(paidLessons) && !historicalLessonIds.has(sourceId);
  });
}

function countInWeek(countsByDay: ReadonlyMap<number, number>, week: DayKey): number {
  const monday = dayNumber(week);
  return [0, 1, 2, 3, 4, 5, 6].reduce((sum, day) => sum + (countsByDay.get(monday + day) ?? 0), 0);
}

/** Executes the cycle's orders again, which leaves `holdings` as they made them, and gives the final cash in cents. */
function replayOrders(
  ledger: FundingLedger,
  holdings: Map<string, PaperPosition>,
  orders: readonly PaperOrder[],
  instruments: readonly Instrument[],
): number | undefined {
  const openingOrderIds = new Set(ledger.openingOrderIds);
  const cycleOrders = orders.filter((order) => !openingOrderIds.has(order.id));
  const ordersById = new Map(cycleOrders.map((order) => [order.id, order]));
  let replayed = 0;
  let balanceCents = 0;
  for (const event of ledger.events) {
    if (event.type === "buy" || event.type === "sell") {
      const order = ordersById.get(event.sourceId);
      const executed = order && replayOrder(order, event, balanceCents, holdings.get(order.symbol), instruments);
      if (!executed) return undefined;
      if (executed.position) holdings.set(order.symbol, executed.position);
      else holdings.delete(order.symbol);
      replayed += 1;
    }
    balanceCents += event.amountCents;
    if (!Number.isSafeInteger(balanceCents) || balanceCents < 0) return undefined;
  }
  return replayed === cycleOrders.length ? balanceCents : undefined;
}

function replayOrder(
  order: PaperOrder,
  event: FundingEvent,
  cashCents: number,
  held: PaperPosition | undefined,
  instruments: readonly Instrument[],
): Trade | undefined {
  const { side, symbol, quantity, price, createdAt, quoteEvidence } = order;
  const instrument = lookupInstrument(symbol, instruments);
  if (!instrument || !side || side !== event.type || createdAt !== event.createdAt) return undefined;
  if (quoteEvidence && !evidenceForOrder(quoteEvidence, Date.parse(createdAt))) return undefined;
  const executed = trade(cashCents, held, instrument, quantity, price, side);
  const agrees = executed?.cashChangeCents === event.amountCents && executed.realizedPnl === order.realizedPnl;
  return agrees ? executed : undefined;
}

function holdingsOf(
  positions: readonly PaperPosition[],
  instruments: readonly Instrument[],
): Map<string, PaperPosition> | undefined {
  const holdings = new Map(positions.map((position) => [position.symbol, position]));
  const sound =
    holdings.size === positions.length && positions.every((position) => isSoundPosition(position, instruments));
  return sound ? holdings : undefined;
}

function areSameHoldings(a: ReadonlyMap<string, PaperPosition>, b: ReadonlyMap<string, PaperPosition>): boolean {
  return (
    a.size === b.size &&
    [...a.values()].every(({ symbol, quantity, costBasis }) => {
      const other = b.get(symbol);
      return (
        other !== undefined &&
        Math.abs(other.quantity - quantity) < 1e-10 &&
        toCents(other.costBasis) === toCents(costBasis)
      );
    })
  );
}

function isSoundPosition(position: PaperPosition, instruments: readonly Instrument[]): boolean {
  const { symbol, quantity, averagePrice, costBasis } = position;
  const instrument = lookupInstrument(symbol, instruments);
  return (
    instrument !== undefined &&
    isValidQuantity(instrument, quantity) &&
    toCents(costBasis) !== undefined &&
    Math.abs(roundToCents(instrumentNotional(instrument, quantity, averagePrice)) - costBasis) < 0.011
  );
}
