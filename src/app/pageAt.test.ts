import { readdirSync } from "node:fs";
import { expect, test } from "vitest";
import configuration from "../../vite.config";
import { pageAt } from "./pageAt";

test("no page has the address of a folder, which web servers show in its place", () => {
  const folders = [...readdirSync("public"), configuration.build!.assetsDir!];
  expect(folders.filter((name) => pageAt(`/${name}`).Page)).toEqual([]);
});
