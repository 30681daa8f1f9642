import { readJson } from "../../domain/base/readJson";
import { optionReplayKey } from "../../domain/learner/storageKeys";
import { type LegacyOptionReplay, validateLegacyOptionReplay } from "../../domain/market/legacyOptionReplay";
import { settings } from "../../platform/settings/builtSettings";

/** The option account of an earlier version, if this learner had one. Only ever read. */
export function readLegacyOptionReplay(stateKey: string): LegacyOptionReplay | null {
  const stored = localStorage.getItem(optionReplayKey(stateKey));
  if (stored === null) return null;
  const replay = validateLegacyOptionReplay(parse(stored), Date.now(), settings.optionsSource);
  if (!replay) throw new Error("历史期权账本校验失败，已停止写入，原记录未覆盖。");
  return replay;
}

function parse(text: string): unknown {
  try {
    return readJson(text);
  } catch {
    throw new Error("历史期权记录损坏，已停止写入，原记录未覆盖。");
  }
}
