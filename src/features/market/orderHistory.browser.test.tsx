import { MemoryRouter } from "react-router";
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { render } from "vitest-browser-react";
import { AppStateContext } from "../../state/appState";
import type { AppStateContextValue } from "../../state/createAppState";
import { PaperOrderHistoryPage } from "./PaperOrderHistoryPage";

test("a long history opens with its newest hundred orders, and the keyboard goes on from there", async () => {
  const orders = Array.from({ length: 102 }, (_, index) => ({
    id: `${index}`,
    side: index === 0 ? "sell" : "buy",
    symbol: "AAPL",
    quantity: index + 1,
    price: 1,
    createdAt: new Date(Date.UTC(2027, 0, 1) - index * 60_000).toISOString(),
  }));
  const value = { orders } as Partial<AppStateContextValue> as AppStateContextValue;
  await render(
    <MemoryRouter>
      <AppStateContext value={{ value, subscribe: () => () => {} }}>
        <PaperOrderHistoryPage />
      </AppStateContext>
    </MemoryRouter>,
  );
  const entries = page.getByRole("region", { name: "模拟订单明细" }).getByRole("article");
  expect(entries.elements()).toHaveLength(100);
  await page.getByRole("button", { name: "显示更多（100 / 102）" }).click();
  await expect.element(entries.nth(100)).toHaveFocus();
  await expect.element(entries.nth(100)).toHaveTextContent("101 股");
  await page.getByRole("button", { name: "卖出" }).click();
  await expect.poll(() => entries.elements()).toHaveLength(1);
  await page.getByRole("button", { name: "全部" }).click();
  await expect.poll(() => entries.elements()).toHaveLength(100);
});
