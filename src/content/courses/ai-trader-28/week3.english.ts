/*
 * Holds the English text of seven lessons on limiting losses: sizing a trade, stops and price
 * gaps, shared risks, borrowed money, win rates and behavior after a loss. It is a single typed
 * constant with no logic, built as lessons that contain pages and then questions. One practice
 * account ties the lessons together: its $1,200 balance and 2% limit give the $24 budget that
 * later examples divide by a loss per share. The order of the array matters to the wording, since
 * the gap lesson asks for the order filled in "yesterday", meaning the exercise that closes the
 * lesson before it.
 */
import type { Translated, WrittenLesson } from "../../../domain/course/writtenCourse";

/**
 * The $24 budget feeds many sums, so an edit to the balance or the 2% has to be carried through
 * them all. Buying at $20 with an $18 stop risks $2 a share, so 12 shares; a $16.50 open then
 * loses $3.50 × 12 = $42. Share counts round down to stay within budget: $24 ÷ $5 = 4.8 becomes 4.
 * The margin example solves for the value where the owner's part is 30%: $1,200 ÷ 0.7 is about
 * $1,714, a 29% drop from $2,400. Wrong choices often come from a specific slip that why names, so
 * both change together.
 */
export const week3: Translated<readonly WrittenLesson[]> = [
  {
    title: "If you're wrong once, how much should it cost?",
    pages: [
      {
        heading: "The half you control",
        body: "You can't control whether the stock goes up or down tomorrow. You can control how much you put in, and how much you plan to lose if you're wrong.\n\nSo set the loss first, then talk about ideas.",
      },
      {
        heading: "As a percentage of your account",
        body: "Ning's practice account has $1,200. Her rule: each time, she plans to lose 2% at most, which is $24.\n\n2% is just a number to practice with; the right one differs from person to person. To see what happens when it's too big, look at the next picture.",
      },
      {
        heading: "After ten misses in a row",
        body: "Both lines start at $1,200 and are wrong ten times in a row. The upper one loses 2% of what it has each time and still has about $980. The lower one loses 20% each time and has only about $129.\n\nThe ideas were just as wrong. The endings are far apart.",
        imageAlt:
          "Two lines start at $1,200 and go through ten losses. The upper one slowly drifts down to $980, the lower one drops quickly to $129.",
      },
      {
        heading: "Losing streaks aren't that rare",
        body: "Even if you're right half the time, in 100 trades there's about an 80% chance of hitting a streak of 5 losses somewhere.\n\nA losing streak doesn't mean you got dumber. It doesn't mean you're due for a win either.",
      },
      {
        heading: "Doubling up after each loss",
        body: "Someone loses $24, so next time they risk $48, and then $96. The thinking: win just once, and it's all back.\n\nBut on a losing streak, the account runs out first.",
        pageType: "Example",
      },
      {
        heading: "Write down your number",
        body: "“My practice account has $____. Each time, I plan to lose ____% at most, which is $____.”\n\nNow leave it alone. A number you pick while you're calm is more reliable than one from a day you lost money.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "If Ning changes it to 1% at most, how much is that?",
        choices: ["$12", "$1.20", "$120"],
        why: "1% of $1,200 is $12. $120 is 10%, and a few of those in a row would really hurt.",
      },
      {
        prompt: "An account loses 80%. How much does it have to gain to break even?",
        choices: ["80%", "500%", "400%"],
        why: "The remaining 20% has to grow to 5 times its size, which is a 400% gain. 5 times as much isn't up 500%.",
      },
      {
        prompt:
          "True or false: you're right half the time, and no trade affects the next. After five misses in a row, your chance is still one half.",
        choices: ["True", "False"],
        why: "If no trade affects the next, the next one doesn't know how many went wrong before. “Due for a win” is just a feeling.",
      },
      {
        prompt:
          "You start at $24 and double after every loss. You lose four in a row. How much have you lost in total?",
        choices: ["$96", "$360", "$192"],
        why: "$24 + $48 + $96 + $192 = $360, or 30% of the account. $192 is only the fourth loss.",
      },
    ],
  },
  {
    title: "You can afford to lose $24: how many shares is that?",
    pages: [
      {
        heading: "Work backward",
        body: "Many people start with “How much could I make?” and then decide how many shares to buy. It's safer the other way around: start with what you can afford to lose.\n\nShares = what you can afford to lose ÷ what you could lose per share",
      },
      {
        heading: "How many shares of Clearbrook?",
        body: "You buy at $20 and sell if it drops to $18. That's your stop price, so you could lose $2 a share. If you can afford to lose $24, you buy 12 shares for $240.\n\n$240 is your position size, 20% of the account. $24 is the risk you mean to take. Don't mix them up.",
        pageType: "Example",
      },
      {
        heading: "A closer stop isn't a better stop",
        body: "Someone moves their stop on Clearbrook to $19.80 so they can buy more: $24 ÷ $0.20 = 120 shares, which would cost $2,400. There's only $1,200 in the account.\n\nBesides, Clearbrook moves $0.50 on an ordinary day, so it'll hit $19.80 in no time. First ask: at what price would I know I was wrong? Then work out the shares.",
      },
      {
        heading: "If it doesn't divide evenly, round down",
        body: "Buy Pinecone at $40 and sell at $35: $24 ÷ $5 = 4.8. So buy 4 shares. 5 would go over your budget.\n\nIt comes to less than 1 share? Then you can't afford this one. Pick another, or skip it.",
      },
      {
        heading: "The math is right. Look again",
        body: "“Buy at $20 with a stop at $18.50, so the risk is $1.50 a share. With a $24 budget, you can buy 16 shares. This way, $24 is the most you can lose.”\n\nEvery step of the math is right. But one sentence is something nobody can promise.",
        pageType: "The AI says",
      },
      {
        heading: "Work it out for a real stock",
        body: "Under “Portfolio,” tap “Browse assets,” find a stock and fill in: purchase price $____, stop price $____, possible loss per share $____, I can afford to lose $____, so I buy ____ shares.\n\nDo it yourself first, then ask an AI to check your math.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "You buy Pinecone at $40 and sell if it drops to $34. You can afford to lose $24. How many shares?",
        choices: ["4 shares", "6 shares", "12 shares"],
        why: "You could lose $6 a share, and $24 ÷ $6 = 4. 12 was the answer for Clearbrook: new stock, new math.",
      },
      {
        prompt: "Where should your stop price go?",
        choices: ["Where I can buy the most shares", "Just below my purchase price", "Where I'd know I was wrong"],
        why: "A stop price answers “Was I wrong?” Move it closer to buy more shares, and an ordinary day can knock you out.",
      },
      {
        prompt:
          "Your account has $1,200, and you plan to lose 1% at most. You buy Clearbrook at $20 and sell at $17. How many shares?",
        choices: ["4 shares", "8 shares", "6 shares"],
        why: "1% is $12, and you could lose $3 a share, so 4 shares. 8 uses a budget of 2%.",
      },
      {
        prompt: "Which part of the AI's answer can't you rely on?",
        choices: ["The risk is $1.50 a share", "You can buy 16 shares", "$24 is the most you can lose"],
        why: "Overnight, the price could jump straight to $17, and you'd lose $48. $24 is a plan, not a limit.",
      },
    ],
  },
  {
    title: "You had a stop, so why did you lose more?",
    pages: [
      {
        heading: "A stop order is a switch",
        body: "A stop order says: if it drops to $18, sell. The moment the price touches $18, it turns into a market order and sells for whatever it can get.\n\n$18 is where the switch is, not the price you get.",
      },
      {
        heading: "Overnight",
        body: "Clearbrook closes at $19.20 and reports earnings that evening. The next morning it opens at $16.50, without a single trade in between. That's called a gap.\n\nNing bought 12 shares at $20 and planned to lose $24. They actually sell at around $16.50, and she loses about $42.",
        imageAlt:
          "The price hovers around $19.20, and after a night it starts again at $16.50. The dashed line at $18.00 falls in the empty space, and no trade touches it.",
      },
      {
        heading: "Another kind of order, another kind of trouble",
        body: "A stop-limit order says: if it drops to $18, sell, but not below $17.80. It opens at $16.50, so it can't sell, and you still own the shares.\n\nOne sells fast but doesn't guarantee a price. The other holds your price but may not sell at all. Just like on day 5, you can't have both.",
      },
      {
        heading: "What you can do before a gap",
        body: "Hold less before earnings, or nothing\nWork out your loss again with a worse price\nStay away from stocks that jump at every bit of news",
      },
      {
        heading: "It hit your stop, then came right back",
        body: "The price drops to $17.95, you're sold out, and that afternoon it's back at $19. That's infuriating, and it happens a lot.\n\nStops aren't perfect. But without one, “I'll give it a little longer” has a way of turning a small loss into a big one.",
      },
      {
        heading: "Run the numbers again",
        body: "Get out the order you filled in yesterday. Suppose the stock opens 20% lower tomorrow, and work out the loss again.\n\nCould you live with that number too? If not, buy fewer shares.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "If it opens at $15.00 the next day, about how much does Ning lose on her 12 shares?",
        choices: ["$24", "$42", "$60"],
        why: "She loses $5 a share, about $60 on 12 shares. $24 only holds if she can actually sell near $18.",
      },
      {
        prompt:
          "A stop-limit order: if it drops to $18, sell, but not below $17.80. It opens at $16.50 and falls to $15. What happened?",
        choices: ["It sold at $17.80", "It didn't sell", "It sold at $16.50"],
        why: "Nobody would pay $17.80, so the order just kept waiting. It protected the price, not you.",
      },
      {
        prompt:
          "Earnings are tomorrow evening. Ning is afraid Clearbrook could jump from $20 straight to $16, and she can only afford to lose $24. How many shares can she keep?",
        choices: ["6 shares", "8 shares", "12 shares"],
        why: "She could lose $4 a share, and $24 ÷ $4 = 6. 12 was for a drop to $18, before she thought about a gap.",
      },
      {
        prompt:
          "True or false: your stop sold at $17.95, and it was back at $19 that afternoon. You should still write down a stop price for the next trade.",
        choices: ["True", "False"],
        why: "One result doesn't settle it. What matters is whether, over many trades, it stops the few losses you couldn't afford.",
      },
    ],
  },
  {
    title: "You bought five stocks, so why did they all fall at once?",
    pages: [
      {
        heading: "Ning's five stocks",
        body: "Clearbrook Coffee, a bean supplier, a coffee machine maker, a paper cup maker and a syrup maker. It feels nicely diversified.\n\nThen one day, the news says people are drinking a lot less coffee. All five fall together.",
        pageType: "Example",
      },
      {
        heading: "Count reasons, not names",
        body: "Being diversified doesn't mean lots of names. It means they're afraid of different things.\n\nWrite one line for each stock: “What is it most afraid of?” If the five lines look alike, it's the same bet, placed five times.",
      },
      {
        heading: "Five times $24",
        body: "She plans to lose $24 at most on each stock. If all five hit their stops at once, that's $120, or 10% of the account.\n\nSo a limit for each trade isn't enough. You also need a total limit: the most you plan to lose on everything you own.",
      },
      {
        heading: "The day everything drops",
        body: "When the market panics, even stocks that have nothing to do with each other fall together, because lots of people want cash at the same time.\n\nDiversifying softens the blow when one company gets into trouble. It can't stop the whole market from falling.",
      },
      {
        heading: "It counted names, not reasons",
        body: "“Your portfolio is well diversified: 5 stocks at 20% each.”\n\nTry another prompt: “What single event would hurt all five of these companies? Give me three possibilities and what each is based on.”",
        pageType: "The AI says",
      },
      {
        heading: "What is it most afraid of?",
        body: "Write down three companies you know, each with one line: “What is it most afraid of?”\n\nAre any two lines the same?",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "Which group is afraid of the most different things?",
        choices: [
          "A coffee shop, a drug maker and a power company",
          "Three coffee shops in three cities",
          "A coffee shop, a bean supplier and a coffee machine maker",
        ],
        why: "If people drink less coffee, the drug maker and the power company don't care. The other groups have different names, but they all depend on people drinking coffee.",
      },
      {
        prompt:
          "Your total limit is $60, and you plan to lose $24 at most on each stock. How many can you hold at once?",
        choices: ["3", "2", "5"],
        why: "Two is $48. A third makes it $72, which is over $60. If it doesn't divide evenly, round down.",
      },
      {
        prompt: "True or false: an index fund has 500 companies in it, so in its worst year it loses about a tenth.",
        choices: ["True", "False"],
        why: "In 2008, the S&P 500 index lost about 38%. Many companies protect you from one going wrong, not from the whole market.",
      },
      {
        prompt: "Which questions tell you whether five stocks are really the same bet?",
        choices: [
          "Which raw material would hurt them all if it got more expensive?",
          "What percentage of the portfolio is each one?",
          "Do they have the same customers?",
          "Are their prices about the same?",
        ],
        why: "Customers and raw materials tell you what they're afraid of. Percentages and stock prices don't.",
      },
    ],
  },
  {
    title: "Buying with borrowed money: how fast can you lose it?",
    pages: [
      {
        heading: "It magnifies both ways",
        body: "You have $1,200, borrow another $1,200 and buy $2,400 of stock. If it drops 10%, you lose $240, which is 20% of your own money. If it rises 10%, you make 20%.\n\nThat's called leverage. It magnifies gains and losses alike, and the interest is always yours to pay.",
        pageType: "Example",
      },
      {
        heading: "How far until your own money is gone?",
        body: "It's all your own: a 100% drop\nHalf is your own: a 50% drop\nA third is your own: about a 33% drop\nA tenth is your own: a 10% drop",
      },
      {
        heading: "Your broker won't wait around with you",
        body: "You put up $1,200, borrowed $1,200 and bought $2,400 of stock. Your broker wants security for the loan, called margin. Say at least 30% has to be your own money. Once the stock is down to about $1,714, only about $514 of it is yours, and you've hit the line. It took just a 29% drop.\n\nAt that point, you have to add money. If you can't, your broker can simply sell your stock, sometimes without even telling you. The rules differ from broker to broker, and they can tighten without warning.",
      },
      {
        heading: "You can lose it all and still owe money",
        body: "Bad news moves fast. You borrowed $1,200 to buy $2,400 of stock, and it drops 60% overnight, to $960. All of that goes to pay back the loan, and you still owe $240.",
      },
      {
        heading: "It often goes by another name",
        body: "Funds that move twice as much as the market each day\nCrypto contracts\nFutures, where a small deposit controls a large amount\nOptions you sell: a little money comes in, and many times that may go out\n“Capital” from a credit card or an online loan",
      },
      {
        heading: "The small print of a 2x fund",
        body: "An index rises 10%, then drops 10%: $100 becomes $99. A fund that doubles each day's move rises 20%, then drops 20%: $100 becomes $96.\n\nThe index lost 1%. The fund lost 4%, not 2%. As prices bounce up and down, it gets worn away bit by bit.",
        pageType: "Example",
      },
      {
        heading: "Find it, but don't tap it",
        body: "Go through the payment and trading apps on your phone and look for words like “margin,” “leverage” or “buy now, pay later.”\n\nThe names are different, but they're all asking the same thing: want to borrow some money?",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt:
          "You borrowed $1,200 to buy $2,400 of stock, and it drops 50%. You sell and pay back the loan. How much of your own money is left?",
        choices: ["$600", "$0", "$1,200"],
        why: "The stock is worth $1,200, exactly enough for the loan. $600 assumes your debt got cut in half too.",
      },
      {
        prompt: "Your stock hits the line, and your broker sells it. The next day it soars. What happens to you?",
        choices: [
          "You buy it back at yesterday's price",
          "Your broker makes up the difference",
          "You get nothing from the rise",
        ],
        why: "The stock isn't yours anymore. People who borrow are sometimes right and still don't make it to that day.",
      },
      {
        prompt: "You borrowed $1,200 to buy $2,400 of stock. What if it drops 70% overnight?",
        choices: ["You have $720 left", "You're exactly at zero", "You owe $480"],
        why: "The stock is worth just $720, and you owe $1,200. You're $480 short. $720 left over forgets the loan.",
      },
      {
        prompt: "An index rises 5%, then drops 5%. What does $100 become in a fund that doubles each day's move?",
        choices: ["$100", "$99.50", "$99"],
        why: "$100 goes to $110, then drops 10% to $99. It doubles each day's move, not the result of the two days together.",
      },
    ],
  },
  {
    title: "Right seven times out of ten: can you still lose money?",
    pages: [
      {
        heading: "A pretty 70%",
        body: "The ad says: “70% win rate.” Seven winners out of ten sounds like a safe bet.\n\nWhat it doesn't say is how much you make when you're right, and how much you lose when you're wrong.",
      },
      {
        heading: "Seven wins, and still down",
        body: "Seven times you make $10, so $70. Three times you lose $30, so $90.\n\nYou were right seven times out of ten, and you're down $20.",
        pageType: "Example",
      },
      {
        heading: "Now add the costs",
        body: "Say the bid-ask spread, fees and slippage add up to $2 each time you get in and out. Ten times is $20.\n\nYou pay when you win, and you pay when you lose. The more you trade, the more you pay.",
      },
      {
        heading: "Ten trades don't prove much",
        body: "Guess ten coin tosses, and there's about a 17% chance of getting at least seven right. If a thousand people guess, about 170 of them will do it.\n\nThey post their screenshots. The other 830, you never see.",
      },
      {
        heading: "Nine for nine",
        body: "“Our AI made 9 predictions last month, and every one was right!”\n\nAsk three things first: How many were there in total? Did they delete the misses? Were they posted before it happened, or after?",
      },
      {
        heading: "Make your own scorecard",
        body: "Total trades: ____\nAverage gain when I win: $____\nAverage loss when I lose: $____\nEstimated costs: $____\nFewer than 30? Write across the top: “Too few to draw conclusions”",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt:
          "You're right only four times out of ten, making $30 each, and wrong six times, losing $10 each. How do you end up?",
        choices: ["A loss of $20", "A gain of $60", "A gain of $120"],
        why: "$120 made, $60 lost, $60 left. You can be right less often and still make money, if you lose less when you're wrong.",
      },
      {
        prompt: "Half the time you make $12, half the time you lose $10, and each trade costs $2. What's the average?",
        choices: ["A loss of $1", "A gain of $1", "A gain of $2"],
        why: "Before costs, you make $1 on average. Take off $2, and you lose $1. A small edge often gets eaten up by costs.",
      },
      {
        prompt:
          "A shows off eight wins out of ten. B lists all 200 trades: half of them won, and after costs they made $2 on average. Whose method is more worth testing further?",
        choices: [
          "B's, with more trades and honest math",
          "A's, with a much higher win rate",
          "Neither, since it's all luck anyway",
        ],
        why: "All 200 are there, with the losses and the costs. That's evidence. Call everything luck, and you'll never learn anything.",
      },
      {
        prompt: "What else do you need to judge a scorecard that says “80% win rate”?",
        choices: [
          "The result after costs",
          "Whether any losing trades were left out",
          "How many followers the author has",
          "The average gain and the average loss",
        ],
        why: "These three decide whether there's more money or less. Lots of followers just means lots of people watching.",
      },
    ],
  },
  {
    title: "You just lost money: what's your next move?",
    pages: [
      {
        heading: "Ning's second order",
        body: "In the morning, she loses $24, just as planned. Ten minutes later, she places another order with three times her usual risk. Where the reason goes, it says: “Win it back.”\n\nThat's a mood, not a reason. After a loss, the most dangerous thing is often the next tap.",
      },
      {
        heading: "Write your “ifs” while you're calm",
        body: "If I lose $48 in one day, I stop until tomorrow\nIf I'm wrong three times in a row, I take a week off and just watch\nIf I want to make a trade bigger, I wait 24 hours first\nIf I want to move a stop, I first write down what new fact I found",
      },
      {
        heading: "You need brakes after a winning streak, too",
        body: "After three wins in a row, it feels like you've figured it out, and you want to double the next one.\n\nThe market doesn't know you just won. How much to risk next still depends on your account and the limits you wrote down.",
      },
      {
        heading: "Make the AI your brakes",
        body: "“I just lost money and want to place another order. Don't give me any buy or sell advice, just ask me three things: Can my reason be checked? How much do I plan to lose at most? Would I make this trade if I hadn't just lost?”\n\nSave it in your notes now. On the day you need it, you won't be in the mood to type.",
        pageType: "Try it",
      },
      {
        heading: "When it's time to talk to someone",
        body: "Trading with borrowed money, hiding it from your family, not being able to stop, lying awake at night: if even one is true, stop and talk to someone you trust, or find a counselor or debt advice service near you.\n\nThere's no shame in it, and it matters more than any trade.",
      },
    ],
    questions: [
      {
        prompt:
          "Ning's conditions for buying are met, and she's within her limits. But she has a fever and hasn't slept. What now?",
        choices: [
          "Buy, since none of her four “ifs” says stop",
          "Skip today and look again when she's well",
          "Buy half, as a compromise",
        ],
        why: "Her “ifs” don't mention being sick, but that doesn't make it a good day to trade. Missing a chance costs nothing. Typing a wrong number does. Once she's well, she can add this one.",
      },
      {
        prompt: "What decides how much to risk on the next trade?",
        choices: [
          "Your account and your written limits",
          "Whether you've been winning or losing",
          "How strong the feeling is this time",
        ],
        why: "Results and feelings change every day, and always at the worst time. That's exactly what limits are for.",
      },
      {
        prompt: "Which prompt is most likely to slow her down?",
        choices: [
          "Help me prove I'm right this time",
          "What can I buy today to win it back?",
          "Find the flaws in my three lines",
        ],
        why: "Looking for flaws takes time, and it might change her mind. The other two ask the AI to step on the gas.",
      },
      {
        prompt:
          "True or false: a day you ignored your plan and made $50 is a better day's work than one you followed it and lost $24.",
        choices: ["True", "False"],
        why: "On the day you followed it, you controlled the half you can control. Look only at the money, and you'll mistake luck for good work.",
      },
    ],
    matching: [
      { label: "Limit per trade", answer: "The most you plan to lose if you're wrong once" },
      { label: "Total limit", answer: "The most you plan to lose if everything goes wrong at once" },
      { label: "Position size", answer: "How much of your account this trade takes up" },
      { label: "Stop order", answer: "Sells as fast as it can once a price is reached" },
      { label: "Leverage", answer: "Borrowed money that magnifies gains and losses" },
    ],
  },
];
