import { expect, test } from "vitest";
import { sha256 } from "./sha256";

test("a text is digested as its UTF-8 bytes, and keeps a leading zero", async () => {
  expect(await sha256("期权")).toBe("175f93318b332f630e7ae22017dd00998456bd66ba339973cd90bfea5929681f");
  expect(await sha256("39")).toBe("0b918943df0962bc7a1824c0555a389347b4febdc7cf9d1254406d80ce44e3f9");
});
