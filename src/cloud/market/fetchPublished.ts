import { readJson } from "../../domain/base/readJson";

/** How long a source of prices may take, its body included. */
const deadline = 12_000;

interface PublishedDocument {
  readonly address: string;
  /** In characters. */
  readonly maxLength: number;
  readonly unavailable: string;
  readonly tooLong: string;
}

export function withinDeadline(signal?: AbortSignal): AbortSignal {
  const timeout = AbortSignal.timeout(deadline);
  return signal ? AbortSignal.any([signal, timeout]) : timeout;
}

/** Prices are the same for everybody, so the request doesn't tell who asks. */
export async function fetchPublished(address: string, signal: AbortSignal, unavailable: string): Promise<Response> {
  // A source that isn't set has an empty address, which would ask for the open page.
  if (!address) throw new Error(unavailable);
  const response = await fetch(address, {
    signal,
    credentials: "omit",
    cache: "no-store",
    referrerPolicy: "no-referrer",
  });
  if (!response.ok) throw new Error(unavailable);
  return response;
}

export async function fetchPublishedJson(
  { address, maxLength, unavailable, tooLong }: PublishedDocument,
  signal: AbortSignal,
): Promise<unknown> {
  const text = await (await fetchPublished(address, signal, unavailable)).text();
  if (text.length > maxLength) throw new Error(tooLong);
  return readJson(text);
}
