import { normalizeProjectUrl } from "../domain/base/addresses";
import { isPlainRecord } from "../domain/base/schema";
import {
  type IdentityCleanupReceipt,
  type KnownReceipt,
  mergeIdentityCleanupCopies,
  parseIdentityCleanupReceipt,
} from "../domain/learner/identityReceipt";
import { identityCleanupKey, type LearnerWorkspace, workspaceStorageKeys } from "../domain/learner/storageKeys";
import { broadcast } from "../platform/broadcast";
import { phone } from "../platform/phone";
import { localTextStore } from "../platform/textStore";
import { tell } from "../platform/windowEvents";
import { commitJournal } from "./journal/commitJournal";
import { listIdentityCleanupReceipts } from "./journal/identityDeletion";

const receiptSuffix = identityCleanupKey("");
const changes = broadcast("tarnel-identity-cleanup-v1");
/** Receipts that no store has taken yet, by key. */
const held = new Map<string, IdentityCleanupReceipt>();

/** Beside the journal. Any one of them is enough to remember a deletion by. */
const textStores = () => [localTextStore(), phone()?.preferences].filter((store) => store !== undefined);

// Pages that show the deleted learner stop, in every tab.
changes.subscribe((message) => isPlainRecord(message) && tell("tarnel-identity-cleanup-updated"));
window.addEventListener("storage", ({ key }) => {
  if (key === null || key.endsWith(receiptSuffix)) tell("tarnel-identity-cleanup-updated");
});

/** Throws when nobody can know whether there is one. */
export async function readIdentityCleanupReceipt(workspace: LearnerWorkspace): Promise<KnownReceipt | undefined> {
  const { state } = workspaceStorageKeys(workspace);
  const key = identityCleanupKey(state);
  const reads = [commitJournal.readLatestCommittedRaw(key), ...textStores().map((store) => store.get(key))];
  const found = await Promise.allSettled(reads);
  const copies = found.flatMap((read) =>
    read.status === "fulfilled" && read.value !== null
      ? { receipt: parseIdentityCleanupReceipt(read.value), durable: true }
      : [],
  );
  const last = held.get(key);
  const all = last ? [...copies, { receipt: last, durable: false }] : copies;
  if (all.some(({ receipt }) => receipt.scope !== state)) throw new Error("注销回执不属于当前空间。");
  if (all.length === 0 && found.some(({ status }) => status === "rejected"))
    throw new Error("本机注销回执暂无法读取，不能认定没有清理任务。");
  const receipt = mergeIdentityCleanupCopies(all);
  if (receipt?.phase === "complete") held.delete(key);
  return receipt;
}

/** `mustPersist`: throws unless something that lasts has taken it. */
export async function writeIdentityCleanupReceipt(
  { version, scope, ownerId, projectUrl, requestId, phase, createdAt }: IdentityCleanupReceipt,
  mustPersist = false,
): Promise<KnownReceipt> {
  const key = identityCleanupKey(scope);
  const raw = JSON.stringify({ version, scope, ownerId, projectUrl, requestId, phase, createdAt });
  const receipt = parseIdentityCleanupReceipt(raw);
  held.set(key, receipt);
  const written = await Promise.allSettled([
    commitJournal.commitJournalRecord(key, receipt),
    ...textStores().map((store) => store.set(key, raw)),
  ]);
  const durable = written.some(({ status }) => status === "fulfilled");
  if (durable) held.delete(key);
  changes.post({ projectUrl });
  tell("tarnel-identity-cleanup-updated");
  if (mustPersist && !durable) throw new Error("注销请求尚未持久保存，未请求服务端删除，请恢复存储后重试。");
  return { ...receipt, temporary: !durable };
}

/** The deletions of a project's accounts that aren't over. `failed`: there may be more. */
export async function listIdentityCleanupJobs(projectUrl: string): Promise<{ jobs: KnownReceipt[]; failed: boolean }> {
  const project = normalizeProjectUrl(projectUrl);
  const prefix = `tarnel-learner-state-v1:${encodeURIComponent(project)}:`;
  const owners = new Set(
    [...held.values()].flatMap((receipt) => (receipt.projectUrl === project ? receipt.ownerId : [])),
  );
  let failed = false;
  const orFail = async <Result>(work: Promise<Result>) =>
    work.catch(() => {
      failed = true;
      return undefined;
    });

  for (const raw of (await orFail(listIdentityCleanupReceipts(project))) ?? []) {
    const receipt = await orFail(Promise.resolve(raw).then(parseIdentityCleanupReceipt));
    if (receipt?.projectUrl === project) owners.add(receipt.ownerId);
  }
  for (const store of textStores())
    for (const key of (await orFail(store.keys())) ?? [])
      if (key.startsWith(prefix) && key.endsWith(receiptSuffix))
        owners.add(key.slice(prefix.length, -receiptSuffix.length));

  const read = async (userId: string) => readIdentityCleanupReceipt({ kind: "learner", projectUrl: project, userId });
  const receipts = await Promise.all([...owners].map((userId) => orFail(read(userId))));
  const jobs = receipts.flatMap((receipt) => (receipt && receipt.phase !== "complete" ? receipt : []));
  return { jobs: jobs.toSorted(byAge), failed };
}

function byAge(one: KnownReceipt, other: KnownReceipt): number {
  const [a, b] = [one, other].map(({ createdAt, requestId }) => `${createdAt} ${requestId}`) as [string, string];
  return a < b ? -1 : 1;
}
