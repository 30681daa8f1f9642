import { type Schema, text, where } from "../../../domain/base/schema";

export const maxEmailLength = 254;
export const emailPattern = /^[^\s@]+@[^\s@]+\.[^\s@]+$/;

/** The length first: on a long text the pattern takes minutes. */
export const emailAddress: Schema<string> = where(text(0, maxEmailLength), (address) => emailPattern.test(address));

/** Says which address is meant to those who know it, and to nobody else who sees the screen. */
export function maskEmail(address: string): string {
  const [name = "", domain = ""] = address.trim().split("@");
  return `${name.slice(0, 2)}•••@${domain}`;
}
