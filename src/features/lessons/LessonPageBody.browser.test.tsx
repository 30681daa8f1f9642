import { MemoryRouter } from "react-router";
import { expect, onTestFinished, test } from "vitest";
import { render } from "vitest-browser-react";
import "../../ui/base.css";
import { writeDeviceSetting } from "../../ui/device/settingsPreferences";
import { LessonPageBody } from "./LessonPageBody";

type Body = Parameters<typeof LessonPageBody>[0];

test.each<[string, Body, string, string[]]>([
  ["a paragraph a block", { body: "一\n二\r\n \r\n三\n\n \n" }, "p", ["一\n二\r", "三"]],
  ["a point a line", { body: " 一 \r\n\n二\n", format: "bullet-list" }, "ul > li", ["一", "二"]],
  ["steps", { body: "一\n二", format: "ordered-list" }, "ol > li", ["一", "二"]],
  ["a note", { body: "一\n\n二", format: "callout" }, "[role=note]", ["一\n\n二"]],
  ["text, never markup", { body: "<b>一</b>" }, "p", ["<b>一</b>"]],
])("a page shows %s", async (_, body, selector, texts) => {
  const { container } = await render(<LessonPageBody {...body} />);
  expect([...container.querySelectorAll(selector)].map(({ textContent }) => textContent)).toEqual(texts);
});

test.each([
  ["zh", "打开“工具”里的“盈亏沙盘”，点“买入看跌”。", "盈亏沙盘"],
  ["en", "Under “Tools,” open the “Payoff sandbox,” and choose “Buy a put.”", "Payoff sandbox"],
] as const)("a lab that a lesson names is one press away (%s)", async (language, body, name) => {
  writeDeviceSetting("language", language);
  onTestFinished(() => void writeDeviceSetting("language", "zh"));
  const { container } = await render(<LessonPageBody body={body} />, { wrapper: MemoryRouter });
  const links = [...container.querySelectorAll("a")].map((link) => [link.textContent, link.getAttribute("href")]);
  expect(links).toEqual([[name, "/tools/options-labs/payoff-sandbox"]]);
  expect(container.textContent).toBe(body);
});

test("a loss never leaves its minus behind at the end of a line", async () => {
  const { container } = await render(<LessonPageBody body="净亏 −$1.77，" />);
  container.style.width = "1px";
  const text = document.createRange();
  text.selectNodeContents(container.querySelector("p > span")!);
  expect([text.toString(), text.getClientRects().length]).toEqual(["−$1.77", 1]);
});
