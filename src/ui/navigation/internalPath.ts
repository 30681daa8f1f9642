import { parsedAddress } from "../../domain/base/addresses";

/** Belongs to no real site, so that an address which leads elsewhere gives itself away. */
const anywhere = "https://strivana.invalid";
const secrets = ["code", "token", "token_hash", "access_token", "refresh_token", "id_token", "password", "handoff"];

/**
 * Path, query and fragment of a place inside the application, in one spelling; null for anything else. Addresses that carry
 * a secret don't count, so that none is ever kept in the history.
 */
export function toSafeInternalPath(value: unknown): string | null {
  if (typeof value !== "string" || value.length > 3000 || !/^\/(?!\/)[^\\\0- ]*$/.test(value)) return null;
  const url = parsedAddress(value, anywhere);
  if (!url) return null;
  const { origin, pathname, search, hash, searchParams } = url;
  // Dot segments may leave a path that begins with two slashes, which names another site.
  if (origin !== anywhere || pathname.startsWith("//")) return null;
  if (/^\/admin(?:\/|$)/.test(pathname) || /%(?:2f|5c|00|0a|0d)/i.test(pathname)) return null;
  const fragment = decoded(hash.slice(1));
  if (fragment === undefined) return null;
  const fragmentQuery = new URLSearchParams(fragment.slice(fragment.indexOf("?") + 1));
  const names = [...searchParams.keys(), ...fragmentQuery.keys()];
  return names.some((name) => secrets.includes(name.toLowerCase())) ? null : pathname + search + hash;
}

function decoded(text: string): string | undefined {
  try {
    return decodeURIComponent(text);
  } catch {
    return undefined;
  }
}
