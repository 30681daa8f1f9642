import { readJson } from "./readJson";
import { isPlainRecord, type PlainRecord } from "./schema";

/**
 * A learner document is a long text that every save meets several times: as the record that it follows, as the copy that
 * guards it. The last ones are kept, newest first. Nobody changes a parsed record, so all may share it.
 */
let known: readonly { readonly json: string; readonly record: PlainRecord | undefined }[] = [];
const worthKeeping = 50_000;
const keptTexts = 2;

/** The record that a JSON text holds, if it is one. */
export function parsedRecord(json: string): PlainRecord | undefined {
  if (json.length < worthKeeping) return parse(json);
  const last = known.find((text) => text.json === json) ?? { json, record: parse(json) };
  keep(last);
  return last.record;
}

/** Spares a text that was just made of a record from being parsed. */
export function keepRecord(json: string, record: PlainRecord): void {
  if (json.length >= worthKeeping) keep({ json, record });
}

function keep(last: (typeof known)[number]): void {
  if (last !== known[0]) known = [last, ...known.filter((text) => text !== last)].slice(0, keptTexts);
}

function parse(json: string): PlainRecord | undefined {
  try {
    const value = readJson(json);
    return isPlainRecord(value) ? value : undefined;
  } catch {
    return undefined;
  }
}
