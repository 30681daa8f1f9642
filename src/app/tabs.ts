import { type TabId, pages } from "./routes";

/** In the order of the bar. Each tab's own page stands at its name. */
export const tabs = Object.keys(pages) as TabId[];

/** The first part of an address decides, also where no page stands behind it. */
const tabByArea = new Map(
  tabs.flatMap((tab) => Object.keys(pages[tab]).map((address) => [areaOf(address), tab] as const)),
);

export function tabForPath(path: string, query = ""): TabId {
  // Practice that a lesson sends the learner to belongs to learning.
  if (/^\/practice\/?$/.test(path) && new URLSearchParams(query).has("lesson")) return "learn";
  return tabByArea.get(areaOf(path)) ?? "learn";
}

function areaOf(path: string): string | undefined {
  return path.split("/")[1];
}
