import { type DailyOptionsFeed, dailyOptionsFeedUrl, validateDailyOptionsFeed } from "../../domain/market/optionsFeed";
import { settings } from "../../platform/settings/builtSettings";
import { fetchPublishedJson } from "./fetchPublished";

/** The file is sound, but this device's clock says that it doesn't exist yet. Then it takes no other price either. */
export class ClockBehindError extends Error {
  constructor() {
    super("这台设备的时间比报价还早，请校准日期和时间");
  }
}

export async function fetchDailyOptionsFeed(): Promise<DailyOptionsFeed> {
  const address = dailyOptionsFeedUrl(settings.optionsFeedAddress);
  if (!address) throw new Error("Daily options feed is not configured");
  const document = {
    address,
    largest: 1_000_000,
    unavailable: "Daily options feed unavailable",
    tooLarge: "Daily options feed too large",
  };
  const published = await fetchPublishedJson(document);
  const feedAt = (now: number) => validateDailyOptionsFeed(published, now, settings.optionsSource);
  const feed = feedAt(Date.now());
  if (feed) return feed;
  throw feedAt(Number.POSITIVE_INFINITY) ? new ClockBehindError() : new Error("Daily options feed failed validation");
}
