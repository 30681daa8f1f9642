import { useEffect } from "react";
import { type RouteObject, useRoutes } from "react-router";
import { useLearnerSession } from "../cloud/session/learnerSession";
import { AppShell } from "./AppShell";
import { NotFoundPage } from "../ui/primitives/NotFoundPage";
import { type RoutePage, pages } from "./routes";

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
    const afterFirstPage = setTimeout(fetchCorePages, 3000);
    return () => clearTimeout(afterFirstPage);
  }, [isLearner]);
  return useRoutes(routes);
}

/** One after the other, so that what the learner opens meanwhile comes first. */
async function fetchCorePages(): Promise<void> {
  // Browsers remember a module that they couldn't fetch, and don't ask for it again until the next reload.
  if (!navigator.onLine) return;
  try {
    for (const [, { preload }] of addresses) await preload?.();
  } catch {
    // The page says so when the learner opens it.
  }
}
