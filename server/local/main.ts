import { join } from "node:path";
import { parseArgs } from "node:util";
import { endWithShell } from "../../scripts/endWithShell.mjs";
import { builtApplication, liveApplication } from "./application";
import { demonstrationSettings, optionalFeatures } from "./demonstration";
import { startLocalServer } from "./localServer";

const { values } = parseArgs({
  options: {
    all: { type: "boolean", default: false },
    build: { type: "boolean", default: false },
    fresh: { type: "boolean", default: false },
    live: { type: "boolean", default: false },
    port: { type: "string", default: "4780" },
    folder: { type: "string", default: ".local" },
  },
});
const port = Number(values.port);
if (!Number.isInteger(port) || port < 1 || port > 65_535) throw new Error("--port takes a number from 1 to 65535.");

const buildSettings = { ...demonstrationSettings, ...(values.all && optionalFeatures) };
for (const [name, value] of Object.entries(buildSettings)) process.env[name] ??= value;

const application = join(values.folder, "application");
if (values.build) {
  // Whoever starts the server later, waits less.
  await builtApplication(application);
  process.exit();
}

const close = await startLocalServer({
  port,
  folder: values.folder,
  fresh: values.fresh,
  all: values.all,
  database: process.env.STRIVANA_DATABASE,
  openApplication: values.live ? liveApplication : () => builtApplication(application),
});
const address = `http://localhost:${port}`;
console.log(`\n  Strivana  ${address}\n  Mail box  ${address}/mail/\n\n  Stop with Ctrl+C.\n`);

const stop = () => void close().then(() => process.exit(0));
process.once("SIGINT", stop).once("SIGTERM", stop);
endWithShell();
