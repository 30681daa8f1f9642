/*
 * Checks which failures may speak to a learner in their own words. Chinese alone isn't enough: a
 * `TypeError`, a `DOMException` or a bare string still gets the fallback.
 */
import { expect, test } from "vitest";
import { errorText } from "./errorText";

test.each([
  ["a sentence for learners", new Error("名称已被使用。"), "名称已被使用。"],
  ["a calculation that says what is wrong", new RangeError("行权价无效"), "行权价无效"],
  ["what only developers understand", new Error("The record went back."), "请重试。"],
  ["a browser that speaks Chinese", new TypeError("加载失败"), "请重试。"],
  ["a full disk", new DOMException("空间不足", "QuotaExceededError"), "请重试。"],
  ["no error at all", "名称已被使用。", "请重试。"],
])("%s", (_, failure, text) => expect(errorText(failure, "请重试。")).toBe(text));
