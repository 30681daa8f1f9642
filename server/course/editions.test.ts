import { expect, test } from "vitest";
import { nextEditions } from "./editions";

const at = Date.parse("2027-02-01T00:00:00Z");
const first = nextEditions([], { "course-a": { title: "A" }, "options-education-28": { title: "O" } }, at);

test("a document gets its next version when it says something else, and only then", () => {
  expect(first.map(({ name, version }) => `${name} ${version}`)).toEqual(["course-a 1", "options-education-28 1"]);
  expect(nextEditions(first, { "options-education-28": { title: "O" }, "course-a": { title: "A" } }, at)).toEqual([]);

  const second = nextEditions(first, { "course-a": { title: "B" }, "options-education-28": { title: "P" } }, at);
  // Devices would take version 2 of the options course for the first.
  expect(second.map(({ version }) => version)).toEqual([2, 3]);
});

test("versions go on growing after a course was away, and dates when the clock went back", () => {
  const onlyOptions = { "options-education-28": { title: "O" } };
  const gone = nextEditions(first, onlyOptions, at - 1000);
  expect(gone).toMatchObject([{ name: "course-a", digest: null, publishedAt: "2027-02-01T00:00:00.001Z" }]);
  expect(nextEditions([...first, ...gone], onlyOptions, at)).toEqual([]);
  const back = nextEditions([...first, ...gone], { ...onlyOptions, "course-a": { title: "A" } }, at);
  expect(back).toMatchObject([{ version: 3, publishedAt: "2027-02-01T00:00:00.002Z" }]);
});
