/** The sentence with which a check refuses; empty when it accepts. For rules that hold over many inputs. */
export function refusalOf(check: () => unknown): string {
  try {
    check();
    return "";
  } catch (error) {
    return error instanceof Error ? error.message : `no error: ${String(error)}`;
  }
}
