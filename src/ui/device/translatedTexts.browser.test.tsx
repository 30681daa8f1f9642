import { expect, test } from "vitest";
import { render } from "vitest-browser-react";
import { tolerateTranslation } from "./translatedTexts";

/** As browsers do it, in a task of its own. */
async function translate(page: Element) {
  const texts = document.createTreeWalker(page, NodeFilter.SHOW_TEXT);
  const found: Text[] = [];
  while (texts.nextNode()) found.push(texts.currentNode as Text);
  for (const text of found) {
    const translation = document.createElement("font");
    translation.textContent = text.data.replace("剩余 ", "Left: ").replace(" 天", " days");
    text.replaceWith(translation);
  }
  await new Promise((done) => setTimeout(done));
}

test("a page that the browser has translated goes on, with its newest numbers", async () => {
  tolerateTranslation();
  const page = (days: number, isSaved: boolean) => (
    <p>
      {isSaved && <b>已保存</b>}
      剩余 {days} 天{!isSaved && "，正在保存"}
      <i>。</i>
    </p>
  );
  const { container, rerender } = await render(page(23, false));
  await translate(container);
  expect(container.textContent).toBe("Left: 23 days，正在保存。");
  await rerender(page(18, false));
  await expect.poll(() => container.textContent).toBe("Left: 18 days，正在保存。");
  await translate(container);
  await rerender(page(7, true));
  await expect.poll(() => container.textContent).toBe("已保存Left: 7 days。");
});

test("a place that isn't there is still an error where nothing was translated", () => {
  tolerateTranslation();
  const [page, elsewhere] = [document.createElement("p"), document.createElement("b")];
  expect(() => page.insertBefore(document.createElement("i"), elsewhere)).toThrow("not a child");
});
