import type { Translated, WrittenCourse } from "../../../domain/course/writtenCourse";

export const english: Translated<WrittenCourse> = {
  title: "Experiments with the Greeks",
  subtitle: "Estimate first, then let the model show where you were off",
  tags: ["Options topics"],
  lessons: [
    {
      title: "Estimate with Delta, then check",
      pages: [
        {
          heading: "Five rules of thumb, and the first of them",
          body: "The Greeks tell how much an option changes when the share price, time, volatility or rates change a little. The first is Delta: about how much the option moves when the share moves $1.\n\nEDU stands at $100. A call with 30 days to expiry gives you the right to buy at a strike of $100. By the model, a formula for option prices, it is worth about $3.43 a share, and its Delta is 0.52. If EDU falls $1, a contract loses about $52; if it rises $1, it gains about $52.",
        },
        {
          heading: "Turn each contract into shares",
          body: "0.52 times 100 shares: right now, this call moves like 52 shares. A put with strike $100 has a Delta of −0.48. It loses when the share rises, like “−48 shares”.\n\nIf you hold several things, turn them all into shares and add up. Then you see whether the whole account fears a rise or a fall.",
        },
        {
          heading: "Good for small steps, off for big ones",
          body: "EDU falls $1: estimate $2.91, model $2.94\nEDU falls $5: estimate $0.83, model $1.42\nEDU falls $10: estimate −$1.77, model $0.43",
          pageType: "Example",
        },
        {
          heading: "Move it and see which way you are off",
          body: "Open the “Price change lab” under “Tools” and choose “Underlying price”; the underlying is EDU. First estimate on paper: what is a share of the call worth if EDU rises 3%, and if it falls 3%? Then move “Underlying move” and check.\n\nBoth answers are a little higher than your estimates, up as well as down. Why? The next lesson tells.",
          pageType: "Try it",
        },
      ],
      questions: [
        {
          prompt: "You own 100 EDU shares and bought a put with a Delta of −0.48. EDU falls $1. What happens in all?",
          choices: ["About $148 less", "About $52 less", "About $100 less"],
          why: "The shares lose $100 and the put gains $48, so $52 are lost. $148 treats the put as if it feared a fall too.",
        },
        {
          prompt: "For a fall of $10, the estimate came out at −$1.77. What does this tell you?",
          choices: [
            "The call has become worthless",
            "The buyer has to pay another $177",
            "Delta only works for small steps",
          ],
          why: "An option can't be worth less than 0. The mistake was to go all the way with the Delta of the start. A buyer loses at most what he paid, the premium.",
        },
        {
          prompt: "About how many shares do two calls with a Delta of 0.30 move like?",
          choices: ["60 shares", "30 shares", "200 shares"],
          why: "0.30 × 100 shares × 2 contracts = 60 shares. You would only have 200 after exercising.",
        },
      ],
    },
    {
      title: "Why the second $5 brings more",
      pages: [
        {
          heading: "A call with strike $100 and 30 days left",
          body: "EDU at $100: worth $3.43 a share\nEDU rises to $105: worth $6.57, which is $3.14 more\nEDU rises to $110: worth $10.61, another $4.04 more",
          pageType: "Example",
        },
        {
          heading: "Delta itself moves",
          body: "The second step brings more because Delta has grown: 0.52 with EDU at $100, 0.73 at $105, 0.88 at $110. How much Delta changes when the share moves $1 is called Gamma, about 0.046 at the start.\n\nOn the way down Delta shrinks, and the buyer loses ever more slowly. That is why the answers of the last lesson were higher than the estimates.",
        },
        {
          heading: "The seller stands on the other side",
          body: "You sell this call for $343. With EDU at $105, buying it back costs $657, a loss of $314. At $110 it costs $1,061, a loss of $718 in all.\n\nThe first $5 cost $314, the second another $404. When a seller has the direction wrong, each step costs more than the last.",
          pageType: "Risk",
        },
        {
          heading: "With 1 day left, $2 change everything",
          body: "Only 1 day to expiry: with EDU at $99, Delta is about 0.26; at $101, about 0.74.\n\nThe share moved just $2, and a contract that was like 26 shares is like 74. The risk you worked out in the morning is out of date by noon.",
          pageType: "Risk",
        },
      ],
      questions: [
        {
          prompt: "Delta is 0.52 and Gamma 0.046. EDU falls $3. About what is the new Delta?",
          why: "Each $1 down takes 0.046 off, about 0.14 for three steps, which leaves 0.38. 0.47 took only one step.",
        },
        {
          prompt: "EDU goes on from $110 to $115. About how much more does the seller lose on this stretch?",
          choices: ["About $314", "About $404", "More than $404"],
          why: "Delta is still on its way to 1, so each $1 costs more, in the end nearly $100 a contract. It doesn't stop at $404.",
        },
        {
          prompt: "True or false: Gamma helps the buyer, so he loses nothing when the share doesn't move at all.",
          choices: ["True", "False"],
          why: "Gamma only helps when the share moves. If it stands still, time takes its part of the premium every day.",
        },
      ],
    },
    {
      title: "Half of the time is gone: what is left",
      pages: [
        {
          heading: "Half of the time, half of the value?",
          body: "EDU stands still at $100. From 30 days to expiry down to the last, the value per share of a call with strike $100 falls as in the picture.\n\nThe first 15 days take only $1.00, the last 15 take $2.43. With half of the time gone, seven tenths of the value are left, and the second half takes all of it.",
          imageAlt:
            "Value per share of a call with strike $100: $3.43 with 30 days left, $2.43 with 15, $1.66 with 7 and $0 at expiry, falling ever faster.",
        },
        {
          heading: "Theta only speaks about today",
          body: "About how much a day takes is called Theta, or time decay. With 30 days left it is −0.057, about $6 a contract; with 7 days left about $12; on the last day, the remaining $63 all go.\n\nToday's Theta times 30 days makes only $171, half of the $343 that will really go.",
        },
        {
          heading: "Those far away fade first",
          body: "Not every contract waits until the end. A call with strike $110 is worth $61 with 30 days left, only $16 with 15, and less than $2 with 7.\n\n“The last days cost most” is about contracts whose strike is close to the share price.",
          pageType: "Example",
        },
        {
          heading: "Collecting time means carrying risk",
          body: "A seller collects time decay every day, which looks like a salary. But after selling that call for $343, a single day that takes EDU to $105 makes it cost $652 to buy back, a loss of $309.\n\nA day brings about $6, and this one takes back more than fifty of them.",
          pageType: "Risk",
        },
      ],
      questions: [
        {
          prompt:
            "With 7 days left, this call is still worth $166. EDU doesn't move. How much does the last week take?",
          why: "At $100 on expiry, exercising brings nothing, and all $166 are gone. $80 spreads the $343 evenly over the days.",
        },
        {
          prompt: "Why is today's Theta times 30 days too little?",
          choices: [
            "The decay of weekends is left out",
            "The fees of trading are left out",
            "Each day takes more towards expiry",
          ],
          why: "With the share close to the strike, each day takes more than the one before. Weekends are part of the 30 days anyway.",
        },
        {
          prompt:
            "True or false: selling on Friday and buying back on Monday mostly earns two days of time decay for nothing.",
          choices: ["True", "False"],
          why: "The weekend's decay is usually in the price before Friday is over. And the share may jump in those two days.",
        },
      ],
    },
    {
      title: "Who feels a point of IV most",
      pages: [
        {
          heading: "The share stands still, the price doesn't",
          body: "When people expect EDU to move a lot, they pay more for its options. Put the premium into a model, and the yearly volatility that comes out is called implied volatility (IV). It tells how big the move may be, not which way.\n\nAbout how much an option moves when IV moves by 1 percentage point is called Vega. For a call with strike $100 and 30 days left it is about 0.11: if IV falls by 1 percentage point, a contract loses about $11.",
        },
        {
          heading: "The more time is left, the more IV matters",
          body: "7 days to expiry: 1 percentage point of IV moves a contract by about $6\n30 days: by about $11\n90 days: by about $20\nA year: by about $39",
        },
        {
          heading: "Less money, but a wilder ride",
          body: "EDU stands at $100 and both calls have 30 days left. When IV rises from 30% to 40%, the call with strike $100 goes from $343 to $457, about a third more. The one with strike $110 goes from $61 to $137, more than double.\n\nDon't just look at the doubling. Once IV is back at 30%, it is worth $61 again.",
          pageType: "Example",
        },
        {
          heading: "Two forces at once",
          body: "Open “Combined scenario” in the “Price change lab”: the underlying rises 2% and IV falls by 5 percentage points. Estimate first: Delta adds $104, Vega takes $55, about $49 more in all.\n\nThe page shows $4.00 a share instead of $3.43, $57 more a contract. The few dollars between come mainly from Gamma. An estimate shows the direction; leave the exact number to the model.",
          pageType: "Try it",
        },
      ],
      questions: [
        {
          prompt: "IV falls from 30% to 20%. About how much does the call with a year to expiry lose?",
          why: "Each percentage point is about $39, ten are about $390. $110 belongs to the call with 30 days left.",
        },
        {
          prompt:
            "With IV at 40% you pay $137 for the $110 call. EDU doesn't move, and IV is back at 30% the same day. What happens?",
          choices: ["It loses $76, more than half", "It loses $14, just a tenth", "It loses $114, like the other one"],
          why: "It goes back to $61, a loss of $76. When IV falls by 10 percentage points, the price falls by far more than 10%.",
        },
        {
          prompt: "IV rises and nothing else changes. Which positions are worth more to you for it?",
          choices: ["Bought call", "Sold call", "Bought put", "Sold put"],
          why: "When IV rises, calls and puts both get dearer, which is good for those who hold them. Sellers have to pay more to buy them back.",
        },
      ],
    },
    {
      title: "When rates and dividends matter",
      pages: [
        {
          heading: "A one-month contract hardly feels rates",
          body: "About how much an option moves when rates move by 1 percentage point is called Rho. For a call with strike $100 it is about 0.04, or $4 a contract, with 30 days left, and about 0.44, or $44, with a year left.\n\nWhen EDU moves $1, this call moves by about $50. For short contracts, rates come last.",
        },
        {
          heading: "A call pays later, a put gets paid later",
          body: "With a call you pay the $10,000 only when you exercise. The higher rates are, the more it is worth to pay later, so the call costs a little more. A put is the other way round: the $10,000 come in later, which hurts more when rates are high.\n\nDividends play a part too. A share usually falls when it pays one, and the buyer of a call doesn't get it. So when larger dividends are expected, calls cost a little less and puts a little more.",
        },
        {
          heading: "The evening before a dividend, sellers stay awake",
          body: "You sold a call with strike $100. 5 days are left and EDU has risen to $110. The contract is worth $10.00 a share, all of it what exercising brings. Anything beyond that is called time value, and here there is almost none.\n\nEDU goes ex-dividend tomorrow, with $0.50 a share. If the buyer exercises today, he gives up next to nothing and gets the dividend. You may well have to deliver 100 shares at $100 tonight, which is called assignment.",
          pageType: "Risk",
        },
        {
          heading: "Five Greeks, one thing each",
          body: "When you read the news, first ask what it moves: the share price, Delta itself, the days, the expected volatility or rates. On a real day they often move together.\n\nNext, match five events with the five names.",
        },
      ],
      questions: [
        {
          prompt: "Rates rise by 1 percentage point. What usually happens to a call and a put with a year to expiry?",
          choices: ["The call costs more, the put less", "Both cost more", "The call costs less, the put more"],
          why: "Paying later is worth more and being paid later costs more, so one rises and the other falls. Both get dearer when IV rises.",
        },
        {
          prompt:
            "The $100 call you sold has 15 days left and is worth $5.75. EDU is at $105 and goes ex-dividend tomorrow with $0.50. Will you be assigned tonight?",
          choices: [
            "Probably: it is above the strike",
            "Hardly: there is more time value",
            "No: there are 15 days to expiry",
          ],
          why: "Exercising would give up $0.75 of time value, more than the dividend. But the buyer may exercise, and hardly doesn't mean never.",
        },
        {
          prompt:
            "True or false: someone who holds a call for a year should watch rates more than someone who holds one for 30 days.",
          choices: ["True", "False"],
          why: "1 percentage point moves the one-year call by about $44 and the 30-day call by only about $4.",
        },
      ],
      matching: [
        { label: "EDU opens $2 higher" },
        { label: "The share has moved on, and a contract like 52 shares is now like 73" },
        { label: "The share didn't move, but another day passed" },
        { label: "Earnings are near, and people expect bigger moves" },
        { label: "The central bank raises rates" },
      ],
    },
  ],
};
