/** What to tell a learner about a failure: its own sentence, if it has one. */
export function errorText(error: unknown, otherwise: string): string {
  return (error instanceof Error && error.message) || otherwise;
}
