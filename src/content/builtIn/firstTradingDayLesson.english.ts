import type { Lesson } from "../../domain/course/lesson";
import type { Translated } from "../../domain/course/writtenCourse";

export const firstTradingDayLesson: Translated<Lesson> = {
  title: "Your first day of trading!",
  dayLabel: "Day 1 · Lesson 1 · Partly reviewed",
  auditLabel: "Partly reviewed · Question and text seen",
  pages: [
    {
      heading: "You can be right and still lose money",
      body: "Lin's stock went up 10%, and he still lost $2. Every trade costs something. Fees are easy to see. The bid-ask spread is harder to spot: at any given moment, you pay a little more to buy than you'd get for selling. How much depends on the broker and the stock, but the more often you trade, the more you pay.\n\nSo on your first day, don't go looking for a stock that will rise. First write three lines: What will this trade cost me? What's the most I could lose? Why am I buying?\n\nHere you can practice with simulated money. Making money in a simulation doesn't mean you'll make it for real.",
    },
  ],
  questions: [
    {
      title: "The first trade",
      prompt:
        "On his first day, Lin buys $100 of a stock. It goes up 10%, and he sells all of it. Buying and selling cost him $12 in total. How does he end up?",
      choices: ["A gain of $10", "A loss of $2", "A loss of $12"],
      explanation:
        "10% is $10. Take off $12 in costs, and he's down $2. A gain of $10 looks only at the price and forgets that buying and selling both cost money.",
    },
  ],
};
