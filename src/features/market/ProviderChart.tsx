import type { ReactNode } from "react";

type ProviderChartProps = { title: string; address: string; className?: string };

/** The chart provider's own page in a frame. Another key loads it anew. */
export function ProviderChart({ title, address, className }: ProviderChartProps) {
  return (
    <iframe
      className={className}
      title={title}
      src={address}
      // oxlint-disable-next-line react/iframe-missing-sandbox -- the provider's page has an origin of its own, so it can't free itself
      sandbox="allow-scripts allow-same-origin allow-popups allow-popups-to-escape-sandbox"
      referrerPolicy="strict-origin-when-cross-origin"
    />
  );
}

type ProviderLinkProps = { to: string; className?: string; children: ReactNode };

/** Leads to the chart at its provider, who may know where its readers come from. */
export function ProviderLink({ to, className, children }: ProviderLinkProps) {
  return (
    <a className={className} href={to} target="_blank" rel="noopener nofollow">
      {children}
    </a>
  );
}
