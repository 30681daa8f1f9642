import { expect, test } from "vitest";
import { render } from "vitest-browser-react";
import { keepFocus } from "./keepFocus";

function Page({ hasEntry = false, isSaving = false }) {
  return (
    <main tabIndex={-1}>
      {hasEntry && <button>Delete</button>}
      <fieldset disabled={isSaving}>
        <input />
      </fieldset>
    </main>
  );
}

keepFocus();

test("the page gets the focus of what another tab has taken away", async () => {
  const screen = await render(<Page hasEntry />);
  (screen.getByRole("button").element() as HTMLElement).focus();
  await screen.rerender(<Page hasEntry={false} />);
  await expect.poll(() => document.activeElement?.localName).toBe("main");
});

test("the page gets the focus of a notice that only leaves its place", async () => {
  const notice = (isOver: boolean) => (
    <main tabIndex={-1}>
      <p inert={isOver}>
        <button>Retry</button>
      </p>
    </main>
  );
  const screen = await render(notice(false));
  (screen.getByRole("button").element() as HTMLElement).focus();
  await screen.rerender(notice(true));
  await expect.poll(() => document.activeElement?.localName).toBe("main");
});

test("the next page gets it when all of them begin anew, however long that takes", async () => {
  const screen = await render(<Page key="old" hasEntry />);
  (screen.getByRole("button").element() as HTMLElement).focus();
  await screen.rerender(<p>…</p>);
  await new Promise((resolve) => setTimeout(resolve, 50));
  await screen.rerender(<Page key="new" />);
  await expect.poll(() => document.activeElement?.localName).toBe("main");
});

test("a field that can't be used while its form is saved has the focus again afterwards", async () => {
  const screen = await render(<Page />);
  const field = screen.getByRole("textbox");
  (field.element() as HTMLElement).focus();
  await screen.rerender(<Page isSaving />);
  await expect.poll(() => document.activeElement?.localName).toBe("body");
  await screen.rerender(<Page />);
  await expect.element(field).toHaveFocus();
});
