/** What parts of a page tell each other, and what they say about it. */
interface News {
  /** The learner's record was written. */
  "tarnel-account-updated": void;
  /** Something new waits to be sent to the account. Most of it may wait until the learner pauses, and some for longer. */
  "tarnel-learning-queued": { readonly storageKey: string; readonly when?: "now" | "later" };
  /** Lessons that the learner has begun came to a new version of their course. */
  "tarnel-lessons-moved": void;
  /** The learner doesn't look at the lesson any more. */
  "tarnel-study-paused": void;
  /** A learner's records are being erased or replaced, or no longer are. */
  "tarnel-data-action-updated": { readonly storageKey: string };
  /** The records under the state key were replaced as a whole. */
  "tarnel-workspace-rebuilt": { readonly storageKey: string };
  /** The deletion of an account has come further, here or in another tab. */
  "tarnel-identity-cleanup-updated": void;
  /** Answers to the questionnaires changed. `scope` is the state key. */
  "tarnel-preferences-updated": { readonly scope: string };
  "tarnel-learning-xp-confirmed": { readonly ownerId: string; readonly generation: number };
  /** A guest's name and avatar have arrived in the account. */
  "tarnel-profile-imported": { readonly userId: string };
  "tarnel-cloud-notebook-v1": { readonly deleted: string };
  /** What a device knows of a lesson in the cloud changed, or everything that it kept for an account is gone. */
  "tarnel-learning-events-v1": { readonly key: string } | { readonly deleted: string };
  /** The check-in requests under this key changed. */
  "tarnel-learner-growth-v1": string;
  "strivane:settings-changed": void;
  /** The learner's own motion preference has been applied to the page. */
  "tarnel:motion-preference": void;
  "tarnel:interaction-feedback-preferences": void;
}

/** Steps back that somebody on the page may take, in the order in which they are asked for. */
export type StepBack = "tarnel:request-overlay-dismiss" | "tarnel:request-entry-back" | "tarnel:request-lesson-exit";

export function tell<Name extends keyof News>(name: Name, ...[detail]: News[Name] extends void ? [] : [News[Name]]) {
  window.dispatchEvent(new CustomEvent(name, { detail }));
}

/** Until the signal is aborted. */
export function hear<Name extends keyof News>(name: Name, react: (detail: News[Name]) => void, signal: AbortSignal) {
  window.addEventListener(name, (event) => react((event as CustomEvent<News[Name]>).detail), { signal });
}

/** Tells whether somebody has taken the step. */
export function requestStepBack(step: StepBack): boolean {
  return !window.dispatchEvent(new Event(step, { cancelable: true }));
}

/** Whoever can't take the step now answers `false`. */
export function takeStepBack(step: StepBack, take: () => boolean | void, signal: AbortSignal): void {
  const answer = (request: Event) => {
    if (take() !== false) request.preventDefault();
  };
  window.addEventListener(step, answer, { signal });
}
