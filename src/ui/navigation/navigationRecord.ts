import {
  finite,
  integer,
  isPlainRecord,
  matching,
  nullable,
  oneOf,
  record,
  text,
  where,
} from "../../domain/base/schema";
import { toSafeInternalPath } from "./internalPath";

/**
 * A page as the learner left it. It travels in the history entry of the page opened from there, whose back control leads
 * to this very place.
 */
export interface NavigationRecord {
  readonly version: 1;
  /** Whose page it was; see `useNavigationScope`. */
  readonly scope: string;
  /** The router's key of the history entry. */
  readonly key: string;
  readonly path: string;
  /** The part of the portfolio that was in view. */
  readonly view?: PortfolioView;
  readonly y: number;
  readonly index: number | null;
  /** Where that page had been opened from. */
  readonly parent?: NavigationRecord;
  /** What was pressed, and where in the window it stood. */
  readonly anchor?: { readonly id: string; readonly top: number };
}

export type PortfolioView = "portfolio-assets";

/** What the application keeps in the router's state of a history entry. */
export interface NavigationState {
  readonly navigationOrigin?: unknown;
  readonly navigationRestore?: unknown;
  readonly navigationView?: unknown;
  readonly motion?: unknown;
}

const maxNavigationDepth = 6;

const described = record({
  version: oneOf(1),
  scope: text(1),
  key: text(0, 100),
  path: (value) => toSafeInternalPath(value) ?? undefined,
  y: finite(0, 10_000_000),
  index: nullable(integer(0)),
});
const pressed = record({
  id: matching(/^[a-z][\w-]{0,127}$/i),
  top: where(finite(), (top) => Math.abs(top) < 100_000),
});
const portfolioView = oneOf("portfolio-assets");

/** Records of another learner, or from before their records were reset, count as none. */
export function parseNavigationRecord(value: unknown, scope: string, depth = 1): NavigationRecord | null {
  const page = described(value);
  if (!page || page.scope !== scope || !isPlainRecord(value)) return null;
  const view = pathOnly(page.path) === "/portfolio" ? portfolioView(value["view"]) : undefined;
  const parent = depth < maxNavigationDepth ? parseNavigationRecord(value["parent"], scope, depth + 1) : null;
  const anchor = pressed(value["anchor"]);
  return { ...page, ...(view && { view }), ...(parent && { parent }), ...(anchor && { anchor }) };
}

/** A path without its query and fragment. */
export function pathOnly(path: string): string {
  return path.replace(/[?#].*$/s, "");
}
