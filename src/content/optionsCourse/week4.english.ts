/*
 * Supplies the English wording for seven lessons that turn option knowledge into a practice
 * routine: plan a paper trade, compare contracts, map outcomes, handle expiration, keep a journal,
 * stress the plan and judge the decision. Like any plain literal it runs no logic, and the
 * imported types only check its shape. The days lean on one another in order: the first has the
 * learner save a written plan, the journal day has them label what they saved, and the last
 * returns to those entries. Moving a day earlier could therefore send learners to entries they
 * haven't made yet.
 */
import type { WrittenOptionsDay } from "../../domain/course/optionsCourse";
import type { Translated } from "../../domain/course/writtenCourse";

/**
 * Practice inputs, worked answers and explanations must agree. In the first day, 3.43 − 1.57 =
 * 1.86 a share, or $186 a contract, which is why the example's $200 limit allows one spread. In
 * the contract comparison, round-trip cost is ask minus bid times 100, measured against the ask:
 * 3.40 / 3.90 gives $50 on $390, about 13%. In the expiration day, shares bought at $100 and
 * opening at $92 lose $800, and the $500 paid for the spread makes $1,300. Some explanations argue
 * against particular wrong choices, so rewording a choice can leave its why text answering
 * something no longer offered.
 */
export const week4: Translated<readonly WrittenOptionsDay[]> = [
  {
    title: "What should you write down before a paper trade?",
    goal: "write down your view, your loss limit and your exit before you start",
    concepts: [
      "Before a practice trade, write three sentences: what you expect and by when, the most you'll lose, and what would make you get out. The last two together are your risk boundary, and you write them before you see any result.",
      "The order matters: first the loss you can bear, then the contract and how many. Pick the contract first, and you'll talk yourself into a higher limit. You practice with simulated money, and a profit on paper isn't a real return.",
    ],
    example:
      "View: EDU will be above $102 within 30 days. Limit: $200, so one bull call spread ($100 and $105) that can lose $186 at most. Exit: if the stock is still below $100 with 7 days left, close the position.",
    practice:
      "Under “Tools,” open the “Options payoff lab” and choose “Bull Call Spread.” Enter 100 and 3.43 for the leg you buy, 105 and 1.57 for the leg you sell. Is “Maximum loss” more than $200? Then unfold “Record this calculation,” write your three sentences and save.",
    questions: [
      {
        prompt: "Which of these works as an exit?",
        choices: [
          "Close when the chart looks bad and I'm worried",
          "Close when the price is back to what I paid",
          "Close if it's below $100 with 7 days left",
        ],
        why: "A date and a price are easy to check when the time comes. “Worried” can mean anything, and waiting to break even has no deadline.",
      },
      {
        prompt: "You want to practice buying a call. What do you write down first?",
        choices: ["How many I'll buy", "How much I want to make", "The most I could lose"],
        why: "Only with a limit do you know which contract, and how many, you can afford. Start with the number, and the limit is just for show.",
      },
      {
        prompt:
          "True or false: a paper trade that ignored the spread made $60. Done for real, it would cost $42, leaving $18.",
        why: "Paper trades don't pay these costs or feel the pressure of losing real money, so their results don't simply carry over.",
      },
    ],
  },
  {
    title: "Three contracts side by side: what do you compare?",
    goal: "compare the bid-ask spread, OI, Delta and IV of three contracts side by side",
    concepts: [
      "Compare like with like: the same stock, the same expiration date, all calls or all puts. Then see how big the bid-ask spread is next to the price. $0.20 is small change on a $6 contract and a third of a $0.60 one.",
      "Then look at three columns. High OI usually makes trading easier. A high Delta follows the stock closely, up and down. A high IV means relatively expensive by the model, not overpriced. Each column answers one question, and none of them picks the “best” contract.",
    ],
    example:
      "Three calls with 90 days left: the $95 strike is quoted 8.10 / 8.70, the $100 strike 5.60 / 6.00 and the $105 strike 3.40 / 3.90. A round trip costs $60, $40 and $50, or 7%, 7% and 13% of the price. The cheapest one is the most expensive to get in and out of.",
    practice:
      "Now three puts with the same expiration, each with its quote, OI and IV. A: 3.60 / 4.00, 5900, 33%. B: 5.30 / 5.80, 9900, 30%. C: 7.90 / 8.50, 4600, 32%. Going by OI, which should be the easiest to trade? Going by IV, which is relatively expensive? Check: B and A.",
    questions: [
      {
        prompt: "A is quoted 5.60 / 6.00, B 0.80 / 1.00. Which loses a bigger part of its price on a round trip?",
        choices: ["A, at $40 a contract", "Neither: it's cents either way", "B, at $20 a contract"],
        why: "B costs $100 and loses $20, a fifth. A costs $600 and loses $40, less than a tenth.",
      },
      {
        prompt:
          "Two calls expire on the same day: the $95 one is at $8.70, the $105 one at $3.90. What tells you which is relatively expensive?",
        choices: ["The premium", "The OI", "The IV"],
        why: "The $95 call contains intrinsic value, so it should cost more. IV is what compares the two after allowing for that.",
      },
      {
        prompt: "True or false: EDU drops $1. A call with a Delta of 0.68 loses less than one with 0.38.",
        why: "A high Delta follows the stock closely both ways: the first loses about $68, the second about $38.",
      },
    ],
  },
  {
    title: "How far apart can the results of one option be?",
    goal: "list what one option makes or loses at five expiry prices",
    concepts: [
      "One option on its own is called a single leg. Stare at one target price, and you forget what else can happen. So pick five expiry prices instead, a big drop, a small drop, no move, a small rise and a big rise, and work out the net P&L at each.",
      "Look at the losing boxes first: how much can you lose, and from which price on? You picked the five prices yourself; they aren't equally likely. Two wins and three losses say nothing about your chance of winning.",
    ],
    example:
      "You pay $500 for a call with a $100 strike. At $80, $95 and $100 you lose $500. At $110 you make $500, and at $125 you make $2,000. The last one catches your eye, but the stock has to climb 25% first.",
    practice:
      "Under “Tools,” open the “Options payoff lab” and choose “Long Put,” leaving the strike at 100 and the premium at 5. Set “Expiry price” to 80, 95, 100, 105 and 120 in turn, working out each result before you look. Then circle the prices where everything is lost.",
    questions: [
      {
        prompt:
          "You bought a put with a $100 strike and a $5 premium. The stock is at $80 at expiration. What does one contract make?",
        why: "It makes $15 a share, or $1,500 a contract. $2,000 forgets the $5 premium.",
      },
      {
        prompt: "Three of your five boxes lose money. Does that make the chance of a loss 60%?",
        choices: [
          "No, the five aren't equally likely",
          "Yes, three out of five is 60%",
          "No, fees aren't included yet",
        ],
        why: "You picked the five prices yourself, and their chances differ. Adding fees doesn't turn them into a probability.",
      },
      {
        prompt: "True or false: the buyer of a $100 call loses the same amount at $80 as at $95.",
        why: "Neither price is above the strike, so the call is worthless. Another $15 down costs nothing more.",
      },
    ],
  },
  {
    title: "What if a spread ends up between its strikes?",
    goal: "say what you're left with once a spread has expired and the market has closed",
    concepts: [
      "Your bull call spread has a $100 call you bought and a $110 call you sold. The stock ends at $106. The $110 leg is worthless, and the $100 leg is normally exercised automatically: you pay $10,000 and receive 100 shares.",
      "You can't sell the shares until the next trading day, and one piece of bad news can push your loss past the old limit. A leg right next to its strike may still be assigned after the close. If you want none of this, close both legs before the market does.",
    ],
    example:
      "Your $100/$110 spread cost $5 a share and ends at $106, a $100 gain on paper. You pay $10,000 for 100 shares, and on Monday they open at $92. That's $800 lost on the shares plus the $500 you paid: $1,300, far more than the $500 that was supposed to be the limit.",
    practice:
      "Open the “Options payoff lab,” choose “Bull Call Spread,” change the strikes to 100 and 110 and set “Expiry price” to 98, 106 and 112 in turn. What are you left with after the close? Check: nothing; 100 shares; nothing, because 100 shares come in and go out again.",
    questions: [
      {
        prompt:
          "A call spread, $100 bought and $110 sold, ends at $106. What are you most likely left with after the close?",
        choices: [
          "Nothing, since the legs cancel out",
          "100 shares owed, sold for $11,000",
          "100 shares, bought for $10,000",
        ],
        why: "Only the $100 leg is exercised, and there's nothing to cancel it. The shares stay with you.",
      },
      {
        prompt:
          "It's almost the close on expiration day, and EDU is at $109.80. You bought the $100 call and sold the $110 call. How do you come out clean?",
        choices: ["Wait: it isn't at $110 yet", "Sell only the call you bought", "Close both legs"],
        why: "This close to $110, you could be assigned even after the close. If you sell only the call you bought, the duty remains.",
      },
      {
        prompt:
          "True or false: a spread can lose $500 at most. It ends between its strikes, and by Monday that limit no longer holds.",
        why: "The leg you bought is exercised and leaves you with 100 shares. Whatever they drop on Monday comes on top.",
      },
    ],
  },
  {
    title: "How do you keep a journal you can learn from?",
    goal: "keep facts, assumptions and results apart in your journal",
    concepts: [
      "A good journal has three kinds of entries. Facts: numbers others could have checked at the time. Assumptions: what you think will happen. Results: what actually happened. Mix them up, and later you won't find out where you went wrong.",
      "Don't change an assumption after the fact. If you were wrong, add a new line below it. Rewrite the old one until it looks right, and your journal gets prettier while you learn nothing.",
    ],
    example:
      "Fact: EDU is at $100, and a call with 64 days left costs $500. Assumption: after the product launch, it will go above $105 before expiration. Result: the launch was postponed, EDU ended at $103, and I lost $200. Now you can see it: the date was wrong.",
    practice:
      "Under “Tools,” open the “Options payoff lab,” choose “Journal” under “More features” and read what you saved over the last few days. Label each sentence a fact, an assumption or a result. If one doesn't fit, think about how you'd write it next time.",
    questions: [
      {
        prompt: "Which of these belongs under facts?",
        choices: ["EDU was at $100 when I bought", "EDU's earnings will impress", "The market undervalues EDU"],
        why: "A quote can be checked at the time. “Undervalues” is your opinion, and written down as a fact it can't be tested.",
      },
      {
        prompt: "You assumed “above $105 within a week,” and it didn't happen. What do you do with the entry?",
        choices: ["Change it to “within a month”", "Keep it and add a new line", "Delete it so it can't mislead me"],
        why: "Only the original shows that the date was wrong. Change it to a month, and the mistake disappears.",
      },
      {
        prompt:
          "True or false: “EDU fell 8% this week” goes under facts, and “it fell too far” goes under assumptions.",
        why: "Anyone can look up how far it fell. Whether that's too far is your opinion, and only time will tell.",
      },
    ],
  },
  {
    title: "Would your plan survive the worst day?",
    goal: "add a worst day to your plan, then decide how much risk to cut",
    concepts: [
      "A stop order says: sell if the stock falls to $95. But bad news often comes after the close, and the next day EDU opens at $85 without a single trade in between. That's a gap, and your order gets filled at around $85.",
      "Bad things tend to happen on the same day. The stock plunges, IV soars, bid-ask spreads widen, and your broker may raise your margin, the money you have to put up as security. A stress test has to try them together, not one at a time.",
    ],
    example:
      "You sell a $90 put with 30 days left for $43. The next day EDU falls from $100 to $90. With IV still at 30%, buying it back costs $304; with IV up to 45% as well, it costs $455. The stock isn't even below the strike, and you're down $412.",
    practice:
      "In the “Options payoff lab,” choose “Stress test” under “More features,” then “Cash-Secured Put” with a premium of 0.43. Set “Price shock” to 20, “Days elapsed” to 1 and “Volatility shift” to 15. The worst column under “P&L against cost” loses about $1,041. If that's past your limit, use another strategy.",
    questions: [
      {
        prompt:
          "You own 100 shares of EDU with a stop at $95. Overnight it gaps down and opens at $85. Roughly what price do you get?",
        why: "Nobody traded between $95 and $85, so you get a price near the open. A stop price isn't a guaranteed price.",
      },
      {
        prompt: "You sold a put. Which of these is closest to your worst day?",
        choices: ["Stock down 10%, IV unchanged", "Stock down 10%, IV way up", "Stock unchanged, IV way up"],
        why: "A falling stock and a rising IV both make the put more expensive, so the seller is hit twice. Testing one at a time understates the loss.",
      },
      {
        prompt:
          "True or false: your stress test tried a 20% drop. If the stock really drops 30%, a put you sold loses more than the worst column shows.",
        why: "The table only covers the shocks you entered. Bigger gaps, slippage and early assignment aren't in it.",
      },
    ],
  },
  {
    title: "You made money, but was it a good decision?",
    goal: "judge how good your own decisions were before looking at the P&L",
    concepts: [
      "A decision and its result are two different things. You can follow your plan and lose, or blow through your limit and win. So start your review with three questions: Was the view clear? Did I stay within the limit? Did I get in and out as planned?",
      "A few wins don't prove any skill. The chance of five heads in a row is about 3%, so out of a thousand people tossing coins, thirty or so look like experts. Only a long record, losses included, shows whether a method works.",
    ],
    example:
      "A pays $305 for 5 out-of-the-money calls, writes down no view and no exit, and makes $600. B writes down a view, a limit and an exit, sticks to them and loses $110. Both knew the most they could lose. But whether the approach is worth repeating, only B's notes can tell.",
    practice:
      "Open the “Options payoff lab,” choose “Journal” under “More features” and cover the paper results. For each entry, just ask: Does the view name a date and a price? Is there a limit? Could I tell when to get out? Then write down one thing to change.",
    questions: [
      {
        prompt: "Three practice trades: which was the best decision?",
        choices: [
          "Bought on the signal, lost $120",
          "Bought before the signal, made $400",
          "Skipped the signal, avoided a loss",
        ],
        why: "A good decision is one that follows the plan, whatever the result. Skipping the trade was just lucky, and it made the plan pointless.",
      },
      {
        prompt: "You've made money on five practice trades in a row. What's a sensible way to look at it?",
        choices: [
          "The method works; double the size",
          "It may be luck; keep recording",
          "That's enough wins; a loss is due",
        ],
        why: "Five is too few, and luck can do that too. Double the size, and a single loss can wipe out everything before it.",
      },
      {
        prompt:
          "True or false: you planned to close below $95, did nothing at $94, and it came back to $102. That was a good decision.",
        why: "The result was good, the decision wasn't. Do it again in a stock that keeps falling, and nothing stops the loss.",
      },
    ],
  },
];
