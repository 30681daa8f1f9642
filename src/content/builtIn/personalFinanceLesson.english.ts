/*
 * Gives the English wording of the money lesson in personalFinanceLesson.ts: ten pages and three
 * questions that follow one example, Lin and his $3,000 a month. It is data without logic, and
 * ids, answers, links and the flow stay with the Chinese lesson. Pages and questions line up with
 * the Chinese ones by position, since they have no ids here. The questions reuse amounts from the
 * pages, so a changed figure has to be carried through this text, the Chinese text and the Chinese
 * answers.
 */
import type { Lesson } from "../../domain/course/lesson";
import type { Translated } from "../../domain/course/writtenCourse";

/**
 * The sums depend on each other. Spending is $1,600 + $800 + $550 = $2,950, which leaves $50 of
 * $3,000; cutting $40 and $60 makes that $150, the amount the later page on losses puts into
 * savings. To save $500 from $50 takes another $450. The card grows by 2% a month, so $1,000 ×
 * 1.02^12 is about $1,268, hence “about $270”. Choices are left out because the Chinese ones are
 * dollar amounts or "True" and "False"; the first and last questions have no explanation in either
 * language, and the Chinese matching list is empty.
 */
export const personalFinanceLesson: Translated<Lesson> = {
  title: "Taking charge of your money",
  dayLabel: "Observed sample · Recorded as day 2, lesson 1",
  auditLabel: "Content seen · Partly reviewed",
  pages: [
    {
      heading: "First, see where your money goes",
      body: "Lin takes home $3,000 a month. He thinks he's saving $500, but his account never seems to grow.\n\nSo he tracks one month of spending: $1,600 on rent and bills, $800 on food and getting around, $550 on everything else. That's $2,950. All he has left is $50.",
    },
    {
      heading: "Separate needs from wants",
      body: "A need is something you can't stop paying for without getting into trouble: rent, food, medicine. A want can wait.\n\nLin cancels two subscriptions he hardly uses and saves $40. Ordering takeout less often saves another $60. Instead of $50, he now has $150 left each month.",
    },
    {
      heading: "Emergency money comes first",
      body: "Cars break down, people get sick, and jobs can disappear overnight. Without money set aside, you have to borrow, or sell your investments just when prices are lowest.\n\nMany people start by saving three to six months of needs. It's a common starting point, not a rule for everyone.",
    },
    {
      heading: "Know what your debt costs",
      body: "You owe $1,000 on a credit card at 24% a year, or 2% a month. If you never pay it back, you're charged interest on the interest, about $270 in a year. Pay off the card, and you save that money.\n\nAn investment might gain or lose, but interest always has to be paid. So first write down the rate on everything you owe.",
    },
    {
      heading: "Put a date on every dollar",
      body: "Next month's rent, next year's tuition and your life in old age don't belong in the same basket.\n\nAfter a drop, the market might come back in months, or it might take years. Money you'll need soon can't wait that long.",
    },
    {
      heading: "Only use money you can afford to lose",
      body: "Trading can lose everything you put in. So ask yourself: if this money were gone tomorrow, would I still make rent, eat and sleep well?\n\nIf not, it isn't money for trading. If you'd like to practice, start with the simulated money here.",
    },
    {
      heading: "Your losses need a number too",
      body: "Lin puts his $150 a month into emergency savings first, and practices with simulated money in the meantime. He also writes down a rule: even if I start one day, I won't lose more than $200 in the first year.\n\nWrite that number before you start. Write it after a loss, and it will only get bigger.",
    },
    {
      heading: "Watch out for people who rush you",
      body: "“Last day today.” “Inside information.” “A guaranteed 10% a month.” All of these are meant to stop you from thinking. No investment can guarantee 10% a month.\n\nWait a day. Find out who they are and whether they're licensed, then tell someone you trust about it.",
    },
    {
      heading: "Make a one-page overview",
      body: "Take a sheet of paper and write four lines: what you take home each month, what your needs cost, what you owe and at what rate, and how many months your emergency money would last.\n\nRough numbers are fine. You don't have to show it to anyone, and no AI needs to see it.",
    },
    {
      heading: "Ten minutes a month",
      body: "Pick a fixed day, like payday, and bring the numbers up to date.\n\nWatching them slowly get better is more reassuring than guessing a stock price right once. For big decisions, you can talk to a qualified professional.",
    },
  ],
  questions: [
    {
      title: "How much is missing",
      prompt:
        "Lin takes home $3,000 a month and spends $2,950. He wants to save $500 a month. How much more does he have to cut?",
    },
    {
      title: "Emergency money",
      prompt:
        "Lin takes home $3,000 a month, and his needs cost $2,400. He wants three months of emergency money. How much does he have to save?",
      explanation:
        "$2,400 × 3 = $7,200. $9,000 goes by his income. But if that stops coming in, what he has to pay for is his needs.",
    },
    {
      title: "When you need it",
      prompt:
        "True or false: $3,000 of tuition is due in three months. You trade with it, it drops 20% and hasn't come back by then, so you're $600 short.",
    },
  ],
};
