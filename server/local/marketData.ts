import { sampleMarketSettings } from "../../src/domain/market/sampleMarket";
import { marketFiles } from "../market/marketFiles";
import { NoPrices } from "../market/noPrices";
import { demonstrationOrigins } from "./demonstration";
import type { LocalService } from "./service";

const settings = sampleMarketSettings(`${demonstrationOrigins.market}/`)!;

/** Sample prices, made for the moment at which they are asked for. */
export const marketData: LocalService = {
  path: "/market-data/",
  origin: demonstrationOrigins.market,
  answer(request) {
    const path = new URL(request.url).pathname.slice(1);
    const name = [path, `${path}/index.html`.replace(/^\//, "")].find((each) => Object.hasOwn(marketFiles, each));
    if (name === undefined) return new Response("Not found", { status: 404 });
    const type = name.endsWith(".json") ? "application/json" : "text/html; charset=utf-8";
    const headers = { "content-type": type, "cache-control": "no-store" };
    try {
      return new Response(marketFiles[name]!(Date.now(), settings), { headers });
    } catch (error) {
      if (!(error instanceof NoPrices)) throw error;
      console.log(error.message);
      return new Response(error.message, { status: 503 });
    }
  },
};
