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

/** More than any request has. Only a picture takes megabytes, and that is one long text. */
const mostValues = 10_000;

/** What the body holds as JSON; nothing for any other text. */
export async function parsedBody(request: Request, limit: number): Promise<unknown> {
  const body = await readBody(request, limit);
  // Megabytes of tiny values would unfold to more memory than a function has.
  if (!body || mostValuesIn(body) > mostValues) throw new ServiceRefusal(413, "TOO_LARGE");
  try {
    return readJson(new TextDecoder().decode(body));
  } catch {
    return undefined;
  }
}

/** At least as many as the JSON text has: each follows a bracket, a brace or a comma, but for the first. */
function mostValuesIn(json: Uint8Array): number {
  let count = 0;
  // "[", "{" and ","
  for (const byte of json) if (byte === 0x5b || byte === 0x7b || byte === 0x2c) count += 1;
  return count;
}
