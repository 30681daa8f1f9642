import type { Locator, Page } from "@playwright/test";

export function button(page: Page, name: string): Locator {
  return page.getByRole("button", { name, exact: true });
}

export function press(page: Page, name: string): Promise<void> {
  return button(page, name).click();
}

/** Takes the time to read what came where something else was pressed. Sooner, a press would count as the second half of that one. */
export async function read(control: Locator): Promise<Locator> {
  await control.waitFor();
  await control.page().waitForTimeout(800);
  return control;
}
