import type { WrittenOptionsDay } from "../../domain/course/optionsCourse";
import type { Translated } from "../../domain/course/writtenCourse";

export const week2: Translated<readonly WrittenOptionsDay[]> = [
  {
    title: "Are cheap options out of the money less risky",
    goal: "sort contracts into in, at and out of the money, and say what cheap ones cost you",
    concepts: [
      "Leave the premium aside for now, with EDU at $100. Exercising a call with strike $90 gains: it is in the money. With strike $100 it is at the money. With strike $110 exercising loses: it is out of the money. That one is cheap because the share must first rise by 10%, so it mostly ends worthless. Fewer days left make options cheaper too, and those below have only 30.",
      "With puts it is the reverse: a strike above the share price is in the money, one below it is out of the money. Cheap options hold another trap: $61 looks bearable, so you buy five, and then $305 end worthless together.",
    ],
    example:
      "With 30 days left, $343 buys 1 call at the money, and $305 buys 5 with strike $110. EDU rises and ends at $106: the 5 cheap ones are worthless and lose $305, while the one at the money is worth $600 and gains $257. Both had the direction right.",
    practice:
      "EDU is still at $100. Sort the calls and puts with strikes $90, $100 and $115, six in all, into in, at and out of the money. Circle the two out of the money: which way must the share move so that they don't end worthless?",
    questions: [
      {
        prompt:
          "With 30 days left, a call with strike $100 costs $343 and one with strike $110 costs $61. Which ends worthless more often?",
        choices: [
          "The one for $343: it costs more",
          "The one for $61: it needs a bigger rise",
          "Both alike: it's the same share",
        ],
        why: "With strike $110 the share must first rise by 10%. It is cheap precisely because it ends worthless more often.",
      },
      {
        prompt: "EDU stands at $100. What is a put with strike $110?",
        choices: ["Out of the money", "At the money", "In the money"],
        why: "A $100 share can be sold for $110, so exercising gains. The call with the same strike is the one out of the money.",
      },
      {
        prompt:
          "True or false: you buy a call out of the money and the share rises. At expiry you may still be left with nothing.",
        why: "A rise that stops short of the strike leaves it worthless. The right direction isn't enough; the move must be far enough too.",
      },
    ],
  },
  {
    title: "Which part of the premium disappears",
    goal: "split a premium into intrinsic value and time value",
    concepts: [
      "EDU stands at $100, and a call with strike $95 is quoted at $6.42. The $5 that exercising would bring now is its intrinsic value, which never falls below 0. The other $1.42 is time value: it buys the chance that the share still moves before expiry.",
      "At expiry the time value is gone and only intrinsic value is left. Options at or out of the money have no intrinsic value: you pay for time alone. Even if the share doesn't move at all, the whole premium can be lost.",
    ],
    example:
      "EDU stays at $100 until expiry. The call with strike $95 goes from $6.42 to $5 and loses $1.42 a share; the one with strike $100 goes from $3.43 to $0 and loses everything. But if the share falls to $90, both end worthless, and the dearer one loses more.",
    practice:
      "EDU stands at $100, and a put with strike $105 is quoted at $6.57. Write down its intrinsic value and its time value, then what one contract loses if the share doesn't move until expiry. Check: $5, $1.57, $157.",
    questions: [
      {
        prompt: "EDU stands at $100, and a call with strike $90 is quoted at $10.43. How much of it is time value?",
        why: "Exercising now is worth $10, so only the $0.43 on top are time value. The $10 are intrinsic value.",
      },
      {
        prompt: "You paid $642 for a call with strike $95. At expiry the share is still at $100. How much do you lose?",
        why: "The intrinsic value of $500 is still there, the time value of $142 is gone. You can lose without the share falling.",
      },
      {
        prompt: "True or false: with the share at $100, a call with strike $110 has an intrinsic value of −$10.",
        why: "If exercising doesn't pay, you don't exercise, so intrinsic value never falls below 0. −$10 takes a right for a duty.",
      },
    ],
  },
  {
    title: "How far does an option move when the share moves a dollar",
    goal: "estimate from Delta what a contract gains or loses when the share moves $1",
    concepts: [
      "Delta tells about how much an option's price moves when the share moves $1. A call at the money with 30 days left has a Delta of about 0.52: if the share falls $1, it loses about $0.52 a share, or $52 a contract. If the share rises $1, it gains about $52.",
      "A put's Delta is negative: the put loses when the share rises. Delta only holds for a short stretch; it changes as the share moves on and as days pass. Nor is it the chance of making money.",
    ],
    example:
      "A call at the money is worth $3.43 a share. EDU rises $1: Delta suggests $3.95, and the model, a formula for what options are worth, says $3.97, which is close. EDU rises $5: Delta suggests $6.03, but the model says $6.57. The further the share goes, the worse the estimate.",
    practice:
      "Open the “Price change lab” under “Tools”, choose “Underlying price” and set “Underlying move” to +1%, then to −1%. Each time, estimate with 0.52 first, then see how many cents the “Change per share” differs.",
    questions: [
      {
        prompt: "A call has a Delta of 0.30 and the share falls $2. About how much does one contract lose?",
        why: "0.30 × 2 × 100 = $60. $200 is what 100 shares would lose.",
      },
      {
        prompt: "A call at the money has a Delta of 0.52. What does this number tell you?",
        choices: [
          "If the share rises $1, a contract gains about $52",
          "The chance of a profit at expiry is 52%",
          "If the share rises $1, it gains about $52 per share",
        ],
        why: "Delta is about price changes. Whoever takes it for the chance of a profit forgets that the premium must be earned back first.",
      },
      {
        prompt: "True or false: a put has a Delta of −0.48. If the share rises $1, a contract loses about $48.",
        why: "The minus sign means it moves against the share: 0.48 × 100 = $48. If the share fell $1, it would gain $48.",
      },
    ],
  },
  {
    title: "Why does Gamma change Delta",
    goal: "say when yesterday's Delta can't be used any more",
    concepts: [
      "Delta itself changes too. How much it changes when the share moves $1 is called Gamma. A call at the money with 30 days left has a Gamma of about 0.046: if the share falls $1, Delta goes from 0.52 down to about 0.47.",
      "The nearer expiry is, the larger Gamma gets at the money. With 1 day left and the share going from $98 to $102, Delta jumps from about 0.10 to about 0.90: an option that hardly moved in the morning moves like a share in the afternoon.",
    ],
    example:
      "A call at the money is worth $3.43 a share and has a Delta of 0.52. The share drops $10 at once. By the old Delta −$1.77 would be left, yet an option can't be worth less than 0. The model says $0.43, because Delta shrank all the way down.",
    practice:
      "Open the “Price change lab”, choose “Underlying price”, set it to +5% and then to +10%, and note the “Change per share” both times. How much more did the second 5% bring than the first, and why?",
    questions: [
      {
        prompt: "Delta is 0.52 and Gamma 0.046. The share rises $2. What is the new Delta, roughly?",
        why: "A rise of $2 adds about 0.09, which gives 0.61. 0.43 would follow a fall of $2.",
      },
      {
        prompt: "In which case is the Delta you noted yesterday least useful?",
        choices: [
          "1 day left, share next to the strike",
          "60 days left, share next to the strike",
          "1 day left, share far from the strike",
        ],
        why: "Gamma is largest near expiry next to the strike. Far away from it, Delta hardly moves at all.",
      },
      {
        prompt:
          "True or false: you bought a call and the share keeps rising. The call's Delta gets smaller and smaller.",
        why: "The higher the share, the more the call moves like it, and Delta nears 1. It shrinks when the share keeps falling.",
      },
    ],
  },
  {
    title: "Why does an option lose value while the share stands still",
    goal: "estimate from Theta what a day costs when the share doesn't move",
    concepts: [
      "The share stands still, but days pass, and the option has one day less to wait for a move. What it loses in a day is called Theta, or time decay: a call at the money with 30 days left has a Theta of about −0.057, so a contract loses about $6 a day.",
      "Time decay isn't the same every day. At the money it gets faster towards expiry: about $6 a day with 30 days left, about $14 with 5 days left. Weekends are usually in the price beforehand, so sellers don't get two days for free.",
    ],
    example:
      "EDU stays at $100 for a full 30 days. A call at the money starts at $343, is worth $243 on day 15 and $140 on day 25, and ends worthless. The share didn't lose a cent, and all $343 are gone.",
    practice:
      "Open the “Price change lab”, choose “Time” and set “Days elapsed” to 7, then to 23. Each time, first estimate with $0.057 a day, then see how much was really lost per share. Which estimate is further off, and why?",
    questions: [
      {
        prompt: "Theta is −0.057 and nothing else changes. About how much does a contract lose in a day?",
        why: "0.057 × 100 shares = $5.70. $0.06 is the loss per share.",
      },
      {
        prompt: "True or false: a call at the money loses less a day with 5 days left than with 30 days left.",
        why: "With 5 days left it loses about $14 a day, with 30 days left about $6. The nearer expiry is, the faster it goes.",
      },
      {
        prompt:
          "A call at the money is worth $2.43 a share, with a Theta of about −0.08. The share doesn't move. What is it worth after three days?",
        why: "Three days cost about $0.24, which leaves $2.19. $2.35 takes off one day only.",
      },
    ],
  },
  {
    title: "Why do options get dearer when IV rises",
    goal: "estimate from Vega what a point of IV is worth, and tell IV from realised volatility",
    concepts: [
      "When people expect the share to move a lot, options are dear. Put today's premium into a model, and it gives back a yearly volatility: the implied volatility (IV). An IV of 30% is about ±8.6% over 30 days, and roughly two times out of three the share stays within that. Which way it goes, IV doesn't say.",
      "How much an option's price moves when IV moves by 1 percentage point is called Vega: about 0.11 for a call at the money, or $11 a contract. IV is what people expect beforehand. Realised volatility is worked out from past prices, and the two can be far apart.",
    ],
    example:
      "EDU stays at $100 while IV rises from 30% to 40%, and a call at the money goes from $343 to $457. Whoever buys now pays $114 more for the hope of a big move. If the share is still at $100 at expiry, all $457 are lost.",
    practice:
      "Open the “Price change lab”, choose “Volatility” and set “IV shift” to +5, then to −5 percentage points. Each time, estimate with Vega first, then check. The share never moved, so what does the extra money buy?",
    questions: [
      {
        prompt: "The share doesn't move, and IV rises from 30% to 40%. What happens to the prices of calls and puts?",
        choices: ["Calls get dearer, puts cheaper", "Both get dearer", "Both get cheaper"],
        why: "A bigger expected move makes both worth more. Thinking that only calls gain takes IV for a direction.",
      },
      {
        prompt: "Vega is 0.11 and IV falls from 35% to 30%. About how much does a call lose per contract?",
        why: "0.11 × 5 × 100 = $55. $11 counts only 1 percentage point.",
      },
      {
        prompt: "True or false: an IV of 30% means the market thinks the share will rise by 30% within a year.",
        why: "IV is about the size of moves, up or down. Reading it as a rise adds a direction that isn't there.",
      },
    ],
  },
  {
    title: "Why are calls exercised early before a dividend",
    goal: "spot the sold call that may be assigned before the ex-dividend date, and say what Rho measures",
    concepts: [
      "A dividend is money that a company pays its shareholders; whoever buys shares on or after the ex-dividend date misses it. The buyer of a call who wants it must exercise on the trading day before. That gives up the time value left, so selling the call is usually better. But if the dividend is larger than the time value, he may do it, and a seller is assigned that evening.",
      "Interest rates matter for options too, though usually much less. How much the price moves when rates move by 1 percentage point is called Rho: about 0.04, or $4 a contract, for a call at the money with 30 days left; about 0.44, or $44, with a year left.",
    ],
    example:
      "You own 100 EDU shares and sold a call with strike $95. The share is at $105 and goes ex-dividend tomorrow, with $1 a share. The call is quoted at $10.10, so only $0.10 of time value is left. If the buyer exercises tonight, your shares go at $95, and so does the $100 dividend.",
    practice:
      "You sold three calls in the money, with time values of $0.05, $0.60 and $2.00. Each share pays a dividend of $0.80 and goes ex-dividend tomorrow. Mark the two that may be assigned early. If you want to keep the shares, by when must you close?",
    questions: [
      {
        prompt:
          "A share with a dividend of $1 goes ex-dividend tomorrow. Which sold call is most likely to be assigned tonight?",
        choices: [
          "Out of the money, time value $0.20",
          "In the money, time value $1.80",
          "In the money, time value $0.20",
        ],
        why: "Giving up $0.20 for $1 pays. Out of the money, the buyer would pay more for the shares than the market asks.",
      },
      {
        prompt: "Rho is 0.04 and rates rise by 1 percentage point. About how much does a call change per contract?",
        choices: ["It gains $0.04", "It gains $4", "It gains $40"],
        why: "0.04 × 100 shares = $4. $0.04 is the change per share.",
      },
      {
        prompt:
          "True or false: a sold call in the money may be assigned the day before the ex-dividend date, even long before expiry.",
        why: "If the dividend is larger than the time value left, the buyer may exercise early. Time left until expiry doesn't protect you.",
      },
    ],
  },
];
