import type { Translated, WrittenCourse } from "../../../domain/course/writtenCourse";

export const english: Translated<WrittenCourse> = {
  title: "Paper practice and a trading journal",
  subtitle: "Practise on paper so that something is learnt",
  tags: ["Options topics"],
  lessons: [
    {
      title: "Three sentences before you start",
      pages: [
        {
          heading: "Is “EDU will rise” a view?",
          body: "It can never be wrong: if the share falls today, it may rise tomorrow; if not this year, then next. A sentence that can't be wrong can't teach you anything.\n\nA view that teaches can lose. It says by when and how far, and when the day comes, you know.",
        },
        {
          heading: "Three sentences for a call",
          body: "View: EDU is at $100 and will rise above $105 within 30 days\nRisk boundary: this call costs $343, and $343 is the most it can lose; if EDU falls below $95, I was wrong\nExit: if I was wrong I close, which means selling it; I also close if EDU isn't at $102 with 7 days left",
          pageType: "Example",
        },
        {
          heading: "In the wrong order, it is wasted",
          body: "Pick the contract first and write the limit second, and the limit will suit the contract. See the result first and write the view second, and the view is always right.\n\nSo finish all three before you start, and leave them as they are. New thoughts go on a new line with their date.",
        },
        {
          heading: "Write one and save it",
          body: "Open the options payoff lab, choose “Long Call”, and enter 100 as the strike, the agreed price, and 3.43 as the premium, what you pay per share. Is the maximum loss $343?\n\nUnfold the form below the result, fill in your view and your risk boundary, and save. It only costs money on paper.",
          pageType: "Try it",
        },
      ],
      questions: [
        {
          prompt: "Which view can be judged when the day comes?",
          choices: [
            "EDU has great potential in the long run",
            "EDU will rise once its trend improves",
            "EDU will rise above $105 in 30 days",
          ],
          why: "It names a date and a price, so a look will do. “The long run” and “improves” can be explained any way you like.",
        },
        {
          prompt: "You wrote “below $95 I was wrong”, and EDU is at $94.50. What do you learn most from?",
          choices: [
            "Change $95 to $92 and wait",
            "Close as written and note why",
            "Buy another to lower the average cost",
          ],
          why: "Only by keeping to the line do you learn whether it was a good one. If you move the number, this exercise tested nothing.",
        },
        {
          prompt: "True or false: the vaguer a view is written, the harder it is to see later where you went wrong.",
          choices: ["True", "False"],
          why: "Vague words can always be talked round. With a date and a price you can tell a wrong direction from wrong timing.",
        },
      ],
    },
    {
      title: "How to note honest prices on paper",
      pages: [
        {
          heading: "$40 earned only on paper",
          body: "A call is quoted 5.60 / 6.00: first the bid, which you get when selling, then the ask, which you pay when buying. On paper nobody trades with you, and many simply note 5.80 in the middle: buy, sell, neither gain nor loss.\n\nDo it for real, and you pay $600, get $560 and lose $40, plus fees.",
          pageType: "Example",
        },
        {
          heading: "Three rules for your books",
          body: "Note the ask when you buy and the bid when you sell\nTake off fees every time; if you don't know them, use $1 a contract for each trade\nNote the quote of the moment you write, and don't go back for a better one",
        },
        {
          heading: "After twenty trades",
          body: "You noted 20 trades at the middle price and gained $600 in all. But each one left out $40 for going in and out, and twenty make $800.\n\nWork it out again: a loss of $200. The method is the same; the books have become honest.",
          pageType: "Example",
        },
        {
          heading: "Three things paper never has",
          body: "Your order waits, nobody takes it, and you watch the price run away\nThe share jumps overnight, and nothing trades at the exit you had planned\nWhen the money you lose is real, your hand doesn't obey",
          pageType: "Risk",
        },
      ],
      questions: [
        {
          prompt:
            "You buy a contract at a quote of 3.40 / 3.90 and sell at 4.50 / 5.00, with $2 of fees in all. What is the honest result?",
          why: "$390 out, $450 in, less $2: a gain of $58. $108 uses the middle prices, and $158 picks the better side both times.",
        },
        {
          prompt:
            "10 trades gained $300 at middle prices, and each left out $25. What is the result when you work it out again?",
          why: "10 × $25 = $250, which leaves $50 of the $300. +$275 corrects only one of them.",
        },
        {
          prompt: "True or false: with these three rules, results on paper are the same as in real trading.",
          choices: ["True", "False"],
          why: "The books are more honest, but real orders may not be filled, and there is no pressure of losing real money. Paper still looks too good.",
        },
      ],
    },
    {
      title: "Keep fact, assumption and result apart",
      pages: [
        {
          heading: "Several things mixed into one sentence",
          body: "“EDU's earnings were good, it rose as expected, and I always knew I should buy a call.” It reads well, but you can't learn from it.\n\nWhat could be looked up then, what was a guess, and what did you think of later? In three months, you won't know either.",
        },
        {
          heading: "Split it into four columns",
          body: "Fact: what others could look up too, such as “EDU was at $100 when I bought”\nAssumption: what you think will happen, such as “it will rise above $105 after earnings”\nResult: what really happened, such as “ended at $103, lost $200”\nHindsight: what you thought of after the result, such as “the whole market fell that day”",
        },
        {
          heading: "The money came, the reason was wrong",
          body: "The assumption says “good earnings, so it will rise above $105”. EDU does get to $107, but earnings were poor; the whole market soared that week.\n\nIf you only note the gain, you will think you understood the earnings. Kept apart, it shows: right result, wrong reason. Next time the market may not help.",
          pageType: "Example",
        },
        {
          heading: "Rewrite this entry",
          body: "“Saw that EDU had fallen a lot, bought a call, it recovered as expected, pity I sold too early.” Take a sheet and split it into four columns. Where something is missing, write “not noted”; don't fill it in from memory.\n\nFor comparison: the facts lack the share price and what was paid; the assumption is “it will recover”; the result is that it did, with the gain not noted; “sold too early” is hindsight.",
          pageType: "Try it",
        },
      ],
      questions: [
        {
          prompt: "Which of these can go under “Fact”?",
          choices: [
            "EDU closed at $98 yesterday",
            "EDU fell too far yesterday",
            "EDU reports earnings on 20 January",
            "Everybody likes EDU",
          ],
          why: "Anybody can look up a close and a date. “Too far” and “everybody likes it” are judgements and belong under assumption.",
        },
        {
          prompt: "You gained, but for another reason than you had assumed. What do you write?",
          choices: [
            "Put the later reason into the assumption",
            "Leave it and add that the reason was wrong",
            "Nothing: a gain needs no reason",
          ],
          why: "Only the old text shows that this was luck. If you change the assumption, it looks as if you had foreseen everything.",
        },
        {
          prompt:
            "True or false: if you forgot to note the share price when buying, one from memory is better than a gap.",
          choices: ["True", "False"],
          why: "A number from memory looks like a fact but is a guess. “Not noted” will remind you to fill it in next time.",
        },
      ],
      matching: [
        { label: "When I bought, the ask of this call was $5.00", answer: "Fact" },
        { label: "The new product will take EDU above $105 before expiry", answer: "Assumption" },
        { label: "EDU ended at $103, a loss of $200", answer: "Result" },
        { label: "Looking back, I should have sold last week", answer: "Hindsight" },
      ],
    },
    {
      title: "Seven wins out of ten: what do they say",
      pages: [
        {
          heading: "Seven wins, three losses, less money",
          body: "Out of ten trades on paper you won seven, $60 each, and lost three, $180 each.\n\nThe gains make $420 and the losses $540, so you are down $120. Counting wins, you won. Counting money, you lost.",
          pageType: "Example",
        },
        {
          heading: "A coin can win seven times too",
          body: "Even if a method is worth nothing and each trade is a toss-up, the chance of winning seven or more out of ten is about 17%, roughly one person in six.\n\nTen are too few to tell skill from luck. Dozens are better, through calm days and through panic. Even they promise nothing about the next one.",
        },
        {
          heading: "Four endings: which is the most dangerous",
          body: "Kept to the plan and gained: go on, and don't rush to trade more\nKept to the plan and lost: not a bad decision, just a bad result\nLeft the plan and lost: change the habit before the strategy\nLeft the plan and gained: the most dangerous, because it tempts you to do it again",
        },
        {
          heading: "Cover the result, then judge",
          body: "Open the journal in the options payoff lab and pick a few entries. Without looking at the result, ask: was it written clearly beforehand, did you keep to the limit, did you leave as planned?\n\nThen work out three numbers: the total, the average per trade, and the largest single loss. The last is the easiest to forget and matters most.",
          pageType: "Try it",
        },
      ],
      questions: [
        {
          prompt: "Out of ten trades you win four, $250 each, and lose six, $100 each. What is the total?",
          choices: ["A loss of $200", "A gain of $150", "A gain of $400"],
          why: "$1,000 gained and $600 lost make a gain of $400. Fewer wins can bring more money; their size counts too.",
        },
        {
          prompt:
            "Six friends make ten trades each on paper, and one of them wins seven. What is the most careful view?",
          choices: ["It may well be luck", "He found a good method", "The other five didn't try hard"],
          why: "Even tossing coins, about one in six would get there. Look at his next few dozen.",
        },
        {
          prompt: "True or false: a trade that left the plan and gained $400 should be noted as a good way to do it.",
          choices: ["True", "False"],
          why: "It gained by luck, and the limit wasn't kept. The same again may lose more than $400.",
        },
      ],
    },
    {
      title: "Let the worst day come once, on paper",
      pages: [
        {
          heading: "Testing one thing at a time isn't enough",
          body: "EDU is at $100, and you sell a put with strike $90 and 30 days to expiry for $43. The other side may sell you the shares at $90.\n\nTest only “tomorrow it is at $85”: buying back costs $610, a loss of $567. But on such a day the volatility people expect, the implied volatility (IV), often soars as well. With IV going from 30% to 60%, buying back costs $873, a loss of $830.",
          pageType: "Example",
        },
        {
          heading: "Apart on quiet days, together on bad ones",
          body: "You sold one put each on three shares and feel diversified. On ordinary days, some do rise while others fall.\n\nWhen the market plunges, all three tend to fall together, and all three puts lose. So rehearse with everything you hold on the same day.",
          pageType: "Risk",
        },
        {
          heading: "Write a script for the worst day",
          body: "The share jumps 15% the way you fear most, with no trades in between\nIV rises by 30 percentage points at the same time\nEvery position is in that day, and all losses are added up\nCompare the total with your account: can you go on practising tomorrow?",
        },
        {
          heading: "Play it in the lab",
          body: "Open the stress test in the options payoff lab, choose “Cash-Secured Put”, and enter 90 as the strike and 0.43 as the premium. Then set the price shock to 15, the days elapsed to 1 and the volatility change to 30.\n\nFind the row that loses most against its cost. It is some $15 off because rates and dividends are counted too. If it is past your limit, try another structure until you can bear it. A real day may be worse: bid-ask spreads aren't in it, nor the other side selling you the shares early.",
          pageType: "Try it",
        },
      ],
      questions: [
        {
          prompt: "Somebody with $1,200 sold 3 of these puts. What does he lose on this worst day?",
          why: "3 × $830 = $2,490, more than the whole account. $129 is only the premium he took.",
        },
        {
          prompt: "The market plunges. Which group is most likely to lose together that day?",
          choices: [
            "One sold put on each of three shares",
            "100 shares and a put you bought",
            "A call and a put, both bought",
          ],
          why: "All three puts fear a plunge, and shares often plunge together. In the other two groups, something gains from it.",
        },
        {
          prompt: "On the worst day one contract loses $830, and your limit is $400. How do you keep to it?",
          choices: [
            "Trade one, close after losing $400",
            "Don't, or take one you can bear",
            "Trade one and keep the premium for it",
          ],
          why: "A single contract goes past the limit. When the share jumps, no price lets you leave with a loss of $400, and $43 don't help much.",
        },
      ],
    },
  ],
};
