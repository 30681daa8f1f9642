// Test files run one after the other in the same browser profile. Each begins on a device that nobody has used.
localStorage.clear();
sessionStorage.clear();
for (const { name } of await indexedDB.databases()) if (name) indexedDB.deleteDatabase(name);
