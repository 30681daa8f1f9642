import { matchRoutes } from "react-router";
import type { RoutePage } from "./routePage";
import { pages } from "./routes";

/** Every address with its page, in the form in which the router takes them. */
export const places = Object.values(pages).flatMap((tab) =>
  Object.entries<RoutePage>(tab).map(([path, page]) => ({ path, page, caseSensitive: true })),
);
const pageByPath = new Map(places.map(({ path, page }) => [path, page]));

/** The page at an address as the table describes it. Nothing where no page stands. */
export function pageAt(pathname: string): Partial<RoutePage> {
  // The router weighs all addresses against each other each time, which most needn't wait for.
  return pageByPath.get(pathname) ?? matchRoutes(places, pathname)?.[0]?.route.page ?? {};
}
