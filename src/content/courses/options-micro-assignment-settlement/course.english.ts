import type { Translated, WrittenCourse } from "../../../domain/course/writtenCourse";

export const english: Translated<WrittenCourse> = {
  title: "Assignment, expiry and settlement",
  subtitle: "What enters and leaves your account around expiry",
  tags: ["Options topics"],
  lessons: [
    {
      title: "How assignment finds you",
      pages: [
        {
          heading: "One side uses its right: who has to act",
          body: "The buyer of a call may buy the share at an agreed price, the strike; the buyer of a put may sell at it. Using the right is called exercising. When he does, a seller has to do his part, and that is assignment.\n\nThis seller needn't be the one who sold to him. The clearing house stands between them and hands the duty on.",
        },
        {
          heading: "A notice takes four steps",
          body: "The buyer tells his broker: I want to exercise\nThe clearing house picks a broker, one with clients who sold this contract\nThat broker picks a client by lot or another fair method\nThe seller gets the notice, often the next morning",
        },
        {
          heading: "Why most evenings stay quiet",
          body: "You sold a call with strike $100, and EDU is at $105. With 15 days left the contract is worth $5.75 a share: exercising brings the buyer only $5, so he does better selling it.\n\nWith 3 days left it is worth $5.04. Exercising gives up just $0.04, and with one more reason, such as a dividend tomorrow, he may do it.",
          pageType: "Example",
        },
        {
          heading: "If you see one of these, expect it tonight",
          body: "The contract's price is almost only what exercising brings\nYou sold a call, whoever buys the share from tomorrow on misses its dividend, and the dividend is larger than what exercising gives up\nIt expires today, and contracts worth exercising are usually exercised automatically",
          pageType: "Risk",
        },
      ],
      questions: [
        {
          prompt:
            "You sold 5 puts with strike $90 and hear in the morning that 2 were assigned. What do you pay for the shares?",
          why: "2 contracts × 100 shares × $90 = $18,000. The other 3 are still there, and their turn may come.",
        },
        {
          prompt:
            "EDU is at $110, and you sold three calls, each with 7 days left. Which is most likely to be assigned first?",
          choices: ["Strike $100, worth $10.02", "Strike $105, worth $5.29", "Strike $115, worth $0.34"],
          why: "Exercising gives up only $0.02. With the second it would be $0.29, and with the third the buyer would pay more for the shares than the market asks.",
        },
        {
          prompt:
            "True or false: as long as the person who bought your contract doesn't exercise, you can't be assigned.",
          choices: ["True", "False"],
          why: "The clearing house hands duties on. Any buyer of the same contract may exercise, and the duty may fall on you.",
        },
      ],
    },
    {
      title: "Your account the morning after assignment",
      pages: [
        {
          heading: "You wake up with $9,000 less",
          body: "You sold a put with strike $90 for a premium of $500. EDU falls to $80, and you are assigned overnight.\n\nIn the morning $9,000 are gone and 100 shares have come in, worth only $8,000. With the $500 you took first, you are down $500. The contract is gone; the shares are still there.",
          pageType: "Example",
        },
        {
          heading: "Two mornings for the seller of a call",
          body: "If you own 100 shares, they go at the strike of $110, $11,000 come in, and that's it.\n\nIf you don't, your account shows −100 shares: you owe 100 shares and have to buy them at the market price. With EDU at $120 that costs $12,000; if it is at $130 tomorrow, $13,000.",
          pageType: "Risk",
        },
        {
          heading: "The morning a spread comes apart",
          body: "You bought the $100 call and sold the $110 call, which is called a spread. The sold one is assigned first: $11,000 come in, you owe 100 shares, and you still hold the $100 call.\n\nDon't rush. That call protects you: however high the share goes, you can buy at $100 and hand the shares over. Sell it first, and this protection is gone.",
          pageType: "Example",
        },
        {
          heading: "When the notice comes, look at four things",
          body: "Shares: is the number positive or negative?\nCash: is there enough, and does your broker ask for more?\nContracts left: what do they protect?\nEx-dividend date: if you owe shares on that day, you pay the dividend yourself",
          pageType: "Try it",
        },
      ],
      questions: [
        {
          prompt:
            "You took $500 for the $90 put and were assigned. EDU then falls from $80 to $70. What have you lost in all?",
          why: "The 100 shares cost $9,000 and are worth $7,000, $2,000 less, minus the $500 you took. Assignment ends the contract, not the risk.",
        },
        {
          prompt:
            "You were assigned on a $110 call without owning shares, and buy 100 at $125 to deliver. Premium aside, what do you lose?",
          why: "$11,000 came in and $12,500 went out, a loss of $1,500. $12,500 is what the shares cost, not what you lost.",
        },
        {
          prompt: "The sold call of a spread was assigned, and you still hold the bought one. What do you do first?",
          choices: [
            "Sell the bought call at once",
            "See what you owe and what protects you",
            "Sell another call to make up for it",
          ],
          why: "Owing 100 shares, you fear a rise, and the bought call guards against it. Sell it first, and the loss has no limit.",
        },
      ],
    },
    {
      title: "What can still happen after the last close",
      pages: [
        {
          heading: "One cent moves $10,000",
          body: "You bought a call with strike $100. At the close on the expiry date, EDU is at $100.01. At present, such a contract is usually exercised automatically: you pay $10,000 and get 100 shares.\n\nYou thought it was about to expire worthless, and now you carry 100 shares through the weekend. If you don't want that, sell it before the close, or ask your broker in time not to exercise.",
          pageType: "Risk",
        },
        {
          heading: "The market has closed, the seller isn't done",
          body: "You sold a call with strike $100, and EDU closes at $99.80. It looks safe.\n\nBut buyers can usually still decide to exercise for a while after the close. Good news comes in the evening, the share goes to $106, and somebody exercises at $100. The next day you learn that it fell on you: you owe 100 shares.",
          pageType: "Example",
        },
        {
          heading: "$500 was supposed to be the most",
          body: "You bought the $100 call and sold the $110 call for $500 on balance. EDU closes at $105 on the expiry date: the bought call is exercised automatically and brings 100 shares for $10,000; the sold one expires worthless.\n\nOn Monday EDU opens at $90. The shares lose $1,000, and with the $500 you paid it makes $1,500. That “at most” ended at the close.",
          pageType: "Example",
        },
        {
          heading: "A note for the expiry date",
          body: "For each contract: what is the strike, and how far is the share from it?\nLess than $1 away? Mark it “uncertain”\nFor each “uncertain” one, write down by what time you will act, and how\nAsk your broker: until when can you ask not to exercise?",
          pageType: "Try it",
        },
      ],
      questions: [
        {
          prompt:
            "You have $1,200 and a $100 call you bought; on its expiry date EDU hovers at $100.30. What is the safest way?",
          choices: [
            "Let it exercise, then sell the shares",
            "Sell it before the close",
            "Leave it: it's only 30 cents",
          ],
          why: "Automatic exercise takes $10,000, which you don't have, so your broker may close for you first. 30 cents are enough to trigger it.",
        },
        {
          prompt: "True or false: EDU closes at $99.80, and somebody who sold the $100 call may still be assigned.",
          choices: ["True", "False"],
          why: "Buyers can usually exercise for a while after the close, and evening news may change their minds. Only closing before then makes sure.",
        },
        {
          prompt:
            "You bought the $100 call and sold the $110 call, and EDU is at $105 on the expiry date. How do you avoid ending up with shares?",
          choices: ["Close only the sold call", "Wait for news after the close", "Close both before the close"],
          why: "The bought call will be exercised automatically, so closing only the other one still brings 100 shares. After the close you can't sell it.",
        },
      ],
    },
    {
      title: "Delivered in shares or settled in cash",
      pages: [
        {
          heading: "You can't put an index in your pocket",
          body: "When a share option is exercised, one side pays and the other delivers 100 shares. This is physical delivery. Options on funds work alike and deliver units of the fund.\n\nMany index options are different. An index is just a number, and there is nothing to deliver, so only the difference is paid in cash. This is cash settlement.",
        },
        {
          heading: "A call on the EDX index",
          body: "EDX is a made-up index, and each point counts $100. You pay $2,500 for a call with a strike of 4,000 points.\n\nIt settles at 4,030 at expiry: 30 points above, so $3,000 come in and no shares change hands. Less the $2,500, you gain $500. At 3,990 points nothing is left, and all $2,500 are lost.",
          pageType: "Example",
        },
        {
          heading: "The settlement price may not be the close you saw",
          body: "Some index options trade for the last time on a Thursday, yet settle at a price worked out from the opening prices of the index's shares on Friday morning.\n\nThe index closes at 4,030 on Thursday, and you count on $3,000. Bad news comes overnight, Friday morning makes 3,995, and nothing is left. All that night you could no longer sell.",
          pageType: "Risk",
        },
        {
          heading: "Look up three lines before you order",
          body: "Settlement: in shares or in cash?\nLast trading day: is it the expiry date?\nSettlement price: from which moment, and from which prices?",
          pageType: "Try it",
        },
      ],
      questions: [
        {
          prompt:
            "You paid $2,500 for an EDX call with a strike of 4,000 points, and it settles at 4,010. What is the net P&L?",
          why: "10 points bring $1,000; less $2,500, you lose $1,500. +$1,000 forgets the premium.",
        },
        {
          prompt:
            "A contract trades until Thursday and settles from Friday morning's prices. What is your last chance to sell?",
          choices: ["Before Thursday's close", "At Friday's opening", "Before Friday's close"],
          why: "After Thursday's close it no longer trades, and you can only wait for the settlement price. You bear whatever happens that night.",
        },
        {
          prompt: "True or false: options on a fund that tracks the EDX index also pay only cash when exercised.",
          choices: ["True", "False"],
          why: "A fund has units to deliver, usually 100 of them. It is options on the index itself that pay only cash.",
        },
      ],
    },
    {
      title: "Four ways out when expiry is near",
      pages: [
        {
          heading: "Four exits for a buyer",
          body: "Close: sell now and get the bid\nRoll: close this one and buy another that expires later\nExercise: pay the strike and get 100 shares\nLeave it: it expires worthless, or is exercised automatically",
        },
        {
          heading: "The last day, with EDU at $103",
          body: "You paid $500 for a call with strike $100, and the bid is now 2.95.\n\nClose: $295 come in, you lose $205, and it's over. Exercise: you pay $10,000 for shares worth $10,300, a loss of $200 with the premium, and tomorrow's moves are yours as well. Leave it: usually the same as exercising.",
          pageType: "Example",
        },
        {
          heading: "Rolling doesn't wipe out the loss",
          body: "Rolling is two trades: you take the loss of $205 on this one, then pay a new premium. A call with strike $103 and 30 days to expiry costs $353.\n\nAsk yourself: if I held nothing today, would I buy it? If not, you just don't want to admit the loss.",
          pageType: "Risk",
        },
        {
          heading: "Sellers have one exit less",
          body: "A seller can't exercise, and leaving it isn't up to him: whether he is assigned is for the other side to decide.\n\nThe only way to be sure is to buy to close. Even if the contract is down to a few cents, they buy an evening without waiting for a notice.",
        },
      ],
      questions: [
        {
          prompt: "You have only $1,200 and want to be done with this EDU call. Which exit do you take?",
          choices: ["Exercise", "Leave it", "Close"],
          why: "Closing ends it on the spot. Exercising takes $10,000, and so does leaving it; you can't pay either.",
        },
        {
          prompt:
            "You lost $205 on this one and paid $353 to roll. Until the new one expires, what can the two lose together at most?",
          why: "The first loss has already happened, and the new premium may all be lost too: $205 + $353 = $558.",
        },
        {
          prompt:
            "True or false: a call you bought ends $3 above its strike. If you do nothing, it simply becomes void.",
          choices: ["True", "False"],
          why: "At present such a contract is usually exercised automatically, and your account pays $10,000. Only contracts that end worthless become void.",
        },
      ],
      matching: [
        { label: "You want to end it now and stay away from shares", answer: "Close" },
        { label: "Your view is the same, and you will pay another premium", answer: "Roll" },
        { label: "You want to keep the shares and have the $10,000 ready", answer: "Exercise" },
        { label: "The share is far from the strike, and nobody bids any more", answer: "Leave it" },
      ],
    },
  ],
};
