// `node scripts/run.mjs server/local/main.ts --option`: runs a program of the project. Node.js 20 doesn't read TypeScript, so
// Vite translates each module as it is imported.
import { installPackages } from "./install.mjs";

installPackages();
const { createServer } = await import("vite");
const vite = await createServer({
  configFile: false,
  appType: "custom",
  logLevel: "warn",
  server: { middlewareMode: true, ws: false, watch: null },
  optimizeDeps: { noDiscovery: true },
});
// The program finds its options where Node.js puts them.
process.argv.splice(1, 1);
await vite.ssrLoadModule(`/${process.argv[1]}`);
