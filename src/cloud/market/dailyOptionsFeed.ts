import { type DailyOptionsFeed, dailyOptionsFeedUrl, validateDailyOptionsFeed } from "../../domain/market/optionsFeed";
import { settings } from "../../platform/settings/builtSettings";
import { fetchPublishedJson } from "./fetchPublished";

export async function fetchDailyOptionsFeed(): Promise<DailyOptionsFeed> {
  const address = dailyOptionsFeedUrl(settings.optionsFeedAddress);
  if (!address) throw new Error("Daily options feed is not configured");
  const document = {
    address,
    largest: 1_000_000,
    unavailable: "Daily options feed unavailable",
    tooLarge: "Daily options feed too large",
  };
  const feed = validateDailyOptionsFeed(await fetchPublishedJson(document), Date.now(), settings.optionsSource);
  if (!feed) throw new Error("Daily options feed failed validation");
  return feed;
}
