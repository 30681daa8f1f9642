import type { Translated, WrittenLesson } from "../../../domain/course/writtenCourse";

export const week2: Translated<readonly WrittenLesson[]> = [
  {
    title: "Types of charts",
    pages: [
      {
        heading: "What a chart leaves out",
        body: "A day has four prices: open, high, low and close, or OHLC for short. On January 7, they were 102, 104, 99 and 100.\n\nA line through the closes is the easiest to read, but it drops the other three. Candlesticks show all four, and look messy. So practice just one thing today: ask your question first, then pick the chart.",
      },
      {
        heading: "The same numbers, drawn three ways",
        body: "Below are ten made-up days. Take a guess: which drawing is the fastest for counting the days that closed below their open?\n\nNow try all three: the line of closes, the OHLC bars and the candlesticks. The line can't answer the question at all. With candlesticks, you can count them at a glance: five days.",
        pageType: "Look at the chart",
      },
      {
        heading: "How to read a candlestick",
        body: "The thick part is the body. It goes from the open to the close. The thin lines are the wicks, and they reach up to the high and down to the low. An OHLC bar has a short tick on the left for the open, and one on the right for the close.\n\nHere, green means it closed above the open, and red means below. Some programs do the opposite, so check the legend first.",
      },
      {
        heading: "What a candlestick won't tell you",
        body: "On January 8, the open was 100, the high 105 and the low 99. Say Lin bought at the open, planning to sell if it hit 105, and also if it fell to 99.\n\nThat day, it reached both. Which came first? One candlestick can't tell you. So it can't tell you whether he made or lost money, either.",
        pageType: "Example",
      },
      {
        heading: "Squeeze five days into one, and what's lost?",
        body: "A weekly candlestick takes the first day's open, the last day's close, and the highest and lowest prices of all five days.\n\nHere's the first week: open 100, high 107, low 98, close 106. The chart got shorter, but you can't see which day was the wildest anymore. You can see far or you can see detail; you have to choose.",
      },
      {
        heading: "Question first, chart second",
        body: "Write down two things you'd like to know about a stock, such as “Where did it go this year?” or “How wild was earnings day?”\n\nThen pick a drawing for each: a line of closes, daily candlesticks or weekly ones? Add one sentence about what it hides from you.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt:
          "On January 7, the open was 102, the high 104, the low 99 and the close 100. How far below the open did the price get?",
        why: "From the open at 102 to the low at 99, that's 3. You get 2 by using the close, and 5 by starting at the high.",
      },
      {
        prompt:
          "On January 8, the open was 100, the high 105, the low 99 and the close 104. Where does the candlestick's body start and end?",
        choices: ["99 to 105", "104 to 105", "100 to 104"],
        why: "The body only connects the open and the close. 99 to 105 is the whole candlestick, wicks included.",
      },
      {
        prompt:
          "In the second week, the five daily lows are 103, 103, 105, 105 and 107. What's the low of the weekly candlestick?",
        why: "It's the lowest of the five. 104.6 is their average, and 107 is just the last day's low.",
      },
    ],
  },
  {
    title: "Uptrends and downtrends",
    pages: [
      {
        heading: "Find the highs and lows first",
        body: "A point that's higher than both its neighbors is a swing high. One that's lower than both is a swing low.\n\nA price goes 20, 23, 21, 25, 22, 27. The highs are 23 and 25, the lows are 21 and 22, and both are rising. 27 doesn't count yet, because there's nothing to its right.",
      },
      {
        heading: "Three structures, four abbreviations",
        body: "Take a guess: which of the three can't be labeled at all, the rising structure, the falling one or the range? Now switch through them. HH is a higher high and HL a higher low; LH is a lower high and LL a lower low.\n\nThe label on the far right is too early: there's no point to the right of it yet. The range has no labels because its highs and lows don't keep going the same way.",
        pageType: "Look at the chart",
      },
      {
        heading: "A broken structure isn't a U-turn",
        body: "When an uptrend makes a lower low, you can't say “the lows keep rising” anymore.\n\nBut the end of the old structure isn't the start of a downtrend. The price might fall, go sideways or still reach a new high.",
      },
      {
        heading: "Zoom in or out, and the answer changes",
        body: "Over the past year, the highs of Windbell Bikes were $30, $27 and $24, each lower than the last. Over the past month, they were $19, $20 and $21, each higher than the last.\n\nBoth are true. Before you argue with someone about a trend, ask how much of the chart they're looking at.",
        pageType: "Example",
      },
      {
        heading: "You can lose money with the trend, too",
        body: "The lows of Pebble Appliances keep rising. Lin buys 5 shares at $105 and writes: “If it drops below the last low, $99, I sell.” If he gets $99, he loses $30.\n\nA plan controls what he does. It doesn't control the price the market gives him.",
      },
      {
        heading: "Draw your own line",
        body: "Put six dots on a piece of paper, connect them into an uptrend, and mark the swing highs and lows.\n\nNow add a seventh dot that breaks it. How low does it have to be? Write that price next to it: that's your “I was wrong” point.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "A price goes 27, 24, 26, 22, 25, 21. What are the swing highs and lows doing?",
        choices: ["Highs rising, lows falling", "Both are falling", "Highs falling, lows rising"],
        why: "The highs go from 26 to 25, and the lows from 24 to 22, so both are falling. 27 and 21 are at the ends and don't count yet.",
      },
      {
        prompt: "In an uptrend, the new low is below the last one. What can you say?",
        choices: [
          "A downtrend is confirmed",
          "The price will return to its last high first",
          "The old structure no longer holds",
        ],
        why: "A lower low only disproves the old description. For a downtrend, the highs have to be falling too, and nobody knows what comes next.",
      },
      {
        prompt:
          "Lin buys 5 shares at $105, planning to sell below $99. The next day, it opens at $95, and he sells right away. How much does he lose?",
        why: "That's $10 a share, or $50 for 5. $30 assumes he could sell at $99, but the price jumped right over it, and nothing traded there.",
      },
    ],
  },
  {
    title: "Asking AI to explain a chart",
    pages: [
      {
        heading: "Don't ask it whether the price will rise",
        body: "What you send to an AI is called a prompt. Lin types in five closing prices, 100, 102, 101, 104 and 103, and asks: “Will it go up?” The AI writes something that sounds great, but the answer isn't in those five numbers.\n\nTry this prompt instead: “Describe only the changes you can see in these five numbers, and say which ones you used.” Now you can check every sentence.",
      },
      {
        heading: "Three useful angles",
        body: "Describe the path: only what you can see\nCompare highs and lows: which of two neighbors is higher?\nList the limits: what's missing, and what can't you conclude?",
      },
      {
        heading: "Sort the answer into three lines",
        body: "Here are five closing prices: 100, 102, 101, 104 and 103. First write down two changes you can see yourself. Then open the three angles and compare. They were written in advance; there's no AI answering live.\n\nEach answer has three parts: what was observed, the limits of the explanation, and what's unknown. Ask AI to write that way too, and you won't mistake its guesses for facts.",
        pageType: "Look at the chart",
      },
      {
        heading: "Check every number",
        body: "AI writes wrong numbers just as smoothly as right ones. It might say “The high was 105” when there's no 105 anywhere in what you gave it.\n\nSo circle every number in the answer. If it's in your data, compare them. If it was calculated, do the math yourself. If it doesn't match, don't use it.",
      },
      {
        heading: "Save a prompt of your own",
        body: "Copy this and put it in your own words: “Here are closing prices with dates. Describe only the changes you can see, and say which numbers you used. Then list what's missing. Don't make predictions.”\n\nNever put account numbers, passwords or keys in a prompt.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "All you have is five closing prices: 100, 102, 101, 104 and 103. Which question can they answer?",
        choices: ["Why did the fourth price rise?", "Which steps went down?", "Will the sixth price be higher?"],
        why: "You can see it fall from 102 to 101 and from 104 to 103. The reasons and the future aren't in those five numbers, so AI could only guess.",
      },
      {
        prompt:
          "AI writes: “From 100 to 103, it rose 3%, which shows that buyers are strong.” Which part goes beyond the data?",
        choices: ["“From 100 to 103”", "“which shows that buyers are strong”", "“it rose 3%”"],
        why: "You can check the first two with the numbers. Closing prices don't say who's strong or why something rose; that's an explanation added on top.",
      },
      {
        prompt: "The closing prices are still 100, 102, 101, 104 and 103. AI says three things. Which one is wrong?",
        choices: ["The biggest step up is 3", "The last number is 1 below the high", "The third number is the lowest"],
        why: "The third number is 101, but the lowest is the first one, 100. The other two are right: 101 to 104 is up 3, and 104 to 103 is down 1.",
      },
    ],
  },
  {
    title: "Finding key levels",
    pages: [
      {
        heading: "Where prices keep turning around",
        body: "Look at twelve closing prices: 96, 99, 103, 101, 96, 98, 102, 103, 99, 95, 97, 102. Twice the price reached 103 and fell back, and twice it bounced, at 96 and 95.\n\nAn area below where it often bounces is called support. An area above where it often falls back is called resistance.",
      },
      {
        heading: "Look for yourself before you look at the answer",
        body: "Here are the twelve closing prices. Hide both zones first, and find where the price keeps turning around.\n\nThen show them again and compare: the author picked 102–104 for resistance and 94–96 for support. If you drew them somewhere else, that isn't wrong.",
        pageType: "Look at the chart",
      },
      {
        heading: "Why it's an area, not a line",
        body: "The price bounced at 96, so someone drew support as a line there. The next time, it fell to 95. That's a “break,” and then it went right back up to 102.\n\nPrices don't always turn at the same spot, so draw an area. But don't make it too wide: from 90 to 106, everything fits, and that tells you nothing.",
      },
      {
        heading: "It isn't a wall",
        body: "If a price bounced here twice, all you know is that it happened twice. The third time, it might bounce, or go straight through. And because many people plan to sell at the same spot, it may fall even faster once it breaks.\n\nSo write it down first: at what price will I admit I was wrong? How much will I have lost by then?",
      },
      {
        heading: "Three lines about a level",
        body: "Which days' prices is it based on?\nIf the price goes through it, what will I do?\nWhat's the least I'd have lost by then?",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "Another stock goes 50, 55, 51, 54, 50, 55, 52. Which area looks like support?",
        choices: ["52 to 53", "50 to 51", "54 to 55"],
        why: "It bounced at 51 and again at 50. 54 to 55 is where it kept falling back, and that's called resistance.",
      },
      {
        prompt: "Someone marked 94–96 as support, and the latest close is 95. Which statement is the most accurate?",
        choices: [
          "It's below 96, so support has failed",
          "It's at support, so it's about to rise",
          "It's in the zone, and nobody knows how this ends",
        ],
        why: "95 is still inside the zone, so nothing has failed. But earlier bounces don't promise another one.",
      },
      {
        prompt:
          "Lin buys 20 shares at $97 and writes: “If it falls to $93, I sell.” If he gets exactly $93, how much does he lose?",
        why: "That's $4 a share, or $80 for 20 shares; $4 forgets to multiply. If the price jumps down, he may even get less than $93 and lose more.",
      },
    ],
  },
  {
    title: "Continuation patterns",
    pages: [
      {
        heading: "Run a while, rest a while",
        body: "Windbell Bikes goes from $20 to $26, then hovers around $25 for days. A pause like that is called consolidation.\n\nIf it goes on rising afterward, books call it a “continuation pattern.” Notice that the name only fits once you know how it ended.",
      },
      {
        heading: "Three shapes, no endings",
        body: "Switch between a pause after a rise, a bounce after a fall, and highs and lows that close in on each other. The pictures leave out what happened next on purpose.\n\nFor each one, guess which way it went. Then read what you can see in it and what it can't confirm. How much of your guess was actually in the picture?",
        pageType: "Look at the chart",
      },
      {
        heading: "Right most of the time, and still losing",
        body: "Lin writes down 20 patterns like this. 12 times, the price keeps going, and he makes $2 a share. 8 times, it turns around, and he loses $4 a share.\n\nThat's $24 made and $32 lost. He was right 60% of the time, and still lost an average of $0.40 a share each time.",
        pageType: "Example",
      },
      {
        heading: "Books keep the charts that worked",
        body: "Books about patterns love examples that shot up afterward, because they look good. Plenty failed, too; they just don't get shown.\n\nTo test it fairly, write down your call before you know how it ends, and keep every one of them, including the misses.",
      },
      {
        heading: "Play the cover-up game",
        body: "Find an old price chart and cover the right half. Write down what you see, which way you think it goes, and how much you'd lose if you're wrong.\n\nThen uncover it. Do that ten times, keep all ten, and work out your average result.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt:
          "A price rises to $26, then goes sideways around $25. Can you be sure today that it's a “continuation pattern”?",
        choices: [
          "Yes, a price that rests after a rise keeps rising",
          "No, going sideways means the rise is over",
          "No, it depends on where it goes next",
        ],
        why: "The name already includes the ending, and that hasn't happened yet. Saying the rise is over has the same problem: it's too early to tell.",
      },
      {
        prompt: "Out of another 20, 14 make $1 a share and 6 lose $3 a share. What's the average per share each time?",
        choices: ["A gain of $0.70", "A loss of $0.20", "A loss of $2"],
        why: "$14 made and $18 lost is $4 down, and over 20 times that's $0.20. A gain of $0.70 only counts the ones that worked.",
      },
      {
        prompt: "Lin wants to know whether a pattern is any good. What's the fairest test?",
        choices: [
          "Look for the shape in stocks that soared",
          "Have an expert pick the clearest examples",
          "Write a call with the ending covered, then look",
        ],
        why: "If you make the call first, the misses stay in. With stocks that soared or with hand-picked examples, the failures are already gone.",
      },
    ],
  },
  {
    title: "Moving averages",
    pages: [
      {
        heading: "The average of the last three days",
        body: "Three closing prices are 98, 101 and 100. Their average is about 99.7. Tomorrow, when there's a new close, drop the oldest one, 98, and take the average again.\n\nConnect each day's average, and you have a simple moving average (SMA). The number of prices you average at a time is called the window.",
      },
      {
        heading: "Try another window",
        body: "Below are 12 made-up closing prices. Take a guess: if you change the window from 3 to 5, will the line hug the prices more closely or get smoother?\n\nNow switch. The last average goes from 110.7 to 109.2. Not a single price changed. Your choice did.",
        pageType: "Look at the chart",
      },
      {
        heading: "The average is always a step behind",
        body: "One day, the close drops from 103 to 99, and yet the 5-day average rises from 101.2 to 101.4.\n\nThat isn't a mistake. It still remembers older prices: a lower one, 98, left the window, and 99 came in. The longer the window, the slower it catches up.",
      },
      {
        heading: "Buy when the price crosses the average?",
        body: "Some people buy when the price goes above its average, and sell when it drops below. While prices keep climbing, that looks brilliant.\n\nWhen they go back and forth, the signal always comes late: you buy, and it falls; you sell, and it rises. You lose a little each time, plus the spread and the fees.",
      },
      {
        heading: "Two sentences about your average",
        body: "How many days do I use, and why?\nWhen will it fool me?",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "The closes are 98, 101, 100 and 104. With a window of 3, about what is the latest average?",
        why: "The last three are 101, 100 and 104, which average about 101.7. You get 100.8 if you include 98, which has already left the window.",
      },
      {
        prompt:
          "Today the price fell from 97 to 94. In a 5-day window, 90 drops out and 94 comes in. What does the average do?",
        choices: ["It rises", "It falls", "It stays the same"],
        why: "94 is higher than the 90 it replaces, so the average goes up. It looks at the whole window, not at today's direction.",
      },
      {
        prompt:
          "A price bounces between $100 and $104. Three times, Lin buys 10 shares at $104 and sells them at $100. How much does he lose in all?",
        why: "$4 a share, times 10 shares, times 3, is $120. $40 is just one round, but in a choppy market the signal keeps coming back.",
      },
    ],
  },
  {
    title: "Combining indicators",
    pages: [
      {
        heading: "What the RSI compares",
        body: "The RSI compares recent gains with recent losses and turns them into a number from 0 to 100. The more of it is gains, the higher the number.\n\nSay the average gain is 1.2 and the average loss is 0.4. Together that's 1.6, and three quarters of it is gains, so the RSI is 75.",
      },
      {
        heading: "One set of prices, two indicators",
        body: "Below are 20 made-up closing prices. The last one is 110, the SMA (5) is 108.0, and the RSI (5) is 65.8.\n\nTake a guess: how many different sets of data do these two use? Now turn them off one at a time, and read the note under the chart.",
        pageType: "Look at the chart",
      },
      {
        heading: "Two indicators, one witness",
        body: "The price is above its SMA, and the RSI is above 50. It sounds like two witnesses both saying “up.”\n\nBut both come from the same closing prices. When a price has just risen, they both get bigger. It's like one person telling you the same thing in two languages.",
      },
      {
        heading: "70 isn't a sell button",
        body: "People often call an RSI above 70 overbought, and below 30 oversold. Those are just customary marks: in a strong rise, the RSI can stay above 70 for a long time.\n\nIn 20 made-up closes, the RSI went above 70 three times, and each time the next close was a bit lower. But the last price was higher than all three.",
      },
      {
        heading: "Find out where your evidence comes from",
        body: "List the indicators you usually look at. Next to each, write what it's made from: closing prices, volume, earnings reports or surveys?\n\nIf two have the same source, merge them into one line. The lines you're left with are the evidence you really have.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "Lately, the average gain is 0.8, and so is the average loss. What's the RSI?",
        why: "Together that's 1.6, and half of it is gains, so the RSI is 50. It compares gains with losses; a gain of 0.8 doesn't make it 80.",
      },
      {
        prompt:
          "The price is above its SMA, and the RSI is above 50. How many independent pieces of evidence does Lin have?",
        choices: ["Two", "One", "Three, counting the price"],
        why: "The price, the SMA and the RSI all use the same closes, so it's just one. A different formula isn't different evidence.",
      },
      {
        prompt:
          "In those 20 prices, the RSI went above 70 three times, and the next close was lower each time. Does that mean “sell above 70”?",
        choices: ["No, three times is too few", "Yes, it was right all three times", "No, you should buy instead"],
        why: "Three in a row can easily be luck, and these prices were made up anyway. Buying instead is just another rule nobody has tested.",
      },
    ],
  },
];
