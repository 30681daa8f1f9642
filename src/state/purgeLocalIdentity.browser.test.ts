import { expect, test } from "vitest";
import { type LearnerWorkspace, workspaceStorageKeys } from "../domain/learner/storageKeys";
import { purgeLocalIdentity } from "./purgeLocalIdentity";

test("a deleted learner's copies go, also when they have filled local storage", async () => {
  const workspace: LearnerWorkspace = {
    kind: "learner",
    projectUrl: "https://learn.example",
    userId: "00000000-0000-4000-8000-00000000000a",
  };
  const { state } = workspaceStorageKeys(workspace);
  localStorage.clear();
  let copy = "";
  for (let size = 2 ** 23; size >= 1; size /= 2)
    try {
      localStorage.setItem(state, copy + "x".repeat(size));
      copy += "x".repeat(size);
    } catch {
      // Full for this size.
    }
  await purgeLocalIdentity(workspace);
  expect(Object.entries(localStorage)).toEqual([[`${state}:identity-deleted`, "1"]]);
});
