import { MemoryRouter } from "react-router";
import { expect, onTestFinished, test } from "vitest";
import { render } from "vitest-browser-react";
import { AppStateContext } from "../../state/appState";
import { testTabs } from "../../state/learnerTabs.testing";
import { writeDeviceSetting } from "../../ui/device/settingsPreferences";
import { BeginnerPayoffLab } from "./beginner/BeginnerPayoffLab";
import { BeginnerPriceLab } from "./beginner/BeginnerPriceLab";

const lessons = import.meta.glob<string>("../../content/**/*.ts", { eager: true, query: "?raw", import: "default" });

/** What the exercises in a lab quote from its page, with the lab's own name. */
function quotedFrom(lab: string): string[] {
  const exercises = Object.values(lessons)
    .flatMap((source) => source.match(/"[^"\n]+"/g) ?? [])
    .filter((text) => new RegExp(`“${lab}[,.]?”`).test(text));
  const quoted = exercises.flatMap((text) => text.match(/(?<=“)[^”]+(?=”)/g) ?? []);
  return [...new Set(quoted.map((label) => label.replace(/[,.]$/, "")))].filter(
    (label) => !/^(工具|Tools)$/.test(label),
  );
}

test.each([
  ["盈亏沙盘", "zh", BeginnerPayoffLab],
  ["Payoff sandbox", "en", BeginnerPayoffLab],
  ["价格变化实验", "zh", BeginnerPriceLab],
  ["Price change lab", "en", BeginnerPriceLab],
] as const)("what lessons quote from “%s” stands there", async (name, language, Lab) => {
  writeDeviceSetting("language", language);
  onTestFinished(() => void writeDeviceSetting("language", "zh"));
  const { app } = await testTabs().openTab();
  const screen = await render(
    <MemoryRouter>
      <AppStateContext value={app}>
        <Lab />
      </AppStateContext>
    </MemoryRouter>,
  );
  // Each button may bring fields of its own.
  let shown = "";
  for (const button of screen.container.querySelectorAll<HTMLButtonElement>("button[aria-pressed]")) {
    button.click();
    await expect.element(button).toHaveAttribute("aria-pressed", "true");
    shown += screen.container.textContent;
  }
  const quoted = quotedFrom(name);
  expect(quoted.length).toBeGreaterThan(2);
  expect(quoted.filter((label) => !shown.includes(label))).toEqual([]);
});
