/*
 * Keeps a list of assets that grows page by page and follows what is typed. Setting a search
 * starts the effect, which waits briefly, asks the service and merges the answer into the listing.
 * The listing remembers which search it answers, and comparing that with the current one tells
 * whether the hook is busy. After a failure it also waits for the network to return and then
 * repeats the same search.
 */
import { useEffect, useLayoutEffect, useState } from "react";
import { type AssetPage, searchAnalysisAssets } from "../../../cloud/services/analysisService";
import { onReturn } from "../../../platform/learnerReturn";
import { stoppable } from "../../../platform/stoppable";

/**
 * Compared by identity and not by content, so an equal copy counts as a new search.
 */
interface Search {
  readonly query: string;
  readonly page: number;
}

/** What is known, and the search that it answers. */
type Listing = AssetPage & { readonly search?: Search; readonly problem?: unknown };

/**
 * Has no search, just like the hook before its first start, so nothing counts as busy until then.
 */
const nothing: Listing = { assets: [], hasMore: false, warning: "" };
const typingPause = 250;

/** The assets that the analysis service knows, page by page. Each search ends the one before. */
export function useAssetSearch() {
  const [search, setSearch] = useState<Search>();
  const [listing, setListing] = useState(nothing);
  useEffect(() => {
    if (!search) return undefined;
    return stoppable((signal) => {
      // Each key replaces the search and clears this timer, so a quickly typed word costs one
      // request. Later pages and repeats wait as well.
      const timer = setTimeout(async () => {
        // A failure becomes a value, so both outcomes pass the same check for an aborted search.
        const found = await searchAnalysisAssets(search.query, search.page, signal).catch((problem: unknown) => ({
          problem,
        }));
        if (!signal.aborted) setListing((before) => listingAfter(before, search, found));
      }, typingPause);
      signal.addEventListener("abort", () => clearTimeout(timer));
    });
  }, [search]);

  const hasFailed = listing.problem !== undefined;
  // Whoever reads of the failure can count on it.
  useLayoutEffect(() => {
    if (!hasFailed) return undefined;
    // The copy has the same query and page, but as a new object it runs the effect again. If page
    // 2 failed, page 2 is asked for again and the assets of page 1 stay.
    const repeat = (to: string) => to === "network" && setSearch((failed) => failed && { ...failed });
    return stoppable((signal) => onReturn(repeat, signal));
  }, [hasFailed]);

  const start = (query: string) => {
    setListing(nothing);
    setSearch({ query, page: 1 });
  };
  return {
    ...listing,
    query: search?.query ?? "",
    busy: listing.search !== search,
    start,
    // Builds on the current search, so the query stays and the answer is added to the known
    // assets.
    loadMore: () => search && setSearch({ ...search, page: search.page + 1 }),
  };
}

function listingAfter(before: Listing, search: Search, found: AssetPage | { problem: unknown }): Listing {
  // Keeps the assets found so far, but takes away the offer of more until a search succeeds.
  if ("problem" in found) return { ...before, search, hasMore: false, problem: found.problem };
  // Pages may overlap when the list has changed in between.
  const added = found.assets.filter(
    ({ symbol, exchange }) => !before.assets.some((known) => known.symbol === symbol && known.exchange === exchange),
  );
  // Built from the answer and not from the listing before, so an earlier problem disappears. With
  // 20 known assets and a page of 20 that repeats 2 of them, 38 remain.
  return { ...found, search, assets: [...before.assets, ...added] };
}
