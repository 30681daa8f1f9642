import { type RouteObject, useRoutes } from "react-router";
import { NotFoundPage } from "../ui/primitives/NotFoundPage";
import { AppShell } from "./AppShell";
import { places } from "./pageAt";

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
  return useRoutes(routes);
}
