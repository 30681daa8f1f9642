import { pageAt } from "./pageAt";
import type { TabId } from "./routePage";
import { pages } from "./routes";

/** In the order of the bar. Each tab's own page stands at its name. */
export const tabs = Object.keys(pages) as TabId[];

/** The first part of an address decides, also where no page stands behind it. */
const tabByArea = new Map(
  tabs.flatMap((tab) => Object.keys(pages[tab]).map((address) => [areaOf(address), tab] as const)),
);

export function tabForPath(path: string, query = ""): TabId {
  return pageAt(path).tab?.(new URLSearchParams(query)) || (tabByArea.get(areaOf(path)) ?? "learn");
}

function areaOf(path: string): string | undefined {
  return path.split("/")[1];
}
