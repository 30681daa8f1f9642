/** The oldest browsers that the application is for. Safari's numbers are those of iOS, too. */
export const oldestBrowsers = { chrome: "111", edge: "111", firefox: "115", safari: "16.4" };
