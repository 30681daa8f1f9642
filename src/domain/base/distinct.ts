/**
 * Finds duplicates by comparing a Set's size with the list's length; empty lists pass.
 */
export function areDistinct(values: readonly unknown[]): boolean {
  return new Set(values).size === values.length;
}

export function haveDistinctIds(records: readonly { readonly id: string }[]): boolean {
  return areDistinct(records.map((entry) => entry.id));
}
