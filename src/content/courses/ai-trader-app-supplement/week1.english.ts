/*
 * Holds the English text of the first five lessons, days 3 to 7, as plain data: pages to read and
 * three questions per lesson, each with a reason for its answer. The lessons build on one another
 * through made-up companies, so a figure changed on one page often has to change in later pages,
 * questions and reasons as well. Questions lean on particular pages, and some are asked before the
 * page that gives the answer away: the opening price of $19.50 appears only on the page after the
 * one that lists the six orders.
 */
import type { Translated, WrittenLesson } from "../../../domain/course/writtenCourse";

/**
 * No field marks the right choice; only the reason argues for it, so keep choices in order. Some
 * questions have no choices here, just prompt and reason. In page bodies a blank line separates
 * paragraphs, while a single line break separates table rows or steps. Recheck the arithmetic
 * after editing figures. With 200 more shares wanted at every price, $20.50 balances because it
 * lies midway between 500 wanted against 300 for sale at $20 and 300 against 500 at $21, giving
 * 400 on both sides. The index question works out as 0.8 × −2% + 0.1 × 5% + 0.1 × 5% = −0.6%.
 */
export const week1: Translated<readonly WrittenLesson[]> = [
  {
    title: "What is a market?",
    pages: [
      {
        heading: "It starts on day 3, and you didn't miss anything",
        body: "The first two days, about AI and your own money, are in the “28-Day AI Trader Challenge.” This path picks up from there with markets, and most days have a demonstration you can play with. You can follow along without having taken that course.\n\nLet's open a market. Three people each want to buy one share of Windbell Bikes (a made-up company), and will pay up to $21, $20 and $18. Three others each want to sell one share, for at least $18, $19 and $21. Everyone has to trade at the same price. What should it be?",
      },
      {
        heading: "The first price is matched, not announced",
        body: "Before the open, many exchanges collect orders without filling them. Then they pick the one price at which the most shares change hands. That's called an opening auction.\n\nThe buyer who would have paid $21 also pays just $19.50. What you write down is your limit, not your price.",
      },
      {
        heading: "Everyone left over gets in line",
        body: "Now there's one buyer left who'll pay $18, and one seller who wants $21. The highest offer is called the bid, the lowest asking price is the ask, and the $3 between them is the bid-ask spread.\n\nWhoever wants to trade right now has to cross it. With lots of people in line, the gap is usually narrow. With few of them, or right after some news, it can suddenly get wide.",
      },
      {
        heading: "After the weekend, it's a whole new set of orders",
        body: "Windbell Bikes closes at $19.50 on Friday, and over the weekend its factory catches fire. Before the open on Monday, three buyers will pay no more than $17, $16 and $14. Three sellers want out and will take $14, $15 and $17.\n\nThe price doesn't walk down slowly. It opens somewhere new. That's called a gap.",
      },
      {
        heading: "There's always someone on the other side",
        body: "For every share you buy, someone sells one. The money goes to them, not to the company. A company only gets money when it issues new shares.\n\nThey may have thought it through as carefully as you did, and decided the opposite. Before you order, try writing down their side: why are they willing to sell?",
      },
      {
        heading: "Open a market at home",
        body: "Take a bag of chips, ask three people to write down the most they'd pay, and write three lowest asking prices yourself. Find the price where the most trades happen.\n\nThen let one person change their offer. Did the price move, and by how much?",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt:
          "Three buyers will pay up to $21, $20 and $18. Three sellers want at least $18, $19 and $21. At which price do the most shares change hands?",
        why: "At $19.50, two people will buy and two will sell, so two shares trade. At the other prices, only one pair matches up.",
      },
      {
        prompt:
          "There's one buyer left who'll pay $18, and one seller who wants $21. You want to sell a share right now. About how much do you get?",
        why: "To sell right now, you need someone who's buying, and they'll pay $18. $19.50 was the opening price, and that round is over.",
      },
      {
        prompt:
          "With Monday's six orders and one price for everyone, about where does it open so that the most shares trade?",
        why: "At $15.50, two people will buy and two will sell. The opening price depends on today's orders; it doesn't have to walk there from $19.50.",
      },
    ],
  },
  {
    title: "Supply and demand",
    pages: [
      {
        heading: "Nobody gives the order to raise prices",
        body: "At $20, people want 300 shares of Windbell Bikes, but only 100 are for sale. Once those are gone, the other buyers can either wait or offer more.\n\nSo the next trade is at $20.10. The price moved simply because someone didn't want to wait.",
      },
      {
        heading: "Put buyers and sellers in a table",
        body: "$19: 500 shares wanted, 100 for sale\n$20: 300 shares wanted, 300 for sale\n$21: 100 shares wanted, 500 for sale\nThe higher the price, the fewer are wanted and the more are for sale; at $20, the two sides match",
        pageType: "Example",
      },
      {
        heading: "What news changes is people's minds",
        body: "A city says it will help pay for biking to work. Now 200 more shares are wanted at every price. In the picture, farther right means more shares, so the buyers' line moves from light purple to dark purple.\n\nAt $20, people now want 500 shares, and there are still just 300 for sale (the gray line). The price can't stay there. At $20.50, the two sides match again. News doesn't push a price up by itself. People who changed their minds do.",
        imageAlt:
          "The sellers' line goes up from $19 to $21, and the buyers' line goes down. When the buyers' whole line shifts to the right, the two lines cross at $20.50 instead of $20.",
      },
      {
        heading: "As many shares sold as bought",
        body: "The news loves to say “buyers are pouring in.” But if 2 million shares traded, that means 2 million were bought and 2 million were sold.\n\nA price rises because buyers are willing to pay more, not because more shares are bought. The people paying up today might not show up tomorrow.",
      },
      {
        heading: "Tell the whole story behind a price",
        body: "Pick something that got more expensive lately, like vegetables or plane tickets. Write two sentences: Did more people want it, or was there less of it to sell? What would bring the price back down?\n\nThe second one matters most. Next time a stock jumps, write that one first.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt:
          "At $20, sellers are offering 500 shares, but buyers want only 200. Once those 200 have traded, what do the sellers in a hurry do?",
        choices: ["Ask for more than $20", "Wait for the exchange to set a price", "Accept a lower price"],
        why: "There aren't enough buyers, so anyone in a hurry has to take a lower offer. Exchanges don't set prices; buyers and sellers do, trade by trade.",
      },
      {
        prompt:
          "The new bikes are recalled. Now at $20, 100 shares are wanted and 300 are for sale. At $19, 300 are wanted and 100 are for sale. Where will the price end up?",
        choices: ["Above $20", "Between $19 and $20", "Still at $20"],
        why: "At $20 there are too many sellers, so it goes down. At $19 there are too many buyers, so it goes up. They match somewhere in between.",
      },
      {
        prompt:
          "A reporter says: “Everyone's rushing to buy, 3 million shares traded today!” How many were sold that day?",
        choices: ["Fewer than 3 million", "It depends on whether the price rose or fell", "Exactly 3 million"],
        why: "Every share that's bought is also sold, so 3 million were sold too. Up or down only tells you which side was more impatient.",
      },
    ],
  },
  {
    title: "The stock market",
    pages: [
      {
        heading: "A share is a small piece of a company",
        body: "Windbell Bikes has 10 million shares. Lin buys 10 of them, so he owns one millionth of the company. If the company has debts, he doesn't have to pay them out of his own pocket.\n\nLet's start with the worst case: if it goes bankrupt, the people it owes money to get paid first, and shareholders often get nothing. In the good case, the company becomes worth more, or pays out some of its profit to shareholders, which is called a dividend.",
      },
      {
        heading: "A high stock price doesn't mean a big company",
        body: "Multiply the stock price by the number of shares, and you get the market cap. Windbell Bikes is at $20 with 10 million shares: $200 million.\n\nPebble Appliances is at $100 but has just 1 million shares: $100 million. Five times the stock price, half the company.",
      },
      {
        heading: "A split doesn't make anyone richer",
        body: "Windbell Bikes splits each share into 2. Lin's 10 shares become 20, the price goes from $20 to about $10, and he still has $200.\n\nOn a chart that hasn't been adjusted for the split, it looks like the stock lost half its value overnight. When you see a price “cut in half,” first check for a split.",
      },
      {
        heading: "Where does your money go?",
        body: "The first time a company sells stock to the public, it's called an initial public offering, and the money goes to the company. After that, people trade with each other, and the money goes to the seller.\n\nIf a company needs money, it can issue more shares. Then there are more of them, and each one you own is a smaller slice.",
      },
      {
        heading: "An index is the score for a whole basket",
        body: "An index turns a lot of stocks into one number. Usually, the bigger a company's market cap, the more it counts.\n\nSay A makes up 80%, and B and C 10% each. A drops 1%, and B and C each rise 5%: the index is up just 0.2%. If the index barely moves, that doesn't mean your stock didn't.",
        pageType: "Example",
      },
      {
        heading: "Measure two companies",
        body: "Pick two companies you often buy things from, and check whether they're publicly traded\nTake a guess: which one is bigger?\nMultiply each stock price by the number of shares to get the market cap\nIs the one with the higher stock price also the bigger company?",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt:
          "Lin bought 10 shares with $200 of his own money. The company goes bankrupt and owes a bank a fortune. What's the most he can lose?",
        choices: ["Nothing, he can return the shares", "$200", "$200 plus his part of the company's debt"],
        why: "Shareholders don't pay the company's debts, so the most he can lose is the $200 he spent. But he could lose all of it, since lenders get paid first.",
      },
      {
        prompt:
          "Pebble Appliances is at $100 and splits each share into 4. Nothing else changes. What does someone with 5 shares have now?",
        choices: ["20 shares at about $25", "20 shares, still at $100", "5 shares at about $25"],
        why: "Four times the shares at a quarter of the price, so still about $500. If each were still worth $100, the company would have grown out of thin air.",
      },
      {
        prompt:
          "In an index, A makes up 80%, and B and C 10% each. Today A drops 2%, and B and C each rise 5%. What does the index do?",
        choices: ["Up 8%", "Up about 2.7%", "Down 0.6%"],
        why: "A pulls it down 1.6%, B and C together lift it 1%, so it's down 0.6%. Up 2.7% treats all three as equally heavy.",
      },
    ],
  },
  {
    title: "Comparing how much markets move",
    pages: [
      {
        heading: "Same destination, different roads",
        body: "Start two stocks at 100. Still Lake Water (light purple) goes 100, 101, 100, 102. Windbell Bikes (dark purple) goes 100, 94, 103, 102.\n\nThey end up in the same place, but one ride is a lot bumpier. How much a price swings is called volatility.",
        imageAlt:
          "Two lines both go from 100 to 102. One is almost flat, the other drops to 94 first and then climbs to 103.",
      },
      {
        heading: "Turn it into percent before you compare",
        body: "A $200 stock that moves $4 moved 2%. A $20 stock that moves $1 moved 5%. The second one moved more.\n\nThe time has to match too. Comparing one stock's day with another one's year tells you nothing.",
      },
      {
        heading: "Average the size of each day's move",
        body: "Over four days, Windbell Bikes moves +3%, −4%, +2% and −3%. Ignore the direction, and the average is 3%. Still Lake Water moves +1%, −1%, +0.5% and −0.5%, so its average is just 0.75%.\n\nProfessionals use a finer formula, and call the result realized volatility. It's the same idea: measure the size, never mind up or down.",
        pageType: "Example",
      },
      {
        heading: "Different assets, different temperaments",
        body: "Most of the time in the past, short-term government debt moved the least, a basket of stocks moved more, a single stock more than that, and many crypto assets the most.\n\nThat's the usual order, not a law. Something that's been calm for years can still plunge in a day.",
      },
      {
        heading: "Bumps come in bunches",
        body: "Big moves tend to come one after another, and so do quiet days. If a stock moved 6% yesterday, 4% today is no surprise. After a quiet month, tomorrow will probably be quiet too.\n\nThat tells you only how big, not which way. And quiet spells can end without warning: this helps you prepare, but it's no guarantee.",
      },
      {
        heading: "Measure two you know",
        body: "Pick two stocks and guess which one is bumpier. Then copy down the last five daily moves of each, drop the plus and minus signs, and take the average.\n\nWere you right? If not, what made you think it was so steady?",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt:
          "Windbell Bikes goes 100, 94, 103, 102. Lin buys at 100. When it's at 94, he suddenly needs the money and has to sell. How does he end up?",
        choices: ["Down 6%", "Up 2%", "Even, since it came back later"],
        why: "He sold at 94, so he's down 6%. The rise afterward isn't his. The bumpier the ride, the more it hurts to be forced to sell.",
      },
      {
        prompt: "Over four days, a stock moves +5%, −5%, +5% and −5%. Ignoring direction, what's the average size?",
        why: "It moved 5% every day, so the average is 5%. You only get 0% by letting ups and downs cancel out, and that hides the bumps.",
      },
      {
        prompt:
          "Over the last four days, A moved about 4% a day and B about 0.5%. Which statement has the best evidence behind it?",
        choices: [
          "A is more likely to move a lot tomorrow",
          "A has moved enough and will calm down",
          "B is so steady that it won't plunge",
        ],
        why: "Big moves tend to come in a row, but you can't tell which way. B's quiet spell will end too; you just can't tell when.",
      },
    ],
  },
  {
    title: "Market trends and cycles",
    pages: [
      {
        heading: "Who feels the cold first?",
        body: "One year went like this for Windbell Bikes: orders drop in March, the factory slows down in May, and people are laid off in August. The country's unemployment rate doesn't rise until September.\n\nA slowing economy is like cold weather. Some people put on a sweater early, and others are the last to shiver.",
      },
      {
        heading: "The economy has seasons, but no calendar",
        body: "An economy often goes through expansion, slowdown, contraction and recovery, and then starts over. Companies' orders and people's jobs change along with it.\n\nEach stage can last a few months or many years, and surprises can scramble the order. Nobody can put it on a calendar ahead of time.",
      },
      {
        heading: "Early signs come with false alarms",
        body: "Numbers that move first, like orders, are called leading indicators. Numbers that move last, like the unemployment rate, are lagging indicators.\n\nLeading ones are early but not always right: orders may drop for two months and be back in the third. Lagging ones are more reliable, but by the time they speak up, it's old news.",
      },
      {
        heading: "Stock prices are often earlier still",
        body: "Stock prices reflect what people expect, so they often fall before bad news is confirmed and rise before good news is.\n\nThey get it wrong, too. There have been stock market crashes without any contraction in the economy.",
      },
      {
        heading: "You can name a bull or bear market only afterward",
        body: "After a drop of about 20% from a high, people usually call it a bear market; after a rise of about 20% from a low, a bull market. Halfway through, nobody knows where it will stop.\n\nSo when someone says “This is a bull market,” ask first: counting from which day?",
      },
      {
        heading: "Put a street in order",
        body: "Think of a street you know well. If everyone started saving money, which store would go quiet first, and which one last? Write down the order, and why.\n\nTake another look in a few months: how many did you get right?",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt:
          "Orders drop in March, and the unemployment rate rises in September. How much later do you notice if you watch only unemployment?",
        choices: ["6 months", "3 months", "9 months"],
        why: "From March to September is 6 months. 9 months counts from the start of the year.",
      },
      {
        prompt:
          "Orders drop for two months and are back in the third. Someone had declared that the economy was going to shrink. What was the mistake?",
        choices: ["Using numbers that were too old", "Not watching unemployment first", "Taking early for reliable"],
        why: "Leading indicators are early, and often false alarms. Unemployment moves even later, so it wouldn't have helped.",
      },
      {
        prompt:
          "A contraction was just confirmed. Lin wants to wait until the recovery is confirmed, too, before he buys stocks. What might he be missing?",
        choices: [
          "Prices may have changed long before",
          "Prices drop once a recovery is confirmed",
          "You can't buy stocks in a contraction",
        ],
        why: "Confirmation always comes after the fact, and prices often move before it. That doesn't mean buying early will work: nobody knows where the bottom is.",
      },
    ],
  },
];
