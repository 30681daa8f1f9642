/*
 * Supplies the English wording for the 28-day classic trading plan. Goals are turned into days by
 * position, with one evidence note throughout and a boundary text that changes after day 21. Seven
 * translated titles go to the first week. As no day number or course id is set here, the order of
 * the goals is what links them to the Chinese plan.
 */
import type { Translated } from "../../domain/course/writtenCourse";
import type { CourseOutline } from "./courseOutline";

/** The titles of the later days are in English already. */
const observedTitles = [
  "How Markets Work",
  "Kinds of Orders",
  "Reading a Price Chart",
  "Trends and Ranges",
  "Support and Resistance",
  "Risk per Trade",
  "Writing a Trading Plan",
];

/**
 * One entry per day, in the order of the Chinese goals. Day 7 introduces the seven-line plan and
 * day 27 uses it again, so a change to the number of lines concerns both goals, in both languages.
 */
const learningGoals = [
  "Tell the last trade from the bid and the ask, and work out what buying and selling again costs.",
  "Choose a market, limit or stop order for a trade, and say what it doesn't promise.",
  "Check scale, time and color first, then read four prices off a candle.",
  "Judge a trend by its highs and lows, and say when that judgment stops being true.",
  "Draw support and resistance as zones, and write down the price at which you were wrong.",
  "Start from what you can bear to lose, work back to the number of shares, and see what a jump would add.",
  "Write a plan in seven lines that a stranger could follow, with the way out settled before you buy.",
  "Compare today's volume with what's normal, and say what it shows and what it doesn't.",
  "Work out a five-day moving average by hand, and say what more days would change.",
  "Write down beforehand what counts as a breakout, and where you'd leave if it falls back.",
  "Find one case for and one against in old charts, instead of a law.",
  "Work out the loss at a much worse open, then decide how many shares to hold overnight.",
  "Say what the RSI measures, and why it's no second witness beside a moving average.",
  "Describe only the highs and lows on the chart, and keep what you see apart from what you guess.",
  "Look up the date of the next earnings report, and compare the risks of holding and of staying out.",
  "Take the average gain and loss of ten practice trades, and work out what's left after costs.",
  "Find the fear that your holdings share, and work out what you'd lose if they all went wrong together.",
  "Work out how far a share must fall to wipe you out when half the money is borrowed, and why the broker would sell for you.",
  "Add up commission, bid-ask spread and slippage, and work out a month's total.",
  "Write one rule for getting in and one for getting out, and say why they lose a little again and again in a range.",
  "Practice on paper between support and resistance, and leave as planned when the price breaks out.",
  "Mark trades with a partner by the same rule, and fix the words that you read differently.",
  "Walk through an old chart with the right side covered, and find peeking and missing costs.",
  "Write down when you'll pause, and three things to check before you start again.",
  "Record your reason, your plan and what you did, and don't let the result rewrite them.",
  "Trace a rumor to where it began, and recognize the fraud that wants your money right now.",
  "Take a seven-line plan through a day with simulated money, and do nothing until its conditions are met.",
  "Count how often you kept to the plan before you look at the result, and say what so few trades can't tell you.",
];

const evidence =
  "The path's own list only names a topic for each day; none of the lessons behind them were checked. Titles, goals and published lessons were written for this app.";
/**
 * Covers days 1 to 21, where the goals deal with reading prices, orders, risk and costs.
 */
const safetyBoundary =
  "The examples are made up and the money is simulated. There is no advice to buy or sell, and no real order is placed.";
/**
 * Takes over on day 22, when the goals turn to marking trades by a rule and walking through old
 * charts. It adds that simulated results aren't real returns, which matters once the reader starts
 * counting results.
 */
const practiceBoundary =
  "Rules are only tried on old charts and on paper. No real order is placed, and simulated results are not real returns.";

/**
 * Taking a slice keeps observedTitles a list for each day: index 6 gives the one title of day 7,
 * and from index 7 on the list is empty. Looking the title up by index would give undefined there.
 * The test "index < 21" counts from 0, so day 21, at index 20, still has the first boundary text
 * and day 22 has the second.
 */
export const classicTrading: Translated<CourseOutline> = {
  days: learningGoals.map((learningGoal, index) => ({
    observedTitles: observedTitles.slice(index, index + 1),
    learningGoal,
    evidence,
    safetyBoundary: index < 21 ? safetyBoundary : practiceBoundary,
  })),
};
