import type { Translated, WrittenLesson } from "../../../domain/course/writtenCourse";

/**
 * The examples form chains. Rebalancing starts from $3,600 and $1,200: 60% of $4,800 is $2,880, so
 * $720 moves. The next birthday has $3,150 in stocks, and a 40% fall turns that into the $1,890 of
 * the crash page; with $1,950 in bonds the total is $3,840, 60% is $2,304, and $414 moves back.
 * The bond lesson quotes a calculator's starting values and field labels, so its text must match
 * what the reader sees there. Its simple returns over five years are $250 on $1,000, or 25%, and
 * $150 plus $87 on $913, or about 26%.
 */
export const week2: Translated<readonly WrittenLesson[]> = [
  {
    title: "Why do bonds fall when interest rates rise?",
    pages: [
      {
        heading: "Grandma's old bond",
        body: "A bond is an IOU: you lend money to a country or a company, collect interest every year, and get your money back on a set date. Grandma has a $1,000 government bond that pays $30 a year and has five years to go.\n\nHer roof is leaking, so she wants to sell it early. The best offer is $913. The government hasn't missed a payment. Where did the rest go?",
        pageType: "Example",
      },
      {
        heading: "New ones are for sale next door",
        body: "When Grandma bought it, the rate was 3%. Now it's 5%: put $1,000 into a new government bond, and you collect $50 a year.\n\nWho would still pay $1,000 for one that pays $30? Nobody, unless it costs less.",
      },
      {
        heading: "Five years of smaller payments",
        body: "The old bond pays $20 a year less than a new one. Over the five years left, that's $100. So its price should be roughly $100 lower.\n\nWorked out exactly, it's $87 lower, because money you miss out on years from now counts for less than money today. The shortcut is only a rough guide, and the more years are left, the more it overshoots.",
      },
      {
        heading: "Now you're the buyer",
        body: "The calculator below starts with a new government bond: price $1,000, coupon (that's the interest) $50 a year. Change “Years held” to 5 and note the “Simple total return.”\n\nNow Grandma's bond: set “Purchase price” to 913 and “Annual coupon” to 30.",
        pageType: "Work it out",
      },
      {
        heading: "What if she doesn't sell?",
        body: "If Grandma keeps the bond, she still gets $1,000 back in five years, as long as the government can pay. The $87 drop in price never hits her.\n\nBut all that time, others collect $50 a year and she collects $30.",
      },
      {
        heading: "A bond fund never comes due",
        body: "A bond fund holds hundreds of bonds. When one is paid back, the fund buys another. There's no day when all of it comes due, so when you need the money, you sell at that day's price.\n\nIn 2022 rates rose fast, and a widely used US bond index lost about 13%. The new bonds coming in did pay more interest.",
      },
    ],
    questions: [
      {
        prompt:
          "Now the other way around: new government bonds pay only 2%. What could Grandma get for hers, which pays $30 a year?",
        choices: ["Exactly $1,000", "Less than $1,000", "More than $1,000"],
        why: "New ones pay $20 a year, hers pays $30, and people will pay a little extra for that. When rates go down, old bonds go up.",
      },
      {
        prompt:
          "Another $1,000 bond pays $30 a year and has just two years left. New ones pay $50 a year. Roughly how much cheaper should it be?",
        why: "$20 less a year for two years makes $40. $100 is for the bond with five years left. The less time remains, the smaller the drop.",
      },
      {
        prompt:
          "Over five years, the new bond returns about 25%, and the old one bought for $913 about 26%. What does that tell you?",
        choices: [
          "The lower price makes up for the lower interest",
          "The drop in price turned the old bond into a bargain",
          "The old bond now pays more interest each year",
        ],
        why: "You save $87 up front and give up $20 a year, which nearly cancels out. The extra percentage point isn't a bargain: it's for waiting five years to get that $87.",
      },
      {
        prompt:
          "True or false: by holding on and getting her $1,000 back, Grandma escapes the cost of the higher rates.",
        choices: ["True", "False"],
        why: "She gets every cent back, but over five years she collects $100 less interest than others. The cost looks different, and she still pays it.",
      },
      {
        prompt:
          "Two government bond funds charge the same. Fund A's bonds have 2 years left on average, Fund B's have 10. Rates jump. Which fund falls harder?",
        choices: ["Fund A", "Fund B", "Both the same"],
        why: "Both pay too little each year, but ten years of it takes far more off the price. Before you buy a bond fund, look up the average time its bonds have left.",
      },
    ],
  },
  {
    title: "Stocks and bonds: how much of each?",
    pages: [
      {
        heading: "Ask three times, get three answers",
        body: "Coco has $3,000 for her retirement in thirty years. How much should go into stocks, and how much into bonds? She asked an AI three times.\n\n“90% stocks, 10% bonds.” “60% stocks, 40% bonds.” “100 minus your age is your percentage of stocks.” Each answer sounded convincing. None of them asked how big a loss she could take.",
        pageType: "The AI says",
      },
      {
        heading: "If stocks fall by half, how much of the $3,000 is gone?",
        body: "Suppose stocks fall 50% and bonds 10%.\n\nAll in stocks: $1,500 gone. 80% in stocks: $1,260. 60% in stocks: $1,020. 20% in stocks: $540.",
        pageType: "Example",
      },
      {
        heading: "Her cousin says: play it safe",
        body: "“20% in stocks is plenty,” says her cousin. “You'll sleep better.”\n\nSuppose stocks gain 6% a year and bonds 3%, and the split is restored every year. After thirty years, $3,000 with 60% in stocks has grown to about $12,200; with 20%, to about $8,700. Nobody knows what the real numbers will be. Over the past hundred years, US stocks did gain more than bonds.",
      },
      {
        heading: "Change the date, change the answer",
        body: "Coco has another $3,000, for moving in two years. With 60% of it in stocks, a crash like that would take $1,020, and two years may not be enough to make it up.\n\nShe's the same person, and just as brave. The split belongs to the money, not to the person.",
      },
      {
        heading: "Brave enough, or able to afford it?",
        body: "There are two ways to handle a loss. One is in your head: with a thousand dollars gone, can you sleep? The other is in your wallet: with a thousand dollars gone, can you pay the rent?\n\nTake both answers, and go with the smaller one.",
      },
      {
        heading: "One page, line 1",
        body: "By day 28, Coco wants her plan for the next thirty years on a single page. Today she writes line 1: “Retirement money: 60% stocks, 40% bonds. In a very bad stretch I could lose a third, and I can take that.”\n\nThat's her split, not yours. Yours starts with this sentence: if I lost $____, I'd give in and sell everything.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt:
          "Coco says: “I'd still sleep if I lost $1,100. More than that, I'm not so sure.” Which split has the most stocks without crossing that line?",
        choices: ["80% in stocks", "20% in stocks", "60% in stocks"],
        why: "60% would cost her $1,020, which is inside the line; 80% would cost $1,260, which isn't. 20% is inside it too, but with far less in stocks.",
      },
      {
        prompt:
          "Coco can take the crash that comes with 60% in stocks, and she doesn't need the money for thirty years. If she follows her cousin and picks 20%, which risk grows most?",
        choices: ["Not getting at it in an emergency", "Not having enough in thirty years", "Losing more in a crash"],
        why: "20% falls less, but it grows less, too. With thirty years to go, being too careful has its price.",
      },
      {
        prompt:
          "Grandma is 70. She has put aside $2,000 for her newborn great-grandson, for when he turns 18. The AI says: “100 minus 70, so 30% stocks.” What did it get wrong?",
        choices: [
          "It should subtract the baby's age instead",
          "At 70 you shouldn't buy stocks anymore",
          "The money isn't needed for eighteen years",
        ],
        why: "What counts is when the money is needed, not how old the saver is. Subtracting the baby's age gives 100% stocks, and still nobody has asked what loss is bearable.",
      },
      {
        prompt:
          "“It could fall by half and I wouldn't care,” says her cousin. What else would you ask to find out whether he can really take it?",
        choices: [
          "How many months could you live on your savings?",
          "Which company do you believe in most?",
          "What year will you need this money?",
          "What did you do in the last crash?",
        ],
        why: "These three tell you whether he'd be forced to sell when the day comes. His favorite company only tells you what he thinks.",
      },
    ],
  },
  {
    title: "Invest it all at once, or in several steps?",
    pages: [
      {
        heading: "$1,200, as of today",
        body: "Coco got a $1,200 bonus that she won't need for thirty years. She wants to buy Panorama Fund, which follows a list of several thousand companies around the world. Today a share of it costs $100.\n\nShould she buy it all today, or $300 a month for four months? Take a guess, then read on.",
      },
      {
        heading: "Down first, then up",
        body: "Over the four months, the price is $100, $75, $60 and $80.\n\nAll today: 12 shares, worth $960 at the end. $300 a month: 3, 4, 5 and 3.75 shares, 15.75 in all, worth $1,260. This time, buying in steps did much better.",
        pageType: "Example",
      },
      {
        heading: "Pick your regret",
        body: "Buy all at once, and you may regret it when the price drops the next day. Buy in steps, and you may regret it when the price keeps climbing and each step gets you less.\n\nOver the past decades in the US, buying at once came out ahead about two times in three, because markets rose more often than they fell. But the third time is usually the one that hurts most.",
      },
      {
        heading: "A third way: wait",
        body: "“It's too expensive,” said her cousin when the fund stood at $100. “I'll buy when it drops 20%.”\n\nIt went up to $125, then fell 15%, to $106.25. He's still waiting. Even a full 20% would only bring it back to $100, the price he found too expensive.",
      },
      {
        heading: "A paycheck doesn't need splitting",
        body: "Coco also invests $100 out of every paycheck, right when it comes. That's not buying in steps: the money only shows up once a month, and none of it sits around waiting.\n\nIt becomes line 2 of her page: “$100 on the 5th of every month, whatever the news.”",
      },
    ],
    questions: [
      {
        prompt:
          "Now the prices are $100, $120, $125 and $150. How many shares does she get for $300 a month over the four months?",
        choices: ["9.9 shares", "12 shares", "8 shares"],
        why: "3 + 2.5 + 2.4 + 2 = 9.9 shares, worth $1,485 at the end. The 12 shares bought today would be worth $1,800, so this time buying at once wins.",
      },
      {
        prompt:
          "The fund rises from $100 to $150, then falls 20%. Someone who waited for that buys now. How does he compare with someone who bought at $100?",
        choices: ["He pays $20 more a share", "He pays $20 less a share", "He pays $30 less a share"],
        why: "$150 minus 20% is $120. He got the drop he was waiting for and still pays more, because it fell from a higher place.",
      },
      {
        prompt:
          "It's the 5th. The dentist took Coco's $2,000 for emergencies, and she's left with the $100 she was going to invest. What does she do?",
        choices: ["Invest it, as line 2 says", "Keep it for emergencies first", "Sell some of the fund to get $2,000"],
        why: "When she wrote line 2, the emergency money was there. She builds that up again before she goes on investing. Otherwise the next emergency could make her sell the fund on a bad day.",
      },
    ],
    matching: [
      {
        label: "“If it drops right after I buy, I'll sell it all.”",
        answer: "Buy over four months, dates set now",
      },
      { label: "“If it drops, I'll sit tight. Keep it simple.”", answer: "Buy it all today" },
      { label: "“I'll wait until it drops.”", answer: "No date, no price: that's guessing" },
    ],
  },
  {
    title: "Stocks have run up. Should you rebalance?",
    pages: [
      {
        heading: "She didn't touch it, but the split moved",
        body: "Coco's retirement money was meant to be 60% stocks and 40% bonds: $1,800 and $1,200. Say she doesn't look for three years, and leave out her monthly $100: the bonds are still worth $1,200, but the stocks have grown to $3,600.\n\nNow 75% is in stocks. If stocks fell 50% and bonds 10%, she'd lose 40% of it all, and a third is as much as she can take.",
        pageType: "Example",
      },
      {
        heading: "One page, line 3",
        body: "Coco writes: “I look once a year, on my birthday. If stocks are more than 5 percentage points away from 60%, I bring them back to 60%. If not, I leave them alone.”\n\nA birthday is easy to remember, and 5 is simply the number she picked. What matters is that it's written down before the next boom or crash.",
      },
      {
        heading: "A birthday after a crash",
        body: "Another year has passed. Stocks have fallen 40% and are down to $1,890; the bonds are worth $1,950. Every day the news says: get out.\n\nLine 3 hasn't changed: more than 5 percentage points away from 60%, back to 60%.",
        pageType: "Example",
      },
      {
        heading: "Rebalancing without selling",
        body: "Selling costs fees, and in some places tax on the gain. If you don't have to sell, don't.\n\nCoco has $100 of new money every month. She can put it into whichever side is short, and close the gap bit by bit.",
      },
      {
        heading: "It isn't about earning more",
        body: "Rebalancing means selling some of what rises fast and buying some of what doesn't. If stocks keep climbing, it leaves you with less.\n\nWhat you get for it: when the crash does come, you lose about as much as you said you could take.",
      },
    ],
    questions: [
      {
        prompt:
          "It's her birthday. Stocks $3,600, bonds $1,200. The AI says: “That's 15% too much. Sell $540.” What does line 3 say?",
        choices: [
          "Do nothing while it's going well",
          "Sell $540 of stocks and buy bonds",
          "Sell $720 of stocks and buy bonds",
        ],
        why: "60% of the total of $4,800 is $2,880, so $720 has to move. The AI's $540 is 15% of $3,600, but the split is measured against the total.",
      },
      {
        prompt: "The next birthday: stocks $3,150, bonds $1,950. What does line 3 say?",
        choices: [
          "Sell a little and lock in the gain",
          "Do nothing until next year",
          "Buy more stocks while they're rising",
        ],
        why: "$3,150 ÷ $5,100 is about 62%, only 2 points away from 60%. That's within 5, so there's no need to pay for a change.",
      },
      {
        prompt: "Stocks $1,890, bonds $1,950. What does line 3 say?",
        choices: [
          "Sell $414 of bonds and buy stocks",
          "Rebalance once the fall is over",
          "Sell the stocks and save what's left",
        ],
        why: "Stocks are down to 49% and have to go back up to $2,304. Nobody will tell you when the fall is over. It may well go on, and she allowed for that when she settled on 60%.",
      },
      {
        prompt:
          "Stocks $3,300, bonds $2,000. If she puts new money into bonds only, how much does it take until stocks are exactly 60%?",
        why: "If $3,300 is to be 60%, the total must be $5,500, and $200 is missing. $120 is based on the old total; the new money makes the total bigger, too.",
      },
      {
        prompt:
          "True or false: stocks rise five years in a row while bonds stay flat. Those who go back to 60% every year make less than those who never do.",
        choices: ["True", "False"],
        why: "Every year they sell some of the stocks that are rising. If year six brings a crash, they also lose less, and that's the point of it.",
      },
    ],
  },
  {
    title: "How much is too much for a good company?",
    pages: [
      {
        heading: "A line around the block",
        body: "There's always a line outside Dewdrop Tea, and its profit grows every year. “A good company is worth any price,” says Coco's cousin.\n\nLast year Dewdrop earned $2 per share, and a share costs $60. Egret Paper also earned $2 per share, and a share costs $20. Same earnings, three times the price. Why?",
      },
      {
        heading: "What $1 of profit costs",
        body: "The share price divided by a year's earnings per share is called the price-to-earnings ratio, or P/E. Dewdrop's is 60 ÷ 2 = 30, Egret's is 20 ÷ 2 = 10.\n\nSo $1 of profit costs $30 at Dewdrop and $10 at Egret. The extra $20 pays for expectations: people believe Dewdrop will earn far more one day.",
      },
      {
        heading: "Better business, lower price",
        body: "Three years later, Dewdrop earns $3 per share, 50% more than before. But new shops are opening more slowly, and people will only pay 15 times earnings.\n\nShare price = $3 × 15 = $45.",
        pageType: "Example",
      },
      {
        heading: "Work the expectations backward",
        body: "If people will only pay 15 times earnings one day, Dewdrop has to earn $4 per share to keep its price at $60. That's twice today's $2.\n\nIn other words, someone who buys at $60 needs profit to double just to break even. That's how much expectation is already in the price.",
      },
      {
        heading: "A P/E of just 6",
        body: "“Oasis Stores costs $36 a share and earns $6 per share. With a P/E of just 6, it's very cheap.”\n\nCoco opens the income statement. Of the $6 per share, $4.50 came from selling a building. You can only sell a building once.",
        pageType: "The AI says",
      },
      {
        heading: "The P/E changed. Which part of it?",
        body: "It's one number divided by another: price on top, earnings below. It gets smaller when the price falls, and also when earnings grow.\n\nIn a year with a loss, the number below is negative, and the P/E means nothing.",
      },
      {
        heading: "Put the expectation into words",
        body: "No ready-made number tells you how much is too much. It depends on whether you believe the expectations in the price.\n\nAbout Dewdrop, Coco wrote: “At this price, profit has to double. I can't say why it should, so I'm not buying.”",
      },
    ],
    questions: [
      {
        prompt: "A company earns $4 million a year and has 2 million shares, at $30 each. What is its P/E?",
        why: "It earns $2 per share, and 30 ÷ 2 = 15. 7.5 is just 30 ÷ 4. Work out the earnings per share first.",
      },
      {
        prompt:
          "Coco buys Dewdrop at $60 and sells it three years later at $45. The company's profit grew 50%. And Coco's money?",
        choices: ["Gained 50%", "Lost 33%", "Lost 25%"],
        why: "She lost $15 per share, and 15 ÷ 60 = 25%. The company did well, just not as well as people had hoped. 33% divides by $45, the wrong price.",
      },
      {
        prompt:
          "Another company earns $1.50 per share and costs $60. If people will only pay 20 times earnings one day, how much must it earn per share to keep that price?",
        why: "60 ÷ 20 = 3, so profit has to double. $4 uses Dewdrop's 15 times.",
      },
      {
        prompt: "Going by its everyday business alone, what is the P/E of Oasis Stores?",
        why: "Without the $4.50 from the building, it earns $1.50 per share, and 36 ÷ 1.5 = 24. 8 counts only the money from the building.",
      },
      {
        prompt: "True or false: a company's P/E went from 30 to 20, so its share price fell by a third.",
        choices: ["True", "False"],
        why: "Perhaps the price never moved and earnings grew by half: 60 ÷ 2 is 30, and 60 ÷ 3 is 20. Look at both numbers.",
      },
    ],
  },
  {
    title: "Is a high dividend a good thing?",
    pages: [
      {
        heading: "Grandma finds 8%",
        body: "A dividend is cash that a company pays out to its shareholders. A year's dividends as a percentage of the share price are called the dividend yield.\n\nGrandma asked an AI which stock has the highest yield. At the top of its list is a cement company with 8%, when the bank pays just 3%. She wants to put in $5,000 and collect $400 a year. “Hold on,” says Coco. “Let's find out why it's so high.”",
      },
      {
        heading: "Clue 1: a year ago it was 4%",
        body: "A year ago: share price $50, dividend $2, yield 4%\nToday: share price $25, dividend still $2, yield 8%\nThe company isn't paying a cent more",
      },
      {
        heading: "Clue 2: it pays out more than it earns",
        body: "Coco opens the annual report. Last year the cement company earned just $1.50 per share and paid out $2. It borrowed the missing $0.50.\n\nThe next year, it cuts the dividend to $1 per share.",
      },
      {
        heading: "Clue 3: where the money comes from",
        body: "Anyone who buys the stock on or after the ex-dividend date doesn't get that dividend. If it's $2 per share, the price usually opens about $2 lower that day, because the company has that much less money.\n\nSo a dividend isn't a gift. It turns part of your stock into cash.",
      },
      {
        heading: "Another way to get cash",
        body: "Grandma needs an extra $200 a year. She could buy a fund that pays dividends and collect $200, or one that pays none and sell $200 of it every year.\n\nMoney that isn't paid out stays in the company. Used well, it makes the stock worth more later. Used badly, it's wasted.",
      },
      {
        heading: "Grandma's three questions",
        body: "Is the yield high because the company pays more, or because the price fell?\nDoes the company earn enough to pay it?\nCould I get by if it were cut in half?",
      },
    ],
    questions: [
      {
        prompt:
          "At another company, the share price has stayed at $40, and the dividend went from $1.20 to $1.60 per share. What's the yield now?",
        why: "1.60 ÷ 40 = 4%, up from 3%. This one really does pay more, unlike the cement company.",
      },
      {
        prompt:
          "If Grandma had put $5,000 into the cement company at $25 a share, how much would she collect the next year?",
        why: "$5,000 buys 200 shares, and at $1 each that's $200. $400 was last year's payout, and nobody promised to repeat it.",
      },
      {
        prompt:
          "The stock is at $50, and tomorrow is the ex-dividend date for $2 per share. You buy today and sell right at tomorrow's open. Nothing else changes. Roughly what do you make per share?",
        why: "You get $2, and the price is about $2 lower. After fees, and in many places tax on the dividend, you're slightly down.",
      },
      {
        prompt:
          "True or false: leaving taxes and fees aside, Grandma has about as much left in the fund whether she collects $200 in dividends or sells $200 of it.",
        choices: ["True", "False"],
        why: "After a dividend, each share is worth a bit less; after a sale, she has fewer shares. Either way, she has $200 less in the fund. Taxes and fees make the difference.",
      },
    ],
  },
  {
    title: "3% interest, 4% inflation: did you gain?",
    pages: [
      {
        heading: "$30 more, and one bag of rice short",
        body: "Grandma has $1,000 in the bank at 3%. The things she usually buys in a year also cost exactly $1,000.\n\nA year later, her account says $1,030. The same things cost $1,040. She has more money, and it no longer covers the list.",
        pageType: "Example",
      },
      {
        heading: "Balance up, shopping bag down",
        body: "The upper line is the balance: at 3% a year, about $1,806 after twenty years. The lower line is what that money buys, measured in today's prices: just $824 or so.\n\nThis assumes that prices rise 4% a year. In real life it's sometimes more, sometimes less.",
        imageAlt:
          "Two lines start at $1,000. After twenty years, the upper one has risen to $1,806 and the lower one has dropped to $824.",
        pageType: "Look at the chart",
      },
      {
        heading: "So why keep it in the bank?",
        body: "Coco needs her $3,000 for moving in two years. Left in the bank like this, it will buy about $60 less by then. In stocks, a year with a 30% fall would take $900.\n\nShe loses a little to rising prices, and in return the money will be there. This money stays where it is.",
      },
      {
        heading: "Whose 4% is it?",
        body: "The inflation rate in the news is an average over one big basket. Grandma's basket is different: half her money goes to rent, which rose 6%; 30% goes to groceries, which rose 4%; the remaining 20% goes to things that didn't get more expensive.",
      },
      {
        heading: "Her cousin gets a raise",
        body: "Coco's cousin got a 5% raise and took everyone out to dinner. That year, prices rose 6%.\n\nHe earned more, could buy less, and never noticed. A paycheck comes with a number on it every month. Rising prices don't.",
      },
      {
        heading: "Two weeks, three lines",
        body: "Retirement money: 60% stocks, 40% bonds\n$100 on the 5th of every month, whatever the news\nOnce a year, on my birthday: back to 60% if stocks are more than 5 percentage points off",
        pageType: "Coco's page",
      },
    ],
    questions: [
      {
        prompt:
          "In another year, Grandma has $1,000 at 3%, and prices rise only 1%. After inflation, roughly how much does she gain?",
        why: "Her $1,000 turned into $1,030, and the things she buys cost $1,010, so $20 is left over. 4% adds the inflation instead of taking it away.",
      },
      {
        prompt:
          "Going by the chart's assumptions, roughly what will things that cost $1,000 today cost in twenty years?",
        why: "Each 4% comes on top of prices that have already risen, which makes about 2.19 times in twenty years. $1,800 adds $40 twenty times and forgets that.",
      },
      {
        prompt:
          "Three sums are in the bank at 3%, while prices rise 4% a year. Which one most needs to be somewhere else?",
        choices: ["Next month's rent", "The money for moving in two years", "The retirement money for thirty years"],
        why: "Losing 1% a year hardly shows, but over thirty years it adds up to about a quarter. The other two will be spent before prices get far.",
      },
      {
        prompt: "How much did Grandma's own cost of living rise?",
        why: "Half of 6% is 3%, and 30% of 4% is 1.2%, which makes 4.2%. 3.3% is a plain average that ignores where most of her money goes.",
      },
      {
        prompt:
          "True or false: in a year when your pay rises 2% and prices rise 4%, you can buy less than in a year when neither moves.",
        choices: ["True", "False"],
        why: "You have $102 for things that used to cost $100 and now cost $104. The number on your paycheck grew, and it buys about 2% less.",
      },
    ],
  },
];
