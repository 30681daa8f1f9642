/*
 * Plays through the paper trading account against the database: opening, orders, price scenarios,
 * corrections, reviews, erasing and export. An order takes two steps, a preview that fixes its
 * terms and a confirmation that fills it, and corrections work the same way. The helper change
 * sends nearly all requests and validates the account in every reply, so each test also checks
 * that devices could read the result. Amounts are whole cents, and ledgers come newest first.
 */
import { randomUUID } from "node:crypto";
import { beforeEach, expect, test } from "vitest";
import {
  validateCorrectionPreview,
  validateCorrectionReceipt,
  validatePaperLearning,
  validatePaperReview,
} from "../../src/domain/market/teachingAccount/paperLearningReply";
import {
  type ServerPaperAccountSnapshot,
  type ServerPaperOrder,
  validateServerPaperAccount,
} from "../../src/domain/market/teachingAccount/serverPaperReply";
import { onEachDatabase, type TestLearner } from "./testing/backend";

type Sent = Record<string, unknown>;
/**
 * Describes what change returns. The order is there only for procedures that deal with one.
 */
interface Reply {
  snapshot: ServerPaperAccountSnapshot;
  order: ServerPaperOrder;
}

onEachDatabase("paper account", (backend) => {
  // Offers and correction previews expire by this clock, and some tests move it, so each starts
  // from the same time.
  beforeEach(() => {
    backend.now = Date.parse("2027-01-05T10:00:00Z");
  });

  // Each call gets a new request id unless the parameters bring one. They are spread last, so a
  // test can repeat a request by passing the same p_request_id.
  const full = ({ id }: TestLearner, parameters: Sent) => ({
    p_request_id: randomUUID(),
    p_expected_owner: id,
    p_generation: 0,
    ...parameters,
  });
  /** Every reply carries the account as it now is, which must pass the device's checks. */
  const change = async (learner: TestLearner, procedure: string, parameters: Sent): Promise<Reply> => {
    // Some procedures wrap the account in a snapshot, others return it as the whole reply. Both
    // end up as snapshot here.
    const reply = await learner.call<Reply>(procedure, full(learner, parameters));
    return { ...reply, snapshot: validateServerPaperAccount(reply.snapshot ?? reply, learner.id) };
  };
  const codeOf = (learner: TestLearner, procedure: string, parameters: Sent) =>
    learner.codeOf(procedure, full(learner, parameters));

  const offer = (p_side: string, p_quantity: number, p_symbol = "AAPL") => ({ p_side, p_quantity, p_symbol });
  const open = async () => {
    const learner = backend.learner();
    await change(learner, "open_tarnel_paper_account", { p_independent: true });
    return learner;
  };
  const preview = async (learner: TestLearner, ...wanted: Parameters<typeof offer>) =>
    (await change(learner, "preview_tarnel_paper_order", offer(...wanted))).order;
  // Draws a new request id each time, so confirming an order twice is recognized by the order and
  // not by the request.
  const confirm = (learner: TestLearner, { id }: { id: string }) =>
    change(learner, "confirm_tarnel_paper_order", { p_order_id: id });
  const trade = async (learner: TestLearner, ...wanted: Parameters<typeof offer>) =>
    confirm(learner, await preview(learner, ...wanted));
  // The caller says which revision it has seen. Opening makes revision 1 and each fill or advance
  // adds one.
  const advance = async (learner: TestLearner, p_expected_revision: number) =>
    (await change(learner, "advance_tarnel_paper_scenario", { p_expected_revision })).snapshot;
  const learningOf = async (learner: TestLearner) =>
    validatePaperLearning(
      await learner.call("get_tarnel_paper_learning", { p_expected_owner: learner.id }),
      learner.id,
    );

  test("nobody has an account before opening one, and then has one for good", async () => {
    const learner = backend.learner();
    const read = async () =>
      validateServerPaperAccount(
        await learner.call("get_tarnel_paper_account", { p_expected_owner: learner.id }),
        learner.id,
      );
    expect((await read()).account).toBeNull();
    expect((await learningOf(learner)).availability).toEqual([]);
    expect(await codeOf(learner, "preview_tarnel_paper_order", offer("buy", 1))).toBe("P3001");

    // Three requests with different ids, yet all must end up with the same account.
    const opened = await Promise.all(
      [1, 2, 3].map(() => change(learner, "open_tarnel_paper_account", { p_independent: true })),
    );
    expect(new Set(opened.map(({ snapshot }) => snapshot.account?.id)).size).toBe(1);
    expect(await read()).toMatchObject({
      account: { revision: 1, cash_cents: 120_000, contributed_cents: 120_000, quote_step: 0 },
      ledger: [{ kind: "opening", external_flow_cents: 120_000, balance_cents: 120_000 }],
      valuations: [{ equity_cents: 120_000, performance_index: 1 }],
      quotes: [{ symbol: "AAPL", priceCents: 20_000 }, { symbol: "MSFT" }, { symbol: "NVDA" }, { symbol: "SPY" }],
    });
  });

  test("a round trip through a better scenario pays slippage and fees, to the cent", async () => {
    const learner = await open();
    const bought = await trade(learner, "buy", 3);
    // The price is 0.05% above the reference, 20,010. Three shares cost 60,030, a fee of 0.1% is
    // 60.03 and rounds up to 61, so 60,091 leaves the account.
    expect(bought.order).toMatchObject({
      state: "filled",
      reference_price_cents: 20_000,
      execution_price_cents: 20_010,
      notional_cents: 60_030,
      fee_cents: 61,
      cash_delta_cents: -60_091,
      realized_pnl_cents: null,
    });
    expect(bought.snapshot).toMatchObject({
      account: { revision: 2, cash_cents: 59_909 },
      positions: [{ quantity: 3, cost_cents: 60_091 }],
    });
    // The scenario lifts the price from 20,000 to 21,000, which makes three shares worth 63,000.
    expect((await advance(learner, 2)).valuations.at(-1)).toMatchObject({ equity_cents: 59_909 + 63_000 });

    const sold = await trade(learner, "sell", 1);
    // 20,989.5 a share is rounded down, a third of the cost is 20,030.33.
    expect(sold.order).toMatchObject({ execution_price_cents: 20_989, fee_cents: 25, realized_pnl_cents: 934 });
    const { snapshot } = await trade(learner, "sell", 2);
    expect(snapshot.positions).toEqual([]);
    // The last two shares bring 41,978 minus a fee of 42. With nothing held any more, the gain of
    // 2,809 is simply the cash minus the opening 120,000.
    expect(snapshot.account).toMatchObject({ revision: 5, cash_cents: 59_909 + 20_964 + 41_936 });
    expect(snapshot.statistics).toEqual({ feesCents: 61 + 25 + 42, realizedCents: 122_809 - 120_000 });
    expect(snapshot.valuations.at(-1)?.performance_index).toBeCloseTo(122_809 / 120_000, 12);
    // One entry for the opening and two for each of the three fills, the trade and its fee.
    expect(snapshot.ledger.map(({ sequence }) => sequence)).toEqual([7, 6, 5, 4, 3, 2, 1]);
    // Each balance is that of the next older entry plus its own amount. The oldest is left out,
    // having none before it.
    for (const [index, entry] of snapshot.ledger.slice(0, -1).entries())
      expect(entry.balance_cents).toBe(snapshot.ledger[index + 1]!.balance_cents + entry.amount_cents);
  });

  // An order that the account can't cover gets 23514: six shares at 20,010 cost 120,060, more than
  // it ever held, and only one share is there to sell. An order that makes no sense for any
  // account gets 22023: a quantity outside 1 to 1000, an unknown side or a symbol without a quote.
  test.each<[string, Sent]>([
    ["23514", offer("buy", 6)],
    ["23514", offer("sell", 2)],
    ["23514", offer("sell", 1, "SPY")],
    ["22023", offer("buy", 0)],
    ["22023", offer("buy", 1001)],
    ["22023", offer("short", 1)],
    ["22023", offer("buy", 1, "TSLA")],
  ])("refuses with %s an order for %j", async (code, wanted) => {
    const learner = await open();
    await trade(learner, "buy", 1);
    expect(await codeOf(learner, "preview_tarnel_paper_order", wanted)).toBe(code);
  });

  test("an offer holds two minutes, and only as long as the account stays the same", async () => {
    const learner = await open();
    // All four offers are made at revision 1. Previews don't change the account, so they can stand
    // side by side.
    const [late, rival, given, taken] = [
      await preview(learner, "buy", 1),
      await preview(learner, "buy", 2),
      await preview(learner, "buy", 3),
      await preview(learner, "buy", 4),
    ];
    const { order } = await change(learner, "cancel_tarnel_paper_order", { p_order_id: given.id });
    expect(order.state).toBe("canceled");
    // Confirming a canceled order is answered with its state and not with an error.
    expect((await confirm(learner, given)).order.state).toBe("canceled");
    expect((await confirm(learner, taken)).order.state).toBe("filled");
    // The fill above moved the account to revision 2, and this offer was made for revision 1.
    expect((await confirm(learner, rival)).order.state).toBe("rejected");
    const next = await preview(learner, "sell", 4);
    // Exactly two minutes are already too late.
    backend.now += 120_000;
    const { snapshot, order: expired } = await confirm(learner, next);
    expect(expired.state).toBe("expired");
    expect(snapshot.account?.revision).toBe(2);
    // This offer was never confirmed, and still doesn't stay open once the account has changed.
    expect(snapshot.orders.find(({ id }) => id === late.id)?.state).toBe("rejected");
  });

  test("requests sent again, and from many devices at once, change the account once", async () => {
    const learner = await open();
    const request = { ...offer("buy", 2), p_request_id: randomUUID() };
    // The same request id three times at once makes a single order.
    const offers = await Promise.all([1, 2, 3].map(() => change(learner, "preview_tarnel_paper_order", request)));
    expect(new Set(offers.map(({ order }) => order.id)).size).toBe(1);
    // These three requests have different ids, but the order is filled once and each reply says
    // so.
    const filled = await Promise.all([1, 2, 3].map(() => confirm(learner, offers[0]!.order)));
    expect(filled.map(({ order }) => order.state)).toEqual(["filled", "filled", "filled"]);

    const scenario = { p_expected_revision: 2, p_request_id: randomUUID() };
    const advanced = await Promise.all([1, 2, 3].map(() => change(learner, "advance_tarnel_paper_scenario", scenario)));
    expect(advanced.map(({ snapshot }) => snapshot.account?.quote_step)).toEqual([1, 1, 1]);
    // A new request id makes this a new request, and the account has meanwhile moved on to
    // revision 3.
    expect(await codeOf(learner, "advance_tarnel_paper_scenario", { p_expected_revision: 2 })).toBe("40001");
    // The ledger holds the opening, the purchase and its fee; the valuations are those of the
    // opening, the fill and the scenario.
    expect(advanced[0]!.snapshot).toMatchObject({ counts: { orders: 1, ledger: 3, valuations: 3 } });
  });

  // Asks for the terms of a correction without changing the account. The id of the result is what
  // a confirmation needs.
  const previewCorrection = async (learner: TestLearner, { id }: { id: string }) => {
    const { preview: made } = (await change(learner, "preview_tarnel_paper_correction", {
      p_order_id: id,
      p_reason: "买错了数量",
    })) as Reply & { preview: unknown };
    return validateCorrectionPreview(made, learner.id);
  };

  test.each([
    ["the purchase", 1],
    ["a sale of a part", 2],
    ["a sale of everything", 3],
  ])("taking back %s restores cash, shares and cost, and keeps every record", async (_, fills) => {
    const learner = await open();
    const wanted = [offer("buy", 3), offer("sell", 1), offer("sell", 2)].slice(0, fills);
    // Opening again returns the account that is already there. This gives a state from before the
    // first trade, without which the case of one fill would have nothing to compare with.
    const snapshots = [(await change(learner, "open_tarnel_paper_account", { p_independent: true })).snapshot];
    const orders = [];
    for (const { p_side, p_quantity } of wanted) {
      const { snapshot, order } = await trade(learner, p_side, p_quantity);
      snapshots.push(snapshot);
      orders.push(order);
    }
    // The states just before and just after the last trade, which is the one taken back.
    const [before, after] = snapshots.slice(-2);
    const { id } = await previewCorrection(learner, orders.at(-1)!);
    const request = { p_preview_id: id, p_confirm: true };
    // Both confirmations name the same preview under different request ids. The revision below may
    // rise by one only.
    const replies = await Promise.all([1, 2].map(() => change(learner, "confirm_tarnel_paper_correction", request)));
    const { snapshot, correction } = replies[0] as Reply & { correction: unknown };
    expect(validateCorrectionReceipt(correction, learner.id).preview_id).toBe(id);

    expect(snapshot.positions).toEqual(before!.positions);
    expect(snapshot.statistics).toEqual(before!.statistics);
    expect(snapshot.account).toMatchObject({
      cash_cents: before!.account!.cash_cents,
      revision: after!.account!.revision + 1,
    });
    // A correction removes nothing: it puts two entries on top, and those below stay as they were.
    expect(snapshot.ledger.slice(2)).toEqual(after!.ledger);
    // The two entries of the trade are undone in reverse. The lower new entry reverses the trade's
    // latest one, the top entry the one before it.
    expect(snapshot.ledger.slice(0, 2).map((entry) => entry.reversal_of_sequence)).toEqual([
      after!.ledger[1]!.sequence,
      after!.ledger[0]!.sequence,
    ]);
  });

  test("cash never reads as negative while a sale is taken back", async () => {
    const learner = await open();
    await trade(learner, "buy", 1, "MSFT");
    // The order of the two reversals matters with so little cash. If the proceeds were taken out
    // before the fee is given back, the balance in between would be 5 minus the fee.
    await backend.query("update app.paper_accounts set cash_cents = 5 where owner_id = $1", [learner.id]);
    const { order } = await trade(learner, "sell", 1, "MSFT");
    const { id } = await previewCorrection(learner, order);
    const request = { p_preview_id: id, p_confirm: true };
    expect((await change(learner, "confirm_tarnel_paper_correction", request)).snapshot.account?.cash_cents).toBe(5);
  });

  test("why a fill can't be taken back is said by name", async () => {
    const learner = await open();
    // Returns the whole error body, since codeOf gives only the code and P4001 stands for several
    // reasons. If the call succeeds, its reply is returned and fails the comparison.
    const refusalOf = async (procedure: string, parameters: Sent) => {
      try {
        return await learner.call(procedure, full(learner, parameters));
      } catch (error) {
        return (error as { body: { code: string; message: string } }).body;
      }
    };
    const reason = { p_reason: "买错了数量" };
    const first = (await trade(learner, "buy", 1)).order;
    const { order: latest } = await trade(learner, "buy", 2);
    const waiting = await preview(learner, "buy", 1);
    const refusal = (p_order_id: string) => refusalOf("preview_tarnel_paper_correction", { p_order_id, ...reason });
    expect(await refusal(waiting.id)).toMatchObject({ code: "P4001", message: "not-filled" });
    expect(await refusal(first.id)).toMatchObject({ code: "P4001", message: "later-account-events" });
    // Only the latest fill can be taken back. Of the three shares it would leave 1, as it bought
    // 2.
    expect((await learningOf(learner)).availability).toMatchObject([
      { orderId: latest.id, eligible: true, quantityAfter: 1 },
      { orderId: first.id, eligible: false },
    ]);

    // Three previews of one fill may exist together; each is used for a different outcome below.
    const [stale, changed, taken] = [
      await previewCorrection(learner, latest),
      await previewCorrection(learner, latest),
      await previewCorrection(learner, latest),
    ];
    const confirmation = ({ id }: { id: string }) =>
      refusalOf("confirm_tarnel_paper_correction", { p_preview_id: id, p_confirm: true });
    backend.now += 120_000;
    expect(await confirmation(stale)).toMatchObject({ code: "P4001", message: "correction-preview-expired" });
    // Going back leaves the previews one minute old and valid again. The next refusal is thus due
    // to the correction just made and not to their age.
    backend.now -= 60_000;
    await confirmation(taken);
    expect(await confirmation(changed)).toMatchObject({ code: "P4001", message: "correction-account-changed" });
    expect(await refusal(latest.id)).toMatchObject({ code: "P4001", message: "already-corrected" });
  });

  test("reviews speak of the account as it was, and go with an erase while the account stays", async () => {
    const learner = await open();
    const { order } = await trade(learner, "buy", 1);
    // Refers to the first valuation, that of the opening, although a trade has followed. This is
    // why the context below shows 120,000 and not the value after the fee.
    const request = {
      p_review_id: randomUUID(),
      p_expected_revision: 0,
      p_order_id: order.id,
      p_valuation_sequence: 1,
      p_note: "费用不小",
      p_request_id: randomUUID(),
    };
    type Saved = Reply & { review: unknown; acceptedRevision: number };
    // Called without changes it sends the very same request again, with the same request id.
    const save = async (changes: Sent = {}) =>
      (await change(learner, "save_tarnel_paper_review", { ...request, ...changes })) as Saved;
    const { review, acceptedRevision } = await save();
    expect(validatePaperReview(review, learner.id)).toMatchObject({
      revision: acceptedRevision,
      context: { valuation: { equity_cents: 120_000 } },
    });
    const edit = { p_expected_revision: 1, p_request_id: randomUUID(), p_note: "费用占0.1%" };
    expect(await save(edit)).toMatchObject({ acceptedRevision: 2, review: { note: edit.p_note } });
    // The repeated first request still reports the revision it made, 1, but brings the review as
    // it now is, with the later note.
    expect(await save()).toMatchObject({ acceptedRevision: 1, review: { revision: 2, note: edit.p_note } });

    // A new request id keeps these from being answered as repeats. The first then fails because it
    // expects revision 0 of a review that is at 2.
    const refusalOf = (changes: Sent) =>
      codeOf(learner, "save_tarnel_paper_review", { ...request, p_request_id: randomUUID(), ...changes });
    expect(await refusalOf({})).toBe("40001");
    // A new review id makes the expected revision 0 right, so only the wrong field can be the
    // reason. The last note consists of nothing but an ideographic space and a line break.
    for (const wrong of [{ p_valuation_sequence: 9 }, { p_order_id: randomUUID() }, { p_note: "\u3000\n" }])
      expect(await refusalOf({ p_review_id: randomUUID(), ...wrong })).toBe("22023");

    const waiting = await preview(learner, "buy", 1);
    // The erase has to name the stamp of the data it is meant for, so this is read just before.
    const { dataStamp } = await learner.call<{ dataStamp: string }>("get_learner_data_status");
    const erase = { p_request_id: randomUUID(), p_expected_stamp: dataStamp, p_generation: 0 };
    await learner.call("erase_learner_data", erase);
    expect(await learningOf(learner)).toMatchObject({ learningClosed: true, generation: 1, reviews: [] });
    // The helper still sends generation 0, and the erase has raised it to 1. A confirmation is
    // refused for that, while a cancellation goes through.
    expect(await codeOf(learner, "confirm_tarnel_paper_order", { p_order_id: waiting.id })).toBe("P2001");
    const { order: canceled } = await change(learner, "cancel_tarnel_paper_order", { p_order_id: waiting.id });
    expect(canceled.state).toBe("canceled");
  });

  test("an export holds every row of a long account, the snapshot the latest", async () => {
    const learner = await open();
    // Buys and sells in turn, so the account holds at most one share and ends with none before the
    // last purchase.
    for (let round = 0; round < 60; round += 1) await trade(learner, round % 2 === 0 ? "buy" : "sell", 1);
    const { snapshot, order } = await trade(learner, "buy", 1);
    // A snapshot stops at 50 orders and 100 ledger entries, though there are 61 and 123.
    expect([snapshot.orders, snapshot.ledger].map(({ length }) => length)).toEqual([50, 100]);
    // This preview isn't confirmed, so the export must list it among the previews and count no
    // correction.
    await previewCorrection(learner, order);
    const exported = await learner.call<Sent>("export_tarnel_paper_account", { p_expected_owner: learner.id });
    const { orders, ledger, valuations, counts } = validateServerPaperAccount(exported, learner.id);
    expect({ orders: orders.length, ledger: ledger.length, valuations: valuations.length }).toEqual(counts);
    // 61 fills with two ledger entries each, plus the opening, make 123. One valuation for each
    // fill and one for the opening make 62.
    expect(counts).toEqual({ orders: 61, ledger: 123, valuations: 62 });
    expect(exported).toMatchObject({
      format: "tarnel-educational-paper-export",
      correctionCount: 0,
      corrections: [],
      correctionPreviews: [{ order_id: order.id }],
      learningReviews: [],
    });
  });

  test("an account takes no more rows than an export can hold", async () => {
    const learner = await open();
    // A new account has a single valuation. Moving its sequence to 20,000 reaches the limit
    // without writing that many rows.
    await backend.query("update app.paper_valuations set sequence = 20000 where owner_id = $1", [learner.id]);
    expect(await codeOf(learner, "advance_tarnel_paper_scenario", { p_expected_revision: 1 })).toBe("54000");
  });
});
