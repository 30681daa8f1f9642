import type { Lesson } from "../../domain/course/lesson";
import type { Translated } from "../../domain/course/writtenCourse";

export const buySellHoldLesson: Translated<Lesson> = {
  title: "Buy, sell or hold?",
  dayLabel: "Day 1 · Lesson 2 · Partly reviewed",
  auditLabel: "Text and question seen · Later scenarios not open",
  pages: [
    {
      heading: "Three decisions",
      body: "Buying turns money into shares. Selling turns shares into money. Holding means doing nothing today.\n\nDoing nothing is a decision too: you choose to go on bearing the ups and downs of this share.",
    },
    {
      heading: "Buying: first write what you may lose",
      body: "Lin wants to spend $200 on 10 shares of Windbell Bikes (a made-up company). First he writes: if it falls to $15 and I sell, I lose $50, and I can bear that.\n\nThen the reason: “More orders for new bikes than last year.” “It is rising” alone won't do, because that reason is gone as soon as the price turns.",
    },
    {
      heading: "Selling: look back at the plan",
      body: "There are three common reasons to sell: the reason for buying no longer holds, the loss has reached the number you wrote down, or you need the money.\n\n“It fell, I'm scared.” “It rose, I might lose it again.” Those are moods. Read your plan before you decide whether to act.",
    },
    {
      heading: "Holding needs a reason too",
      body: "The price falls to $17. Lin thinks: “I'll wait until it's back at $20.” But $20 is only what he paid, and the market doesn't know it.\n\nAsk it another way: if I had $170 in cash now, would I buy these 10 shares? If not, why do I still hold them?",
    },
    {
      heading: "Three questions, one decision",
      body: "Does the original reason still hold? Has the loss reached the number I wrote down? Will I need this money soon?\n\nWrite the three answers together, then choose to buy, sell or hold. None of them guarantees a gain; you write it down so that you can later see what you were thinking.",
    },
  ],
  questions: [
    {
      title: "When the reason changes",
      prompt:
        "Lin bought at $20 because “the new bike will be a great success”. Then the new bike is discontinued, and the price is $17. Which thought has the best grounds?",
      choices: [
        "If I sell only at $20, it isn't a loss",
        "Buy more to lower the average price",
        "The reason is gone, so decide anew whether to keep it",
      ],
      explanation:
        "When the reason for buying has gone, it's time to decide anew. $20 is only what he paid, and buying more now adds money to a decision without a reason.",
    },
  ],
};
