import type { Translated, WrittenLesson } from "../../../domain/course/writtenCourse";

export const week2: Translated<readonly WrittenLesson[]> = [
  {
    title: "Types of charts",
    pages: [
      {
        heading: "A day has four prices",
        body: "The first trade gives the opening price, the last one the closing price; in between lie the highest and the lowest. Open, high, low and close are often shortened to OHLC.\n\nTake January 6: open 100, high 103, low 98, close 102. A chart can draw all four, or just one of them.",
      },
      {
        heading: "The same numbers, drawn three ways",
        body: "Below are ten days of made-up data. Start with the line of closes, then switch to OHLC bars and to candlesticks.\n\nFind the second day, January 7. The line only tells you that it closed at 100. The other two also tell you that the price reached 104, and 99.",
        pageType: "Look at the chart",
      },
      {
        heading: "How to read a candlestick",
        body: "The thick part is the body; it runs from the opening to the closing price. The thin lines are the wicks; they reach to the highest and the lowest price. An OHLC bar marks the open with a short stroke on the left and the close with one on the right.\n\nHere green means that the close was above the open, and red that it was below. Some programs do it the other way round, so check the legend first.",
      },
      {
        heading: "What a candlestick won't tell you",
        body: "On January 8 the open was 100, the high 105 and the low 99. Say Lin bought at the open and planned to sell at 105 if the price rose, and at 99 if it fell.\n\nThat day the price reached both. Which came first? A single candlestick doesn't say. So it can't say either whether he made money or lost it.",
        pageType: "Example",
      },
      {
        heading: "Five days fit into one candlestick",
        body: "A weekly candlestick takes the first day's open and the last day's close, and the highest and the lowest price of the five days.\n\nThe first week becomes: open 100, high 107, low 98, close 106. Five days of ups and downs are packed into a single candlestick.",
      },
      {
        heading: "First the question, then the chart",
        body: "To see roughly where a year went, a line of closes is clearest. To see how bumpy a day was, use candlesticks.\n\nGo back to the page with the three charts and count the days that closed below their open. Which chart is quickest to count? (Answer: five days.)",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt:
          "On January 7 the open was 102, the high 104, the low 99 and the close 100. How far below the open did the price go at most?",
        why: "From the open at 102 to the low at 99 is 3. A result of 2 uses the close, and 5 starts from the high.",
      },
      {
        prompt:
          "On January 8 the open was 100, the high 105, the low 99 and the close 104. From where to where does the body of the candlestick run?",
        choices: ["99 to 105", "104 to 105", "100 to 104"],
        why: "The body connects only open and close. 99 to 105 is the whole candlestick, wicks included.",
      },
      {
        prompt:
          "In the second week the daily lows are 103, 103, 105, 105 and 107. What is the low of the weekly candlestick?",
        why: "The weekly candlestick takes the lowest of the five. 104.6 is the average, and 107 is only the last day's low.",
      },
    ],
  },
  {
    title: "Uptrends and downtrends",
    pages: [
      {
        heading: "First find the highs and lows",
        body: "A point higher than its neighbours on both sides is a swing high. A point lower than both is a swing low.\n\nA price goes 20, 23, 21, 25, 22, 27. The highs are 23 and 25, the lows 21 and 22; both are rising. 27 doesn't count yet, because nothing stands to its right.",
      },
      {
        heading: "Three structures, four short names",
        body: "Switch through the rising structure, the falling structure and the range. HH is a higher high, HL a higher low; LH is a lower high, LL a lower low.\n\nThe label furthest to the right was put on too early: nothing stands to its right yet. The range has no labels, because its highs and lows don't keep moving the same way.",
        pageType: "Look at the chart",
      },
      {
        heading: "A broken structure isn't a turn",
        body: "When a rising structure makes a lower low, the sentence “the lows keep rising” is no longer true.\n\nBut the end of the old structure isn't the start of a fall. The price may fall next, or move sideways, or reach a new high.",
      },
      {
        heading: "The answer depends on how far you look",
        body: "Over the past year the highs of Windbell Bikes were $30, $27 and $24, each lower than the one before. Over the past month they were $19, $20 and $21, each higher.\n\nBoth are true. Before you argue with someone, ask how long a chart they are looking at.",
        pageType: "Example",
      },
      {
        heading: "You can lose money following a trend",
        body: "The lows of Pebble Appliances keep rising. Lin buys 5 shares at $105 and writes down: if it falls below the last low at $99, I sell. If he gets $99, he loses $30.\n\nA plan can control his decision. It can't control the price the market gives him.",
      },
      {
        heading: "Draw a line for yourself",
        body: "On paper, draw six points, connect them into a rising structure, and mark the swing highs and lows.\n\nThen draw a seventh point that breaks the structure. Below what level must it be? Write that price beside it: this is the place called “I was wrong”.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "A price goes 27, 24, 26, 22, 25, 21. How do the swing highs and lows change?",
        choices: ["Higher highs, lower lows", "Lower highs and lower lows", "Lower highs, higher lows"],
        why: "The highs go from 26 to 25 and the lows from 24 to 22; both are falling. 27 and 21 stand at the ends and don't count yet.",
      },
      {
        prompt: "In a rising structure, a new low is below the last one. What can you say now?",
        choices: [
          "The old structure no longer holds",
          "A downtrend is confirmed",
          "The price will first return to the last high",
        ],
        why: "A lower low only disproves the old description. For a downtrend the highs would have to fall too, and what comes next nobody knows.",
      },
      {
        prompt:
          "Lin buys 5 shares at $105 and plans to sell below $99. The next day trading starts at $95, and he sells at once. How much does he lose?",
        why: "He loses $10 a share, $50 in all. $30 assumes that he could sell at $99, but the price jumped past it and nothing traded there.",
      },
    ],
  },
  {
    title: "Asking AI to explain a chart",
    pages: [
      {
        heading: "Don't ask whether it will rise",
        body: "A request to an AI is called a prompt. Lin types five closing prices, 100, 102, 101, 104 and 103, and asks: “Will it rise?” The AI will write something fluent, but the answer isn't in those five numbers.\n\nTry another prompt: “Describe only the changes you can see in these five numbers, and say which ones you used.” Every sentence of that answer can be checked.",
      },
      {
        heading: "Three useful angles",
        body: "Describe: only the changes that can be seen\nCompare highs and lows: which of two neighbours is higher\nList the limits: what information is missing, and which conclusions can't be drawn",
      },
      {
        heading: "Split the answer into three lines",
        body: "The chart below shows these five numbers. Go through the three angles and read the answers. They were written in advance, not produced by an AI just now.\n\nEach answer is split into what is observed, how far it may be interpreted, and what is unknown. Ask an AI to do the same, and facts and guesses no longer mix.",
        pageType: "Look at the chart",
      },
      {
        heading: "Check every number",
        body: "An AI writes a wrong number as fluently as a right one. It may say “the highest point is 105” when your data contains no 105 at all.\n\nSo circle every number in the answer. If it comes from your data, compare it. If it was calculated, calculate it again. If it doesn't match, don't use it.",
      },
      {
        heading: "Keep a prompt of your own",
        body: "Copy this and put it in your own words: “These are closing prices and dates. Describe only the changes that can be seen, and say which numbers you used. Then list what information is missing. Don't forecast.”\n\nNever put account numbers, passwords or keys into a prompt.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "All you have is five closing prices: 100, 102, 101, 104 and 103. Which question can they answer?",
        choices: ["Why did the fourth price rise?", "Will the sixth price be higher?", "Which steps went down?"],
        why: "102 to 101 and 104 to 103 went down; you can see it. Reasons and the future aren't in the five numbers, so an AI could only guess.",
      },
      {
        prompt:
          "An AI writes: “From 100 to 103, up 3%, which shows that buyers are strong.” Which part goes beyond the data?",
        choices: ["“From 100 to 103”", "“up 3%”", "“which shows that buyers are strong”"],
        why: "The first two parts can be checked against the numbers. Closing prices don't say who is strong or why they rose; that explanation was added.",
      },
      {
        prompt:
          "The closing prices are still 100, 102, 101, 104 and 103. An AI says three things about them. Which one is wrong?",
        choices: [
          "The largest step up is 3",
          "The third number is the lowest",
          "The last number is 1 below the highest",
        ],
        why: "The third number is 101; the lowest is the first, 100. The other two are right: 101 to 104 is up 3, and 104 to 103 is down 1.",
      },
    ],
  },
  {
    title: "Finding key levels",
    pages: [
      {
        heading: "Where prices often turn",
        body: "Look at twelve closing prices: 96, 99, 103, 101, 96, 98, 102, 103, 99, 95, 97, 102. Twice the price fell back after 103, and twice it rose again, from 96 and from 95.\n\nAn area below, where a price has often risen again, is called support. An area above, where it has often fallen back, is called resistance.",
      },
      {
        heading: "Find them yourself first",
        body: "The chart below shows these twelve numbers. First hide both marked zones, resistance and support, and find the places where the price often turned.\n\nThen show them again and compare: the author chose 102–104 and 94–96. If you chose differently, that isn't wrong.",
        pageType: "Look at the chart",
      },
      {
        heading: "Why it's a zone and not a line",
        body: "Draw support as a line at 96, and the tenth closing price, 95, has “broken” it. Yet afterwards the price returned to 102.\n\nPrices never turn at exactly the same place, so we draw a zone. It mustn't be too wide either: a zone from 90 to 106 holds everything and says nothing.",
      },
      {
        heading: "It isn't a wall",
        body: "That a price rose here twice only tells you that it happened twice. The third time it may rise again, or go straight through. Many people plan to sell at the same place, so a fall through it may even speed up.\n\nSo write down first: at what price do I admit that I was wrong? How much will I have lost by then?",
      },
      {
        heading: "Three lines for every zone",
        body: "From which days' prices does it come?\nWhat will I do if the price goes through it?\nHow much will I have lost by then, at least?",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "Another share goes 50, 55, 51, 54, 50, 55, 52. Which area looks like support?",
        choices: ["50 to 51", "52 to 53", "54 to 55"],
        why: "From 51 and from 50 the price rose again. 54 to 55 is where it often fell back, and that is called resistance.",
      },
      {
        prompt: "The support zone is 94–96, and the latest closing price is 95. Which sentence is the most accurate?",
        choices: [
          "95 is below 96, so support has failed",
          "It is in the zone, and the outcome is open",
          "It reached support, so it is about to rise",
        ],
        why: "95 is still inside the zone, so nothing has failed. That prices rose here before doesn't promise that they will now.",
      },
      {
        prompt:
          "Lin buys 20 shares at $97 and writes down: at $93 I sell. If he gets exactly $93, how much does he lose?",
        why: "$4 a share, $80 for 20 shares; $4 forgets the number of shares. If the price falls in jumps, he may get less than $93 and lose more.",
      },
    ],
  },
  {
    title: "Continuation patterns",
    pages: [
      {
        heading: "A walk, then a rest",
        body: "Windbell Bikes rises from $20 to $26, and then moves a little up and down around $25 for several days. Such a pause is called a consolidation.\n\nIf the rise goes on afterwards, books call it a “continuation pattern”. Note that this label can be put on only when the outcome is known.",
      },
      {
        heading: "Three shapes without an ending",
        body: "Switch through the three shapes: a narrow pause after a rise, a narrow bounce after a fall, and highs and lows that close in on each other. What happened next is left out on purpose.\n\nFor each one, guess which way it will go, then read what can be seen and what the shape can't confirm. How much of your guess does the picture support?",
        pageType: "Look at the chart",
      },
      {
        heading: "Right more often than not, and still losing",
        body: "Lin noted 20 patterns like this. 12 times the price went on, and he made $2 a share; 8 times it turned, and he lost $4 a share.\n\nThe gains add up to $24, the losses to $32. He was right 60% of the time and still lost $0.40 a share on average.",
        pageType: "Example",
      },
      {
        heading: "Books keep the successful charts",
        body: "Books about patterns like examples that were followed by a big rise, because they look good. Patterns fail often too, but few people show those.\n\nFor a fair test, write down your judgement before the outcome is known, and keep every single one, the wrong ones too.",
      },
      {
        heading: "Play the covered-chart game",
        body: "Find an old price chart and cover its right half. Write down what you see, which way you think it will go, and what you would lose if you are wrong.\n\nThen uncover it. Do this ten times, keep all ten, and work out the average result.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt:
          "A price rose to $26 and has been flat around $25 since. Can you be sure today that this is a “continuation pattern”?",
        choices: [
          "Yes, a flat stretch after a rise leads to another rise",
          "No, a flat stretch shows that the rise is over",
          "No, that depends on where it goes next",
        ],
        why: "The name already contains the outcome, and there isn't one yet. Saying that the rise is over makes the same mistake: a conclusion that comes too early.",
      },
      {
        prompt: "Of another 20 times, 14 made $1 a share and 6 lost $3 a share. What is the average result per share?",
        choices: ["A loss of $0.20", "A gain of $0.70", "A loss of $2"],
        why: "Gains of $14 and losses of $18 make a loss of $4; divided by 20 that is $0.20. A gain of $0.70 counts only the winning times.",
      },
      {
        prompt: "Lin wants to know whether a pattern is any use. Which test is the fairest?",
        choices: [
          "Cover the outcome, write down a judgement, then look",
          "Look for the same shape in shares that rose a lot",
          "Ask an expert to pick the most typical charts",
        ],
        why: "Judging before looking keeps the wrong calls too. If you search among winners, or let someone pick typical charts, the failures have been sorted out before you start.",
      },
    ],
  },
  {
    title: "Moving averages",
    pages: [
      {
        heading: "The average of the last three days",
        body: "Three closing prices are 98, 101 and 100, about 99.7 on average. When tomorrow's close arrives, drop the oldest one, 98, and take the average again.\n\nConnect the daily averages, and you have a moving average (SMA). How many prices go into each average is called the window.",
      },
      {
        heading: "Try another window",
        body: "Below are 12 made-up closing prices. Look at the 3-period window first, the last 3 closing prices, then switch to 5.\n\nThe last average changes from 110.7 to 109.2. Not one price has changed, only your choice. Which line is smoother?",
        pageType: "Look at the chart",
      },
      {
        heading: "An average is always a step behind",
        body: "In the chart, the sixth closing price falls from 103 to 99, yet the 5-period average rises from 101.2 to 101.4.\n\nIt isn't wrong. It still carries the past: the price that leaves the window, 98, is lower than the 99 that enters. The longer the window, the slower it follows the price.",
      },
      {
        heading: "Buy when the price crosses the average?",
        body: "Some people buy when the price rises above its average and sell when it falls below. While a price keeps rising, this looks clever.\n\nWhile it swings back and forth, the signal always comes late: you buy, and it falls; you sell, and it rises. Each time you lose a little, plus the spread and the fees.",
      },
      {
        heading: "Two sentences for your average",
        body: "How many periods do I use, and why?\nWhen will it mislead me?",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "The closing prices are 98, 101, 100 and 104. With a window of 3, what is the latest average, roughly?",
        why: "The last three are 101, 100 and 104, about 101.7 on average. 100.8 still includes 98, which has left the window.",
      },
      {
        prompt:
          "Today a price falls from 97 to 94. In the 5-period window, 90 drops out and 94 comes in. What does the average do?",
        choices: ["It rises", "It falls", "It stays the same"],
        why: "94 comes in and is higher than the 90 that drops out, so the average rises. It looks at the whole window, not at today's direction.",
      },
      {
        prompt:
          "A price swings between $100 and $104. Three times Lin buys 10 shares at $104, and each time he sells them at $100. How much does he lose in all?",
        why: "$4 a share, times 10 shares, times 3: $120. $40 counts only one round, but in a swinging market the signals keep coming.",
      },
    ],
  },
  {
    title: "Combining indicators",
    pages: [
      {
        heading: "What the RSI compares",
        body: "The RSI compares recent rises with recent falls and gives a number from 0 to 100. The larger the share of the rises, the larger the number.\n\nSay the average rise is 1.2 and the average fall 0.4. Together that is 1.6, and the rises make up three quarters of it: the RSI is 75.",
      },
      {
        heading: "One set of prices, two indicators",
        body: "Below are 20 made-up closing prices. The last one is 110, SMA (5) is 108.0 and RSI (5) is 65.8.\n\nHide one, then the other, and read the note under the chart each time. What are these indicators calculated from?",
        pageType: "Look at the chart",
      },
      {
        heading: "Two indicators, one witness",
        body: "The price is above its SMA, and the RSI is above 50. It sounds like two witnesses who both say “up”.\n\nBut both numbers come from the same closing prices. After a rise, both go up. It is as if one person said the same sentence in two languages.",
      },
      {
        heading: "70 is not a sell button",
        body: "People often call an RSI above 70 overbought and one below 30 oversold. These are only marks on a scale: in a strong rise the RSI can stay above 70 for a long time.\n\nIn the chart it is above 70 three times, and each time the next close is a little lower. Yet the last close, 110, is higher than all three.",
      },
      {
        heading: "Where does the evidence come from?",
        body: "List the indicators you look at, and beside each one write what it is calculated from: closing prices, volume, company reports or a survey?\n\nMerge the lines that share a source. The lines that are left are the evidence you really have.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "The recent average rise is 0.8, and the average fall is 0.8 too. What is the RSI?",
        why: "Together that is 1.6, and the rises make up half of it: the RSI is 50. It compares proportions; a rise of 0.8 doesn't mean 80.",
      },
      {
        prompt:
          "The price is above its SMA, and the RSI is above 50. How many independent pieces of evidence does Lin have?",
        choices: ["One", "Two", "Three, counting the price"],
        why: "Price, SMA and RSI all use the same closing prices, so there is one. Different formulas don't make different evidence.",
      },
      {
        prompt:
          "In the chart the RSI is above 70 three times, and each time the next close is lower. Does it follow that you should sell above 70?",
        choices: ["Yes, it was right all three times", "No, three times are too few", "No, you should buy instead"],
        why: "Being right three times in a row may be pure chance, and these prices are invented. Buying instead would only be another rule that nobody has tested.",
      },
    ],
  },
];
