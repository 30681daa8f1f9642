import type { WrittenOptionsDay } from "../../domain/course/optionsCourse";
import type { Translated } from "../../domain/course/writtenCourse";

export const week3: Translated<readonly WrittenOptionsDay[]> = [
  {
    title: "Why can you lose a lot while winning most of the time",
    goal: "put the share of wins and the size of each gain and loss together into a total",
    concepts: [
      "Nine times out of ten you gain $50, once you lose $500. You win nine tenths of the time and still lose $50 in all, because the $450 gained don't make up for that one time. Don't only ask how often you win, but how big the loss is when you don't.",
      "Selling options out of the money often looks like this: small sums most of the time, and once in a while a large loss. The probability of profit that tools show comes from a model. It counts a gain of one cent as a win and says nothing about the size of losses.",
    ],
    example:
      "With EDU at $100 you sell a put with strike $90 and 30 days left for $43. The model gives it a chance of about 88% to end worthless, and then the money is yours. But if the share ends at $80, you lose $957, and it takes more than twenty wins to make up for it.",
    practice:
      "Make up some numbers: out of ten times, how often do you win and how much each time, how often do you lose and how much? Work out the total. Then double each loss: what is the total now, and has the share of wins changed?",
    questions: [
      {
        prompt: "You gain $100 eight times and lose $450 twice. What is the total?",
        why: "$800 gained and $900 lost make −$100. +$350 leaves out the second loss.",
      },
      {
        prompt: "A method promises a “probability of profit of 85%”. Which number should you ask for first?",
        choices: ["How often it won lately", "How many days each time takes", "How much a loss costs"],
        why: "The probability leaves out how big losses are, and one big loss can eat many small gains. A row of recent wins doesn't show it either.",
      },
      {
        prompt: "True or false: you can win only four times out of ten and still make money in all.",
        why: "If wins are large and losses small, the total can be positive. The share of wins alone doesn't tell.",
      },
    ],
  },
  {
    title: "What should you ask before choosing a call or a put",
    goal: "name direction, date, distance and a loss you can bear before choosing a call or a put",
    concepts: [
      "Expecting a rise makes you think of calls, expecting a fall of puts. That only answers the direction. You also need date and distance: by which day, and how far? If the share moves too late, you can be right about the direction and still lose the whole premium.",
      "There is a fourth question, and it comes first: if all this money is lost, can you bear it? In an account of $1,200, a single $500 call takes 42%. If that is too much, look for a contract that can lose less, or don't trade.",
    ],
    example:
      "The call and the put below both lose $5 a share at most. At expiry the call only gains above $105 and the put only below $95; between $95 and $105 both lose. If the move you expect doesn't reach either price, the right direction is no help.",
    practice:
      "Write one sentence: I think EDU will be above or below a certain price by a certain day, and I accept losing a certain sum at most. If one part is missing, don't choose a contract yet. If it is complete, see on the chart whether your price is past the breakeven price.",
    questions: [
      {
        prompt:
          "You buy a call at the money with 30 days left. EDU stays at $100 and only jumps on day 40. What is the result?",
        choices: [
          "The direction was right, so you gain",
          "It ended worthless; the premium is lost",
          "You lose a little and get most of it back",
        ],
        why: "On day 30 the share hadn't moved and the call ended worthless. The later jump has nothing to do with it.",
      },
      {
        prompt: "You accept losing $200 at most, and the call you like costs $500. How do you keep to your limit?",
        choices: [
          "Don't buy it; look further or leave it",
          "Buy one and sell once $200 are lost",
          "Buy one when you feel sure of it",
        ],
        why: "Once you buy it, you may lose $500. When you want out after losing $200, nobody may be buying at that price.",
      },
      {
        prompt:
          "True or false: if you expect a slow rise, a call that expires later leaves more time, and costs more too.",
        why: "Waiting longer means paying for more time value. A cheap short one may expire before the rise comes.",
      },
    ],
  },
  {
    title: "Where does the risk go once you have taken the premium",
    goal: "compare what a Covered Call and a cash-secured put lose at worst",
    concepts: [
      "Owning 100 shares and selling a call for its premium is a Covered Call. If the share rises beyond the strike, your shares go at the strike and the rest of the rise is the buyer's. You have the income, and your gain is capped.",
      "The fall isn't capped: the premium makes up for a little, and if the share goes on falling, so does your result. Selling a put with the money for the shares set aside is a cash-secured put. The money makes sure that you can pay, not that the shares are worth it.",
    ],
    example:
      "Look at the worst case below, a share price of 0. A Covered Call (shares bought at $100, a call with strike $110 sold for $5) loses $95 a share; a cash-secured put (strike $90, sold for $5) loses $85. At best they gain only $15 and $5.",
    practice:
      "Switch between the two structures on the chart of the last page and read off roughly what each loses per share if the share ends at $50. Then check: $50 − $100 + $5, and $50 − $90 + $5.",
    questions: [
      {
        prompt:
          "Your shares cost $100, and you sold a call with strike $110 for $5. They end at $130. What do you gain per share?",
        why: "The shares go at $110, a gain of $10, plus the $5 premium. $35 forgets that the gain is capped.",
      },
      {
        prompt: "Your shares cost $100, and you sold a call for $5. They end at $60. What do you lose per share?",
        why: "The shares lose $40 and the premium gives $5 back, so you lose $35. A sold call doesn't stop the fall.",
      },
      {
        prompt:
          "True or false: setting the purchase money aside when you sell a put makes you lose less if the share collapses.",
        why: "The cash only pays for the shares and doesn't keep them from falling. The loss is the same with or without it.",
      },
    ],
  },
  {
    title: "How does a spread cap losses and gains",
    goal: "work out what a spread can lose and gain at most, and where it breaks even",
    concepts: [
      "Take contracts that expire later and cost more: you buy a call with strike $100 for $8 and sell one with strike $110 for $3. That costs $5 a share, and $5 is the most you can lose. Above $110 the two cancel each other's gains, so you gain $5 at most. This is a bull call spread.",
      "Each option in a spread is called a leg, and the loss is only capped while both legs are there. Sell the bought one first, and what remains is a sold call without protection. Early assignment of the sold leg can break them apart too.",
    ],
    example:
      "Look at the bull call spread below: it loses $5 a share if the share ends below $100, breaks even at $105 and gains $5 above $110. The bear put spread buys the put with strike $110 and sells the one with strike $100, also for $5, and only gains below $105.",
    practice:
      "Try other numbers: buy a call with strike $50 for $4 and sell one with strike $60 for $1. Write down the most it can lose and gain per share, and where it breaks even. Check: $3, $7, $53.",
    questions: [
      {
        prompt: "You buy the $100 call for $8 and sell the $110 call for $3. Where do you break even at expiry?",
        why: "You paid $5 a share on balance, so it is $105. $108 forgets the $3 from the call you sold.",
      },
      {
        prompt: "Your call spread hasn't expired, and you sell only the call you had bought. Which risk remains?",
        choices: [
          "You lose at most what the spread cost",
          "If the share soars, the loss has no limit",
          "None: the income is already yours",
        ],
        why: "What remains is a sold call without protection, which loses more the higher the share goes. The old cap is gone.",
      },
      {
        prompt: "True or false: the deeper the share falls, the more a bear put spread gains.",
        why: "Below the lower strike the two legs cancel out and the gain is capped. Only a put bought alone goes on gaining.",
      },
    ],
  },
  {
    title: "What do you give for protecting your shares",
    goal: "compare two ways to pay for protection: in cash, or with part of the rise",
    concepts: [
      "You bought shares at $100 and pay $5 for a put with strike $95. This is a Protective Put. However far the share falls before expiry, you can sell at $95: you lose at most $5 on the price plus the $5 premium, $10 a share.",
      "If that is too dear, you can also sell a call with strike $110 for $3. This is a Collar. Protection now costs $2 on balance, and you lose at most $7 a share. In return, any rise beyond $110 belongs to someone else, and you gain at most $8.",
    ],
    example:
      "Look at the chart below. If the share ends at $80, the Protective Put loses $10 a share and the Collar $7. If it ends at $120, the first gains $15 and the second only $8. Protection always has a price: one costs cash, the other part of the rise.",
    practice:
      "Switch between the two structures on the chart of the last page and read off their breakeven prices. Then work out what each loses per share if the share ends at $100 and the protection wasn't needed. Check: $5 and $2.",
    questions: [
      {
        prompt:
          "Your shares cost $100, and you paid $5 for a put with strike $95. They end at $70. What do you lose per share?",
        why: "Selling at $95 loses $5, plus the $5 premium makes $10. Counting only the price difference leaves the premium out.",
      },
      {
        prompt: "A Collar costs $3 less than a Protective Put. What did you give for these $3?",
        choices: ["Any rise beyond $110", "Protection from $92 instead of $95", "A month of protection"],
        why: "The $3 come from the call you sold, whose buyer gets the rise beyond $110. The put protects as before.",
      },
      {
        prompt: "True or false: after the put that protected your shares has expired, you can still sell them at $95.",
        why: "The protection ends with the put. To keep it, you have to pay another premium.",
      },
    ],
  },
  {
    title: "Why does a bought call lose although the share rose",
    goal: "tell which way price, time and IV each push a call's value, and find the main reason for a loss",
    concepts: [
      "EDU reports earnings tomorrow. Nobody knows the result, so options are dearer than usual, and IV has gone from 30% to 45%. IV tells how big a move the market expects, not which way.",
      "Once the result is out, the suspense is over and IV often falls back quickly. Now two forces pull at the call: the rising share lifts it, the falling IV presses it down. If the share doesn't rise enough, the call loses value all the same.",
    ],
    example:
      "Before the report, a call with strike $100 and 30 days left has a model value of $5.14 a share. The next day the share has gone from $100 to $102, but IV from 45% back to 30%, and the call is worth only $4.50. The direction was right, and a contract still lost $64.",
    practice:
      "Open “Combined scenario” in the “Price change lab”. First raise only IV by 15 percentage points and note the value per share. Then put IV back and let the underlying rise 2% and 1 day pass. How far apart are the two values, and why?",
    questions: [
      {
        prompt: "EDU's IV rises before the earnings report. What does this tell you most clearly?",
        choices: [
          "The market is more hopeful of a rise",
          "The market expects a bigger move",
          "Calls are cheaper to buy now",
        ],
        why: "IV measures only the size of the expected move, not its direction. When it rises, calls and puts both get dearer.",
      },
      {
        prompt:
          "The day after the report the share is up 2%, yet a call with 29 days left has lost value. What is the main reason?",
        choices: [
          "The share is below the breakeven price",
          "A day of time decay costs too much",
          "The fall in IV weighs more",
        ],
        why: "The main reason is the fall in IV. The breakeven price only tells the result at expiry, and a day of time decay costs little.",
      },
      {
        prompt:
          "True or false: if IV had stayed at 45% in the example, this call would have gained when the share rose to $102.",
        why: "With IV unchanged it would be worth about $6.17 a share, more than the $5.14 before. The loss comes from the fall in IV.",
      },
    ],
  },
  {
    title: "With the same view, which structure can you afford to lose on",
    goal: "work out from a loss you can bear how many contracts fit, none included",
    concepts: [
      "First decide how much you can lose this time, then see what one contract of each structure can lose. Divide the first by the second and keep the whole number: that is the most you can trade. If it is less than one, the answer is none.",
      "One contract is the smallest unit; there are no halves. With an account of $1,200 and a tenth of it at stake, your limit is $120. A spread that can lose $186 is too big, and the answer is none, not “just one to try”.",
    ],
    example:
      "Now the account holds $4,000, and again you accept losing a tenth: $400. You expect EDU to rise. A call at the money costs $343, so 1 fits. A bull call spread ($100 and $105) loses at most $186, so 2 fit. A cash-secured put ($90) can lose almost $9,000, so none fits.",
    practice:
      "Take accounts of $2,000 and $10,000, again with a tenth at stake, and write down how many of each of the three structures fit. Check: 0, 1, 0 and 2, 5, 0. What about you: could you bear losing a tenth at once?",
    questions: [
      {
        prompt: "You accept losing $600 at most, and one spread can lose $250. How many fit?",
        choices: ["1 contract", "2 contracts", "3 contracts"],
        why: "600 ÷ 250 = 2.4, so 2 fit. Rounding up to 3 could lose $750.",
      },
      {
        prompt:
          "Your limit is $120, and one contract of the structure you like can lose $186. How do you keep to the limit?",
        choices: [
          "Trade one: it is the least there is",
          "Trade one and close after losing $120",
          "Trade none; look further or wait",
        ],
        why: "Even one can go over the line, so it is none. When you want to close after losing $120, that price may not be there.",
      },
      {
        prompt: "True or false: if the result is 1.9 contracts, trading 2 keeps to the limit as well.",
        why: "You can only round down. The maximum loss of 2 is over the line, and a small excess is real money too.",
      },
    ],
  },
];
