import type { Translated, WrittenLesson } from "../../../domain/course/writtenCourse";

export const week1: Translated<readonly WrittenLesson[]> = [
  {
    title: "It sounds right. Is it right?",
    pages: [
      {
        heading: "A comforting answer",
        body: "Ning starts today, just like you. She asks an AI: “A share falls 50% and then rises 50%. Am I still losing money?”\n\nThe AI answers: “No. The fall and the rise cancel out.” It reads smoothly and sounds calm. Before you go on: do you believe it?",
      },
      {
        heading: "Work it out with $100",
        body: "$100 falls 50%: $50 is left. Then it rises 50%, which is half of $50: $25. You end with $75, still $25 short.\n\nThe two 50% look the same, but they are 50% of different amounts.",
        pageType: "Example",
      },
      {
        heading: "Why it gets things wrong",
        body: "What a chat AI does well is carry on a text so that it sounds right. It has read a great deal, but it doesn't check every sentence by itself. True and false can read equally well.\n\nSo in this course the AI is a research assistant: it finds material, explains ideas and looks for mistakes. Checking and deciding is up to you. What the AI says here was written for practice, but mistakes like these are common.",
      },
      {
        heading: "Your turn to catch one",
        body: "The AI goes on: “$200 rises 10% and then falls 10%. That's $200 again.”\n\nTry it on your phone's calculator, then choose your answer.",
        pageType: "Try it",
      },
      {
        heading: "The next 28 days",
        body: "Week 1: money, markets and orders\nWeek 2: reading charts, companies and news\nWeek 3: first decide how much you can afford to lose\nWeek 4: build a small process with AI, and try it on paper only",
      },
      {
        heading: "Money to practise with",
        body: "You start with $1,200 of simulated money. It isn't real: you can't withdraw what you gain, and you owe nothing for what you lose.\n\nWhat we practise is deciding. Even after 28 days, nobody can promise that you will make money. In real trading you can lose everything you put in.",
      },
    ],
    questions: [
      {
        prompt: "The share has fallen to $50. How much must it rise to get back to $100?",
        choices: ["50%", "200%", "100%"],
        why: "It takes another $50 on top of $50, a rise of exactly 100%. Doubling is not a rise of 200%.",
      },
      {
        prompt: "The AI gives a figure, “$437 million”, and adds “I'm very sure”. What does that tell you?",
        choices: [
          "Only that it wrote this",
          "So exact a figure was probably checked",
          "Even if it's wrong, it won't be far off",
        ],
        why: "Exact and confident are just ways of writing. To know whether a figure is right, look at the original or work it out yourself.",
      },
      {
        prompt: "$200 rises 10%, then falls 10%. How much is it in the end?",
        choices: ["$180", "$198", "$200"],
        why: "$200 goes to $220, then loses $22: $198. The second 10% is taken from $220, so the two don't cancel out.",
      },
    ],
  },
  {
    title: "Which money stays out of the market",
    pages: [
      {
        heading: "The market ignores your calendar",
        body: "Tuition is due next month, and this month of all months the price falls. You have to sell just when you least want to.\n\nSo the first question isn't “What shall I buy?” but “When will I need this money?”",
      },
      {
        heading: "Ning's $9,000",
        body: "Ning has saved $9,000. She spends $1,000 a month and keeps six months of that as an emergency fund: $6,000. In four months she owes $2,000 in tuition.\n\nThat leaves $1,000 without a job for now. Only with this part can she even ask whether to take a risk.",
        pageType: "Example",
      },
      {
        heading: "Saving, investing, trading",
        body: "Saving means the money is there whenever you need it. Investing means leaving it alone for many years, with big falls along the way. Trading means buying and selling within days or months: mistakes come fast, and costs add up.\n\nThis course teaches you to understand trading. It doesn't urge you to trade.",
      },
      {
        heading: "Look at expensive debt first",
        body: "You owe $500 on a credit card at 20% a year. Leave it for a year, and the interest is about $100.\n\nPay it off and you save that $100, for certain. The stock market offers no such certainty.",
      },
      {
        heading: "Put labels on your money",
        body: "Take a sheet of paper and make three columns: how much, when you need it, and what happens if it's gone. It's for your eyes only.\n\nDoes the last column say “no way” on every line? That's quite normal. For these 28 days, simulated money is enough.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "Tuition goes up to $2,600. How much of Ning's money is still without a job?",
        choices: ["$400", "$1,000", "$6,400"],
        why: "$9,000 minus $6,000 minus $2,600 leaves $400. $6,400 forgets the emergency fund.",
      },
      {
        prompt:
          "You have $500, and you owe $500 on a card at 20% a year. Which use is certain to save or earn you the most?",
        choices: ["Buying a share that rose 25% last year", "Paying off the card", "Saving it in a bank at 3% a year"],
        why: "It saves you about $100 of interest in a year; the bank pays only $15, and the debt keeps growing. A share that rose 25% last year needn't rise this year.",
      },
      {
        prompt: "Which of these should not be used for trading?",
        choices: [
          "Money you won't need for years and can afford to lose",
          "Tuition due in four months",
          "An emergency fund for six months",
          "Cash borrowed on a credit card",
        ],
        why: "Tuition and the emergency fund have jobs to do, and borrowed money must be paid back even if it's lost. Money you can afford to lose is only worth considering.",
      },
    ],
    matching: [
      { label: "Emergency fund", answer: "There at once when something goes wrong" },
      { label: "Money to invest", answer: "Not needed for years, can sit through a big fall" },
      { label: "Money to trade", answer: "Life goes on even if all of it is lost" },
    ],
  },
  {
    title: "What you hold after you buy",
    pages: [
      {
        heading: "Who promised you what?",
        body: "Shares, bonds, funds, bitcoin: on the screen each is a number that jumps. They look alike, but what you get is very different.\n\nThere is a simple way to tell them apart. Ask: who promised me what?",
      },
      {
        heading: "Shares: no promise",
        body: "A share is a small piece of a company. If the company does well, the piece may be worth more, and you may get some of the profit, called a dividend. If it does badly, the piece may be worth $0.\n\nThis course often uses two made-up companies: Clearbrook Coffee at $20 a share makes a profit; Pinecone Batteries at $40 a share still makes a loss.",
      },
      {
        heading: "Bonds: a promise to pay back",
        body: "When you buy a bond, you lend money to a country or a company. It promises to pay interest, and to return the money on a set date.\n\nPromises can be broken. And if you want to sell before that date, you may get less than you paid: when interest rates rise, older bonds are less in demand.",
      },
      {
        heading: "Funds: a whole basket",
        body: "A fund buys a basket of things for many people. A market index is a public list, often of several hundred large companies, that measures how the whole market moves; an index fund simply buys what is on the list.\n\nIf one company is in trouble, the basket hardly feels it. If the whole market falls, the basket falls too.",
      },
      {
        heading: "Bitcoin: it's up to the next buyer",
        body: "Behind bitcoin there is no company, no profit and nobody who has promised to pay you back. It is worth what the next person will pay.\n\nIt has lost a tenth of its price in a single day many times.",
      },
      {
        heading: "Correct the AI",
        body: "Ning asks what shareholders get. The AI answers: “Shareholders own the company, so Clearbrook will pay you a dividend every year.”\n\nThe first half is right. And the second?",
        pageType: "The AI says",
      },
    ],
    questions: [
      {
        prompt:
          "Pinecone Batteries goes bankrupt. After its factory is sold, a little money is left. Who usually gets it first?",
        choices: ["Those who lent it money", "Those who held shares longest", "Those who held the most shares"],
        why: "Lenders come before all shareholders. By the time it's the shareholders' turn, there is often nothing left.",
      },
      {
        prompt: "Someone says: “A bond pays your money back, so you can't lose.” What did he leave out?",
        choices: ["Bonds usually pay no interest", "Bonds can't be sold early", "The borrower may be unable to pay"],
        why: "Paying back is a promise, and it depends on who makes it. You can sell a bond early, but the price may be lower by then.",
      },
      {
        prompt: "What is wrong with the second half of the AI's answer?",
        choices: [
          "Only large shareholders get dividends",
          "The company decides whether to pay one",
          "Dividends are paid only after the price rises",
        ],
        why: "A company may keep its profit to open new shops, or stop paying dividends. Being an owner doesn't mean money every year.",
      },
    ],
    matching: [
      { label: "Company shares", answer: "A small piece of a company, nothing promised" },
      { label: "Bond", answer: "A promise of interest and of your money back" },
      { label: "Index fund", answer: "A basket bought from a list" },
      { label: "Bitcoin", answer: "No profit, only what others will pay" },
    ],
  },
  {
    title: "Can you get the price on the screen?",
    pages: [
      {
        heading: "That price is already history",
        body: "The screen says: Clearbrook $20.00. That is usually the price of the last trade. It has happened, and the next trade may be at another price.\n\nIf you want to buy or sell now, look at two other numbers.",
      },
      {
        heading: "A queue on each side",
        body: "On the left of the picture are people who want to buy. The best offer among them is $19.97: this is the bid. On the right are people who want to sell. The lowest price they ask is $20.03: this is the ask.\n\nTo buy at once, you pay the ask; to sell at once, you get only the bid. It may sound the wrong way round: both names speak of the people on the other side.",
        imageAlt:
          "Three bars on the left show how many shares people want to buy: 600 at $19.80, 400 at $19.90 and 300 at $19.97. Three bars on the right show how many they want to sell: 200 at $20.03, 400 at $20.10 and 500 at $20.20. There is a gap in the middle.",
      },
      {
        heading: "Nothing happened, and $3 is gone",
        body: "The two prices are $0.06 apart. That is the bid-ask spread. Ning buys 50 shares for $1,001.50 and sells them at once for $998.50.\n\nThe price didn't move at all, and she has lost $3.",
        pageType: "Example",
      },
      {
        heading: "Quiet places cost more",
        body: "Few people trade Pinecone: the bid is $39.60, the ask $40.40. Buy 25 shares for $1,010, sell them at once for $990, and you lose $20.\n\nLiquidity means how easily you can trade near the quoted price. Pinecone's liquidity is rather poor.",
      },
      {
        heading: "How a price moves",
        body: "News arrives, and many people want Clearbrook at once. Look at the picture again: when the 200 shares at $20.03 are gone, the next seller asks $20.10. The price on the screen jumps.\n\nNobody sets the price. It follows the side that is in a greater hurry.",
      },
      {
        heading: "A spread near you",
        body: "Look up a bank's rates for a foreign currency. Compare the rate at which it buys with the rate at which it sells.\n\nChange 100 into it and back again at once. How much is missing?",
        pageType: "Try it",
      },
      {
        heading: "What your practice account doesn't charge",
        body: "When you buy and sell simulated shares under “Portfolio”, both use the same reference price. There is no spread.\n\nThe same trades in a real market would usually turn out a little worse. Remember that, and don't let a result on paper flatter you.",
      },
    ],
    questions: [
      {
        prompt: "You want to sell 1 share of Clearbrook right now. About how much do you get?",
        choices: ["$20.03", "$20.00", "$19.97"],
        why: "To sell at once, you sell to the best bid: $19.97. $20.03 is what you would pay to buy at once.",
      },
      {
        prompt: "You buy 10 shares of Pinecone and sell them at once. The quotes haven't moved. How much do you lose?",
        choices: ["$0.80", "$8", "$20"],
        why: "It's $0.80 a share, so $8 for 10 shares. $0.80 is for a single share, $20 for 25.",
      },
      {
        prompt:
          "Someone buys 600 shares of Clearbrook in one go. No new sellers join those in the picture. What is the lowest ask now?",
        choices: ["$20.03", "$20.10", "$20.20"],
        why: "The 200 shares at $20.03 and the 400 at $20.10 are gone; next is $20.20. One large order can move a price.",
      },
    ],
  },
  {
    title: "Fast, or firm on the price?",
    pages: [
      {
        heading: "Market order: be fast",
        body: "A market order says: trade now, at whatever price the market offers. It is usually fast, but what you pay depends on the quotes on the other side.",
      },
      {
        heading: "One big order, two prices",
        body: "Someone buys 500 shares of Clearbrook with a market order. The cheapest 200 cost $20.03 each; for the other 300 he has to pay $20.10.\n\nHe thought he would pay $20.03 for all of them. The difference between the price you expect and the price you get is called slippage.",
        pageType: "Example",
      },
      {
        heading: "Limit order: be firm",
        body: "A limit order to buy states the most you will pay. Write $19.90, and it won't buy at $19.95.\n\nIn return, you may get nothing: the price may never fall that far, or others may be ahead of you in the queue.",
      },
      {
        heading: "A limit is a ceiling",
        body: "The lowest ask is $20.03. You set a limit of $20.05 for 50 shares. You can usually buy them at $20.03 right away, not at $20.05.\n\n$20.05 only says: any dearer, and I don't want them.",
      },
      {
        heading: "When market orders go wrong",
        body: "In the first minutes of the trading day\nRight after important news, such as a company's results (its earnings report)\nWhen few people trade and the bid-ask spread is wide\nWhen you want more shares than are for sale at the lowest ask",
      },
      {
        heading: "Write two orders",
        body: "You want to buy 10 shares of Clearbrook. Write one order that says “as soon as possible”, and one that says “at most $20.05 a share”.\n\nAdd a line to each: what am I giving up for this?",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "How much more did the order for 500 shares cost than if all had been bought at $20.03?",
        choices: ["$0.07", "$21", "$35"],
        why: "The last 300 shares cost $0.07 more each, $21 in all. The first 200 didn't cost more, so it isn't $35.",
      },
      {
        prompt:
          "Clearbrook is at $20. You place a limit order to buy at $19.90. The day's low is $19.95. What happens?",
        choices: ["Nothing is bought", "You buy at $19.95", "You buy at $20.00"],
        why: "Nobody sold at $19.90 that day. A limit order doesn't raise its price by itself.",
      },
      {
        prompt:
          "200 shares are for sale at $20.03; the next seller asks $20.10. You want 300 shares with a limit of $20.05. What happens?",
        choices: ["You get all 300 at $20.05", "You get the last 100 at $20.10", "You get 200 now, the rest waits"],
        why: "$20.10 is above your ceiling, so the other 100 have to wait. A limit order can be filled in part.",
      },
      {
        prompt: "In which cases does a limit order fit better?",
        choices: [
          "The bid-ask spread is wide",
          "You will pay $20.05 a share at most",
          "Any price will do, as long as you sell at once",
          "Earnings have just come out and quotes are jumping",
        ],
        why: "In these three, the price could turn out far from what you expect. A market order fits when speed matters and the price doesn't.",
      },
    ],
    chapters: [{ title: "Market order" }, { title: "Limit order" }, { title: "Which one to use" }],
  },
  {
    title: "What to tell an AI before you ask",
    pages: [
      {
        heading: "Two ways to ask",
        body: "What you send to an AI is called a prompt. Ning first writes: “Tell me about shares.” The AI writes a whole page, and she remembers none of it.\n\nShe tries another one: “I've just learned what bid and ask are. Explain slippage in three sentences, with an example in numbers.” This time she gets it.",
      },
      {
        heading: "Four parts of a good prompt",
        body: "Background: who you are and what you already know\nMaterial: the figures or the text it should use\nTask: one thing only\nInstructions: how long, and how to mark what it isn't sure of",
      },
      {
        heading: "Ask what can be looked up",
        body: "“Should I buy Clearbrook?” The AI doesn't know when you need your money, nor tomorrow's price. It will write a decent-looking answer all the same.\n\nAsk something that can be looked up instead: “What does net profit mean? In which table of the report do I find it?”",
      },
      {
        heading: "What not to paste in",
        body: "To explain a word, an AI doesn't need to know who you are. Never send it passwords, verification codes, account numbers or identity documents.\n\nBefore you send a screenshot, cover your name and account number.",
      },
      {
        heading: "A prompt to copy",
        body: "I'm learning about shares and already understand: ____. In five sentences at most, explain: ____. Give one example in numbers. Where you aren't sure, write “needs checking”.\n\nFill in the gaps and send it to the AI you use. If you have none at hand, just fill in the gaps.",
        pageType: "Try it",
      },
      {
        heading: "Check the sum before you nod",
        body: "The AI explains slippage with an example: “You see $20.02, you get $20.06, you buy 50 shares. That's $4 more in all.”\n\nIt didn't write “needs checking”. So you check.",
        pageType: "The AI says",
      },
    ],
    questions: [
      {
        prompt: "Which question suits an AI best?",
        choices: [
          "How high can Clearbrook go next week?",
          "What does net profit mean in a report?",
          "How much of my savings should go into shares?",
        ],
        why: "The meaning of a word can be looked up and checked. Nobody knows future prices, and what to do with your savings depends on your own life.",
      },
      {
        prompt: "What must you remove before you send material to an AI?",
        choices: [
          "The password of your account",
          "Revenue from a published report",
          "Name and account number on a screenshot",
          "The verification code you've just received",
        ],
        why: "Whoever gets hold of passwords, account numbers or codes may get at your money. Published revenue is there for everyone to see.",
      },
      {
        prompt: "In the AI's example, how much more was really paid?",
        choices: ["$2", "$4", "$0.04"],
        why: "It's $0.04 more a share, $2 for 50 shares. A sentence without “needs checking” can be wrong too.",
      },
    ],
    matching: [
      { label: "Background", answer: "I've just learned what bid and ask are" },
      { label: "Material", answer: "Saw $20.03, got $20.10" },
      { label: "Task", answer: "Explain what slippage is" },
      { label: "Instructions", answer: "Three sentences, and mark what you aren't sure of" },
    ],
  },
  {
    title: "Three lines before your first practice trade",
    pages: [
      {
        heading: "Write first, then tap",
        body: "Placing an order takes seconds. Afterwards, memory changes its story. The price rose: “I always believed in it.” The price fell: “I had my doubts all along.”\n\nWhat you wrote down before doesn't change its story.",
      },
      {
        heading: "The three lines",
        body: "Why I buy: a sentence that can later be shown to be right or wrong\nHow much I plan to lose at most: in dollars\nWhen I leave: at a price, after an event, or on a date",
      },
      {
        heading: "Ning's three lines",
        body: "Clearbrook is at $20. She plans to buy 5 shares for $100. She writes: “The next report will show higher revenue than a year earlier. I plan to lose $10 at most. If the price falls to $18, or revenue hasn't grown, I sell.”\n\nThe last two together are her risk boundary: written first, and when it's reached, she leaves.",
        pageType: "Example",
      },
      {
        heading: "Right or wrong, not vague",
        body: "“I feel it will rise” can never be wrong, because it says nothing.\n\n“Revenue will be higher in the next report” can simply be checked when the day comes. Being wrong is useful too: you know where.",
      },
      {
        heading: "Try one under “Portfolio”",
        body: "After this lesson, open “Portfolio” and tap “Browse simulated assets”\nPick a company whose way of making money you can explain\nWrite your three lines first, then buy 1 simulated share\nCan't write three lines? Then don't buy: that completes the exercise too",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "If Ning buys 10 shares and still sells at $18, about how much does she lose?",
        choices: ["$2", "$10", "$20"],
        why: "She loses $2 a share, about $20 on 10 shares. $10 is the loss on 5: twice the shares, twice the loss.",
      },
      {
        prompt: "Which sentence fits the first line best?",
        choices: [
          "It will open 10 new shops by the end of the year",
          "After such a fall, it's due for a rise",
          "Everyone says it has great potential",
        ],
        why: "At the end of the year you can count the shops. “Due for a rise” and “potential” can never be shown to be wrong.",
      },
      {
        prompt: "True or false: you wrote all three lines and kept to them. The trade may still lose money.",
        choices: ["True", "False"],
        why: "Writing helps you control yourself, not the price. Even with a good plan you can be wrong.",
      },
    ],
    matching: [
      { label: "Bid", answer: "About what you get if you sell at once" },
      { label: "Ask", answer: "About what you pay if you buy at once" },
      { label: "Market order", answer: "Trades fast, the price isn't guaranteed" },
      { label: "Limit order", answer: "Holds the price, a trade isn't guaranteed" },
      { label: "Slippage", answer: "The difference between expected and actual price" },
    ],
  },
];
