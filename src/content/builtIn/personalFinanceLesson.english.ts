import type { Lesson } from "../../domain/course/lesson";
import type { Translated } from "../../domain/course/writtenCourse";

export const personalFinanceLesson: Translated<Lesson> = {
  title: "Taking charge of your finances",
  dayLabel: "Observed sample · Recorded as day 2, lesson 1",
  auditLabel: "Content seen · Partly reviewed",
  pages: [
    {
      heading: "First see where the money goes",
      body: "Lin takes home $3,000 a month. He thinks he saves $500, yet his account never seems to grow.\n\nHe keeps track for a month: rent and bills $1,600, food and transport $800, everything else $550. That is $2,950, and only $50 is left.",
    },
    {
      heading: "Separate “need” from “want”",
      body: "Needs are what causes trouble when you stop paying: rent, food, medicine. Wants are what can wait.\n\nLin cancels two subscriptions he hardly uses and saves $40. Ordering in less often saves $60. Now $150 is left each month instead of $50.",
    },
    {
      heading: "Money for emergencies comes first",
      body: "Cars break down, people fall ill, and jobs can disappear overnight. Without money set aside, you have to borrow, or sell investments when their prices are lowest.\n\nMany people first save enough for three to six months of needs. That is a common starting point, not a rule for everyone.",
    },
    {
      heading: "Work out what debt costs",
      body: "You owe $1,000 on a credit card at 24% a year. If you never pay it back, a year's interest is about $240. Pay it off, and you save that money.\n\nAn investment may gain or lose, but interest has to be paid. So first write down the rate of every debt.",
    },
    {
      heading: "Give every amount a date",
      body: "Next month's rent, next year's tuition and life in old age don't belong in the same basket.\n\nAfter a fall, a market may recover in months, or take many years. Money that you need soon can't wait.",
    },
    {
      heading: "Only money you can afford to lose",
      body: "Trading can lose everything you put in. Ask yourself first: if this money were gone tomorrow, would it affect your rent, your meals or your sleep?\n\nIf so, it isn't money for trading. To practise, you can use the simulated money here.",
    },
    {
      heading: "A loss needs a number too",
      body: "Lin first puts his $150 a month into money for emergencies, and practises with simulated money. He also writes down: even if I start one day, I will lose $200 at most in the first year.\n\nThat number has to be written before you start. Written after a loss, it only keeps growing.",
    },
    {
      heading: "Beware of people in a hurry",
      body: "“Last day today.” “Inside information.” “A safe 10% every month.” They all want you to think for less time. No investment can guarantee 10% a month.\n\nWait a day first. Find out who they are and whether they have a proper licence, and tell someone you trust about it.",
    },
    {
      heading: "Write a one-page table",
      body: "Take a sheet of paper and write four lines: what you take home each month, what your needs cost, what you owe and at what rate, and how many months your emergency money would last.\n\nRough numbers are enough. Nobody else has to see this table, and no AI needs it.",
    },
    {
      heading: "Ten minutes a month",
      body: "Choose a fixed day, such as payday, and bring the numbers up to date.\n\nSeeing them improve slowly is more reassuring than guessing a share price right once. For big decisions, you can ask a qualified professional.",
    },
  ],
  questions: [
    {
      title: "The first step",
      prompt: "Lin takes home $3,000 a month and spends $2,950. He wants to start investing. What should come first?",
      choices: ["See which expenses he can cut", "Borrow a little and repay it from the gains"],
    },
    {
      title: "Emergency money",
      prompt:
        "Lin takes home $3,000 a month, and his needs cost $2,400. He wants emergency money for three months. How much must he save?",
      explanation:
        "$2,400 × 3 = $7,200. $9,000 uses his income; but when there is no income, what has to be paid are his needs.",
    },
    {
      title: "When it is needed",
      prompt:
        "True or false: tuition that is due in three months can be used for trading first; if it loses, just wait for it to recover.",
    },
  ],
};
