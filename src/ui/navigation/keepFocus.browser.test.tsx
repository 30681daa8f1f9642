import { expect, test } from "vitest";
import { render } from "vitest-browser-react";
import { keepFocus } from "./keepFocus";

function Page({ hasEntry }: { hasEntry: boolean }) {
  return <main tabIndex={-1}>{hasEntry && <button>Delete</button>}</main>;
}

test("the page gets the focus of what another tab has taken away", async () => {
  keepFocus();
  const screen = await render(<Page hasEntry />);
  (screen.getByRole("button").element() as HTMLElement).focus();
  await screen.rerender(<Page hasEntry={false} />);
  await expect.poll(() => document.activeElement?.localName).toBe("main");
});
