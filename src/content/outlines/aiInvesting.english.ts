/*
 * Supplies the English wording for the 28-day investing plan. Each goal becomes one day, and the
 * same two notes on sources and limits are attached to all of them. No day number or course id is
 * set here, so a day is known by its position alone, and the goals have to stand in the same order
 * as the Chinese ones. The list is built once, when the module loads.
 */
import type { Translated } from "../../domain/course/writtenCourse";
import type { CourseOutline } from "./courseOutline";

/**
 * One entry per day, starting with day 1. A line added or dropped in the middle moves the later
 * goals to other days, and the type check won't notice. Some goals lean on others: the seven
 * questions of day 7 come back on day 28, so renaming or recounting them touches both.
 */
const goals = [
  "Put a year on every sum of money, and say which ones can't take a big fall.",
  "Tell one company's bad luck from a fall of the whole market, and work out which side your money is on.",
  "Read a fund's holdings to see what's inside, and check the names an AI gives you against the original.",
  "Turn a yearly fee into dollars over one year and over thirty, and check the AI's math.",
  "Tell net profit from cash, and check a figure's table, year and unit.",
  "Write down on a calm day what you'll check first when it falls 30%, and ask an AI in a way that covers both sides.",
  "Test a plan written by an AI with seven questions, and hold off buying until you can answer them.",
  "Estimate how much less an old bond is worth when rates change, and say what it costs to hold it to the end.",
  "Work out your split from when you need the money and how big a loss you can take, instead of copying someone else's.",
  "Compare buying at once with buying in steps when prices first rise or first fall, and say what each one gives up.",
  "Work out how far your split has drifted, decide how often to check it, and count what it costs to fix.",
  "Work out a P/E, and explain how much expectation is already in the price.",
  "Work out a dividend yield, and find out whether it's high because the company pays more or because the price fell.",
  "Tell having more money from being able to buy more, and work out what's left after inflation.",
  "Work out what the fund did and what the currency did, then put the two together.",
  "List what to ask the tax office and licensed firms, and don't take an AI's word as final.",
  "Trace one sentence from an AI to the page it came from. If you can't, don't use it.",
  "Write a prompt that allows only official documents and asks for drawbacks, then check the table cell by cell.",
  "Write down whether a story changes today's price or the company's business years from now.",
  "Check the start and end dates, the fees and the funds that were closed before you look at a track record.",
  "Keep other people's results apart from your own dates and plan, and write down what joining in costs, and what staying out costs.",
  "Put the interest and one big fall together, and work out how much of your own money is left.",
  "Find out what it asks, what it charges and what it does in a crash, and list what's still up to you.",
  "Check an offer in three steps: registration, where the money comes from, and withdrawals. Send nothing until you're done.",
  "Explain your goal, the worst case and the costs in five sentences, and note the questions you can't answer.",
  "Do what you wrote down through a made-up crash, and note which step is hardest to stick to.",
  "Set one day for looking, one for adjusting and one for changing the plan, and leave it alone the rest of the time.",
  "Write down your goal, your split, your fee limit and what you do in a crash, then put it through the seven questions again.",
];

/**
 * The 18 is typed by hand. It equals the number of titles listed in the Chinese outline, so the
 * two have to change together.
 */
const evidence =
  "The path's own list names only a topic for the first 18 days and shows no titles after that; none of the lessons behind them were checked. The questions, goals and published lessons were written for this app.";
const safetyBoundary =
  "The examples are made up. The AI's answers are for practice in checking only; they aren't investment advice, and no real account is connected.";

/**
 * The days leave out observedTitles because the titles recorded for this path are in English
 * already. The parentheses around the braces matter: without them the arrow function would read
 * the braces as its body instead of an object to return.
 */
export const aiInvesting: Translated<CourseOutline> = {
  days: goals.map((learningGoal) => ({ learningGoal, evidence, safetyBoundary })),
};
