import { matching, type Schema, text, where } from "../../../domain/base/schema";

export const maxEmailLength = 254;

export const emailAddress: Schema<string> = where(
  matching(/^[^\s@]+@[^\s@]+\.[^\s@]+$/),
  (address) => text(0, maxEmailLength)(address) !== undefined,
);

/** Says which address is meant to those who know it, and to nobody else who sees the screen. */
export function maskEmail(address: string): string {
  const [name = "", domain = ""] = address.trim().split("@");
  return `${name.slice(0, 2)}•••@${domain}`;
}
