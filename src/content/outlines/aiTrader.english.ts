/*
 * Supplies the English wording for the 28-day AI trading plan. The goals set the number of days,
 * and the position of each goal decides which evidence note, which boundary text and which titles
 * go with it. Day 2 has its own evidence note, and the boundary text changes after days 14 and 21.
 * Ids, day numbers and proposed titles aren't set here, so the order has to match the Chinese
 * goals.
 */
import type { Translated } from "../../domain/course/writtenCourse";
import type { CourseOutline } from "./courseOutline";

/**
 * One entry per day, in the order of the Chinese list. The position also picks the boundary text:
 * moving a goal from day 14 to day 15 puts it under the one about loss limits.
 */
const learningGoals = [
  "Use a calculator to find a percentage the AI got wrong, and explain the difference between fluent and correct.",
  "Group your money by purpose and date, and tell which money can't be put at risk.",
  "Tell what shares, bonds, funds and bitcoin each promise you.",
  "Read the bid and the ask, and work out what buying and selling once costs up front.",
  "Choose a market or a limit order for a trade, and say what you give up.",
  "Write a prompt with background, material, a task and instructions, without giving away personal data.",
  "Before a simulated order, write down your reason, the most you may lose and when you get out.",
  "Read four prices from a candle, and say what it leaves out.",
  "Check a chart's scale, dates and the overall market, so that the way it is drawn doesn't mislead you.",
  "Use revenue, net profit and earnings per share to see how a company is doing.",
  "Work out the P/E, and explain which year's profit it uses and when it means nothing.",
  "Tell “better than last year” from “better than expected,” and don't take what came first for the cause.",
  "Split a news story into facts, claims, forecasts and hype, and find the earliest source.",
  "Check the name, period and unit of the AI's numbers in the original.",
  "Write a loss limit for each trade as a percentage of your account, and work out what several mistakes in a row would cost.",
  "Work back from the money you can afford to lose to a number of shares, and tell position size from the risk you mean to take.",
  "Explain how a stop order is triggered, and estimate how much more a gap would cost.",
  "See when several shares are really one bet, and set a total limit for all positions.",
  "Work out how large a fall wipes you out when you buy with borrowed money, and spot leverage under other names.",
  "Read a track record by putting average profit and loss, costs and the number of trades together.",
  "Write down in advance what you do after a loss and after a winning streak, and know when to ask for help.",
  "Ask neutral questions, and spot four mistakes that AIs often make.",
  "Ask the AI for the weakest assumption in your idea, then check its objections.",
  "Write a rule on paper that two people can follow separately with the same result.",
  "Go through past prices by hand with your rule, and find where it looked ahead.",
  "Keep facts, assumptions and results apart in your journal, and don't judge decisions by winning or losing.",
  "See through “can't lose” scams, and give an AI agent only the permissions it needs.",
  "On your own, go all the way from finding the original to working out the loss, keeping the rules and writing the journal.",
];

const evidence =
  "The course list shows only titles; the texts behind them were not checked. This day's question and lesson were written for this app and need not match the list.";
/**
 * Used for day 2 alone, the one day with two catalogue titles whose numbers disagree. It replaces
 * the general note rather than adding to it, so it repeats that the texts weren't checked.
 */
const secondDayEvidence =
  "The course list has two titles for this day whose lesson numbers don't match; neither where they belong nor their texts were checked. This day's question and lesson were written for this app.";

/**
 * The entries have to stay in rising order of untilDay, because the first match wins. With the 28
 * entry at the front, all days would get the paper-only text. Each untilDay is the last day
 * covered, counted from 1.
 */
const safetyBoundaries = [
  {
    untilDay: 14,
    text: "The companies are made up and the money is simulated. There is no personal investment advice, and no real order is placed.",
  },
  {
    untilDay: 21,
    text: "The loss limits are numbers for practice, not advice. No money is borrowed, and no real order is placed.",
  },
  {
    untilDay: 28,
    text: "Rules are tried on paper only. The AI gets no account, no key and no permission to place orders.",
  },
];

/** The other days bear titles of the supplementary course, which has their English. */
const observedTitles = [
  ["What artificial intelligence is", "AI trading basics", "Getting started with AI", "Going deeper"],
  ["Taking charge of your money", "Saving for a goal"],
];

/**
 * For days 1 and 2 the spread adds observedTitles. From index 2 on the lookup gives undefined, and
 * spreading that adds nothing, so the key is absent rather than empty. The index counts from 0, so
 * "index < untilDay" includes the day named: day 14 has index 13 and gets the first text, day 15
 * has index 14 and gets the second. A 29th goal would match no entry, and reading text would throw
 * on loading.
 */
export const aiTrader: Translated<CourseOutline> = {
  days: learningGoals.map((learningGoal, index) => ({
    ...(observedTitles[index] && { observedTitles: observedTitles[index] }),
    learningGoal,
    evidence: index === 1 ? secondDayEvidence : evidence,
    safetyBoundary: safetyBoundaries.find(({ untilDay }) => index < untilDay)!.text,
  })),
};
