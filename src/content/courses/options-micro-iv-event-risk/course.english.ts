import type { Translated, WrittenCourse } from "../../../domain/course/writtenCourse";

export const english: Translated<WrittenCourse> = {
  title: "Implied volatility and event risk",
  subtitle: "What option prices hold before and after earnings",
  tags: ["Options topics"],
  lessons: [
    {
      title: "What an IV of 30% means in dollars",
      pages: [
        {
          heading: "A size is hidden in the premium",
          body: "The dearer options are, the bigger the move people expect. Put the price of an option, its premium, into a model, and out comes a yearly volatility, called implied volatility (IV).\n\nIt only tells how big, not which way. An IV of 30% doesn't mean a rise of 30%.",
        },
        {
          heading: "From a year to a few days",
          body: "EDU stands at $100 with an IV of 30%. The picture counts days from left to right: about ±$4.2 in 7 days, ±$8.6 in 30 days, and ±$30 in a year.\n\nThe formula is IV × √(days ÷ 365). Four times the time makes only twice the range, because ups and downs partly cancel out.",
          imageAlt:
            "The range of EDU's price from $100 with an IV of 30%: about ±$4.2 in 7 days and ±$8.6 in 30 days, wider with time but ever more slowly.",
        },
        {
          heading: "A ruler, not a fence",
          body: "±$8.6 is called one standard deviation. By the model, about two times out of three EDU is between $91 and $109 after 30 days, and the other time it is outside.\n\nIn real markets, a sudden large fall in one day is more common than the model says.",
          pageType: "Risk",
        },
        {
          heading: "Measure your plan with it",
          body: "You like a call with strike $110, the right to buy at $110, with 30 days to expiry for $0.61 a share. To break even at expiry EDU has to get to $110.61, a rise of 10.6%.\n\nCompare that with ±8.6%: the share has to leave the range, and on the upper side. Then ask: can you bear losing all $61?",
          pageType: "Try it",
        },
      ],
      questions: [
        {
          prompt: "With an IV of 30% and EDU at $100, 30 days make about ±$8.6. What do 120 days make?",
          why: "Four times the time makes twice the range, about ±$17. ±$34 multiplies the range by four as well.",
        },
        {
          prompt: "IV was 30%, and 30 days later EDU is down 12%. What is the most careful reading?",
          choices: [
            "The IV was worked out wrongly",
            "The market had expected a fall of 12%",
            "Leaving the range happens at times",
          ],
          why: "About one time in three ends outside the range. A single result can't prove IV wrong, and it never said which way.",
        },
        {
          prompt:
            "7 days to expiry, an IV of 30%, EDU at $100. Which price at expiry is more than one standard deviation away?",
          why: "7 days make about ±$4.2, so only $106 is outside. With the ±$8.6 of 30 days, all three would seem inside.",
        },
      ],
    },
    {
      title: "Is IV high or low, and against what",
      pages: [
        {
          heading: "Is 40% high or low?",
          body: "Over the last year EDU's IV was mostly between 25% and 35%, so 40% today is high for EDU. Another share usually has 60%, and for that one 40% is low.\n\nA number on its own is neither. First compare it with its own past.",
        },
        {
          heading: "Three yardsticks",
          body: "Its own IV over the last year: is today near the top or the bottom?\nRealised volatility: how much did the share really move in the last weeks?\nThe calendar: is there an earnings report or the like before this contract expires?",
        },
        {
          heading: "10 percentage points apart: who is wrong?",
          body: "EDU's realised volatility over the last 30 days was 20%, and IV is now 30%. Are its options too dear?\n\nYou can't tell. One speaks of the past, the other guesses at the future. If things stay calm, sellers will probably gain. If the share moves like 50%, today's price was cheap. Nobody knows beforehand which it will be.",
          pageType: "Example",
        },
        {
          heading: "One expiry date, more than one IV",
          body: "A put gives you the right to sell at the strike. With EDU at $100, the put with strike $95 has an IV of 33%, the call with strike $100 one of 29%. Many people want protection from a large fall, so low puts are often relatively dear.\n\nSo compare like with like: about the same days left, and about the same distance from the share price.",
        },
      ],
      questions: [
        {
          prompt: "EDU's IV has reached 40%; over the last year it was mostly 25% to 35%. What do you do next?",
          choices: [
            "Sell options and wait for it to fall",
            "Look for events before expiry",
            "Buy a put in case the share falls",
          ],
          why: "There is often a reason, and selling without looking may mean selling just before a big move. Nor does a high IV mean a fall.",
        },
        {
          prompt: "Is EDU's IV higher than last month? Which contract do you look at both times for a fair answer?",
          choices: [
            "One near the share price, 30 days left",
            "The one traded most each time",
            "The same one, right up to its expiry",
          ],
          why: "Days left and distance both affect IV, so keep them alike. A month later, the same contract has fewer days left.",
        },
        {
          prompt: "True or false: when IV is above realised volatility, selling options makes money.",
          choices: ["True", "False"],
          why: "Realised volatility is about the past. A single big move before expiry can take back the income of many sales.",
        },
      ],
    },
    {
      title: "Why near contracts have the highest IV before earnings",
      pages: [
        {
          heading: "One event, spread over different numbers of days",
          body: "EDU's IV is usually 30%. Earnings come out tomorrow, and the share may jump a long way at once. Every contract that expires after the report holds this jump.\n\nWith 7 days to expiry, the jump is most of what is left. With 90 days, many ordinary days thin it out.",
        },
        {
          heading: "IV of three contracts the day before earnings",
          body: "7 days to expiry: 76%\n30 days to expiry: 45%\n90 days to expiry: 36%\nAfter the report, all three go back to about 30%",
          pageType: "Example",
        },
        {
          heading: "The day after, with EDU still at $100",
          body: "Call with 7 days to expiry: from $420 to $153, down 63%\nCall with 30 days to expiry: from $514 to $337, down 34%\nCall with 90 days to expiry: from $712 to $590, down 17%",
          pageType: "Risk",
        },
        {
          heading: "Choosing an expiry date is choosing how to lose",
          body: "The near one costs less, and most of it goes if no big move comes. The far one costs more and loses a smaller part, but the most money if all is lost. None of them is the right answer for everyone.\n\nWrite down two numbers first: what you lose if the share doesn't move after the report, and what you lose if nothing is left at expiry. Go on only if you can bear both.",
        },
      ],
      questions: [
        {
          prompt: "The three contracts have IVs of 76%, 45% and 36%. Why so far apart?",
          choices: [
            "The nearer expiry, the bigger the jump",
            "Near contracts expect a rise",
            "One jump, over fewer or more days",
          ],
          why: "They all hold the same report. It fills most of 7 days and thins out over 90. IV says nothing about up or down.",
        },
        {
          prompt: "The report is moved to 10 days from now. Which contract's price has next to nothing to do with it?",
          choices: ["7 days to expiry", "30 days to expiry", "90 days to expiry"],
          why: "It expires before the report. Without the jump in its price, it gets nothing out of the move afterwards either.",
        },
        {
          prompt: "True or false: once earnings are out, the contract closest to expiry usually loses the most IV.",
          choices: ["True", "False"],
          why: "Most of its IV came from the jump, which is over. The 90-day contract loses only a few percentage points.",
        },
      ],
    },
    {
      title: "Buying both sides before earnings",
      pages: [
        {
          heading: "Not guessing the direction costs money too",
          body: "Earnings come out tomorrow. You don't know whether EDU will rise or fall, so you buy a call and a put, both with strike $100. With 30 days to expiry and an IV of 45%, each costs $514.30, about $1,029 together.\n\nNo need to guess the direction now. But the jump that people expect is already in this price.",
        },
        {
          heading: "The next day IV is back at 30%: both together",
          body: "EDU falls to $90: a gain of $53\nFalls to $95: a loss of $254\nStays at $100: a loss of $354\nRises to $105: a loss of $225\nRises to $110: a gain of $87",
          pageType: "Example",
        },
        {
          heading: "First ask: why should it move more?",
          body: "With these numbers, EDU has to move about 9% by the next day for you not to lose. That is roughly the jump everybody has already paid for.\n\nSo the question isn't whether the share will move, but whether it will move more than people expect. If you can't say why it should, this exercise has no reason.",
        },
        {
          heading: "Waiting costs as well",
          body: "It didn't move enough: can you wait? You can, but with fewer days left both are worth less. If EDU stays at $100 for another two weeks, they are worth only $485 together, less than half of what you paid.\n\nIf EDU ends at exactly $100, all $1,029 are lost.",
          pageType: "Risk",
        },
      ],
      questions: [
        {
          prompt: "EDU rose 5% after the report. Why does somebody who bought both sides still lose?",
          choices: [
            "The call fell and pulled the put down",
            "It rose less than the price held",
            "The contracts expired early",
          ],
          why: "The price held a jump of about 9%, and 5% doesn't make up for the fall in IV. The call did gain, just not enough.",
        },
        {
          prompt:
            "Another share stands at $50. A call and a put with strike $50 cost $600 together. How far must the share move by expiry to break even?",
          why: "$600 is $6 a share, 12% of $50. Reading $6 as 6% gives only half of it.",
        },
        {
          prompt: "True or false: at worst, somebody who buys both sides loses the whole premium he paid for them.",
          choices: ["True", "False"],
          why: "If the share ends exactly at the strike, both are worthless. Even close to it, most of the money is lost.",
        },
      ],
    },
    {
      title: "IV will fall, so do sellers always gain",
      pages: [
        {
          heading: "It sounds like money for nothing",
          body: "IV often falls back after earnings. So why not turn it round and sell both the call and the put?\n\nTake the same two: sold before the report, they bring $1,029. The next day EDU hasn't moved, and you buy them back for $675, a gain of $354. Before you are tempted, look at the other lines.",
        },
        {
          heading: "The same next day, other opening prices",
          body: "EDU stays at $100: a gain of $354\nRises to $110: a loss of $87\nFalls to $80: a loss of $973\nRises to $140: a loss of $2,971\nAnd beyond: there is no limit",
          pageType: "Risk",
        },
        {
          heading: "There is no exit at night",
          body: "Earnings mostly come out after the close, when hardly any share options trade. By the next opening the share has already jumped, and a stop order, set to get you out at a certain price, is only filled near the opening price.\n\nYour broker may also raise the margin, the money you have to leave as security. If you can't pay, he may buy them back for you, at a price you don't choose.",
          pageType: "Risk",
        },
        {
          heading: "Before earnings, write three lines",
          body: "The share doesn't move: what does this position gain or lose?\nThe share jumps 10%: what is the result, and do you have to pay in?\nThe share jumps 40%: does the loss have an end, and can your account take it?",
          pageType: "Try it",
        },
      ],
      questions: [
        {
          prompt:
            "A calm report gains $354; a jump to $140 loses $2,971. How many calm ones does it take to make up for it?",
          choices: ["3", "9", "6"],
          why: "2,971 ÷ 354 is about 8.4, so it takes 9. Another big jump in between, and you start again.",
        },
        {
          prompt: "You sold and set a stop order. Why doesn't it hold off the loss of an earnings night?",
          choices: [
            "Nothing trades at the prices skipped",
            "Stop orders are cancelled at night",
            "Options can't have stop orders",
          ],
          why: "The share jumps from the close straight to the opening. Nobody trades in between, so the order is filled near the opening price.",
        },
        {
          prompt: "True or false: even though IV did fall after the report, the seller may still lose a lot this time.",
          choices: ["True", "False"],
          why: "The fall in IV only takes part of the price away. If the share jumps far enough, buying back is much dearer all the same.",
        },
      ],
    },
  ],
};
