import { isPlainRecord } from "../../domain/base/schema";

/** Texts of parts that were written before. They stay right, since nobody changes a part of a record in place. */
const partTexts = new WeakMap<object, string>();

/**
 * The JSON text of a record. One save changes little of a learner document, and turning all of it into text again would hold
 * up the page for longer than anything else that the save does.
 */
export function recordText(record: object): string {
  // Maps are put together in the same way: of all lessons' answers, only one lesson's are new.
  return joinedText(record, (part) => (isPlainRecord(part) ? joinedText(part, JSON.stringify) : JSON.stringify(part)));
}

function joinedText(record: object, write: (part: object) => string): string {
  const members = Object.entries(record).flatMap(([name, value]: [string, unknown]) => {
    const text = typeof value === "object" && value !== null ? partText(value, write) : JSON.stringify(value);
    return text === undefined ? [] : `${JSON.stringify(name)}:${text}`;
  });
  // Braces around the finished text would make the browser copy all of it once more when it is stored.
  return ["{", ...members.flatMap((member) => [",", member]).slice(1), "}"].join("");
}

function partText(part: object, write: (part: object) => string): string {
  const text = partTexts.get(part) ?? write(part);
  partTexts.set(part, text);
  return text;
}
