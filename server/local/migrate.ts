import { readLessonRegistry, registerLessons } from "../learner/lessonRegistry";
import { learnerMigrations, migrate, openPostgres } from "./database";

/** Brings a hosted Postgres up to date, for operators who run the learner backend on one. */
const address = process.env.STRIVANA_DATABASE;
if (!address) throw new Error("STRIVANA_DATABASE holds no address.");
const database = openPostgres(address, 1);
try {
  await migrate(database, learnerMigrations);
  await registerLessons(database, await readLessonRegistry());
} finally {
  await database.close();
}
