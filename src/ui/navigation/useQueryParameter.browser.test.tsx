import { MemoryRouter, useLocation } from "react-router";
import { expect, test } from "vitest";
import { render } from "vitest-browser-react";
import { useQueryParameter } from "./useQueryParameter";

function Page() {
  const [, setTab] = useQueryParameter("tab");
  const [, setRecord] = useQueryParameter("record");
  const open = () => {
    setTab("journal");
    setRecord(undefined);
  };
  return <button onClick={open}>{useLocation().search}</button>;
}

test("two changes at once both reach the address, and the rest of it stays", async () => {
  const screen = await render(
    <MemoryRouter initialEntries={["/?record=1&lesson=2"]}>
      <Page />
    </MemoryRouter>,
  );
  await screen.getByRole("button").click();
  await expect.element(screen.getByRole("button")).toHaveTextContent("?lesson=2&tab=journal");
});
