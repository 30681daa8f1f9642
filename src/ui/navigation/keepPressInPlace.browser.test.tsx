import { expect, test, vi } from "vitest";
import { cdp, page } from "vitest/browser";
import { render } from "vitest-browser-react";
import { keepPressInPlace } from "./keepPressInPlace";

test("a press below a search counts while its last word is unfinished", async () => {
  keepPressInPlace();
  await page.viewport(390, 420);
  const open = vi.fn<() => void>();
  const screen = await render(
    <div style={{ height: 2000 }}>
      <input aria-label="搜索" />
      <button type="button" style={{ display: "block", marginTop: 500 }} onClick={open}>
        NVDA
      </button>
    </div>,
  );
  await screen.getByLabelText("搜索").click();
  await cdp().send("Input.imeSetComposition", { text: "nvda", selectionStart: 4, selectionEnd: 4 });
  await expect.element(screen.getByLabelText("搜索")).toHaveValue("nvda");
  scrollTo({ top: 300, behavior: "instant" });
  await screen.getByRole("button").click();
  expect(open).toHaveBeenCalledOnce();
  expect(scrollY).toBe(300);
});
