/*
 * Pins what counts as a valid wording of the questionnaire and as a valid source for it. Most
 * cases start from a bundled wording given a web source, then change one thing and expect the same
 * refusal text. Others check that the bundled wordings agree with the option counts used for
 * answers, that member order is normalised, and that damaged input fails in no other way.
 */
import { assert, property } from "fast-check";
import { expect, test } from "vitest";
import { damaged } from "../base/damaged.testing";
import { refusalOf } from "../base/refusal.testing";
import { botQuestionnaireSteps } from "../services/botChallenge";
import {
  bundledEntryContentV1,
  bundledEntryContentV2,
  isQuestionnaireSource,
  parseQuestionnaireContent,
} from "./questionnaireDocument";

const refusal = "问卷内容快照无效，原始记录已保留。";

/** A published wording with some members changed. */
function published(change: (snapshot: any) => void = () => {}): unknown {
  // Only the top level is copied. The changes reach into the nested document, so the cases stay
  // independent only if each call hands out a fresh one.
  const snapshot = { ...bundledEntryContentV2(), source: "https://courses.example" };
  change(snapshot);
  return snapshot;
}

test("both wordings that come with the application pass their own check", () => {
  expect(parseQuestionnaireContent(bundledEntryContentV1())).toEqual(bundledEntryContentV1());
  expect(parseQuestionnaireContent(bundledEntryContentV2())).toEqual(bundledEntryContentV2());
});

test("every wording offers as many options as answers may name", () => {
  // The first question is left out because its answers have a fixed range of 0 to 1 rather than
  // one taken from the steps.
  const { start: _start, ...questions } = bundledEntryContentV2().document.questions;
  for (const [id, question] of Object.entries(questions))
    expect(question.options, id).toHaveLength(botQuestionnaireSteps[id as keyof typeof questions].options?.length ?? 0);
});

test("the order of members makes no difference", () => {
  const reversed = (value: unknown): unknown => {
    if (typeof value !== "object" || value === null) return value;
    // Lists keep their order, since answers refer to options by position; only object members are
    // turned round.
    if (Array.isArray(value)) return value.map(reversed);
    return Object.fromEntries(
      Object.entries(value)
        .toReversed()
        .map(([name, member]) => [name, reversed(member)]),
    );
  };
  // Compares texts because toEqual ignores the order of members, which is the very thing under
  // test.
  expect(JSON.stringify(parseQuestionnaireContent(reversed(published())))).toBe(JSON.stringify(published()));
});

test.each<[string, (snapshot: any) => void]>([
  ["a version in text", (snapshot) => (snapshot.schemaVersion = "2")],
  ["another meaning of the answers", (snapshot) => (snapshot.semanticVersion = "options-learning-v3")],
  ["a member of its own", (snapshot) => (snapshot.note = "")],
  ["a question less", (snapshot) => delete snapshot.document.questions.risk],
  ["an option less", (snapshot) => snapshot.document.questions.risk.options.pop()],
  [
    "options in another order",
    (snapshot) => snapshot.document.questions.risk.options.push(snapshot.document.questions.risk.options.shift()),
  ],
  ["a blank text", (snapshot) => (snapshot.document.copy.quizEyebrow = "  ")],
  ["1001 characters", (snapshot) => (snapshot.document.copy.quizEyebrow = "📈".repeat(1001))],
  ["half a character", (snapshot) => (snapshot.document.copy.quizEyebrow = "a\ud83d")],
  ["a NUL", (snapshot) => (snapshot.document.copy.quizEyebrow = "a\0")],
  [
    "more than 60,000 bytes",
    ({ document }) => {
      // Each text keeps to the 1000 characters allowed. The character takes three bytes in UTF-8,
      // so a question gains 6,000 bytes and only the total can be too large.
      for (const question of Object.values<any>(document.questions))
        question.title = question.subtitle = "字".repeat(1000);
    },
  ],
])("a published wording with %s is refused", (_, change) =>
  expect(() => parseQuestionnaireContent(published(change))).toThrow(refusal),
);

test("texts may have 1000 characters, and an expected source must be the one", () => {
  // A string length of 2000, but 1000 characters, which is still accepted.
  const long = published((snapshot) => (snapshot.document.copy.quizEyebrow = "📈".repeat(1000)));
  expect(parseQuestionnaireContent(long, "https://courses.example")).toEqual(long);
  expect(() => parseQuestionnaireContent(long, "https://other.example")).toThrow(refusal);
});

test("a damaged wording is refused in one way only", () => {
  assert(
    property(damaged(bundledEntryContentV2()), (stored) => {
      // Some damage may leave a valid wording, so no refusal is fine too; any other error, such as
      // a TypeError, fails.
      expect(["", refusal]).toContain(refusalOf(() => parseQuestionnaireContent(stored)));
    }),
  );
});

// A web source must be written exactly as an https origin: lower-case host, no closing slash, no
// user name, and no port 443, which is the default. Ports end at 65535, so 99999 can't be one.
test.each([
  ["https://courses.example", true],
  ["https://a-b.courses.example:8443", true],
  ["bundled:options-learning-v2", true],
  ["bundled:entry-v1", false],
  ["http://localhost", false],
  ["https://courses.example/", false],
  ["https://Courses.example", false],
  ["https://courses.example:443", false],
  ["https://courses.example:99999", false],
  ["https://me@courses.example", false],
  ["https://a..example", false],
])("%s as the source of a wording: %s", (source, accepted) => expect(isQuestionnaireSource(source)).toBe(accepted));
