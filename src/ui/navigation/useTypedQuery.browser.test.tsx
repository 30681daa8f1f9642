import { Link, MemoryRouter, useLocation, useNavigate } from "react-router";
import { expect, test } from "vitest";
import { userEvent } from "vitest/browser";
import { render } from "vitest-browser-react";
import { useTypedQuery } from "./useTypedQuery";

function Search() {
  const [query, change] = useTypedQuery();
  const { search } = useLocation();
  const navigate = useNavigate();
  return (
    <>
      <input aria-label="搜索" value={query.get("q") ?? ""} onChange={({ target }) => change({ q: target.value })} />
      <output>{search}</output>
      <Link to="?kind=tool">工具</Link>
      <button type="button" onClick={() => void navigate(-1)}>
        返回
      </button>
    </>
  );
}

test("no letter is lost to an address that follows behind, and the way back brings the search again", async () => {
  const screen = await render(
    <MemoryRouter initialEntries={["/?kind=tool&q=a"]}>
      <Search />
    </MemoryRouter>,
  );
  const field = screen.getByLabelText("搜索");
  const address = screen.getByRole("status");
  const typed = " long sentence typed without a pause";
  await userEvent.type(field, typed);
  await expect.element(field).toHaveValue(`a${typed}`);
  await userEvent.type(field, "!");
  // Leaving the field is enough: the link keeps what was typed in the history.
  await screen.getByRole("link", { name: "工具" }).click();
  await expect.element(field).toHaveValue("");
  await expect.element(address).toHaveTextContent(/^\?kind=tool$/);
  await screen.getByRole("button", { name: "返回" }).click();
  await expect.element(field).toHaveValue(`a${typed}!`);
  await userEvent.clear(field);
  await expect.element(address).toHaveTextContent(/^\?kind=tool$/);
});
