/** A refusal inside a store write that the learner has to act on. It reaches the caller with its own sentence. */
export class JournalRefusalError extends Error {
  override readonly name = "JournalRefusalError";
}

/** Study time of a lesson that a sync has yet to bring to its course's new version. It can be counted after that. */
export class LessonMovingError extends JournalRefusalError {}
