/**
 * Several rules of the application accept `https` origins only, and tell the backends apart by them. So the demonstration
 * is built with names that belong to nobody, and its page sends what is meant for them to this server.
 */
export const demonstrationOrigins = {
  learner: "https://learner.strivana.test",
  courses: "https://courses.strivana.test",
  market: "https://market.strivana.test",
};

/** Names a backend's project, as the public key of a hosted one does. It opens nothing by itself. */
export const demonstrationKey = "strivana-demonstration";

/** What the application is built with for this server. A setting in the environment wins. */
export const demonstrationSettings: Record<string, string> = {
  VITE_LEARNER_SERVICE_ADDRESS: demonstrationOrigins.learner,
  VITE_LEARNER_SERVICE_KEY: demonstrationKey,
  VITE_COURSE_SERVICE_URL: demonstrationOrigins.courses,
  VITE_COURSE_SERVICE_KEY: demonstrationKey,
  VITE_SAMPLE_PRICES_ADDRESS: `${demonstrationOrigins.market}/`,
  VITE_ANALYSIS_SERVICE_ADDRESS: "/api/analysis",
  VITE_ANALYSIS_READS_CHARTS: "true",
  VITE_TOOL_SERVICE_ADDRESS: "/api/tools",
  VITE_SUPPORT_CONTACT: "help@strivana.test",
};

/** The source that lessons studied in the cloud are booked under. */
export const demonstrationSource = "strivana";

/** What builds leave out unless somebody switches it on. Each has its own part in the account, apart from the device's records. */
export const optionalFeatures: Record<string, string> = {
  VITE_LEARNER_GROWTH: "true",
  VITE_CLOUD_LEARNING: "true",
  VITE_LEARNER_FUNDING: "true",
  VITE_LEARNING_SOURCE_ID: demonstrationSource,
};
