import type { WrittenOptionsDay } from "../../domain/course/optionsCourse";
import type { Translated } from "../../domain/course/writtenCourse";

export const week2: Translated<readonly WrittenOptionsDay[]> = [
  {
    title: "Are cheap out-of-the-money options less risky?",
    goal: "sort contracts into in, at and out of the money, and say what being cheap costs you",
    concepts: [
      "Leave premiums aside for a moment. With EDU at $100, exercising a $90 call would pay: it's in the money. A $100 call is at the money. Exercising a $110 call would lose: it's out of the money. It's cheap because the stock has to climb 10% first, so it mostly ends up worthless. Fewer days left make an option cheaper too; the ones below have 30.",
      "Puts work the other way: a strike above the stock price is in the money, one below it is out of the money. And there's another trap in cheap options. One at $61 looks affordable, so you buy five, and then $305 goes to zero at once.",
    ],
    example:
      "With 30 days left, $343 buys 1 at-the-money call, and $305 buys 5 with a $110 strike. EDU climbs to $106 by expiration. The 5 cheap ones are all worthless, a $305 loss. The other one is worth $600, a $257 gain. Both got the direction right.",
    practice:
      "EDU is at $100. Sort calls and puts with strikes of $90, $100 and $115, six in all, into in, at and out of the money. Which two are out of the money, and where does the stock have to go for them to be worth something? Check: up for the $115 call, down for the $90 put.",
    questions: [
      {
        prompt:
          "With 30 days left, a $100 call costs $343 and a $110 call costs $61. Which one ends up worthless more often?",
        choices: [
          "The $343 one, since it costs more",
          "The $61 one, since it needs a bigger rise",
          "Neither, since it's the same stock",
        ],
        why: "For the $110 call, the stock has to climb 10% first. It's cheap precisely because it ends up worthless more often.",
      },
      {
        prompt: "EDU is at $100. What do you call a put with a $110 strike?",
        choices: ["In the money", "Out of the money", "At the money"],
        why: "It lets you sell a $100 stock for $110, so exercising pays. It's the $110 call that's out of the money.",
      },
      {
        prompt: "True or false: EDU goes from $100 to $108 by expiration, and a $110 call is worth nothing.",
        why: "The stock rose but never passed the strike. Getting the direction right isn't enough; it has to go far enough.",
      },
    ],
  },
  {
    title: "Which part of the premium disappears?",
    goal: "split a premium into intrinsic value and time value",
    concepts: [
      "EDU is at $100, and a $95 call with 30 days left is quoted at $6.42. Exercising it now would bring in $5. That's its intrinsic value, which never drops below 0. The other $1.42 is time value: you're paying for the chance that the stock still moves before expiration.",
      "At expiration the time value is gone and only intrinsic value is left. Options at or out of the money have no intrinsic value, so time is all you pay for. The stock can stand perfectly still, and you still lose the whole premium. If you want out before expiration, selling usually beats exercising, which throws away the time value that's left.",
    ],
    example:
      "EDU stays at $100 through expiration. The $95 call goes from $6.42 to $5 and loses $1.42 a share. The $100 call goes from $3.43 to $0 and loses everything. But if the stock drops to $90, both are worthless, and the more expensive one loses more.",
    practice:
      "EDU is at $100, and a $105 put with 30 days left is quoted at $6.57. Write down its intrinsic value and its time value, then what one contract loses if the stock doesn't move through expiration. Check: $5, $1.57 and $157.",
    questions: [
      {
        prompt: "EDU is at $100, and a $90 call with 30 days left is quoted at $10.43. How much of that is time value?",
        why: "Exercising now is worth $10, so only the $0.43 on top is time value. The $10 is intrinsic value.",
      },
      {
        prompt: "You paid $642 for a $95 call. At expiration the stock is still at $100. How much do you lose?",
        why: "The $500 of intrinsic value is still there; the $142 of time value is gone. You can lose without the stock falling.",
      },
      {
        prompt: "True or false: with EDU at $100, a $110 call has an intrinsic value of −$10.",
        why: "If exercising doesn't pay, you don't do it, so intrinsic value never drops below 0. −$10 mistakes a right for a duty.",
      },
    ],
  },
  {
    title: "How much does an option move when the stock moves a dollar?",
    goal: "use Delta to estimate what a contract gains or loses when the stock moves $1",
    concepts: [
      "Delta tells you roughly how much an option's price moves when the stock moves $1. An at-the-money call with 30 days left has a Delta of about 0.52. If the stock drops $1, the call loses about $0.52 a share, or $52 a contract. If it rises $1, the call gains about $52.",
      "A put's Delta is negative: the put loses value when the stock rises. Delta only works for a short stretch, since it changes as the stock moves and the days go by. And it isn't your chance of making money.",
    ],
    example:
      "An at-the-money call with 30 days left is worth $3.43 a share. If EDU rises $1, Delta says $3.95, and the model, a formula that prices options, says $3.97. That's close. If EDU rises $5, Delta says $6.03 but the model says $6.57. The farther the stock goes, the worse the estimate.",
    practice:
      "Under “Tools,” open the “Price change lab,” choose “Underlying price” and set “Underlying move” to +1%, then to −1%. Each time, make an estimate with a Delta of 0.52 first, then see how many cents “Change per share” is off.",
    questions: [
      {
        prompt: "A call has a Delta of 0.30, and the stock drops $2. Roughly how much does one contract lose?",
        why: "0.30 × 2 × 100 = $60. $200 is what 100 shares of the stock would lose.",
      },
      {
        prompt: "An at-the-money call has a Delta of 0.52. What does that tell you?",
        choices: [
          "Stock up $1: about $52 more per contract",
          "A 52% chance of being profitable at expiration",
          "Stock up $1: about $52 more per share",
        ],
        why: "Delta is about price changes. Reading it as the chance of a profit forgets that you have to earn back the premium first.",
      },
      {
        prompt: "True or false: a put has a Delta of −0.48. If the stock drops $1, a contract loses about $48.",
        why: "The minus sign means it moves against the stock: a $1 drop adds about $48, and a $1 rise takes $48 away.",
      },
    ],
  },
  {
    title: "Why does Gamma change Delta?",
    goal: "say when yesterday's Delta is no longer any good",
    concepts: [
      "Delta itself moves too. How much it changes when the stock moves $1 is called Gamma. An at-the-money call with 30 days left has a Gamma of about 0.046, so if the stock drops $1, Delta goes from 0.52 to about 0.47.",
      "The closer to expiration, the bigger Gamma gets at the money. With 1 day left, take a call with a $100 strike: as the stock goes from $98 to $102, Delta jumps from about 0.10 to about 0.90. An option that barely moved in the morning moves like the stock itself in the afternoon.",
    ],
    example:
      "An at-the-money call with 30 days left is worth $3.43 a share and has a Delta of 0.52. The stock suddenly drops $10. Using the old Delta, you'd get −$1.77, but an option can't be worth less than 0. The model says $0.43, because Delta kept shrinking on the way down.",
    practice:
      "Under “Tools,” open the “Price change lab,” choose “Underlying price,” set it to +5% and then to +10%, and note “Change per share” both times. How much more did the second 5% bring in than the first, and why? Check: about $0.90 more.",
    questions: [
      {
        prompt: "Delta is 0.52 and Gamma is 0.046. The stock rises $2. What's the new Delta, roughly?",
        why: "A $2 rise adds about 0.09, which gives 0.61. 0.43 is where a $2 drop would take it.",
      },
      {
        prompt: "When is the Delta you wrote down yesterday least useful?",
        choices: [
          "60 days left, stock right at the strike",
          "1 day left, stock right at the strike",
          "1 day left, stock far from the strike",
        ],
        why: "Gamma is biggest close to expiration and close to the strike. Far from the strike, Delta hardly moves.",
      },
      {
        prompt:
          "True or false: you bought a call and the stock keeps climbing. The call's Delta gets smaller and smaller.",
        why: "The higher it goes, the more the call acts like the stock, with Delta nearing 1. It shrinks when the stock keeps falling.",
      },
    ],
  },
  {
    title: "The stock hasn't moved, so why is the option cheaper?",
    goal: "use Theta to estimate what one day costs you when the stock doesn't move",
    concepts: [
      "The stock stands still, but the days go by, and each one leaves the option less time to wait for a move. What it loses in a day is called Theta, or time decay. For an at-the-money call with 30 days left, Theta is about −0.057, so a contract loses about $6 a day.",
      "Time decay isn't the same every day. At the money, it speeds up toward expiration: about $6 a day with 30 days left, about $14 a day with 5 left. Weekends are usually priced in ahead of time, so sellers don't get two free days.",
    ],
    example:
      "EDU sits at $100 for a full 30 days. An at-the-money call starts out at $343, is worth $243 on day 15 and $140 on day 25, and expires worthless. The stock never lost a cent, and all $343 is gone.",
    practice:
      "Under “Tools,” open the “Price change lab,” choose “Time” and set “Days elapsed” to 7, then to 23. Each time, estimate $0.057 a day first, then see what the option really lost per share. Which estimate is further off, and why?",
    questions: [
      {
        prompt: "Theta is −0.057, and nothing else changes. Roughly how much does a contract lose in a day?",
        why: "0.057 × 100 shares = $5.70. $0.06 is the change per share.",
      },
      {
        prompt: "True or false: an at-the-money call loses less per day with 5 days left than with 30.",
        why: "With 5 days left it loses about $14 a day, with 30 days left about $6. It speeds up toward expiration.",
      },
      {
        prompt:
          "An at-the-money call is worth $2.43 a share, with a Theta of about −0.08. The stock doesn't move. What's it worth in three days?",
        why: "Three days take off about $0.24, which leaves $2.19. $2.35 takes off only one day.",
      },
    ],
  },
  {
    title: "Why do options cost more when IV rises?",
    goal: "use Vega to estimate what a point of IV is worth, and tell IV from realized volatility",
    concepts: [
      "When people expect the stock to move a lot, options get expensive. Put today's premium into a model and work backward to a yearly volatility: that's implied volatility (IV). An IV of 30% means about ±8.6% over 30 days. By the model, the stock stays inside that range about two times out of three. IV doesn't say which way it will go.",
      "How much an option's price moves when IV moves 1 percentage point is called Vega. For an at-the-money call with 30 days left it's about 0.11, or $11 a contract. IV is what people expect ahead of time. Realized volatility comes from past prices, and the two can be far apart.",
    ],
    example:
      "EDU sits at $100 while IV goes from 30% to 40%, and an at-the-money call with 30 days left goes from $343 to $457. Buy it now and you pay an extra $114 for the hope of a big move. If the stock is still at $100 at expiration, all $457 is gone.",
    practice:
      "Under “Tools,” open the “Price change lab,” choose “Volatility” and set “IV shift” to +5, then to −5 percentage points. Each time, make an estimate with a Vega of 0.11 first, then check. The stock never moved, so what does the extra money buy?",
    questions: [
      {
        prompt: "The stock hasn't moved, and IV goes from 30% to 40%. What happens to the prices of calls and puts?",
        choices: ["Calls go up, puts go down", "Both go down", "Both go up"],
        why: "A bigger expected move makes both worth more. Thinking only calls go up mistakes IV for a direction.",
      },
      {
        prompt: "Vega is 0.11, and IV falls from 35% to 30%. Roughly how much does a call lose per contract?",
        why: "0.11 × 5 × 100 = $55. $11 counts only 1 percentage point.",
      },
      {
        prompt:
          "True or false: EDU sits at $100 and IV drops 5 points that day. An at-the-money call and put both lose value.",
        why: "The expected move got smaller, so both are cheaper. Expecting one up and one down mistakes IV for a direction.",
      },
    ],
  },
  {
    title: "Why do calls get exercised early before a dividend?",
    goal: "spot the sold call that could be assigned before the ex-dividend date, and say what Rho measures",
    concepts: [
      "A dividend is money a company pays its shareholders. Buy on or after the ex-dividend date and you miss it, and the stock usually opens lower by about as much that day. The call drops with it, but its owner doesn't get the dividend. So when the dividend is bigger than the time value left, the owner may exercise the day before to hold the shares in time, and a seller is assigned that night.",
      "Interest rates affect options too, though usually much less. How much the price moves when rates move 1 percentage point is called Rho: about 0.04, or $4 a contract, for an at-the-money call with 30 days left, and about 0.44, or $44, with a year left.",
    ],
    example:
      "You sold a $95 call with 14 days left. EDU is at $105 and goes ex-dividend tomorrow, paying $1. The call is quoted at $10.10, so only $0.10 of it is time value. Waiting until tomorrow costs its owner about $1; exercising tonight costs $0.10. You'll probably have to deliver shares at $95. If you don't own any, you'll owe the dividend too.",
    practice:
      "You sold three in-the-money calls with $0.05, $0.60 and $2.00 of time value. All three stocks go ex-dividend tomorrow, paying $0.80. Which two could be assigned early, and how late can you still close if you want to keep the shares? Check: the first two; before today's close.",
    questions: [
      {
        prompt:
          "A stock goes ex-dividend tomorrow, paying $1. Which call you sold is most likely to be assigned tonight?",
        choices: [
          "In the money, $0.20 of time value",
          "Out of the money, $0.20 of time value",
          "In the money, $1.80 of time value",
        ],
        why: "Giving up $0.20 to avoid a drop of about $1 is worth it. Out of the money, exercising would cost more than buying in the market.",
      },
      {
        prompt: "Rho is 0.04, and rates rise 1 percentage point. Roughly how much does a call change per contract?",
        choices: ["It gains $0.04", "It gains $4", "It gains $40"],
        why: "0.04 × 100 shares = $4. $0.04 is the change per share.",
      },
      {
        prompt:
          "True or false: you sold an in-the-money call with 14 days left. The ex-dividend date is tomorrow, but the earliest you'd be assigned is at expiration.",
        why: "If the dividend is bigger than the time value left, the owner may exercise tonight. Days left on the contract don't protect you.",
      },
    ],
  },
];
