import type { ReactNode } from "react";
import { beforeEach, expect, test, vi } from "vitest";
import { renderHook } from "vitest-browser-react";
import { normalizeLearnerPreferences } from "../../domain/entry/displayPreferences";
import { guestWorkspace } from "../../domain/learner/storageKeys";
import { readSettings } from "../../platform/settings/settings";
import { LearnerSessionContext } from "../session/learnerSession";
import { useAccountProfile } from "./useAccountProfile";

vi.mock("../../platform/settings/builtSettings", () => ({
  settings: readSettings({
    VITE_LEARNER_SERVICE_ADDRESS: "https://learner.example",
    VITE_LEARNER_SERVICE_KEY: "public",
  }),
}));

const [ada, bob] = ["00000000-0000-4000-8000-00000000000a", "00000000-0000-4000-8000-00000000000b"];
let learner = ada;
let answers: ((rows: unknown) => void)[] = [];

function Session({ children }: { children: ReactNode }) {
  const session = {
    access_token: learner,
    refresh_token: "r",
    expires_at: Number.MAX_SAFE_INTEGER,
    user: { id: learner },
  };
  localStorage.setItem("tarnel-learner-auth-v1:https%3A%2F%2Flearner.example", JSON.stringify(session));
  const rest = { workspace: guestWorkspace, ready: true, error: "", recovery: false };
  return (
    <LearnerSessionContext value={{ ...rest, session, retry: () => {}, finishRecovery: () => {} }}>
      {children}
    </LearnerSessionContext>
  );
}

const profileOf = (owner_id: string, displayName: string) => {
  const document = { displayName, profileAvatar: "initial", preferences: normalizeLearnerPreferences({}) };
  return [{ owner_id, revision: 1, document, updated_at: "2027-01-05T00:00:00Z" }];
};

beforeEach(() => {
  answers = [];
  vi.spyOn(window, "fetch").mockImplementation(
    () => new Promise((answer) => answers.push((rows) => answer(Response.json(rows)))),
  );
});

test("the profile follows the learner, and a failed reading can be repeated", async () => {
  const { result, rerender, act } = await renderHook(() => useAccountProfile(), { wrapper: Session });
  const answer = async (rows: unknown) => {
    await expect.poll(() => answers).not.toEqual([]);
    await act(() => answers.shift()!(rows));
  };
  await answer(profileOf(ada, "Ada"));
  await expect.poll(() => result.current.snapshot?.profile.displayName).toBe("Ada");

  learner = bob;
  await rerender();
  expect(result.current).toMatchObject({ owner: bob, snapshot: undefined, loading: true });
  await answer(profileOf(ada, "Ada"));
  await expect.poll(() => result.current.error).toContain("云端资料归属或版本无效");
  await act(() => result.current.retry());
  await answer([]);
  await expect.poll(() => result.current).toMatchObject({ snapshot: undefined, error: "", loading: false });
});
