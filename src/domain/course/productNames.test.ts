/*
 * Checks how texts with earlier product names are shown: in running text, as a learner's name, in
 * questionnaires and as a course subtitle. Stored values matter as much as shown ones, since an
 * untouched old name must survive saving.
 */
import { expect, test } from "vitest";
import { optionsCourseId, optionsCourseNote } from "./optionsCourse";
import {
  cleanQuestionnaireCopy,
  keepStoredDisplayName,
  normalizeCourseSubtitle,
  normalizeLearnerDisplayName,
  normalizeProductName,
} from "./productNames";

// A Chinese character next to the name counts as a word boundary, but a Latin letter or an
// underscore does not, so the second text stays.
test.each([
  ["欢迎使用TARNEL，Strivane学习者", "欢迎使用Strivana，Strivana学习者"],
  ["Tarnels und xTarnel, tarnel_1", "Tarnels und xTarnel, tarnel_1"],
])("%s is shown as %s", (text, shown) => expect(normalizeProductName(text)).toBe(shown));

// Only the exact default names match: case counts, and so does the number of spaces.
test.each([
  ["Tarnel学习者", "Strivana 学习者"],
  ["Tarnel 学习者", "Strivana 学习者"],
  ["Strivane 学习者", "Strivana 学习者"],
  ["Strivane学习者", "Strivane学习者"],
  ["tarnel 学习者", "tarnel 学习者"],
  ["Tarnel  学习者", "Tarnel  学习者"],
])("the learner %s is called %s", (name, shown) => expect(normalizeLearnerDisplayName(name)).toBe(shown));

test("saving an untouched old name keeps it", () => {
  expect(keepStoredDisplayName("Strivana 学习者", "Tarnel学习者")).toBe("Tarnel学习者");
  expect(keepStoredDisplayName("Strivana 学习者", "小林")).toBe("Strivana 学习者");
});

test("questionnaires lose their disclaimers and nothing else", () => {
  // The nested list shows that texts are cleaned at depth while numbers, booleans and null pass
  // through.
  const copy = {
    title: "项目自编 · Tarnel 问卷（非官方）",
    items: ["内容为项目自编，不是官方测评。开始", 3, true, null],
  };
  expect(cleanQuestionnaireCopy({ version: 2, copy })).toEqual({
    version: 2,
    copy: { title: "Strivana 问卷", items: ["开始", 3, true, null] },
  });
});

// In the third row the line break keeps the pattern's dot from matching, so the subtitle isn't
// taken for an old note.
test.each([
  [optionsCourseId, "非Tarnel官方课程", optionsCourseNote],
  [optionsCourseId, "依据用户提供的规划自编", optionsCourseNote],
  [optionsCourseId, "用户提供\n自编", "用户提供\n自编"],
  [optionsCourseId, "Tarnel 期权课", "Strivana 期权课"],
  ["other", "非Tarnel官方课程", "非Tarnel官方课程".replace("Tarnel", "Strivana")],
])("%s: the subtitle %j is shown as %j", (courseId, subtitle, shown) =>
  expect(normalizeCourseSubtitle(courseId, subtitle)).toBe(shown),
);
