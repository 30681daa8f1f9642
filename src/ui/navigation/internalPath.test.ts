import { expect, test } from "vitest";
import { toSafeInternalPath } from "./internalPath";

test.each([
  ["/learning?tab=mini#top", "/learning?tab=mini#top"],
  ["/a/../tools/./x", "/tools/x"],
  ["/administer", "/administer"],
  ["/account?encoded=1&codes=2", "/account?encoded=1&codes=2"],
  ["/学习", "/%E5%AD%A6%E4%B9%A0"],
])("%s leads to %s", (path, clean) => expect(toSafeInternalPath(path)).toBe(clean));

test.each([
  ["another site", "//example.com"],
  ["another site, hidden behind a dot", "/.//example.com"],
  ["another site, behind a way back", "/a/..//example.com"],
  ["a relative path", "learn"],
  ["no text", 7],
  ["a blank", "/a b"],
  ["a tab", "/a\tb"],
  ["a backslash", "/\\example.com"],
  ["too long", `/${"a".repeat(3000)}`],
  ["administration", "/x/../admin/users"],
  ["a hidden slash", "/a%2Fb"],
  ["a hidden line end", "/a%0d"],
  ["a sign-in code", "/account?CODE=1"],
  ["a token in the fragment", "/account#access_token=1"],
  ["a token behind the fragment's question mark", "/account#/done?x=1&token=2"],
  ["a token spelled with escapes", "/account#%74oken=1"],
  ["a broken escape", "/learn#%E5%A"],
])("nothing leads to %s", (_, path) => expect(toSafeInternalPath(path)).toBeNull());
