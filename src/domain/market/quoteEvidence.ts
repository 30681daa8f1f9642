import { plainHttpsAddress } from "../base/addresses";
import { isInstantText } from "../base/instants";
import { type Clean, filledText, matching, record, type Schema, text, where } from "../base/schema";

/** Where the price of a paper order came from and when, as the order keeps it. */
export type QuoteEvidence = Clean<typeof evidence>;

/** How far two clocks may disagree before one's present lies in the other's future. */
export const clockTolerance = 5 * 60_000;

const controlCharacter = /[^ -~\u{80}-\u{10ffff}]/u;
const timePattern = /^\d{4}-\d{2}-\d{2}(?:T\d{2}:\d{2}:\d{2}(?:\.\d{1,3})?Z)?$/;
// The platform reads the 30th of February as the 2nd of March; the date it prints gives that away.
const time = where(
  matching(timePattern),
  (value) => isInstantText(value) && new Date(value).toISOString().startsWith(value.slice(0, 10)),
);
const evidence = record({
  provider: where(filledText(120), (name) => !controlCharacter.test(name)),
  sourceUrl: where(text(1, 500), (address) => plainHttpsAddress(address) !== undefined),
  quotedAt: time,
  retrievedAt: where(time, (value) => value.includes("T")),
});

export const validateQuoteEvidence: Schema<QuoteEvidence> = where(
  evidence,
  ({ quotedAt, retrievedAt }) => Date.parse(quotedAt) <= Date.parse(retrievedAt) + clockTolerance,
);

/** The evidence as an order placed at that time may carry it. */
export function evidenceForOrder(value: unknown, orderedAt: number): QuoteEvidence | undefined {
  const checked = validateQuoteEvidence(value);
  return checked && Date.parse(checked.retrievedAt) <= orderedAt + clockTolerance ? checked : undefined;
}
