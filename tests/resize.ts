import type { Page } from "@playwright/test";

/**
 * Gives the window another size. Now and then Chromium never answers that, and the test tool would wait for it as long as the
 * journey may take. `npm test` repeats such a journey, by this error's text.
 */
export async function resize(page: Page, width: number, height = 844): Promise<void> {
  let end: NodeJS.Timeout | undefined;
  const tooLate = new Promise((_, fail) => {
    end = setTimeout(() => fail(new Error("The browser hangs.")), 60_000);
  });
  await Promise.race([page.setViewportSize({ width, height }), tooLate]).finally(() => clearTimeout(end));
}
