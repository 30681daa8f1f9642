import { readSettings } from "./settings";

/** The settings that this build of the application was made with. */
export const settings = readSettings(import.meta.env);
