/*
 * Gives tests an in-memory account in place of the network. Creating a backend registers a hook
 * that empties the rows and replaces fetch before each test, so it has to be created at the top of
 * a test file, not inside a test. Requests and direct saves change the same rows, which lets a
 * test play the other device. A learner has to be signed in first, since that sets the owner of
 * later rows.
 */
import { beforeEach, vi } from "vitest";
import { isPlainRecord } from "../../domain/base/schema";
import type { PreferenceKind } from "../../domain/entry/preferenceValue";
import type { LearnerWorkspace } from "../../domain/learner/storageKeys";
import { newLearner, project } from "../../state/questionnaire/questionnaire.testing";

interface Row {
  readonly owner_id: string;
  readonly kind: PreferenceKind;
  readonly revision: number;
  readonly value: unknown;
  readonly updated_at: string;
}

/** Keeps preferences as the learner backend does. Its own tests hold the real one to the same rules. */
export class PreferenceBackend {
  rows: Row[] = [];
  /** Stands in for the answer of the next request. */
  fault: (() => Response) | undefined;
  readonly #receipts = new Map<unknown, number>();
  #userId = "";

  constructor() {
    beforeEach(() => {
      this.rows = [];
      this.fault = undefined;
      vi.spyOn(window, "fetch").mockImplementation(async (input, init) => {
        const body = typeof init?.body === "string" ? JSON.parse(init.body) : undefined;
        // The request is carried out before the fault is asked for, so a save can count although
        // its answer is lost.
        const answer = this.#answer(new URL(new Request(input).url).pathname, body);
        const fault = this.fault?.();
        this.fault = undefined;
        return fault ?? answer;
      });
    });
  }

  /** Somebody whom no other test knows, signed in on this device. */
  async newLearner(email = "ada@example.com") {
    const learner = await newLearner();
    this.signIn(learner.workspace, email);
    return learner;
  }

  signIn({ userId }: LearnerWorkspace, email: string): void {
    this.#userId = userId;
    const session = { access_token: "a", refresh_token: "r", expires_at: Date.now(), user: { id: userId, email } };
    localStorage.setItem(`tarnel-learner-auth-v1:${encodeURIComponent(project)}`, JSON.stringify(session));
  }

  /** What another device of the learner does. */
  save(kind: PreferenceKind, value: unknown): Row {
    const revision = (this.rows.find((row) => row.kind === kind)?.revision ?? 0) + 1;
    const row = { owner_id: this.#userId, kind, revision, value, updated_at: new Date().toISOString() };
    // The saved row moves to the end, so the order of rows is that of the latest saves.
    this.rows = [...this.rows.filter((one) => one.kind !== kind), row];
    return row;
  }

  #answer(path: string, body: unknown): Response {
    if (path.endsWith("/get_learner_data_status")) return Response.json(spaceOf(this.#userId));
    if (!isPlainRecord(body)) return Response.json(this.rows);
    const { p_kind, p_value, p_expected_revision, p_request_id } = body;
    const known = this.rows.find(({ kind }) => kind === p_kind);
    const accepted = this.#receipts.get(p_request_id);
    // Has to come before the revision check, which a repeated request would fail: it still expects
    // 0 where its own save has made 1.
    if (accepted) return Response.json({ preference: known, accepted_revision: accepted, replayed: true });
    // No row counts as revision 0. If the row is at 2, only a request that expects 2 goes through
    // and makes it 3.
    if (p_expected_revision !== (known?.revision ?? 0)) return Response.json({ code: "40001" }, { status: 409 });
    const preference = this.save(p_kind as PreferenceKind, p_value);
    this.#receipts.set(p_request_id, preference.revision);
    return Response.json({ preference, accepted_revision: preference.revision, replayed: false });
  }
}

function spaceOf(ownerId: string) {
  const counts = { profile: 0, preferences: 0, heads: 0, events: 0, receipts: 0 };
  const space = { generation: 0, closed: false, dataStamp: "a".repeat(64), serverTime: "2027-01-05T00:00:00Z" };
  return { schemaVersion: 1, ownerId, counts, ...space };
}
