import { mkdir, rename, writeFile } from "node:fs/promises";
import { dirname, join } from "node:path";
import { loadEnv } from "vite";
import { sampleMarketSettings } from "../../src/domain/market/sampleMarket";
import { marketFiles } from "./marketFiles";
import { NoPrices } from "./noPrices";

/** `npm run sample-prices -- FOLDER`: writes the prices of this moment for a web server. */
const [, , folder = "dist/market-data"] = process.argv;
try {
  const { VITE_SAMPLE_PRICES_ADDRESS: address = "" } = loadEnv("production", ".", "VITE_");
  const settings = sampleMarketSettings(address);
  if (!settings)
    throw new NoPrices("VITE_SAMPLE_PRICES_ADDRESS must hold the folder's https address, as in the page's build.");
  const now = Date.now();
  const files = Object.entries(marketFiles).map(([name, make]) => [join(folder, name), make(now, settings)] as const);
  for (const [file, text] of files) {
    await mkdir(dirname(file), { recursive: true });
    // Whoever asks in this moment gets the old file or the new one, never half of one.
    await writeFile(`${file}.new`, text);
    await rename(`${file}.new`, file);
  }
  console.log(`${files.length} files written to ${folder}.`);
} catch (error) {
  if (!(error instanceof NoPrices)) throw error;
  console.error(error.message);
  process.exitCode = 1;
}
