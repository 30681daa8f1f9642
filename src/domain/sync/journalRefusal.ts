/** A refusal inside a store write that the learner has to act on. It reaches the caller with its own sentence. */
export class JournalRefusalError extends Error {
  override readonly name = "JournalRefusalError";
}
