import { expect, test } from "vitest";
import { tabForPath } from "./tabs";

test.each([
  ["/", "learn"],
  ["/learning-cards", "learn"],
  ["/practice?lesson=1", "learn"],
  ["/practice/?lesson=1", "learn"],
  ["/practice/results?lesson=1", "tools"],
  ["/practice", "tools"],
  ["/tool/mentor", "tools"],
  ["/lab/tasks", "tools"],
  ["/market", "portfolio"],
  ["/asset/AAPL", "portfolio"],
  ["/leaderboard", "leaderboard"],
  ["/study-calendar", "profile"],
  ["/account/settings", "profile"],
  ["/profile/nowhere", "profile"],
  ["/nowhere", "learn"],
])("%s belongs to the tab %s", (address, tab) => {
  const { pathname, search } = new URL(address, "https://strivana.invalid");
  expect(tabForPath(pathname, search)).toBe(tab);
});
