import type { IncomingMessage, RequestListener, ServerResponse } from "node:http";
import { isIP } from "node:net";
import { PassThrough, Readable } from "node:stream";
import { pipeline } from "node:stream/promises";
import type { ReadableStream } from "node:stream/web";
import { createGzip } from "node:zlib";
import type { Application } from "./application";
import type { LocalService } from "./service";

/** Here are files and services: what is missing is missing, and no page of the application. So are modules that don't compile. */
const pathsWithoutPages =
  /^\/(?:(?:api|built|market-data|notifications|strivane)\/|(?:src|node_modules|@\w+)\/.*\.\w+$)/;

/** Gives each request to the service whose path it has, else to the application. */
export function serveRequests(
  address: string,
  services: readonly LocalService[],
  application: Application,
): RequestListener {
  const origins = services.flatMap(({ origin, path }) => (origin ? [[origin, path]] : []));
  const editions = services.flatMap(({ origin, edition }) => (origin && edition ? [[origin, edition]] : []));
  const data = (entries: string[][]) => `'${JSON.stringify(Object.fromEntries(entries))}'`;
  // First in the page, so that it comes before the application without holding up the rest.
  const script = `<script defer src="/local/page.js" data-services=${data(origins)} data-editions=${data(editions)}></script>`;

  const answer = async (incoming: IncomingMessage, outgoing: ServerResponse) => {
    if (!isOwnName(incoming.headers.host)) {
      outgoing.writeHead(421, { "content-type": "text/plain" }).end("This server answers to localhost only.");
      return;
    }
    const url = new URL(address + incoming.url);
    const service = services.find(({ path }) => url.pathname.startsWith(path));
    if (service) {
      url.pathname = url.pathname.slice(service.path.length - 1);
      await send(await service.answer(webRequest(incoming, url)), incoming, outgoing);
    } else if (!(await servedAsFile(application, url.pathname, incoming, outgoing))) {
      const isPage = !pathsWithoutPages.test(url.pathname) && ["GET", "HEAD"].includes(incoming.method ?? "");
      const page = isPage && (await application.page(url.pathname)).replace("<head>", `<head>${script}`);
      const headers = {
        "content-type": `text/${page ? "html" : "plain"}; charset=utf-8`,
        "cache-control": "no-cache",
        "content-security-policy": "frame-ancestors 'none'",
      };
      await send(new Response(page || "Not found", { status: page ? 200 : 404, headers }), incoming, outgoing);
    }
  };
  return (incoming, outgoing) => {
    answer(incoming, outgoing).catch((error: unknown) => {
      // Pages give up on what they no longer need, such as the search before the last letter.
      if (error instanceof Error && "code" in error && error.code === "ERR_STREAM_PREMATURE_CLOSE") return;
      console.error(`${incoming.method} ${incoming.url} failed:`, error);
      if (outgoing.headersSent) outgoing.destroy();
      else outgoing.writeHead(500).end();
    });
  };
}

/** Under any other name, a foreign page could have led its own address here, and would read mails and records. */
function isOwnName(host = ""): boolean {
  const name = host.replace(/:\d+$/, "").toLowerCase();
  return /^(?:.+\.)?localhost$/.test(name) || isIP(name.replaceAll(/^\[|\]$/g, "")) !== 0;
}

function servedAsFile(application: Application, path: string, incoming: IncomingMessage, outgoing: ServerResponse) {
  return new Promise<boolean>((done) => {
    outgoing.once("close", () => done(true));
    // The page never leaves as a plain file, without the script that it needs here.
    if (path === "/index.html") done(false);
    else application.serveFile(incoming, outgoing, () => done(false));
  });
}

function webRequest(incoming: IncomingMessage, address: URL): Request {
  const headers = new Headers();
  for (const [name, values = []] of Object.entries(incoming.headersDistinct)) {
    for (const value of values) headers.append(name, value);
  }
  headers.set("x-forwarded-for", incoming.socket.remoteAddress ?? "");
  const method = incoming.method ?? "GET";
  const body = method === "GET" || method === "HEAD" ? null : Readable.toWeb(incoming);
  return new Request(address, { method, headers, body, duplex: "half" } as RequestInit);
}

async function send(response: Response, incoming: IncomingMessage, outgoing: ServerResponse): Promise<void> {
  const { status, headers, body } = response;
  const isText = /^text\/|json|javascript|svg/.test(headers.get("content-type") ?? "");
  const isCompressed = isText && String(incoming.headers["accept-encoding"]).includes("gzip");
  if (isText) headers.append("vary", "accept-encoding");
  if (isCompressed) {
    headers.set("content-encoding", "gzip");
    headers.delete("content-length");
  }
  outgoing.writeHead(status, Object.fromEntries(headers));
  if (!body) outgoing.end();
  else
    await pipeline(Readable.fromWeb(body as ReadableStream), isCompressed ? createGzip() : new PassThrough(), outgoing);
}
