import { plainHttpsAddress } from "../base/addresses";
import type { CryptoSource } from "./cryptoQuotes";
import { type DatasetSource, licensePages } from "./datasetFile";

/** Where the application reads prices, and what they must name as their origin. */
export interface MarketSettings {
  optionsFeedAddress: string;
  cryptoQuotesAddress: string;
  cryptoMetadataAddress: string;
  optionsSource: DatasetSource;
  stockSource: DatasetSource;
  cryptoSource: CryptoSource;
}

export const samplePublisher = "synthetic-sample";
/** Stands in every file of invented prices. */
export const samplePricesNotice = "Synthetic sample prices, invented for practice. Not market data.";

/**
 * The settings for invented prices, which all come from one folder. Their origin names them as such wherever a learner looks
 * at a price closely. Nothing for an address that can't stand in an order's evidence.
 */
export function sampleMarketSettings(folder: string): MarketSettings | undefined {
  const address = plainHttpsAddress(folder);
  if (!address?.endsWith("/")) return undefined;
  const dataset = { publisher: samplePublisher, sourceUrl: address, licenseUrl: licensePages["CC-BY-SA-4.0"] };
  return {
    optionsFeedAddress: `${address}current-options.json`,
    cryptoQuotesAddress: `${address}crypto-quotes.json`,
    cryptoMetadataAddress: `${address}crypto-metadata.json`,
    optionsSource: dataset,
    stockSource: dataset,
    cryptoSource: { sourceUrl: address, licenseUrl: licensePages["CC-BY-4.0"] },
  };
}
