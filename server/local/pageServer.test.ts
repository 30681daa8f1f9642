import { once } from "node:events";
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { createServer, get } from "node:http";
import type { AddressInfo } from "node:net";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { gzipSync } from "node:zlib";
import { afterAll, beforeAll, expect, test, vi } from "vitest";
import { finishedApplication } from "./application";
import { serveRequests } from "./pageServer";
import type { LocalService } from "./service";

const echo: LocalService = {
  path: "/learner/",
  origin: "https://learner.example",
  async answer(request) {
    const { pathname, search } = new URL(request.url);
    return Response.json([
      request.method,
      pathname + search,
      await request.text(),
      request.headers.get("x-forwarded-for"),
    ]);
  },
};
const broken: LocalService = { path: "/broken/", answer: () => Promise.reject(new Error("on purpose")) };

const cancelled = vi.fn<() => void>();
const endless: LocalService = {
  path: "/endless/",
  answer: async () =>
    new Response(new ReadableStream({ start: (body) => body.enqueue(Buffer.from("…")), cancel: cancelled })),
};

const folder = mkdtempSync(join(tmpdir(), "application-"));
const server = createServer();
let address: string;

beforeAll(async () => {
  vi.spyOn(console, "error").mockImplementation(() => {});
  mkdirSync(join(folder, "built"));
  writeFileSync(join(folder, "index.html"), "<head></head>the page");
  writeFileSync(join(folder, "built/main-1a2b.js"), "the script");
  writeFileSync(join(folder, "built/main-1a2b.js.gz"), gzipSync("the script"));
  await new Promise<void>((done) => server.listen(0, "localhost", done));
  address = `http://localhost:${(server.address() as AddressInfo).port}`;
  server.on("request", serveRequests(address, [echo, broken, endless], finishedApplication(folder)));
});
afterAll(() => {
  server.close();
  rmSync(folder, { recursive: true });
});

test.each([
  ["/", 200, "text/html", "the page"],
  ["/index.html", 200, "text/html", "/local/page.js"],
  ["/asset/BRK.B?side=sell", 200, "text/html", "the page"],
  ["//elsewhere.example/learn", 200, "text/html", "the page"],
  ["/built/main-1a2b.js", 200, "text/javascript", "the script"],
  ["/built/main-0000.js", 404, "text/plain", "Not found"],
  ["/api/analysis/report", 404, "text/plain", "Not found"],
  ["/market-data/stock-quotes.json", 404, "text/plain", "Not found"],
  ["/notifications/worker.js", 404, "text/plain", "Not found"],
  ["/src/app/mistyped.tsx", 404, "text/plain", "Not found"],
  ["/src/ui/showcase/", 200, "text/html", "the page"],
  ["/learner/rest/v1/cards?limit=3", 200, "application/json", "/rest/v1/cards?limit=3"],
  ["/broken/", 500, null, ""],
])("%s", async (path, status, type, text) => {
  const response = await fetch(address + path);
  expect(response.status).toBe(status);
  expect(response.headers.get("content-type")?.split(";")[0] ?? null).toBe(type);
  expect(await response.text()).toContain(text);
});

test("texts of the application and of services travel compressed", async () => {
  for (const path of ["/", "/built/main-1a2b.js", "/learner/rest/v1/cards"]) {
    const packed = await fetch(address + path);
    const plain = await fetch(address + path, { headers: { "accept-encoding": "identity" } });
    expect([packed, plain].map(({ headers }) => headers.get("content-encoding"))).toEqual(["gzip", null]);
    expect(await packed.text()).toBe(await plain.text());
  }
});

test("no page can frame the application, and none of another name can read from this server", async () => {
  expect((await fetch(address)).headers.get("content-security-policy")).toBe("frame-ancestors 'none'");
  const statusFor = async (host: string) => {
    const [response] = await once(get(`${address}/learner/`, { headers: { host } }), "response");
    response.resume();
    return response.statusCode;
  };
  const hosts = ["localhost:4780", "127.0.0.1", "[::1]:4780", "evil.example:4780", "localhost.evil.example", "1.evil"];
  expect(await Promise.all(hosts.map(statusFor))).toEqual([200, 200, 200, 421, 421, 421]);
});

test("a service gets method, body and the caller's real address", async () => {
  const response = await fetch(`${address}/learner/auth/v1/token`, {
    method: "POST",
    body: "期权",
    headers: { "x-forwarded-for": "8.8.8.8" },
  });
  const [method, path, body, caller] = await response.json();
  expect([method, path, body]).toEqual(["POST", "/auth/v1/token", "期权"]);
  expect(caller).toMatch(/^(?:127\.0\.0\.1|::1)$/);
});

test("whoever gives up on an answer has seen no failure", async () => {
  vi.mocked(console.error).mockClear();
  const wish = new AbortController();
  await fetch(`${address}/endless/`, { signal: wish.signal });
  wish.abort();
  await expect.poll(() => cancelled.mock.calls.length).toBe(1);
  await new Promise(setImmediate);
  expect(console.error).not.toHaveBeenCalled();
});
