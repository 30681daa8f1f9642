// `node scripts/run.mjs server/local/main.ts --option`: runs a program of the project. Node.js 20 doesn't read TypeScript, so
// Vite translates each module as it is imported.
import { installPackages } from "./install.mjs";

installPackages();
const { createLogger, createServer } = await import("vite");
const logger = createLogger("warn");
// Every error comes out below as well.
logger.error = () => {};
const vite = await createServer({
  configFile: false,
  appType: "custom",
  customLogger: logger,
  server: { middlewareMode: true, ws: false, watch: null },
  optimizeDeps: { noDiscovery: true },
});
// The program finds its options where Node.js puts them.
process.argv.splice(1, 1);
try {
  await vite.ssrLoadModule(`/${process.argv[1]}`);
} catch (error) {
  // Plain errors, and those of the system and the database, speak to whoever runs the program. Only others are faults that need
  // their origin.
  const speaks = error instanceof Error && (error.constructor === Error || "code" in error);
  console.error(speaks ? error.message : error);
  process.exit(1);
}
