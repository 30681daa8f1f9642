import type { Lesson } from "../../domain/course/lesson";
import type { Translated } from "../../domain/course/writtenCourse";

export const aiTradingQuiz: Translated<Lesson> = {
  title: "AI trading basics · Sample questions",
  dayLabel: "Day 1 · Separate sample questions",
  auditLabel: "Questions seen · Lesson to be confirmed",
  questions: [
    {
      title: "AI trading basics · 1 / 10",
      prompt:
        "An AI says that a company earned $3 million last year. You want to use this number. What do you do first?",
      choices: [
        "Ask the AI again",
        "Look at the company's report",
        "See whether the share price rose",
        "Ask how certain it is",
      ],
    },
    {
      title: "AI trading basics · 2 / 10",
      prompt: "Lin buys 10 shares at $20 and later sells them all at $18. Fees aside, what is the result?",
      choices: ["A loss of $2", "A loss of $180", "A gain of $20", "A loss of $20"],
    },
    {
      title: "AI trading basics · 3 / 10",
      prompt:
        "The most anyone will pay is $9.90, and the least anyone will take is $10.10. You want to buy at once. Roughly what do you pay?",
    },
    {
      title: "AI trading basics · 4 / 10",
      prompt: "You give an AI a company report. Which prompt gets the answer that is easiest to check?",
      choices: [
        "Is this a good company?",
        "Where will the share price go?",
        "List the revenue, with page numbers",
        "Write an in-depth analysis",
      ],
    },
    {
      title: "AI trading basics · 5 / 10",
      prompt: "$1,000 first loses 20% and then gains 20%. How much is it in the end?",
    },
    {
      title: "AI trading basics · 6 / 10",
      prompt:
        "A trading rule is tried on the prices of the past five years and made a lot of money. What does that show?",
      choices: [
        "It worked in those five years",
        "It will make money next year too",
        "It is unlikely to lose money",
        "It found the law behind prices",
      ],
    },
    {
      title: "AI trading basics · 7 / 10",
      prompt: "Someone offers “an AI bot with a guaranteed 10% a month”. Which reaction is safest?",
      choices: [
        "Put in a little to try it",
        "See how many people have joined",
        "Ask for last month's returns first",
        "Pay nothing and take it as a sign of fraud",
      ],
    },
    {
      title: "AI trading basics · 8 / 10",
      prompt: "You want an AI to help with research. Which of these may you send it?",
      choices: [
        "The password of your brokerage account",
        "A company's public report",
        "A verification code sent to your phone",
        "A screenshot of a friend's holdings",
      ],
    },
    {
      title: "AI trading basics · 9 / 10",
      prompt:
        "Lin plans to sell if the price falls to $18. Bad news comes at night, and the first trade the next day is at $15. Roughly what price can he get?",
      choices: ["$18", "$16.50", "About $15", "He has to wait until it is back at $18"],
    },
    {
      title: "AI trading basics · 10 / 10",
      prompt: "An AI has found you a “promising” share. Before you place an order, what do you write down first?",
      choices: [
        "How much you are willing to lose",
        "How you will spend the profit",
        "How certain the AI is",
        "Someone else's price target",
      ],
    },
  ],
};
