import { openEmbeddedDatabase } from "../database";

// Writes numbered rows until it is killed, and prints each number once the database has confirmed it.
const database = await openEmbeddedDatabase(process.argv.at(-1));
await database.transaction((query) => query("create table written (number integer, filling text)"));
for (let number = 1; ; number += 1) {
  await database.transaction((query) => query("insert into written values ($1, repeat('x', 3000))", [number]));
  process.stdout.write(`${number}\n`);
}
