/** Where a record beside the learner's document belongs. Stored ones keep this order of members. */
export interface StudyTimeScope extends AccountEpoch {
  /** Storage key of the course content that was studied. */
  readonly source: string;
}

export interface AccountEpoch extends Account {
  /** Write epoch of the learner's document. A reset begins a new one, and nothing of an older one may reach it. */
  readonly epoch: string;
}

export interface Account {
  /** Origin of the learner backend; empty without one. */
  readonly project: string;
  /** State key of the learner's workspace. */
  readonly account: string;
}

export function isSameScope(a: StudyTimeScope, b: StudyTimeScope): boolean {
  return a.project === b.project && a.account === b.account && a.epoch === b.epoch && a.source === b.source;
}

/** Begins every key that a side store keeps for an account. */
export function accountPrefix(store: string, { project, account }: Account): string {
  return `${store}:${encodeURIComponent(project)}:${encodeURIComponent(account)}:`;
}
