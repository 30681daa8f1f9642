import { utf8Length } from "../../domain/base/utf8";
import type { LearnerWorkspace } from "../../domain/learner/storageKeys";
import { devicePreferences } from "../../platform/phone";
import { localTextStore } from "../../platform/textStore";
import { commitJournal } from "../../state/journal/commitJournal";

/** What is stored under a key, wherever earlier releases put it. */
export interface LegacySource {
  readonly key: string;
  readonly durable: string | null;
  readonly mirror: string | null;
  readonly preferences: string | null;
}

const maxBytes = 41_943_040;

/**
 * Earlier releases named records by the learner alone. Another backend may have had a learner of the same id, so nobody can
 * tell whose they are: they are given out, but never taken in.
 */
export async function findLegacySources({ userId }: LearnerWorkspace): Promise<LegacySource[]> {
  const state = `tarnel-learner-state-v1:${userId}`;
  const others = ["entry", "questionnaire"].map((record) => `tarnel-learner-${record}-v1:${userId}`);
  const sources = await Promise.all(
    [state, ...others, `${state}:challenge`].map(async (key): Promise<LegacySource> => {
      const reads = [
        commitJournal.readLatestCommittedRaw(key),
        localTextStore().get(key),
        devicePreferences().get(key),
      ];
      const [durable = null, mirror = null, preferences = null] = await Promise.all(reads);
      return { key, durable, mirror, preferences };
    }),
  );
  return sources.filter(({ durable, mirror, preferences }) =>
    [durable, mirror, preferences].some((raw) => raw !== null),
  );
}

export function legacySourcesFile({ projectUrl, userId }: LearnerWorkspace, sources: readonly LegacySource[]): string {
  const file = {
    format: "tarnel-unclaimed-learner-sources",
    version: 1,
    inspectedFor: { projectUrl, userId },
    provenance: "Backend ownership is unknown. Not a current-account backup and not automatically restorable.",
    exportedAt: new Date().toISOString(),
    sources,
  };
  const text = JSON.stringify(file, null, 2);
  if (utf8Length(text) > maxBytes) throw new Error("旧来源超过交互导出容量，原文保留，请联系维护者分批导出。");
  return text;
}
