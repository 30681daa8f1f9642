import type { WrittenOptionsDay } from "../../domain/course/optionsCourse";
import type { Translated } from "../../domain/course/writtenCourse";

export const week1: Translated<readonly WrittenOptionsDay[]> = [
  {
    title: "What is bought and sold with an option",
    goal: "say what $500 buys, and how all of it can be lost",
    concepts: [
      "The fictional share EDU stands at $100, and you expect it to rise. Pay $500, and until the expiry date you have the right to buy 100 shares at $100 each. Whether you buy is up to you. This contract is called a call: what you buy is a right, not the shares.",
      "The agreed price per share is the strike; the money you pay is the premium. Premiums are quoted per share and a contract usually covers 100 shares, so $5 means $500, plus fees. A put is the reverse: its buyer may sell at the strike.",
    ],
    example:
      "EDU ends at $90: the market is cheaper, the right is useless, and the whole $500 is lost. If EDU ends at $110, buying at $100 and selling at the market price makes $1,000; less the $500 premium, you gain $500.",
    practice:
      "Look away from the page and tell a friend in one sentence what the $500 bought, and when nothing of it is left. Then take a call quoted at $2: what do you pay, and what can you lose at most? Both answers should be the same.",
    questions: [
      {
        prompt: "You pay $500 for this call. What have you bought?",
        choices: [
          "100 EDU shares that are now yours",
          "The right to buy shares at $100",
          "The duty to buy shares at $100",
        ],
        why: "You choose whether to buy. The shares aren't yours yet; buying them would take another $10,000.",
      },
      {
        prompt: "Another call is quoted at $3. What premium does one contract cost?",
        why: "Quotes are per share, and $3 × 100 shares = $300. Paying just $3 forgets the 100.",
      },
      {
        prompt:
          "True or false: if the share falls sharply after you bought a call, you can simply not buy the shares, and lose only the premium.",
        why: "A buyer has a right and no duty, so letting it go is enough. The premium isn't paid back.",
      },
    ],
  },
  {
    title: "What do buyers and sellers take on",
    goal: "tell who may choose, who must deliver, and who can lose more",
    concepts: [
      "Every option has two sides. The buyer pays the premium and may use the right or let it go; using it is called exercising. The seller takes the premium, and once the buyer exercises, he must do his part.",
      "A buyer can lose the premium at most. A seller can lose more. Whoever sells a call with strike $100 without owning the shares owes a delivery: however high the share climbs, that is what he must pay to get them. The loss has no limit.",
    ],
    example:
      "Sellers of puts have a duty too. A put has strike $100 and EDU ends at $70: the buyer sells his shares, and the seller must pay $10,000 for 100 shares worth only $7,000. After the $500 he took first, he loses $2,500.",
    practice:
      "Draw a table with a row for calls and one for puts, a column for buyers and one for sellers. Write into each of the four boxes who may buy or sell, and who must. Then circle the two boxes where losses can go far beyond the premium.",
    questions: [
      {
        prompt: "EDU has risen to $130, and the buyer of a call exercises at $100. What must the seller do?",
        choices: ["Deliver 100 shares at $100", "Deliver 100 shares at $130", "Pay the $500 premium back"],
        why: "The seller agreed to $100 when he took the money. The market price of $130 doesn't change that.",
      },
      {
        prompt:
          "You sell a call with strike $100 for $500 without owning the shares. The share ends at $130. What do you lose?",
        why: "Buying and delivering the shares costs you $3,000, less the $500 you took: $2,500. Only a buyer's loss stops at $500.",
      },
      {
        prompt: "True or false: when the buyer of a put exercises, the seller must buy the shares at the strike.",
        why: "The buyer may sell, so the seller has to buy. It is the seller of a call who must deliver shares.",
      },
    ],
  },
  {
    title: "Who acts in exercise, assignment and settlement",
    goal: "trace where 100 shares and $10,000 go after an exercise",
    concepts: [
      "The buyer of a US-listed share option can exercise on any trading day up to and including the expiry date. A seller is then picked by lot or in a similar way to do his part. This is called assignment, and he only hears of it afterwards.",
      "With a strike of $100, the buyer of a call pays $10,000 and gets 100 shares; the buyer of a put hands over 100 shares and gets $10,000. This exchange is called settlement. If you don't want to deal with shares, you can close early: sell what you bought, buy back what you sold.",
    ],
    example:
      "You own 100 EDU shares and sold a call with strike $100. At $120 you are assigned: 100 shares leave your account and $10,000 comes in. The shares were worth $12,000, and the $2,000 on top went to the buyer. What you got for it is the $500 premium you took earlier.",
    practice:
      "Write down buyer and seller and draw two arrows between them, one for 100 shares and one for $10,000. Do it for a call with strike $100, then for a put with the same strike. The arrows should point the opposite way.",
    questions: [
      {
        prompt: "A call you sold has 20 days left. When can you be assigned?",
        choices: ["Only on the expiry date", "Once you were told and agreed", "On any trading day from now on"],
        why: "Buyers needn't wait for expiry. The notice comes afterwards, and nobody asks whether you agree.",
      },
      {
        prompt: "You exercise a put you bought, with strike $100. What happens at settlement?",
        choices: [
          "You deliver 100 shares and get $10,000",
          "You pay $10,000 and get 100 shares",
          "You get the difference; no shares move",
        ],
        why: "A put is a right to sell, so you hand over shares and get money. Paying for shares is what the buyer of a call does.",
      },
      {
        prompt: "True or false: a seller who gets an assignment notice still has time to close and avoid it.",
        why: "When the notice arrives, the assignment has already happened. Only closing before then avoids it.",
      },
    ],
  },
  {
    title: "Does a bought option end in profit or loss",
    goal: "read the result at any share price off the payoff chart",
    concepts: [
      "On the expiry date only one thing counts: what exercising brings. With the share at $100 or below, a call with strike $100 ends worthless and the whole $500 premium is lost. Above $100, each further $1 adds $100 to the value of a contract.",
      "Join the net P&L at every expiry price into a line, and you have the payoff chart. The call's line runs flat in the loss area and starts to rise beyond the strike. The put's line is the mirror image: it rises as the share falls below the strike.",
    ],
    example:
      "The chart below shows the share price at expiry from left to right and the net P&L per share from bottom to top, with a premium of $5. At $85 the call loses $5 and the put gains $10; at $115 it is the other way round. Switch between “Long Call” and “Long Put” to compare, and multiply by 100 for one contract.",
    practice:
      "Without the chart, write down what the call and the put gain or lose per share at $90, $100 and $110. Then go back one page and check. At which share price do both buyers lose everything?",
    questions: [
      {
        prompt: "You paid $500 for a call with strike $100. The share ends at $98. What is your net P&L?",
        why: "The share isn't above the strike, so the call ends worthless and all $500 are lost. $2 short is as bad as $20 short.",
      },
      {
        prompt: "A put has strike $100 and premium $5. The share ends at $90. What is the net P&L of one contract?",
        why: "It brings $10 a share; less $5, one contract gains $500. +$1,000 forgets the premium.",
      },
      {
        prompt:
          "True or false: if the share ends at exactly $100, a call and a put with strike $100 both end worthless.",
        why: "Anyone can trade at the market price, so exercising brings nothing. Even a share that stands still can cost a buyer everything.",
      },
    ],
  },
  {
    title: "Why isn't passing the strike enough to break even",
    goal: "work out the expiry prices at which a call and a put break even",
    concepts: [
      "Once the share has passed the strike, you first have to earn the premium back. A call breaks even at expiry at strike plus premium: $100 + $5 = $105. This is the breakeven price; fees put it a little higher.",
      "A put needs a falling share, so you subtract: $100 − $5 = $95. The breakeven price only speaks about expiry. If you close earlier, what counts is whether you sell for more than you paid.",
    ],
    example:
      "A call has strike $100 and premium $5. At $102 on expiry you get $200 back and lose $300; at $105 you get $500 back and break even; at $108 you get $800 back and gain $300. Between $100 and $105 you only lose less.",
    practice:
      "Open the “Payoff sandbox” under “Tools” and move “Expiry price”, the share price at expiry, slowly from $100 to $110. Note where the net P&L turns positive. Then switch to “Buy a put”, work out the breakeven price yourself and compare it with the page.",
    questions: [
      {
        prompt: "What is the breakeven price at expiry of a call with strike $100 and premium $3?",
        why: "Beyond the strike the share still has to earn $3 back, so it is $103. $97 is how a put is worked out.",
      },
      {
        prompt: "Before expiry, you want to sell a call that cost you $5 a share. How do you know whether you gain?",
        choices: [
          "See whether the share is above $105",
          "See whether it sells for more than $5",
          "See whether the share is above $100",
        ],
        why: "Before expiry you compare what you paid with what you get. $105 only tells the result at expiry.",
      },
      {
        prompt: "True or false: a call with strike $100 and premium $5 makes money if the share ends at $103.",
        why: "You get $300 back for the $500 you paid and lose $200. Only above $105 do you gain.",
      },
    ],
  },
  {
    title: "How do you read the quotes in an option chain",
    goal: "work out from bid and ask what going in and out costs",
    concepts: [
      "An option chain lists the options on one share by expiry date and strike. Each row has two prices. The bid is what others will pay: you get it when you sell. The ask is what others want: you pay it when you buy.",
      "Ask minus bid is the bid-ask spread, and you pay it for going in and out once. Volume counts the contracts traded today, open interest (OI) those not yet closed. If both are large and the spread is narrow, liquidity is better, but no trade is promised.",
    ],
    example:
      "A call is quoted 5.60 / 6.00: the bid first, then the ask. You buy for $600, and selling at once brings only $560: $40 lost although the share hasn't moved. If the ask had jumped to $6.10 when you ordered, the $10 on top would be slippage.",
    practice:
      "A is quoted 1.00 / 1.10, B 0.30 / 0.50. Buy one of each and sell it at once: how much do you lose, and what part of the cost is it? Check: A $10, about a tenth; B $20, four tenths.",
    questions: [
      {
        prompt: "A call has a bid of $5.60 and an ask of $6.00. About what do you pay to buy one right now?",
        why: "You buy at the ask: $6.00 × 100 = $600. $560 is what you would get for selling.",
      },
      {
        prompt: "Bid $2.00, ask $2.80. You buy a contract and sell it at once. About how much do you lose?",
        why: "The spread of $0.80 × 100 = $80. The share hasn't moved, and almost three tenths of your money are gone.",
      },
      {
        prompt: "True or false: even in a contract with a very large open interest, your order may not be filled.",
        why: "Open interest only counts contracts not yet closed. If nobody trades at your price, your order keeps waiting.",
      },
    ],
  },
  {
    title: "How much money hangs on one contract",
    goal: "turn a quote into what you pay now and what you may need later",
    concepts: [
      "Multiply the quote by the contract's multiplier to get the money for one contract. The multiplier is usually 100, so a quote of $2.50 means $250. After a split or merger a contract may stand for another number of shares; its description tells.",
      "Besides the premium there is a much larger sum. If a put you sold is assigned, you pay 100 times the strike for the shares. If a call you bought still has value at expiry, it is usually exercised automatically nowadays, and you pay just as much.",
    ],
    example:
      "A call with strike $100 is quoted at $5: buying it takes $500, exercising it at expiry another $10,000. With $1,200 in your account the second step is out of reach, so you have to close before expiry. Otherwise your broker may close for you, at a price you don't choose.",
    practice:
      "Work out three sums: buying a call quoted at $1.80, being assigned on a put you sold with strike $50, and exercising a call with strike $120. Check: $180, $5,000, $12,000.",
    questions: [
      {
        prompt: "You have $1,200 and a call is quoted at $5. What is left after buying two, fees aside?",
        why: "Two cost $1,000, which leaves $200. $1,190 forgets to multiply by 100.",
      },
      {
        prompt: "You sold a put with strike $90 for $500. How much must you pay for the shares if you are assigned?",
        why: "$90 × 100 shares = $9,000. The $500 you took cover only a small part of it.",
      },
      {
        prompt: "True or false: after a share split, an existing contract may no longer stand for 100 shares.",
        why: "Contracts can be adjusted to the split. If you go on multiplying by 100, you get both cost and duty wrong.",
      },
    ],
  },
];
