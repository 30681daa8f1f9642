import { useEffect } from "react";
import { type RouteObject, useRoutes } from "react-router";
import type { Workspace } from "../domain/learner/storageKeys";
import { useLearnerSession } from "../cloud/session/learnerSession";
import { stoppable } from "../platform/stoppable";
import { AppShell } from "./AppShell";
import { NotFoundPage } from "../ui/primitives/NotFoundPage";
import { type Entrance, entranceFor } from "./entrance";
import { fetchAhead } from "./fetchAhead";
import { pageAt, places } from "./pageAt";
import type { RoutePage } from "./routePage";
import { entryPages, LearnerAccountPage, pages } from "./routes";
import { tabs } from "./tabs";

const routes: RouteObject[] = [
  {
    element: <AppShell />,
    children: [
      ...places.map(({ page: { Page }, ...place }) => ({ ...place, element: <Page /> })),
      { path: "*", element: <NotFoundPage /> },
    ],
  },
];

/** Most go from the path into a lesson, and then to a tab. */
const likelyPages = [
  pages.learn["/lesson/:lessonId"],
  ...tabs.map((tab) => pageAt(`/${tab}`)),
  ...places.map(({ page }) => page),
].flatMap(({ isCore, fetch }) => (isCore && fetch) ?? []);

/** Every page inside the shell. */
export function LearnerPages() {
  const isLearner = useLearnerSession().workspace.kind === "learner";
  useEffect(() => {
    if (!isLearner) return undefined;
    return stoppable((signal) => {
      // What the first page still needs comes before.
      const afterFirstPage = setTimeout(() => fetchAhead(likelyPages, signal), 1000);
      signal.addEventListener("abort", () => clearTimeout(afterFirstPage));
    });
  }, [isLearner]);
  return useRoutes(routes);
}

/** Fetches the page that will most likely open, while the records for it are still being read. */
export async function fetchFirstPage({ kind }: Workspace, pathname: string): Promise<void> {
  await likelyPage(entranceFor(pathname, kind, kind === "learner"), pathname)?.().catch(() => {
    // The page says so when it opens.
  });
}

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
