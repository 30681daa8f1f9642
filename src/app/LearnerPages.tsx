import { useEffect } from "react";
import { matchRoutes, type RouteObject, useRoutes } from "react-router";
import type { Workspace } from "../domain/learner/storageKeys";
import { useLearnerSession } from "../cloud/session/learnerSession";
import { AppShell } from "./AppShell";
import { NotFoundPage } from "../ui/primitives/NotFoundPage";
import { entryPages, type RoutePage, pages } from "./routes";

const addresses = Object.values(pages).flatMap((tab) => Object.entries<RoutePage>(tab));
const routes: RouteObject[] = [
  {
    element: <AppShell />,
    children: [
      ...addresses.map(([path, { Page }]) => ({ path, element: <Page /> })),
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
  const path = matchRoutes(routes, pathname)?.at(-1)?.route.path;
  const [, asked] = addresses.find(([address]) => address === path) ?? [];
  const { preload = pages.learn["/learn"].preload } = (kind === "guest" ? entryPages.questionnaire : asked) ?? {};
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
    for (const [, { preload }] of addresses) await preload?.();
  } catch {
    // The page says so when the learner opens it.
  }
}
