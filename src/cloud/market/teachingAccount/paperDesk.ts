import { errorText } from "../../../domain/base/errorText";
import type { LearnerWorkspace } from "../../../domain/learner/storageKeys";
import type { PaperIntent, PaperRequest } from "../../../domain/market/teachingAccount/paperIntent";
import { paperOrderLabels } from "../../../domain/market/teachingAccount/paperLabels";
import type { PaperLearningResponse } from "../../../domain/market/teachingAccount/paperLearningReply";
import type { ServerPaperAccountSnapshot } from "../../../domain/market/teachingAccount/serverPaperReply";
import { LiveValue } from "../../../platform/liveValue";
import { onReturn } from "../../../platform/learnerReturn";
import { stoppable } from "../../../platform/stoppable";
import { commitJournal } from "../../../state/journal/commitJournal";
import { deliverAccountFile } from "../../account/accountFile";
import { exportServerPaperAccount } from "./paperExport";
import {
  clearPaperIntent,
  createPaperIntent,
  type PaperSlot,
  paperSlotKey,
  paperSlotOf,
  readPendingPaperIntent,
  sendPaperIntent,
} from "./paperIntents";
import { PaperRefusalError, readPaperLearning, readServerPaperAccount } from "./paperService";

export interface PaperDeskStatus {
  /** The first look at the account has ended, however it went. */
  readonly loaded: boolean;
  /** One thing at a time, for the whole page. */
  readonly busy: boolean;
  readonly snapshot: ServerPaperAccountSnapshot | null;
  readonly learning: PaperLearningResponse | null;
  /** How far the device's clock is ahead of the backend's, in milliseconds. Known once a preview was made here. */
  readonly clockAhead: number;
  readonly account: PaperSlotStatus;
  readonly review: PaperSlotStatus;
  readonly exporting: PaperOutcome;
}

interface PaperSlotStatus extends PaperOutcome {
  /** A request that waits to be settled. */
  readonly pending: PaperIntent | null;
  /** The id of a request that the backend can only refuse again. */
  readonly refused?: string;
}

/** How the last thing went that the learner did there. Empty texts have nothing to say. */
export interface PaperOutcome {
  readonly error: string;
  /** Nothing failed, and yet what was asked for didn't happen. */
  readonly caution: string;
  readonly notice: string;
}

type Place = PaperSlot | "exporting";

const nothingSaid: PaperOutcome = { error: "", caution: "", notice: "" };
const emptySlot: PaperSlotStatus = { pending: null, ...nothingSaid };

const sentences = {
  account: {
    done: "服务端已核对本次请求；模拟资金与本机账户分别记录。",
    failed: "请求未核对，原请求保留。",
    gone: "没有待重试请求，请重新读取账户。",
    givenUp: "已先核对服务端，再停止本机重试。已成交记录不会撤销，未确认预览可在订单中取消。",
    keptUp: "未能核对，原请求保持。",
  },
  review: {
    done: "复盘已保存，关联的情景和绩效来自服务端；账户现金、收益和 XP 不变。",
    failed: "复盘保存未核对。",
    gone: "没有可重试的复盘请求。",
    givenUp: "已核对服务器并停止本机重试；已保存的复盘仍在下方，不会被删除。",
    keptUp: "未能核对，原请求保留。",
  },
} satisfies Record<PaperSlot, object>;

/** A learner's teaching account as one page works on it. */
export class PaperDesk {
  readonly #live = new LiveValue<PaperDeskStatus>({
    loaded: false,
    busy: false,
    snapshot: null,
    learning: null,
    clockAhead: 0,
    account: emptySlot,
    review: emptySlot,
    exporting: nothingSaid,
  });
  readonly get = this.#live.get;
  readonly subscribe = this.#live.subscribe;
  #signal = AbortSignal.abort();
  #learningTurn = 0;

  constructor(readonly workspace: LearnerWorkspace) {}

  /** Reads the account. Gives the function that closes the desk: its calls end, and nobody waits for their outcome. */
  open(): () => void {
    return stoppable((signal) => {
      this.#signal = signal;
      this.#publish({ busy: false });
      for (const slot of ["account", "review"] as const) {
        const follow = () => void this.#followOtherTab(slot);
        const stop = commitJournal.subscribeJournalKey(paperSlotKey(this.workspace, slot), follow);
        signal.addEventListener("abort", stop);
      }
      // Whoever opened the page without a connection needn't ask again.
      onReturn((to) => to === "network" && !this.get().snapshot && void this.refresh(), signal);
      void this.#load(signal);
    });
  }

  async refresh(): Promise<void> {
    await this.#act("account", "读取失败，已有数据保留。", () => this.#read());
  }

  /** Asks for a change. Gives the account afterwards, or nothing when the change isn't confirmed. */
  request(request: PaperRequest): Promise<ServerPaperAccountSnapshot | undefined> {
    return this.#settle(paperSlotOf(request), () => createPaperIntent(this.workspace, request), true);
  }

  /** Sends the pending request again, as it is. */
  retry(slot: PaperSlot): Promise<ServerPaperAccountSnapshot | undefined> {
    return this.#settle(slot, () => readPendingPaperIntent(this.workspace, slot), false);
  }

  /** Forgets the pending request, after a look at what the backend made of it. */
  async giveUp(slot: PaperSlot): Promise<boolean> {
    const { pending } = this.get()[slot];
    return this.#act(slot, sentences[slot].keptUp, async (signal) => {
      const found =
        slot === "account"
          ? { snapshot: await readServerPaperAccount(this.workspace, signal) }
          : { learning: await readPaperLearning(this.workspace, signal) };
      if (pending) await clearPaperIntent(this.workspace, pending.requestId, slot);
      this.#publish(found);
      await this.#readPending(slot);
      if (slot === "account") void this.#readLearning(signal);
      return { notice: sentences[slot].givenUp };
    });
  }

  async exportAccount(translate: (text: string) => string): Promise<void> {
    const { workspace } = this;
    await this.#act("exporting", "导出未完成，原记录保留。", async (signal) => {
      const file = {
        name: "strivana-cloud-paper.json",
        title: "独立教学账户导出",
        read: () => exportServerPaperAccount(workspace, signal),
      };
      await deliverAccountFile(workspace, file, signal, translate);
      return { notice: "已开始导出完整教学账户文件，请确认文件已保存；它不能当作真实资金导入。" };
    });
  }

  async #settle(slot: PaperSlot, open: () => Promise<PaperIntent | null>, isNew: boolean) {
    let settled: ServerPaperAccountSnapshot | undefined;
    await this.#act(slot, sentences[slot].failed, async (signal) => {
      try {
        const intent = await open();
        if (!intent) throw new Error(sentences[slot].gone);
        this.#tell(slot, { pending: intent });
        const snapshot = await this.#send(intent, signal);
        const answeredAt = Date.now();
        this.#take(snapshot);
        const learning = this.#readLearning(signal);
        // What the learner has to look at next comes with it.
        if (intent.kind.startsWith("correction")) await learning;
        if (isNew) this.#setClock(intent.requestId, answeredAt);
        settled = snapshot;
        return outcomeOf(intent, snapshot) ?? { notice: sentences[slot].done };
      } finally {
        await this.#readPending(slot).catch(() => undefined);
      }
    });
    return settled;
  }

  async #send(intent: PaperIntent, signal: AbortSignal): Promise<ServerPaperAccountSnapshot> {
    try {
      return await sendPaperIntent(this.workspace, intent, signal);
    } catch (error) {
      if (error instanceof PaperRefusalError) this.#tell(paperSlotOf(intent), { refused: intent.requestId });
      throw error;
    }
  }

  /** False when it failed, or when something else is under way. */
  async #act(
    place: Place,
    otherwise: string,
    work: (signal: AbortSignal) => Promise<Partial<PaperOutcome> | void>,
  ): Promise<boolean> {
    if (this.get().busy) return false;
    const signal = this.#signal;
    this.#publish({ busy: true });
    this.#tell(place, nothingSaid);
    try {
      this.#tell(place, (await work(signal)) ?? {});
      return true;
    } catch (error) {
      if (!signal.aborted) this.#tell(place, { error: errorText(error, otherwise) });
      return false;
    } finally {
      if (signal === this.#signal) this.#publish({ busy: false });
    }
  }

  async #load(signal: AbortSignal): Promise<void> {
    await this.#act("account", "模拟账户暂时无法读取。", () => this.#read());
    if (!signal.aborted) this.#publish({ loaded: true });
  }

  async #read(): Promise<void> {
    const signal = this.#signal;
    const [snapshot, pending] = await Promise.all([
      readServerPaperAccount(this.workspace, signal),
      readPendingPaperIntent(this.workspace),
    ]);
    this.#publish({ snapshot });
    this.#tell("account", { pending });
    void this.#readLearning(signal);
  }

  async #readLearning(signal: AbortSignal): Promise<void> {
    if (!this.get().snapshot?.account) return;
    const turn = (this.#learningTurn += 1);
    try {
      const [learning, pending] = await Promise.all([
        readPaperLearning(this.workspace, signal),
        readPendingPaperIntent(this.workspace, "review"),
      ]);
      // A later question has the newer answer.
      if (turn !== this.#learningTurn) return;
      this.#publish({ learning });
      this.#tell("review", { pending });
    } catch (error) {
      if (!signal.aborted) this.#tell("review", { error: errorText(error, "复盘暂不可读。") });
    }
  }

  async #readPending(slot: PaperSlot): Promise<void> {
    this.#tell(slot, { pending: await readPendingPaperIntent(this.workspace, slot) });
  }

  /** Another tab has kept a request, or settled one. */
  async #followOtherTab(slot: PaperSlot): Promise<void> {
    if (this.get().busy) return;
    await this.#readPending(slot).catch(() => undefined);
    if (!this.get()[slot].pending) await this.refresh();
  }

  /** Answers may overtake each other. */
  #take(snapshot: ServerPaperAccountSnapshot): void {
    const known = this.get().snapshot?.account;
    if (!known || (snapshot.account?.revision ?? 0) >= known.revision) this.#publish({ snapshot });
  }

  /** A preview that was just made carries the backend's present time. */
  #setClock(requestId: string, answeredAt: number): void {
    const made = this.get().learning?.previews.find(({ request_id }) => request_id === requestId);
    if (made) this.#publish({ clockAhead: answeredAt - Date.parse(made.created_at) });
  }

  #tell<At extends Place>(place: At, change: Partial<PaperDeskStatus[At]>): void {
    this.#publish({ [place]: { ...this.get()[place], ...change } });
  }

  #publish(change: Partial<PaperDeskStatus>): void {
    this.#live.set({ ...this.get(), ...change });
  }
}

/** A confirmation that comes too late is answered like any other. Only the order tells. */
function outcomeOf(intent: PaperIntent, { orders }: ServerPaperAccountSnapshot) {
  if (intent.kind !== "confirm") return undefined;
  const state = orders.find(({ id }) => id === intent.args.p_order_id)?.state ?? "filled";
  return state === "filled" ? undefined : { caution: paperOrderLabels[state] };
}
