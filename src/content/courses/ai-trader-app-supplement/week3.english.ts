import type { Translated, WrittenLesson } from "../../../domain/course/writtenCourse";

export const week3: Translated<readonly WrittenLesson[]> = [
  {
    title: "Trends and levels",
    pages: [
      {
        heading: "A line and a zone answer different questions",
        body: "A slanted line sums up how the lows move: is each one higher than the last? A level zone marks where prices have often turned, that is, support and resistance.\n\nOne is about direction and speed, the other about place. People drew them both; the price doesn't know they are there.",
      },
      {
        heading: "The price went through the zone",
        body: "Below are 14 made-up closing prices, a slanted line, a lower zone at 98–101 and an upper zone at 108–111.\n\nFirst show only the line, then only the zones. Watch the price go in and out of the upper zone: it isn't a wall.",
        pageType: "Look at the chart",
      },
      {
        heading: "Two other points, another line",
        body: "The line in the chart connects 96 and 110. Carried on to the 15th position, it points to about 112.8. Connect 99 and 108 instead, and it points to 114.\n\nBoth ways make sense. The difference comes from the points you chose, not from the price.",
      },
      {
        heading: "More room can mean a bigger loss",
        body: "The last two dips in the chart were 4 and 5. Lin buys 10 shares at $114. If he sells at $112, he loses only about $20, but any ordinary small dip will push him out.\n\nIf he moves it to $107, below the upper zone, he has enough room, but now the loss is $70. If $70 is too much to lose, buy fewer shares.",
        pageType: "Example",
      },
      {
        heading: "Fewer lines on the chart",
        body: "Go back to the chart and switch off both kinds of markings. Look at the price alone and write one sentence you are sure of.\n\nSwitch them on again: which of them really told you something more? Erase the ones that didn't help.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "The lows of a price are 96, 99, 103 and 105. What does a line through them sum up?",
        choices: [
          "The next low will be about 107",
          "Each low is higher than the last",
          "The price won't fall to 96 again",
        ],
        why: "The line only sums up lows that exist. Carrying it on gives an assumption; it isn't the next low, let alone a promise.",
      },
      {
        prompt: "On the same chart, lines through different lows point to 112.8 and to 114. What does that show?",
        choices: [
          "Where it points depends on the points you choose",
          "114 is more reliable because it is higher",
          "The next price will be between the two",
        ],
        why: "The price is the same; only the drawing changed. The next price may lie between the two, or anywhere else.",
      },
      {
        prompt:
          "Lin wants to lose no more than $35, and plans to sell $7 below the price he pays. How many shares does he buy at most?",
        choices: ["28 shares", "7 shares", "5 shares"],
        why: "$35 ÷ $7 = 5 shares. First the loss you can bear, then the room, and the number of shares last. If the price jumps, the loss can still be larger.",
      },
    ],
  },
  {
    title: "Why look beyond the chart",
    pages: [
      {
        heading: "The same fall, different stories",
        body: "One morning Windbell Bikes falls from $20 to $17. Perhaps its new bikes were recalled. Perhaps the whole market is falling.\n\nOr perhaps it is just the ex-dividend date: the company pays $3 a share, whoever buys from today on doesn't get it, and the price is lower by that much. The chart shows the same line down, and it means something else entirely.",
      },
      {
        heading: "Four kinds of background, one by one",
        body: "Open the four cards one after another: company, economy, timing and data. Each asks a question that can be answered only by finding a source.\n\nTry them on the fall you just read about: which card rules out a possibility fastest?",
        pageType: "One by one",
      },
      {
        heading: "Compare the times first",
        body: "Windbell Bikes starts falling at 9:40, and the recall is announced at 10:30. However bad the announcement, it can't simply be taken as the reason for a fall at 9:40.\n\nWrite the time of the price move beside the time the news became public, and mind the time zones. Many explanations that sound right don't survive this step.",
      },
      {
        heading: "Maybe it is only the data",
        body: "A chart loses half its height overnight. There is no news, and nobody seems worried. Think of a split first: the older prices may not have been adjusted for it.\n\nCheck currencies, time zones and missing days too. When the data is wrong, careful analysis only makes the mistake more convincing.",
      },
      {
        heading: "Write a card for a big move",
        body: "At what time did the price start to move?\nWhen did the reason I found become public, and what is the source?\nWhat don't I know yet?\nWhat would make me admit that this reason is wrong?",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt:
          "A company pays a dividend of $3 a share. On the ex-dividend date the price goes from $20 to $17. Lin has owned 10 shares for a long time. Taxes aside, how is he doing?",
        choices: ["He has lost $30", "About the same as before", "He has gained $30"],
        why: "His shares are worth $30 less, and he gets $30 in dividends. The chart alone suggests a loss, the dividend alone a gain.",
      },
      {
        prompt:
          "A share jumps at 14:10; good news is published at 15:00. Lin says: “It rose because of this news.” What comes first?",
        choices: [
          "Accept it; the market often knows first",
          "See whether it rises tomorrow too",
          "Note that the times don't match, and look for another reason",
        ],
        why: "The news came 50 minutes late, so it can't simply be the reason. “The market knew first” may be true, but so far it is a guess that nobody has checked.",
      },
      {
        prompt:
          "On a chart the price goes straight from $20 to $10, and there is no news that day. What do you check first?",
        choices: ["Who is selling so much", "Where the next support is", "Whether there was a split"],
        why: "When 1 share is split into 2, the price halves and nobody loses money. Rule out a problem with the data before you look for sellers or support.",
      },
    ],
  },
  {
    title: "Employment and growth figures",
    pages: [
      {
        heading: "How an unemployment rate is worked out",
        body: "A small town has 100 adults: 60 have a job, 5 are looking for one, and 35 have none and aren't looking.\n\nThose with a job and those looking make up the labour force, 65 people. The unemployment rate is 5 ÷ 65, about 7.7%. The labour force as a share of all adults is called the participation rate, here 65%.",
      },
      {
        heading: "Four cards for four figures",
        body: "Open the four cards one after another: jobs, unemployment, participation and real GDP. Each starts with a question and then explains what the figure measures. GDP is the value of the goods and services that a country produces in a given time; “real” means that price rises have been taken out.\n\nThe three reminders below are useful every time: period, version and scope.",
        pageType: "One by one",
      },
      {
        heading: "Counting jobs or counting people",
        body: "Every month there are two surveys on employment in the United States. One asks employers and counts the jobs on their payrolls. The other asks households and counts people who work.\n\nSo one figure can rise while the other falls, and neither is wrong. Before you compare them, see what each one counts.",
      },
      {
        heading: "The market compares figures with expectations",
        body: "People expect 200,000 new jobs, and 180,000 are reported. Jobs are growing, just less than expected. Often last month's figure is revised at the same time.\n\nShares may fall because growth is slower, or rise because people now expect lower interest rates. Good figures don't mean rising prices, and bad ones don't mean falling prices.",
      },
      {
        heading: "Before you read the next report",
        body: "Which month is it about? Is it the first release or a revision?\nDoes it count jobs, people or output?\nWhat number do I expect? Write it down first, then look.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt:
          "In a small town 60 people have a job and 5 are looking for one. Then 3 of those looking give up. What happens to the unemployment rate?",
        choices: ["It falls from 7.7% to about 3.2%", "It stays at 7.7%", "It rises from 7.7% to about 12.3%"],
        why: "Now it is 2 ÷ 62, about 3.2%. Nobody found a job, and still the rate fell. That is why you look at the participation rate as well.",
      },
      {
        prompt:
          "Lin repairs bikes by day and delivers parcels at night, and both jobs are on a payroll. How do the two surveys count him?",
        choices: [
          "Both count 1, as he is one person",
          "Both count 2, as he has two jobs",
          "The employers' survey counts 2, the households' 1",
        ],
        why: "Employers report two jobs, while his household has only one person who works. Compare the two figures directly, and it looks as if one more person had found work.",
      },
      {
        prompt:
          "200,000 new jobs are expected, 180,000 are reported, and last month is revised from 150,000 to 110,000. Which sentence is accurate?",
        choices: [
          "There are 20,000 fewer jobs",
          "Fewer new jobs than expected, and last month was lowered too",
          "The stock market will fall because of this",
        ],
        why: "There are still 180,000 more jobs, only 20,000 fewer than expected. How shares react also depends on what people think about interest rates and profits.",
      },
    ],
  },
  {
    title: "The psychology of trading",
    pages: [
      {
        heading: "How $60 turned into $420",
        body: "Lin has lost $60 and wants it back right away. He doubles his next purchase and loses $120. He doubles again and loses $240.\n\nThat makes $420 in three trades. Of his $1,200, $780 is left. After a night's sleep he probably wouldn't have made the last two.",
      },
      {
        heading: "Four familiar situations",
        body: "Open the four cards one after another: the fear of missing out, the wish to win it back, too much confidence, and regret. After reading a situation, pause, and only then read the question for yourself.\n\nWhich one is most like you? Your choice isn't saved here.",
        pageType: "Ask yourself",
      },
      {
        heading: "Write your rules while you are calm",
        body: "Rules written in a hurry always happen to allow what you want to do. So write them in advance: why you buy, how much you may lose, and when you get out.\n\nAdd a rule for stopping, such as “after losing $60 in a day, no more trades that day”. When the time comes, you only have to follow it.",
      },
      {
        heading: "A bad decision can make money",
        body: "Lin hears a rumour, puts in everything he has, and makes $200. The result is good, the decision poor: do the same again and again, and one day most of the money is gone.\n\nThe other way round, a trade with a written reason and a limited loss can still lose. When you look back, write down two things: how it was decided, and how it turned out.",
      },
      {
        heading: "Write a rule for stopping",
        body: "After losing how much in a day, or how many times in a row, do you stop? Write it down and put it where you can see it.\n\nIf trading keeps you awake, makes you hide things from your family or tempts you to borrow, stop first, and talk to someone you trust or to a professional.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "$1,200 loses $420, and $780 is left. How much must it rise to get back to $1,200?",
        choices: ["35%", "About 42%", "About 54%"],
        why: "$420 ÷ $780 is about 54%. 35% divides by $1,200, but that much money is no longer there.",
      },
      {
        prompt: "A share has risen 12% in an hour. It isn't in Lin's plan. Which step fits his plan best?",
        choices: ["Not buying", "Buying a little, so as not to miss out", "Buying once it is up 20%, to be surer"],
        why: "The plan was made for moments like this. Buying a little still follows the fear of missing out, and waiting for a higher price only means paying more.",
      },
      {
        prompt: "After a loss, which note helps most the next time?",
        choices: [
          "“It was so obvious, I should have known.”",
          "“Before buying, I didn't look up the date of the report.”",
          "“Next time be bolder and don't hesitate.”",
        ],
        why: "It names something that could have been done then and can be changed. “I should have known” is a feeling that comes with the result; at the time, nobody knew.",
      },
    ],
  },
  {
    title: "Market sentiment",
    pages: [
      {
        heading: "You can't see a mood, only its shadow",
        body: "No instrument measures the mood of a market. People use other numbers in its place, which are called proxies.\n\nTake a survey of 100 people: 45 expect a rise, 25 a fall, and 30 can't say. It records what these 100 people answered, not where their money is.",
      },
      {
        heading: "Four shadows",
        body: "Open the four cards one after another: surveys, options trading, implied volatility and market breadth. First read roughly what each one observes, then where its reading ends. Leave the words you don't know; the next two pages explain them.\n\nEach of them leaves something out. Headlines rarely mention what was left out.",
        pageType: "One by one",
      },
      {
        heading: "Buying insurance isn't always fear",
        body: "A put option lets its buyer sell shares at an agreed price, a bit like insurance. When many people buy puts, it may be fear, or just their usual insurance. And someone sells every one of them.\n\nFrom the price of options you can work back to the implied volatility (IV): how much the market expects a share to move. It doesn't say which way.",
      },
      {
        heading: "The index is up, most shares are down",
        body: "An index has 500 shares. Today it gains 1%, yet only 120 rise and 380 fall: a few large companies pulled it up.\n\nThe share of stocks that rise is called market breadth. It tells you who is pushing today, not what happens tomorrow.",
      },
      {
        heading: "Don't count the same shadow twice",
        body: "Find a piece of news about “fear” or “greed” in the market. Which numbers does it use? How many of them come from the same prices?\n\nAnd remember: extreme moods can last a long time. They don't tell you the day they will turn.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "Of those surveyed, 45% expect a rise, 25% a fall, and 30% can't say. Which sentence is right?",
        choices: [
          "A majority expects a rise",
          "Those expecting a rise are the largest group, but less than half",
          "They have 45% of their money in shares",
        ],
        why: "45% is the largest group, but not a majority. And the survey asks for opinions, not where people's money is.",
      },
      {
        prompt: "The IV of an index goes from 15% to 25%. What does this show best?",
        choices: [
          "The market expects it to fall",
          "The market expects it to gain 25% in a year",
          "The market expects it to move more",
        ],
        why: "IV is about the size of moves, not their direction. It often goes up when prices fall, so it is easily misread as a forecast of a fall, but it covers possible big rises as well.",
      },
      {
        prompt: "An index gains 1%, while 380 of its 500 shares fall. Which explanation fits both numbers?",
        choices: ["Most shares rose a little", "A few large companies rose a lot", "One of the two numbers is wrong"],
        why: "Large companies weigh more in an index, so a few big rises can outweigh 380 small falls. Both numbers can be right.",
      },
    ],
  },
  {
    title: "Data from several sources",
    pages: [
      {
        heading: "Three reports, one source",
        body: "Three websites write that orders at Windbell Bikes are up 40%. It reads like three pieces of evidence.\n\nRead on, and all three quote the same press release. There is one source, and the company is happy for you to see that number.",
      },
      {
        heading: "Four sources, each with its own job",
        body: "Open the four cards one after another: prices and volume, company filings, official statistics, and news. First see what each one records, then what needs checking.\n\nWatch the middle reminder, the one about definitions: when the source changes, so does what you have to check.",
        pageType: "One by one",
      },
      {
        heading: "The same orders, up or down?",
        body: "This quarter Windbell Bikes has orders for 140,000 bikes. Last quarter it was 100,000: up 40%. In the same quarter last year it was 160,000: down 12.5%.\n\nBoth percentages are right. Bikes usually sell well in spring, so comparing with the same quarter last year is often fairer. Headlines pick the one that looks good.",
        pageType: "Example",
      },
      {
        heading: "When sources disagree",
        body: "The company reports 140,000 bikes, a news article says 200,000. Look for the article's own source first. It may count expressions of interest as orders, or mean another period.\n\nIf you can't settle it, keep both numbers with their sources and write “unresolved”. The average, 170,000, is a number that nobody ever reported.",
      },
      {
        heading: "Make AI name its sources",
        body: "When you ask an AI to sum up a company, add: “After every number, give the source and the date. If you can't find one, write none.”\n\nThen open every link yourself. Sometimes an AI invents a link. Sometimes the link is real, but the number isn't there.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt:
          "Five accounts share the same article, and the article quotes a company announcement. How many independent sources does Lin have?",
        choices: ["5", "7", "1"],
        why: "Everything goes back to that announcement, so there is only 1. Sharing it more often doesn't add evidence.",
      },
      {
        prompt:
          "This quarter Calm Lake Water supplied 9 million tonnes, last quarter 10 million, and in the same quarter last year 7.5 million. How does it compare with the same quarter last year?",
        choices: ["Up 20%", "Down 10%", "Down about 17%"],
        why: "It is 1.5 million more; divided by last year's 7.5 million, that is 20%. Down 10% is the comparison with last quarter.",
      },
      {
        prompt: "A company reports 320 employees, an article says 450. What is the best next step?",
        choices: [
          "Take the average and note 385",
          "Look up the article's source and date",
          "Use the number that was published later",
        ],
        why: "The two may be about different periods, or the article may include temporary staff. Later isn't always more accurate, and an average has no source at all.",
      },
    ],
  },
  {
    title: "Why shares rise and fall",
    pages: [
      {
        heading: "More profit, lower price",
        body: "Last year Windbell Bikes earned $1.00 a share, this year $1.20. The report comes out, and the price falls from $20 to $18.\n\nPeople had expected $1.30. What is expected is already in the price; what moves it is a surprise.",
      },
      {
        heading: "Four possible paths",
        body: "Open the four cards one after another: expectations, interest rates, liquidity and risk. Each has a possible path, a question for checking it, and a limit. The next page explains what discounting is.\n\nDon't skip the word “possible”: on a single day several of them are often at work.",
        pageType: "One by one",
      },
      {
        heading: "What later money is worth today",
        body: "In a year you will get $105. If money earns a safe 5% a year elsewhere, it is worth $100 today, because $100 turns into exactly $105 in a year.\n\nWorking backwards like this is called discounting. Most of a share's value comes from later profits, so when interest rates change, their value today changes too.",
      },
      {
        heading: "Take out the market's part",
        body: "Today the market as a whole falls 2%, and Windbell Bikes falls 3%. The news says: “New bikes don't sell, shares tumble.”\n\nIf Windbell Bikes usually moves about as much as the market, roughly 2% of the 3% comes from the market, and only about 1% needs a reason of its own. News has a story for every move, and the story isn't always the reason.",
      },
      {
        heading: "Look for what speaks against it",
        body: "Choose a piece of news that explains a price move, and write down its reason. Then write: if this really were the reason, what else should you see?\n\nFor example, similar companies should fall too, and the times should match. Go and check. If you can't find out, write “I don't know”. That is a respectable answer.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt:
          "Last year Pebble Appliances earned $5 a share, this year only $4, and yet its price rises. Which explanation makes sense?",
        choices: [
          "With lower profits, it is easier to grow later",
          "People had expected worse",
          "More shares were bought than sold",
        ],
        why: "If only $3 had been expected, $4 is a good surprise. As many shares are sold as bought, always, so that can't explain a rise.",
      },
      {
        prompt:
          "Again $105 in a year, but now money earns a safe 10% a year elsewhere. What is it worth today, roughly?",
        why: "$105 ÷ 1.10 is about $95. The higher the rate, the less later money is worth today; $116 multiplies instead of dividing.",
      },
      {
        prompt:
          "The market gains 3%, Pebble Appliances 1%; usually they move about the same. The news says it “jumped on its new product”. What is the safer wording?",
        choices: [
          "All of the 1% comes from the new product",
          "It trails the market, so the product had no effect",
          "It trails the market; no effect can be seen",
        ],
        why: "Along with the market it might have gained about 3%, but it gained only 1%. Saying that the product had no effect lacks evidence just as much.",
      },
    ],
  },
];
