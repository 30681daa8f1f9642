import type { Translated, WrittenCourse } from "../../../domain/course/writtenCourse";

export const english: Translated<WrittenCourse> = {
  title: "Basic strategies and their payoffs",
  subtitle: "Look at the worst end of each strategy first, then at the gain",
  tags: ["Options topics"],
  lessons: [
    {
      title: "A call instead of shares: what changes",
      pages: [
        {
          heading: "$500 and $10,000",
          body: "EDU stands at $100, and 100 shares cost $10,000. Or you pay $500 for a call: until the expiry date, you have the right to buy these 100 shares at $100 each. The agreed $100 is the strike, the $500 are the premium.\n\nKeeping $9,500 sounds good. What you gave for it shows on the expiry date.",
        },
        {
          heading: "How each position ends at expiry",
          body: "EDU $70: the shares lose $3,000, the call $500\nEDU $100: the shares neither gain nor lose, the call loses $500\nEDU $104: the shares gain $400, the call loses $100\nEDU $120: the shares gain $2,000, the call $1,500",
          pageType: "Example",
        },
        {
          heading: "One more opponent: the date",
          body: "At expiry EDU is still at $100, and the call is worthless. Two weeks later it soars to $120: the shares gain $2,000, and the call is long gone.\n\nShares can wait, a call can't. Liking a share only answers which way. Buying a call also needs an answer to by when.",
        },
        {
          heading: "Don't stake what you saved",
          body: "Some think: with $10,000 at hand, why not buy 20 calls? If EDU ends at $110, they gain $10,000. But if it just stays at $100, all $10,000 are lost, while the owner of the shares hasn't lost a cent.\n\nOne call can only lose so much. Twenty are the whole account.",
          pageType: "Risk",
        },
      ],
      questions: [
        {
          prompt: "Where does EDU end if the shares gain and the call loses?",
          why: "At $103 the shares gain $300 and the call loses $200. At $98 both lose, at $108 both gain.",
        },
        {
          prompt:
            "You expect EDU to rise, but it may take a month or half a year. What is the biggest hole in buying a one-month call?",
          choices: [
            "The direction is the wrong way round",
            "The premium is too high",
            "The rise may come after expiry",
          ],
          why: "If the rise comes after expiry, the call is already worthless. A longer contract gives more time and costs more premium.",
        },
        {
          prompt: "Both put in $10,000, and EDU ends 1% lower. Which loses more?",
          choices: ["20 calls: everything is lost", "100 shares: $100 are lost", "The same: it only fell 1%"],
          why: "Below the strike all 20 calls end worthless. The same money, staked another way, loses 100 times as much.",
        },
      ],
    },
    {
      title: "You took the premium: how bad can it get",
      pages: [
        {
          heading: "A little money first, the large risk after",
          body: "Covered Call: you own 100 shares and sell a call. If the share rises above the strike, your shares go at the strike. Cash-secured put: you set the purchase money aside and sell a put. If the share falls below the strike, you have to buy the shares at the strike.\n\nBoth take a premium first, and both fear a large fall.",
        },
        {
          heading: "Follow the line to its left end",
          body: "Covered Call: the shares cost $100, and you sell a call with strike $110 for $5. Cash-secured put: strike $90, sold for $5.\n\nSwitch between the two buttons and look at the left side of the chart. If EDU ends at $60, the first loses $35 a share and the second $25. At $0 they lose $95 and $85.",
        },
        {
          heading: "The right side has a price too, just less plain",
          body: "EDU ends at $130. The shares alone gain $30 each. The Covered Call gains only $15: the $10 up to $110, plus the $5 you took.\n\nThe missing $15 never show up as a loss, but you really gave them away.",
          pageType: "Example",
        },
        {
          heading: "The two are close relatives",
          body: "With the same strike and expiry, the two end almost alike: after a rise they gain a fixed sum, after a fall they lose along with the share.\n\nSo having the money ready is no cushion. It only means that you can pay, not that the shares you buy are worth it.",
          pageType: "Risk",
        },
      ],
      questions: [
        {
          prompt: "A cash-secured put has strike $90 and brought $5 a share. EDU ends at $75. What is the result?",
          choices: ["A gain of $500", "A loss of $1,500", "A loss of $1,000"],
          why: "You pay $15 too much a share and took $5 before, a loss of $10. $1,500 leaves out the premium.",
        },
        {
          prompt:
            "Your shares cost $100, and you sold the $110 call for $5. Above which price at expiry would the shares alone have done better?",
          why: "Beyond $110 you gain no more, but the $5 you took make up for a while. At $115 the shares alone catch up.",
        },
        {
          prompt: "True or false: using both strategies at once, they make up for each other when EDU plunges.",
          choices: ["True", "False"],
          why: "Both fear a fall and lose together: with EDU at $60, they lose $60 a share between them.",
        },
      ],
    },
    {
      title: "A spread or a single call: gains and costs",
      pages: [
        {
          heading: "Sell one more and pay $300 less",
          body: "This time you choose a later expiry, and a call with strike $100 costs $800. If that is too dear, you can also sell the call with strike $110 for $300 and pay $500 on balance. This is a bull call spread, and each contract in it is called a leg.\n\nThe most you can lose goes from $800 to $500. In return, any rise beyond $110 belongs to somebody else.",
        },
        {
          heading: "A single call and a spread at expiry",
          body: "EDU $95: the call loses $800, the spread $500\nEDU $105: the call loses $300, the spread breaks even\nEDU $113: both gain $500\nEDU $125: the call gains $1,700, the spread $500",
          pageType: "Example",
        },
        {
          heading: "Three numbers out of two",
          body: "The strikes are $10 apart, and you paid $5 a share on balance. You can lose the $5 at most, gain $10 − $5 = $5 at most, and break even at $100 + $5 = $105.\n\nNow switch to the bear put spread: buy the $110 put and sell the $100 put, also for $5. The limits are the same and the direction is reversed: it only gains below $105.",
        },
        {
          heading: "The cap needs both legs",
          body: "If you sell the leg you bought first, what remains is a sold call without protection, which loses as much as the share rises.\n\nThe sold leg may also fall due early, which is called assignment, and a share that ends between the strikes may leave you with 100 shares. Watch both legs together, and close them together.",
          pageType: "Risk",
        },
      ],
      questions: [
        {
          prompt: "EDU ends at $109. Which does better, the single call or the spread?",
          choices: ["The spread, by $300", "The single call, by $400", "The same: both are above $100"],
          why: "The spread gains $400, the single call only $100. The call takes the lead above $113.",
        },
        {
          prompt:
            "You buy a call with strike $50 for $3 a share and sell the $55 one for $1. What can you gain per share at most?",
          why: "The strikes are $5 apart; less the $2 you paid, that is $3. $5 forgets the cost.",
        },
        {
          prompt:
            "True or false: with EDU above $110, you sell the leg that gained. The rest can lose another $500 at most.",
          choices: ["True", "False"],
          why: "The rest is a sold call without protection, and its loss has no limit if the share goes on rising. The $500 only hold with both legs.",
        },
      ],
    },
    {
      title: "What protecting your shares costs",
      pages: [
        {
          heading: "Put a floor under your shares",
          body: "You own 100 EDU shares that cost $100 each. For $500 you buy a put with strike $95, and until expiry you can sell your shares at $95. This is a Protective Put.\n\nHowever far the share falls, you lose $1,000 at most: $500 on the price plus the $500 premium.",
        },
        {
          heading: "If it is too dear, give up some of the rise",
          body: "Also sell a call with strike $110 for $300, and the protection costs $200 on balance. This is a Collar.\n\nNow you can lose $700 at most. But any rise beyond $110 belongs to somebody else, and you gain $800 at most. Switch between the two buttons and see what closes off each end.",
        },
        {
          heading: "Three endings, three moods",
          body: "EDU ends at $70: the shares alone lose $3,000, the Protective Put $1,000, the Collar $700\nEDU ends at $100: the shares alone break even, the Protective Put loses $500, the Collar $200\nEDU ends at $130: the shares alone gain $3,000, the Protective Put $2,500, the Collar $800",
          pageType: "Example",
        },
        {
          heading: "Protection runs out",
          body: "When the put expires the floor is gone, and you have to buy another. Suppose you pay $500 each time and EDU just stays at $100: four times make $2,000, a fifth of what the shares are worth.\n\nIf you only think of it after a large fall, it usually costs more: everybody wants it then.",
          pageType: "Risk",
        },
      ],
      questions: [
        {
          prompt: "You hold a Protective Put and EDU ends at $97. What do the 100 shares and the put make together?",
          choices: ["A loss of $300", "A loss of $800", "A loss of $1,000"],
          why: "The share isn't below $95, so the put is worthless: $300 lost on the shares and $500 of premium. It would be $1,000 below $95.",
        },
        {
          prompt: "EDU ends at $130. How much less does the Collar gain than the shares alone?",
          why: "The shares alone gain $3,000, the Collar stops at $800. $200 is only the cost of the protection, without the rise you gave up.",
        },
        {
          prompt: "True or false: after EDU fell 15% in a day, the same protection usually costs more than yesterday.",
          choices: ["True", "False"],
          why: "The share is closer to the strike or already below it, and people expect bigger moves. Both make the put dearer.",
        },
      ],
    },
    {
      title: "First the loss, then the strategy",
      pages: [
        {
          heading: "One view, three ways",
          body: "100 shares: pay $10,000, at worst all is lost; if EDU ends at $110, a gain of $1,000\nCall with strike $100: pay $800, at worst all is lost; at $110, a gain of $200\nSpread, buying the $100 and selling the $110 call: pay $500, at worst all is lost; at $110, a gain of $500",
          pageType: "Example",
        },
        {
          heading: "Write a number first, then cross out",
          body: "You expect EDU to reach $110 by expiry. Don't compare the gains yet. Write down: how much can I lose this time at most?\n\nIf you write $600, cross out the first two. Written first, this number is there to cross things out. Written last, it only talks you into them.",
        },
        {
          heading: "Crossing out everything is an answer too",
          body: "With an account of $1,200 and a tenth of it at stake, your limit is $120. The spread costs $500, 42% of the account, so cross it out as well.\n\nDon't raise the limit now. Look for a smaller contract, practise on paper first, or leave it this time.",
        },
        {
          heading: "To read a payoff, find the end without a floor",
          body: "A payoff chart shows the share price from left to right and the result from bottom to top. Start with both ends: where the line keeps falling is what the position fears; where it runs flat, gain or loss is capped.\n\nNext, match four lines with four positions.",
        },
      ],
      questions: [
        {
          prompt: "Your limit is $600. Which of the ways remain?",
          choices: ["Only the spread", "The call and the spread", "All three, if you sell in time"],
          why: "The spread loses $500 at most. If you plan to sell in time and the share jumps past your price, nobody pays it.",
        },
        {
          prompt: "Your limit is $120, and even the smallest spread costs $500. How do you keep to the limit?",
          choices: [
            "Open one, stop after losing $120",
            "Leave it and practise on paper",
            "Raise the limit to half the account",
          ],
          why: "A single one may go past the limit. You may not be able to sell after losing $120, and a limit you move is none.",
        },
        {
          prompt: "The right end of a payoff keeps falling. Which position is it most like?",
          choices: ["Bought put", "Covered Call", "Call sold without the shares"],
          why: "The higher the share, the larger the loss, without end. A bought put is flat on the right and loses its premium at most.",
        },
      ],
      matching: [
        { label: "Flat on the left, rising on the right without end", answer: "Bought call" },
        { label: "Flat on the right, higher towards the left", answer: "Bought put" },
        { label: "Falling on the left all the way, flat on the right" },
        { label: "Flat at both ends, rising to the right between them", answer: "Bull call spread" },
      ],
    },
  ],
};
