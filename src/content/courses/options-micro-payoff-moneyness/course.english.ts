import type { Translated, WrittenCourse } from "../../../domain/course/writtenCourse";

export const english: Translated<WrittenCourse> = {
  title: "Payoff at expiry and moneyness",
  subtitle: "Draw the payoff yourself and see where everything is lost",
  tags: ["Options topics"],
  lessons: [
    {
      title: "Draw a payoff from five points",
      pages: [
        {
          heading: "At expiry, one subtraction is left",
          body: "A call gives you the right to buy a share at an agreed price, the strike. For this right you first pay a sum, the premium.\n\nOn the expiry date the call is worth as much per share as the share stands above the strike; if it doesn't, it is worth 0. Take away the premium you paid, and you have the net P&L. Remember the worst box first: the whole premium is lost.",
        },
        {
          heading: "Strike $100, $500 for a contract",
          body: "EDU ends at $80: worth $0, a loss of $500\nAt $100: worth $0, a loss of $500\nAt $103: worth $300, a loss of $200\nAt $105: worth $500, neither gain nor loss\nAt $115: worth $1,500, a gain of $1,000",
        },
        {
          heading: "Join the points",
          body: "From left to right the line is flat at first, rises beyond $100 and crosses zero at $105. The chart counts per share, so −5 means $500 lost per contract.\n\nTap “Long Put” and look again. A put gives you the right to sell at the strike, so its line rises to the left. At worst it is still −5.",
        },
        {
          heading: "Another contract in three strokes",
          body: "Mark a point right below the strike, as deep as the premium\nFrom there, a bought call rises to the right and a bought put to the left, by $1 for every $1 of the share\nTo the other side, draw a flat line: there, the whole premium is lost",
          pageType: "Try it",
        },
      ],
      questions: [
        {
          prompt: "EDU ends at $112. What is the net P&L of this $500 call?",
          why: "It is worth $1,200; less the $500 you paid, you gain $700. +$1,200 forgets the premium.",
        },
        {
          prompt: "Why does the call's line turn exactly at $100?",
          choices: [
            "From here on, exercising brings money",
            "From here on, the position gains",
            "By here, the premium has been paid",
          ],
          why: "Above the strike, each further $1 adds $1 of value. A gain only starts beyond $105, once the premium has been earned back.",
        },
        {
          prompt: "A put has strike $50 and premium $2. Where does its payoff cross zero?",
          why: "A put needs the share to fall, and $48 earns the $2 back. $52 would be a call on the same terms.",
        },
      ],
    },
    {
      title: "The seller's payoff mirrors the buyer's",
      pages: [
        {
          heading: "Turn it upside down",
          body: "Whoever buys, somebody sells. Fees aside, every dollar the buyer gains is lost by the seller, and a premium the buyer loses is what the seller keeps.\n\nSo there is no second line to learn. The solid line is the buyer's: a call with strike $100 for $5 a share. Turn it over at zero, and you get the seller's dotted line.",
          imageAlt:
            "A call with a premium of $5: the buyer's solid line rises beyond $100, the seller's dotted line falls beyond $100, and they meet at 0 at $105.",
        },
        {
          heading: "A call sold for $500, without the shares",
          body: "EDU ends at $100: a gain of $500\nAt $120: a loss of $1,500\nAt $150: a loss of $4,500\nAt $200: a loss of $9,500\nAnd beyond: there is no floor",
          pageType: "Risk",
        },
        {
          heading: "A sold put has a floor, but a deep one",
          body: "You sell a put with strike $100 for $500. The share can't fall below $0. There you would pay $10,000 for worthless shares and, after the $500 you took first, lose $9,500.\n\nYou can gain $500 at most, and lose 19 times as much.",
          pageType: "Risk",
        },
        {
          heading: "Nine wins, given back at once",
          body: "Nine times in a row EDU ends no higher than $100, and the seller of a call gains $500 each time, $4,500 in all. The tenth time EDU ends at $150, and he loses $4,500 in one go.\n\nHe won nine times out of ten and has 0 to show for it, before fees. Read a seller's line from its deepest end.",
          pageType: "Example",
        },
      ],
      questions: [
        {
          prompt:
            "EDU ends at $112, and the buyer gains $700 net. The seller had taken $500 before. What is the seller's net P&L?",
          why: "What the buyer gains, the seller loses. The $500 he took are already counted in −$700; adding them again gives −$200.",
        },
        {
          prompt: "You sell a put with strike $80 for $3 a share. What can one contract lose at most?",
          why: "With the share at $0 you lose $80 a share, less the $3 you took: $7,700 a contract. $300 is the buyer's limit.",
        },
        {
          prompt:
            "True or false: you sold a put with strike $100 for $5 a share, and EDU ends at $97. You still make money.",
          choices: ["True", "False"],
          why: "You pay $3 too much for each share but took $5 before, a gain of $2. Below the strike doesn't yet mean a loss.",
        },
      ],
    },
    {
      title: "In, at or out of the money",
      pages: [
        {
          heading: "Moneyness compares just two prices",
          body: "Moneyness asks: if you exercised now, would you do better than in the market? If so, the option is in the money. If it evens out, it is at the money; if you would do worse, out of the money.\n\nIt doesn't care what premium you paid. So an option in the money may still be losing you money.",
        },
        {
          heading: "EDU stands at $100",
          body: "Call with strike $95: you buy $5 cheaper, in the money\nCall with strike $105: you pay $5 more, out of the money\nPut with strike $105: you get $5 more, in the money\nPut with strike $95: you get $5 less, out of the money",
        },
        {
          heading: "One dear call or five cheap ones",
          body: "With 30 days to expiry, $343 buys 1 call with strike $100, and $305 buys 5 with strike $110.\n\nIf EDU ends at $108, the one call gains $457 and the five end worthless. If it ends at $120, the one gains $1,657 and the five gain $4,695. Cheap options out of the money stake everything on a rare big rise.",
          pageType: "Example",
        },
        {
          heading: "$5 away, but how many days are left",
          body: "EDU stands still at $100, and a call with strike $105 is still $5 away. With 30 days to expiry it is worth about $157, with 7 days about $25, at expiry $0.\n\nThe share hasn't moved away; there are just fewer days left to cover the $5. The price of such a chance is called time value, and an option out of the money has nothing else in it.",
        },
      ],
      questions: [
        {
          prompt: "You paid $5 a share for a call with strike $100, and EDU ends at $103. Which is right?",
          choices: ["In the money, a loss of $200", "In the money, a gain of $300", "Out of the money, a loss of $200"],
          why: "$103 is above $100, so it is in the money. It brings $300 for the $500 you paid, a loss of $200.",
        },
        {
          prompt: "You pay $305 for 5 calls with strike $110, and EDU ends at exactly $110. What is the result?",
          choices: ["Neither gain nor loss", "A loss of $61", "A loss of $305"],
          why: "At the money at expiry, exercising brings nothing, and all five end worthless. To break even you would first have to earn the premium back.",
        },
        {
          prompt: "True or false: whether a call is in or out of the money depends on what you paid for it.",
          choices: ["True", "False"],
          why: "Only the share price and the strike are compared. What you paid decides whether you gain, not what it is called.",
        },
      ],
      matching: [
        { label: "EDU at $108, call with strike $100", answer: "In the money by $8" },
        { label: "EDU at $108, put with strike $100", answer: "Out of the money by $8" },
        { label: "EDU at $108, put with strike $110", answer: "In the money by $2" },
        { label: "EDU at $108, call with strike $110", answer: "Out of the money by $2" },
      ],
    },
    {
      title: "Past the strike, how far to break even",
      pages: [
        {
          heading: "The strike is only halfway",
          body: "Beyond its strike a call starts to have value, but it still has to earn back the premium. The share price at which the net P&L at expiry is 0 is the breakeven price: strike plus premium for a call, strike minus premium for a put.\n\nIf the share stops short of it, you lose even with the right direction.",
        },
        {
          heading: "EDU at $100: the cheaper, the further",
          body: "Strike $95 for $8.70 a share: breaks even at $103.70, a rise of 3.7%\nStrike $100 for $6.00 a share: breaks even at $106, a rise of 6%\nStrike $105 for $3.90 a share: breaks even at $108.90, a rise of 8.9%",
          pageType: "Example",
        },
        {
          heading: "The shortest way can cost the most",
          body: "Don't rush to pick the nearest. If EDU ends at $95, all three are worthless, and a contract loses $870, $600 or $390.\n\nSo put two numbers side by side: how far to break even, and how much you can lose. None of the three is best at both.",
          pageType: "Risk",
        },
        {
          heading: "Before expiry, another price counts",
          body: "With 30 days to expiry, you pay $343 for a call with strike $100. At expiry it would take $103.43 to break even.\n\nThe next day EDU is at $102 and the contract is worth about $450: selling now gains $107. If EDU only gets to $102 on the last day, the contract is worth $200 and you lose $143. The same share price, early or late, isn't the same.",
          pageType: "Example",
        },
      ],
      questions: [
        {
          prompt: "You pay $390 for a call with strike $105, and EDU ends at $107. What is the result per contract?",
          choices: ["A gain of $200", "A loss of $190", "A loss of $390"],
          why: "It brings $200 for the $390 you paid, a loss of $190. The share rose 7% but didn't get to $108.90.",
        },
        {
          prompt: "You buy a put with strike $100 for $5.80 a share. Where does it break even at expiry?",
          why: "A put goes down: $100 − $5.80 = $94.20. $105.80 is how a call is worked out.",
        },
        {
          prompt:
            "True or false: even with the share short of the breakeven price, selling a call before expiry may bring a gain.",
          choices: ["True", "False"],
          why: "Before expiry the contract still holds time value, and selling for more than you paid is a gain. The breakeven price only speaks about the expiry date.",
        },
      ],
    },
    {
      title: "Two contracts on top of each other",
      pages: [
        {
          heading: "Take it apart, then add up",
          body: "However complicated a combination is, its result at expiry is that of each contract, added up. Each contract in it is called a leg.\n\nTry one: a call and a put, both with strike $100, bought for $600 and $500. Before anything has happened, you have paid $1,100.",
        },
        {
          heading: "Add up at five share prices",
          body: "EDU ends at $80: the put is worth $2,000, a gain of $900\nAt $95: the put is worth $500, a loss of $600\nAt $100: both are worthless, a loss of $1,100\nAt $111: the call is worth $1,100, neither gain nor loss\nAt $120: the call is worth $2,000, a gain of $900",
          pageType: "Example",
        },
        {
          heading: "It hurts most in the middle",
          body: "Joined up, the points make a V with its tip at $100. Anywhere between $89 and $111 at expiry is a loss.\n\n“Buying both sides” sounds like insurance. It really is a bet that the share moves more than 11%, whichever way.",
          imageAlt:
            "Payoff of a bought call and put: a V with a loss of $1,100 at $100, zero at $89 and $111, and a gain of $900 at $80 and $120.",
        },
        {
          heading: "Move it yourself",
          body: "Open the “Payoff sandbox” under “Tools”, unfold “Contracts and more strategies” and choose Long Straddle. Enter 6 under “Premium” and 5 under “Premium of leg 2”.\n\nMove “Expiry price”, where EDU ends. First find the point that loses most, then the two that break even. Are they the ones you worked out?",
          pageType: "Try it",
        },
      ],
      questions: [
        {
          prompt: "EDU ends at $108. What is the net P&L of this pair?",
          why: "The call is worth $800 and the two cost $1,100, a loss of $300. +$200 leaves out the $500 for the put.",
        },
        {
          prompt:
            "Another pair: both strikes are $50, the call costs $3 a share and the put $2. Where does it break even at expiry?",
          choices: ["$45 and $55", "$48 and $53", "$47 and $52"],
          why: "The two cost $5 together, so the share has to end at least $5 away from $50. $48 and $53 look at each on its own.",
        },
        {
          prompt: "True or false: for this pair, a share that doesn't move at all until expiry is the worst result.",
          choices: ["True", "False"],
          why: "At $100 both end worthless and all $1,100 are lost. After a big move either way, one of them is worth something.",
        },
      ],
    },
  ],
};
