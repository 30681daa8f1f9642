import { appendFile, readFile } from "node:fs/promises";

/** What a file holds that has a JSON text on each line. */
export async function readJsonLines<Entry>(file: URL): Promise<Entry[]> {
  const lines = (await readFile(file, "utf8")).split("\n");
  return lines.filter(Boolean).map((line) => JSON.parse(line) as Entry);
}

export async function addJsonLines(file: URL, entries: readonly object[]): Promise<void> {
  await appendFile(file, entries.map((entry) => `${JSON.stringify(entry)}\n`).join(""));
}
