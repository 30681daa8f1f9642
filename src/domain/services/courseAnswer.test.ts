import { expect, test } from "vitest";
import { bestPages, questionWords } from "./courseAnswer";

test("pages about the question come before those that mention it, and those without a word of it don't come", () => {
  const page = (heading: string, body: string) => ({ title: "A", heading, body });
  const pages = [
    page("other", "Nothing of it here."),
    page("mention", `Delta is one of many words. ${"There is much more to say about shares. ".repeat(5)}`),
    page("about", "Delta tells how much an option moves. Delta lies between 0 and 1."),
    page("Delta", "See the next page."),
  ];
  const found = bestPages(questionWords("What is delta?"), pages);
  expect(found.map(({ heading }) => heading)).toEqual(["Delta", "about", "mention"]);
});
