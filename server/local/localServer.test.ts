import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterAll, beforeAll, expect, onTestFinished, test, vi } from "vitest";
import { type Application, finishedApplication } from "./application";
import { demonstrationKey } from "./demonstration";
import { startLocalServer } from "./localServer";

const folder = mkdtempSync(join(tmpdir(), "strivana-"));
let port: number;

beforeAll(async () => {
  mkdirSync(join(folder, "application"));
  writeFileSync(join(folder, "application/index.html"), "");
  const server = createServer();
  await new Promise<void>((done) => server.listen(0, "localhost", done));
  port = (server.address() as AddressInfo).port;
  await new Promise((done) => server.close(done));
});
afterAll(() => rmSync(folder, { recursive: true }));

async function start(options: { fresh?: boolean } = {}) {
  const openApplication = async () => finishedApplication(join(folder, "application"));
  const close = await startLocalServer({ port, folder, openApplication, ...options });
  onTestFinished(close);
  return close;
}

function signIn(path: string, body: object) {
  const headers = { apikey: demonstrationKey, "content-type": "application/json" };
  return fetch(`http://localhost:${port}/learner/auth/v1/${path}`, {
    method: "POST",
    headers,
    body: JSON.stringify(body),
  });
}

test("accounts and mails survive a restart until they are to be forgotten", async () => {
  const email = "learner@example.com";
  const mailBox = async () => (await fetch(`http://localhost:${port}/mail/`)).text();

  const close = await start();
  await expect(start()).rejects.toThrow(`in use by the server at http://localhost:${port}`);
  expect((await signIn("signup", { email, password: "correct horse battery" })).status).toBe(200);
  await close();

  const closeAgain = await start();
  const token = /\b\d{8}\b/.exec(await mailBox())?.[0];
  expect((await signIn("verify", { type: "email", email, token })).status).toBe(200);
  await closeAgain();

  await start({ fresh: true });
  expect(await mailBox()).not.toContain(email);
  expect((await signIn("token?grant_type=password", { email, password: "correct horse battery" })).status).toBe(400);
});

test("a taken port is named before anything is built", async () => {
  const other = createServer();
  await new Promise<void>((done) => other.listen(port, "localhost", done));
  onTestFinished(() => void other.close());
  const openApplication = vi.fn<() => Promise<Application>>();
  await expect(startLocalServer({ port, folder, openApplication })).rejects.toThrow(`Port ${port} is taken.`);
  expect(openApplication).not.toHaveBeenCalled();
});
