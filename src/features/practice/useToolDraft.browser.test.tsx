import { MemoryRouter, useLocation, useNavigate } from "react-router";
import { expect, test } from "vitest";
import { userEvent } from "vitest/browser";
import { render } from "vitest-browser-react";
import type { ScenarioRun } from "../../domain/practice/practiceRun";
import { sampleRecord } from "../../domain/practice/teachingRecords.testing";
import { defaultScenarioInput } from "../../domain/practice/toolDraft";
import { AppStateContext } from "../../state/appState";
import { testTabs } from "../../state/learnerTabs.testing";
import { DraftPage } from "./DraftPage";
import { useToolDraft } from "./useToolDraft";

const run = sampleRecord().run as ScenarioRun;

function Tool() {
  const { draft = defaultScenarioInput, change, record, restored } = useToolDraft("scenario");
  const { search } = useLocation();
  const navigate = useNavigate();
  return (
    <label>
      价格
      <input
        value={draft.text}
        onChange={({ target }) => change(() => ({ ...defaultScenarioInput, text: target.value }))}
      />
      <output>{[record, restored, search].join(" ")}</output>
      <button type="button" onClick={() => void navigate("?record=gone")}>
        打开已删除的记录
      </button>
    </label>
  );
}

async function openTool(address = "/") {
  const tabs = testTabs();
  const { app } = await tabs.openTab();
  const id = await app.value.addLocalActivity({ kind: "scenario", title: "情景", summary: "情景", run });
  await app.value.setToolWorkspace({ scenario: { ...defaultScenarioInput, text: "1, 2, 3, 4, 5" } });
  const screen = await render(
    <MemoryRouter initialEntries={[address.replace("{id}", id!)]}>
      <AppStateContext value={app}>
        <DraftPage>
          <Tool />
        </DraftPage>
      </AppStateContext>
    </MemoryRouter>,
  );
  return { tabs, app, field: screen.getByLabelText("价格"), state: screen.getByRole("status"), screen };
}

test("a link restores a saved result once, and what is typed then stays", async () => {
  const { app, field, state, screen } = await openTool("/?record={id}");
  await expect.element(state).toHaveTextContent(/^saved$/);
  await expect.element(field).toHaveValue(run.input.text);
  expect(app.value.toolWorkspace.scenario).toEqual({ ...run.input, run, savedId: app.value.localActivities[0]!.id });
  await userEvent.fill(field, "9, 8, 7");
  await app.value.addLocalActivity({ kind: "scenario", title: "情景", summary: "情景", run });
  await screen.getByRole("button").click();
  await expect.element(state).toHaveTextContent("saved missing ?record=gone");
  await expect.element(field).toHaveValue("9, 8, 7");
});

test("a tab goes on with what another one has typed", async () => {
  const { app, field } = await openTool();
  await userEvent.fill(field, "9, 8, 7");
  await expect.poll(() => app.value.toolWorkspace.scenario?.text).toBe("9, 8, 7");
  await app.value.setToolWorkspace({ scenario: { ...defaultScenarioInput, text: "9, 8, 7, 6" } });
  await expect.element(field).toHaveValue("9, 8, 7, 6");
});

test("a draft that is typed while the records are reset doesn't get into the new ones", async () => {
  const { app, field, state } = await openTool();
  await userEvent.fill(field, "9, 8, 7");
  await app.value.resetDemoData();
  await expect.element(field).toHaveValue(defaultScenarioInput.text);
  await expect.element(state).toHaveTextContent("saved");
  expect(app.value.toolWorkspace).toEqual({});
});
