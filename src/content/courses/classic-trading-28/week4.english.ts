/*
 * Supplies the English text for seven more lessons as static data, moving from writing clear rules
 * and testing them to keeping a journal, checking rumours, trading by a plan and judging twenty
 * results. Pages set up a situation and its numbers, and the questions draw on them, so the two
 * must change together. Several lessons reuse the $1,200 account, the $12 loss limit and the $1.50
 * round trip for 3 shares. Most of the sums can be checked from the text itself, which makes them
 * the first thing to recheck after an edit.
 */
import type { Translated, WrittenLesson } from "../../../domain/course/writtenCourse";

/**
 * The array order is the lesson order, and later lessons assume earlier ones: the closing lesson
 * looks back over twenty-eight. Inside a lesson, some pages reveal the answer to a question. In
 * the day-by-the-plan lesson the second page states "3 shares", which is exactly what the first
 * question asks for, so that question belongs with the first page. The optional parts are used
 * sparingly here: one lesson has matching pairs and another has chapter titles.
 */
export const week4: Translated<readonly WrittenLesson[]> = [
  {
    title: "Your rule is clear to you. Can others follow it?",
    pages: [
      {
        heading: "One rule, two results",
        body: "“After three rising days, buy a few shares. Sell when it falls.” With this rule, Lan and Tang each go through the same old chart. The eight closes: $95, $96, $97, $97, $98, $99, $100, $99.\n\nLan buys on day 6, Tang not until day 8.",
        pageType: "Example",
      },
      {
        heading: "Fix it and try again",
        body: "They write: “After three closes in a row, each above the one before, buy 3 shares at the next open. If one isn't above, start counting again.”\n\nBack to the eight closes: $95, $96, $97, $97, $98, $99, $100, $99.",
      },
      {
        heading: "“Sell when it falls”",
        body: "Tang has bought at $100. It closes at $99, and he asks: “Does that count as falling?”\n\n“If you have to ask me,” says Lan, “that line needs fixing, too.”",
      },
      {
        heading: "Ask someone to find the holes",
        body: "Write a rule of your own, take twenty days of an old chart, and mark when you'd buy and sell\nGive rule and chart to someone else, explain nothing, and have them mark it as well\nWherever the days differ, there's a word to fix",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "Day 4 closes at $97, the same as day 3. Which word did they read differently?",
        choices: [
          "“Three”: do weekends count?",
          "“Buy”: at the open or at the close?",
          "“Rising”: does a level day break the run?",
        ],
        why: "Lan skipped the level day and went on counting, so day 5 was her third. Tang started again and got there on day 7. Neither was wrong. The rule was.",
      },
      {
        prompt: "Following that, on which day do you buy at the open?",
        choices: ["Day 7", "Day 8", "Day 6"],
        why: "Day 4 is level, so you start again. $98, $99 and $100 make three, by the close of day 7. So you buy at the open of day 8.",
      },
      {
        prompt: "With which version would two people sell on the same day?",
        choices: [
          "Sell at the open after a close below recent days",
          "Sell at the open after a close below $96",
          "After a close below $96, sell on the next bounce",
        ],
        why: "How many are “recent days”? How high is a “bounce”? One open question is enough for two people to do two things.",
      },
      {
        prompt: "True or false: if two people mark the same days, the rule will make money.",
        choices: ["True", "False"],
        why: "It only shows that the rule is clear. Clear rules lose as well, but you can find out where.",
      },
    ],
  },
  {
    title: "It worked in the past. Will it go on working?",
    pages: [
      {
        heading: "“It made $64 last year”",
        body: "Zheng brings a score sheet. On last year's prices of North Shore, his rule traded 20 times, with 3 shares each, and made $64.\n\n“I'll just do the same next year,” he says. Lan takes out a red pen. “Let me check the books first.”",
      },
      {
        heading: "First: no costs",
        body: "There isn't a single line for costs. Buying and selling 3 shares of North Shore costs $1.50, and he did it 20 times.",
      },
      {
        heading: "Second: in the morning he knew the evening",
        body: "His rule goes by the close. But 4 times he noted buying at the open of the same day, before there was a close. That's called peeking at the future.\n\nBuying at the next open instead costs $2 more per share in those 4 cases, with 3 shares each.",
      },
      {
        heading: "Third: the best of twelve",
        body: "“How did you settle on these numbers?” asks Lan. Zheng looks embarrassed. He tried 12 sets, and this one made the most. 8 of the others lost money.\n\nTry enough of them, and one is bound to fit by luck.",
      },
      {
        heading: "A fresh year",
        body: "They run it on North Shore's prices from the year before: the same rule, 20 trades, a loss of $12 after costs.\n\nZheng folds up his score sheet, but he keeps it. On the back he copies the four cards below.",
      },
      {
        heading: "Cover the right, walk twenty days",
        body: "After this lesson, open “Portfolio,” tap a share, and cover the right side of its daily candles with a sheet of paper.\n\nFor every day you uncover, write down what you'll do tomorrow before you move on. After twenty days, remember to take off the costs.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "What's left of the $64 after costs?",
        why: "20 × $1.50 = $30, which leaves $34. $62.50 takes it off only once. $4 charges it twice, but the $1.50 covers both buying and selling.",
      },
      {
        prompt: "How much more has to come off?",
        why: "4 times × 3 shares × $2 = $24. Of the $34, just $10 is left. $8 forgets the shares, and $6 counts only one time.",
      },
      {
        prompt:
          "True or false: “After a close above each of the 20 closes before it, buy at the next open.” This rule doesn't peek.",
        choices: ["True", "False"],
        why: "When the order is placed, every price it needs is known. That's how to check any rule: did I have this number at the moment of the order?",
      },
      {
        prompt: "How can they find out whether it was luck?",
        choices: [
          "Run it on a fresh year, unchanged",
          "Run last year again with twice the shares",
          "Try 12 better sets on last year",
        ],
        why: "Last year's prices helped to pick the numbers, so they can't be the examiner as well. A fresh year has never seen the rule.",
      },
    ],
  },
  {
    title: "Three losses in a row: what comes first?",
    pages: [
      {
        heading: "−$12, −$9, −$12",
        body: "Lan has lost three in a row. “Your luck's about to turn,” says Zheng. “Double the next one!” Tang says: “Maybe you should stop. Perhaps it's not for you.”\n\nBoth are talking about her. Neither has looked at her rules.",
        pageType: "Example",
      },
      {
        heading: "How ordinary it is",
        body: "Take the same rules and make 20 trades. The chance of three or more losses in a row somewhere among them is about 93%. For five or more, it's still almost half.\n\nSo a streak of three will come. Decide beforehand what you'll do that day.",
      },
      {
        heading: "Two days off, three questions",
        body: "Did I follow the rules all three times?\nWas each loss within the budget of $12?\nIs the market still the kind the rules are made for?\nThree times yes: carry on with the same number of shares. A no: fix that first, and if you can't, wait",
      },
      {
        heading: "During the two days",
        body: "While you check the rules, check yourself as well. Of the four moods below, pick the one that's most like yours.",
      },
      {
        heading: "When two days aren't enough",
        body: "You want to borrow to win it back, you hide it from your family, or you can't sleep. If one of these is true, step away from the account and talk to someone you trust, or get professional help. No trading rule can fix that.",
      },
      {
        heading: "Write down where you pause",
        body: "After ____ losses in a row, or $____ lost in a week, I'll take ____ days off. Before I start again, I'll check ____, ____ and ____.\n\nToday is a good day to write it, because nothing hurts. On the day it does, you'll want to change it.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt:
          "Her rules lose about six trades in ten, and no trade affects the next. How likely is a loss on the fourth?",
        choices: ["More than 60%, she's on a bad run", "Still 60%", "Less than 60%, a win is due"],
        why: "If no trade affects the next, the fourth one doesn't know about the other three. A win that's due and a bad run are the same illusion.",
      },
      {
        prompt: "True or false: if there are three losses in a row among 20 trades, the rules have stopped working.",
        choices: ["True", "False"],
        why: "Even when nothing is wrong, it happens 93 times out of 100. Whether something is, you only find out by checking.",
      },
      {
        prompt:
          "Lan's rules need a price that goes back and forth, but North Shore has fallen for three weeks. Her two days are over, and the rules say: buy 3. What does she do?",
        choices: ["Buy the 3 shares", "Buy 6 and make more on the bounce", "Wait until it goes back and forth again"],
        why: "Her answer to the third question is no. The rules aren't broken, the weather has changed. Waiting for it to change back doesn't cost a cent.",
      },
      {
        prompt:
          "Zheng has lost four in a row. He has secretly borrowed $500 to win it back, and he can't sleep. What should he do now?",
        choices: [
          "Take two days off, then ask the three questions",
          "Step away from the account and get professional help",
          "Carry on, with just 1 share each time",
        ],
        why: "Borrowing, hiding it, lying awake: the trouble isn't in his rules anymore. People who know about it can help. Buying fewer shares can't.",
      },
    ],
  },
  {
    title: "What a journal must say to show you your mistakes",
    pages: [
      {
        heading: "Memory is a flatterer",
        body: "One of Tang's trades made $20. In the evening he fills in the reason: “I could see it was going to rise.”\n\nLan scrolls back to his message from that morning: “Just buying a few to try my luck.”",
        pageType: "Example",
      },
      {
        heading: "Four lines before, two after",
        body: "Reason: which condition was met\nPlan: where to buy, where to sell, where I was wrong\nCost: how many shares, and the most I'd lose\nMood: one word will do. Once the order is placed, these four stay as they are\nAction: when I really bought and sold\nDifference: which step wasn't as planned. Gain or loss comes last",
      },
      {
        heading: "Tang's six trades",
        body: "As planned: −$12\nOn impulse: +$20\nAs planned: +$24\nOn impulse: −$25\nAs planned: −$9\nOn impulse: −$16",
      },
      {
        heading: "Change one thing at a time",
        body: "Tang wants to change his rules, his shares and how many he buys. “If it gets better or worse,” asks Lan, “how will you know which of them it was?”",
      },
      {
        heading: "The seventh trade",
        body: "Reason: closed above $106. Plan: sell below $103. Cost: 2 shares, $8 at most. Mood: a bit nervous. Action: as planned. Difference: none. Lost $8.\n\nTang looks at the page and, to his own surprise, feels good about it.",
      },
    ],
    questions: [
      {
        prompt: "Which of these belongs in the journal as the reason?",
        choices: [
          "“It made $20, so it was right.”",
          "“I could see it was going to rise.”",
          "“Just buying a few to try my luck.”",
        ],
        why: "The reason is what you thought when you bought, however silly it looks. The other two were written once the result was known.",
      },
      {
        prompt: "Together the six lost $18. Where's the problem?",
        choices: [
          "The planned ones: two of three lost",
          "The four that lost: all bad picks",
          "The impulsive ones: they lost $21",
        ],
        why: "On impulse: 20 − 25 − 16 = −21. The planned ones lost twice but still made $3 in all. Without the note beside each trade, you'd never see it.",
      },
      {
        prompt: "True or false: the second trade made $20, so it should be noted as planned after all.",
        choices: ["True", "False"],
        why: "There was no plan that day, and the gain doesn't create one. If results could rewrite the note, the three impulsive trades would become two.",
      },
      {
        prompt: "What should he change for his next ten trades?",
        choices: [
          "Be a little more careful every time",
          "No order until the four lines are written",
          "Drop the journal and focus on trading",
        ],
        why: "It aims at the problem, and he can count it: how many of the ten had all four lines? Nobody can count “more careful.”",
      },
    ],
    matching: [
      {
        label: "Reason",
        answer: "It closed above $104",
      },
      {
        label: "Plan",
        answer: "Sell after a close below $102",
      },
      {
        label: "Cost",
        answer: "3 shares, $12 at most",
      },
      {
        label: "Difference",
        answer: "Sold a day late",
      },
    ],
  },
  {
    title: "The whole group says it'll rise. How do you check?",
    pages: [
      {
        heading: "Nine in the evening, the group explodes",
        body: "“Ferry Coffee is being bought out at $80 a share! It's only $50 now. Get in tomorrow or miss it!” Three hundred people are in the group, and it's all rockets and applause.\n\nTang's finger is on “Buy.” “Let's go upstream first,” says Lan.",
      },
      {
        heading: "Four steps upstream",
        body: "The group's owner: “A friend sent me a screenshot”\nThe screenshot: an article. “Insiders say something big is coming”\nThe article: no author, and it only mentions Ferry's announcement of last week\nThe announcement: “We have renewed our contract with our cake supplier for two years”",
      },
      {
        heading: "Who is selling to you?",
        body: "On a normal day only 200 shares of Ferry change hands. For three months, someone quietly bought a few dozen every day, and the price stayed near $50.\n\nThe day after the message, everybody in the group buys 10 shares, and it shoots up to $65.",
      },
      {
        heading: "Some of it is true",
        body: "There's another message in the group that nobody cares about: “North Shore reports next Tuesday after the close.” Lan checks the company's website, and it's true.\n\nShe holds 3 shares of North Shore. Her plan says: on the night of a report, keep only 1.",
        pageType: "Example",
      },
      {
        heading: "“Teacher Li” was right three times",
        body: "Every week “Teacher Li” sends Tang a private message: up, or down. Three times in a row he's right. Then he writes: “Send $500 to my personal account by eight tonight. If you lose, I pay.”\n\nWhat Tang doesn't know: in the first week he wrote to 1,200 people and told half of them “up” and the other half “down.” After that he only wrote to the half that had seen him right.",
      },
      {
        heading: "Don't pay. Then check",
        body: "You must pay tonight, to a personal account, and he'll cover your losses. If any one of these is there, don't pay. To check on someone, search the regulator's website yourself. Don't use a link they sent.\n\nAlready paid? Call your bank at once, report it to the police, and keep the messages.",
      },
    ],
    questions: [
      {
        prompt: "What has the company said about being bought out?",
        choices: ["Something big is coming", "Not a word", "Someone has offered $80"],
        why: "At the source there's just a renewed contract. Each time it was passed on, something was added that hadn't been there.",
      },
      {
        prompt: "300 people buy 10 shares each. How many normal days of volume is that?",
        choices: ["15 days", "150 days", "1.5 days"],
        why: "3,000 ÷ 200 = 15. Whoever has that many to sell at $65 most likely bought first and then sent the message. That's against the law.",
      },
      {
        prompt: "What does she do with it?",
        choices: [
          "Note it, and sell 2 shares before Tuesday's close",
          "Ignore it, nothing in that group can be trusted",
          "Buy 3 more ahead of the report",
        ],
        why: "She found the source, so she can use it, no matter who passed it on. Refusing to believe what you've checked is a mistake as well.",
      },
      {
        prompt: "After three weeks, how many people have seen him right three times, like Tang?",
        choices: ["150 people", "400 people", "300 people"],
        why: "Halve 1,200 three times: 600, 300, 150. He doesn't need to know anything about shares, he just sends enough messages. 300 is only two halvings.",
      },
    ],
  },
  {
    title: "From open to close: a day by the plan",
    pages: [
      {
        heading: "9:00 a.m., today's plan",
        body: "Looking at Ferry Coffee, yesterday's close $50, bid $49.90, ask $50.10\nLimit order, at most $50.50 per share; if it isn't filled today, let it go\nHold for three weeks, so use the daily chart\nHighs $49 and $52, lows $44 and $47, so this is an uptrend\nAfter a close below $47 I was wrong: sell at the next open\nLose at most $12, $3.50 per share, so buy ____ shares\nSell at $56; sell after three weeks if it has reached neither price",
      },
      {
        heading: "9:30 a.m., off to a high start",
        body: "Ferry opens at $51.20. Your limit order is in place: 3 shares, at most $50.50 each, good for today.\n\nHow to sell is settled as well: after a close below $47, at the next open; or at $56.",
      },
      {
        heading: "4:00 p.m., $46.90",
        body: "In the afternoon it got back to $48, but the close is $46.90. You paid $50.50 for your 3 shares, and the plan says: after a close below $47, sell at the next open.\n\n“It's only ten cents,” someone writes in the group. “It'll bounce tomorrow for sure.”",
      },
      {
        heading: "Your turn",
        body: "After this lesson, open “Portfolio,” choose “Browse assets,” pick a share and write all seven lines\nThere's only one reference price here, the latest close. If it's within your limit, place the simulated order. If not, do nothing today\nFrom then on, look once a day. If it has reached one of your prices, sell. If not, close the app\nDays on which you did nothing get a check mark in your journal, too",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "What goes into the blank in line 6?",
        why: "$12 ÷ $3.50 = 3.4, rounded down to 3. With 4 you'd lose $14. 24 is $1,200 ÷ $50, the whole account on one company.",
      },
      {
        prompt: "It's at $51.20. What do you do?",
        choices: [
          "Cancel the order and call it a day",
          "Raise the limit to $51.50 and catch it",
          "Leave the order and get on with your day",
        ],
        why: "The plan says $50.50 at most, and it says today. Chasing the price changes the plan, and so does giving up early.",
      },
      {
        prompt: "At 11:10 a.m. you get 3 shares at $50.50. At 2:30 p.m. it's down to $46.80. What do you do?",
        choices: ["Buy 3 more to lower the average", "Do nothing", "Sell the 3 shares now"],
        why: "The plan goes by the close, and it's only half past two. A plan can also sell during the day, but then it has to say so beforehand.",
      },
      {
        prompt: "What do you do at tomorrow's open?",
        choices: ["Sell the 3 shares", "Ten cents don't count, keep them", "Wait for a bounce to $47"],
        why: "Below is below. If ten cents don't count, what about fifty? A line that gives a little is no line.",
      },
      {
        prompt: "It opens at $46.50, and your 3 shares are sold. What's the first line in your journal?",
        choices: ["Lost $12, the plan failed", "Every step was as planned", "No more coffee shares"],
        why: "What you did comes first, then the result: $4 per share, $12 in all, exactly the budget. One loss says nothing about the plan.",
      },
    ],
    chapters: [
      {
        title: "Before the open",
      },
      {
        title: "While it's open",
      },
      {
        title: "After the close",
      },
    ],
  },
  {
    title: "Twenty practice trades: what can they tell you?",
    pages: [
      {
        heading: "Start with the left column",
        body: "Lan has made her twenty trades. The left column says how: 17 as planned, 3 not. The right column has the results, after costs: the planned ones made $30, the others lost $21.\n\nThat's $9 in all, less than 1% of $1,200.",
      },
      {
        heading: "Zheng got 13 right",
        body: "Of Zheng's twenty trades, 13 were right. “Convinced now?” he asks.\n\nEach bar is the chance of guessing that many of 20 coin tosses. The dark ones stand for 13 or more, about 13% together.",
        pageType: "Look at the chart",
        imageAlt:
          "A row of bars, high in the middle and low on both sides, from 4 right guesses to 16. The highest is 10. The bars from 13 to 16 are dark and marked 13%.",
      },
      {
        heading: "What it can say, and what it can't",
        body: "Of Lan's twenty trades, 17 were as planned. Her biggest loss was $27, when the price jumped overnight. None of the others was over $15. The money was simulated, and it took four months.",
      },
      {
        heading: "The sheet from day 1",
        body: "Lan finds her first sheet: “Line 1: I'm looking at North Shore.” Twenty-eight lessons ago she thought she'd learn to guess which way prices go.\n\nShe still can't. But she knows how much she's putting at stake each time, and when to stop.",
      },
      {
        heading: "Where to go from here",
        body: "Keep going with simulated money until you have fifty trades, then look at the two columns again\nTo put money away for many years, take the “28-Day AI Investing Challenge”\nCurious about options? Begin with day 1 of the options course\nDeciding not to trade at all is a clear decision, too",
      },
    ],
    questions: [
      {
        prompt: "Before her next twenty, what does she work on first?",
        choices: ["The rules, $9 is too little", "The 3 that weren't as planned", "The shares, twice as many make $18"],
        why: "Those 3 ate up $21, and they're hers to control. Twice the shares would double the losses as well.",
      },
      {
        prompt: "A hundred people know nothing and toss coins. About how many do at least as well as Zheng?",
        choices: ["65", "1", "13"],
        why: "About 13%, so 13 out of a hundred. 65% is how often he was right, not the chance of getting there by luck.",
      },
      {
        prompt: "Which of these can the twenty trades support?",
        choices: [
          "A gap cost her extra",
          "Her other losses were small",
          "Her rules will make money",
          "She mostly kept to her plan",
        ],
        why: "Three of them are about what happened. Whether her rules will make money, and whether she'd stay calm with real money, isn't in these twenty trades.",
      },
      {
        prompt: "True or false: if the twenty trades had lost $9, that would prove her rules are no good.",
        choices: ["True", "False"],
        why: "A gain of $9 doesn't prove they're good, and a loss of $9 doesn't prove they're bad. Twenty trades can't settle it either way.",
      },
    ],
  },
];
