/** Says why there are no sample prices for a moment. */
export class NoPrices extends Error {}
