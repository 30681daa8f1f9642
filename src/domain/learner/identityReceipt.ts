import { normalizeProjectUrl, parsedAddress } from "../base/addresses";
import { lowerCaseUuid } from "../base/ids";
import { timeText } from "../base/instants";
import { parsedRecord } from "../base/parsedRecord";
import { type Clean, conforms, exactRecord, oneOf, optional, text, where } from "../base/schema";
import { workspaceStorageKeys } from "./storageKeys";

/** Says how far the deletion of an account has come, so that it can go on after whatever interrupted it. */
export type IdentityCleanupReceipt = Readonly<Omit<Clean<typeof storedReceipt>, "__commitRevision">>;

export interface KnownReceipt extends IdentityCleanupReceipt {
  /** Nothing that lasts has it, so it ends with the page. */
  readonly temporary: boolean;
}

interface ReceiptCopy {
  readonly receipt: IdentityCleanupReceipt;
  readonly durable: boolean;
}

/** `requested`: the server may have deleted the account. `confirmed`: it has. `complete`: this device has forgotten it too. */
const phases = ["requested", "confirmed", "complete"] as const;

const storedReceipt = where(
  exactRecord({
    version: oneOf(1),
    /** The learner's state key. */
    scope: text(),
    ownerId: lowerCaseUuid,
    projectUrl: where(text(), isNormalized),
    /** Names the deletion on this device. The server never hears of it. */
    requestId: lowerCaseUuid,
    phase: oneOf(...phases),
    createdAt: timeText,
    __commitRevision: optional((revision) => revision),
  }),
  ({ projectUrl, ownerId: userId, scope }) =>
    workspaceStorageKeys({ kind: "learner", projectUrl, userId }).state === scope,
);

export function parseIdentityCleanupReceipt(raw: string): IdentityCleanupReceipt {
  const stored = parsedRecord(raw);
  if (!conforms(storedReceipt, stored)) throw new Error("本机注销清理回执损坏，未清理任何记录。");
  const { __commitRevision: _revision, ...receipt } = stored;
  return receipt;
}

/** What the copies of a receipt amount to: the furthest one counts. */
export function mergeIdentityCleanupCopies(copies: readonly ReceiptCopy[]): KnownReceipt | undefined {
  const [first, ...others] = copies;
  if (!first) return undefined;
  const agree = others.every(({ receipt }) =>
    (["scope", "requestId", "createdAt"] as const).every((name) => receipt[name] === first.receipt[name]),
  );
  if (!agree) throw new Error("注销回执副本不一致，未执行清理，请保留记录核对。");
  const { receipt } = copies.reduce((best, copy) =>
    phases.indexOf(copy.receipt.phase) > phases.indexOf(best.receipt.phase) ? copy : best,
  );
  const lasting = copies.some((copy) => copy.durable && copy.receipt.phase === receipt.phase);
  return { ...receipt, temporary: !lasting };
}

function isNormalized(address: string): boolean {
  return parsedAddress(address) !== undefined && normalizeProjectUrl(address) === address;
}
