/*
 * Holds the English text of seven consecutive lessons as plain data, with no logic of its own.
 * Each lesson is a title, a run of pages and a set of questions, and two of the lessons add either
 * matching pairs or chapter titles. The prompts lean on the pages for their facts, often through a
 * bare "it" or "that", so pages and questions have to be read and edited together. One cast, one
 * $1,200 account and one $12 loss limit run through the lessons, so a figure changed in one place
 * can break sums several lessons later.
 */
import type { Translated, WrittenLesson } from "../../../domain/course/writtenCourse";

/**
 * Page bodies use two kinds of break: a blank line (two newlines) parts paragraphs, while a single
 * newline parts the items of a list, as in "A limit for each fear" and "One card a day". Swapping
 * one for the other changes how the text is structured. Pages labelled "Look at the chart" are
 * also the ones that carry imageAlt, which spells out the figures in the picture, so those numbers
 * must agree with the body and the questions. Pages without a pageType are ordinary reading pages.
 */
export const week3: Translated<readonly WrittenLesson[]> = [
  {
    title: "Results are due: hold or not?",
    pages: [
      {
        heading: "The app says Thursday, the company says Tuesday",
        body: "An earnings report is a company's report card. Some companies publish one every three months, others every six. Lan's calendar app says North Shore's is due on Thursday.\n\nShe checks “Investor relations” on the company's website: Tuesday, after the close. The app had guessed from earlier years.",
        pageType: "Example",
      },
      {
        heading: "How far it can jump",
        body: "After its last four reports, North Shore moved +7%, −9%, +1% and −6% the next day. It's at $100 now, and Lan holds 3 shares.\n\nFour times are too few to tell which way it'll go. They only show how far it can jump.",
      },
      {
        heading: "Good news, and it fell",
        body: "Last time, North Shore's profit was up 10%, and the next day the share fell 6%. People had been expecting 15%.\n\nA share price doesn't compare with last year. It compares with what people had in mind.",
      },
      {
        heading: "There's a line for it in the plan",
        body: "Lan's plan says: on the night of a report, risk at most $12, going by the worst so far. That's $9 per share, and she has 3.\n\n“All in or all out!” says Zheng. “Who keeps just some?”",
        pageType: "Example",
      },
      {
        heading: "Wednesday, $107",
        body: "It opens 7% higher. Lan had paid $95 for each of her 3 shares. She sold 2 at $100 yesterday and 1 at $107 today, and made $22 in all.\n\nZheng does the math for her: “With all 3, it would have been $36!”",
      },
      {
        heading: "Note down a date",
        body: "Pick a share you follow, find “Investor relations” on the company's website, and look up the next report. Which day? Before the open or after the close?\n\nPut it in your calendar, and next to it: That night I'll hold ____ shares.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "If it's as bad as the worst of them, what would her 3 shares lose by the next day?",
        why: "9% of $100 is $9, so 3 shares lose $27. $18 comes from the 6% of the latest report, which wasn't the worst.",
      },
      {
        prompt: "This time profit is down 5%, and people had expected 20%. What kind of news is that for the share?",
        choices: ["Old news, everybody knew", "Good news, better than feared", "Bad news, profit went down"],
        why: "A drop of 20% was already in the price. That it's only 5% is the new part.",
      },
      {
        prompt: "What does she do before Tuesday's close?",
        choices: ["Sell 2 shares and keep 1", "Sell all 3, to be safe", "Keep all 3 and take the chance"],
        why: "$12 ÷ $9 = 1.33, so she can keep 1. Selling all would be another plan: hers allows for a loss of up to $12, not for none.",
      },
      {
        prompt: "True or false: with all 3 she'd have made $14 more, so selling 2 on Tuesday was a mistake.",
        choices: ["True", "False"],
        why: "On Tuesday nobody knew that it would rise 7%. Had it fallen 9%, 3 shares would have lost $27, and her limit was $12.",
      },
    ],
  },
  {
    title: "One win, two losses: where does that leave you?",
    pages: [
      {
        heading: "Up $24, down $12, down $12",
        body: "Add up the three, and you get exactly zero.\n\nBut each time, buying and selling also costs $1.50.",
      },
      {
        heading: "Lan's first ten",
        body: "Each bar is one practice trade, before costs. The third one is the night of the gap.\n\nThe gains add up to $96, the losses to $72.",
        pageType: "Look at the chart",
        imageAlt: "Ten bars, in this order: +$15, −$15, −$27, +$22, −$6, −$9, +$30, −$8, +$29, −$7.",
      },
      {
        heading: "Take off the costs, then share it out",
        body: "Together the ten trades made $24. Each of them cost $1.50.",
      },
      {
        heading: "Zheng was right seven times",
        body: "Zheng made ten trades as well. He was right seven times and made $8 on average. Three times he was wrong and lost $25 on average.\n\n“Seven out of ten!” he says. “You only got four.”",
        pageType: "Example",
      },
      {
        heading: "Take away one bar",
        body: "Before costs, Lan's ten trades made $24. Take away the best one, +$30, and the other nine lost $6.",
      },
      {
        heading: "One line to take along",
        body: "Wins × average gain − losses × average loss − costs = what's left",
      },
    ],
    questions: [
      {
        prompt: "After costs, what do the three come to?",
        choices: ["A loss of $1.50", "Neither gain nor loss", "A loss of $4.50"],
        why: "Three trades mean paying three times. The winning one costs money, too.",
      },
      {
        prompt: "When she wins, how much is it on average? And when she loses?",
        choices: ["$30 won, $27 lost", "$9.60 won, $7.20 lost", "$24 won, $12 lost"],
        why: "$96 is shared by 4 wins, $72 by 6 losses. Divide both by 10, and each side also counts the trades of the other.",
      },
      {
        prompt: "What's left per trade, on average?",
        why: "$24 − $15 = $9, shared by ten trades. $2.40 leaves out the costs.",
      },
      {
        prompt: "Before costs, what do Zheng's ten trades come to?",
        choices: ["A loss of $19", "A gain of $31", "A gain of $56"],
        why: "7 × $8 = $56 won, 3 × $25 = $75 lost. How often you're right means nothing without how much each time.",
      },
      {
        prompt:
          "True or false: if a single trade turns the gain into a loss, ten trades are too few to judge her rules.",
        choices: ["True", "False"],
        why: "That one may have come from good rules or from luck. Only with more trades does a single one weigh less.",
      },
    ],
  },
  {
    title: "Three trades, one fear?",
    pages: [
      {
        heading: "Bread, coffee, ovens",
        body: "Lan holds three shares: North Shore Bakery, Ferry Coffee and Hearth Ovens. On each she'll lose $12 at most.\n\n“Three companies, three kinds of business,” she says. “They won't all fall at once.”",
      },
      {
        heading: "What are you afraid of?",
        body: "This time Zheng has a good question. “Imagine they're people, and ask each one: what are you afraid of?”\n\nFor comparison, Lan adds one she doesn't own: Beacon Phone Cases.",
      },
      {
        heading: "Flour goes up 30%",
        body: "Within a week all three of Lan's shares hit their stops, one after the other. Her account is $1,200, and each of them loses $12.",
        pageType: "Example",
      },
      {
        heading: "A limit for each fear",
        body: "Those with the same fear: at most $24 together\nEverything she holds: at most $48 together\nIf it's more, hold fewer shares, or one company less",
      },
      {
        heading: "The day they sell everything",
        body: "On some days a lot of people just want cash. Bread, phone cases, banks, good or bad: it all falls together.\n\nSpreading your money protects you from trouble at one company, not from everybody leaving at once.",
      },
    ],
    questions: [
      {
        prompt: "She thought she was risking 1% of her account. What was it really?",
        why: "Shares with the same fear lose together: $36, or 3% of $1,200. 1% is just one of them.",
      },
      {
        prompt: "Three shares fear expensive flour, with $12 at risk on each. Which change keeps to the limits?",
        choices: ["Risk $8 on each instead", "Lower all three stops a little", "Add another bakery to spread the risk"],
        why: "3 × $8 = $24, just right. Another bakery would only be more of the same bet.",
      },
      {
        prompt:
          "After that she'd like to buy Beacon Phone Cases and risk $12. It doesn't mind expensive flour. Do the limits allow it?",
        choices: ["No, three are enough", "Yes, that's $36 in all", "No, that's more than $24"],
        why: "The $24 is for the three that fear flour. Everything together comes to $36, and up to $48 is allowed.",
      },
      {
        prompt: "True or false: if four companies have four different fears, only one of them falls on the worst day.",
        choices: ["True", "False"],
        why: "When everybody wants cash, all four fall. That's the day for which she has a limit on everything she holds.",
      },
    ],
    matching: [
      {
        label: "North Shore Bakery",
        answer: "Baking costs more when flour does",
      },
      {
        label: "Ferry Coffee",
        answer: "Its cakes cost more when flour does",
      },
      {
        label: "Hearth Ovens",
        answer: "Bakers delay ovens if flour soars",
      },
      {
        label: "Beacon Phone Cases",
        answer: "The new phone is months late",
      },
    ],
  },
  {
    title: "Trading on borrowed money: what one mistake costs",
    pages: [
      {
        heading: "Half of it is borrowed",
        body: "Zheng puts up $600, borrows another $600 from his broker, and buys 12 shares of North Shore at $100. The pale part is borrowed, the dark part is his own.\n\nAs the price falls from $100 to $75 to $50, only the dark part shrinks.",
        pageType: "Look at the chart",
        imageAlt:
          "Three bars. At $100: $600 of his own and $600 borrowed. At $75: $300 of his own and $600 borrowed. At $50: nothing of his own, $600 borrowed.",
      },
      {
        heading: "The broker calls",
        body: "The broker's terms say: your own money must be at least 30% of what the shares are worth. The figure differs from broker to broker.\n\nIf it's less, you have to pay in more right away. If you can't, the broker sells your shares, sometimes without even calling.",
      },
      {
        heading: "Why it sells for you",
        body: "The $600 is the broker's money. At $50 the shares are just enough to pay it back. Below that, the broker would be losing.\n\nSo it sells before that happens. It doesn't ask what you think of the company, and it doesn't wait for a rebound.",
      },
      {
        heading: "No time to sell",
        body: "Yesterday's close was $75. Something happened overnight, and today it opens at $45. The 12 shares are worth $540, and he still owes $600.",
        pageType: "Example",
      },
      {
        heading: "Interest never sleeps",
        body: "At 8% a year, $600 costs $48 in interest, whether the share moves or not. He has 12 shares, bought at $100.",
      },
      {
        heading: "Zheng pays it back",
        body: "By now Zheng has gone quiet. The share is still at $100, so he sells 6 and repays the $600.\n\nThe other 6 are all his own. Nor will we borrow for any exercise in this course.",
      },
    ],
    questions: [
      {
        prompt: "At $80 the 12 shares are worth $960. How much of his own money is left?",
        why: "$600 of the $960 belongs to the broker. The share fell 20%, but his own $600 shrank by 40%. $480 takes off only 20%.",
      },
      {
        prompt:
          "True or false: the other way around, if the price rises from $100 to $110, his own money grows by 20%, before interest.",
        choices: ["True", "False"],
        why: "12 shares gain $120, and that's 20% of $600. Borrowing half doubles gains and losses alike.",
      },
      {
        prompt: "At $75 the 12 shares are worth $900, and he owes $600. Will the broker call?",
        choices: [
          "No, a third of it is still his",
          "Yes, he owes more than he has in it",
          "Yes, half of his money is gone",
        ],
        why: "$300 ÷ $900 is about 33%, which is still enough. The broker doesn't care what you've lost, only how thick the cushion under its loan is.",
      },
      {
        prompt: "Everything is sold to repay the loan. How does Zheng end up?",
        choices: ["His $600 is gone, and he owes $60", "$540 of his $600 is left", "His $600 is gone, and that's it"],
        why: "$540 doesn't cover $600, and he has to find the missing $60. Without a loan, what you put in is the most you can lose.",
      },
      {
        prompt: "Where must the share be in a year for him to break even?",
        why: "$48 spread over 12 shares is $4 each. $108 puts the 8% on the whole price, but he borrowed only half.",
      },
    ],
  },
  {
    title: "Trading every day: how much do costs eat?",
    pages: [
      {
        heading: "The receipt nobody prints",
        body: "Lan bought 3 shares of North Shore, sold them again, and wrote herself a receipt. Commission: $0.30, twice. Bid-ask spread: $0.20 per share. Slippage: $0.05 per share, twice.\n\nTotal: $0.60 + $0.60 + $0.30 = $1.50.",
      },
      {
        heading: "Times twenty",
        body: "Zheng buys and sells once every trading day, 20 times a month. That's $30 in costs, on an account of $1,200.",
      },
      {
        heading: "Right eight times out of ten",
        body: "“I only go for $2 each time,” says Zheng, “and when I'm wrong, I only lose $2. It adds up!”\n\nEach time costs $1.50. So when he's right he keeps $0.50, and when he's wrong he loses $3.50.",
        pageType: "Example",
      },
      {
        heading: "“Zero commission”",
        body: "Another broker advertises trading without commission. Lan takes out her receipt: commission $0.60, bid-ask spread $0.60, slippage $0.30.",
      },
      {
        heading: "Too thrifty to sell",
        body: "Yesterday Lan bought 3 shares of North Shore at $97. Today it's at $93, and the plan says sell.\n\nShe hesitates. “After one day? And pay again?” Selling costs about $0.75.",
      },
      {
        heading: "Write your own receipt",
        body: "I trade ____ times a month. Each time: commission $____, bid-ask spread $____, slippage $____. That's $____ a month, or ____% of my account.\n\nNo real account? Use Lan's $1.50 and $1,200, and fill in how often.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "With 6 shares and everything else the same, what would it be?",
        why: "Commission is charged per order, so it stays at $0.60. The other two go by the share and double to $1.20 and $0.60.",
      },
      {
        prompt: "If he keeps that up for a year, how much of the account is it?",
        why: "12 × $30 = $360, and that's 30% of $1,200. He has to make 30% before he earns his first dollar. 2.5% is a single month.",
      },
      {
        prompt: "He's right eight times out of ten. What does it come to?",
        choices: ["A gain of $4", "A gain of $12", "A loss of $3"],
        why: "8 × $0.50 = $4, and 2 × $3.50 = $7. A gain of $12 leaves out the costs. The smaller the target, the more of it they eat.",
      },
      {
        prompt: "True or false: with that broker, the same round trip would still cost her $0.90.",
        choices: ["True", "False"],
        why: "Only the first line goes. The spread and the slippage aren't on any bill, but she pays them all the same.",
      },
      {
        prompt: "What does she do?",
        choices: ["Sell, and pay the $0.75", "Sell just 1 share and save a little", "Wait until she's even, then pay"],
        why: "She has to pay it sooner or later. If she waits to save $0.75 and the share falls another $1, that's $3 more on 3 shares.",
      },
    ],
  },
  {
    title: "Following a trend: what's hard about it?",
    pages: [
      {
        heading: "Two rules",
        body: "Lan wants to follow trends and writes two rules. After a close above the 5-day average, buy at the next open. After a close below it, sell at the next open.\n\nShe tries them on an old chart, with 1 share each time. To keep it simple, every open equals the close before.",
      },
      {
        heading: "Down $3, then $4",
        body: "First time: she buys at $99, the next close is $96, below the line, and she sells for a loss of $3. Second time: she buys at $100, it's $96 again, and she loses $4.\n\nAll the while, North Shore was going back and forth between $95 and $100.",
        pageType: "Example",
      },
      {
        heading: "A third knock",
        body: "North Shore closes at $100, above the line once more. “It's been wrong twice,” says Zheng, watching. “You still trust it?”\n\nNothing in her rules says to skip one after two losses.",
      },
      {
        heading: "Along for the ride",
        body: "This time it climbs all the way to $114. Then it drops $3 in a day and closes at $111. The average is at $109.60.\n\nLan paid $100. Her gain on paper has shrunk from $14 to $11.",
      },
      {
        heading: "All three together",
        body: "The dark line is the closing price, the pale one the 5-day average, and the hollow circles show buying and selling. The third time it reached $117, and she sold at $113, once it was below the line.\n\nTogether: −$3, −$4, +$13. That's $6 per share.",
        pageType: "Look at the chart",
        imageAlt:
          "Twenty-one closing prices. They go back and forth between $95 and $100, then climb to $117 and end at $113. Three trades are marked −$3, −$4 and +$13.",
      },
      {
        heading: "That's what's hard",
        body: "In a range it loses a little, again and again\nWhen it wins, you watch the gain shrink before you sell\nWhen you buy, the big one looks like any other\nThe big one may take a long time, or never come",
      },
    ],
    questions: [
      {
        prompt: "Why did both lose money?",
        choices: [
          "It signaled just as the price was turning",
          "The old chart had no good places to buy",
          "The 5-day average was wrong both times",
        ],
        why: "In a narrow range, by the time the price is above the line, it's near the top. The average isn't wrong. It's just late.",
      },
      {
        prompt: "The rule says: after a close above the line, buy at the next open. What does she do?",
        choices: ["Do the opposite and wait for a fall", "Skip this one and see if it works", "Buy 1 share again"],
        why: "The condition is met, so she buys. Two losses say nothing about the third. If some signals are to be skipped, the rules must say so beforehand.",
      },
      {
        prompt: "She sells only after a close below the line. What now?",
        choices: ["Take the $11 while it's there", "Buy another while it's down", "Hold on to it"],
        why: "$111 is still above $109.60. If you get off whenever the gain shrinks a little, you never get the long ride.",
      },
      {
        prompt: "What if she'd skipped the third one?",
        choices: ["A loss of $7 per share", "A gain of $6 per share", "A gain of $13 per share"],
        why: "She'd still have lost the $3 and the $4, without the gain. Rules like these live off a few big ones.",
      },
    ],
  },
  {
    title: "Back and forth in a range: when do you give up?",
    pages: [
      {
        heading: "One card a day",
        body: "You have no shares and it closes from $94 to $96: buy 3 at the next open\nA close at $102 or higher: sell everything at the next open\nA close below $94: sell everything at the next open, and be done with this range\nAnything else: do nothing",
      },
      {
        heading: "Once more around",
        body: "The rules are the same. No shares and a close from $94 to $96: buy 3. $102 or higher: sell everything. Below $94: sell everything, and be done with this range. Anything else: do nothing.\n\nA week has passed, and you have no shares.",
      },
      {
        heading: "Rules have their weather",
        body: "Two laps: $18 won, $9 lost. The rules for a range like it when the price goes back and forth. What they fear is that it leaves and doesn't return.\n\nRules that follow a trend are the opposite. They win when it leaves, and lose a little each time it goes back and forth. Nobody knows next month's weather, so both need a price at which you give up.",
      },
    ],
    questions: [
      {
        prompt: "Card 1: North Shore closes at $95.50. You have no shares. What do you do at the next open?",
        choices: ["Sell everything", "Do nothing", "Buy 3 shares"],
        why: "$95.50 is between $94 and $96, so rule 1 says buy. If you wait for it to rise a little, it's out of the zone.",
      },
      {
        prompt: "Card 2: you bought 3 shares at $96. Today it closes at $99. And tomorrow?",
        choices: ["Do nothing", "Buy 3 shares", "Sell everything"],
        why: "$99 doesn't touch any rule. Itchy fingers aren't one.",
      },
      {
        prompt: "Card 3: it closes at $102.50. And tomorrow?",
        choices: ["Do nothing", "Sell everything", "Buy 3 shares"],
        why: "It's past $102, so rule 2 says sell. It opens at $102, and 3 shares make $6 each, $18 in all.",
      },
      {
        prompt: "Card 4: North Shore closes at $95 again. What do you do at the next open?",
        choices: ["Sell everything", "Buy 3 shares", "Do nothing"],
        why: "It's back in the zone, so rule 1 says buy. Not because it worked last time, but because the condition is met.",
      },
      {
        prompt: "Card 5: you bought 3 shares at $95. Today it closes at $93.50. And tomorrow?",
        choices: ["Do nothing", "Sell everything", "Buy 3 shares"],
        why: "It's below $94, and rule 3 says give up. It opens at $92, and 3 shares lose $3 each, $9 in all.",
      },
      {
        prompt: "Card 6: two days later it closes at $95. You have no shares. And tomorrow?",
        choices: ["Do nothing", "Buy 3 shares", "Sell everything"],
        why: "Rule 3 said that after a close below $94 you're done with this range. The price is back, but the rule still stands.",
      },
      {
        prompt: "North Shore climbs from $102 to $117 without turning back. How do the two kinds of rules do?",
        choices: [
          "Range rules make more, as they bought lower",
          "Both hold on to $117 and make the same",
          "Range rules sold early, trend rules stay on",
        ],
        why: "Range rules sell at $102 and have no part in the next $15. They earn their money while the price goes back and forth.",
      },
    ],
    chapters: [
      {
        title: "First lap",
      },
      {
        title: "Second lap",
      },
      {
        title: "Two kinds of weather",
      },
    ],
  },
];
