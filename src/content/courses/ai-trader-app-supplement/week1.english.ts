import type { Translated, WrittenLesson } from "../../../domain/course/writtenCourse";

export const week1: Translated<readonly WrittenLesson[]> = [
  {
    title: "What is a market?",
    pages: [
      {
        heading: "For every purchase, someone sells",
        body: "Lin wants to buy shares of Windbell Bikes (a made-up company). He offers $20. Only if another owner is willing to sell at $20 does a trade happen.\n\nA market is where buyers and sellers meet and agree on a price. The person on the other side may have thought as hard as you did, and come to the opposite view.",
      },
      {
        heading: "Why the screen shows two prices",
        body: "Bid $19.98: the most anyone will pay right now. Ask $20.02: the least anyone will take right now.\n\nTo buy at once, you pay about the ask. To sell at once, you get about the bid. The $0.04 in between is the bid-ask spread. Going in and out costs you that much.",
      },
      {
        heading: "The spread can widen suddenly",
        body: "Liquidity is how easily you can trade near the quoted price. With many buyers and sellers the spread is usually small. With few of them, or right after news, it can widen suddenly.\n\nA rarely traded share may have a bid of $19.50 and an ask of $20.50. The quotes don't move at all, you buy and sell again, and each share has already cost you $1.",
      },
      {
        heading: "The market closes, the news doesn't",
        body: "Stock markets close at times. Companies still have accidents, and news still comes out.\n\nWhen trading starts again, the first trade may be far from the last closing price. This is called a gap: nothing trades at the prices in between. You may want to sell there, but nobody is buying.",
      },
      {
        heading: "The latest price is only the last trade",
        body: "The biggest number on the screen is the price of the last trade. Yours may end up somewhere else. The difference between the price you expect and the price you get is called slippage.\n\nSo look at the bid and the ask first, and ask yourself: if the price turns out a little worse, do you still want this trade?",
      },
      {
        heading: "You have been a market before",
        body: "Think of something old that you once sold. Write down three numbers: what you asked, what the buyer offered, and the final price. They are the ask, the bid and the trade price.\n\nNow imagine that only one person had shown interest. How much would you have come down? That is liquidity.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "Lin buys 10 shares at $20 each. Which sentence about this trade is right?",
        choices: [
          "Windbell Bikes received $200",
          "Someone sold 10 shares at the same price",
          "The market guarantees that a share is worth at least $20",
        ],
        why: "Every purchase meets a sale of the same size. The $200 went to whoever sold the shares; a company gets money only when it issues new ones.",
      },
      {
        prompt:
          "The bid is $19.80, the ask $20.20. You buy 100 shares and sell them at once; the quotes haven't moved. Fees aside, what is the result?",
        choices: ["Neither gain nor loss", "A loss of $20", "A loss of $40"],
        why: "You pay $2,020 and get $1,980 back, $40 less. A loss of $20 counts only half of the spread.",
      },
      {
        prompt:
          "Windbell Bikes closes at $20 on Friday. At the weekend its factory catches fire. What should Lin be ready for when trading starts on Monday?",
        choices: [
          "The price will start at $20 and fall slowly",
          "The very first trade may be far below $20",
          "For the first few minutes he can still sell at $20",
        ],
        why: "Monday's price is set by Monday's buyers and sellers and can jump straight down. It doesn't have to pass through every step, so there may be no time to sell.",
      },
    ],
  },
  {
    title: "Supply and demand",
    pages: [
      {
        heading: "Nobody orders a price to rise",
        body: "At $20, people want to buy 300 shares of Windbell Bikes, but only 100 are for sale. After those 100 are gone, the other buyers must either wait or offer more.\n\nSo the next trade happens at $20.10. The price moved only because someone didn't want to wait.",
      },
      {
        heading: "Buyers and sellers in a table",
        body: "$19: 500 shares wanted, 100 for sale\n$20: 300 shares wanted, 300 for sale\n$21: 100 shares wanted, 500 for sale\nThe higher the price, the fewer shares are wanted and the more are for sale; at $20 both sides are equal",
        pageType: "Example",
      },
      {
        heading: "News changes minds",
        body: "A city announces that it will support cycling to work. Now 200 more shares are wanted at every price. In the picture, further right means more shares: the buyers' line moves from light to dark violet.\n\nAt $20, buyers want 500 shares, and still only 300 are for sale (the grey line), so the price can't stay there. At $20.50 both sides are equal again. News doesn't lift a price by itself. People who changed their minds do.",
        imageAlt:
          "The sellers' line goes up from $19 to $21, the buyers' line goes down. When the whole buyers' line moves to the right, the two cross at $20.50 instead of $20.",
      },
      {
        heading: "As many shares are sold as bought",
        body: "News reports like to say “buyers are storming in”. But a volume of 2 million shares means that 2 million were bought and 2 million were sold.\n\nA price rises because buyers are willing to pay more, not because more shares are bought. Those who pay high prices today may stay away tomorrow.",
      },
      {
        heading: "Tell the whole story of a price",
        body: "Pick something that became more expensive lately, such as vegetables or a flight. Write two sentences: did more people want it, or was there less of it to sell? What would make the price fall back?\n\nThe second sentence matters most. Next time a share jumps, write that one first.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt:
          "At $20, sellers offer 500 shares, but buyers want only 200. After those 200 are traded, what will sellers in a hurry do?",
        choices: [
          "Accept a lower price",
          "Raise their asking price above $20",
          "Wait for the exchange to announce a new price",
        ],
        why: "There aren't enough buyers, so sellers in a hurry have to accept lower offers. The exchange doesn't announce prices; buyers and sellers agree on them, trade by trade.",
      },
      {
        prompt:
          "New bikes are recalled. Now at $20, 100 shares are wanted and 300 for sale; at $19, 300 are wanted and 100 for sale. Where will the price settle?",
        choices: ["Above $20", "Still at $20", "Between $19 and $20"],
        why: "At $20 there are too many sellers, so the price goes down; at $19 there are too many buyers, so it goes up. The two sides are equal in between.",
      },
      {
        prompt:
          "A report says: “Everybody is rushing to buy; 3 million shares traded today.” How many were sold that day?",
        choices: ["Fewer than 3 million", "Exactly 3 million", "That depends on whether the price rose or fell"],
        why: "Every share that is bought is also sold, so 3 million were sold too. Whether the price rises or falls only shows which side is in more of a hurry.",
      },
    ],
  },
  {
    title: "The stock market",
    pages: [
      {
        heading: "A share is a small piece of a company",
        body: "Windbell Bikes has 10 million shares. Lin buys 10 and owns one millionth of the company. If it has debts, he doesn't have to pay them with his own money.\n\nThe worst case first: when a company goes bankrupt, those it owes money to are paid first, and shareholders often get nothing. In the good case the company becomes worth more, or pays part of its profit to shareholders, which is called a dividend.",
      },
      {
        heading: "A high share price doesn't make a big company",
        body: "The share price times the number of shares is the market value. Windbell Bikes: $20 a share, 10 million shares, $200 million.\n\nPebble Appliances costs $100 a share but has only 1 million shares: $100 million. Five times the share price, half the company.",
      },
      {
        heading: "A split makes nobody richer",
        body: "Windbell Bikes splits each share into 2. Lin's 10 shares become 20, the price goes from $20 to about $10, and he still owns $200.\n\nOn a chart it looks like losing half overnight. When you see a price “cut in half”, first check whether there was a split.",
      },
      {
        heading: "Where your money goes",
        body: "When a company first sells shares to the public, that is an initial public offering, and the money goes to the company. After that, people buy from each other, and the money goes to the seller.\n\nA company that needs money can issue more shares. Then there are more of them, and each one you own is a smaller piece.",
      },
      {
        heading: "An index is the score of a whole basket",
        body: "An index turns many shares into one number. Usually companies with a higher market value count more.\n\nSay A makes up 80%, B and C 10% each. A falls 1%, B and C rise 5%: the index gains only 0.2%. An index that hardly moves doesn't mean that your share hardly moves.",
        pageType: "Example",
      },
      {
        heading: "Three lines before you buy",
        body: "How does the company earn its money?\nRoughly what is its market value?\nIf all the money you put in were lost, what would change in your life?",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt:
          "Lin buys 10 shares with $200 of his own money. The company goes bankrupt and owes a bank a lot. What is the most he can lose?",
        choices: [
          "Nothing; he can return the shares to the company",
          "$200",
          "$200 plus a part of the company's debts",
        ],
        why: "Shareholders don't pay the company's debts, so the most he can lose is the $200 he paid. But all of it may be gone, because those the company owes are paid first.",
      },
      {
        prompt:
          "Pebble Appliances costs $100 a share. It splits each share into 4; nothing else changes. What does someone with 5 shares have now?",
        choices: ["20 shares at about $25 each", "20 shares, still at $100 each", "5 shares at about $25 each"],
        why: "Four times as many shares, each worth a quarter: still about $500 in all. If each were still worth $100, the company would have grown out of nothing.",
      },
      {
        prompt:
          "In an index, A makes up 80%, B and C 10% each. Today A falls 2%, B and C rise 5% each. What does the index do?",
        choices: ["It rises about 2.7%", "It rises 8%", "It falls 0.6%"],
        why: "A takes away 1.6%, B and C together add 1%: a fall of 0.6%. A rise of 2.7% treats all three as equally heavy.",
      },
    ],
  },
  {
    title: "Comparing how much markets move",
    pages: [
      {
        heading: "Same destination, different roads",
        body: "Let two shares both start at 100. Calm Lake Water (light violet) goes 100, 101, 100, 102. Windbell Bikes (dark violet) goes 100, 94, 103, 102.\n\nThey end at the same place, but one road is much bumpier. How far prices swing up and down is called volatility.",
        imageAlt:
          "Two lines go from 100 to 102. One is almost flat, the other first drops to 94 and then rises to 103.",
      },
      {
        heading: "Turn moves into percentages first",
        body: "A $200 share that moves $4 moves 2%. A $20 share that moves $1 moves 5%. The second one moves more.\n\nThe time must match too. One day of one share tells you nothing beside a whole year of another.",
      },
      {
        heading: "The average size of a daily move",
        body: "Over four days Windbell Bikes moves +3%, −4%, +2% and −3%. Ignore the direction, and the average size is 3%. Calm Lake Water moves +1%, −1%, +0.5% and −0.5%: only 0.75% on average.\n\nProfessionals use a finer formula, and its result is called realised volatility. The idea is the same: it measures size, not direction.",
        pageType: "Example",
      },
      {
        heading: "Different assets, different tempers",
        body: "For most of the past, short-term government bonds moved least, a basket of shares moved more, a single share more still, and many crypto assets most of all.\n\nThat is the usual order, not a rule. Something that was calm for years can still fall a lot in one day.",
      },
      {
        heading: "The bumpier the road, the smaller the amount",
        body: "Lin doesn't want to lose more than $60 in a day. If Windbell Bikes falls 6% on a bad day, he buys only $1,000 of it, because 6% of $1,000 is $60. If Calm Lake Water falls 2% on a bad day, the same $60 allows $3,000.\n\nThere is always a worse day. So this is an estimate, not a limit on the loss.",
      },
      {
        heading: "Measure what you can bear",
        body: "Write down a number: how much could you lose in a day and still sleep well? Then write what percentage the thing you want to buy would lose on a bad day.\n\nDivide the first number by the second. The result is often smaller than you thought, and that is why it's worth working out.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt:
          "Windbell Bikes goes 100, 94, 103, 102. Lin buys at 100. At 94 he urgently needs money and has to sell. What is his result?",
        choices: ["A loss of 6%", "A gain of 2%", "Neither, because the price came back later"],
        why: "He sold at 94, so he lost 6%. The later rise isn't his. The more a price swings, the more a forced sale can cost.",
      },
      {
        prompt:
          "Over four days a share moves +5%, −5%, +5% and −5%. Ignoring the direction, what is the average size of a move?",
        why: "It moved 5% every day, so the average is 5%. A result of 0% lets ups and downs cancel out and hides the bumps.",
      },
      {
        prompt:
          "Lin now wants to lose no more than $30 in a day, and assumes that a share falls 5% on a bad day. How much of it does he buy at most?",
        why: "$30 ÷ 5% = $600. $150 comes from multiplying 30 by 5. If the share falls more than 5%, he will lose more than $30.",
      },
    ],
  },
  {
    title: "Market trends and cycles",
    pages: [
      {
        heading: "One price, three stories",
        body: "Windbell Bikes is at $20 today. Yesterday it was $21, a month ago $18, a year ago $30.\n\nIt is down since yesterday, up since last month and down since last year. All three are true. Before you speak of a trend, say where you start counting.",
      },
      {
        heading: "A trend is clear only when you look back",
        body: "Between $18 and $20 there were ups and downs. Halfway, nobody knew where it would stop.\n\nA trend sums up what has already happened. It helps you describe the past. It can't promise the next step.",
      },
      {
        heading: "After a fall, it takes a bigger rise to get back",
        body: "After a fall of about 20% from a high, people speak of a bear market; after a rise of about 20% from a low, of a bull market. These are habits of speech, and they too are confirmed only afterwards.\n\nThis sum is more useful: 100 less 20% leaves 80, and from 80 back to 100 takes a rise of 25%.",
      },
      {
        heading: "The economy has seasons, but no calendar",
        body: "An economy often grows, slows, shrinks, recovers, and starts again. Companies' orders and people's jobs move with it.\n\nEach part may last a few months or many years, and surprises upset the order. Nobody can write it into a calendar in advance.",
      },
      {
        heading: "Share prices often move first",
        body: "By the time a shrinking economy is officially confirmed, it has usually been shrinking for months. Share prices reflect what people expect, and have often moved before that.\n\nThey can be wrong, too: at times shares fell a lot, and the economy never shrank.",
      },
      {
        heading: "Write a sentence with a date in it",
        body: "Choose a share or an index and write: from which day until today, and by what percentage, did it rise or fall?\n\nThen add: what would make you admit that you were wrong? Only when you can write both do you have a view.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt:
          "Today $20, yesterday $21, a month ago $18, a year ago $30. Someone says: “It is rising.” What is the best answer?",
        choices: [
          "True, the last month matters most",
          "False, it is lower than yesterday",
          "Up over a month, down over a year",
        ],
        why: "Without a time span, the sentence is neither right nor wrong. Picking only the last month, or only yesterday, means starting from the conclusion and looking for evidence.",
      },
      {
        prompt: "An index falls 60% from 100. How much must it rise to get back to 100?",
        why: "40 is left, and it takes 60 more, which is 150% of 40. A rise of 60% only reaches 64.",
      },
      {
        prompt:
          "It has just been confirmed that the economy is shrinking. Lin wants to buy shares only once a recovery is confirmed too. What may he be missing?",
        choices: [
          "By then prices may have moved long ago",
          "Once a recovery is confirmed, prices fall",
          "Shares can't be bought while the economy shrinks",
        ],
        why: "Confirmation comes after the fact, and prices often move before it. That doesn't make buying early right either: nobody knows where the bottom is.",
      },
    ],
  },
];
