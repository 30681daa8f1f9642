import { type ReactNode, Suspense } from "react";
import { useLocation } from "react-router";
import { LazyPageBoundary } from "../ui/primitives/LazyPageBoundary";
import { Status } from "../ui/primitives/Status";
import { useInterfaceText } from "../ui/text/interfaceText";

/** Stands in for a page while its module comes, and when it doesn't. */
export function PageFrame({
  loading = "正在打开页面…",
  children,
}: {
  loading?: string | undefined;
  children: ReactNode;
}) {
  const translate = useInterfaceText();
  const placeholder = (
    <div className="page page-placeholder">
      <Status busy>{translate(loading)}</Status>
    </div>
  );
  return (
    <LazyPageBoundary resetKey={useLocation().pathname} isWholePage>
      <Suspense fallback={placeholder}>{children}</Suspense>
    </LazyPageBoundary>
  );
}
