/*
 * Gathers the four course outlines into one read-only list, in the order that the test beside it
 * expects.
 */
import { aiInvesting } from "./aiInvesting";
import { aiTrader } from "./aiTrader";
import { classicTrading } from "./classicTrading";
import type { CourseOutline } from "./courseOutline";
import { optionsEducation } from "./optionsEducation";

const courseOutlines: readonly CourseOutline[] = [aiInvesting, classicTrading, aiTrader, optionsEducation];

export default courseOutlines;
