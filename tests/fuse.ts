import { type BrowserContext, type Page, test } from "@playwright/test";

declare global {
  interface Window {
    /** How many steps the page may still take. */
    fuse?: number;
    burnOut: () => void;
  }
}

/**
 * Lets pages die in the middle of their work: `kill` gives the page so many more steps, each of them something that outlasts a
 * page. Before the next one it is gone, like an app that the phone has ended.
 */
export async function installFuse(context: BrowserContext) {
  const burnt = new Map<Page, () => void>();
  await context.exposeBinding("burnOut", ({ page }) => burnt.get(page)?.());
  await context.addInitScript(() => {
    const step = () => {
      if (window.fuse === undefined || window.fuse-- > 0) return;
      window.burnOut();
      // Nothing more happens here.
      for (;;);
    };
    const wrap = <Name extends string>(owner: Record<Name, (...values: never[]) => unknown>, name: Name) => {
      const work = owner[name];
      owner[name] = function (this: unknown, ...values) {
        step();
        return work.apply(this, values);
      };
    };
    for (const name of ["put", "delete"] as const) wrap(IDBObjectStore.prototype as never, name);
    for (const name of ["setItem", "removeItem"] as const) wrap(Storage.prototype as never, name);
    wrap(window as never, "fetch");
  });

  return {
    /** Does something in the page that it dies of. Tells whether it did; otherwise it took fewer steps until `end`. */
    async kill(page: Page, steps: number, work: () => Promise<unknown>, end: () => Promise<unknown>): Promise<boolean> {
      const session = await page.context().newCDPSession(page);
      const dead = new Promise<true>((resolve) => burnt.set(page, () => resolve(true)));
      await page.evaluate((left) => void (window.fuse = left), steps);
      const done = work()
        .then(end)
        .then(() => false as const);
      done.catch(() => undefined);
      const isDead = await Promise.race([dead, done]);
      if (isDead) {
        const crashed = page.waitForEvent("crash");
        session.send("Page.crash").catch(() => undefined);
        await crashed;
      }
      await page.close();
      return isDead;
    },
  };
}

/**
 * Lets a page die later and later, until it gets through with what it does. `STRIVANA_FAULT_STEPS=1` tries every single step.
 * `attempt` tells whether the page has died.
 */
export async function dieEverywhere(usualStride: number, attempt: (steps: number) => Promise<boolean>): Promise<void> {
  const stride = Number(process.env.STRIVANA_FAULT_STEPS ?? usualStride);
  test.setTimeout(240_000 + 1_800_000 / stride);
  let steps = 0;
  while (await test.step(`the page dies after ${steps} steps`, () => attempt(steps))) steps += stride;
}
