import type { WrittenOptionsDay } from "../../domain/course/optionsCourse";
import type { Translated } from "../../domain/course/writtenCourse";

export const week1: Translated<readonly WrittenOptionsDay[]> = [
  {
    title: "What do you actually buy with an option?",
    goal: "say what $500 buys, and how you can lose all of it",
    concepts: [
      "EDU is a made-up stock trading at $100, and you think it will go up. For $500 you get the right to buy 100 shares at $100 each at any time in the next 64 days. Whether you buy is up to you. This contract is a call: what you own is a right, not the shares.",
      "The agreed price per share is the strike, and what you pay for the right is the premium. Premiums are quoted per share and a contract usually covers 100 shares, so $5 means $500, plus fees. A put works the other way: its buyer has the right to sell at the strike.",
    ],
    example:
      "Say EDU is down to $90 at expiry. Shares are cheaper in the market, the right is useless, and the whole $500 is gone. If EDU is at $110 instead, buying at $100 and selling at the market price makes $1,000. Take off the $500 premium and you are up $500.",
    practice:
      "Look away from the screen and tell a friend in one sentence what the $500 bought, and when nothing would be left of it. Then take a call quoted at $2: what does it cost, and what is the most you can lose? The two answers should match.",
    questions: [
      {
        prompt: "You pay $500 for this call. What have you bought?",
        choices: ["The right to buy shares at $100", "100 shares of EDU, now yours", "The duty to buy shares at $100"],
        why: "Buying is up to you. The shares aren't yours yet, and getting them would take another $10,000.",
      },
      {
        prompt: "The same call with only 23 days left is quoted at $3. What premium do you pay for one contract?",
        why: "Quotes are per share, so $3 × 100 shares = $300. Paying just $3 forgets the 100.",
      },
      {
        prompt:
          "True or false: you bought a call and no longer want the shares. The seller has to give the premium back.",
        why: "The premium paid for having the choice all this time. If you let the right go, the seller still keeps it.",
      },
    ],
  },
  {
    title: "What do buyers and sellers each take on?",
    goal: "tell who gets to choose, who has to comply, and who can lose more",
    concepts: [
      "Every option has two sides. The buyer pays the premium and can use the right or let it go; using it is called exercising. The seller collects the premium and, once the buyer exercises, has to comply.",
      "The most a buyer can lose is the premium. That isn't true for a seller. If you sell a call with a $100 strike and don't own the stock, you have promised 100 shares you don't have. You will have to buy them at whatever they cost by then, so there is no limit to the loss.",
    ],
    example:
      "Put sellers have a duty too. Take a put with a $100 strike, with EDU at $70 at expiry. The buyer sells, and the seller has to pay $10,000 for 100 shares worth $7,000. After the $500 collected up front, the seller is down $2,500.",
    practice:
      "Draw a table with rows for calls and puts and columns for buyer and seller. In each box, write who may buy or sell, and who has to. Then circle the two boxes where the loss can go far beyond the premium.",
    questions: [
      {
        prompt: "EDU has risen to $130, and the buyer of a $100 call exercises. What does the seller have to do?",
        choices: ["Deliver 100 shares at $130", "Return the $500 premium", "Deliver 100 shares at $100"],
        why: "The seller agreed to $100 when taking the money. A market price of $130 doesn't change the deal.",
      },
      {
        prompt:
          "You don't own the stock and sell a $100 call for $500. EDU is at $130 at expiry. How much do you lose?",
        why: "Delivering the shares costs you $3,000. Less the $500 you collected, that's $2,500. Only a buyer's loss would stop at $500.",
      },
      {
        prompt: "True or false: when the buyer of a put exercises, the seller delivers 100 shares at the strike.",
        why: "A put's buyer is selling shares, so the seller has to buy them. It's the seller of a call who delivers.",
      },
    ],
  },
  {
    title: "Exercise, assignment, settlement: whose turn is it?",
    goal: "trace where 100 shares and $10,000 go after an exercise",
    concepts: [
      "With options on US-listed stocks, the buyer can exercise on any trading day through the expiration date. When someone does, a seller is picked, often by lottery, to fulfill the contract. That's called assignment, and the seller only finds out afterward.",
      "With a $100 strike, a call buyer pays $10,000 and receives 100 shares; a put buyer hands over 100 shares and receives $10,000. That exchange is settlement. If you don't want to deal with shares, close your position early: sell what you bought, or buy back what you sold.",
    ],
    example:
      "You own 100 shares of EDU and sold a call with a $100 strike. With the stock at $120, you're assigned: 100 shares leave your account and $10,000 comes in. The shares were worth $12,000, and the extra $2,000 goes to the buyer. What you got for it was the $500 premium.",
    practice:
      "Write down buyer and seller and draw two arrows between them, one for 100 shares and one for $10,000. Do it for a call with a $100 strike, then for a put with the same strike. The arrows should point in opposite directions.",
    questions: [
      {
        prompt: "A call you sold has 20 days left. When could you be assigned?",
        choices: ["On the expiration date only", "After you're notified and agree", "On any trading day from now on"],
        why: "Buyers don't have to wait for expiration. You're told after the fact, and nobody asks whether you agree.",
      },
      {
        prompt: "You own a put with a $100 strike and exercise it now. What happens at settlement?",
        choices: [
          "You pay $10,000 for 100 shares",
          "You deliver 100 shares for $10,000",
          "You're paid the difference in cash",
        ],
        why: "A put is a right to sell, so shares go out and money comes in. Paying for shares is what a call buyer does.",
      },
      {
        prompt:
          "True or false: by the time a seller reads the assignment notice in the morning, it's too late to close.",
        why: "When the notice arrives, the assignment has already happened. The only way around it is to close beforehand.",
      },
    ],
  },
  {
    title: "At expiration, is a bought option up or down?",
    goal: "read the result at any stock price off a payoff chart",
    concepts: [
      "On the expiration date, all that counts is what exercising would bring. With the stock at $100 or lower, a call with a $100 strike is worthless and the whole $500 premium is gone. Above $100, every extra dollar adds $100 per contract.",
      "Plot the net profit or loss at every expiry price and join the points: that's a payoff chart. A call's line runs flat in the loss zone, then climbs to the right once it passes the strike. A put's line is the mirror image, climbing as the stock falls below the strike.",
    ],
    example:
      "The chart below runs from low to high stock prices at expiration; the vertical axis is net P&L per share, with a $5 premium. At $85 the call is down $5 and the put up $10. At $115 it's the other way around. Switch between “Long Call” and “Long Put,” and multiply by 100 for one contract.",
    practice:
      "On paper, take a call and a put, each with a $100 strike and a $5 premium. What does each make or lose per share with the stock at $90, $98 and $110? Check: −$5, −$5 and +$5 for the call; +$5, −$3 and −$5 for the put.",
    questions: [
      {
        prompt: "You paid $500 for a call with a $100 strike. The stock is at $98 at expiration. What's your net P&L?",
        why: "The stock isn't above the strike, so the call is worthless and all $500 is gone. Missing by $2 is as bad as missing by $20.",
      },
      {
        prompt:
          "You bought a put with a $100 strike for $5. The stock is at $90 at expiration. What's the net P&L per contract?",
        why: "It brings in $10 a share; take off $5 and a contract is up $500. +$1,000 forgets the premium.",
      },
      {
        prompt:
          "True or false: a $100 call and a $100 put cost $500 each. At expiration the stock is at $100, so together you break even.",
        why: "Right at the strike, exercising brings in nothing. Both are worthless, and you're out $1,000.",
      },
    ],
  },
  {
    title: "Why isn't getting past the strike enough?",
    goal: "work out where a call and a put break even at expiration",
    concepts: [
      "Once the stock passes the strike, you first have to earn back the premium. At expiration a call breaks even at the strike plus the premium: $100 + $5 = $105. That's the breakeven price. Fees push it a little higher.",
      "A put needs the stock to fall, so you subtract: $100 − $5 = $95. The breakeven price only applies at expiration. If you close earlier, just compare what you get with what you paid.",
    ],
    example:
      "A call has a $100 strike and cost $5. At $102 you get $200 back and lose $300. At $105 you get $500 back and break even. At $108 you get $800 back and make $300. Between $100 and $105, you're only losing less.",
    practice:
      "Under “Tools,” open the “Payoff sandbox” and slide “Expiry price,” where the underlying stock ends up, slowly from $100 to $110. Where does “Net P&L at expiry” turn positive? Then tap “Buy a put,” work out the breakeven yourself and compare.",
    questions: [
      {
        prompt: "A call has a $100 strike and a $3 premium. Where does it break even at expiration?",
        why: "Past the strike, the stock still has to earn back $3, so it's $103. $97 is how you'd work out a put.",
      },
      {
        prompt: "You paid $5 a share for a $100 call and want to sell before expiration. How do you know if you're up?",
        choices: [
          "See if the stock is above $105",
          "See if the call sells for over $5",
          "See if the stock is above $100",
        ],
        why: "Before expiration, compare only what you paid with what you get. $105 is for judging the result at expiration.",
      },
      {
        prompt:
          "True or false: you bought a call with a $100 strike for $5. With the stock at $103 at expiration, one contract loses $200.",
        why: "You get $300 back on the $500 you paid. The stock is past the strike, but only above $105 would you make money.",
      },
    ],
  },
  {
    title: "How do you read the quotes in an option chain?",
    goal: "use the bid and the ask to work out what a round trip costs",
    concepts: [
      "An option chain lists a stock's options by expiration date and strike. Each row has two prices. The bid is what others will pay, and what you get when you sell. The ask is what others want, and what you pay when you buy.",
      "The ask minus the bid is the bid-ask spread, and a round trip costs you that much. Volume counts the contracts traded today; open interest (OI) counts those still open. When both are high and the spread is narrow, it's usually easier to trade near the quote. That's called good liquidity.",
    ],
    example:
      "A call with 90 days left is quoted 5.60 / 6.00: bid first, then ask. Buy it for $600, sell it right away, and you get $560. You're down $40 and the stock hasn't moved. If the ask had jumped to $6.10 as you ordered, the extra $10 would be slippage.",
    practice:
      "A is quoted 1.00 / 1.10, B 0.30 / 0.50. Buy one of each and sell it right back: how much do you lose, and what share of the cost is that? Check: A loses $10, about a tenth; B loses $20, four tenths.",
    questions: [
      {
        prompt: "A call has a $5.60 bid and a $6.00 ask. Roughly what do you pay to buy one right now?",
        why: "You buy at the ask: $6.00 × 100 = $600. $560 is what you'd get for selling.",
      },
      {
        prompt:
          "The bid is $2.00 and the ask $2.80. You buy one contract and sell it right back. How much do you lose?",
        why: "The spread is $0.80 × 100 = $80. The stock hasn't moved, and nearly three tenths of your money is gone.",
      },
      {
        prompt: "True or false: open interest is 9,000. Nobody trades or exercises today, and it stays at 9,000.",
        why: "It counts contracts that are still open, so without trades it doesn't change. Volume is the one that starts from zero each day.",
      },
    ],
  },
  {
    title: "How much money rides on one contract?",
    goal: "turn a quote into what you pay now and what you might need later",
    concepts: [
      "Multiply the quote by the contract's multiplier to get the price of one contract. The multiplier is usually 100, so a $2.50 quote means $250. After a stock split, you normally still multiply the quote and the strike by 100, but the shares that change hands may not be 100. The contract's terms tell you.",
      "Besides the premium, there's a much bigger sum. If you're assigned on a put you sold, you pay 100 times the strike for the shares. And if a call you bought still has value at expiration, it's normally exercised automatically these days, which costs just as much.",
    ],
    example:
      "A call with a $100 strike is quoted at $5: $500 to buy it, another $10,000 to exercise it at expiration. With $1,200 in the account, that second step is out of reach, so you have to close before then. Otherwise your broker may close it for you, at whatever price there is.",
    practice:
      "Work out three amounts: buying a call quoted at $1.80, being assigned on a put you sold with a $50 strike, and exercising a call with a $120 strike. Check: $180, $5,000 and $12,000.",
    questions: [
      {
        prompt: "You have $1,200, and a call is quoted at $5. What's left after buying two, fees aside?",
        why: "Two cost $1,000, which leaves $200. $1,190 forgets to multiply by 100.",
      },
      {
        prompt:
          "You sold a put with a $90 strike and six months left for $500. If you're assigned, what do the shares cost you?",
        why: "$90 × 100 = $9,000. The $500 you collected covers only a small part of it.",
      },
      {
        prompt:
          "True or false: after a split, a contract delivers 150 shares, and the strike is still $100. Exercising the call costs $10,000.",
        why: "The strike is still multiplied by 100. Multiplying by the 150 shares would wrongly give $15,000.",
      },
    ],
  },
];
