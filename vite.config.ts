import react from "@vitejs/plugin-react";
import { defineConfig, type Plugin } from "vite";
import { contentSecurityPolicy } from "./src/platform/settings/contentSecurityPolicy";
import { readSettings } from "./src/platform/settings/settings";

export default defineConfig({
  plugins: [react(), securityPolicy()],
});

/** Writes the policy for the services that this build talks to into the page. */
function securityPolicy(): Plugin {
  let policy: string;
  return {
    name: "security-policy",
    configResolved({ env, command }) {
      policy = contentSecurityPolicy(readSettings(env));
      // Live reload works with inline scripts, which the finished application does without.
      if (command === "serve") policy = policy.replace("script-src", "script-src 'unsafe-inline'");
    },
    transformIndexHtml: { order: "pre", handler: (page) => page.replace("%SECURITY_POLICY%", policy) },
  };
}
