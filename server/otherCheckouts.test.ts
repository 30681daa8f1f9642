import { expect, onTestFinished, test } from "vitest";
import { courseMigrations, fillCatalogue, publishedDocuments } from "./course/catalogue";
import { nextEditions } from "./course/editions";
import { learnerMigrations, migrate } from "./database";
import { availableEngines } from "./learner/testing/databases";
import { refuseOtherCheckouts } from "./otherCheckouts";

test.each(availableEngines())("a database follows one line of checkouts only ($name)", async ({ open }) => {
  const database = await open();
  onTestFinished(() => database.close());
  const editions = nextEditions([], publishedDocuments, Date.parse("2027-01-04"));
  const [changed, ...unchanged] = editions;
  const elsewhere = [{ ...changed!, publishedAt: "2027-01-05T00:00:00.000Z" }, ...unchanged];
  await refuseOtherCheckouts(database, editions);
  await migrate(database, learnerMigrations, courseMigrations);
  await fillCatalogue(database, editions);
  await refuseOtherCheckouts(database, [...editions, ...elsewhere]);
  await expect(refuseOtherCheckouts(database, elsewhere)).rejects.toThrow(`an edition of "${changed!.name}"`);
  await database.transaction((query) => query("insert into migrations.applied values ('9999_later.sql', '')"));
  await expect(refuseOtherCheckouts(database, editions)).rejects.toThrow("has no 9999_later.sql");
});
