import { expect, test } from "vitest";
import { findFolderCircles, importsBelow } from "./folderCircles";

test("finds what leads in a circle, also by way of a third folder", () => {
  const imports = [
    { from: "src/a/page.ts", to: "src/b/deep/part" },
    { from: "src/b/part.ts", to: "src/c/part" },
    { from: "src/c/part.ts", to: "src/a/part" },
    { from: "src/c/part.ts", to: "src/d/part" },
    { from: "src/d/part.ts", to: "src/d/inner/part" },
    { from: "src/d/inner/part.ts", to: "src/d/part" },
  ];
  expect(findFolderCircles(imports)).toEqual([
    "src/a/page.ts → src/b/deep/part",
    "src/b/part.ts → src/c/part",
    "src/c/part.ts → src/a/part",
  ]);
});

test.each(["src", "server"])("folders in %s import each other in one direction", (root) => {
  expect(findFolderCircles(importsBelow(root))).toEqual([]);
});
