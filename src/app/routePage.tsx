import type { ComponentType } from "react";
import { Navigate, useLocation } from "react-router";
import { lazyComponent } from "../ui/primitives/lazyComponent";

export type TabId = "learn" | "tools" | "portfolio" | "leaderboard" | "profile";

/** How a page differs from the others. Most don't. */
export interface PageOptions {
  /** A lesson hides the bars and keeps notices short. A page alone in the window has neither. Both never move in. */
  readonly frame?: "lesson" | "alone";
  /** Class of the frame, for style sheets that dress it for this page. */
  readonly mark?: `is-${string}`;
  readonly motion?: "none";
  /** What stands there until the page has come, where it has words of its own. */
  readonly loading?: string;
  /** Guests see the page itself, or what stands here for it. From all other pages they go to the questionnaire. */
  readonly guests?: "pages" | "accountEntry";
  /** The tab to mark where it isn't the one that the page stands under. */
  readonly tab?: (query: URLSearchParams) => TabId | false;
  /** Whether the page says how fresh the courses are. In compact places only a failure is worth a word. */
  readonly courseNotice?: "full" | "compact";
}

export interface RoutePage extends PageOptions {
  readonly Page: ComponentType;
  /** Brings the page's module before the page is shown. */
  readonly fetch?: () => Promise<unknown>;
  /** Fetched ahead of its first visit, so that it opens without a network too. */
  readonly isCore?: true;
}

type Load<Name extends string> = () => Promise<Record<Name, ComponentType>>;

/** A page that learners need every day, also without a network. `blocks` fetches what the page holds in modules of their own. */
export function core<Name extends string>(
  name: Name,
  load: Load<Name>,
  { blocks, ...options }: PageOptions & { readonly blocks?: () => Promise<unknown> } = {},
): RoutePage {
  const Page = lazyComponent(name, load);
  return { ...options, Page, fetch: () => Promise.all([Page.fetch(), blocks?.()]), isCore: true };
}

/** A page that is fetched when somebody opens it. */
export function onDemand<Name extends string>(name: Name, load: Load<Name>, options?: PageOptions): RoutePage {
  const Page = lazyComponent(name, load);
  return { ...options, Page, fetch: Page.fetch };
}

export function redirect(to: string): RoutePage {
  return {
    Page: function Redirect() {
      return <Navigate to={to} replace state={useLocation().state} />;
    },
  };
}
