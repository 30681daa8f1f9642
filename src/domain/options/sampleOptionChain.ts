/** Made-up contracts for learning to read an option chain. `iv` is a fraction. */
export const sampleOptionChain = [
  contract("call-95", "Call", 95, { bid: 8.1, ask: 8.7, volume: 1240, openInterest: 8420, delta: 0.68, iv: 0.31 }),
  contract("call-100", "Call", 100, { bid: 5.6, ask: 6, volume: 2180, openInterest: 12600, delta: 0.52, iv: 0.29 }),
  contract("call-105", "Call", 105, { bid: 3.4, ask: 3.9, volume: 960, openInterest: 7780, delta: 0.38, iv: 0.3 }),
  contract("put-95", "Put", 95, { bid: 3.6, ask: 4, volume: 810, openInterest: 5900, delta: -0.32, iv: 0.33 }),
  contract("put-100", "Put", 100, { bid: 5.3, ask: 5.8, volume: 1540, openInterest: 9900, delta: -0.48, iv: 0.3 }),
  contract("put-105", "Put", 105, { bid: 7.9, ask: 8.5, volume: 690, openInterest: 4600, delta: -0.63, iv: 0.32 }),
];

export type SampleContract = (typeof sampleOptionChain)[number];

/**
 * The sign of delta follows the right: positive for the calls above, negative for the puts. An iv
 * of 0.31 means 31 percent, so it needs multiplying by 100 before it can serve as the model's
 * volatilityPercent.
 */
type Quote = { bid: number; ask: number; volume: number; openInterest: number; delta: number; iv: number };

/**
 * A function declaration is hoisted, which lets the array above call it before this line. The type
 * parameter keeps each id as a literal, so the id of SampleContract is a union of the listed ids.
 */
function contract<const Id extends string>(id: Id, right: "Call" | "Put", strike: number, quote: Quote) {
  return { id, symbol: "EDU", expiry: "2027-01-15", right, strike, ...quote };
}
