import { expect, test, vi } from "vitest";
import { render, renderHook } from "vitest-browser-react";
import { lookupCatalogInstrument } from "../../domain/market/builtInAssets";
import type { ReferenceQuote } from "../../domain/market/referenceQuote";
import { JournalRefusalError } from "../../domain/sync/journalRefusal";
import { AppStateContext } from "../../state/appState";
import { testTabs } from "../../state/learnerTabs.testing";
import { Announcer } from "../../ui/feedback/Announcer";
import { QuantityField } from "./QuantityField";
import { usePaperOrder } from "./usePaperOrder";

const minute = 60_000;
const quote: ReferenceQuote = {
  symbol: "AAPL",
  kind: "daily-close",
  price: 100,
  previousPrice: null,
  currency: "USD",
  quotedAt: "2026-01-02",
  retrievedAt: "2026-01-02T22:00:00.000Z",
  expiresAt: Date.now() + minute,
  provider: "publisher/stocks",
  sourceUrl: "https://data.example/stocks",
  licenseUrl: "https://license.example",
  stale: false,
};

/** The order form of a page. `faults.refused` makes the store throw, and `faults.isFull` keeps it from saving. */
async function openForm(leavesWhenFilled: boolean) {
  const faults = { refused: false, isFull: false };
  const { app } = await testTabs().openTab((storage) => ({
    now: Date.now,
    storage: {
      ...storage,
      commit: (...written) => {
        if (faults.refused) throw new JournalRefusalError("refused");
        if (faults.isFull) throw new Error("Full");
        return storage.commit(...written);
      },
    },
  }));
  const form = { instrument: lookupCatalogInstrument("AAPL"), quote, quantity: 1, leavesWhenFilled };
  const { result, act } = await renderHook(() => usePaperOrder(form), {
    wrapper: ({ children }) => <AppStateContext value={app}>{children}</AppStateContext>,
  });
  const press = async (times: number) => {
    let outcomes: unknown;
    await act(async () => {
      outcomes = await Promise.all(Array.from({ length: times }, () => result.current.placeOrder("buy")));
    });
    return { outcomes, busy: result.current.busy, cash: app.value.paperCash };
  };
  return { press, faults };
}

test("presses while an order is on its way, or while the page leaves, buy nothing", async () => {
  const staying = await openForm(false);
  expect(await staying.press(2)).toEqual({ outcomes: ["filled", undefined], busy: false, cash: 1100 });
  expect(await staying.press(1)).toEqual({ outcomes: ["filled"], busy: false, cash: 1000 });
  const leaving = await openForm(true);
  expect(await leaving.press(2)).toEqual({ outcomes: ["filled", undefined], busy: true, cash: 1100 });
  expect(await leaving.press(1)).toEqual({ outcomes: [undefined], busy: true, cash: 1100 });
});

test("an order that the store fails on can be tried again", async () => {
  const { press, faults } = await openForm(true);
  faults.refused = true;
  expect(await press(1)).toEqual({ outcomes: ["refused"], busy: false, cash: 1200 });
  faults.refused = false;
  faults.isFull = true;
  expect(await press(1)).toEqual({ outcomes: ["unsaved"], busy: false, cash: 1200 });
  faults.isFull = false;
  expect(await press(1)).toEqual({ outcomes: ["filled"], busy: true, cash: 1100 });
});

test("whoever listens hears what an order comes to once they change it, not each new price", async () => {
  const open = vi.spyOn(Element.prototype, "attachShadow");
  const ticket = (quantity: number, estimate: string) => (
    <>
      <Announcer />
      <QuantityField
        label="Shares"
        step={1}
        busy={false}
        value={quantity}
        estimate={estimate}
        onChange={(next) => void screen.rerender(ticket(next, `$${next * 100}`))}
      />
    </>
  );
  const screen = await render(ticket(1, ""));
  await screen.rerender(ticket(1, "$100"));
  await new Promise((resolve) => setTimeout(resolve, 700));
  await screen.getByLabelText("Shares").fill("20");
  const said = () => open.mock.results.at(-1)!.value.textContent;
  // What was said before still stands there for some seconds.
  await expect.poll(said).toContain("$2000");
  expect(said()).toBe("$2000");
});
