/*
 * Checks that a mounted screen shows amounts anew after the stored currency changes.
 */
import { expect, test } from "vitest";
import { renderHook } from "vitest-browser-react";
import { useDisplayCurrency } from "./displayCurrency";

test("open screens follow a currency chosen in another tab", async () => {
  const { result, act } = await renderHook(() => useDisplayCurrency().format(100));
  expect(result.current).toBe("$100.00");
  localStorage.setItem("strivane:device:currency", "JPY");
  // Browsers send this event to other tabs only, so the test dispatches it itself.
  await act(() => window.dispatchEvent(new StorageEvent("storage")));
  expect(result.current).toBe("JPY\u00a015,954");
  localStorage.clear();
});
