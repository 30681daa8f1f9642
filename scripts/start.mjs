// `npm start` and, with --live, `npm run dev`: the whole product in this process.
import { installPackages } from "./install.mjs";

installPackages();
const { importTypeScript } = await import("./typescript.mjs");
await importTypeScript("/server/local/main.ts");
