import { courseMigrations, fillCatalogue, findEditions } from "../course/catalogue";
import { readLessonRegistry, registerLessons } from "../learner/lessonRegistry";
import { learnerMigrations, migrate, openPostgres } from "./database";

/** Brings a hosted Postgres up to date, for operators who run the backends on one. */
const address = process.env.STRIVANA_DATABASE;
if (!address) throw new Error("STRIVANA_DATABASE holds no address.");
const { published, unpublished } = await findEditions();
if (unpublished.length > 0) throw new Error("Courses have changed. Run `npm run publish` first.");
const database = openPostgres(address, 1);
try {
  await migrate(database, learnerMigrations, courseMigrations);
  await registerLessons(database, await readLessonRegistry());
  await fillCatalogue(database, published);
} finally {
  await database.close();
}
