import { onTestFinished } from "vitest";

/**
 * A second page of the application, with modules of its own. It hears of what this page stores and posts, as another
 * tab does.
 */
export async function openOtherPage<Module>(address: string): Promise<Module> {
  const frame = document.createElement("iframe");
  document.body.append(frame);
  onTestFinished(() => frame.remove());
  const page = frame.contentWindow as unknown as { eval(code: string): (address: string) => Promise<Module> };
  return page.eval("(address) => import(address)")(address);
}

/** Leaves local storage without room for a single character. Gives the function that frees it again. */
export function fillLocalStorage(): () => void {
  const fillers: string[] = [];
  for (let length = 4_194_304; length >= 1; length = Math.floor(length / 2)) {
    const filler = `filler-${length}`;
    try {
      localStorage.setItem(filler, "x".repeat(length));
      fillers.push(filler);
    } catch {
      // The next one is shorter.
    }
  }
  const free = () => fillers.forEach((filler) => localStorage.removeItem(filler));
  onTestFinished(free);
  return free;
}
