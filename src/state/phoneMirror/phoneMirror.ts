import type { PlainRecord } from "../../domain/base/schema";
import { identityFenceKey } from "../../domain/learner/storageKeys";
import { devicePreferences } from "../../platform/phone";
import { localTextStore, type TextStore } from "../../platform/textStore";
import { inTime, succeeds } from "../../platform/waiting";
import { type NativeReadResult, type PhoneStores, readNativeRecord } from "./phoneCopies";
import { planNativeWrite } from "./planNativeWrite";

export interface NativeWriteResult {
  readonly revision: number;
  /** The phone's own store refused the record, so that only web storage holds it. */
  readonly fallback: boolean;
  readonly raw: string;
}

const longestWait = 15_000;

/**
 * Where phones keep the records of guests: each in two stores and under up to three keys, of which any may fail or be
 * lost. Callers hold the lock of the key.
 */
export class PhoneMirror {
  readonly #preferences: () => TextStore;
  readonly #web: TextStore;
  /** Writes on their way, by the fence of their learner. */
  readonly #pending = new Map<string, Set<Promise<unknown>>>();

  constructor(preferences = devicePreferences, web = localTextStore()) {
    this.#preferences = preferences;
    this.#web = web;
  }

  async readNativeAccountRecord(key: string): Promise<NativeReadResult> {
    return readNativeRecord(this.#stores, key);
  }

  /** The new revision is above `baseRevision` and above all that is stored. */
  async writeNativeAccountRecord(key: string, record: PlainRecord, baseRevision: number): Promise<NativeWriteResult> {
    const fenceKey = identityFenceKey(key);
    const write = this.#write(key, record, baseRevision, fenceKey);
    if (fenceKey === undefined) return write;
    const writes = this.#pending.get(fenceKey) ?? new Set();
    this.#pending.set(fenceKey, writes.add(write));
    try {
      return await write;
    } finally {
      writes.delete(write);
      if (writes.size === 0) this.#pending.delete(fenceKey);
    }
  }

  /** To be awaited between raising a learner's fence and purging the learner's records. */
  async waitNativeWrites(stateKey: string): Promise<void> {
    const fenceKey = identityFenceKey(stateKey) ?? "";
    const tooLate = () => new Error("原生保存尚未结束，注销清理回执已保留，请稍后重试。");
    for (let writes = this.#pending.get(fenceKey); writes; writes = this.#pending.get(fenceKey))
      await inTime(Promise.allSettled(writes), longestWait, tooLate);
  }

  get #stores(): PhoneStores {
    return { phone: this.#preferences(), web: this.#web };
  }

  async #write(
    key: string,
    record: PlainRecord,
    baseRevision: number,
    fenceKey: string | undefined,
  ): Promise<NativeWriteResult> {
    await this.#assertNotDeleted(fenceKey);
    const { keys, revision, raw } = await planNativeWrite(this.#stores, key, record, baseRevision);
    await this.#assertNotDeleted(fenceKey);

    const { phone, web } = this.#stores;
    const undo = () => this.#removeCopies(keys, raw);
    const [first, ...others] = keys;
    const isOnPhone = await succeeds(phone.set(first, raw));
    let isComplete = isOnPhone;
    // Without the phone's store, the copy in web storage is the record.
    if (isOnPhone) isComplete = await succeeds(web.set(first, raw));
    else await web.set(first, raw);
    await this.#assertNotDeleted(fenceKey, undo);
    for (const copyKey of others)
      for (const store of [phone, web]) isComplete = (await succeeds(store.set(copyKey, raw))) && isComplete;
    await this.#assertNotDeleted(fenceKey, undo);
    if (record.deleted === true && !isComplete) throw new Error("注销围栏已保存，旧本机副本清理未完成。");
    return { revision, fallback: !isOnPhone, raw };
  }

  async #removeCopies(keys: readonly string[], raw: string): Promise<void> {
    for (const key of keys)
      for (const store of [this.#preferences(), this.#web])
        await succeeds(store.get(key).then((stored) => (stored === raw ? store.remove(key) : undefined)));
  }

  /** A learner's fence goes up before the learner's records are purged. */
  async #assertNotDeleted(fenceKey: string | undefined, undo?: () => Promise<void>): Promise<void> {
    if (fenceKey === undefined) return;
    const isRaised = (await this.#web.get(fenceKey)) === "1" || (await this.#preferences().get(fenceKey)) === "1";
    if (!isRaised) return;
    await undo?.();
    throw new Error("此身份已注销，旧原生页面不能重新写入。");
  }
}

export const phoneMirror = new PhoneMirror();
