import { plainOrigin } from "../../domain/base/addresses";
import { type CourseServiceSettings, parseCourseServiceSettings } from "../../domain/course/courseWorkspace";
import { licensePages } from "../../domain/market/datasetFile";
import { type MarketSettings, sampleMarketSettings } from "../../domain/market/sampleMarket";

/** What is fixed when the application is built. An empty text switches off what needs it. */
export interface Settings extends MarketSettings {
  /** The path under which the site is served. */
  basePath: string;
  courseServiceUrl: string;
  courseServiceKey: string;
  /** What follows from them for the course cache. */
  courseService: CourseServiceSettings;
  /** The course backend whose second published options course may count as the first. */
  managedCourseOrigin: string;
  /** Nothing unless both address and key are there and the address is a plain origin. */
  learnerService: { address: string; key: string } | undefined;
  /** The page that sign-up mails of the phone app lead to. */
  signupConfirmationPageAddress: string;
  learnerGrowthEnabled: boolean;
  cloudLearningEnabled: boolean;
  learnerFundingEnabled: boolean;
  learningSourceId: string;
  analysisServiceAddress: string;
  /** Whether that service can tell what asset a screenshot is of. */
  readsCharts: boolean;
  toolServiceAddress: string;
  /** Whether all prices are invented, which pages with prices then say. */
  hasSamplePrices: boolean;
  chartWidgetOrigin: string;
  chartProviderPage: string;
  optionSpecificationsPage: string;
  /**
   * Where the application runs with a learner backend. Builds without one lead there, and the phone app fetches from there
   * what is published beside the page.
   */
  hostedApplicationAddress: string;
  assessmentPage: string;
  supportContact: string;
}

type Environment = Readonly<Record<string, unknown>>;

export function readSettings(environment: Environment): Settings {
  const text = (name: string, otherwise = "") => {
    const value = environment[`VITE_${name}`];
    return (typeof value === "string" && value.trim()) || otherwise;
  };
  const on = (name: string) => text(name) === "true";

  const courseServiceUrl = text("COURSE_SERVICE_URL");
  const courseServiceKey = text("COURSE_SERVICE_KEY");
  const learnerService = serviceOf(text("LEARNER_SERVICE_ADDRESS"), text("LEARNER_SERVICE_KEY"));
  const cloudLearningEnabled = learnerService !== undefined && on("CLOUD_LEARNING");
  const publisher = text("MARKET_DATA_PUBLISHER");
  const samplePrices = sampleMarketSettings(text("SAMPLE_PRICES_ADDRESS"));
  const basePath = typeof environment.BASE_URL === "string" ? environment.BASE_URL : "/";
  const courseService = parseCourseServiceSettings({
    address: courseServiceUrl,
    key: courseServiceKey,
    // Gives an application without a course backend a cache of its own for each base path.
    publicDemo: text("PUBLIC_DEMO"),
    basePath,
  });
  return {
    basePath,
    courseServiceUrl,
    courseServiceKey,
    courseService,
    managedCourseOrigin: text("MANAGED_COURSE_ORIGIN", courseService.project),
    learnerService,
    signupConfirmationPageAddress: text("SIGNUP_CONFIRMATION_PAGE"),
    learnerGrowthEnabled: learnerService !== undefined && on("LEARNER_GROWTH"),
    cloudLearningEnabled,
    learnerFundingEnabled: cloudLearningEnabled && on("LEARNER_FUNDING"),
    learningSourceId: text("LEARNING_SOURCE_ID"),
    analysisServiceAddress: text("ANALYSIS_SERVICE_ADDRESS"),
    readsCharts: on("ANALYSIS_READS_CHARTS"),
    toolServiceAddress: text("TOOL_SERVICE_ADDRESS"),
    hasSamplePrices: samplePrices !== undefined,
    optionsFeedAddress: text("OPTIONS_FEED_ADDRESS"),
    optionsSource: { publisher, sourceUrl: text("OPTIONS_DATASET_PAGE"), licenseUrl: licensePages["CC-BY-SA-4.0"] },
    stockSource: { publisher, sourceUrl: text("STOCK_DATASET_PAGE"), licenseUrl: licensePages["CC-BY-SA-4.0"] },
    cryptoSource: { sourceUrl: text("CRYPTO_DOCUMENTATION_PAGE"), licenseUrl: licensePages["CC-BY-4.0"] },
    cryptoQuotesAddress: text("CRYPTO_QUOTES_ADDRESS"),
    cryptoMetadataAddress: text("CRYPTO_METADATA_ADDRESS"),
    ...samplePrices,
    chartWidgetOrigin: text("CHART_WIDGET_ORIGIN", "https://www.tradingview-widget.com"),
    chartProviderPage: text("CHART_PROVIDER_PAGE", "https://www.tradingview.com/"),
    optionSpecificationsPage: text(
      "OPTION_SPECIFICATIONS_PAGE",
      "https://www.theocc.com/clearance-and-settlement/clearing/equity-options-product-specifications",
    ),
    hostedApplicationAddress: text("HOSTED_APPLICATION_ADDRESS"),
    assessmentPage: text("ASSESSMENT_PAGE"),
    supportContact: text("SUPPORT_CONTACT"),
  };
}

/** The address in its one spelling, since it names the service in storage keys. */
function serviceOf(address: string, key: string): Settings["learnerService"] {
  const origin = plainOrigin(address);
  return key && origin ? { address: origin, key } : undefined;
}
