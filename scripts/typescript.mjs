import { createServer } from "vite";

/**
 * Runs a TypeScript module of the project in this process: Node.js 20 doesn't read TypeScript, so Vite translates each
 * module as it is imported.
 * @param {string} path from the project's root
 * @returns {Promise<any>}
 */
export async function importTypeScript(path) {
  const vite = await createServer({
    configFile: false,
    appType: "custom",
    logLevel: "warn",
    server: { middlewareMode: true, ws: false, watch: null },
    optimizeDeps: { noDiscovery: true },
  });
  return vite.ssrLoadModule(path);
}
