import type { Workspace } from "../domain/learner/storageKeys";
import { loadPlanHandoff } from "../features/onboarding/usePlanHandoff";
import { type Entrance, entranceFor } from "./entrance";
import { fetchAhead } from "./fetchAhead";
import { pageAt, places } from "./pageAt";
import type { RoutePage } from "./routePage";
import { entryPages, LearnerAccountPage, pages } from "./routes";
import { tabs } from "./tabs";

/** Fetches the page that will most likely open, while the records for it are still being read. */
export async function fetchFirstPage({ kind }: Workspace, pathname: string): Promise<void> {
  await likelyPage(entranceFor(pathname, kind, kind === "learner"), pathname)?.().catch(() => {
    // The page says so when it opens.
  });
}

/** Fetches the pages that this learner or guest will open next. */
export function fetchNextPages({ kind }: Workspace, signal: AbortSignal): void {
  const next = kind === "learner" ? learnersPages : newcomersPages;
  // What the first page still needs comes before.
  const afterFirstPage = setTimeout(() => fetchAhead(next, signal), 1000);
  signal.addEventListener("abort", () => clearTimeout(afterFirstPage));
}

/** Most go from the path into a lesson, and then to a tab. */
const learnersPages = [
  pages.learn["/lesson/:lessonId"],
  ...tabs.map((tab) => pageAt(`/${tab}`)),
  ...places.map(({ page }) => page),
].flatMap(({ isCore, fetch }) => (isCore && fetch) ?? []);

/** After the questions comes an account, which takes the plan up, and then the path with its first lesson. */
const newcomersPages = [
  entryPages.savePlan.fetch,
  LearnerAccountPage.fetch,
  loadPlanHandoff,
  pages.learn["/learn"].fetch,
  pages.learn["/lesson/:lessonId"].fetch,
].flatMap((fetch) => fetch ?? []);

function likelyPage(entrance: Entrance, pathname: string): RoutePage["fetch"] {
  switch (entrance) {
    case "pages":
      return (pathname === "/" ? pages.learn["/learn"] : pageAt(pathname)).fetch;
    case "/learn":
      return pages.learn["/learn"].fetch;
    case "accountEntry":
      return LearnerAccountPage.fetch;
    default:
      return entryPages.questionnaire.fetch;
  }
}
