import { text, where } from "./schema";

const uuidPattern = /^[0-9a-f]{8}-[0-9a-f]{4}-[0-9a-f]{4}-[0-9a-f]{4}-[0-9a-f]{12}$/;
const anyCaseUuidPattern = new RegExp(uuidPattern.source, "i");
// Groups and hyphens are checked apart: one pattern for both runs out of stack on a text of many million characters.
const slugCharacters = /^[a-z0-9-]+$/;
const misplacedHyphen = /^-|--|-$/;

/** Records differ in whether they accept capital hex digits, and stored ones rely on it. */
export function isLowerCaseUuid(value: unknown): value is string {
  return typeof value === "string" && uuidPattern.test(value);
}

export function isUuid(value: unknown): value is string {
  return typeof value === "string" && anyCaseUuidPattern.test(value);
}

export const lowerCaseUuid = where(text(), isLowerCaseUuid);
export const uuid = where(text(), isUuid);

/** An id that addresses carry. Other people's backups may hold half a surrogate pair there, at which `encodeURIComponent` throws. */
export const addressedId = (minLength: number, maxLength: number) =>
  where(text(minLength, maxLength), (value) => !/\p{Cs}/u.test(value));

export function isSlug(value: unknown, maxLength = Number.POSITIVE_INFINITY): value is string {
  return (
    typeof value === "string" && value.length <= maxLength && slugCharacters.test(value) && !misplacedHyphen.test(value)
  );
}

/** Plain HTTP pages have no UUID generator, but they do have random bytes. */
export function newRecordId(): string {
  if (typeof crypto.randomUUID === "function") return crypto.randomUUID();
  return Array.from(crypto.getRandomValues(new Uint8Array(16)), (byte) => byte.toString(16).padStart(2, "0")).join("");
}

/** For records whose form asks for a UUID also where the platform makes none. */
export function newUuid(): string {
  const id = newRecordId();
  return id.includes("-") ? id : uuidFromHash(id);
}

/** The same id for the same digest. */
export function uuidFromHash(hash: string): string {
  return hash.replace(/^(.{8})(.{4})(.{4})(.{4})(.{12}).*$/, "$1-$2-$3-$4-$5");
}

export const slug = (maxLength?: number) => where(text(), (value) => isSlug(value, maxLength));
