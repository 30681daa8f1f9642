/*
 * Supplies the English wording for seven consecutive lessons on options, running from win rate
 * against loss size through covered positions, spreads and protection to position sizing. It is
 * plain data with no logic: one exported array whose element shape comes from the two imported
 * types, both erased at compile time. Within a day the text builds from goal to concepts, a worked
 * example, a practice task and three questions, and the later parts reuse figures set up earlier.
 * Questions without choices ask for a number or a true-or-false verdict. No field marks the right
 * answer; only the why text argues for it.
 */
import type { WrittenOptionsDay } from "../../domain/course/optionsCourse";
import type { Translated } from "../../domain/course/writtenCourse";

/**
 * Figures recur across fields and days, so change them together. The at-the-money call at $343 and
 * the $100/$105 spread at $186 return in the sizing day, where a $500 limit gives 500 ÷ 343 =
 * 1.45, so 1 call, and 500 ÷ 186 = 2.68, so 2 spreads. Some amounts are per share and others per
 * contract of 100 shares: the call falling from $5.14 to $4.50 loses $0.64 a share, which the text
 * gives as $64. Quoted names such as “Expiry price” tell the learner what to look for on screen,
 * so they must match the labels shown there. The readonly array type rejects mutation at compile
 * time only.
 */
export const week3: Translated<readonly WrittenOptionsDay[]> = [
  {
    title: "You win most of the time, so why the big loss?",
    goal: "put the win rate and the size of wins and losses together into a total",
    concepts: [
      "Nine times out of ten you make $50, and once you lose $500. That's a 90% win rate, and you're still down $50, because the $450 you made doesn't cover that one loss. Asking how often you win isn't enough. Ask how big the loss is when you don't.",
      "Selling out-of-the-money options often looks like this: small money most of the time, and every so often a loss that takes much of it back. The probability of profit shown by trading tools comes from a model. It counts a one-cent gain as a win and ignores how big the losses are.",
    ],
    example:
      "With EDU at $100, you sell a $90 put with 30 days left for $43. The model gives it about an 88% chance of expiring worthless, and then the money is yours. But if the stock is at $80 at expiration, you lose $957, and it takes more than twenty wins to make that back.",
    practice:
      "Out of ten trades, you win eight at $50 each and lose two at $150 each. Work out the total, then double each loss. What is the total now, and has the win rate changed? Check: up $100 at first, down $200 after doubling, with an 80% win rate both times.",
    questions: [
      {
        prompt: "You make $100 eight times and lose $450 twice. What's the total?",
        why: "$800 made and $900 lost is −$100. +$350 leaves out the second loss.",
      },
      {
        prompt:
          "A strategy advertises an “85% probability of profit.” Which number should you ask for before trading it?",
        choices: ["How much a losing trade loses", "How many wins in a row it had", "How many days each trade takes"],
        why: "The probability leaves out the size of the losses, and one big loss can eat up many small gains. A winning streak won't show you that either.",
      },
      {
        prompt: "True or false: you win four trades at $300 each and lose six at $150 each. In total, you lose money.",
        why: "You make $1,200 and lose $900, so you're up $300. Counting only wins and losses makes it look like a loss.",
      },
    ],
  },
  {
    title: "Call or put: what should you ask first?",
    goal: "state the direction, the date, the distance and the loss you can bear before choosing a call or a put",
    concepts: [
      "Expect a rise, think call; expect a fall, think put. But that only settles the direction. You also need a date and a distance: by when, and how far? If the stock moves too late, you can be right about the direction and still lose the whole premium.",
      "There's a fourth question, and it comes first: can you bear to lose all of this money? In a $1,200 account, a single $500 call is 42%. If that's too much, find a contract that can lose less, or skip the trade. If you can bear it and it fits your view, go ahead with your plan.",
    ],
    example:
      "The call and the put below can each lose $5 a share at most. At expiration, the call makes money only above $105 and the put only below $95; anywhere in between, both lose. If the move you expect doesn't reach either price, being right about the direction won't help.",
    practice:
      "Fill in this sentence: I think EDU will be above or below a certain price by a certain date, and I'm willing to lose so much at most. If a part is missing, don't pick a contract yet. If it's complete, compare: with a $5 premium, a call needs $105 and a put $95. Does your price get there?",
    questions: [
      {
        prompt:
          "You buy an at-the-money call with 30 days left. EDU stays at $100 and only takes off on day 40. How does it end?",
        choices: [
          "You were right, so you make money",
          "You get most of your money back",
          "It expired, and the premium is gone",
        ],
        why: "On day 30 the stock hadn't moved, and the call expired worthless. The jump afterward has nothing to do with it.",
      },
      {
        prompt:
          "You expect a big rise within three weeks and can bear to lose $400. A 30-day call costs $343, a 64-day call $500. Which one?",
        choices: [
          "The 64-day call, sold if it's down $400",
          "Neither, because you could lose it all",
          "The 30-day call: it fits the date and the loss",
        ],
        why: "Three weeks fit into 30 days, and the most it can lose is $343. If the 64-day call drops fast, it can lose more than $400 before you can sell.",
      },
      {
        prompt:
          "True or false: your plan says “above $108 within 90 days,” but you buy a 30-day call. The dates don't match.",
        why: "If the rise comes in the last 60 days, the call is long gone. Waiting 90 days takes a longer contract, and that costs more.",
      },
    ],
  },
  {
    title: "You collected the premium, so where did the risk go?",
    goal: "compare the worst losses of a covered call and a cash-secured put",
    concepts: [
      "Own 100 shares, sell a call on them and collect the premium: that's a covered call. If the stock climbs past the strike, your shares go at the strike and the rest of the rise belongs to the buyer. You have the income, and your upside is capped.",
      "The downside isn't. The premium makes up for a little, and if the stock keeps falling, so do you. Selling a put with the money for the shares set aside is a cash-secured put. The cash guarantees that you can pay, not that the shares will be worth it.",
    ],
    example:
      "In the chart below, the contracts have about six months left. If the stock goes to zero, the covered call loses $95 a share and the cash-secured put $85. The $10 between them is only there because one buys the shares at $100 and the other at $90. If both strikes were $100, the two would end up almost the same.",
    practice:
      "Under “Tools,” open the “Payoff sandbox,” unfold “Contracts and more strategies,” choose Covered Call as the strategy and slide “Expiry price” to $50. Then choose Cash-Secured Put, also with a strike of $100. How far apart is “Net P&L at expiry”? Check: $0.",
    questions: [
      {
        prompt:
          "Your shares cost $100, and you sold a $110 call for $5. They're at $130 at expiration. What do you make per share?",
        why: "Your shares go at $110, a $10 gain, plus the $5 premium. $35 forgets that the upside is capped.",
      },
      {
        prompt:
          "Your shares cost $100, and you sold a call for $5. The stock is at $60 at expiration. What do you lose per share?",
        why: "The shares lose $40 and the premium gives back $5, so you lose $35. Selling a call doesn't stop the fall.",
      },
      {
        prompt:
          "True or false: two people sold the same put. At expiration, the one with the cash set aside loses less.",
        why: "The cash only pays for the shares; it doesn't keep them from falling. With or without it, the loss is the same.",
      },
    ],
  },
  {
    title: "How does a spread cap both loss and gain?",
    goal: "work out the most a spread can lose, the most it can make, and where it breaks even",
    concepts: [
      "EDU is now at $105, and the contracts have 60 days left. You buy a $100 call for $8 and sell a $110 call for $3. That's $5 a share net, and $5 is the most you can lose. Above $110, the two cancel each other out, so the most you can make is $5. This is a bull call spread.",
      "Each option in a spread is called a leg, and the loss is capped only while you have both. Sell the one you bought, and what's left is an uncovered short call. If the one you sold is assigned early, that also pulls them apart.",
    ],
    example:
      "Take the bull call spread in the chart below. Under $100 at expiration it loses $5 a share, at $105 it breaks even, and above $110 it makes $5. The bear put spread buys the $110 put and sells the $100 put, also for $5 net, and makes money only below $105.",
    practice:
      "Try other numbers: buy a $50 call for $4 and sell a $60 call for $1. Write down the most you can lose and make per share, and where you break even. Check: $3, $7 and $53.",
    questions: [
      {
        prompt: "You buy a $100 call for $8 and sell a $110 call for $3. Where do you break even at expiration?",
        why: "You paid $5 a share net, so it's $105. $108 forgets the $3 from the call you sold.",
      },
      {
        prompt: "Your call spread hasn't expired yet, and you sell only the call you bought. What risk is left?",
        choices: [
          "Unlimited losses if the stock soars",
          "Losing what the spread cost you",
          "None, since the money is yours",
        ],
        why: "What's left is an uncovered short call, which loses more the higher the stock goes. The old cap is gone.",
      },
      {
        prompt:
          "True or false: you bought a $110 put and sold a $100 put. At $80 you make $15 a share more than at $95.",
        why: "Below $100 the legs cancel out, and you make the same either way. Only a put bought on its own keeps gaining.",
      },
    ],
  },
  {
    title: "What does it cost to protect your shares?",
    goal: "compare two ways to pay for protection: in cash, or with part of your upside",
    concepts: [
      "You bought shares at $100 and pay $5 for a $95 put with 4 months left. That's a protective put. However far the stock falls before expiration, you can sell at $95. The most you can lose is $5 on the price plus the $5 premium: $10 a share.",
      "Too expensive? You can also sell a $110 call for $3, which makes it a collar. Protection now costs $2 net, and the most you can lose is $7 a share. In return, anything above $110 belongs to someone else, and the most you can make is $8.",
    ],
    example:
      "In the chart below, with the stock at $80 at expiration, the protective put loses $10 a share and the collar $7. At $120, the first makes $15 and the second only $8. Protection always has a price: one way you pay cash, the other way you give up upside.",
    practice:
      "Two people own shares that cost $100. A pays $5 for a $95 put; B does too, and also sells a $110 call for $3. What does each make per share at $100 and at $110, and at what price does A catch up? Check: −$5 and +$5 for A, −$2 and +$8 for B; at $113.",
    questions: [
      {
        prompt:
          "Your shares cost $100, and you paid $5 for a $95 put. The stock is at $70 at expiration. What do you lose per share?",
        why: "Selling at $95 loses $5, and the premium was another $5, so $10. Counting only the price difference leaves out the premium.",
      },
      {
        prompt: "A collar costs $3 less than a protective put. What did you trade away for the $3?",
        choices: ["Any gains above $110", "Protection from $95, now only from $92", "The last month of protection"],
        why: "The $3 comes from the call you sold, and its buyer gets everything above $110. The put protects you as before.",
      },
      {
        prompt: "True or false: EDU falls to $80 just after your $95 put has expired. Your shares sell for around $80.",
        why: "The protection ended with the put. To keep a price of $95, you would have to pay another premium.",
      },
    ],
  },
  {
    title: "The stock went up, so why did your call lose money?",
    goal: "tell which way price, time and IV each push a call's value, and find the main cause of a loss",
    concepts: [
      "EDU reports earnings tonight. Nobody knows the result, so its options cost more than usual, and IV has gone from 30% to 45%. IV tells you how big a move the market expects, not in which direction.",
      "Once the results are out, the suspense is over and IV often drops right back. Now two forces pull on the call: the rising stock lifts it, and the falling IV drags it down. If the stock doesn't rise enough, the call still loses value.",
    ],
    example:
      "Before earnings, a $100 call with 30 days left has a model value of $5.14 a share. The next day the stock has gone from $100 to $102, but IV is back from 45% to 30%, and the call is worth only $4.50. You got the direction right, and a contract still lost $64.",
    practice:
      "Under “Tools,” open the “Price change lab” and tap “Combined scenario.” First set only “IV shift” to +15 and note “After (per share).” Then put it back to 0 and let the underlying rise 2% and 1 day go by. How far apart are the two numbers, and why?",
    questions: [
      {
        prompt: "EDU's IV rises ahead of earnings. What does that tell you most clearly?",
        choices: [
          "The market is more bullish on the stock",
          "The market expects a bigger move",
          "Calls are cheaper to buy right now",
        ],
        why: "IV measures only the size of the expected move, not its direction. When it rises, calls and puts both cost more.",
      },
      {
        prompt:
          "The day after earnings the stock is up 2%, but a call with 29 days left has lost value. What's the main reason?",
        choices: [
          "The stock hasn't reached breakeven",
          "The drop in IV outweighs the rise",
          "One day of time decay cost too much",
        ],
        why: "The drop in IV is the main reason. Breakeven only matters at expiration, and one day of time decay is small.",
      },
      {
        prompt:
          "True or false: IV stays at 45%, and EDU goes from $100 to $102 overnight. An at-the-money call is worth more than the day before.",
        why: "Without a drop in IV, the rise outweighs a day of time decay: the call goes from $5.14 to $6.17 a share.",
      },
    ],
  },
  {
    title: "Same view, but which position can you afford?",
    goal: "work back from the loss you can bear to the number of contracts, which may be zero",
    concepts: [
      "First decide the most you'll lose this time, then look at the most one contract of each position can lose. Divide the first by the second and drop the fraction. That's how many you can trade. If it's less than one, the answer is zero.",
      "How high should the limit be? Lose a tenth of your account each time, and after ten losses in a row only 35% is left; at 5% each, 60% is. In a $1,200 account, 5% is $60, and a spread that can lose $186 is too big. The answer is zero, not “just one to try it out.”",
    ],
    example:
      "In a $10,000 account, 5% is $500. With 30 days left, an at-the-money call costs $343, so you can trade 1. A bull call spread ($100 and $105) can lose $186, so you can trade 2. A cash-secured put ($90) can lose almost $9,000, so you can trade 0.",
    practice:
      "An at-the-money call can lose $343, a bull call spread $186 and a cash-secured put almost $9,000. With accounts of $4,000 and $20,000, and 5% at risk each time, how many of each can you trade? Check: 0, 1, 0 and 2, 5, 0.",
    questions: [
      {
        prompt: "You're willing to lose $600, and one spread can lose $250. How many can you trade?",
        choices: ["1 spread", "2 spreads", "3 spreads"],
        why: "600 ÷ 250 = 2.4, so you can trade 2. With 3, you could lose $750.",
      },
      {
        prompt: "Your limit is $60, and the position you like can lose $186. How do you stay within the limit?",
        choices: [
          "Trade one, the smallest size there is",
          "Trade one and close it when it's down $60",
          "Trade none, and keep looking or wait",
        ],
        why: "Even one could go past the line, so it's zero. When you want out at a $60 loss, that price may not be there.",
      },
      {
        prompt:
          "True or false: your limit is $350, and one contract can lose $186. With 2 contracts, the worst case stays within the limit.",
        why: "Two can lose $372, which is past $350. The division gives 1.88, and you can only round down.",
      },
    ],
  },
];
