import { useEffect } from "react";
import { type RouteObject, useRoutes } from "react-router";
import type { Workspace } from "../domain/learner/storageKeys";
import { useLearnerSession } from "../cloud/session/learnerSession";
import { AppShell } from "./AppShell";
import { NotFoundPage } from "../ui/primitives/NotFoundPage";
import { pageAt, places } from "./pageAt";
import { entryPages, pages } from "./routes";

const routes: RouteObject[] = [
  {
    element: <AppShell />,
    children: [
      ...places.map(({ page: { Page }, ...place }) => ({ ...place, element: <Page /> })),
      { path: "*", element: <NotFoundPage /> },
    ],
  },
];

/** Every page inside the shell. */
export function LearnerPages() {
  const isLearner = useLearnerSession().workspace.kind === "learner";
  useEffect(() => {
    if (!isLearner) return undefined;
    const afterFirstPage = setTimeout(fetchCorePages, 1000);
    return () => clearTimeout(afterFirstPage);
  }, [isLearner]);
  return useRoutes(routes);
}

/** Fetches the page that will most likely open, while the records for it are still being read. */
export function fetchFirstPage({ kind }: Workspace, pathname: string): void {
  const { preload = pages.learn["/learn"].preload } = kind === "guest" ? entryPages.questionnaire : pageAt(pathname);
  preload?.().catch(() => {
    // The page says so when it opens.
  });
}

/** One after the other, so that what the learner opens meanwhile comes first. Most go from the path into a lesson. */
async function fetchCorePages(): Promise<void> {
  // Browsers remember a module that they couldn't fetch, and don't ask for it again until the next reload.
  if (!navigator.onLine) return;
  try {
    await pages.learn["/lesson/:lessonId"].preload?.();
    for (const { page } of places) await page.preload?.();
  } catch {
    // The page says so when the learner opens it.
  }
}
