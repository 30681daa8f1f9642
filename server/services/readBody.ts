import { readJson } from "../../src/domain/base/readJson";
import { ServiceRefusal } from "./answers";

/**
 * The body of a request, or nothing when it is larger than that. It is read to its end all the same: browsers send on until
 * somebody has listened, and hear of an earlier refusal late or never.
 */
export async function readBody(request: Request, limit: number): Promise<Uint8Array | undefined> {
  const parts: Uint8Array<ArrayBuffer>[] = [];
  let size = 0;
  for await (const part of (request.body ?? []) as AsyncIterable<Uint8Array<ArrayBuffer>>) {
    size += part.length;
    if (size <= limit) parts.push(part);
  }
  return size <= limit ? new Uint8Array(await new Blob(parts).arrayBuffer()) : undefined;
}

/** What the body holds as JSON; nothing for any other text. */
export async function parsedBody(request: Request, limit: number): Promise<unknown> {
  const body = await readBody(request, limit);
  if (!body) throw new ServiceRefusal(413, "TOO_LARGE");
  try {
    return readJson(new TextDecoder().decode(body));
  } catch {
    return undefined;
  }
}
