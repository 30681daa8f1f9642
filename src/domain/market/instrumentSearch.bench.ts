import { measure } from "../../../tests/measure";
import { builtInAssets } from "./builtInAssets";
import { mergeInstruments } from "./instrument";
import { instrumentSearch } from "./instrumentSearch";

const symbols = Array.from({ length: 12_000 }, (_, i) => `Q${i.toString(26).toUpperCase()}`);
const search = instrumentSearch(mergeInstruments(builtInAssets, symbols));

measure(
  { name: "a keystroke in the search of 12,000 instruments", run: () => search("q1", "全部") },
  { name: "a frame", run: () => new Promise((resolve) => setTimeout(resolve, 16)) },
  { atMost: 0.5 },
);
