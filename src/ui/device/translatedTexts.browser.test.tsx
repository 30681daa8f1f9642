import { expect, test } from "vitest";
import { render } from "vitest-browser-react";
import { tolerateTranslation } from "./translatedTexts";

test("a page that the browser has translated goes on", async () => {
  tolerateTranslation();
  const page = (isSaved: boolean) => (
    <p>
      {isSaved && <b>已保存</b>}
      {"第 1 天"}
      {!isSaved && "正在保存"}
      <i>下一步</i>
    </p>
  );
  const screen = await render(page(false));
  const paragraph = screen.container.querySelector("p")!;
  for (const text of [...paragraph.childNodes].filter((node) => node instanceof Text)) {
    const translation = document.createElement("font");
    translation.textContent = `Translated ${text.data}`;
    text.replaceWith(translation);
  }
  await screen.rerender(page(true));
  await expect.element(screen.getByText("已保存")).toBeVisible();
});
