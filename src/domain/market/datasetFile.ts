import { dayKey, timeText } from "../base/instants";
import { matching, oneOf, text, where } from "../base/schema";
import { clockTolerance } from "./quoteEvidence";

/** A publisher's community data set and the pages that its files must name. */
export interface DatasetSource {
  readonly publisher: string;
  readonly sourceUrl: string;
  readonly licenseUrl: string;
}

/** The deeds of the licences that prices come under. */
export const licensePages = {
  "CC-BY-SA-4.0": "https://creativecommons.org/licenses/by-sa/4.0/",
  "CC-BY-4.0": "https://creativecommons.org/licenses/by/4.0/",
};

/** What the files of a data set state about themselves. */
export function datasetHeader(source: DatasetSource, dataset: "options" | "stocks", maxAttribution: number) {
  return {
    provider: oneOf(`${source.publisher}/${dataset}`),
    currency: oneOf("USD"),
    license: oneOf("CC-BY-SA-4.0"),
    sourceUrl: oneOf(source.sourceUrl),
    licenseUrl: oneOf(source.licenseUrl),
    sourceCommit: matching(/^[0-9a-v]{32}$/),
    asOf: dayKey,
    retrievedAt: timeText,
    attribution: where(text(0, maxAttribution), (attribution) => attribution.includes(source.publisher)),
  };
}

/** Prices can't be fetched before their day, nor in the future of the device that reads them. */
export function isRetrievedInTime(file: { asOf: string; retrievedAt: string }, now: number): boolean {
  return file.retrievedAt.slice(0, 10) >= file.asOf && Date.parse(file.retrievedAt) <= now + clockTolerance;
}
