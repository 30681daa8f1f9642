/*
 * Checks how build variables become settings, which of them are reported as mistakes, and which
 * hosts the content security policy lets the page reach. Each test builds a plain environment
 * object and passes it straight to the function under test, so no real build is needed and no
 * state carries over. The environments below are combined by spreading, where a later property
 * replaces an earlier one; a test can therefore start from a working backend and spoil a single
 * value.
 */
import { expect, test } from "vitest";
import { contentSecurityPolicy } from "./contentSecurityPolicy";
import { settingMistakes } from "./settingMistakes";
import { readSettings } from "./settings";

const learner = { VITE_LEARNER_SERVICE_ADDRESS: "https://learner.example", VITE_LEARNER_SERVICE_KEY: "public" };
const courses = { VITE_COURSE_SERVICE_URL: "https://courses.example", VITE_COURSE_SERVICE_KEY: "public" };
/**
 * Names no learner backend itself, so cloud lessons stay off unless it is spread together with
 * `learner`.
 */
const cloud = { VITE_CLOUD_LEARNING: "true", VITE_LEARNING_SOURCE_ID: "my-courses" };

test("the switches of the learner backend mean nothing without it, nor funding without cloud lessons", () => {
  const switches = { VITE_LEARNER_GROWTH: "true", VITE_CLOUD_LEARNING: "true", VITE_LEARNER_FUNDING: "true" };
  // The result is always in the order growth, cloud lessons, funding.
  const chosen = (environment: Record<string, string>) => {
    const { learnerGrowthEnabled, cloudLearningEnabled, learnerFundingEnabled } = readSettings(environment);
    return [learnerGrowthEnabled, cloudLearningEnabled, learnerFundingEnabled];
  };
  expect(chosen({ ...learner, ...switches })).toEqual([true, true, true]);
  // An empty text isn't "true", so cloud lessons go off and take funding with them, although its
  // own switch is still "true". Growth depends on the learner backend alone and stays on.
  expect(chosen({ ...learner, ...switches, VITE_CLOUD_LEARNING: "" })).toEqual([true, false, false]);
  expect(chosen(switches)).toEqual([false, false, false]);
});

// The blank key is trimmed to nothing, which rules the backend out even with a good address. In
// the other two rows the key is fine and the address is what gets refused.
test.each([
  ["no key", { ...learner, VITE_LEARNER_SERVICE_KEY: " " }],
  ["a path behind the address", { ...learner, VITE_LEARNER_SERVICE_ADDRESS: "https://learner.example/v1" }],
  ["http on a foreign host", { ...learner, VITE_LEARNER_SERVICE_ADDRESS: "http://learner.example" }],
])("there is no learner backend with %s", (_, environment) => {
  expect(readSettings(environment).learnerService).toBeUndefined();
});

test("another spelling of its address names the same learner backend", () => {
  const { learnerService } = readSettings({ ...learner, VITE_LEARNER_SERVICE_ADDRESS: "https://Learner.example:443/" });
  expect(learnerService).toEqual(readSettings(learner).learnerService);
});

test("sample prices come from one folder under their own name, whatever else is set", () => {
  // Both values compete with the sample prices, whose settings are spread later in `readSettings`
  // and so replace them.
  const environment = { VITE_MARKET_DATA_PUBLISHER: "publisher", VITE_CRYPTO_QUOTES_ADDRESS: "https://coins.example/" };
  const read = (address: string) => readSettings({ ...environment, VITE_SAMPLE_PRICES_ADDRESS: address });
  expect(read("https://host.example/market-data/")).toMatchObject({
    hasSamplePrices: true,
    stockSource: { publisher: "synthetic-sample", sourceUrl: "https://host.example/market-data/" },
    cryptoQuotesAddress: "https://host.example/market-data/crypto-quotes.json",
  });
  // No order could carry these as its evidence.
  for (const address of ["http://localhost/market-data/", "https://host.example/market-data/?day=1", "/market-data/"])
    expect(read(address)).toMatchObject({ hasSamplePrices: false, stockSource: { publisher: "publisher" } });
});

test("the page may talk to every configured service and to nobody else", () => {
  // The addresses cover different forms: one with a port and a path, of which the port stays and
  // the path goes; a relative one, which `'self'` already covers; and a text that is no address
  // and must add nothing.
  const policy = contentSecurityPolicy({
    ...learner,
    VITE_COURSE_SERVICE_URL: "https://courses.example",
    VITE_ANALYSIS_SERVICE_ADDRESS: "/api/analysis",
    VITE_TOOL_SERVICE_ADDRESS: "https://tools.example:8443/v1/",
    VITE_OPTIONS_FEED_ADDRESS: "not an address",
  });
  // Takes the sources up to the next semicolon. Without the directive this is undefined, and the
  // comparison fails.
  const allowed = /connect-src ([^;]*)/.exec(policy)?.[1]?.split(" ");
  expect(allowed).toEqual([
    "'self'",
    "https://courses.example",
    "https://learner.example",
    "https://tools.example:8443",
  ]);
});

// Each row holds an environment and then the names expected to be reported, in that order. A row
// without names must give no mistakes at all. A blank learner key is reported under the name of
// the address.
test.each<[environment: Record<string, string>, ...mistaken: string[]]>([
  [learner],
  [{ VITE_ANALYSIS_SERVICE_ADDRESS: "/api/analysis", VITE_SAMPLE_PRICES_ADDRESS: "https://host.example/market-data/" }],
  [{ ...learner, VITE_LEARNER_SERVICE_ADDRESS: "http://learner.example" }, "LEARNER_SERVICE_ADDRESS"],
  [{ ...learner, VITE_LEARNER_SERVICE_KEY: " " }, "LEARNER_SERVICE_ADDRESS"],
  [{ VITE_COURSE_SERVICE_KEY: "public" }, "COURSE_SERVICE_KEY"],
  [{ VITE_SAMPLE_PRICES_ADDRESS: "https://host.example/market-data" }, "SAMPLE_PRICES_ADDRESS"],
  [{ VITE_STOCK_DATASET_PAGE: "https://data.example/?day=1" }, "STOCK_DATASET_PAGE"],
  [{ ...learner, VITE_LEARNER_GROWTH: "yes" }, "LEARNER_GROWTH"],
  [{ VITE_ANALYSIS_READS_CHARTS: "true" }, "ANALYSIS_READS_CHARTS"],
  // Each lesson would lead to progress that the account can't keep.
  [{ ...learner, ...courses, VITE_CLOUD_LEARNING: "true" }, "CLOUD_LEARNING"],
  [{ ...learner, ...courses, ...cloud, VITE_COURSE_SERVICE_URL: "https://learner.example/" }, "CLOUD_LEARNING"],
  [{ ...learner, ...courses, ...cloud }],
  [{ VITE_LEARNING_SOURCE_ID: "My courses" }, "LEARNING_SOURCE_ID"],
  [{ VITE_LEARNER_GROWTH: "true", VITE_LEARNER_FUNDING: "true" }, "LEARNER_GROWTH", "LEARNER_FUNDING"],
  [{ VITE_LEARNER_GROWTH: "false", VITE_CLOUD_LEARNING: "false" }],
])("a build with %j names its mistake: %s", (environment, ...mistaken) => {
  // Each sentence has to begin with the full variable name, for example `VITE_LEARNER_GROWTH`,
  // which gives `LEARNER_GROWTH`. Otherwise undefined lands in the list and the test fails.
  const named = settingMistakes(environment).map((sentence) => /^VITE_(\w+)/.exec(sentence)?.[1]);
  expect(named).toEqual(mistaken);
});
