/*
 * Supplies the English wording of the first week as plain data, with no logic of its own. Each
 * lesson teaches through its pages, then tests the same material in its questions, where the why
 * text explains the reasoning behind the answer; some lessons add matching pairs or chapter
 * titles. Lessons build on one another: the made-up companies introduced in the third lesson
 * supply the prices for the fourth and fifth, and the last lesson's matching pairs recall order
 * terms taught earlier. The imported type checks the shape of the array, but not the arithmetic or
 * the cross-references inside the strings.
 */
import type { Translated, WrittenLesson } from "../../../domain/course/writtenCourse";

/**
 * Figures repeat across strings, so change them together. Clearbrook's asks (200 at $20.03, 400 at
 * $20.10, 500 at $20.20) appear in a page body, its imageAlt and a question, and the next lesson
 * reuses the first two levels: buying 500 takes 200 at $20.03 and 300 at $20.10, so the extra is
 * 300 × $0.07 = $21. Wrong choices often come from a specific slip, such as $35 from charging
 * $0.07 on all 500. No field marks the right choice; only why shows it. Some page bodies state
 * false AI claims on purpose, which a question then corrects. Inside body, \n\n separates
 * paragraphs and \n separates list lines.
 */
export const week1: Translated<readonly WrittenLesson[]> = [
  {
    title: "The AI sounds right. But is it?",
    pages: [
      {
        heading: "A reassuring answer",
        body: "Ning is starting today, just like you. She asks an AI: “A stock drops 50%, then rises 50%. Am I still down?”\n\nThe AI says: “No, the drop and the rise cancel out.” It reads smoothly and sounds sure. Don't scroll yet: do you believe it?",
      },
      {
        heading: "Do the math with $100",
        body: "$100 drops 50%, so $50 is left. Then it rises 50%, which is half of $50, or $25. You end up with $75, still down $25.\n\nThe two 50%s look the same, but they're taken from different amounts.",
        pageType: "Example",
      },
      {
        heading: "Why it gets things wrong",
        body: "What a chat AI is good at is continuing a text so that it sounds right. It has read a lot, but it doesn't automatically check every sentence. Right or wrong, it all reads just as smoothly.\n\nSo in this course, the AI is your research assistant: it finds material, explains ideas and looks for mistakes. Checking and deciding are up to you. Its lines here were written for practice, but these mistakes are common.",
      },
      {
        heading: "Your turn to catch one",
        body: "The AI goes on: “$200 rises 10%, then drops 10%. That's $200 again.”\n\nTry it on your phone's calculator, then pick your answer.",
        pageType: "Try it",
      },
      {
        heading: "Where the 28 days will take you",
        body: "Week 1: money, markets and orders\nWeek 2: reading charts, companies and news\nWeek 3: decide what you can afford to lose, before anything else\nWeek 4: build a small process with AI, and try it only on paper",
      },
      {
        heading: "Your practice money",
        body: "You start with $1,200 of simulated money. It isn't real: you can't cash out what you make, and you don't owe what you lose.\n\nWhat we practice is making decisions. Nobody can promise that you'll make money after these 28 days. In real trading, you can lose everything you put in.",
      },
    ],
    questions: [
      {
        prompt: "It's down to $50. How much does it have to rise to get back to $100?",
        choices: ["100%", "50%", "200%"],
        why: "You need another $50 on top of $50, which is exactly 100%. Twice as much isn't a 200% rise.",
      },
      {
        prompt: "The AI gives you a number, “$437 million,” and says it's “very confident.” What does that tell you?",
        choices: ["That it checked the source", "Just that it wrote that", "That it can't be far off"],
        why: "Precise and confident are just ways of writing. To know if a number is right, go to the source or do the math.",
      },
      {
        prompt: "$200 rises 10%, then drops 10%. How much is left?",
        choices: ["$198", "$180", "$200"],
        why: "$200 goes to $220, then drops $22 to $198. The second 10% is taken from $220, so they don't cancel out.",
      },
    ],
  },
  {
    title: "Which money doesn't belong in the market?",
    pages: [
      {
        heading: "The market doesn't check your calendar",
        body: "Your tuition is due next month, and of course this is the month the stock drops. So you have to sell exactly when you least want to.\n\nThat's why the first question isn't “What should I buy?” It's “When will I need this money?”",
      },
      {
        heading: "Ning's $9,000",
        body: "Ning has saved $9,000. She spends $1,000 a month, so she sets aside 6 months of that as an emergency fund: $6,000. In four months, she owes $2,000 in tuition.\n\nThat leaves $1,000 with no job to do yet. This is the only part where she can even ask whether to take a risk.",
        pageType: "Example",
      },
      {
        heading: "Saving, investing, trading",
        body: "Saving means the money is there whenever you need it. Investing means leaving it alone for years, maybe through some big drops. Trading means buying and selling within days or months: you find out fast when you're wrong, and the fees add up.\n\nThis course teaches you to understand trading. It isn't trying to talk you into it.",
      },
      {
        heading: "Check for expensive debt first",
        body: "You owe $500 on a credit card at 20% a year. If you never pay it back, there's interest on the interest, about $110 in a year.\n\nPay it off, and you save that $110, guaranteed. The stock market can't offer you anything that certain.",
      },
      {
        heading: "Label your money",
        body: "Take a sheet of paper and make three columns: how much, when I need it, and what happens if it's gone. It's for your eyes only.\n\nDoes the last column say “no way” all the way down? That's perfectly normal. For these 28 days, simulated money is enough.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "Tuition goes up to $2,600. How much of Ning's money has no job to do?",
        choices: ["$400", "$1,000", "$6,400"],
        why: "$9,000 minus $6,000 minus $2,600 leaves $400. $6,400 forgets the emergency fund.",
      },
      {
        prompt:
          "You have $500, and you also owe $500 on a credit card at 20% a year. Which use is sure to save or earn you the most?",
        choices: ["Paying off the card", "Buying a stock that rose 25% last year", "A savings account at 3% a year"],
        why: "That saves about $110 of interest in a year. Savings would earn just $15 while the debt keeps growing. And rising 25% last year is no promise for this one.",
      },
      {
        prompt: "Which money shouldn't be used for trading?",
        choices: [
          "Six months of emergency money",
          "Tuition that's due in four months",
          "Money you won't need for years and can afford to lose",
          "A cash advance on your credit card",
        ],
        why: "Tuition and emergency money have a job to do, and borrowed money has to be paid back even if you lose it. Money you can afford to lose is only worth considering.",
      },
    ],
    matching: [
      { label: "Emergency fund", answer: "There right away if something goes wrong" },
      { label: "Money for investing", answer: "Not needed for years, can ride out a big drop" },
      { label: "Money for trading", answer: "If it's all gone, life goes on" },
    ],
  },
  {
    title: "Once you've bought it, what do you have?",
    pages: [
      {
        heading: "Who promised you what?",
        body: "Stocks, bonds, funds, bitcoin: on the screen, each one is a price that jumps around. They look alike, but what you actually get is very different.\n\nHere's an easy way to tell them apart. Ask: who promised me what?",
      },
      {
        heading: "Stocks: nobody promised anything",
        body: "A share is a small piece of a company. If the company does well, that piece may be worth more, and you may get some of the profit, called a dividend. If it does badly, the piece may be worth $0.\n\nThis course often uses two made-up companies: Clearbrook Coffee, at $20 a share, makes money. Pinecone Batteries, at $40 a share, is still losing money.",
      },
      {
        heading: "Bonds: a promise to pay you back",
        body: "When you buy a bond, you lend money to a government or a company. It promises to pay interest, and to give your money back on a set date.\n\nPromises can be broken. And if you want to sell before that date, you may get less than you paid: when interest rates rise, older bonds aren't as attractive.",
      },
      {
        heading: "Funds: a whole basket",
        body: "A fund buys a basket of things for a lot of people. A market index is a public list, often of several hundred big companies, used to measure how the whole market is doing. An index fund just buys what's on the list.\n\nIf one company gets into trouble, the basket takes a small dent. If the whole market drops, so does the basket.",
      },
      {
        heading: "Bitcoin: up to the next person",
        body: "There's no company behind bitcoin, no profit, and nobody promised to pay you back. It's worth whatever the next person will pay.\n\nMany times, it has lost a tenth of its price in a single day.",
      },
      {
        heading: "Fix a line for the AI",
        body: "Ning asks what's in it for shareholders. The AI says: “Shareholders own the company, so Clearbrook will pay you a dividend every year.”\n\nThe first half is right. What about the second?",
        pageType: "The AI says",
      },
    ],
    questions: [
      {
        prompt:
          "Pinecone Batteries goes bankrupt. After the factory is sold, there's a little money left. Who usually gets it first?",
        choices: ["The people who lent it money", "The longest-standing shareholders", "The biggest shareholders"],
        why: "Lenders come before all shareholders. By the time it's the shareholders' turn, there's often nothing left.",
      },
      {
        prompt: "Someone says: “Bonds pay you back in the end, so you can't lose money.” What's missing?",
        choices: [
          "Bonds usually pay no interest",
          "You can't sell a bond early",
          "The borrower might not be able to pay",
        ],
        why: "Paying back is a promise, so it depends on who's promising. You can sell a bond early, but maybe for less.",
      },
      {
        prompt: "What's wrong with the second half of the AI's answer?",
        choices: [
          "Dividends go only to big shareholders",
          "Dividends come only after the stock rises",
          "It's up to the company whether to pay",
        ],
        why: "A company can keep its profit to open more stores, or stop paying dividends. Being an owner doesn't mean getting money every year.",
      },
    ],
    matching: [
      { label: "Company stock", answer: "A small piece of a company, nothing guaranteed" },
      { label: "Bond", answer: "A promise to pay interest and give your money back" },
      { label: "Index fund", answer: "A basket bought straight off a list" },
      { label: "Bitcoin", answer: "No profit, just what others will pay" },
    ],
  },
  {
    title: "The price on your screen: can you get it?",
    pages: [
      {
        heading: "That price is already history",
        body: "The screen says Clearbrook, $20.00. That's usually the price of the last trade. It already happened, and the next one may be different.\n\nIf you want to buy or sell right now, you need two other numbers.",
      },
      {
        heading: "Two lines, one on each side",
        body: "On the left of the picture are the people who want to buy. The highest bidder will pay $19.97: that's the bid. On the right are the people who want to sell. The lowest asking price is $20.03: that's the ask.\n\nTo buy now, you pay the ask. To sell now, you get only the bid. If it seems backward, that's because both names describe the people across from you.",
        imageAlt:
          "Three bars on the left show how many shares people want to buy: 600 at $19.80, 400 at $19.90 and 300 at $19.97. Three bars on the right show how many they want to sell: 200 at $20.03, 400 at $20.10 and 500 at $20.20. The middle is empty.",
      },
      {
        heading: "Nothing happened, and you're down $3",
        body: "The two prices are $0.06 apart. That's the bid-ask spread. Ning buys 50 shares for $1,001.50, sells them right back and gets $998.50.\n\nThe stock didn't move at all, and she's down $3.",
        pageType: "Example",
      },
      {
        heading: "It costs more where it's quiet",
        body: "Not many people trade Pinecone: the bid is $39.60, the ask $40.40. Buy 25 shares for $1,010, sell them right back for $990, and you're down $20.\n\nWhen it's easy to trade near the quoted price, that's called good liquidity. Pinecone's is pretty poor.",
      },
      {
        heading: "How does a price move?",
        body: "There's news, and lots of people want Clearbrook in a hurry. Of the shares for sale, the cheapest 200 are at $20.03, the next 400 at $20.10 and another 500 at $20.20. As soon as the first 200 are gone, the price on the screen jumps to $20.10.\n\nNobody sets the price. It follows whichever side is more impatient.",
      },
      {
        heading: "A bid-ask spread near you",
        body: "Look up a bank's exchange rates. For the same foreign currency, compare the rate it buys at with the rate it sells at.\n\nIf you exchanged 100 and changed it right back, how much would be missing?",
        pageType: "Try it",
      },
      {
        heading: "What your practice account doesn't charge you",
        body: "When you trade simulated stocks under “Portfolio,” you buy and sell at the same reference price. There's no bid-ask spread.\n\nDo the same thing in a real market, and you'd usually come out a little worse. Keep that in mind, and don't let your paper results flatter you.",
      },
    ],
    questions: [
      {
        prompt: "You want to sell 1 share of Clearbrook right now. About how much do you get?",
        choices: ["$20.03", "$19.97", "$20.00"],
        why: "To sell right now, you sell to the highest bidder, at $19.97. $20.03 is what you'd pay to buy right now.",
      },
      {
        prompt:
          "You buy 10 shares of Pinecone and sell them right back. The quotes didn't change. How much do you lose?",
        choices: ["$0.80", "$8", "$20"],
        why: "It's $0.80 a share, so 10 shares lose $8. $0.80 is for one share, and $20 is for 25.",
      },
      {
        prompt:
          "For sale in Clearbrook: 200 shares at $20.03, 400 at $20.10 and 500 at $20.20. Someone buys 600. What's the lowest ask now?",
        choices: ["$20.03", "$20.10", "$20.20"],
        why: "The 200 at $20.03 and the 400 at $20.10 are gone, so next is $20.20. One big order can move a price.",
      },
    ],
  },
  {
    title: "Do you want it fast, or at your price?",
    pages: [
      {
        heading: "Market order: make it fast",
        body: "A market order says: trade now, at whatever price I can get. It's usually quick, but what you pay depends on the quotes on the other side.",
      },
      {
        heading: "One big order eats through two levels",
        body: "Someone uses a market order to buy 500 shares of Clearbrook. The cheapest 200 are $20.03 each. For the other 300, it has to be $20.10.\n\nThe buyer expected $20.03 for all of them. The difference between the price you expect and the price you get is called slippage.",
        pageType: "Example",
      },
      {
        heading: "Limit order: hold the line on price",
        body: "A limit order to buy states the most you'll pay. Write $19.90, and it won't buy at $19.95.\n\nThe catch is that you might not get any: the price may never drop that far, or others may be ahead of you in line.",
      },
      {
        heading: "A limit is a ceiling",
        body: "The lowest ask is $20.03. You place a limit order at $20.05 for 50 shares. You'll usually get them right away at $20.03, not $20.05.\n\n$20.05 only says: any more than that, and I'm out.",
      },
      {
        heading: "When market orders tend to hurt",
        body: "In the first few minutes after the open\nRight after big news, like a company's earnings report\nWhen few people are trading and the bid-ask spread is wide\nWhen you want more shares than are for sale at the lowest ask",
      },
      {
        heading: "Write two orders",
        body: "You want to buy 10 shares of Clearbrook. Write one order that means “get them as soon as possible,” and another that means “no more than $20.05 a share.”\n\nAdd a line to each: what am I giving up for this?",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "How much more did this 500-share order cost than if all of it had been at $20.03?",
        choices: ["$0.07", "$35", "$21"],
        why: "The last 300 cost $0.07 more each, or $21. The first 200 didn't cost any more, so it isn't $35.",
      },
      {
        prompt:
          "Clearbrook is at $20. You place a limit order to buy at $19.90, and the day's low is $19.95. What happens?",
        choices: ["It fills at $19.95", "It fills at $20.00", "Nothing gets filled"],
        why: "Nobody was willing to sell at $19.90 that day. A limit order doesn't move up on its own.",
      },
      {
        prompt:
          "200 shares are for sale at $20.03, and the next seller wants $20.10. You want 300 with a limit of $20.05. What happens?",
        choices: ["200 fill now, the rest wait", "All 300 fill at $20.05", "The last 100 fill at $20.10"],
        why: "$20.10 is above your ceiling, so the other 100 have to wait. A limit order can be partly filled.",
      },
      {
        prompt: "When is a limit order the better choice?",
        choices: [
          "Any price is fine as long as it sells now",
          "Earnings just came out and quotes are jumping",
          "You won't pay more than $20.05 a share",
          "The bid-ask spread is wide",
        ],
        why: "In these three, you're worried about a crazy price. If you don't care about the price and just want out, that's a market order.",
      },
    ],
    chapters: [{ title: "Market order" }, { title: "Limit order" }, { title: "Which one?" }],
  },
  {
    title: "Before you ask an AI, what should you tell it?",
    pages: [
      {
        heading: "Two ways to ask",
        body: "What you send to an AI is called a prompt. Ning starts with: “Tell me about stocks.” The AI writes page after page, and none of it sticks.\n\nShe tries again: “I just learned what the bid and the ask are. Explain slippage in three sentences, with an example in numbers.” This time she gets it.",
      },
      {
        heading: "A good prompt has four parts",
        body: "Background: who you are and what you already know\nMaterial: the numbers or the text it should use\nTask: just one thing\nInstructions: how long, and what to do when it isn't sure",
      },
      {
        heading: "Ask things that can be looked up",
        body: "“Should I buy Clearbrook?” The AI doesn't know when you'll need your money, or what tomorrow's price will be. It'll write you a decent-looking answer anyway.\n\nAsk something that can be looked up instead: “What does net profit mean? Where in the earnings report do I find it?”",
      },
      {
        heading: "What not to paste in",
        body: "To explain a word, an AI doesn't need to know who you are. Never send it your passwords, verification codes, account numbers or ID.\n\nBefore you send a screenshot, cover your name and account number.",
      },
      {
        heading: "Take this prompt with you",
        body: "I'm learning about stocks and already understand ____. In five sentences or less, explain ____. Give me an example in numbers. If you aren't sure about something, write “needs checking.”\n\nFill in the blanks and send it to the AI you usually use. If you don't have one handy, just fill in the blanks.",
        pageType: "Try it",
      },
      {
        heading: "Check the math before you nod",
        body: "To explain slippage, the AI gives an example: “You see $20.02, your order fills at $20.06, and you're buying 50 shares. That's $4 extra in total.”\n\nIt didn't write “needs checking.” So you check it.",
        pageType: "The AI says",
      },
    ],
    questions: [
      {
        prompt: "Which question is the best one for an AI?",
        choices: [
          "How high can Clearbrook go next week?",
          "How much of my savings should go into stocks?",
          "What does net profit mean?",
        ],
        why: "You can look up what a word means, and check it. Nobody knows future prices, and what to do with your savings depends on your life.",
      },
      {
        prompt: "What do you need to take out before you send something to an AI?",
        choices: [
          "The name and account number in a screenshot",
          "The password to your account",
          "Revenue from a public report",
          "A verification code you just received",
        ],
        why: "If your passwords, account numbers or codes leak, someone could get at your money. Public revenue is there for anyone to see.",
      },
      {
        prompt: "In the AI's example, how much extra did it really cost?",
        choices: ["$2", "$4", "$0.04"],
        why: "It's $0.04 a share, so $2 for 50 shares. A sentence without “needs checking” can be wrong too.",
      },
    ],
    matching: [
      { label: "Background", answer: "I just learned what the bid and the ask are" },
      { label: "Material", answer: "Saw $20.03, filled at $20.10" },
      { label: "Task", answer: "Explain what slippage is" },
      { label: "Instructions", answer: "Three sentences, and flag anything you aren't sure of" },
    ],
  },
  {
    title: "Your first practice trade: which three lines come first?",
    pages: [
      {
        heading: "Write first, then tap",
        body: "Placing an order takes seconds. Afterward, your memory changes its story. If it went up: “I always liked it.” If it went down: “I had my doubts all along.”\n\nWhat you wrote down first doesn't change its story.",
      },
      {
        heading: "Three lines",
        body: "Why I'm buying: a sentence that can later be checked\nThe most I plan to lose: in dollars\nWhen I get out: a price, an event or a date",
      },
      {
        heading: "Ning's three lines",
        body: "Clearbrook is at $20, and she plans to buy 5 shares for $100. She writes: “The next earnings report will show more revenue than a year ago. I plan to lose $10 at most. If the stock drops to $18, or revenue hasn't grown, I sell.”\n\nTogether, the last two are her risk boundary: written first, and when it's reached, she's out.",
        pageType: "Example",
      },
      {
        heading: "Something you can check",
        body: "“I have a feeling it'll go up” can never be wrong, because it doesn't say anything.\n\n“Revenue will be higher in the next earnings report” is easy to check when the time comes. Being wrong is useful too: you know where you went wrong.",
      },
      {
        heading: "Make one under “Portfolio”",
        body: "After this lesson, open “Portfolio” and tap “Browse assets”\nPick a company and make sure you can explain how it makes money. KO (Coca-Cola), MCD (McDonald's) and NKE (Nike) are examples, not recommendations\nWrite your three lines first, then buy 1 simulated share\nCan't write three lines? Then don't buy. That counts as finishing the exercise too",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "If Ning buys 10 shares and still sells at $18, about how much does she lose?",
        choices: ["$2", "$20", "$10"],
        why: "She loses $2 a share, so about $20 on 10 shares. $10 is for 5 shares: double the shares, double the loss.",
      },
      {
        prompt: "Which sentence works best for “Why I'm buying”?",
        choices: [
          "It'll open 10 new stores by year-end",
          "It's dropped so much, it's due for a bounce",
          "Everyone says it has great potential",
        ],
        why: "At the end of the year, you can count the stores. “Due for a bounce” and “potential” can never be checked.",
      },
      {
        prompt:
          "True or false: you wrote your three lines, followed them and lost $10. That shows the lines were wrong.",
        choices: ["True", "False"],
        why: "Writing things down controls you, not the price. The loss was within your plan, so the three lines did their job.",
      },
    ],
    matching: [
      { label: "Bid", answer: "About what you'd get if you sold right now" },
      { label: "Ask", answer: "About what you'd pay if you bought right now" },
      { label: "Market order", answer: "Fast, but the price isn't guaranteed" },
      { label: "Limit order", answer: "Holds your price, but may never fill" },
      { label: "Slippage", answer: "The gap between the price you expect and the one you get" },
    ],
  },
];
