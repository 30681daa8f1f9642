import { execFileSync, spawn } from "node:child_process";
import { once } from "node:events";
import { existsSync } from "node:fs";
import { chown, mkdtemp, stat } from "node:fs/promises";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { setTimeout as wait } from "node:timers/promises";
import { Client } from "pg";

const programs = "/usr/lib/postgresql/15/bin";

export const postgresIsInstalled = existsSync(programs);

/** Starts a Postgres of its own, reachable on this machine alone, and gives its address. Stopping it removes its files. */
export async function startPostgres(): Promise<{ address: string; stop(): Promise<void> }> {
  const directory = await mkdtemp(join(tmpdir(), "strivana-postgres-"));
  // Postgres refuses to run as root. Its package brings a user for it, with a home.
  const { uid, gid } = await stat("/var/lib/postgresql");
  const user = process.getuid?.() === 0 && { uid, gid };
  if (user) await chown(directory, uid, gid);
  const set = ["--no-sync", "--auth=trust", "--username=postgres", "--encoding=UTF8", "--locale=C"];
  execFileSync(`${programs}/initdb`, [...set, directory], { ...user, stdio: "ignore" });

  // The shell's input closes when this process ends, however it ends, and neither server nor files are left behind.
  const server = spawn(
    "sh",
    [
      "-c",
      '"$@" & read -r _; kill -INT $!; wait; rm -r "$0"',
      directory,
      `${programs}/postgres`,
      "-D",
      directory,
      "-k",
      directory,
      "-h",
      "",
      "-F",
    ],
    { ...user, stdio: ["pipe", "ignore", "ignore"] },
  );
  const address = `postgres://postgres@localhost/postgres?host=${directory}`;
  for (let tries = 0; !(await answers(address)); tries += 1) {
    if (tries === 500) throw new Error("Postgres did not start.");
    await wait(20);
  }
  return {
    address,
    async stop() {
      server.stdin.end();
      await once(server, "exit");
    },
  };
}

async function answers(address: string): Promise<boolean> {
  const client = new Client(address);
  try {
    await client.connect();
    await client.end();
    return true;
  } catch {
    return false;
  }
}
