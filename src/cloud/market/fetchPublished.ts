import { askForJson, askService, type ServiceAnswer, ServiceError } from "../askService";

interface PublishedDocument {
  readonly address: string;
  /** In bytes. */
  readonly largest: number;
  readonly unavailable: string;
  readonly tooLarge: string;
}

/** A cheap phone's line may need minutes for a day's prices, and all is well as long as they keep coming. */
const request = { patience: 12_000, mayBeRedirected: true };

/** Prices are the same for everybody, so the request doesn't tell who asks. */
export async function fetchPublished(
  address: string,
  unavailable: string,
  signal?: AbortSignal,
): Promise<ServiceAnswer["bytes"]> {
  const { ok, bytes } = await askService(address, { ...request, signal });
  if (!ok) throw new Error(unavailable);
  return bytes;
}

export async function fetchPublishedJson({
  address,
  largest: largestAnswer,
  unavailable,
  tooLarge,
}: PublishedDocument): Promise<unknown> {
  // A source that isn't set has an empty address, which would ask for the open page.
  if (!address) throw new Error(unavailable);
  return askForJson(address, { ...request, largestAnswer }).catch((error: unknown) => {
    if (!(error instanceof ServiceError)) throw error;
    throw new Error(error.fault === "tooLarge" ? tooLarge : unavailable);
  });
}
