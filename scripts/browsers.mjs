/** The oldest browsers that the application is for; the styles need `:has()`. Safari's numbers are those of iOS, too. */
export const oldestBrowsers = { chrome: "111", edge: "111", firefox: "121", safari: "16.4" };
