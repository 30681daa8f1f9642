/*
 * Follows kept paper requests through creating, sending and clearing, on the real journal and with
 * a backend that refuses each call. The tests save a learner document first where generation or
 * epoch matters, then check which requests went out and what the slot still holds. Both change
 * when a request may be made or sent, so the order of the steps in a test counts.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { createDefaultLearnerState } from "../../../domain/learner/learnerDocument";
import { workspaceStorageKeys } from "../../../domain/learner/storageKeys";
import { readSettings } from "../../../platform/settings/settings";
import { commitJournal } from "../../../state/journal/commitJournal";
import { adoptLearnerDataState, blockLearningSpace, LearningSpaceClosedError } from "../../learner/learnerGeneration";
import { clearPaperIntent, createPaperIntent, readPendingPaperIntent, sendPaperIntent } from "./paperIntents";
import { PaperRefusalError } from "./paperService";

// The address has to agree with the workspace's projectUrl and with the storage key of the session
// below.
vi.mock("../../../platform/settings/builtSettings", () => ({
  settings: readSettings({
    VITE_LEARNER_SERVICE_ADDRESS: "https://learner.example",
    VITE_LEARNER_SERVICE_KEY: "public",
  }),
}));

const userId = "00000000-0000-4000-8000-000000000001";
const workspace = { kind: "learner", projectUrl: "https://learner.example", userId } as const;
const document = createDefaultLearnerState(Date.now());
const { state: stateKey } = workspaceStorageKeys(workspace);
/**
 * Serves as order id and review id, and once as the id of a request that the slot doesn't hold.
 */
const id = "11111111-1111-4111-8111-111111111111";
const preview = { kind: "preview", args: { p_symbol: "AAPL", p_side: "buy", p_quantity: 1 } } as const;
const cancel = { kind: "cancel", args: { p_order_id: id } } as const;
const review = {
  kind: "review",
  args: { p_review_id: id, p_expected_revision: 0, p_order_id: null, p_valuation_sequence: 1, p_note: "太急了" },
} as const;

let requests: object[] = [];

// The page is told generation 0 here while saveDocument stores 2, so a test can tell which of the
// two a request takes.
beforeEach(() => {
  requests = [];
  const session = { access_token: "a", refresh_token: "r", expires_at: Date.now(), user: { id: userId } };
  localStorage.setItem("tarnel-learner-auth-v1:https%3A%2F%2Flearner.example", JSON.stringify(session));
  adoptLearnerDataState(userId, 0, { ownerId: userId, closed: false, generation: 0 });
  // The refusal is sent as a 400 with a code, which the service turns into a PaperRefusalError.
  // The parsed body is recorded first, so refused calls count as well.
  vi.spyOn(window, "fetch").mockImplementation(async (input, init) => {
    requests.push(await new Request(input, init).json());
    return Response.json({ code: "P2002", message: "" }, { status: 400 });
  });
});

/** A new training cycle, a reset or a restore gives the document another epoch. */
const saveDocument = (epoch: string) =>
  commitJournal.commitJournalRecord(stateKey, { ...document, __writeEpoch: epoch }, (journal) => ({
    ...journal,
    cloudGeneration: 2,
    paused: true,
  }));

test("requests name the learning space of the stored records, also before any sync run, and only one may wait", async () => {
  await saveDocument("first");
  const intent = await createPaperIntent(workspace, preview);
  expect(intent.generation).toBe(2);
  // A cancel shares the account slot with the preview, so the unsettled preview stands in its way.
  await expect(createPaperIntent(workspace, cancel)).rejects.toThrow("上一次模拟请求尚未核对");

  await expect(sendPaperIntent(workspace, intent)).rejects.toBeInstanceOf(PaperRefusalError);
  // A refusal doesn't clear the slot, so the same request can be read back and sent again.
  await expect(sendPaperIntent(workspace, (await readPendingPaperIntent(workspace))!)).rejects.toThrow("代次已变化");
  const { requestId } = intent;
  const sent = { ...preview.args, p_request_id: requestId, p_generation: 2, p_expected_owner: userId };
  // Both calls carry the same request id and generation 2: a retry repeats the request and doesn't
  // make a new one.
  expect(requests).toEqual([sent, sent]);

  // Clearing with another id leaves the slot alone; only the id that it holds empties it.
  await clearPaperIntent(workspace, id);
  expect((await readPendingPaperIntent(workspace))?.requestId).toBe(requestId);
  await clearPaperIntent(workspace, requestId);
  expect(await readPendingPaperIntent(workspace)).toBeNull();

  // In a blocked space a preview is refused before anything is kept, while a cancel skips that
  // check.
  blockLearningSpace(userId, new LearningSpaceClosedError());
  await expect(createPaperIntent(workspace, preview)).rejects.toBeInstanceOf(LearningSpaceClosedError);
  expect((await createPaperIntent(workspace, cancel)).kind).toBe("cancel");
});

test("a review from before a reset isn't sent any more, and gives way to the next one", async () => {
  await saveDocument("first");
  const intent = await createPaperIntent(workspace, review);
  // The new epoch no longer matches the stamp in the review, which is compared before the call, so
  // no request is recorded.
  await saveDocument("second");
  await expect(sendPaperIntent(workspace, intent)).rejects.toThrow("学习空间或待保存复盘已变化，旧复盘未发送。");
  expect(requests).toEqual([]);

  // Clearing works although the review's stamp is outdated, because the emptied slot is written
  // with the document's current stamp.
  await clearPaperIntent(workspace, intent.requestId, "review");
  expect((await createPaperIntent(workspace, review)).writeStamp?.epoch).toBe("second");
});

test("a damaged request is neither sent nor replaced", async () => {
  const key = `${stateKey}:cloud-paper-intent-v1`;
  await commitJournal.commitJournalRecord(key, { version: 1, kind: "confirm" });
  // The slot is read before the new request is written, and the record fails to parse there, so
  // its text stays as it was.
  await expect(createPaperIntent(workspace, preview)).rejects.toThrow("标记损坏");
  expect(await commitJournal.readLatestCommittedRaw(key)).toContain("confirm");
});
