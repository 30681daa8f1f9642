import type { Lesson } from "../../domain/course/lesson";
import type { Translated } from "../../domain/course/writtenCourse";

export const buySellHoldLesson: Translated<Lesson> = {
  title: "Buy, sell or hold?",
  dayLabel: "Day 1 · Lesson 2 · Partly reviewed",
  auditLabel: "Text and question seen · Later scenarios not open",
  pages: [
    {
      heading: "Three decisions",
      body: "Buying trades money for stock. Selling trades stock for money. Holding means doing nothing today.\n\nDoing nothing is a decision too: you're choosing to stick with this stock through its ups and downs.",
    },
    {
      heading: "Buying: first write down what you could lose",
      body: "Lin wants to spend $200 on 10 shares of Windbell Bikes (a made-up company). First he writes: if it drops to $15 and I sell, I'm out $50. I can live with that.\n\nThen the reason: “More orders for new bikes than last year.” Just “it's going up” won't do, because that reason is gone as soon as the price turns.",
    },
    {
      heading: "Selling: go back to your plan",
      body: "There are three common reasons to sell: your reason for buying is gone, the loss has hit the number you wrote down, or you need the money.\n\n“It dropped, I'm scared.” “It's up, I might lose it again.” Those are moods. Read your plan before you decide to do anything.",
    },
    {
      heading: "Holding needs a reason too",
      body: "The stock drops to $17. Lin thinks, “I'll wait until it's back at $20.” But $20 is just what he paid, and the market doesn't know that.\n\nAsk it another way: if I had $170 in cash right now, would I buy these 10 shares? If not, why am I still holding them?",
    },
    {
      heading: "Three questions, one decision",
      body: "Is my original reason still good? Has the loss hit the number I wrote down? Will I need this money soon?\n\nWrite down all three answers, then choose: buy, sell or hold. None of them guarantees a profit. But with it in writing, you can see later what you were thinking.",
    },
  ],
  questions: [
    {
      title: "When the reason changes",
      prompt:
        "Lin bought at $20 because “the new bike will be a hit.” Then the new bike is discontinued, and the stock is at $17. Which thought makes the most sense?",
      choices: [
        "It isn't a loss if I wait for $20",
        "Buy more to bring down my average price",
        "The reason is gone, so take a fresh look",
      ],
      explanation:
        "When the reason for buying is gone, it's time to decide again. $20 is just what he paid, and buying more would put more money behind no reason at all.",
    },
  ],
};
