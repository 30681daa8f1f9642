import { parsedAddress } from "../../domain/base/addresses";
import { readSettings } from "./settings";

/** What the page may load and whom it may talk to: itself, and the services it was built for. */
export function contentSecurityPolicy(environment: Readonly<Record<string, unknown>>): string {
  const settings = readSettings(environment);
  const services = [
    settings.cryptoQuotesAddress,
    settings.cryptoMetadataAddress,
    settings.courseServiceUrl,
    settings.learnerService?.address ?? "",
    settings.analysisServiceAddress,
    settings.toolServiceAddress,
    settings.optionsFeedAddress,
    settings.hostedApplicationAddress,
  ];
  const own = "'self'";
  const policy: Record<string, readonly string[]> = {
    "default-src": [own],
    "base-uri": [own],
    "form-action": [own],
    "object-src": ["'none'"],
    "script-src": [own],
    "style-src": [own, "'unsafe-inline'"],
    "img-src": [own, "data:", "blob:"],
    "font-src": [own, "data:"],
    "worker-src": [own, "blob:"],
    "manifest-src": [own],
    "frame-src": origins([settings.chartWidgetOrigin]),
    "connect-src": [own, ...origins(services)],
  };
  return Object.entries(policy)
    .map(([directive, sources]) => [directive, ...sources].join(" "))
    .join("; ");
}

/** Relative addresses are the page's own; unusable ones are never asked. */
function origins(addresses: readonly string[]): string[] {
  const absolute = addresses.filter((address) => /^https?:/.test(address)).flatMap((each) => parsedAddress(each) ?? []);
  return [...new Set(absolute.map(({ origin }) => origin))];
}
