import { useState } from "react";
import { expect, test, vi } from "vitest";
import { userEvent } from "vitest/browser";
import { render } from "vitest-browser-react";
import { NumberField } from "./NumberField";

function Strike() {
  const [strike, setStrike] = useState(100);
  return (
    <>
      <NumberField label="行权价" value={strike} onChange={setStrike} step={0.1} max={105.05} />
      <output>{strike}</output>
      <button type="button" onClick={() => setStrike(105)}>
        换策略
      </button>
    </>
  );
}

test("a field for percentages takes their sign, and no other does", async () => {
  const typed = vi.fn<(value: number, text: string) => void>();
  const screen = await render(
    <>
      <NumberField label="年利率 (%)" value={null} onChange={typed} />
      <NumberField label="费用 (bps)" value={null} onChange={typed} />
    </>,
  );
  for (const field of screen.getByRole("textbox").elements()) await userEvent.fill(field, " 5 %");
  expect(typed.mock.calls).toEqual([
    [5, " 5 %"],
    [Number.NaN, " 5 %"],
  ]);
});

test("a number field keeps what is typed until the number changes from elsewhere", async () => {
  const screen = await render(<Strike />);
  const field = screen.getByLabelText("行权价");
  const strike = screen.getByRole("status");
  for (const [text, number] of [
    ["1.", "1"],
    ["0x1F", "NaN"],
    ["", "NaN"],
  ] as const) {
    await userEvent.fill(field, text);
    await expect.element(strike).toHaveTextContent(number);
    await expect.element(field).toHaveValue(text);
  }
  await screen.getByRole("button").click();
  await expect.element(field).toHaveValue("105");
  await field.click();
  await userEvent.keyboard("{ArrowUp}");
  await expect.element(field).toHaveValue("105.05");
});
