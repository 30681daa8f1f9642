import { plainHttpsAddress, plainOrigin, serviceBase } from "../../domain/base/addresses";
import { learningSourceId } from "../../domain/sync/cloudLessonReply";

type Wanted = readonly [isRight: (value: string) => boolean, description: string];

const origin: Wanted = [
  (value) => plainOrigin(value) !== undefined,
  "an https address with nothing behind the host, such as https://learner.example",
];
const page: Wanted = [
  (value) => plainHttpsAddress(value) !== undefined,
  "an https address without a query, such as https://data.example/prices",
];
const document: Wanted = [
  (value) => plainHttpsAddress(value.replace(/\?[^#]*$/, "")) !== undefined,
  "an https address, such as https://coins.example/quotes.json",
];
const folder: Wanted = [
  (value) => plainHttpsAddress(value)?.endsWith("/") === true,
  "an https address that ends in a slash, such as https://strivana.example/market-data/",
];
const service: Wanted = [
  (value) => serviceBase(value, "https://page.example") !== undefined,
  "a path such as /api/tools, or an https address without a query",
];
const confirmationPage: Wanted = [
  (value) => /^https:\/\/[^/?#@:]+\/account$/.test(value),
  "the account page under https, such as https://strivana.example/account",
];
const sourceName: Wanted = [
  (value) => learningSourceId(value) !== undefined,
  "the source's name in the learner backend, such as my-courses",
];
const toggle: Wanted = [(value) => value === "true" || value === "false", "true or false"];

const wanted: Readonly<Record<string, Wanted>> = {
  COURSE_SERVICE_URL: origin,
  MANAGED_COURSE_ORIGIN: origin,
  LEARNER_SERVICE_ADDRESS: origin,
  HOSTED_APPLICATION_ADDRESS: origin,
  CHART_WIDGET_ORIGIN: origin,
  SIGNUP_CONFIRMATION_PAGE: confirmationPage,
  SAMPLE_PRICES_ADDRESS: folder,
  OPTIONS_FEED_ADDRESS: page,
  STOCK_DATASET_PAGE: page,
  OPTIONS_DATASET_PAGE: page,
  CRYPTO_QUOTES_ADDRESS: document,
  CRYPTO_METADATA_ADDRESS: document,
  CRYPTO_DOCUMENTATION_PAGE: page,
  ANALYSIS_SERVICE_ADDRESS: service,
  TOOL_SERVICE_ADDRESS: service,
  LEARNING_SOURCE_ID: sourceName,
  ANALYSIS_READS_CHARTS: toggle,
  LEARNER_GROWTH: toggle,
  CLOUD_LEARNING: toggle,
  LEARNER_FUNDING: toggle,
  PUBLIC_DEMO: toggle,
};
/** What each is worth nothing without. */
const needs: Readonly<Record<string, readonly string[]>> = {
  COURSE_SERVICE_URL: ["COURSE_SERVICE_KEY"],
  COURSE_SERVICE_KEY: ["COURSE_SERVICE_URL"],
  LEARNER_SERVICE_ADDRESS: ["LEARNER_SERVICE_KEY"],
  LEARNER_SERVICE_KEY: ["LEARNER_SERVICE_ADDRESS"],
  ANALYSIS_READS_CHARTS: ["ANALYSIS_SERVICE_ADDRESS"],
  LEARNER_GROWTH: ["LEARNER_SERVICE_ADDRESS"],
  CLOUD_LEARNING: ["LEARNER_SERVICE_ADDRESS", "COURSE_SERVICE_URL", "LEARNING_SOURCE_ID"],
  LEARNER_FUNDING: ["CLOUD_LEARNING"],
};

/**
 * What is wrong with the settings of a build, a sentence each. The application takes an unusable setting for none, so that
 * whoever builds it would only miss accounts or prices later.
 */
export function settingMistakes(environment: Readonly<Record<string, unknown>>): string[] {
  const text = (name: string) => {
    const value = environment[`VITE_${name}`];
    return typeof value === "string" ? value.trim() : "";
  };
  const isOn = (name: string) => !["", "false"].includes(text(name));
  const originOf = (name: string) => plainOrigin(text(name)) ?? name;
  const sharesOrigin = originOf("COURSE_SERVICE_URL") === originOf("LEARNER_SERVICE_ADDRESS");
  return [
    ...Object.entries(wanted).flatMap(([name, [isRight, description]]) => {
      const value = text(name);
      return value === "" || isRight(value) ? [] : `VITE_${name} is “${value}”, but must be ${description}.`;
    }),
    ...Object.entries(needs).flatMap(([name, others]) =>
      others
        .filter((other) => isOn(name) && !isOn(other))
        .map((other) => `VITE_${name} needs VITE_${other} beside it.`),
    ),
    ...(isOn("CLOUD_LEARNING") && sharesOrigin
      ? ["VITE_CLOUD_LEARNING needs VITE_COURSE_SERVICE_URL to give the shared project a second name."]
      : []),
  ];
}
