import type { Translated, WrittenCourse } from "../../../domain/course/writtenCourse";

export const english: Translated<WrittenCourse> = {
  title: "Option contracts, rights and duties",
  subtitle: "From one line of contract code to who must do what",
  tags: ["Options topics"],
  lessons: [
    {
      title: "What one line of contract code says",
      pages: [
        {
          heading: "It looks like gibberish, but says four things",
          body: "An option is an agreement: until a certain day, you may buy or sell a share at a price agreed now. Trading apps squeeze this agreement into one line of code, such as EDU270115C00100000.\n\nMisread one part and you buy a different contract, with your own money at stake. So first learn to take it apart.",
        },
        {
          heading: "Take it apart from left to right",
          body: "EDU: the underlying, the share behind the contract\n270115: the expiry date, 15 January 2027, after which the right is gone\nC: a call, the right to buy; a P would mean a put, the right to sell\n00100000: the strike, the agreed price per share; divide by 1,000 to get $100",
        },
        {
          heading: "Two things the code leaves out",
          body: "The premium, the price of the contract itself, isn't in the code: it keeps changing. Nor is the number of shares per contract, usually 100.\n\nSo a quote of $5 means $500 a contract, plus fees. At worst, you lose all of these $500.",
        },
        {
          heading: "One wrong tap, $800 apart",
          body: "You want the call with strike $100 but tap the one with strike $110. The codes differ by one digit.\n\nEDU rises to $108 by expiry. Premiums aside, the $100 call brings back $800 and the $110 call nothing. The view was the same; only one digit was different.",
          pageType: "Example",
        },
      ],
      questions: [
        {
          prompt: "Which contract is EDU270115P00095000?",
          choices: ["A put with strike $950", "A call with strike $95", "A put with strike $95"],
          why: "P means put, and 00095000 divided by 1,000 is $95. Dropping only two zeros gives $950.",
        },
        {
          prompt: "A call is quoted at $3.40. What premium do you pay for two contracts?",
          why: "$3.40 × 100 shares × 2 contracts = $680. $340 buys only one.",
        },
        {
          prompt: "True or false: when EDU rises from $100 to $108, the strike of the contract rises with it.",
          choices: ["True", "False"],
          why: "Once it is written into the contract, the strike no longer follows the share. What keeps changing is the premium.",
        },
      ],
      matching: [
        { label: "270115 becomes 270219", answer: "The right lasts five weeks longer" },
        { label: "C becomes P", answer: "The right to buy becomes a right to sell" },
        { label: "00100000 becomes 00105000", answer: "The strike is $5 higher" },
      ],
    },
    {
      title: "Four positions: who may and who must",
      pages: [
        {
          heading: "One contract, a person on each side",
          body: "Every option has a buyer and a seller. The buyer pays the premium for a choice: to trade the shares at the strike, or to leave it. The seller takes the premium and then waits for the other side to choose.\n\nA buyer loses the premium at most. A seller may have to pay far more than the little he took.",
        },
        {
          heading: "Four positions in four sentences",
          body: "Bought call: I may buy the shares at the strike\nSold call: if the other side wants to buy, I must deliver the shares at the strike\nBought put: I may sell the shares at the strike\nSold put: if the other side wants to sell, I must buy the shares at the strike",
        },
        {
          heading: "The day EDU fell to $60",
          body: "Two people stand on either side of a put with strike $100 and premium $5. At expiry EDU is down to $60.\n\nThe buyer sells shares worth $60 at $100 and gets $40 a share; less $5, he gains $3,500. The seller is the mirror image: he pays $10,000 for shares worth $6,000 and, after the $500 he took first, loses $3,500.",
          pageType: "Example",
        },
        {
          heading: "Margin is not the most you can lose",
          body: "Sellers usually have to leave money with their broker as security, called margin. It is a guarantee, not a cap: as the loss grows, the broker asks for more, and if you can't pay, he may end your position without notice.\n\nIf you sell a call without owning the shares, the loss climbs as high as the share does. It has no limit.",
          pageType: "Risk",
        },
      ],
      questions: [
        {
          prompt: "In which positions does the other side decide whether you must act?",
          choices: ["Bought call", "Sold call", "Bought put", "Sold put"],
          why: "Both sellers took a premium and gave the choice away. Buyers decide for themselves whether to exercise.",
        },
        {
          prompt: "You sold a put with strike $100 for $5 a share. EDU ends at $88. What is the result per contract?",
          choices: ["A gain of $500", "A loss of $700", "A loss of $1,200"],
          why: "You pay $12 too much a share and took $5 before, so you lose $7 a share, $700 in all. $1,200 leaves out what you took.",
        },
        {
          prompt: "True or false: a seller who left $2,000 as margin can lose $2,000 at most.",
          choices: ["True", "False"],
          why: "Margin is only a guarantee. If the loss is larger, you still have to pay the rest.",
        },
      ],
      matching: [
        { label: "EDU soars, and I have to deliver shares at $100", answer: "Sold call" },
        { label: "EDU soars, and I choose to buy at $100", answer: "Bought call" },
        { label: "EDU plunges, and I have to buy shares at $100", answer: "Sold put" },
        { label: "EDU plunges, and I choose to sell at $100", answer: "Bought put" },
      ],
    },
    {
      title: "Selling to open or selling to close",
      pages: [
        {
          heading: "One word turns a right into a duty",
          body: "To open is to start a new position. To close is to end one with the opposite trade.\n\nBoth can be called “sell”: one sells a right you hold, the other takes money for a duty. On the order page, a single word often tells them apart.",
        },
        {
          heading: "The four kinds of order",
          body: "Buy to open: pay a premium and get a right\nSell to close: sell the right you bought and get today's price for it\nSell to open: take a premium and a duty with it\nBuy to close: buy back a contract you sold, which ends the duty",
        },
        {
          heading: "Sold in the wrong row",
          body: "You hold a call with strike $100 and want out, but tap sell in the row of the $105 call.\n\nYou still have the old right, and now a duty on top: if somebody exercises, you must deliver 100 shares at $105. So look at your positions after the trade. The one you wanted to end should read 0.",
          pageType: "Example",
        },
        {
          heading: "Why people mostly sell instead of exercising",
          body: "With 30 days to expiry, you pay $343 for a call with strike $100. The next day EDU goes from $100 to $105.\n\nExercising and selling the shares brings $500. Selling the contract to close brings about $652. The $152 between them is time value: the share has 29 days left to move, and that chance is worth money. Exercising gives it away.",
          pageType: "Example",
        },
      ],
      questions: [
        {
          prompt: "You bought a call last week and want out today. Which order do you choose?",
          choices: ["Buy to close", "Sell to open", "Sell to close"],
          why: "A contract you bought ends with selling to close. Selling to open takes money for a new duty.",
        },
        {
          prompt: "You sell to open for $500 and later buy to close for $900. What is the result?",
          choices: ["A loss of $400", "A gain of $500", "A loss of $900"],
          why: "The $900 you paid less the $500 you took is a loss of $400. Having the premium doesn't mean having earned it.",
        },
        {
          prompt:
            "True or false: once a seller has bought to close, somebody else's exercise can no longer fall on him.",
          choices: ["True", "False"],
          why: "Closing ends the duty. There is one thing to watch: he may have been picked the evening before, with the notice still on its way.",
        },
      ],
    },
    {
      title: "American and European are more than names",
      pages: [
        {
          heading: "The difference is when you can exercise",
          body: "American style: the buyer can exercise on any trading day until expiry. European style: only at expiry. It has nothing to do with where the option trades.\n\nOptions on US-listed shares and funds are usually American, many index options European. The contract's description says which; you can look before you order.",
        },
        {
          heading: "American sellers have one more worry",
          body: "The seller of a European contract knows on which day he may have to act. The seller of an American one doesn't: the other side may exercise tonight, and the duty may fall on him. This is called assignment.\n\nFortunately, early exercise throws time value away, so buyers usually do better selling the contract. The most common exception comes just before a dividend.",
        },
        {
          heading: "The evening before a dividend, waiting costs",
          body: "EDU stands at $100 and goes ex-dividend tomorrow: whoever buys from then on misses this dividend of $1 a share, and the share usually opens about $1 lower.\n\nA call with strike $90 is quoted at $10.05. If the buyer waits, it gets cheaper with the share tomorrow, and the dividend goes to others. If he exercises today, he gives up only $0.05 of time value and gets the dividend. He probably will.",
          pageType: "Example",
        },
        {
          heading: "Put a seller's dates in order",
          body: "Suppose you sold an American call that expires next month. Write down two dates: its expiry and EDU's next ex-dividend date.\n\nDoes the dividend come first? Then add one sentence: if I am assigned that evening, which shares do I deliver? If you can't write it, you aren't ready for this risk.",
          pageType: "Try it",
        },
      ],
      questions: [
        {
          prompt: "True or false: a European option has to be held to expiry, so you can't sell it before.",
          choices: ["True", "False"],
          why: "Only exercising is restricted, not trading. As long as somebody buys, you can close on any trading day before expiry.",
        },
        {
          prompt:
            "EDU goes ex-dividend tomorrow, with $0.50 a share. Your call still has $0.80 of time value. Does exercising today pay?",
          choices: ["No, it gives up more", "Yes, it brings $0.50 more", "Yes, the share opens lower"],
          why: "Exercising gives up $0.80, more than the dividend of $0.50. If you want out, selling the call brings more.",
        },
        {
          prompt:
            "A call you sold has only $0.05 of time value left, and EDU goes ex-dividend tomorrow with $1. What should you prepare for tonight?",
          choices: [
            "Expiry moving to tomorrow",
            "Paying back part of the premium",
            "Assignment: delivering 100 shares",
          ],
          why: "The dividend is much larger than the time value, so the buyer may well exercise today. Neither the expiry date nor the premium you took changes.",
        },
      ],
    },
    {
      title: "Is it still 100 shares after a split",
      pages: [
        {
          heading: "When the share changes, so must the contract",
          body: "A company can split each share into several. There are more shares, each at a lower price, worth the same together. If contracts stayed as they were, buyers would lose for no reason.\n\nSo the clearing house, which stands between buyers and sellers and sees to delivery, announces an adjustment that leaves both sides where they were.",
        },
        {
          heading: "One share becomes two: one contract becomes two",
          body: "EDU stood at $100. After each share is split into two, it stands at $50.\n\n1 call with strike $100 becomes 2 calls with strike $50, each still for 100 shares. Before, $10,000 bought 100 shares; now $10,000 buys 200. Either way they are worth $10,000.",
          pageType: "Example",
        },
        {
          heading: "Two shares become three: don't compare prices directly",
          body: "EDU goes from $100 to about $66.67. In this case there usually aren't more contracts: the strike still reads $100 and a contract still costs $10,000 to exercise, but it delivers 150 shares.\n\n150 shares × $66.67 = $10,000, the same as before. Comparing $66.67 with $100 makes the call look hopeless.",
          pageType: "Example",
        },
        {
          heading: "A digit after the symbol",
          body: "Adjusted contracts often carry an extra digit, such as EDU1. They usually trade little: easy to buy, hard to sell.\n\nIf a contract looks strangely cheap, first find out what it delivers: how many shares, and any cash. Ordinary dividends usually bring no adjustment; special dividends and mergers may.",
          pageType: "Risk",
        },
      ],
      questions: [
        {
          prompt: "Each share is split into four. What does 1 call with strike $100 usually become?",
          choices: ["4 contracts, strike $25", "1 contract, strike $25", "4 contracts, strike $100"],
          why: "Four times the shares at a quarter of the price still make $10,000. Changing only the strike would take away three quarters of the right.",
        },
        {
          prompt: "Two shares became three, and EDU then rises to $70. What does exercising one $100 call bring?",
          why: "150 shares are worth $10,500; less the $10,000 you pay, that is $500. $0 comes from comparing $70 with $100 directly.",
        },
        {
          prompt:
            "Calls on EDU and EDU1 have the same strike and expiry, and the second costs half as much. What do you check first?",
          choices: ["Which one trades more today", "What each contract delivers", "Which one fell more yesterday"],
          why: "If they deliver different shares or cash, they aren't the same thing. Cheap doesn't mean good value.",
        },
      ],
    },
  ],
};
