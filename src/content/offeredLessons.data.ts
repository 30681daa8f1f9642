import { isSelfAuthoredLesson } from "../domain/course/lesson";
import { builtInLibrary } from "./builtInLibrary";

/** The built-in lessons that can be opened, with all their texts. */
export default builtInLibrary.filter((lesson) => !isSelfAuthoredLesson(lesson));
