import { parseProfileDocumentRow, type ProfileDocumentSnapshot } from "../../domain/account/profileReply";
import { type LearnerCaller, learnerRows } from "../learner/learnerCall";

const caller: LearnerCaller = {
  failures: { unconfirmed: "资料读取失败，请检查后端迁移和连接，本机记录保留。" },
};

/** The profile that the account's pages show. Nothing until the learner has saved one. */
export async function readProfileDocument(
  userId: string,
  signal?: AbortSignal,
): Promise<ProfileDocumentSnapshot | undefined> {
  const query = { select: "owner_id,revision,document,updated_at" };
  const [row] = await learnerRows(caller, userId, "learner_profiles", query, { signal });
  return row === undefined ? undefined : parseProfileDocumentRow(row, userId);
}
