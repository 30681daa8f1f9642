import { record, oneOf, text } from "../../domain/base/schema";
import type { LearnerWorkspace } from "../../domain/learner/storageKeys";
import { jsonIfAny } from "../askService";
import { LearnerChangedError, learnerClientFor } from "../learner/learnerClient";
import { askLearnerService } from "../learner/learnerService";
import { type SignInSession, signInService } from "../learner/signInService";
import { confirmIdentityCleanup, requestIdentityCleanup } from "./identityCleanup";

/** Forgets an account that is gone. The application's root knows every store that has something of it. */
export type CleanUpIdentity = (workspace: LearnerWorkspace, requestId: string) => Promise<void>;

export const accountForgotten =
  "学习者账号已注销，当前项目下此账号的本机记录已清理。无法核实归属的旧版来源和已下载文件需单独核对。";

const deletion = record({ message: oneOf("deleted"), userId: text() });

/**
 * Deletes the signed-in learner's account, and what this device has of it. Goes on when the page that began it closes, since
 * all pages of the account do. Throws as long as the account may still be there; afterwards gives what is to be told.
 */
export async function deleteAccount(
  workspace: LearnerWorkspace,
  password: string,
  cleanUp: CleanUpIdentity,
): Promise<string> {
  const { requestId } = await requestIdentityCleanup(workspace);
  const session = await currentSession(workspace.userId);
  const isGone =
    session &&
    ((await isDeleted(session, password)) ||
      // The answer may have got lost, and without one this device could never clean up.
      ((await signInService.isAccountDeleted(session)) && (await isDeleted(session))));
  if (!isGone) throw new Error("注销未完成或结果尚未确认。请核对密码与服务状态；你的学习记录仍保留。");
  return forgetAccount(workspace, requestId, cleanUp);
}

/**
 * For a deletion whose answer never arrived. The old session proves to the server whose account it was, as long as it lasts.
 * Gives what is to be told, or nothing when the account is still there or nobody knows.
 */
export async function recoverDeletion(
  workspace: LearnerWorkspace,
  requestId: string,
  session: SignInSession,
  cleanUp: CleanUpIdentity,
): Promise<string | undefined> {
  const isGone = (await signInService.isAccountDeleted(session)) && (await isDeleted(session));
  return isGone ? forgetAccount(workspace, requestId, cleanUp) : undefined;
}

async function forgetAccount(
  workspace: LearnerWorkspace,
  requestId: string,
  cleanUp: CleanUpIdentity,
): Promise<string> {
  const { userId } = workspace;
  const outcome = await confirmIdentityCleanup(workspace, requestId)
    .then(() => cleanUp(workspace, requestId))
    .then(
      () => accountForgotten,
      () => "服务端账号已注销，本机清理尚待核对。请使用页面上的本机清理任务继续；游客和其他账号的数据保留。",
    );
  try {
    learnerClientFor(userId).signOutHere(userId);
  } catch (error) {
    // Somebody else is here by now, or nobody.
    if (!(error instanceof LearnerChangedError))
      return "账号已注销，但本机退出未完成，请关闭页面并清理学习者登录状态。";
  }
  return outcome;
}

async function currentSession(userId: string): Promise<SignInSession | undefined> {
  try {
    const session = await learnerClientFor(userId).currentSession();
    learnerClientFor(userId);
    return session ?? undefined;
  } catch (error) {
    if (error instanceof LearnerChangedError) throw new Error("操作期间已换号，本次尚未申请注销。", { cause: error });
    return undefined;
  }
}

/** Whoever is gone has no password any more. */
async function isDeleted({ access_token: token, user }: SignInSession, password = ""): Promise<boolean> {
  const body = { password, confirmation: "DELETE", expectedUserId: user.id };
  try {
    const answer = await askLearnerService({ path: "functions/v1/delete-learner-account", token, body });
    return answer.ok && deletion(jsonIfAny(answer))?.userId === user.id;
  } catch {
    return false;
  }
}
