import { randomBytes, scrypt, timingSafeEqual } from "node:crypto";
import { promisify } from "node:util";
import { digestOf } from "../../../digest";

const derive = promisify<string, Buffer, number, object, Buffer>(scrypt);
/** 32 MB and three rounds: slow for whoever steals the hashes, a fifth of a second for whoever signs in. */
const cost = { N: 2 ** 15, r: 8, p: 3, maxmem: 64 * 2 ** 20 };

export async function hashPassword(password: string): Promise<string> {
  const salt = randomBytes(16);
  return `${salt.toString("hex")}:${(await derive(password, salt, 32, cost)).toString("hex")}`;
}

/** Takes as long without a hash, so that the time doesn't tell whether an account exists. */
export async function passwordMatches(password: string, hash: string | null | undefined): Promise<boolean> {
  const [salt = "", expected = ""] = (hash ?? `${"0".repeat(32)}:${"0".repeat(64)}`).split(":");
  const given = await derive(password, Buffer.from(salt, "hex"), 32, cost);
  return timingSafeEqual(given, Buffer.from(expected, "hex")) && typeof hash === "string";
}

/** Tokens are long enough that a plain hash hides them. */
export function newToken(): string {
  return randomBytes(32).toString("base64url");
}

export function hashToken(token: string): string {
  return digestOf(token);
}
