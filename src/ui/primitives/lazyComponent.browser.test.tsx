import { Suspense } from "react";
import { expect, test } from "vitest";
import { render } from "vitest-browser-react";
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
