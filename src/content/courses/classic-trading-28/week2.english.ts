/*
 * Supplies the second week of an English trading course as plain data: an ordered list of lessons,
 * with no logic of its own. A lesson tells its story through pages and then tests it with
 * questions, whose explanations work through the answer and often show where a wrong one comes
 * from. The lessons lean on one another, since the same people, shares and price levels return, so
 * a figure changed in one place can contradict a later page. The import is type-only, so it
 * vanishes when compiled and this module loads nothing at run time.
 */
import type { Translated, WrittenLesson } from "../../../domain/course/writtenCourse";

/**
 * Figures are repeated as literals across body, imageAlt, choices and why, so change them
 * together. In the moving-average lesson, day 6 sums to 507; day 7 drops 101 and adds 105, giving
 * 511 / 5 = $102.20, while dropping 99 instead gives 513 / 5, the $102.60 its explanation
 * mentions. Explanations also quote wrong choices by value, so rewording a choice can strand its
 * why. Two questions carry no choices; both ask for a dollar amount. In body text a blank line
 * separates paragraphs, while a single newline separates steps or rules. The readonly array is
 * enforced only at compile time.
 */
export const week2: Translated<readonly WrittenLesson[]> = [
  {
    title: "Heavy volume: what does it tell you?",
    pages: [
      {
        heading: "A day three times as busy",
        body: "North Shore rose from $98 to $102 today. Zheng points at the last bar. “Three times the volume! Everybody's buying!”\n\nEach bar is one day's volume: how many shares changed hands. The five days before averaged 20,000 shares. Today it was 60,000.",
        pageType: "Look at the chart",
        imageAlt:
          "Closing prices and volume of six days. Prices: $96, $97, $97, $98, $98, $102. Volume: 20,000, 18,000, 22,000, 19,000, 21,000 and 60,000 shares.",
      },
      {
        heading: "Volume doesn't say who was in a hurry",
        body: "If buying and selling are equal, why did the price rise? Because buyers kept offering more until someone was willing to sell.\n\nThe bar doesn't say why they did. Perhaps there was news from the company, perhaps a fund had to buy today, perhaps people had heard a rumor.",
      },
      {
        heading: "Compare it with itself",
        body: "Ferry Coffee is a small company. On a normal day 200 of its shares change hands. Today it was 1,000.\n\nWhether that's a lot depends on what's normal for that share. And look at the clock: don't compare the volume at 11 a.m. with a normal full day.",
      },
      {
        heading: "What it's really good for",
        body: "Lan's 3 shares of North Shore vanish among 20,000 a day. Zheng has 20 shares of Ferry, where normally just 5 trade in ten minutes.\n\nSo check the volume before you buy. If you ever need to get out fast, can you?",
      },
      {
        heading: "Now the plan has a say",
        body: "Back to North Shore. Lan bought her 3 shares at $97, and her plan says: sell at $102. It's at $102 now.\n\n“With volume like that?” says Zheng. “It's only getting started!”",
        pageType: "Example",
      },
      {
        heading: "Four days later",
        body: "North Shore closes at $106. Lan looks at it, and it stings a little.\n\nIn her notebook she writes: “Sold as planned, made $15. It went on to $106, which nobody knew when I sold.”",
      },
    ],
    questions: [
      {
        prompt: "Of these 60,000 shares, how many were bought, and how many sold?",
        choices: ["60,000 of each", "More bought than sold", "30,000 of each"],
        why: "Every share that trades is bought by someone and sold by someone, so the two are always equal. If everybody were buying, there'd be nobody to buy from.",
      },
      {
        prompt:
          "True or false: if 60,000 shares change hands and the price hardly moves, buyers found sellers without having to offer more.",
        choices: ["True", "False"],
        why: "A busy day can leave the price where it was, if both sides agree at about the same level. Volume says how much; the price says who gave way.",
      },
      {
        prompt:
          "North Shore: normally 20,000 shares, today 60,000. Ferry Coffee: normally 200, today 1,000. Which one is having the more unusual day?",
        choices: ["Ferry, at five times normal", "North Shore, up by 40,000", "Neither, both are busier"],
        why: "Ferry traded five times its normal volume, North Shore three times. Count the extra shares, and big companies always win, which only shows that they're big.",
      },
      {
        prompt:
          "The screen shows Ferry at $50. Zheng wants to sell 20 shares within ten minutes. What will most likely happen?",
        choices: ["The extra volume lifts the price", "He sells them, for less and less", "He sells all 20 at $50"],
        why: "$50 was the last trade. Once the best offer is filled, the next one is lower. Volume doesn't lift a price, and a seller in a hurry pushes it down.",
      },
      {
        prompt: "What does Lan do now?",
        choices: [
          "Move the target to $110 and wait",
          "Sell her 3 shares, as planned",
          "Keep them and see tomorrow's volume",
        ],
        why: "She's got her price, so she sells and makes $15. Volume can't tell tomorrow's direction, so it's no reason to change the plan.",
      },
    ],
  },
  {
    title: "Why a moving average always runs late",
    pages: [
      {
        heading: "The price fell $4, and the average rose",
        body: "Last fall, six closing prices of North Shore were $98, $101, $100, $104, $103 and $99. On the last day it fell $4.\n\nEvery day Lan takes the average of the latest five. That day, the average rose. Did she make a mistake?",
      },
      {
        heading: "No mistake",
        body: "Day 5: 98 + 101 + 100 + 104 + 103 = 506. Divided by 5, that's $101.20\nDay 6: take out the oldest, 98, and put in the new 99. That's 507, or $101.40\nOne out, one in, every day. Join the results, and you have a 5-day moving average",
      },
      {
        heading: "Three days or five",
        body: "Here are twelve closing prices from that fall. Look at the 3-day line first, then switch to 5 days.\n\nThe last close is $112. The 3-day average is about $110.7, the 5-day average $109.2. The more days, the smoother the line, and the further it falls behind.",
        pageType: "Look at the chart",
      },
      {
        heading: "Waiting for its nod costs money",
        body: "“Only buy once it closes above the 5-day line,” some people say. That fall, North Shore turned at $99 and closed at $105 the next day. Only then was it above the line, and already $6 off the low.\n\nWhat the $6 buys is quiet: the line ignores small wobbles.",
      },
      {
        heading: "A fast line talks a lot",
        body: "That's too slow for Zheng. He uses the 3-day line, buys when the price closes above it, and sells when it closes below. Over the same days the price crossed the 5-day line twice and the 3-day line four times.\n\nEach time he has to act, and each time he pays.",
        pageType: "Example",
      },
    ],
    questions: [
      {
        prompt: "Day 7 closes at $105. What's the new 5-day average?",
        why: "Take out the oldest, 101, and put in 105: that's 511, divided by 5. $102.60 comes from taking out the 99 of the day before.",
      },
      {
        prompt:
          "A share has been climbing slowly for three months and dips a little this week. Which way does its 50-day average go this week?",
        choices: ["Still up", "It goes flat", "Down as well"],
        why: "This week's prices are a little lower, but still higher than those of 50 days ago, which drop out. So the average keeps rising.",
      },
      {
        prompt:
          "Lan means to hold for weeks and switches from 5 days to 20. What does she gain, and what does she give up?",
        choices: [
          "Fewer trades, and earlier in and out",
          "Fewer trades, but later in and out",
          "More trades, but better timed",
        ],
        why: "A longer line is smoother, so the price crosses it less often. It's also slower, so she learns of every turn later. You can't have one without the other.",
      },
    ],
  },
  {
    title: "It broke through. Why did it fall back?",
    pages: [
      {
        heading: "Sixty cents over",
        body: "North Shore has turned down twice between $102 and $104. The day after Lan sold, it touches $104.60 at noon.\n\n“It's broken out!” says Zheng, and buys 3 shares at once. By the close it's back at $103.",
        pageType: "Example",
      },
      {
        heading: "First write down what counts",
        body: "Only a close above $104 counts as a breakout. Buy 3 shares at the next open\nAfter that, a close below $102 means it failed. Sell at the next open\nA close at $112 or higher: sell at the next open, too",
      },
      {
        heading: "The morning of day 4",
        body: "Yesterday's close was $105, and so is today's open. Lan gets cold feet. “Last week it was $98. Isn't this too expensive?”\n\nShe goes over it again: if it fails, she might get $101. That's $4 per share, or $12 for 3 shares, and within her budget.",
      },
      {
        heading: "And back again",
        body: "Lan buys at $105, and that day closes at $106. The next two close at $103 and $101, and the day after opens at just $100.\n\nThe shaded band runs from $102 to $104. The hollow circles show where she bought and sold.",
        pageType: "Look at the chart",
        imageAlt:
          "Eight closing prices: $98, $102, $103, $104, $105, $106, $103, $101. Hollow circles mark buying at $105 and selling at $100. A band shows the resistance zone from $102 to $104.",
      },
      {
        heading: "Why it so often falls back",
        body: "Those waiting for a breakout all buy as soon as it passes $104. After that, someone new has to pay even more. If nobody does, the price drifts back, and the latest buyers rush to sell.\n\nLan lost $5 per share, $15 in all, $3 more than planned. Zheng still has his 3 shares. He never wrote down when to sell.",
      },
    ],
    questions: [
      {
        prompt:
          "From the day Zheng bought, North Shore closes at $103, $104 and $105. By Lan's rules, when does she buy?",
        choices: ["At the open of day 3", "At the open of day 4", "At the open of day 2"],
        why: "Only the third close is above $104, so day 4 is the earliest. The second close was exactly $104, and that isn't above it.",
      },
      {
        prompt: "The rule says: after a close above $104, buy 3 shares at the next open. What does she do?",
        choices: ["Wait for it to come back to $100", "Buy 3 shares now", "Watch for three more days first"],
        why: "The condition is met and the money is within budget. If it comes back to $100, the breakout has failed, and that's exactly when the rule doesn't want the shares.",
      },
      {
        prompt:
          "On the evening of the $103 close, what should she do? The rule: only a close below $102 means it failed.",
        choices: ["Buy 3 more", "Keep the shares", "Sell at the next open"],
        why: "$103 isn't below $102. Selling a day early would have saved a little this time, but nobody could have known that.",
      },
      {
        prompt:
          "This time the highest close was $106. Lan thinks of changing “a close above $104” to “a close above $108.” What would she get?",
        choices: [
          "As many false starts, bigger gains",
          "Fewer false starts, all else the same",
          "Fewer false starts, at a higher price",
        ],
        why: "She'd have stayed out this time, since it only got to $106. But whenever it does keep rising, she pays a few dollars more per share.",
      },
    ],
  },
  {
    title: "Does a broken floor become a ceiling?",
    pages: [
      {
        heading: "When the floor gives way",
        body: "“Once the floor gives way, it's a ceiling,” says Zheng. On the left is North Shore last year. It fell through $94 to $96, came back up, and turned around there, just as he says.\n\nOn the right is the year before. It fell through as well, came back up, and went straight on.",
        pageType: "Look at the chart",
        imageAlt:
          "Two price lines, both falling through a band from $94 to $96. The left one comes back to $95, turns around and falls to $88. The right one comes back, passes through the band and reaches $102.",
      },
      {
        heading: "Why it sometimes works",
        body: "Some people bought at $95 and watched it sink to $90. “If it gets back to $95, I'm out,” they think. “At least I'll be even.”\n\nIf there are enough of them, the price gets stuck there. If there are more new buyers, whatever they sell is simply bought up.",
      },
      {
        heading: "Three screenshots",
        body: "Zheng has three charts on his phone, and all of them prove him right. Lan doesn't pick. She starts two years back, moves toward today, and notes every time a floor gave way: 10 times.\n\nIn 8 of them the price came back up to the old floor. 4 times it turned around, 4 times it passed through. The other 2 never came back.",
        pageType: "Example",
      },
      {
        heading: "The same idea upside down",
        body: "Others say: once the ceiling breaks, it's a floor. In the chart below, tap “Hide the line” and look only at the upper band, 108 to 111.\n\nAt first the price turned down at 109. Later it reached 112, fell back into the band twice, to 108 and to 110, and turned up both times. Here they were right.",
        pageType: "Look at the chart",
      },
      {
        heading: "Find one of each",
        body: "After this lesson, open “Portfolio,” tap a share and look at its daily candles\nFind a place where it turned twice and later broke through\nSee what happened when it came back. Find one that turned around there and one that went straight through\nOnly found one kind? Try another share",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "After both charts, which sentence holds up?",
        choices: [
          "It doesn't, the left one is a coincidence",
          "It does, the right one is an exception",
          "Sometimes it becomes a ceiling",
        ],
        why: "One case for it and one against only allow for “sometimes.” Which of them is the exception takes many more cases to find out.",
      },
      {
        prompt: "True or false: the more people are waiting to get even at $95, the more easily the price passes it.",
        choices: ["True", "False"],
        why: "They sell as soon as it reaches $95. The more of them there are, the more buyers it takes to get past.",
      },
      {
        prompt: "Once the price had come back up, how often did it turn around there?",
        choices: ["3 times out of 3", "4 times out of 8", "4 times out of 10"],
        why: "The 2 that never came back could neither turn nor pass. Zheng's three were picked once the outcome was known, so they don't count.",
      },
    ],
  },
  {
    title: "After a jump overnight, is the plan still any good?",
    pages: [
      {
        heading: "4:00 p.m., the close",
        body: "With a new plan, Lan has bought 3 more shares of North Shore at $97, with a stop order at $93. Today it closed at $96.\n\nShe shuts her laptop. “If I'm wrong, it's $12,” she thinks.",
      },
      {
        heading: "9:40 p.m., an announcement",
        body: "North Shore announces that its main flour supplier has shut down. Next month it can bake only half as much bread.\n\nEverybody can read the news, but the exchange is closed. Those who want to sell have to wait for the morning.",
      },
      {
        heading: "9:30 a.m., the open",
        body: "The first trade is at $88. Between $96 and $88 there wasn't a single trade. That's called a gap.\n\nThe stop order rings, but there's nobody at $93.",
      },
      {
        heading: "The stop failed, the number of shares didn't",
        body: "$27 is more than planned, but she still has over $1,100. Had she bought 10 shares at a time, like Zheng, the night would have cost $90.\n\nSo the stop price alone can't tell you how many shares to hold overnight.",
      },
      {
        heading: "Look through past nights",
        body: "Take the daily candles of the last three months and find the opens that were furthest below the previous close. For North Shore they were 3%, 4%, and 8% that night\nRound up to be safe: 10%. Of $97, that's about $10\nIf you can bear to lose $30 in a night, hold 3 shares\nThe next one may be worse, so even $30 isn't a ceiling",
      },
      {
        heading: "Good news comes at night as well",
        body: "Another night. For the shares that Lan holds, the plan says: sell at $102. Yesterday they closed at $100. Then came good news, and today they open at $106.",
        pageType: "Example",
      },
      {
        heading: "One question before bed",
        body: "Before the close, ask of every share you hold: “If it opens 10% lower tomorrow, could I still sleep tonight?”\n\nIf not, sell until you could, while the doors are still open.",
      },
    ],
    questions: [
      {
        prompt: "Her 3 shares are sold at $88. How much does she lose in all?",
        why: "She paid $97, so she loses $9 per share, $27 in all. $24 starts from yesterday's close of $96.",
      },
      {
        prompt:
          "Ferry Coffee is at $50 with a stop at $48. Its worst night was a fall of 20%. If you can bear to lose $30 in a night, how many shares can you hold?",
        choices: ["6 shares", "15 shares", "3 shares"],
        why: "20% of $50 is $10, and $30 ÷ $10 = 3. Fifteen comes from the stop at $48, but at night nobody is waiting there.",
      },
      {
        prompt: "True or false: if you sell everything before each close, gaps overnight can't hurt you.",
        choices: ["True", "False"],
        why: "Without shares there's nothing to lose overnight. The price is extra costs every day, and no part in the nights when it rises.",
      },
      {
        prompt: "What does she do?",
        choices: ["Move the target to $115", "Sell now, at about $106", "Wait until it's back at $102"],
        why: "She's got her price, with $4 on top. “Sell at $102” means $102 or better, not exactly $102.",
      },
    ],
    chapters: [
      {
        title: "From close to open",
      },
      {
        title: "Plan for a bad night",
      },
      {
        title: "It jumps up, too",
      },
    ],
  },
  {
    title: "RSI is high. Time to sell?",
    pages: [
      {
        heading: "What it measures",
        body: "North Shore's last five days: +$1, −$1, +$3, +$2, −$1. The rises add up to $6, the falls to $2. Rises make up 75% of those $8, so the RSI is 75.\n\nMost software uses 14 days and smooths the figures a little, but the idea is the same.",
      },
      {
        heading: "It can stay at the top",
        body: "Many charts draw a line at 70 and call everything above it “overbought.” Zheng sells as soon as he sees that.\n\nFerry Coffee rose $1 a day for five days, to $55. Its RSI was 100, the highest there is. He sold. For the next five days it rose another $1 a day, to $60, and the RSI was still 100.",
        pageType: "Example",
      },
      {
        heading: "Three witnesses",
        body: "Zheng counts his signals: “The price is high, the average is rising, and the RSI is above 50. All three say up!” In the chart below, SMA is the moving average.\n\nHide them one by one and bring them back. Where does each line get its numbers?",
        pageType: "Look at the chart",
      },
      {
        heading: "Call another witness",
        body: "For a second piece of evidence, look for something that isn't worked out from the share price.\n\nIt may agree with the price, or say the opposite. Either is worth knowing.",
      },
    ],
    questions: [
      {
        prompt:
          "Share A rises $1 on four days and falls $1 on one. Share B rises $0.10 on four days and falls $0.10 on one. Which has the higher RSI?",
        choices: ["Neither, both have 80", "B, it fell by less", "A, it rose by more"],
        why: "Rises make up four fifths of both. RSI only compares rises with falls; it doesn't care how many dollars.",
      },
      {
        prompt: "True or false: if the RSI of five days is 60, the price rose over those five days as a whole.",
        choices: ["True", "False"],
        why: "Rises make up 60% of the movement and falls 40%, so it ended higher. That's all an RSI above 50 says.",
      },
      {
        prompt: "The price is $55 and the RSI is 100. Lan's plan says: sell at $60, and sell at $49. What does she do?",
        choices: ["Buy more while it's strong", "Sell, the RSI is at its top", "Keep them, as planned"],
        why: "It's at neither price. An RSI at its top only says that there was no down day lately. It says nothing about tomorrow.",
      },
      {
        prompt: "How many pieces of evidence does Zheng have?",
        choices: ["Three, they all say up", "One, it's all closing prices", "Two, one for each indicator"],
        why: "The average and the RSI are both worked out from the same closing prices. One witness in three coats is still one witness.",
      },
      {
        prompt: "For North Shore, which of these would be separate evidence?",
        choices: [
          "The RSI over 14 days",
          "How much bread it sold last quarter",
          "A 10-day moving average",
          "What it pays for flour now",
        ],
        why: "Sales and costs come from outside the share price. The other two just use a different number of days of the same closing prices.",
      },
    ],
  },
  {
    title: "It looks like a flag. Will it keep going?",
    pages: [
      {
        heading: "One chart, two stories",
        body: "North Shore has climbed, then wobbled for a week. To Zheng it looks like a flag, so it'll go on rising. To Lan it looks like two mountain tops, so it'll fall.\n\nIt's the same chart. The rest is in their heads.",
        pageType: "Example",
      },
      {
        heading: "Three charts without an ending",
        body: "Here are three common shapes. For each one, first say what you can see, then read the text below it.\n\nWhere the price went afterward isn't drawn.",
        pageType: "Look at the chart",
      },
      {
        heading: "Drawing by phone",
        body: "Tang, the new colleague, is away and can't see the chart. “It looks like a flag,” Lan says on the phone. Tang draws a flagpole.\n\nShe tries again: “Up from $90 to $106, down to $101, up to $104, down to $98, and now $101.” This time he gets it right.",
        pageType: "Example",
      },
      {
        heading: "Guess if you like, but call it a guess",
        body: "Lan can't help guessing. So each time she notes the date, up or down, and the day she'll check.\n\nIn two months she makes 12 guesses, and 7 are right. “You've got an eye for it!” says Zheng.",
      },
      {
        heading: "You can plan without guessing",
        body: "Lan doesn't know which way it'll go. She just writes: after a close above $106, buy 2 shares at the next open; after a close below $98, forget it. Where to sell is written down, too.\n\nToday North Shore closes at $107.",
        pageType: "Example",
      },
      {
        heading: "Tang is back",
        body: "He puts his drawing next to the real chart. They're almost the same.\n\n“If someone else can draw it from what you say,” says Lan, “then you've really seen it.”",
      },
    ],
    questions: [
      {
        prompt: "Look at the first chart. Which sentence says only what can be seen?",
        choices: ["It rose, then moved up and down", "After a rest it'll rise again", "Someone is quietly selling"],
        why: "Everybody would agree on that one. “It'll rise again” is a forecast, and “quietly selling” is a guess at what people are up to.",
      },
      {
        prompt: "Going by her numbers, what do the highs and lows do from $106 on?",
        choices: ["Both stay level", "Both are falling", "Highs fall, lows rise"],
        why: "The highs go from $106 to $104, the lows from $101 to $98. With numbers, nobody needs to argue about what it looks like.",
      },
      {
        prompt: "With 12 coin tosses, you'd guess 7 or more right almost 40% of the time. What does her result show?",
        choices: [
          "Shapes beat tossing a coin",
          "Shapes are useless, so stop noting",
          "It can't tell skill from luck yet",
        ],
        why: "What a coin often manages proves neither that she has an eye for it nor that she hasn't. More guesses will tell.",
      },
      {
        prompt:
          "Suppose North Shore announces tonight that every share becomes two from tomorrow. What about her plan?",
        choices: [
          "Keep its numbers and buy 2 shares",
          "Drop it, the price will fall by half",
          "Halve the prices, double the shares",
        ],
        why: "After the split, $107 is about $53.50, and it's still the same company. Every price is halved, and 2 shares become 4. With the old numbers, she'd seem wrong the moment she bought.",
      },
    ],
  },
];
