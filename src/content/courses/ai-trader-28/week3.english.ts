import type { Translated, WrittenLesson } from "../../../domain/course/writtenCourse";

export const week3: Translated<readonly WrittenLesson[]> = [
  {
    title: "What should one mistake cost?",
    pages: [
      {
        heading: "The half you control",
        body: "You can't control whether the price rises or falls tomorrow. You can control how much you put in, and how much you plan to lose if you're wrong.\n\nSo settle the loss first, and the idea after that.",
      },
      {
        heading: "As a share of your account",
        body: "Ning's practice account holds $1,200. She decides to lose 2% at most each time, which is $24.\n\n2% is only a number to practise with; how much is right differs from person to person. What happens when it's too big? See the next picture.",
      },
      {
        heading: "Wrong ten times in a row",
        body: "Both lines start at $1,200, and both are wrong ten times in a row. The upper one loses 2% of what it has each time and keeps about $980. The lower one loses 20% each time and keeps only about $129.\n\nThe ideas were equally wrong. The results are far apart.",
        imageAlt:
          "Two lines start at $1,200 and go through ten losses. The upper one falls slowly to $980, the lower one drops quickly to $129.",
      },
      {
        heading: "Losing runs aren't rare",
        body: "Even if you are right half the time, 100 trades will include a run of 5 losses in about eight cases out of ten.\n\nA losing run doesn't mean that you've become stupid. Nor does it mean that the next one is due to win.",
      },
      {
        heading: "Doubling after every loss",
        body: "Someone loses $24, risks $48 the next time, and $96 after that. His idea: one win, and he has it all back.\n\nBut in a losing run, the account gives out first.",
        pageType: "Example",
      },
      {
        heading: "Write down your number",
        body: "“My practice account holds $____. Each time I plan to lose ____% at most, which is $____.”\n\nThen leave it alone. A number chosen on a calm day is better than one chosen on a day of losses.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "If Ning lowers it to 1% at most each time, how much is that?",
        choices: ["$1.20", "$12", "$120"],
        why: "1% of $1,200 is $12. $120 is 10%, and after a few losses that hurts.",
      },
      {
        prompt: "An account has lost 80%. How much must it gain to get back to where it was?",
        choices: ["400%", "80%", "500%"],
        why: "The 20% that's left must become five times as much, a gain of 400%. Five times as much is not a gain of 500%.",
      },
      {
        prompt:
          "True or false: if each result is independent of the others, then after five losses the next one is more likely to win.",
        choices: ["True", "False"],
        why: "If they are independent, the next one doesn't know how many went wrong before. “Due to win” is only a feeling.",
      },
      {
        prompt: "Starting from $24, you double after every loss. You lose four times in a row. How much is gone?",
        choices: ["$96", "$192", "$360"],
        why: "$24 + $48 + $96 + $192 = $360, 30% of the account. $192 is only the fourth loss.",
      },
    ],
  },
  {
    title: "You can bear $24. How many shares?",
    pages: [
      {
        heading: "Work backwards",
        body: "Many people first think about how much they could gain, then decide how many shares to buy. It's safer the other way round: start with what you can bear to lose.\n\nShares = what you can bear to lose ÷ possible loss per share",
      },
      {
        heading: "How many of Clearbrook?",
        body: "You buy at $20 and leave if it falls to $18, your exit price: a possible loss of $2 a share. If you can bear $24, you buy 12 shares for $240.\n\n$240 is your position size, 20% of the account. $24 is what you plan to risk. Don't mix up the two.",
        pageType: "Example",
      },
      {
        heading: "A closer exit isn't always better",
        body: "Someone moves his exit for Clearbrook to $19.80 so that he can buy more: $24 ÷ $0.20 = 120 shares, which cost $2,400. The account holds only $1,200.\n\nBesides, Clearbrook moves $0.50 on an ordinary day and will soon touch $19.80. First ask at what price you would know that you were wrong. Then work out the shares.",
      },
      {
        heading: "Always round down",
        body: "Pinecone: buy at $40, leave at $35. $24 ÷ $5 = 4.8, so you buy 4 shares. With 5 you'd be over budget.\n\nLess than 1 share? Then you can't afford this one. Choose another, or leave it.",
      },
      {
        heading: "The sums are right. Look again",
        body: "“Buy at $20, leave at $18.50: that's a risk of $1.50 a share. With a budget of $24 you can buy 16 shares. This way you will lose $24 at the very most.”\n\nEvery step is worked out correctly. Yet there is one sentence nobody can promise.",
        pageType: "The AI says",
      },
      {
        heading: "Do it for a real share",
        body: "Under “Portfolio”, tap “Browse simulated assets”, find a share and fill in: buy at $____, leave at $____, possible loss per share $____, I can bear $____, so I buy ____ shares.\n\nWork it out yourself first, then ask an AI to check.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "Pinecone: buy at $40, leave if it falls to $34. You can bear to lose $24. How many shares?",
        choices: ["4 shares", "6 shares", "12 shares"],
        why: "The possible loss is $6 a share, and $24 ÷ $6 = 4. 12 was the answer for Clearbrook: a different share needs a new sum.",
      },
      {
        prompt: "Where does the exit price belong?",
        choices: [
          "Where I can buy the most shares",
          "Where I would know that I was wrong",
          "Just below the price I paid",
        ],
        why: "The exit answers “Was I wrong?” Move it closer to buy more shares, and an ordinary day's movement can throw you out.",
      },
      {
        prompt:
          "The account holds $1,200, and you may lose 1% at most. Clearbrook: buy at $20, leave at $17. How many shares?",
        choices: ["8 shares", "6 shares", "4 shares"],
        why: "1% is $12 and the possible loss is $3 a share: 4 shares. 8 shares would use a budget of 2%.",
      },
      {
        prompt: "Which part of the AI's answer can't be relied on?",
        choices: ["You will lose $24 at the very most", "The risk is $1.50 a share", "You can buy 16 shares"],
        why: "Overnight the price can jump straight to $17, and the loss is $48. $24 is a plan, not a limit.",
      },
    ],
  },
  {
    title: "You set a stop. Why did you lose more?",
    pages: [
      {
        heading: "A stop order is a switch",
        body: "A stop order says: if it falls to $18, sell. As soon as the price touches $18, it turns into a market order and sells at whatever it can get.\n\n$18 is where the switch is, not the price you get.",
      },
      {
        heading: "Overnight",
        body: "Clearbrook closes at $19.20 and reports its earnings in the evening. The next morning it opens at $16.50, without a single trade in between. This is called a gap.\n\nNing had bought 12 shares at $20 and planned to lose $24. She sells near $16.50 and loses about $42.",
        imageAlt:
          "The price moves around $19.20, then after a night it starts again at $16.50. The dashed line at $18.00 runs through the empty space between; no trade touches it.",
      },
      {
        heading: "Another order, another problem",
        body: "A stop-limit order says: sell if it falls to $18, but not below $17.80. It opens at $16.50, the order can't sell, and you still hold the shares.\n\nOne kind sells fast but doesn't guarantee the price; the other holds the price but doesn't guarantee a sale. As on day 5, no order gives you both.",
      },
      {
        heading: "What you can do before a gap",
        body: "Hold less before earnings, or nothing\nWork out the loss again with a worse price\nAvoid shares that leap at every piece of news",
      },
      {
        heading: "Touched, and up again",
        body: "The price falls to $17.95 and you are sold out. In the afternoon it's back at $19. That is annoying, and it happens often.\n\nA stop isn't perfect. But without one, “I'll wait a bit longer” often turns a small loss into a big one.",
      },
      {
        heading: "Work it out once more",
        body: "Take the sheet you filled in yesterday. Suppose the price opens 20% lower tomorrow, and work out the loss again.\n\nCould you bear that too? If not, take fewer shares.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "If it opens at $15.00 the next day, about how much does Ning lose on her 12 shares?",
        choices: ["$24", "$42", "$60"],
        why: "She loses $5 a share, about $60 on 12 shares. $24 is right only if she can really sell near $18.",
      },
      {
        prompt:
          "A stop-limit order: sell if it falls to $18, but not below $17.80. It opens at $16.50 and falls to $15. What happens?",
        choices: ["It was sold at $17.80", "It wasn't sold, you still hold it", "It was sold at $16.50"],
        why: "Nobody offers $17.80, so the order keeps waiting. It protected the price, not you.",
      },
      {
        prompt:
          "Earnings come out tomorrow evening. Ning fears that Clearbrook may jump from $20 straight to $16, and she can bear only $24. How many shares can she keep at most?",
        choices: ["6 shares", "8 shares", "12 shares"],
        why: "The possible loss is $4 a share, and $24 ÷ $4 = 6. 12 was worked out for a fall to $18, without a gap.",
      },
      {
        prompt: "True or false: if the price recovers after your stop has sold, it was wrong to set one.",
        choices: ["True", "False"],
        why: "A single result doesn't show that. What counts is whether, over many trades, it spares you the few losses you couldn't bear.",
      },
    ],
  },
  {
    title: "Five shares. Why did they fall together?",
    pages: [
      {
        heading: "Ning's five shares",
        body: "Clearbrook Coffee, a bean trader, a maker of coffee machines, a maker of paper cups and a maker of syrup. She feels well diversified.\n\nOne day the news says that people drink much less coffee. All five fall together.",
        pageType: "Example",
      },
      {
        heading: "Count reasons, not names",
        body: "Being diversified doesn't mean having many names. It means that they fear different things.\n\nWrite a line for each share: “What does it fear most?” If the five lines are much alike, it's one bet, placed five times.",
      },
      {
        heading: "Five times $24",
        body: "For each share she plans to lose $24 at most. If all five reach their exit together, that's $120, 10% of the account.\n\nSo a limit for each trade isn't enough. You also need an overall limit: the most you plan to lose on everything you hold.",
      },
      {
        heading: "The day everything falls",
        body: "When the market panics, shares that usually have nothing to do with each other fall together, because many people want cash at the same time.\n\nDiversifying softens the blow when one company is in trouble. It can't stop a fall of the whole market.",
      },
      {
        heading: "It counted names, not reasons",
        body: "“Your portfolio is well diversified: 5 shares with 20% in each.”\n\nTry another prompt: “What single event would hurt all five companies? Give three possibilities and say what each is based on.”",
        pageType: "The AI says",
      },
      {
        heading: "What does it fear most?",
        body: "Write down three companies you know, each with a line on what it fears most.\n\nAre two of the lines the same?",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "Which group has the most different fears?",
        choices: [
          "Three cafés in three cities",
          "A café, a bean trader and a maker of coffee machines",
          "A café, a drug maker and a power company",
        ],
        why: "If people drink less coffee, the drug maker and the power company don't mind. The other groups have different names but the same customers.",
      },
      {
        prompt: "The overall limit is $60, and each share may lose $24 at most. How many can you hold at once?",
        choices: ["2", "3", "5"],
        why: "Two come to $48; a third makes it $72, which is over $60. Here too, round down.",
      },
      {
        prompt: "True or false: an index fund that holds 500 companies can fall by more than 30% in a year.",
        choices: ["True", "False"],
        why: "In 2008 the S&P 500 index fell by about 38%. However many companies there are, they all fear trouble in the whole market.",
      },
      {
        prompt: "Which questions show whether five shares are really one bet?",
        choices: [
          "How much of the portfolio is in each?",
          "Do they have the same customers?",
          "Are their share prices similar?",
          "Which raw material would hurt several if it got dearer?",
        ],
        why: "Customers and raw materials show what they fear. The size of each holding and the price of a share don't.",
      },
    ],
  },
  {
    title: "Borrowing to buy: how fast can you lose?",
    pages: [
      {
        heading: "Both ways, twice as much",
        body: "You have $1,200, borrow another $1,200 and buy shares for $2,400. A fall of 10% costs $240, which is 20% of your own money. A rise of 10% gains 20% as well.\n\nThis is called leverage. It makes gains and losses bigger alike, but the interest is always yours to pay.",
        pageType: "Example",
      },
      {
        heading: "The fall that takes all your money",
        body: "All your own money: a fall of 100%\nHalf is your own: a fall of 50%\nA third is your own: a fall of about 33%\nA tenth is your own: a fall of 10%",
      },
      {
        heading: "The broker won't wait with you",
        body: "A broker that lends you money wants security, called margin. Suppose it asks that at least 30% is your own money. When the $2,400 of shares have fallen to about $1,714, only about $514 of that is yours, and you have reached the line. That takes a fall of just 29%.\n\nAt the line you have to add money. If you can't, the broker may sell your shares, sometimes without any notice. The rules differ between brokers and can tighten at short notice.",
      },
      {
        heading: "Below zero",
        body: "Bad news comes fast: after an overnight fall of 60%, the $2,400 are only $960. All of it goes towards the $1,200 you borrowed, and you still owe $240.",
      },
      {
        heading: "It often has another name",
        body: "Funds that double each day's move\nCrypto contracts\nFutures and options, where a little money controls a lot\n“Capital” from a credit card or an online loan",
      },
      {
        heading: "Small sums for a doubling fund",
        body: "An index rises 10%, then falls 10%: $100 becomes $99. A fund that doubles each day's move rises 20%, then falls 20%: $100 becomes $96.\n\nThe index lost 1%; the fund lost 4%, not 2%. Going up and down wears it away bit by bit.",
        pageType: "Example",
      },
      {
        heading: "Find it, don't tap it",
        body: "Look through the payment and trading apps on your phone for words like “margin”, “leverage” or “pay later”.\n\nThe names differ, the question is the same: would you like to borrow?",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt:
          "The shares worth $2,400 fall by 50%. You sell them and pay back the loan. How much of your own is left?",
        choices: ["$0", "$600", "$1,200"],
        why: "The shares are worth $1,200, exactly what you owe. $600 assumes that the debt was halved too.",
      },
      {
        prompt: "Your shares fall to the line and the broker sells them. The next day they soar. What about you?",
        choices: [
          "You buy them back at yesterday's price",
          "The rise has nothing to do with you",
          "The broker makes up the difference",
        ],
        why: "The shares are no longer yours. People who borrow are sometimes right and still don't get to see the day.",
      },
      {
        prompt: "And if the overnight fall is 70%?",
        choices: ["$720 is left", "Exactly nothing is left", "You owe $480"],
        why: "The shares are worth only $720 and you owe $1,200: $480 is missing. Having $720 left forgets the debt.",
      },
      {
        prompt: "An index rises 5%, then falls 5%. What becomes of $100 in a fund that doubles each day's move?",
        choices: ["$100", "$99", "$99.50"],
        why: "$100 goes to $110, then loses 10%: $99. It doubles each day, not the result of the two days together.",
      },
    ],
  },
  {
    title: "Right seven times out of ten, and losing?",
    pages: [
      {
        heading: "A handsome 70%",
        body: "The advertisement says: “We win 70% of the time.” Seven gains out of ten sounds safe.\n\nWhat it doesn't say: how much a win brings, and how much a loss costs.",
      },
      {
        heading: "Seven wins, and still a loss",
        body: "Seven times you gain $10: $70. Three times you lose $30: $90.\n\nYou were right seven times out of ten, and you have $20 less.",
        pageType: "Example",
      },
      {
        heading: "Add the costs",
        body: "Spread, fees and slippage: suppose that going in and out costs $2. Ten times, that's $20.\n\nYou pay when you win, and you pay when you lose. The more often you trade, the more you pay.",
      },
      {
        heading: "Ten times prove nothing",
        body: "Guess ten coin tosses: the chance of getting at least seven right is about 17%. If a thousand people guess, about 170 manage it.\n\nThey post their screenshots. You don't see the other 830.",
      },
      {
        heading: "Nine out of nine",
        body: "“Last month our AI made 9 predictions, and all came true!”\n\nAsk three things first: how many were there in all? Were the wrong ones deleted? Were they posted before, or afterwards?",
      },
      {
        heading: "Your own score sheet",
        body: "Number of trades: ____\nAverage gain when I win: $____\nAverage loss when I lose: $____\nCosts, estimated: $____\nFewer than 30 trades? Write at the top: “Too few, no conclusions yet”",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt:
          "Only four out of ten are right, with a gain of $30 each; six are wrong, with a loss of $10 each. The result?",
        choices: ["A loss of $20", "A gain of $60", "A gain of $120"],
        why: "$120 gained, $60 lost: $60 is left. You can be right less often and still gain, if your losses are small enough.",
      },
      {
        prompt: "Half the time you gain $12, half the time you lose $10, and each trade costs $2. What is the average?",
        choices: ["A loss of $1", "A gain of $1", "A gain of $2"],
        why: "Without costs you gain $1 on average; take away $2 and it's a loss of $1. Costs often eat up a small advantage.",
      },
      {
        prompt: "Someone shows off “eight out of ten”. Which view is the most sensible?",
        choices: ["The next one is 80% certain", "Skill has been proved", "It may be a stretch picked for its looks"],
        why: "Ten is too few; some people manage it by guessing. Without the full record, you can't speak of skill.",
      },
      {
        prompt: "What is missing from a score sheet that says “80% wins”?",
        choices: [
          "How many followers the author has",
          "The average gain and the average loss",
          "Whether any losing trades were left out",
          "The result after costs",
        ],
        why: "These three decide whether the money grew or shrank. Many followers only show that many people are watching.",
      },
    ],
  },
  {
    title: "You've just lost money. What next?",
    pages: [
      {
        heading: "Ning's second order",
        body: "In the morning she loses $24, as planned. Ten minutes later she places another order, with three times her usual risk. Her reason reads: “To win it back.”\n\nThat is a mood, not a reason. After a loss, the next tap is often the most dangerous.",
      },
      {
        heading: "Write your “ifs” while you're calm",
        body: "If I lose $48 in a day, I stop until tomorrow\nIf I'm wrong three times in a row, I only watch for a week\nIf I want to make a trade bigger, I wait 24 hours first\nIf I want to move an exit, I first write down the new fact I've found",
      },
      {
        heading: "Brakes after wins, too",
        body: "After three wins you feel that you understand it all, and want to double the next one.\n\nThe market doesn't know that you've just won. How much to risk next still depends on your account and the limits you wrote.",
      },
      {
        heading: "Use the AI as a brake",
        body: "“I've just lost money and want to place another order. Don't advise me to buy or sell; just ask me three things. Can my reason be checked? How much do I plan to lose at most? Would I make this trade if I hadn't just lost?”\n\nSave it in your notes now. On the day you need it, you won't feel like typing.",
        pageType: "Try it",
      },
      {
        heading: "When to talk to someone",
        body: "Trading with borrowed money, hiding it from your family, being unable to stop, lying awake: if any of these is true, stop and talk to someone you trust, or find a counselling or debt advice service near you.\n\nThere is no shame in it, and it matters more than any trade.",
      },
    ],
    questions: [
      {
        prompt:
          "Ning has lost $30 today. Her next trade may lose another $24. Her limit for a day is $48. What should she do?",
        choices: ["Trade: she hasn't reached $48", "Don't: it could come to $54", "Trade now, and stop at $48"],
        why: "Check the limit before you order: $30 plus $24 is $54. If she waits until it's reached, she will be over it.",
      },
      {
        prompt: "What decides how much to risk next?",
        choices: [
          "The account and the limits you wrote",
          "Whether the last few won or lost",
          "How strong the feeling is this time",
        ],
        why: "Results and feelings change every day, and most of all when they shouldn't. That is what limits are for.",
      },
      {
        prompt: "Which prompt is most likely to slow her down?",
        choices: [
          "Which share can win it back today?",
          "Help me show that I'm right this time",
          "Find the faults in my three lines",
        ],
        why: "Looking for faults takes time and may change her mind. The other two ask the AI to step on the gas.",
      },
      {
        prompt: "True or false: a day on which you lose $24 as planned can still be a day well done.",
        choices: ["True", "False"],
        why: "She controlled the half that can be controlled. If you look only at the result, you take luck for good work.",
      },
    ],
    matching: [
      { label: "Limit for each trade", answer: "The most you plan to lose if you're wrong once" },
      { label: "Overall limit", answer: "The most you plan to lose if everything goes wrong at once" },
      { label: "Position size", answer: "How much of the account is in this trade" },
      { label: "Stop order", answer: "Sells as soon as it can once a price is reached" },
      { label: "Leverage", answer: "Borrowed money that makes gains and losses bigger" },
    ],
  },
];
