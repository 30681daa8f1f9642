import { mkdtempSync, realpathSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { runInNewContext } from "node:vm";
import { createServer } from "vite";
import { expect, test } from "vitest";
import { evaluatedData } from "./evaluatedData.mjs";

test("browsers get the data alone, and get it anew when a source changes or joins", async () => {
  const root = realpathSync(mkdtempSync(join(tmpdir(), "evaluated-data-")));
  const write = (name: string, text: string) => writeFileSync(join(root, name), `export const text = ${text};`);
  write("a.text.ts", String.raw`"it's \\ \n \"here\""`);
  writeFileSync(
    join(root, "all.data.ts"),
    `export default Object.values(import.meta.glob("./*.text.ts", { eager: true, import: "text" }));`,
  );
  const server = await createServer({
    root,
    configFile: false,
    logLevel: "silent",
    plugins: [evaluatedData()],
    server: { middlewareMode: true, ws: false },
  });
  const delivered = async () => {
    const { code } = (await server.transformRequest("/all.data.ts"))!;
    return runInNewContext(/JSON.parse\(.+\)/.exec(code)![0], { JSON }) as unknown;
  };
  try {
    expect(await delivered()).toEqual(['it\'s \\ \n "here"']);
    write("a.text.ts", `"changed"`);
    await expect.poll(delivered).toEqual(["changed"]);
    write("b.text.ts", `"new"`);
    await expect.poll(delivered).toEqual(["changed", "new"]);
  } finally {
    await server.close();
    rmSync(root, { recursive: true });
  }
});
