import type { BrowserContext } from "@playwright/test";

/** All that a device keeps, record by record. */
export async function readDevice(context: BrowserContext): Promise<Record<string, string>> {
  const page = await context.newPage();
  await page.goto("/mail/");
  const texts = await page.evaluate(async () => {
    const found: Record<string, string> = Object.fromEntries(Object.entries(localStorage));
    const answer = <Value>(request: IDBRequest<Value>) =>
      new Promise<Value>((resolve, reject) => {
        request.addEventListener("success", () => resolve(request.result));
        request.addEventListener("error", () => reject(request.error));
      });
    for (const { name = "" } of await indexedDB.databases()) {
      const database = await answer(indexedDB.open(name));
      for (const store of database.objectStoreNames) {
        const records = database.transaction(store).objectStore(store);
        const [keys, values] = await Promise.all([answer(records.getAllKeys()), answer(records.getAll())]);
        keys.forEach(
          (key, index) => (found[`${name}/${store}/${JSON.stringify(key)}`] = JSON.stringify(values[index])),
        );
      }
      database.close();
    }
    for (const name of await caches.keys())
      for (const { url } of await (await caches.open(name)).keys()) found[`cache ${name}`] = url;
    return found;
  });
  await page.close();
  return texts;
}
