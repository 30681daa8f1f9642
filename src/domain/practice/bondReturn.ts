export interface BondTrade {
  readonly purchasePrice: number;
  /** Paid in full once a year. */
  readonly coupon: number;
  readonly years: number;
  readonly salePrice: number;
}

/** Both as shares of the purchase price: the coupon of a year, and all that the trade brought, not annualised. */
export function bondReturn({ purchasePrice, coupon, years, salePrice }: BondTrade) {
  return {
    currentYield: coupon / purchasePrice,
    totalReturn: (coupon * years + salePrice - purchasePrice) / purchasePrice,
  };
}
