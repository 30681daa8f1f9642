import { useEffect } from "react";
import { type RouteObject, useRoutes } from "react-router";
import { useLearnerSession } from "../cloud/session/learnerSession";
import { AppShell } from "./AppShell";
import { NotFoundPage } from "./NotFoundPage";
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
  try {
    for (const [, { preload }] of addresses) await preload?.();
  } catch {
    // Without a network. A page that is opened asks for its module itself.
  }
}
