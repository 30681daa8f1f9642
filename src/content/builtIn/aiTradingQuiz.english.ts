import type { Lesson } from "../../domain/course/lesson";
import type { Translated } from "../../domain/course/writtenCourse";

export const aiTradingQuiz: Translated<Lesson> = {
  title: "AI trading basics · Sample questions",
  dayLabel: "Day 1 · Separate sample questions",
  auditLabel: "Questions seen · Lesson to be confirmed",
  questions: [
    {
      title: "AI trading basics · 1 / 10",
      prompt: "An AI says a company made $3 million last year, and you want to use that number. What do you do first?",
      choices: ["Ask the AI again", "Check the company's report", "See if the stock went up", "Ask how sure it is"],
    },
    {
      title: "AI trading basics · 2 / 10",
      prompt: "Lin buys 10 shares at $20 and later sells them all at $18. Fees aside, how does he end up?",
      choices: ["A loss of $2", "A loss of $180", "A gain of $20", "A loss of $20"],
    },
    {
      title: "AI trading basics · 3 / 10",
      prompt:
        "The most anyone will pay is $9.90, and the least anyone will take is $10.10. You want to buy right now. About how much do you pay?",
    },
    {
      title: "AI trading basics · 4 / 10",
      prompt: "You give an AI a company's earnings report. Which prompt gets you the answer that's easiest to check?",
      choices: [
        "Is this a good company?",
        "Where's the stock headed?",
        "List the revenue, with page numbers",
        "Write an in-depth analysis",
      ],
    },
    {
      title: "AI trading basics · 5 / 10",
      prompt: "$1,000 loses 20%, then gains 20%. How much is it now?",
    },
    {
      title: "AI trading basics · 6 / 10",
      prompt:
        "You test a trading rule on the past five years of prices, and it makes a lot of money. What does that show?",
      choices: [
        "It worked in those five years",
        "It will make money next year too",
        "It is unlikely to lose money",
        "It found the pattern behind prices",
      ],
    },
    {
      title: "AI trading basics · 7 / 10",
      prompt: "Someone is selling “an AI bot with a guaranteed 10% a month.” What's the safest response?",
      choices: [
        "Put in a little to try it out",
        "See how many people signed up",
        "Ask to see last month's returns first",
        "Pay nothing: it's a sign of fraud",
      ],
    },
    {
      title: "AI trading basics · 8 / 10",
      prompt: "You want an AI to help with your research. Which of these is OK to send?",
      choices: [
        "The password of your brokerage account",
        "A company's public report",
        "A verification code sent to your phone",
        "A screenshot of a friend's portfolio",
      ],
    },
    {
      title: "AI trading basics · 9 / 10",
      prompt:
        "Lin plans to sell if his stock drops to $18. There's bad news overnight, and the first trade the next day is at $15. About what price can he get?",
      choices: ["$18", "$16.50", "About $15", "Nothing until it's back at $18"],
    },
    {
      title: "AI trading basics · 10 / 10",
      prompt: "An AI found you a “promising” stock. Before you place an order, what do you write down first?",
      choices: [
        "The most you're willing to lose",
        "How you'll spend the profit",
        "How confident the AI is",
        "Someone's price target",
      ],
    },
  ],
};
