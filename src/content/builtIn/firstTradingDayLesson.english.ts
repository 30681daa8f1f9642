import type { Lesson } from "../../domain/course/lesson";
import type { Translated } from "../../domain/course/writtenCourse";

export const firstTradingDayLesson: Translated<Lesson> = {
  title: "Your first day of trading!",
  dayLabel: "Day 1 · Lesson 1 · Partly reviewed",
  auditLabel: "Partly reviewed · Question and text seen",
  pages: [
    {
      heading: "You can guess right and still lose",
      body: "Lin's share rose 10%, and he still lost $2. Every trade has a cost. Fees are easy to see. The bid-ask spread is harder to notice: at any moment, buying costs a little more than selling brings. Both differ between brokers and shares, but the more often you trade, the more you pay.\n\nSo on your first day, don't look for a share that will rise. First write three lines: what will this trade cost? How much could I lose at most? Why am I buying?\n\nHere you can practise with simulated money. A gain in a simulation doesn't mean that real trades will gain too.",
    },
  ],
  questions: [
    {
      title: "The first trade",
      prompt:
        "On his first day Lin buys shares for $100. The price rises 10%, and he sells them all. Buying and selling cost $12 in all. What is the result?",
      choices: ["A gain of $10", "A loss of $2", "A loss of $12"],
      explanation:
        "A rise of 10% is $10; less $12 of costs, that is a loss of $2. A gain of $10 looks only at the price and forgets that buying and selling both cost money.",
    },
  ],
};
