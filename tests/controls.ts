import type { Locator, Page } from "@playwright/test";

export function button(page: Page, name: string): Locator {
  return page.getByRole("button", { name, exact: true });
}

export function press(page: Page, name: string): Promise<void> {
  return button(page, name).click();
}
