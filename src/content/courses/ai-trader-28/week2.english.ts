/*
 * Holds the English text of seven lessons on reading stock information, from a single price candle
 * to tracing an AI's number back to its original. The code is one constant array with no
 * functions, so its content is fixed once the module loads, and the type import is erased at
 * compile time. A lesson runs from a title through short reading pages to four questions whose
 * explanations lean on the figures just read. Two invented companies, Clearbrook and Pinecone,
 * carry their prices and accounts from lesson to lesson, so later lessons assume the earlier ones
 * were read in array order.
 */
import type { Translated, WrittenLesson } from "../../../domain/course/writtenCourse";

/**
 * Figures are repeated as plain text, so changing one means redoing the sums that use it.
 * Clearbrook's $50 million profit over 50 million shares gives $1 a share, and $20 ÷ $1 gives the
 * P/E of 20; issuing another 50 million shares halves earnings to $0.50. The candle's imageAlt
 * repeats its four prices, and the first question subtracts $19.60 from $21.00 to get $1.40.
 * Questions carry no marker for the right choice; only the why text points to it, sometimes to
 * several. In body text, a double newline separates paragraphs and a single one separates
 * list-like lines.
 */
export const week2: Translated<readonly WrittenLesson[]> = [
  {
    title: "Which four prices are hiding in a candle?",
    pages: [
      {
        heading: "The same day, drawn two ways",
        body: "On the left is the path Clearbrook's price took in one day. On the right is the same day as a candle. It keeps only four prices.\n\nThe thick part is the body, from the open at $20.00 to the close at $20.80. The thin lines are the wicks, reaching to the high of $21.00 and the low of $19.60.",
        imageAlt:
          "On the left, a line starts at $20.00, drops to $19.60, climbs to $21.00 and ends at $20.80. On the right is a green candle with a body from $20.00 to $20.80 and wicks from $19.60 to $21.00.",
      },
      {
        heading: "Check the legend before the colors",
        body: "In this app, a close above the open is green and a close below it is red. Many Chinese apps do exactly the opposite: red for up, green for down.\n\nIn a new app, look at the legend first, then the chart.",
      },
      {
        heading: "A green day can still be a down day",
        body: "Yesterday, Clearbrook closed at $21.00. Today it opens at just $20.00 and closes at $20.50.\n\nThe close is above the open, so the candle is green. But compared with yesterday, the stock is down $0.50.",
        pageType: "Example",
      },
      {
        heading: "What it forgets",
        body: "Shoot up and fade, or dip and recover: both can leave the exact same candle. It doesn't remember what came first, and it doesn't write down why.\n\nSo one candle on its own says nothing about tomorrow.",
      },
      {
        heading: "Draw one yourself",
        body: "Grab a pen and draw: open $21.00, high $21.40, low $20.00, close $20.20.\n\nMark the body and both wicks, then go on to the next question.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "On the day in the picture, how far apart are the high and the low?",
        choices: ["$0.80", "$1.40", "$1.00"],
        why: "The wicks run from $19.60 to $21.00, so $1.40. $0.80 is just the distance from open to close.",
      },
      {
        prompt:
          "Yesterday's close was $18.00. Today it opens at $19.00 and closes at $18.50. Which describes today's candle and move?",
        choices: ["Red, down from yesterday", "Green, up from yesterday", "Red, up from yesterday"],
        why: "The close is below the open, so it's red. But $18.50 is above yesterday's $18.00, so the stock still rose.",
      },
      {
        prompt: "True or false: a daily candle shows whether the high or the low came first.",
        choices: ["True", "False"],
        why: "It keeps the four prices but loses their order. To see what came first, you need a chart with shorter periods.",
      },
      {
        prompt: "In the candle you drew, how long is the upper wick?",
        choices: ["$0.40", "$0.20", "$1.40"],
        why: "From the top of the body at $21.00 to the high of $21.40, it's $0.40. $0.20 is the lower one.",
      },
    ],
  },
  {
    title: "Same prices, so why do they look like two stories?",
    pages: [
      {
        heading: "Which one went up more?",
        body: "The chart on the left shoots almost to the top, and the one on the right is nearly flat. Take a guess: which went up more?\n\nNeither. Both show the same five days, from $20.00 to $20.40, a 2% rise. The scale on the left starts at $19.90, the one on the right at $0.",
        imageAlt:
          "Two charts of the same five prices. On the left, the scale goes from $19.90 to $20.50 and the line is steep. On the right, it goes from $0 to $25 and the line is almost flat.",
      },
      {
        heading: "Dollars for your account, percent to compare",
        body: "A $1 rise is 5% for Clearbrook at $20, and 2.5% for Pinecone at $40.\n\nTo see which one moved more, use percent. For your own account, use dollars.",
      },
      {
        heading: "Compared with what?",
        body: "Pinecone is up 8% this year. Sounds good. Over the same time, the market index is up 12%.\n\nHow much of that 8% did Pinecone earn, and how much is just a rising tide? Without something to compare it with, you can't tell.",
        pageType: "Example",
      },
      {
        heading: "A truth that sounds nice",
        body: "The AI writes: “Clearbrook is looking strong, up 25% in three months.” The number is right. But a year ago it was $25, three months ago $16, and today it's $20.\n\nTry another prompt: “List the change over 3 months, 1 year and 3 years with start and end dates, and compare each with the market index.”",
        pageType: "The AI says",
      },
      {
        heading: "Three questions before you read a chart",
        body: "What number does the scale start at?\nWhat are the start and end dates?\nHow did the market do over the same time?",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt:
          "A chart's scale goes from $50 to $51, and the line runs from the very bottom to the very top. How much did it really rise?",
        choices: ["2%", "50%", "100%"],
        why: "$1 divided by $50 is 2%. The line hits the top only because the chart ends at $51.",
      },
      {
        prompt:
          "Ning has 10 shares of Clearbrook at $20 each. They rise 3% today. How much more is she worth on paper?",
        choices: ["$3", "$30", "$6"],
        why: "10 shares are $200, and 3% of that is $6. $30 mistakes a 3% rise for $3 a share.",
      },
      {
        prompt: "Since a year ago, is Clearbrook up or down?",
        choices: ["Down 20%", "Up 25%", "Down 25%"],
        why: "From $25 to $20, it lost $5, which is 20%. Up 25% starts from the $16 of three months ago.",
      },
      {
        prompt: "Which of these make a run of prices look prettier?",
        choices: [
          "Starting at the most recent low",
          "Starting the scale near the lowest price",
          "Adding the market index next to it",
          "Making the chart narrow and tall",
        ],
        why: "None of these three is fake. They just pick the better side. Adding the market index puts the comparison back.",
      },
    ],
  },
  {
    title: "Is business good? Which lines do you read first?",
    pages: [
      {
        heading: "What's left of a cup of coffee",
        body: "Clearbrook sells a cup of coffee for $4. Beans, rent, wages and taxes come to $3.50. That leaves $0.50.\n\nWhat comes in from sales is called revenue. What's left after paying for everything is net profit.",
        pageType: "Example",
      },
      {
        heading: "Now for the whole company",
        body: "Clearbrook had $400 million in revenue last year and $50 million in net profit. For every $4 that came in, it kept $0.50, just like that cup of coffee.\n\nPinecone had $80 million in revenue, but it spent $100 million.",
      },
      {
        heading: "Split up by share",
        body: "Net profit divided by the number of shares is called earnings per share. Clearbrook has 50 million shares and earns $1 on each.\n\nPinecone has 10 million shares and loses $2 on each.",
      },
      {
        heading: "Compare with the same season last year",
        body: "Hot coffee sells well when it's cold. Selling more in winter than in fall doesn't mean business is getting better.\n\nThe fair comparison is last winter.",
      },
      {
        heading: "Where does the profit come from?",
        body: "Selling a building makes net profit look great too, but you can sell it only once. And some companies make money on paper while their customers still haven't paid.\n\nWhen you see a jump in profit, ask two more questions: Will it be there next year? Has the cash come in?",
      },
      {
        heading: "Have the AI quiz you",
        body: "“Make up a simple set of books for a fictional bakery: revenue, expenses and number of shares. Don't work out net profit or earnings per share until I've answered.”\n\nDo the math yourself, then have it check. It makes mistakes too, so keep your notes.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "What was Pinecone's net profit last year?",
        choices: ["A $20 million loss", "A $20 million profit", "An $80 million profit"],
        why: "$80 million minus $100 million is a $20 million loss. $80 million is the revenue, before any expenses.",
      },
      {
        prompt:
          "Clearbrook issues another 50 million shares and sells them to new shareholders. If its net profit stays the same, what are its earnings per share?",
        choices: ["$2.00", "$0.50", "$1.00"],
        why: "The same $50 million is split among twice as many shares, so $0.50 each. The company isn't worse off, but your slice is smaller.",
      },
      {
        prompt:
          "Clearbrook's revenue this winter is $120 million. Last winter it was $125 million, and this fall $100 million. How's business?",
        choices: [
          "Different seasons, so you can't compare",
          "Up 20% from last quarter, so it's improving",
          "Down 4% from last winter, so it's weaker",
        ],
        why: "Winter is always busy, so compare it with last winter: $5 million less, or 4%. The extra 20% is mostly the weather.",
      },
      {
        prompt: "Clearbrook's net profit is up 40%, mostly from selling its headquarters. What does that tell you?",
        choices: ["This will be hard to repeat", "The coffee business grew 40%", "It could grow 40% again next year"],
        why: "It can sell the building only once, and that has nothing to do with coffee. To judge the business, take that money out first.",
      },
    ],
  },
  {
    title: "A low P/E: does that make it cheap?",
    pages: [
      {
        heading: "What does $1 of profit cost?",
        body: "The P/E is the stock price divided by earnings per share. Clearbrook is at $20 and earns $1 a share in a year, so its P/E is 20.\n\nIn other words, you pay $20 for every $1 of yearly profit.",
      },
      {
        heading: "It looks like half off. It isn't",
        body: "Say people are worried that Clearbrook's profit will be cut in half next year. The stock might drop to $10 ahead of time.\n\nWith last year's $1, the P/E is only 10, and it looks like half off. With next year's $0.50, it's still 20.",
        pageType: "Example",
      },
      {
        heading: "It can't measure a company that loses money",
        body: "Pinecone is at $40 and loses $2 a share. If you divide anyway, you get −20. That number doesn't mean anything.\n\nIt isn't “extra cheap.” This ruler just can't measure it.",
      },
      {
        heading: "Two websites, two numbers",
        body: "One website says Clearbrook's P/E is 20, another says 16. The first uses last year's $1. The second uses the $1.25 analysts expect for next year.\n\nWhen you see a P/E, first ask: which year's profit is that?",
      },
      {
        heading: "Compared with whom, and with what?",
        body: "People are often willing to pay more for fast-growing companies. And when a company's profit swings wildly, its P/E swings too.\n\nComparing Clearbrook with another coffee company tells you more than comparing it with a bank. Even then, it's only a clue.",
      },
      {
        heading: "Complete this sentence",
        body: "“Clearbrook's P/E is 20, based on profit from ____, which is higher than ____. The reason might be ____, and I'll check that in ____.”\n\nIf you can't fill in the last blank, the sentence isn't ready to use.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "Clearbrook drops to $15 and still earns $1 a share. What's its P/E?",
        choices: ["15 times", "5 times", "20 times"],
        why: "$15 ÷ $1 = 15. When the price changes, so does the P/E. 20 was before the drop.",
      },
      {
        prompt:
          "A stock is at $12. It earned $2 a share last year and is expected to earn just $0.80 next year. What's its P/E on next year's profit?",
        choices: ["6 times", "15 times", "24 times"],
        why: "$12 ÷ $0.80 = 15. 6 uses last year's profit, but what you're buying is the future.",
      },
      {
        prompt: "The AI says: “Pinecone's P/E is −20, lower than Clearbrook's, so it's cheaper.” What's wrong?",
        choices: [
          "You have to drop the minus sign first",
          "With a loss, the number is meaningless",
          "You should compare the stock prices",
        ],
        why: "Without a profit, there's nothing to pay a multiple of. Dropping the minus sign to get 20 is just as wrong.",
      },
      {
        prompt:
          "True or false: a stock is at $30. It earned $1 a share last year and is expected to earn $1.50 next year. One website says 30, another 20, and both did the math right.",
        choices: ["True", "False"],
        why: "$30 ÷ $1 is 30, and $30 ÷ $1.50 is 20. Before you compare, see which year they're using.",
      },
    ],
  },
  {
    title: "Profit went up, so why did the stock go down?",
    pages: [
      {
        heading: "A confusing earnings report",
        body: "Clearbrook reports earnings of $0.28 a share for the quarter, 12% more than the $0.25 a year ago. The stock drops 8% that day.\n\nThe AI explains: “The market overreacted.” Don't agree just yet.",
      },
      {
        heading: "Expectations were already in the price",
        body: "Before the report, analysts expected $0.31 a share on average. Buyers had already priced that in.\n\nThe result beat last year but missed the estimate by $0.03. That gap is what the stock is adjusting to.",
      },
      {
        heading: "It could be something else, too",
        body: "The company says next quarter will be tougher\nThe stock had already run up a lot before the report\nThe whole market was down that day\nInterest rates rose, and people won't pay as much for profits far in the future",
      },
      {
        heading: "“After” isn't “because”",
        body: "The news loves to say “Shares fall on earnings.” All you know for sure is the order: first the report, then the drop.\n\nIn your journal, just write “down 8% after earnings.” Leave the reason until you've checked.",
      },
      {
        heading: "Ask for a list, not a story",
        body: "“Clearbrook reported earnings and then dropped 8%. List three possible explanations. For each, tell me which document could support it and what would rule it out. Don't draw a conclusion.”\n\nPut in a stock you care about, and try it today.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt:
          "People expected Pinecone to lose $0.50 a share, and it lost $0.35. Nothing else changed. What's the stock more likely to do?",
        choices: [
          "Fall, since it's still losing money",
          "Nothing, since a loss was no surprise",
          "Rise, since it lost less than expected",
        ],
        why: "A $0.50 loss was already in the price, so losing $0.15 less is the news. That makes a rise more likely, not certain.",
      },
      {
        prompt: "Which sentence holds up best?",
        choices: [
          "Earnings were bad, so it fell 8%",
          "After earnings, it fell 8%",
          "An 8% drop shows the company got worse",
        ],
        why: "You can look up what came first; nobody has checked the reason. The other two sell a guess as a fact.",
      },
      {
        prompt:
          "One of the AI's explanations is “The company cut its forecast for next quarter.” What do you do first?",
        choices: [
          "Ask the AI how much further it'll fall",
          "Write it down as the reason for the drop",
          "Look for that forecast in the filing",
        ],
        why: "It's only a clue once you know the forecast exists. Even then, it doesn't prove that's the reason.",
      },
      {
        prompt: "True or false: profit is up 12% from last year, but the stock fell. So the market got it wrong.",
        choices: ["True", "False"],
        why: "Maybe people expected 20% more and had priced that in long ago. Better than last year isn't the same as better than expected.",
      },
    ],
  },
  {
    title: "In a news story, which sentence can you check?",
    pages: [
      {
        heading: "A lively piece of news",
        body: "“Pinecone unveiled a new battery yesterday. The company says it charges twice as fast. The industry is stunned! An analyst expects the stock to double.”\n\nFour sentences, four different kinds of things. Sort them, and it gets a lot quieter.",
      },
      {
        heading: "Four baskets",
        body: "Fact: it has happened, and you can find the original\nClaim: someone says so, and nobody has confirmed it\nForecast: it hasn't happened yet\nHype: no numbers, so it can't be checked",
      },
      {
        heading: "Ten websites, one source",
        body: "Ten websites all report the same number. Trace it back, and they all copied one press release. That's one source, heard ten times.\n\nFind whoever said it first, then see if they have the original.",
      },
      {
        heading: "Three dates",
        body: "Old news often gets passed around again. And even if it was written today, the stock may have moved yesterday.\n\nCheck three dates: when it happened, when the article came out and when the stock started moving.",
      },
      {
        heading: "A very helpful stranger",
        body: "Someone in a group chat recommends a small stock you've never heard of and tells you to hurry. They may have bought it cheap long ago and be waiting to sell it to you.\n\nA screenshot with no source; pressure to decide now; guaranteed profits; a request to keep it secret. If you see even one, stop.",
      },
      {
        heading: "Take apart a real one",
        body: "Find a financial news story from today and put every sentence into one of the four baskets.\n\nCount them: how many ended up under “Fact”?",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt:
          "“The company says it charges twice as fast.” Later, a lab with nothing to gain tests it: 95% faster, and you can download the report. Which basket now?",
        choices: ["Claim: the company says so", "Forecast: we'll find out", "Fact: it's 95% faster"],
        why: "It was tested, and you can find the original, so it's a fact. If you still call it a claim, you checked for nothing.",
      },
      {
        prompt: "Ten websites quote the same press release. How many independent sources is that?",
        choices: ["1", "10", "2"],
        why: "All ten repeat the same press release. No matter how often it's repeated, there's no extra evidence.",
      },
      {
        prompt:
          "Today you read some good news about Pinecone. The stock was already up 15% yesterday. Which thought makes sense?",
        choices: [
          "Buy now, and it'll rise another 15%",
          "The news is probably fake",
          "The price may already include it",
        ],
        why: "Others may have known yesterday. Even if the news is true, you may be too late to profit from it.",
      },
      {
        prompt: "Which of these lines should make you stop?",
        choices: [
          "Inside information, don't tell anyone",
          "The number is on page 3 of the filing",
          "Follow me and double your money, guaranteed",
          "You have to decide before today's close",
        ],
        why: "Pressure, secrecy and guarantees are all there to keep you from checking. A page number invites you to check.",
      },
    ],
    matching: [
      { label: "Fact", answer: "Pinecone unveiled a new battery yesterday" },
      { label: "Claim", answer: "The company says it charges twice as fast" },
      { label: "Forecast", answer: "The stock will double" },
      { label: "Hype", answer: "The industry is stunned" },
    ],
  },
  {
    title: "An AI gives you a number: where do you check it?",
    pages: [
      {
        heading: "A number, and a page to go with it",
        body: "“Clearbrook Coffee had $440 million in revenue last year, up 10%. Source: annual report, page 12.”\n\nLooks like there's nothing left to check. Ning opens the annual report anyway.",
        pageType: "The AI says",
      },
      {
        heading: "Page 12 is a photo",
        body: "It's a picture of a store, without a single number. She searches for “revenue” and finds it on page 45: $400 million last year, $320 million the year before, up 25%.\n\nThe $440 million exists too, on page 8. It's the company's forecast for this year.",
      },
      {
        heading: "Check four things",
        body: "Name: is it revenue or net profit?\nPeriod: which year, which quarter?\nUnit: thousands, millions or billions? Which currency?\nOriginal: is this line really there?",
      },
      {
        heading: "Where to find the originals",
        body: "Company numbers: the regulator's database of filings. For companies listed in the US, EDGAR is currently free to search\nEconomic data: the statistics agency or central bank that publishes it\nStock prices: the exchange or a data provider; check the date, and whether they're delayed",
      },
      {
        heading: "An AI can't vouch for an AI",
        body: "Ask again, and it may repeat the same mistake, or change its answer to please you. Ask another AI, and it may have read the same wrong article.\n\nAn AI can tell you where the original is. Reading it is up to you.",
      },
      {
        heading: "A note for each number you check",
        body: "Number: ____, and what it's for: ____\nPeriod and unit: ____\nPage in the original: ____\nDate I checked it: ____\nIf you can't fill in a blank, write “not verified”",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "What's wrong with the AI's $440 million?",
        choices: [
          "It mistook net profit for revenue",
          "It mistook a forecast for a result",
          "It mistook the year before for last year",
        ],
        why: "$440 million is this year's forecast; last year was actually $400 million. The number is real, but in the wrong year it's false.",
      },
      {
        prompt: "A table says “in thousands of dollars,” and revenue is listed as 400,000. How much is that?",
        choices: ["$400,000", "$400 million", "$40 million"],
        why: "400,000 times $1,000 is $400 million. $400,000 ignores what it says at the top of the table.",
      },
      {
        prompt: "The news says: “Unemployment was 4% last month.” Where's the best place to check?",
        choices: ["The agency that published it", "The most-shared finance account", "Another well-known AI"],
        why: "Go to whoever worked out the number. No matter how often it was shared, they may all have copied the wrong month.",
      },
      {
        prompt:
          "True or false: two AIs both say Clearbrook had $440 million in revenue last year. That number hasn't been verified yet.",
        choices: ["True", "False"],
        why: "They may have read the same wrong article. However well they agree, nobody has opened the original.",
      },
    ],
    chapters: [{ title: "An answer, ready to use" }, { title: "Check four things" }, { title: "Find the original" }],
  },
];
