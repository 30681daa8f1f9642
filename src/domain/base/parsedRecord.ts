import { isPlainRecord, type PlainRecord } from "./schema";

/** The record that a JSON text holds, if it is one. */
export function parsedRecord(json: string): PlainRecord | undefined {
  try {
    const value: unknown = JSON.parse(json);
    return isPlainRecord(value) ? value : undefined;
  } catch {
    return undefined;
  }
}
