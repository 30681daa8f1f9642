import { Suspense, useEffect, useState } from "react";
import { learnerBackendClient, learnerProjectUrl } from "../../cloud/learner/learnerClient";
import { onReturn } from "../../platform/learnerReturn";
import { newestLast } from "../../platform/newestLast";
import { stoppable } from "../../platform/stoppable";
import { hear } from "../../platform/windowEvents";
import { listIdentityCleanupJobs } from "../../state/identityReceipts";
import { LazyPageBoundary } from "../../ui/primitives/LazyPageBoundary";
import { lazyComponent } from "../../ui/primitives/lazyComponent";
import { useDeletedElsewhere } from "./useDeletedElsewhere";

type Listing = Awaited<ReturnType<typeof listIdentityCleanupJobs>>;

/** Hardly anybody ever has one. */
const IdentityCleanupJobs = lazyComponent("IdentityCleanupJobs", () => import("./IdentityCleanupJobs"));

/** Stands above every page while this device still has something of a deleted account. */
export function IdentityCleanupPanel() {
  const deletedElsewhere = useDeletedElsewhere();
  /** "unreadable": nobody knows whether there is anything. */
  const [listing, setListing] = useState<Listing | "unreadable">();
  const [list] = useState(() => newestLast(() => listIdentityCleanupJobs(learnerProjectUrl)));
  const look = () => list().then(setListing, () => setListing("unreadable"));

  useEffect(() => {
    if (!learnerBackendClient) return undefined;
    return stoppable((signal) => {
      const lookAgain = () => void list().then(setListing, () => setListing("unreadable"));
      hear("tarnel-identity-cleanup-updated", lookAgain, signal);
      onReturn((to) => to === "page" && lookAgain(), signal);
      lookAgain();
    });
  }, [list]);

  if (!listing) return null;
  const isOver = listing !== "unreadable" && listing.jobs.length === 0 && !listing.failed;
  if (isOver && !deletedElsewhere) return null;
  return (
    <LazyPageBoundary resetKey={listing}>
      <Suspense>
        <IdentityCleanupJobs listing={listing} deletedElsewhere={deletedElsewhere} onLook={look} />
      </Suspense>
    </LazyPageBoundary>
  );
}
