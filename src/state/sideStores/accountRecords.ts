import { allOf, answerOf, entriesFrom, keysFrom, ObjectDatabase } from "../../platform/objectDatabase";

export interface AccountOwner {
  /** The origin of the learner backend. */
  readonly project: string;
  readonly userId: string;
}

/** Makes the one error that callers get, whatever went wrong. */
type Failure = (cause: unknown) => Error;

/** Whatever older pages still try, nothing is kept for a deleted account any more. */
export class DeletedAccountError extends Error {}

const unreachable = "The records can't be reached.";

/** A database of what accounts keep beside their learner documents. Its keys are JSON lists that begin with the owner. */
export class AccountRecords<Store extends string> {
  readonly #database: ObjectDatabase<Store>;
  readonly #store: Store;

  constructor(name: string, store: Store) {
    this.#store = store;
    this.#database = new ObjectDatabase({
      name,
      version: 1,
      stores: [store],
      openFailure: unreachable,
      blockedFailure: unreachable,
    });
  }

  /** Gives what stands under the key, or nothing. */
  read(owner: AccountOwner, key: string, failure: Failure): Promise<unknown> {
    return this.#read(owner, (records) => answerOf<unknown>(records.get(key)), failure);
  }

  /** Gives every record of the owner. */
  list(owner: AccountOwner, failure: Failure): Promise<unknown[]> {
    const ask = async (records: IDBObjectStore) => {
      const entries = await entriesFrom(records, prefixOf(owner));
      return entries.map(([, record]) => record);
    };
    return this.#read(owner, ask, failure);
  }

  /** Stores what `change` makes of the record, unless it gives the very same. */
  update<Kept>(
    owner: AccountOwner,
    key: string,
    parse: (stored: unknown) => Kept,
    change: (known: Kept) => Kept,
    failure: Failure,
  ): Promise<{ record: Kept; isChanged: boolean }> {
    const changed = this.#database.update(
      [this.#store],
      unreachable,
      (stores) => askFor(stores[this.#store], owner, (records) => answerOf<unknown>(records.get(key))),
      (stored, stores) => {
        const known = parse(stored);
        const record = change(known);
        const isChanged = record !== known;
        if (isChanged) stores[this.#store].put(record, key);
        return { record, isChanged };
      },
    );
    return orFailure(changed, failure);
  }

  /** For accounts that begin anew. */
  clear(owner: AccountOwner, failure: Failure): Promise<void> {
    return this.#clear(owner, false, failure);
  }

  /** For deleted accounts, and for good. */
  forget(owner: AccountOwner, failure: Failure): Promise<void> {
    return this.#clear(owner, true, failure);
  }

  #clear(owner: AccountOwner, isForGood: boolean, failure: Failure): Promise<void> {
    const cleared = this.#database.update(
      [this.#store],
      unreachable,
      (stores) => keysFrom(stores[this.#store], prefixOf(owner)),
      (keys, stores) => {
        for (const key of keys) stores[this.#store].delete(key);
        if (isForGood) stores[this.#store].put({ deleted: true }, tombstoneOf(owner));
      },
    );
    return orFailure(cleared, failure);
  }

  #read<Found>(owner: AccountOwner, ask: (records: IDBObjectStore) => Promise<Found>, failure: Failure) {
    const found = this.#database.read([this.#store], unreachable, (stores) => askFor(stores[this.#store], owner, ask));
    return orFailure(found, failure);
  }
}

export function accountKey({ project, userId }: AccountOwner): string {
  return JSON.stringify([project, userId]);
}

function tombstoneOf(owner: AccountOwner): string {
  return `deleted:${accountKey(owner)}`;
}

/** Ends with the quotation mark after the learner's id, so it fits nobody else's keys. */
function prefixOf(owner: AccountOwner): string {
  return accountKey(owner).slice(0, -1);
}

async function askFor<Found>(
  records: IDBObjectStore,
  owner: AccountOwner,
  ask: (records: IDBObjectStore) => Promise<Found>,
): Promise<Found> {
  const { found, tombstone } = await allOf({
    found: ask(records),
    tombstone: answerOf<unknown>(records.get(tombstoneOf(owner))),
  });
  if (tombstone !== undefined) throw new DeletedAccountError();
  return found;
}

async function orFailure<Result>(work: Promise<Result>, failure: Failure): Promise<Result> {
  try {
    return await work;
  } catch (error) {
    throw failure(error);
  }
}
