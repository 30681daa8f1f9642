import { type ReactNode, Suspense } from "react";
import { MemoryRouter } from "react-router";
import { expect, test, vi } from "vitest";
import { render } from "vitest-browser-react";
import { LazyPageBoundary } from "./LazyPageBoundary";
import { lazyComponent } from "./lazyComponent";

test("a component that was fetched ahead appears without a placeholder", async () => {
  const Page = lazyComponent("Page", async () => ({ Page: () => <p>Here</p> }));
  const shown: string[] = [];
  const Placeholder = () => void shown.push("placeholder");
  await Page.fetch();
  const screen = await render(
    <Suspense fallback={<Placeholder />}>
      <Page />
    </Suspense>,
  );
  await expect.element(screen.getByText("Here")).toBeVisible();
  expect(shown).toEqual([]);
});

test("a page that couldn't be fetched is tried again by whoever comes back", async () => {
  vi.spyOn(console, "error").mockReturnValue();
  const load = vi.fn<() => Promise<{ Page: () => ReactNode }>>(async () => ({ Page: () => <p>Here</p> }));
  load.mockRejectedValueOnce(new Error("No network"));
  const Page = lazyComponent("Page", load);
  const at = (path: string, page: ReactNode) => (
    <MemoryRouter>
      <LazyPageBoundary resetKey={path}>
        <Suspense>{page}</Suspense>
      </LazyPageBoundary>
    </MemoryRouter>
  );
  const screen = await render(at("/bots", <Page />));
  await expect.element(screen.getByRole("alert")).toBeVisible();
  const comeBack = async () => {
    await screen.rerender(at("/learn", "Learn"));
    await screen.rerender(at("/bots", <Page />));
    return screen.getByText("Here").elements();
  };
  await expect.poll(comeBack).toHaveLength(1);
});
