import type { BrowserContext, Route } from "@playwright/test";
import { demonstrationOrigins } from "../server/local/demonstration";
import { describeLessons, registerLessons } from "../server/learner/lessonRegistry";
import { noOptionsReference } from "../src/domain/course/courseVersion";
import { flattenCourseLessons } from "../src/domain/course/flattenLessons";
import { emptyCourseContent, publishedCourse } from "../src/domain/course/publishedCourses";
import type { LearnerBackend } from "./learnerBackend";

interface TestCourse {
  readonly lessonIds: readonly string[];
  /** Each lesson asks for the one before. */
  readonly isInOrder?: boolean;
  readonly questionIds?: readonly string[];
}

const publishedAt = new Date(0).toISOString();

/** Small courses for journeys, offered to pages and known to the learner backend. */
export class PublishedCourses {
  /** Of all courses. */
  version = 0;

  constructor(
    private readonly courses: Readonly<Record<string, TestCourse>>,
    private readonly backend: LearnerBackend,
  ) {}

  /** The same lessons in a new version. */
  async publish(): Promise<void> {
    this.version += 1;
    const { version } = this;
    const courses = this.#documents().map(({ courseId, ...document }) =>
      publishedCourse(courseId, "published", {
        ...document,
        version,
        publishedAt,
        origin: demonstrationOrigins.courses,
      }),
    );
    const lessons = flattenCourseLessons({ ...emptyCourseContent, courses }, false, false, noOptionsReference);
    await registerLessons(this.backend.database, await describeLessons(lessons));
  }

  async connect(context: BrowserContext): Promise<void> {
    await context.route(`${demonstrationOrigins.courses}/**`, (route) => this.#offer(route));
  }

  async #offer(route: Route): Promise<void> {
    this.backend.requests.push(new URL(route.request().url()).pathname);
    const { version } = this;
    const rows = this.#documents().map((document) => {
      const { courseId: id, title, subtitle } = document;
      return { id, slug: id, title, subtitle, status: "published", version, document, published_at: publishedAt };
    });
    const catalog = { format: "tarnel-public-catalog", version: 1, revision: version, rows };
    const json = { ...catalog, totalCount: rows.length, nextId: null };
    await route.fulfill({ json, headers: { "access-control-allow-origin": "*" } }).catch(() => undefined);
  }

  #documents() {
    return Object.entries(this.courses).map(([courseId, { lessonIds, isInOrder, questionIds = ["q1", "q2"] }]) => ({
      schemaVersion: 1 as const,
      courseId,
      title: courseId,
      subtitle: "",
      lessons: lessonIds.map((id, index) => ({
        id,
        title: id,
        dayLabel: "",
        paperRewardEligible: true,
        ...(isInOrder && index > 0 && { requiresCompletedLessonIds: [lessonIds[index - 1]!] }),
        pages: ["First", "Second"].map((heading) => ({ heading, body: "…" })),
        questions: questionIds.map((questionId) => ({
          id: questionId,
          prompt: questionId,
          choices: ["A", "B"],
          answer: "B",
          explanation: "",
        })),
      })),
    }));
  }
}
