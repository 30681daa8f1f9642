const key = "tarnel-learning-selected-course";

/** The course whose path was shown last in this tab. */
export function readChosenCourse(): string | null {
  try {
    return sessionStorage.getItem(key);
  } catch {
    return null;
  }
}

/** Browsers may refuse. The path then begins with the learner's own course next time. */
export function writeChosenCourse(courseId: string): void {
  try {
    sessionStorage.setItem(key, courseId);
  } catch {}
}

/** It was chosen for another record than the one that comes now. */
export function forgetChosenCourse(): void {
  try {
    sessionStorage.removeItem(key);
  } catch {}
}
