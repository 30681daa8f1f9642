import { useContext, useEffect, useEffectEvent, useState } from "react";
import { type AccountStanding, findAccount } from "../../cloud/account/accountStanding";
import { accountForgotten, forgetAccount } from "../../cloud/account/deleteAccount";
import { requestIdentityCleanup } from "../../cloud/account/identityCleanup";
import { learnerBackendClient, learnerProjectUrl } from "../../cloud/learner/learnerClient";
import type { KnownReceipt } from "../../domain/learner/identityReceipt";
import { onReturn } from "../../platform/learnerReturn";
import { stoppable } from "../../platform/stoppable";
import { useTask } from "../../ui/task/useTask";
import { IdentityCleanupContext } from "./identityCleanup";
import { useLearnerAuth } from "./learnerAuth";

/** An account that may be gone while this device still has its records. */
interface Remains {
  readonly ownerId: string;
  /** Missing as long as nobody can tell whether the account is gone. */
  readonly clear?: () => Promise<void>;
}

/**
 * Finds out what became of deletions whose end nobody heard, and clears up after those that this device asked for. About the
 * records of an account that was deleted elsewhere, its learner decides.
 */
export function useRemains(
  jobs: readonly KnownReceipt[],
  deletedElsewhere: string | undefined,
  onChange: () => Promise<void>,
) {
  const loadCleanUp = useContext(IdentityCleanupContext);
  const { setNotice } = useLearnerAuth();
  const task = useTask("本机清理未完成，可继续同一次操作。");
  const [standings, setStandings] = useState<Readonly<Record<string, AccountStanding>>>({});

  const forget = async (ownerId: string) => {
    const workspace = workspaceOf(ownerId);
    const { requestId } = await requestIdentityCleanup(workspace);
    setNotice(await forgetAccount(workspace, requestId, await loadCleanUp()));
  };
  const finish = ({ ownerId, requestId }: KnownReceipt) =>
    task.run(async () => {
      const cleanUp = await loadCleanUp();
      await cleanUp(workspaceOf(ownerId), requestId);
      learnerBackendClient?.signOutHere(ownerId);
      setNotice(accountForgotten);
      await onChange();
    });
  const find = (ownerId: string) =>
    findAccount(ownerId).then((standing) => {
      setStandings((known) => ({ ...known, [ownerId]: standing }));
      return standing;
    });
  const settle = async (open: readonly KnownReceipt[]) => {
    for (const job of open) {
      if (job.phase === "confirmed") await finish(job);
      else if ((await find(job.ownerId)) === "deleted") await forget(job.ownerId);
    }
  };

  const goOn = useEffectEvent(async (open: typeof isEarlier) => {
    // Whatever fails, the receipt is still there the next time.
    await settle(jobs.filter(open)).catch(() => undefined);
  });
  useEffect(() => {
    void goOn(isEarlier);
    return stoppable((signal) => onReturn((to) => to === "network" && void goOn(() => true), signal));
  }, []);

  const remains: Remains[] = jobs.flatMap((job) => {
    const { ownerId } = job;
    if (job.phase === "confirmed") return { ownerId, clear: () => finish(job) };
    // Most often only the password was wrong, which this page has said when it happened. A new page asks first.
    const isOver = standings[ownerId] === "present" || (isEarlier(job) && !standings[ownerId]);
    return isOver ? [] : { ownerId };
  });
  if (deletedElsewhere !== undefined && jobs.every(({ ownerId }) => ownerId !== deletedElsewhere)) {
    remains.push({ ownerId: deletedElsewhere, clear: () => task.run(() => forget(deletedElsewhere)) });
  }
  return {
    remains,
    task,
    lookAgain: () =>
      task.run(async () => {
        await settle(jobs.filter(({ phase }) => phase === "requested"));
        await onChange();
      }),
  };
}

/** An earlier page began it. */
function isEarlier({ createdAt }: KnownReceipt): boolean {
  return Date.parse(createdAt) < performance.timeOrigin;
}

function workspaceOf(userId: string) {
  return { kind: "learner", projectUrl: learnerProjectUrl, userId } as const;
}
