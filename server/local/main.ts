import { join } from "node:path";
import { parseArgs } from "node:util";
import { builtApplication, liveApplication } from "./application";
import { demonstrationSettings } from "./demonstration";
import { startLocalServer } from "./localServer";

const { values } = parseArgs({
  options: {
    fresh: { type: "boolean", default: false },
    live: { type: "boolean", default: false },
    port: { type: "string", default: "4780" },
    folder: { type: "string", default: ".local" },
  },
});

for (const [name, value] of Object.entries(demonstrationSettings)) process.env[name] ??= value;

const close = await startLocalServer({
  port: Number(values.port),
  folder: values.folder,
  fresh: values.fresh,
  database: process.env.STRIVANA_DATABASE,
  openApplication: values.live ? liveApplication : () => builtApplication(join(values.folder, "application")),
});
console.log(
  `\n  Strivana: http://localhost:${values.port}\n  Mail box: http://localhost:${values.port}/mail/\n\n  Stop with Ctrl+C.\n`,
);

for (const signal of ["SIGINT", "SIGTERM"]) {
  process.once(signal, () => {
    close().then(
      () => process.exit(0),
      (error: unknown) => {
        console.error(error);
        process.exit(1);
      },
    );
  });
}
