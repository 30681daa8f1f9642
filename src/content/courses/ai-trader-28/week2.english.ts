import type { Translated, WrittenLesson } from "../../../domain/course/writtenCourse";

export const week2: Translated<readonly WrittenLesson[]> = [
  {
    title: "The four prices in a candle",
    pages: [
      {
        heading: "One day, drawn twice",
        body: "On the left is the path of Clearbrook's price through one day, on the right the same day as a candle. It keeps only four prices.\n\nThe thick part is the body, from the open at $20.00 to the close at $20.80. The thin lines are wicks, reaching to the high of $21.00 and the low of $19.60.",
        imageAlt:
          "On the left, a line starts at $20.00, falls to $19.60, rises to $21.00 and ends at $20.80. On the right, a green candle: its body runs from $20.00 to $20.80, its wicks from $19.60 to $21.00.",
      },
      {
        heading: "Colours: check the legend first",
        body: "In this app, a close above the open is green, a close below it red. Many Chinese apps do the opposite: red for up, green for down.\n\nIn a new app, look at the legend first, then at the chart.",
      },
      {
        heading: "A green day can still be a fall",
        body: "Yesterday Clearbrook closed at $21.00. Today it opens at only $20.00 and later closes at $20.50.\n\nThe close is above the open, so the candle is green. Yet since yesterday the price has fallen by $0.50.",
        pageType: "Example",
      },
      {
        heading: "What it forgets",
        body: "A rise that fades and a dip that recovers can leave exactly the same candle. It doesn't record what came first, and it gives no reasons.\n\nSo a single candle tells you nothing about tomorrow.",
      },
      {
        heading: "Draw one",
        body: "Take a pen and draw: open $21.00, high $21.40, low $20.00, close $20.20.\n\nMark the body and both wicks, then go on to the next question.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "On the day in the picture, how far apart are the high and the low?",
        choices: ["$0.80", "$1.00", "$1.40"],
        why: "The wicks run from $19.60 to $21.00, which is $1.40. $0.80 is only the distance from open to close.",
      },
      {
        prompt:
          "Yesterday's close was $18.00. Today opens at $19.00 and closes at $18.50. What about today's candle and price?",
        choices: ["Red, but up on yesterday", "Red, and down on yesterday", "Green, and up on yesterday"],
        why: "The close is below the open, so it's red. But $18.50 is above yesterday's $18.00, so the price has risen.",
      },
      {
        prompt: "True or false: a daily candle shows whether the high or the low came first.",
        choices: ["True", "False"],
        why: "The four prices are kept, their order is lost. To see what came first, you need a chart of shorter periods.",
      },
      {
        prompt: "How long is the upper wick of the candle you drew?",
        choices: ["$0.20", "$0.40", "$1.40"],
        why: "From the top of the body at $21.00 to the high at $21.40 it's $0.40. $0.20 is the lower one.",
      },
    ],
  },
  {
    title: "Same prices, two stories",
    pages: [
      {
        heading: "Which one rose more?",
        body: "The left chart shoots almost to the top, the right one is nearly flat. Take a guess: which rose more?\n\nNeither. Both show the same five days: from $20.00 to $20.40, a rise of 2%. The scale on the left starts at $19.90, the one on the right at $0.",
        imageAlt:
          "Two charts of the same five prices. On the left, the scale runs from $19.90 to $20.50 and the line is steep. On the right, it runs from $0 to $25 and the line is almost flat.",
      },
      {
        heading: "Dollars for your account, percentages to compare",
        body: "A rise of $1 is 5% for Clearbrook at $20, and 2.5% for Pinecone at $40.\n\nTo see which moved more, use percentages. For your own account, use dollars.",
      },
      {
        heading: "Compared with what?",
        body: "Pinecone is up 8% this year. That sounds good. Over the same time, the market index is up 12%.\n\nHow much of the 8% is Pinecone's own doing, and how much is a tide that lifted everyone? Without a comparison you can't tell.",
        pageType: "Example",
      },
      {
        heading: "A pleasant truth",
        body: "The AI writes: “Clearbrook looks strong, up 25% in three months.” The figure is right. But a year ago the price was $25, three months ago $16, and today it's $20.\n\nTry another prompt: “List the change over 3 months, 1 year and 3 years, with start and end dates, and compare each with the market index.”",
        pageType: "The AI says",
      },
      {
        heading: "Three questions for every chart",
        body: "Where does the scale start?\nWhich two dates does it run between?\nWhat did the market do over the same time?",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt:
          "A chart's scale runs from $50 to $51, and the line goes from the very bottom to the very top. How big is the rise?",
        choices: ["2%", "50%", "100%"],
        why: "$1 out of $50 is 2%. The line reaches the top only because the chart ends at $51.",
      },
      {
        prompt: "Ning has 10 shares of Clearbrook at $20 each. Today they rise 3%. How much more are they worth?",
        choices: ["$3", "$6", "$30"],
        why: "10 shares are worth $200, and 3% of that is $6. $30 takes a rise of 3% for a rise of $3 a share.",
      },
      {
        prompt: "Counted from a year ago, how has Clearbrook done?",
        choices: ["Up 25%", "Down 25%", "Down 20%"],
        why: "From $25 to $20 it lost $5, which is 20%. Up 25% is counted from the $16 of three months ago.",
      },
      {
        prompt: "What makes a run of prices look better than it was?",
        choices: [
          "Starting at the latest low point",
          "Starting the scale near the lowest price",
          "Drawing the market index beside it",
          "Making the chart narrow and tall",
        ],
        why: "None of these three is a lie; they only show the better side. Adding the market index puts the comparison back.",
      },
    ],
  },
  {
    title: "How is business? Read these lines first",
    pages: [
      {
        heading: "What's left of a cup of coffee",
        body: "Clearbrook sells a cup of coffee for $4. Beans, rent, wages and tax come to $3.50. That leaves $0.50.\n\nWhat comes in from sales is revenue. What is left after all costs is net profit.",
        pageType: "Example",
      },
      {
        heading: "The same for the whole company",
        body: "Last year Clearbrook had $400 million of revenue and $50 million of net profit: out of every $4 it kept $0.50, just like that cup of coffee.\n\nPinecone had $80 million of revenue, but its costs were $100 million.",
      },
      {
        heading: "Shared out among the shares",
        body: "Net profit divided by the number of shares is called earnings per share. Clearbrook has 50 million shares and earns $1 on each.\n\nPinecone has 10 million shares and loses $2 on each.",
      },
      {
        heading: "Compare with the same season",
        body: "Hot coffee sells well when it's cold. Selling more in winter than in autumn doesn't mean that business is better.\n\nThe fair comparison is with last winter.",
      },
      {
        heading: "Where does the profit come from?",
        body: "Selling a building makes net profit look good too, but a building can be sold only once. Other companies show a profit on paper while their customers haven't paid yet.\n\nWhen profit jumps, ask two more questions: will it be there next year? Has the money arrived?",
      },
      {
        heading: "Let the AI test you",
        body: "“Make up simple accounts for an invented bakery: revenue, costs, number of shares. Don't work out net profit or earnings per share; let me answer first.”\n\nWork them out, then let it check. It can get sums wrong too, so keep your notes.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "What was Pinecone's net profit last year?",
        choices: ["A loss of $20 million", "A profit of $20 million", "A profit of $80 million"],
        why: "$80 million minus $100 million is a loss of $20 million. $80 million is revenue, before any costs.",
      },
      {
        prompt:
          "Clearbrook's net profit stays the same, but its shares increase to 100 million. What are its earnings per share?",
        choices: ["$2.00", "$1.00", "$0.50"],
        why: "The same $50 million is shared among twice as many shares: $0.50 each. The company is no worse, but your piece is smaller.",
      },
      {
        prompt:
          "Clearbrook's revenue is $120 million this winter. It was $125 million last winter and $100 million this autumn. How is business?",
        choices: [
          "20% above last quarter: getting better",
          "4% below last winter: getting weaker",
          "Different seasons: nothing to compare",
        ],
        why: "Winter is always busy, so compare with last winter: $5 million less, which is 4%. The extra 20% is mostly the weather.",
      },
      {
        prompt: "Clearbrook's net profit rises 40%, mainly because it sold its head office. What does this tell you?",
        choices: [
          "The coffee business grew by 40%",
          "It can rise 40% again next year",
          "This rise will be hard to repeat",
        ],
        why: "A building can be sold only once, and it has nothing to do with coffee. To judge the business, leave that money out.",
      },
    ],
  },
  {
    title: "A low P/E: is it cheap?",
    pages: [
      {
        heading: "The price of $1 of profit",
        body: "The P/E is the share price divided by earnings per share. Clearbrook costs $20 and earns $1 a share in a year: a P/E of 20.\n\nIn other words, you pay $20 for each $1 of yearly profit.",
      },
      {
        heading: "It looks like half price",
        body: "Suppose many people fear that Clearbrook's profit will halve next year. The price may fall to $10 in advance.\n\nWith last year's $1 the P/E is only 10, as if it were half price. With next year's $0.50 it's still 20.",
        pageType: "Example",
      },
      {
        heading: "No profit, no P/E",
        body: "Pinecone costs $40 and loses $2 a share. If you insist on dividing, you get −20. The number means nothing.\n\nIt doesn't say “very cheap”. This ruler simply can't measure it.",
      },
      {
        heading: "Two websites, two numbers",
        body: "One website says that Clearbrook's P/E is 20, another says 16. The first uses last year's $1, the second the $1.25 that analysts expect for next year.\n\nWhen you see a P/E, ask first: which year's profit is it?",
      },
      {
        heading: "Compare like with like",
        body: "People often pay more for companies that grow fast. And where profit swings wildly, the P/E itself swings.\n\nComparing Clearbrook with another coffee company helps more than comparing it with a bank. Even then, it's only one clue.",
      },
      {
        heading: "Complete the sentence",
        body: "“Clearbrook's P/E is 20, based on the profit of ____, and higher than that of ____. The reason may be ____; I'll look it up in ____.”\n\nIf you can't fill the last gap, the sentence isn't ready for use.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "Clearbrook falls to $15 and still earns $1 a share. What is its P/E?",
        choices: ["5 times", "15 times", "20 times"],
        why: "$15 ÷ $1 = 15. The P/E changes with the price; 20 was before the fall.",
      },
      {
        prompt:
          "A share costs $12. It earned $2 last year and is expected to earn only $0.80 next year. What is the P/E on next year's profit?",
        choices: ["15 times", "6 times", "24 times"],
        why: "$12 ÷ $0.80 = 15. The 6 uses last year's profit, but what you buy is the future.",
      },
      {
        prompt: "The AI says: “Pinecone's P/E is −20, lower than Clearbrook's, so it's cheaper.” What is wrong?",
        choices: [
          "Drop the minus sign first, then compare",
          "Just compare the two share prices",
          "It makes a loss, so the number means nothing",
        ],
        why: "Without profit, there is nothing that you pay a multiple of. Dropping the minus to get 20 is just as wrong.",
      },
      {
        prompt: "True or false: two websites can show different P/Es without either having made a mistake.",
        choices: ["True", "False"],
        why: "One divides by last year's profit, the other by next year's estimate, so the results differ. See what they divide by before you compare.",
      },
    ],
  },
  {
    title: "Profit rose. Why did the price fall?",
    pages: [
      {
        heading: "A puzzling report",
        body: "Clearbrook reports $0.28 of earnings per share for the quarter, 12% more than the $0.25 a year earlier. That day the price falls 8%.\n\nThe AI explains: “The market overreacted.” Don't agree too quickly.",
      },
      {
        heading: "Hopes are already in the price",
        body: "Before the report, analysts expected $0.31 a share on average. Buyers had already paid a price that fitted this estimate.\n\nThe result is better than last year, but $0.03 short of the estimate. What the price adjusts to is this gap.",
      },
      {
        heading: "Other possible reasons",
        body: "The company says that the next quarter will be harder\nThe price had already risen a lot before the report\nThe whole market was falling that day\nInterest rates rose, and people pay less for profits that are years away",
      },
      {
        heading: "“After” is not “because”",
        body: "The news likes to say: “Shares fall because of earnings.” All we know for certain is the order: first the report, then the fall.\n\nIn your notes, write “fell 8% after the report”. Leave the reason until you've checked.",
      },
      {
        heading: "Ask for a list, not a story",
        body: "“Clearbrook fell 8% after its report. List three possible explanations. For each, say which document could support it, and what finding would rule it out. Don't draw a conclusion.”\n\nPut in a share that interests you, and try it today.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt:
          "People expected Pinecone to lose $0.50 a share. It loses $0.35. Nothing else has changed. What is the price more likely to do?",
        choices: [
          "Fall, as it still makes a loss",
          "Rise, as the loss is smaller than expected",
          "Stay, as everyone knew about the loss",
        ],
        why: "A loss of $0.50 was already in the price; losing $0.15 less is the news. It's more likely, not certain.",
      },
      {
        prompt: "Which sentence is safest to write?",
        choices: [
          "After the report, it fell 8%",
          "The report was so bad that it fell 8%",
          "A fall of 8% shows the company got worse",
        ],
        why: "The order of events can be looked up; the reason hasn't been checked. The other two pass off a guess as a fact.",
      },
      {
        prompt:
          "One of the AI's explanations is: “The company lowered its forecast for the next quarter.” What do you do first?",
        choices: [
          "Ask the AI how much further it will fall",
          "Note it down as the reason for the fall",
          "Look for the forecast in the company's filing",
        ],
        why: "Only if the forecast really exists is it a clue. Even then, it doesn't prove that this was the reason.",
      },
      {
        prompt:
          "True or false: you rightly guess that profit will grow and buy before the report. You may still lose money.",
        choices: ["True", "False"],
        why: "Others may have hoped for more, and the price may have risen long before. Being right about the company isn't being right about its price.",
      },
    ],
  },
  {
    title: "Which part of the news can you check?",
    pages: [
      {
        heading: "A noisy piece of news",
        body: "“Pinecone launched a new battery yesterday. The company says it charges twice as fast. The industry is shaken! An analyst expects the share price to double.”\n\nFour sentences, four different things. Once they are sorted, it's much less noisy.",
      },
      {
        heading: "Four baskets",
        body: "Fact: it has happened, and there is an original to look at\nClaim: someone says so, and nobody has confirmed it\nForecast: it hasn't happened yet\nHype: no figures, can't be right or wrong",
      },
      {
        heading: "Ten websites, one source",
        body: "Ten websites report the same figure. Trace it back, and all of them copied one press release. That is one source, heard ten times.\n\nFind whoever said it first, then see whether they have the original.",
      },
      {
        heading: "Three dates",
        body: "Old news is often passed round again. And even if it was written today, the price may have moved yesterday.\n\nCheck three dates: when it happened, when the article appeared, and when the price began to move.",
      },
      {
        heading: "A helpful stranger",
        body: "In a chat group, someone recommends a small, little-known share and urges you to be quick. He may have bought it cheaply long ago, and is waiting to sell it to you.\n\nOnly a screenshot and no source; pressure to decide at once; guaranteed gains; a request to keep it secret. If you meet any of these, stop.",
      },
      {
        heading: "Take a real one apart",
        body: "Find a piece of today's financial news and put each sentence into one of the four baskets.\n\nHow many are in the “fact” basket?",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "“The company says it charges twice as fast.” What do you know for certain now?",
        choices: ["The company said so", "It does charge twice as fast", "The new battery is already on sale"],
        why: "All you know is that the company said it. Whether it's true will be known when someone with nothing to gain has tested it.",
      },
      {
        prompt: "Ten websites quote the same press release. How many independent sources are there?",
        choices: ["10", "2", "1"],
        why: "All ten repeat one press release. However often it's repeated, there is no more evidence.",
      },
      {
        prompt: "Today you read good news about Pinecone. The price rose 15% yesterday. Which thought is the soundest?",
        choices: [
          "If I buy now, it will rise another 15%",
          "The price may already include it",
          "This news is probably false",
        ],
        why: "Others may have known yesterday. Even if the news is true, it may be too late to gain from it.",
      },
      {
        prompt: "Which of these words should make you stop?",
        choices: [
          "You must decide before the market closes today",
          "Inside information, don't tell anyone",
          "Buy with me, guaranteed to double",
          "The figure is on page 3 of the filing",
        ],
        why: "Hurry, secrecy and guarantees all keep you from checking. Naming the page invites you to check.",
      },
    ],
    matching: [
      { label: "Fact", answer: "Pinecone launched a new battery yesterday" },
      { label: "Claim", answer: "The company says it charges twice as fast" },
      { label: "Forecast", answer: "The share price will double" },
      { label: "Hype", answer: "The industry is shaken" },
    ],
  },
  {
    title: "Where to check a figure from an AI",
    pages: [
      {
        heading: "A figure and a page number",
        body: "“Clearbrook Coffee's revenue last year was $440 million, up 10%. Source: annual report, page 12.”\n\nThere seems to be nothing left to check. Ning opens the annual report all the same.",
        pageType: "The AI says",
      },
      {
        heading: "Page 12 is a photo",
        body: "The photo shows a shop and not a single figure. She searches for “revenue” and finds it on page 45: $400 million last year, $320 million the year before, up 25%.\n\nThe $440 million exists too, on page 8: it's the company's forecast for this year.",
      },
      {
        heading: "Check four things",
        body: "Name: is it revenue or net profit?\nPeriod: which year, which quarter?\nUnit: thousands, millions or billions? Which country's money?\nOriginal: is this line really there?",
      },
      {
        heading: "Where the originals are",
        body: "Company figures: the regulator's database of filings. For companies listed in the US, EDGAR is currently free to search\nEconomic figures: the statistics office or central bank that publishes them\nShare prices: the exchange or a data provider; check the date and whether they are delayed",
      },
      {
        heading: "An AI can't vouch for an AI",
        body: "Ask again, and it may repeat the same mistake, or change its answer to please you. Another AI may have read the same wrong article.\n\nYou can ask an AI where the original is. Reading it is up to you.",
      },
      {
        heading: "A note for every figure",
        body: "Figure: ____, and what it stands for: ____\nPeriod and unit: ____\nPage in the original: ____\nDate I checked it: ____\nIf one gap stays empty, write “not verified”",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "What is wrong with the AI's $440 million?",
        choices: [
          "It took net profit for revenue",
          "It took a forecast for something that happened",
          "It took the year before for last year",
        ],
        why: "$440 million is the forecast for this year; last year it was $400 million. The figure is real, but in the wrong year it's false.",
      },
      {
        prompt: "A table says “in thousands of dollars”, and revenue reads 400,000. How much is the revenue?",
        choices: ["$400 thousand", "$40 million", "$400 million"],
        why: "400,000 times $1,000 is $400 million. $400 thousand ignores the line above the table.",
      },
      {
        prompt: "The news says: “Unemployment was 4% last month.” Where is the best place to check?",
        choices: [
          "The statistics office that published it",
          "The finance account shared most often",
          "Another well-known AI",
        ],
        why: "Go to whoever worked out the figure. However often it's shared, everyone may have copied the wrong month.",
      },
      {
        prompt: "True or false: if two different AIs give the same figure, that's as good as checking the original.",
        choices: ["True", "False"],
        why: "Both may have read the same wrong article. They agree, but still nobody has opened the original.",
      },
    ],
    chapters: [{ title: "A ready answer" }, { title: "Check four things" }, { title: "Find the original" }],
  },
];
