/*
 * Supplies the English text of the first seven lessons as one array of plain data, with no logic
 * of its own. Each lesson pairs pages to read with questions, and some add matching pairs or
 * chapter titles. The lessons build on each other: each of the seven days adds one line to a
 * trading plan, and the last day puts the lines together. Array order therefore matters, because
 * later pages refer back to earlier days and reuse their prices. In body text a double newline
 * separates paragraphs, while a single newline separates short standalone items.
 */
import type { Translated, WrittenLesson } from "../../../domain/course/writtenCourse";

/**
 * Figures are shared across lessons, so change them together. Buying at $97 and leaving at $93
 * risks $4 a share; 1% of $1,200 is $12, and $12 ÷ $4 gives the 3 shares repeated on day 7. The
 * $94 to $96 band from day 5 justifies the $93 exit, and $102 gives the $5 gain. Day 2 has its own
 * sellers: 2 × $101 + 2 × $102 = $406, and two more at $104 make $614. Questions without choices
 * ask for a number, worked out in why. Choices are bare strings without keys, so only position and
 * wording tell them apart.
 */
export const week1: Translated<readonly WrittenLesson[]> = [
  {
    title: "Who sets the price",
    pages: [
      {
        heading: "Bread has a price tag, shares don't",
        body: "Every day Lan walks past North Shore Bakery, a company we made up. A loaf costs $4. The owner set that price, and you can take it or leave it.\n\nA share is a small piece of the company, and the screen says $100. The owner can't change that number. So who set it?",
      },
      {
        heading: "Three want to buy, three want to sell",
        body: "Each of them trades one share. The three buyers would pay at most $99, $97 and $95. The three sellers want at least $101, $102 and $106.\n\nAs long as nobody gives way, nothing is traded.",
        pageType: "Example",
      },
      {
        heading: "Bid and ask",
        body: "The highest offer to buy, $99, is called the bid. The lowest price a seller will take, $101, is called the ask. If you're in a hurry to buy, you pay the ask; in a hurry to sell, you only get the bid.\n\nThe $2 between them is the bid-ask spread. For popular shares it's often a few cents, for quiet ones much more. Buy and sell again, and that money is gone.",
      },
      {
        heading: "No news, and still the price moved",
        body: "Lan has bought two shares, and the price on the screen jumps to $102. There was no news today, and the company published no results. She just didn't want to wait.\n\nThe price on the screen is that of the last trade, and it's already in the past. Your next trade depends on who wants to buy and sell now.",
      },
      {
        heading: "Someone sits across from you",
        body: "Whenever you buy, somebody is selling to you. They may know the company better than you do, or they may just need the money. Usually you can't tell.\n\nSo before you order, think of one reason they might have to sell.",
      },
      {
        heading: "In a week you'll have a sheet of paper",
        body: "This week we practice two things: understanding a price, and losing little when you're wrong. We don't guess what tomorrow brings, and nobody can promise that you'll make money. In real trading you can lose everything you put in.\n\nEvery day we add one line to a plan. By day 7 it says whether to buy, how many shares, and when to leave.",
      },
      {
        heading: "Write line 1",
        body: "Line 1: I'm looking at ____, bid $____, ask $____.\n\nPractice once on paper: the three buyers offer $99, $97 and $95, the three sellers want $101, $102 and $106. What are the bid and the ask?",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "What does it take for the first trade to happen?",
        choices: [
          "Somebody agrees to pay $101",
          "The company says its shares are worth $105",
          "Three more people turn up, each offering $99",
        ],
        why: "The lowest ask is $101. Once somebody pays it, the two sides meet. However many people offer $99, nobody is willing to sell to them.",
      },
      {
        prompt:
          "The three sellers want $101, $102 and $106 and have one share each. Lan needs 2 right now and doesn't haggle. What does she pay in total?",
        why: "The first share costs $101. The second comes from the next seller, who wants $102. That makes $203. $202 assumes that both cost $101.",
      },
      {
        prompt:
          "The screen says $102. The best offer to buy is now $99, and the cheapest seller wants $106. Lan changes her mind and sells 1 share at once. Roughly what does she get?",
        why: "If you're in a hurry, you sell to whoever offers most, and that's $99. $102 was the price of the trade before, and it was Lan who paid it.",
      },
      {
        prompt: "A share looks cheap, and you could buy it right now. Which question comes first?",
        choices: [
          "Why its owner is willing to sell",
          "What I'd make if the price doubled",
          "How many others want to buy it too",
        ],
        why: "The owner's reason may be the very risk you haven't seen. If you start with what you could gain, it gets even harder to see.",
      },
    ],
  },
  {
    title: "Three kinds of order, and what each one promises",
    pages: [
      {
        heading: "Two ways to say “buy”",
        body: "Lan wants 4 North Shore shares. She could say: “Buy them now.” Or she could say: “I'll pay $100 at most. Otherwise forget it.”\n\nAn order tells the market exactly that. Say it differently, and you get a different result.",
      },
      {
        heading: "Market order: I want it now",
        body: "For sale right now: 2 shares at $101, 2 at $102 and 6 at $104. A market order is usually filled at once, cheapest shares first.\n\nBuying 4 shares costs $406. Lan saw $101 and expected $404. The difference between the price you expect and the price you get is called slippage. This time it was $2.",
        pageType: "Example",
      },
      {
        heading: "Limit order: not if it costs more",
        body: "A limit order to buy states the most you'll pay per share. At $100 you get nothing for now and wait in line. If the price never comes, the order is never filled.\n\nSet it higher, and you get whatever is for sale within your limit.",
      },
      {
        heading: "Stop order: like an alarm clock",
        body: "Now that she owns the shares, Lan worries about a big fall. She places a stop order: if the price reaches $95, sell.\n\nIt works like an alarm clock. At $95 it rings and becomes a market order, which sells to whoever offers most at that moment. Whether that's $95 or $90 is beyond the alarm clock's control.",
      },
      {
        heading: "The order she forgot",
        body: "Some orders last for the day and lapse when the market closes. Others stay until you cancel them; how long they can stay depends on the broker.\n\nThree weeks ago Lan placed a limit order to buy at $90, and she has long forgotten it. Today there's an accident at North Shore's factory, the share plunges, and the order is filled. She got her shares on the very day she wanted them least.",
        pageType: "Example",
      },
      {
        heading: "Write line 2",
        body: "Line 2: I buy with a ____ order and pay at most $____ per share. If it isn't filled today, I ____.\n\nThe last blank may say “let it go.” A share you didn't get can't lose you money.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "If she buys 6 shares with a market order, what does she pay in total?",
        why: "2 shares at $101, 2 at $102 and the last 2 at $104: $614. $606 assumes that all 6 cost $101.",
      },
      {
        prompt: "Same sellers as before. She sets a limit of $103 and orders 6 shares. What happens?",
        choices: ["She gets 4, the rest waits", "She gets 6 at $103 each", "6 aren't available, so it's all canceled"],
        why: "There are 4 shares at $101 and $102, all within her limit. $103 is the most she'd pay, not the price she gets.",
      },
      {
        prompt:
          "Her stop is at $95. Bad news comes overnight, and the first trade of the next day is at $88. Where does Lan roughly sell?",
        choices: ["Near $95", "She doesn't sell", "Near $88"],
        why: "$88 is below $95, so the alarm rings and she sells at the price of that moment. Nobody is waiting for her at $95.",
      },
      {
        prompt: "True or false: a limit order holds your price, so once it's placed you can forget about it.",
        choices: ["True", "False"],
        why: "The price is held, but the situation may have changed. Orders don't read the news. It's up to you to cancel them.",
      },
    ],
    matching: [
      { label: "Market order", answer: "Filled soon, at a price you can't be sure of" },
      { label: "Limit order", answer: "A price you can be sure of, if it's filled at all" },
      { label: "Stop order", answer: "Rings at its price, then sells at the market" },
      { label: "Good for the day", answer: "Lapses if it isn't filled by the close" },
    ],
    chapters: [{ title: "Getting in" }, { title: "Orders that wait" }, { title: "Sort them, then write" }],
  },
  {
    title: "A price chart: where to look first",
    pages: [
      {
        heading: "A chart keeps records. It doesn't explain",
        body: "A price chart records just one thing: when shares were traded, and at what price. It doesn't know whether the company is any good, and it doesn't know tomorrow.\n\nThe first aim is simply not to misread it.",
      },
      {
        heading: "First look at the edges",
        body: "Bottom: is one step a day, or five minutes?\nSide: does it start at $0, or at $98?\nColors: which one means up? That differs from place to place. Here green is up",
      },
      {
        heading: "One candle, four prices",
        body: "A candle draws one day. On the left, North Shore opened at $100 and closed at $102. It rose, so the candle is green. The thick part runs from open to close; the thin line reaches to the day's high of $103 and low of $98.\n\nOn the right is the next day. It opened at $102 and closed at $100. It fell, so the candle is red.",
        pageType: "Look at the chart",
        imageAlt:
          "Two candles. Green: open $100, close $102, high $103, low $98. Red: open $102, close $100, high $104, low $99.",
      },
      {
        heading: "Ten days, drawn three ways",
        body: "Below are ten trading days of North Shore. Start with the line of closing prices, then switch to candles. The first two are the ones you've just met, and the four prices of the second day are written below the chart.\n\nThe line looks tidy because it keeps only one price a day. The other three aren't drawn.",
        pageType: "Look at the chart",
      },
      {
        heading: "The closer you zoom, the scarier it gets",
        body: "In the morning Lan looks at a five-minute chart: 12 red candles in a row, as if everything were coming down. On the daily chart, with one candle a day, that hour is just a small part of today's.\n\nDecide how long you mean to hold, then choose the chart. For a few weeks, start with the daily one.",
      },
      {
        heading: "Write line 3",
        body: "Line 3: I mean to hold for ____, so I look at the ____ chart.\n\nThen find a real price chart and say three things: how long one step is, where the side axis starts, and which color means up.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt:
          "A line climbs from the bottom of the chart to the top. The side axis runs from $100 to $104. How much did the share rise?",
        choices: ["4%", "100%", "You can't tell"],
        why: "From $100 to $104 is a rise of 4%. The line fills the whole chart because the axis shows only this small stretch.",
      },
      {
        prompt: "Look at the red candle on the right. Which sentence is certain?",
        choices: ["It hit $104 first and $99 later", "Most trades were at $100", "It reached $104 and came back"],
        why: "The high was $104 and the close $100, so it got there and came back. Whether the high or the low came first, a candle doesn't say.",
      },
      {
        prompt:
          "Lan bought at the open on the second day, January 7, with a stop order at $99.50. The closing line never dips below $100. Did her stop ring?",
        choices: ["No, every close was high enough", "Yes, on the second day", "It only rings at the close"],
        why: "The second day's low was $99, so $99.50 was reached and she sold. The closing line keeps only the last trade and hides the dip.",
      },
      {
        prompt:
          "The five-minute chart has been falling for an hour. Lan meant to hold for weeks. What does she do first?",
        choices: [
          "Open the daily chart and check the plan",
          "Open the one-minute chart for more detail",
          "Sell half and wait until things calm down",
        ],
        why: "Her plan is for weeks, and the daily chart matches it. The closer you zoom, the more an ordinary wobble looks like a disaster.",
      },
    ],
  },
  {
    title: "Up three days in a row: is that an uptrend?",
    pages: [
      {
        heading: "Look a little further left",
        body: "North Shore has risen for three days: $100, $102, $105. “An uptrend!” says Lan.\n\nHer colleague Zheng drags the chart to show earlier days. Two weeks ago the share stood at $118. You could just as well call these three days a bounce in a big fall. So which is it?",
      },
      {
        heading: "Look only at the turns",
        body: "Don't count red and green. Look where the price turns. Where a rise turns into a fall is a high; where a fall turns into a rise is a low.\n\nBoth moving up: an uptrend. Both moving down: a downtrend. Both staying about level: a range. Anything else, and you can't tell yet. Here, anything within $1 counts as level.",
      },
      {
        heading: "Three shapes",
        body: "In the picture, HH is a higher high and HL a higher low. Switch to the falling shape and look for LH and LL, the lower highs and lower lows. The third shape is a range: the price goes back and forth at about the same height.\n\nThe label furthest to the right was put on too early. The price hasn't turned yet, so nobody knows whether that is a high or a low.",
        pageType: "Look at the chart",
      },
      {
        heading: "When a reason stops being true",
        body: "When Lan bought, she wrote: “The lows keep rising: $90, $94, $97.” Then the price fell to $95 before it turned.\n\nThe new low is below $97, so her reason no longer holds. Nobody knows whether the price goes up or down from here. She only knows that what she wrote isn't true anymore.",
        pageType: "Example",
      },
      {
        heading: "The name always comes late",
        body: "On the day the price touched $90, nobody knew that it was a low. Only at $96 did people say: “Oh, that was the low.” By then $6 had gone by.\n\nThe end of a trend shows up late too. Spotting a trend doesn't mean buying cheaply.",
      },
      {
        heading: "Daily and weekly charts disagree",
        body: "On the daily chart the lows keep rising. On the weekly chart the highs keep falling. Both can be true: a short rise within a long fall.\n\nSo when you name a trend, add the time: “On the daily chart, it has been rising for two weeks.”",
      },
      {
        heading: "Write line 4",
        body: "Line 4: the last two highs were $____ and $____, the last two lows $____ and $____, so this is ____.\n\nThere are four ways to fill the last blank: uptrend, downtrend, range, can't tell. No chart at hand? Use North Shore's figures: highs $109 and $106, lows $99 and $103.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "The highs were $109, $106 and $107, the lows $99, $103 and $105. What is this?",
        choices: ["An uptrend", "A downtrend", "You can't tell"],
        why: "The lows are rising, the highs aren't. When the two don't agree, don't give it a name yet.",
      },
      {
        prompt: "North Shore's lows were $99, $103 and $105. What would end “the lows keep rising”?",
        choices: ["A fall of $3 in one day", "A fall to $102 before it turns", "A week without a new high"],
        why: "$102 is below the last low of $105, so the sentence is no longer true. A fall of $3 in a day is ordinary; the lows haven't changed.",
      },
      {
        prompt: "True or false: by the time you can see that it was a low, the price has usually moved some way off.",
        choices: ["True", "False"],
        why: "Only when the price turns up do you learn that it was a low. Anyone who “bought at the very bottom” was guessing at the time.",
      },
      {
        prompt:
          "Zheng looks at the weekly chart and says the trend is down. Lan looks at the daily chart and says it's up. Who is wrong?",
        choices: ["Zheng, weeks are too old", "Lan, days are too short", "Neither, they left out the time"],
        why: "The two charts speak about different lengths of time. Choose the one that fits how long you mean to hold.",
      },
    ],
  },
  {
    title: "Why prices turn at the same old places",
    pages: [
      {
        heading: "Find it yourself first",
        body: "Below are 12 closing prices of North Shore. First hide both colored bands and look for yourself: where does it keep turning?\n\nWhen you've found the two places, show the colors again and compare.",
        pageType: "Look at the chart",
      },
      {
        heading: "Buyers below, sellers above",
        body: "At $95 and $96 it turned up, twice in all; at $103 it turned down twice. The band below, where people have often bought, is called a support zone. The band above, where people have often sold, is a resistance zone.\n\nThe reasons may be quite ordinary. Some remember getting a bargain at $95. Others paid too much at $103 and sell as soon as they're even.",
      },
      {
        heading: "A band, not a line",
        body: "The first time it turned up at $96, the second time at $95. With a thin line at $96, the second time would count as “broken.” With a band from $94 to $96, both fit inside.\n\nToo wide is no use either. If everything from $85 to $100 is support, you've said nothing at all.",
      },
      {
        heading: "A memory is not a promise",
        body: "Those who bought here before may have no money left, or may have changed their minds. And when bad news comes, the price can jump right past the whole band.\n\nSo don't just ask “Will it bounce?” Ask “What if it doesn't?” as well.",
      },
      {
        heading: "Where being wrong begins",
        body: "Lan wants to buy at $97. Her reason: twice it fell to between $94 and $96, people bought, and it turned up.\n\nAt $95 the price is still inside the band, and her reason still stands. At $93 it has gone through the whole band, and the reason is gone. So she writes: out at $93.",
        pageType: "Example",
      },
      {
        heading: "You leave, and it comes back",
        body: "After $93 the price may go all the way down to $80, or it may be back at $97 tomorrow. At the moment it stands at $93, the two look exactly the same.\n\nTo sell and then watch it rise is annoying, and quite normal. That small loss is what it costs not to go along to $80.",
      },
      {
        heading: "Write line 5",
        body: "Line 5: support zone $____ to $____, resistance zone $____ to $____; at $____ I was wrong.\n\nNo chart at hand? Use North Shore's figures: it turned up at $96 and $95, and turned down at $103 twice.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "North Shore falls to $95.50 again. Which sentence is accurate?",
        choices: [
          "It broke the support at $96",
          "It's in a band where people bought before",
          "This is the bottom, it's about to bounce",
        ],
        why: "$95.50 lies between $94 and $96. That only says that people bought here before, not that they will this time.",
      },
      {
        prompt: "Which of these claim too much?",
        choices: [
          "It can't fall through $94 to $96",
          "It turned up here twice before",
          "At $103 it will turn down",
          "If it falls through the band, I was wrong",
        ],
        why: "These two treat the past as a promise. “Turned up twice” is a fact and “I was wrong” is a plan. Both can stand.",
      },
      {
        prompt: "Zheng also buys at $97, but for him “wrong” begins at $96. What will most likely happen?",
        choices: [
          "He'll often sell just before it turns up",
          "It will turn up right at $96, so he won't lose",
          "He loses less each time, so less in all",
        ],
        why: "It was between $94 and $96 that it turned up before. So close by, an ordinary wobble throws him out, and many small losses add up.",
      },
      {
        prompt:
          "Lan bought at $97 and sold at $93, as planned. The next day North Shore is back at $97. How should she record this trade?",
        choices: [
          "$93 was too close, use $80 next time",
          "Plans don't work, just see how it goes",
          "I kept to the plan, the loss was in the budget",
        ],
        why: "One recovery doesn't prove that $93 was wrong. With $80 she'd have to be ready to lose $17 per share instead of $4.",
      },
    ],
  },
  {
    title: "Why the number of shares comes last",
    pages: [
      {
        heading: "The deeper the hole, the harder the climb",
        body: "Lose 10%, and a rise of about 11% brings you back. Lose 50%, and it takes 100%. Lose 75%, and it takes 300%.\n\nSo first learn to lose less. Making more can wait.",
        pageType: "Look at the chart",
        imageAlt:
          "Four pairs of bars: losses point down, the rise needed to get back points up. 10% needs 11%, 25% needs 33%, 50% needs 100%, 75% needs 300%.",
      },
      {
        heading: "Same view, different losses",
        body: "Lan and Zheng each have $1,200 of simulated money. Both buy North Shore at $97, and both write: out at $93. Lan buys 3 shares, Zheng buys 10.\n\nOne mistake costs Lan $12 and Zheng $40. After five in a row Lan still has $1,140, and Zheng has only $1,000.",
        pageType: "Example",
      },
      {
        heading: "How 3 shares came about, working backward",
        body: "First decide the most you'll lose this time: 1% of $1,200 is $12\nThen see what each share would lose: $97 − $93 = $4\nOnly then count the shares: $12 ÷ $4 = 3",
      },
      {
        heading: "$12 is a plan, not a promise",
        body: "The 1% is just a figure to practice with, not a rule. And $12 isn't a ceiling. If the price jumps to $85 overnight, 3 shares lose $36. Remember day 2: a stop order is only an alarm clock.\n\nSo ask one more question: could I bear it if that happened? The same night costs Zheng $120 on his 10 shares, a tenth of his account.",
      },
      {
        heading: "Is the risk worth taking?",
        body: "Look up from $97: the resistance zone begins at $102. If you're right, you make about $5 per share. If you're wrong, you lose $4.\n\nRight four times out of ten: you make $20 and lose $24, so each share is down $4, before fees. How often you'll be right, nobody knows beforehand.",
      },
      {
        heading: "Write line 6",
        body: "Line 6: my account is $____, I'll lose at most $____ this time, each share would lose $____, so I buy ____ shares.\n\nLess than 1 share? Then you can't afford this trade, so you don't make it.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "$1,200 has shrunk to $960. By what percentage must it rise to be $1,200 again?",
        why: "$240 is missing, and that's 25% of $960. 20% compares the $240 with the original $1,200.",
      },
      {
        prompt: "If “wrong” begins at $92 and the most she'll lose is still $12, how many shares does she buy?",
        choices: ["2 shares", "3 shares", "5 shares"],
        why: "Each share would lose $5, and $12 ÷ $5 = 2.4. Round down to 2. With 3 shares she could lose $15, more than her budget.",
      },
      {
        prompt:
          "Lan fears that the price jumps straight to $81 when results are published, and she won't lose more than $36. How many shares can she keep at most?",
        choices: ["9 shares", "2 shares", "3 shares"],
        why: "Each share could lose $16, and $36 ÷ $16 = 2.25, so only 2. Nine comes from a loss of $4 per share and leaves out the jump.",
      },
      {
        prompt: "Still $5 up or $4 down. If five out of ten are right, what does each share make in all?",
        choices: ["Neither gain nor loss", "A gain of $5", "A gain of $25"],
        why: "$25 gained and $20 lost leaves $5, before fees. “Half right means even” only holds when gains and losses are the same size.",
      },
    ],
    chapters: [{ title: "Lose less first" }, { title: "Count shares backward" }, { title: "Is it worth it?" }],
  },
  {
    title: "Six lines: which one is missing?",
    pages: [
      {
        heading: "Lan's six lines",
        body: "Looking at North Shore Bakery, bid $96.90, ask $97.00\nLimit order, at most $97 per share; if it isn't filled today, let it go\nHold for four weeks, so use the daily chart\nHighs $103 and $103, lows $96 and $95, all about level, so this is a range\nSupport zone $94 to $96, resistance zone $102 to $104; at $93 I was wrong\nLose at most $12, $4 per share, so buy 3 shares",
        pageType: "Example",
      },
      {
        heading: "Only one way out",
        body: "If she's wrong, she leaves at $93. And if she's right? Or if it reaches neither price?\n\nThat's line 7: sell at $93, sell at $102, and sell after four weeks if it has reached neither. Whichever comes first. Until she owns the shares, only line 2 counts: above $97, she doesn't buy.",
      },
      {
        heading: "A stranger could follow it",
        body: "Give your plan to someone who has never heard of North Shore. Would they do the same as you?\n\n“Sell when it looks weak” leaves them wondering what weak means. “Sell at $93” is something they can do.",
      },
      {
        heading: "Once you've bought, only make it smaller",
        body: "Before you buy, change the plan as you like. Afterwards, change it only so that you'd lose less.\n\nAt $94 Lan thinks: “I'll give it a little more room and move the exit from $93 to $88.” She paid $97, so on 3 shares the loss goes from $12 to $27. Big losses often arrive like this, one small step at a time.",
      },
      {
        heading: "First what you did, then what you made",
        body: "After selling, ask first: did I keep to the plan? Then: which figure in it should change? What you gained or lost comes last.\n\nKept to the plan and lost $12: a sound trade. Ignored it and made $30: luck.",
      },
      {
        heading: "Walk through it with simulated money",
        body: "Open “Portfolio,” choose “Browse assets,” and pick a share you'd like to look at\nWrite all seven lines. There's only one reference price here, so use it for both bid and ask\nIf a line stays empty, don't buy. Once all seven are written, place the simulated order\nThere are no limit or stop orders here. When your price comes, selling is up to you",
        pageType: "Try it",
      },
      {
        heading: "Keep this sheet",
        body: "A week ago, $100 was just a number on a screen. Now you know where it comes from, and what it costs to be wrong.\n\nNone of this promises a profit. It only makes each mistake a little cheaper. The next time you want to buy, start again at line 1.",
      },
    ],
    questions: [
      {
        prompt: "Which lines could a stranger follow?",
        choices: [
          "Buy 3 shares at most",
          "Get out if it feels wrong",
          "Sell after four weeks",
          "Hold a few days longer if things go well",
        ],
        why: "A number of shares and a date are the same for everyone. “Wrong” and “well” depend on your mood, and moods are least reliable when you're losing money.",
      },
      {
        prompt: "You own the shares. Which change keeps to the rule?",
        choices: [
          "It falls to $94: move $93 down to $90",
          "It rises to $101: move $93 up to $97",
          "It falls to $94: buy 3 more to lower the average",
        ],
        why: "Raising the stop to $97 can only make the planned loss smaller. With 3 more shares you own twice as many, and lose twice as fast if it keeps falling.",
      },
      {
        prompt:
          "Zheng's plan also said to sell at $93. He didn't, the price came back, and he made $50. How should he record this trade?",
        choices: [
          "Lucky, but I didn't keep to the plan",
          "The plan is too tight, no more plans",
          "Good judgment, buy more next time",
        ],
        why: "This time it came back. Next time it may fall all the way to $80. Making money doesn't mean that you did the right thing.",
      },
    ],
    matching: [
      { label: "The price reaches $102", answer: "Sell: target reached" },
      { label: "Overnight it drops and opens at $90", answer: "Sell: wrong, and a bit more is lost" },
      { label: "Four weeks have passed, it's at $98", answer: "Sell: time is up" },
      { label: "Not filled yet, and the ask is $99", answer: "Don't buy: it's above $97" },
    ],
  },
];
