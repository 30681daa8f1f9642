import type { WrittenOptionsDay } from "../../domain/course/optionsCourse";
import type { Translated } from "../../domain/course/writtenCourse";

export const week4: Translated<readonly WrittenOptionsDay[]> = [
  {
    title: "What should you write down before practising on paper",
    goal: "write down your view, your loss limit and your exit before you start",
    concepts: [
      "Before you practise, write three sentences: what you expect and by when; how much you can lose at most; what would make you get out. The last two together are your risk boundary, and they must be written before you see the result.",
      "The order matters: first a loss you can bear, then the contract and the number. If you pick the contract first, you will push the limit up. You practise with simulated money, and a profit on paper is no real return.",
    ],
    example:
      "View: EDU will rise above $102 within 30 days. Limit: $200, so one bull call spread ($100 and $105) that can lose $186 at most. Exit: if the share is still below $100 with 7 days left, close.",
    practice:
      "Open the options payoff lab, choose “Bull Call Spread” and see whether its maximum loss is above $200. Then unfold the form below the result, write your three sentences and save them. If you decide against it, write down why.",
    questions: [
      {
        prompt: "Which of these sentences works as an exit?",
        choices: [
          "Close when things look bad and worry me",
          "Close once the price is back at what I paid",
          "Close if it is below $100 with 7 days left",
        ],
        why: "A date and a price are plain to see when the time comes. “Worry me” can mean anything, and waiting to break even has no end.",
      },
      {
        prompt: "You want to practise buying a call. What do you write down first?",
        choices: ["How much I can lose at most", "How many contracts I buy", "How much I want to make"],
        why: "Only a limit tells which contract, and how many, you can bear. If the number comes first, the limit is just for show.",
      },
      {
        prompt:
          "True or false: three profits in a row with simulated money mean that real money would have made as much.",
        why: "Trades on paper know no slippage, no fees and no fear of losing real money. Their results don't carry over.",
      },
    ],
  },
  {
    title: "What should you compare in three contracts side by side",
    goal: "compare the bid-ask spread, OI, Delta and IV of three contracts side by side",
    concepts: [
      "Compare like with like: the same share, the same expiry date, all calls or all puts. Then see how large the bid-ask spread is against the price: $0.20 is small change in a $6 contract and a third of one at $0.60.",
      "Then look at three columns. A large OI usually makes trading easier. A large Delta follows the share closely, up and down. A high IV means it is relatively dear. Each column answers one question, and none picks the “best” contract.",
    ],
    example:
      "Three calls with the same expiry date. Strike $95: 8.10 / 8.70, OI 8420, Delta 0.68, IV 31%; $100: 5.60 / 6.00, 12600, 0.52, 29%; $105: 3.40 / 3.90, 7780, 0.38, 30%.",
    practice:
      "Go back one page and work out what each of the three loses for going in and out once. Then find the one that is easiest to trade, the one that follows the share most closely and the one with the highest IV. Check: $60, $40, $50; $100, $95, $95.",
    questions: [
      {
        prompt: "A is quoted 5.60 / 6.00, B 0.80 / 1.00. Which loses the larger part of its cost for going in and out?",
        choices: ["B, with $20 a contract", "A, with $40 a contract", "Neither; both spreads are small"],
        why: "B costs $100 and loses $20, a fifth. A costs $600 and loses $40, less than a tenth.",
      },
      {
        prompt:
          "With the same expiry date, the $95 call costs more than twice as much as the $105 call. Is it overpriced?",
        choices: ["Yes, a high price means dear", "Not by that; compare their OI", "Not by that; compare their IV"],
        why: "The $95 call holds intrinsic value, so it should cost more. IV tells which is relatively dear, OI doesn't.",
      },
      {
        prompt:
          "True or false: the contract with the narrowest spread and the largest OI is the one that suits you best.",
        why: "That only means it is easier to get in and out. Whether it suits you depends on your view and your loss limit.",
      },
    ],
  },
  {
    title: "How far apart can the results of a single leg be",
    goal: "list what one option gains or loses at five expiry prices",
    concepts: [
      "An option on its own is a single leg. If you only look at one target price, you forget the others. So choose five expiry prices, a big fall, a small fall, no move, a small rise and a big rise, and work out the net P&L at each.",
      "Look at the losing boxes first: how much can you lose, and from which price on? You chose the five prices yourself; they aren't equally likely. Two gains and three losses say nothing about the chance of winning.",
    ],
    example:
      "You pay $500 for a call with strike $100. At $80, $95 and $100 you lose $500; at $110 you gain $500; at $125 you gain $2,000. The last one catches the eye, but the share has to rise by 25% first.",
    practice:
      "Open the options payoff lab, choose “Long Put” and set the price at expiry to 80, 95, 100, 105 and 120 in turn. Work out each result before you look. Finally, circle the prices at which everything is lost.",
    questions: [
      {
        prompt:
          "You bought a put with strike $100 for a premium of $5. The share ends at $80. What does one contract gain?",
        why: "It gains $15 a share, or $1,500 a contract. $2,000 forgets the $5 premium.",
      },
      {
        prompt: "Three of your five boxes lose money. Is the chance of a loss 60%?",
        choices: ["Yes, three out of five is 60%", "No, the five aren't equally likely", "Yes, but fees come on top"],
        why: "You picked the five prices yourself, and their chances differ. Three divided by five means nothing here.",
      },
      {
        prompt: "True or false: the buyer of a call with strike $100 loses as much at $80 as at $95.",
        why: "Neither price is above the strike, so the call ends worthless. Another $15 down costs nothing more.",
      },
    ],
  },
  {
    title: "What happens when a spread ends between its strikes",
    goal: "say what a spread leaves you with once it has expired",
    concepts: [
      "A bull call spread holds a bought call with strike $100 and a sold one with strike $110. The share ends at $106: the $110 leg is worthless, and the $100 leg is usually exercised automatically. You pay $10,000 and get 100 shares.",
      "You can't sell the shares before the next trading day, and one piece of bad news can push your loss beyond the old cap. A leg right next to its strike may still be assigned after the close. If you want none of this, close both legs before the market does.",
    ],
    example:
      "A spread that cost $5 a share ends at $106, a gain of $100 on paper. You pay $10,000 for 100 shares, and on Monday they open at $92: $800 lost on the shares and the $500 you paid make $1,300, far more than the $500 that used to be the limit.",
    practice:
      "Open the options payoff lab, choose “Bull Call Spread”, change the strikes to 100 and 110 and set the price at expiry to 98, 106 and 112 in turn. Add a sentence each time: what is left after the close?",
    questions: [
      {
        prompt: "A call spread, $100 bought and $110 sold, ends at $106. What is most likely left after the close?",
        choices: [
          "100 shares, paid for with $10,000",
          "Nothing, the two legs cancel out",
          "100 shares owed, sold for $11,000",
        ],
        why: "Only the $100 leg is exercised, and no other leg cancels it. The shares stay with you.",
      },
      {
        prompt:
          "Shortly before the close on the expiry date, EDU is at $109.80. How do you avoid being left with shares or a duty?",
        choices: ["Wait, it isn't at $110 yet", "Sell only the bought leg", "Close both legs"],
        why: "Right next to $110 you may be assigned even after the close. If you sell only the bought leg, the duty remains.",
      },
      {
        prompt: "True or false: a call spread that ends between its strikes can leave you with 100 shares.",
        why: "The bought leg is exercised, the sold one ends worthless, and nobody takes the shares off you. The payoff chart doesn't show this step.",
      },
    ],
  },
  {
    title: "How do you write a journal that makes sense later",
    goal: "keep facts, assumptions and results apart in your journal",
    concepts: [
      "A good journal holds three kinds of sentences. Facts: numbers that others could check at the time. Assumptions: what you think will happen. Results: what really happened. Mix them up, and you will never find out where you went wrong.",
      "Don't change an assumption afterwards. If you were wrong, add a new line below. If you rewrite the old one until it looks right, your journal gets prettier and prettier, and you learn nothing.",
    ],
    example:
      "Fact: EDU is at $100, the call cost $500. Assumption: after the product launch it will be above $105 before expiry. Result: the launch was postponed, EDU ended at $103, $200 lost. Now you can see that the date was wrong.",
    practice:
      "Open the journal in the options payoff lab and read what you saved in the last few days. Mark each sentence as fact, assumption or result. If one fits none of them, think about how to write it next time.",
    questions: [
      {
        prompt: "Which of these sentences belongs under facts?",
        choices: ["EDU's earnings will please", "EDU was at $100 when I bought", "The market underrates EDU"],
        why: "A quote can be checked at the time. “Underrates” is your judgement, and written as a fact it can't be examined.",
      },
      {
        prompt: "You assumed “above $105 within a week”, and it didn't happen. What do you do with the entry?",
        choices: ["Change it to “within a month”", "Delete it, so it misleads nobody", "Keep it and add a new line"],
        why: "Only the old words show that the date was wrong. Change them to a month, and the mistake is gone from sight.",
      },
      {
        prompt: "True or false: a reason you only thought of after the result should be added to the old assumption.",
        why: "It is an explanation after the event and gets a line of its own. Inside the assumption it would look as if you had known.",
      },
    ],
  },
  {
    title: "Would your plan survive the worst day",
    goal: "put a worst day into your plan, then decide how much risk to cut",
    concepts: [
      "A stop order says: sell if the share falls to $95. But bad news often comes after the close, and the next day EDU opens at $85 without a single trade in between. This is a gap, and your order is filled at around $85.",
      "Bad things often come on the same day: the share plunges, IV soars, bid-ask spreads widen, and brokers may raise the margin, the money you have to leave with them as security. A stress test must try them together, not one at a time.",
    ],
    example:
      "You sell a put with strike $90 and 30 days left for $43. The next day EDU falls to $90. With IV still at 30%, buying it back costs $304; with IV up at 45% as well, it costs $455. The share isn't even below the strike, and you have lost $412.",
    practice:
      "Open the stress test in the options payoff lab and choose a structure you have practised. Set the price shock to 20 and the volatility change to 15, and see what the worst row loses. If it is more than your limit, take fewer contracts or another structure.",
    questions: [
      {
        prompt:
          "You own 100 EDU shares with a stop at $95. Overnight they gap and open at $85. At about what price are they sold?",
        why: "Nobody traded between $95 and $85, so you get a price near the open. A stop price is no guaranteed price.",
      },
      {
        prompt: "You sold a put. Which assumption is closer to a worst day?",
        choices: ["The share falls 10%, IV stays", "The share falls 10%, IV soars", "The share stays, IV soars"],
        why: "A falling share and a rising IV both make the put dearer, so its seller is hit twice. Trying one at a time understates the loss.",
      },
      {
        prompt: "True or false: the worst row of a stress test is the most that this practice trade can lose.",
        why: "It only covers the shocks you typed in. Larger gaps, slippage and early assignment aren't in it.",
      },
    ],
  },
  {
    title: "Does a profit in practice mean a good decision",
    goal: "judge your own decisions before looking at the result",
    concepts: [
      "A decision and its result are two things. You can keep to your plan and lose; you can go over your limit and gain. So first ask: was the view written clearly, did I keep to the limit, did I get out as planned?",
      "A few wins prove no skill. The chance of five heads in a row is about 3%, so among a thousand people who toss coins, some thirty look like experts. Only many entries, with the losses among them, show whether a method works.",
    ],
    example:
      "A wrote down no limit, bought 5 calls out of the money and gained $600. B set a limit of $200, closed as planned with 7 days left and lost $110. In ten more tries A may lose everything at any time, while B always knows the most there is to lose.",
    practice:
      "Open the journal in the options payoff lab, pick three entries, cover the results and mark them by those three questions alone. Then write down one thing to change. Seeing the cost clearly and deciding not to trade is a good decision too.",
    questions: [
      {
        prompt: "Three practice trades: which was the best decision?",
        choices: ["No limit written, $400 gained", "Limit exceeded, $150 gained", "Closed as planned, $120 lost"],
        why: "It kept to its written limit and exit. The other two gained, but another time they could lose a lot.",
      },
      {
        prompt: "You gained five times in a row in practice. What is a sensible way to see it?",
        choices: [
          "It may be luck; keep recording",
          "The method works; double the stake",
          "Enough wins; a loss is due now",
        ],
        why: "Five is too few, and luck can do it too. After doubling, a single loss can wipe out all that came before.",
      },
      {
        prompt: "True or false: a practice trade that lost money may still have been a good decision.",
        why: "Even a plan you kept to can end badly. If you only look at the result, you throw good habits away with it.",
      },
    ],
  },
];
