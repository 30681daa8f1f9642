import { expect, test } from "vitest";
import { userEvent } from "vitest/browser";
import { render } from "vitest-browser-react";
import { useDraft, useFinishedSaves } from "./useDraft";

const record = { text: "", isFull: false };

/** Commits late, like a record that another tab holds. */
async function save(text: string): Promise<boolean> {
  await new Promise((resolve) => setTimeout(resolve, 50));
  if (record.isFull) return false;
  record.text = text;
  return true;
}

function NotesPage() {
  return useFinishedSaves() ? <Notes /> : <p>正在打开…</p>;
}

function Notes() {
  const notes = useDraft(() => record.text, save, 30);
  return (
    <label>
      笔记
      <input value={notes.value} onChange={({ target }) => notes.change(() => target.value)} />
      <output>{notes.record}</output>
    </label>
  );
}

test("typing faster than the record commits loses no letter, and the next page starts from the last one", async () => {
  const screen = await render(<NotesPage key="first" />);
  const field = screen.getByLabelText("笔记");
  const state = screen.getByRole("status");
  await userEvent.type(field, "put ");
  await userEvent.type(field, "spread");
  await expect.element(field).toHaveValue("put spread");
  await expect.element(state).toHaveTextContent("saved");
  expect(record.text).toBe("put spread");

  // Left in the middle of a word, before anything of it is written.
  await userEvent.type(field, "s");
  await screen.rerender(<NotesPage key="second" />);
  await expect.element(field).toHaveValue("put spreads");

  record.isFull = true;
  await userEvent.type(field, "!");
  await expect.element(state).toHaveTextContent("failed");
  record.isFull = false;
  await userEvent.tab();
  await expect.element(state).toHaveTextContent("saved");
  expect(record.text).toBe("put spreads!");
});
