import type { Translated, WrittenCourse } from "../../../domain/course/writtenCourse";

export const english: Translated<WrittenCourse> = {
  title: "Option chains and liquidity",
  subtitle: "Before you order, see what going in and out costs",
  tags: ["Options topics"],
  lessons: [
    {
      title: "Where to start in an option chain",
      pages: [
        {
          heading: "First the date, then the row near the share price",
          body: "An option chain lays out the contracts of one share in a table. First choose the expiry date. The middle column holds the strikes, the agreed prices per share. On the left you usually find calls, the right to buy; on the right puts, the right to sell.\n\nEDU stands at $100, so start with the row of $100.",
        },
        {
          heading: "A call with strike $100: four numbers in a row",
          body: "Bid 5.60: what others will pay, and about what you get if you sell now\nAsk 6.00: what others want, and about what you pay if you buy now\nVolume 2,180: contracts traded today\nOpen interest 12,600: contracts not yet closed",
        },
        {
          heading: "The last price may be old news",
          body: "Quotes are per share and a contract usually covers 100, so buying now costs $600.\n\nThe row often shows a “last price” too, say 5.10. That is merely the latest trade, perhaps two hours ago, when EDU was at $99. Working out your cost from it leaves out $90.",
        },
        {
          heading: "Check five things before you order",
          body: "Expiry date: is it the day you chose?\nType: call or put, and are you on the right side?\nStrike: did you tap the next row?\nDirection: buy or sell?\nContracts: 1 contract is 100 shares, so don't enter the shares here",
          pageType: "Try it",
        },
      ],
      questions: [
        {
          prompt: "A put with strike $95 has bid 3.60 and ask 4.00. About what do you pay for two contracts now?",
          why: "You buy at the ask: $4.00 × 100 shares × 2 contracts = $800. $720 is what selling two would bring.",
        },
        {
          prompt: "Last price 5.10, bid 5.60, ask 6.00. About what do you get if you sell your contract now?",
          why: "You sell at the bid: $5.60 × 100 shares = $560. The last price is past, and $600 is what a buyer pays.",
        },
        {
          prompt:
            "You want one call for 100 shares, with an ask of 6.00, but enter 100 as the number of contracts. What does it cost?",
          why: "100 contracts × 100 shares × $6.00 = $60,000. Contracts aren't shares: enter 1 for 100 shares.",
        },
      ],
    },
    {
      title: "What the bid-ask spread takes, in and out",
      pages: [
        {
          heading: "The share hasn't moved, and $40 are gone",
          body: "A call with strike $100 is quoted 5.60 / 6.00, the bid first and then the ask. Buy at 6.00, sell at once at 5.60, and you lose $0.40 a share, $40 a contract, plus fees.\n\nAsk minus bid is the bid-ask spread. No bill of fees lists it, but you pay it all the same.",
        },
        {
          heading: "Look at the share of your cost, not at the cents",
          body: "Strike $95, quoted 8.10 / 8.70: in and out loses $60, 7% of the cost\nStrike $100, quoted 5.60 / 6.00: it loses $40, 7% of the cost\nStrike $105, quoted 3.40 / 3.90: it loses $50, 13% of the cost",
          pageType: "Example",
        },
        {
          heading: "Two legs pay twice",
          body: "You buy the $100 call and sell the $105 call. At the quotes of the last page you pay 6.00 and get 3.40, 2.60 on balance. Close both at once: you get 5.60 and pay 3.90, and only 1.70 comes back.\n\nThat is $90 lost, 35% of the cost. The contracts of a combination are called legs, and the more there are, the more you should work this out first.",
          pageType: "Example",
        },
        {
          heading: "How far must the share go to make up for it",
          body: "For every $1 EDU rises, this $100 call gains about $0.52. Just to earn back the spread of $0.40, EDU has to rise by about $0.77.\n\nAn order right in the middle, at 5.80, may save a little. It may also never be filled.",
        },
      ],
      questions: [
        {
          prompt: "A call is quoted 0.30 / 0.40. You buy it and sell at once. What part of the cost is lost?",
          why: "You pay $40 and get $30 back: $10 is exactly a quarter. The gap is only ten cents, but the largest share of all.",
        },
        {
          prompt: "Two legs have spreads of 0.60 and 0.40. You open both and close at once. What do you lose?",
          why: "Each leg pays its own spread: $60 + $40 = $100. They don't cancel out, so it isn't $20.",
        },
        {
          prompt:
            "In and out costs $40 each time, and you do it 10 times a month. Gains and losses aside, how much does a $1,200 account lose?",
          why: "10 × $40 = $400, a third of the account. Each time looks small; only the sum shows it.",
        },
      ],
    },
    {
      title: "What volume and open interest each say",
      pages: [
        {
          heading: "One counts today, one counts what is left",
          body: "Volume counts the contracts traded today and starts from 0 the next day. Open interest (OI) counts contracts not yet closed and is usually updated the next morning.\n\nSo the open interest you see during the day is what was left after yesterday's close.",
        },
        {
          heading: "One contract traded, three possible results",
          body: "Buyer and seller both open: open interest rises by 1\nOne opens, the other closes: no change, just another owner\nBoth close: open interest falls by 1",
        },
        {
          heading: "A large number shows no direction",
          body: "For every call traded, somebody bought and somebody sold. The number doesn't tell who was in more of a hurry, or whether he also holds shares or other contracts.\n\n“Many calls traded today, so somebody must know the share will rise” doesn't follow.",
        },
        {
          heading: "When both numbers are small",
          body: "A call far from the share price traded 0 contracts today, has an open interest of 12 and is quoted 0.05 / 0.60. Buy it for $60, sell it at once, and you get $5.\n\nWhere both numbers are large, bid and ask are usually close, but nobody promises to take your order. What counts in the end is bid and ask.",
          pageType: "Risk",
        },
      ],
      questions: [
        {
          prompt:
            "Open interest was 12,600 after yesterday's close. Today 300 contracts trade, all of them opened by both sides. What will it be tomorrow morning?",
          why: "A contract has a buyer and a seller but counts once, so it rises by 300. Adding 600 counts each side.",
        },
        {
          prompt: "5,000 of the $105 calls traded today, five times the usual number. What is certain?",
          choices: [
            "It changed hands a lot today",
            "Most people expect EDU to rise",
            "Open interest will rise by 5,000",
          ],
          why: "Volume only counts trades. Some opened and some closed, so neither the direction nor tomorrow's open interest is known.",
        },
        {
          prompt: "True or false: an open interest of 8,000 means that 8,000 orders are waiting to trade with you.",
          choices: ["True", "False"],
          why: "These are contracts not yet closed, not orders in a queue. Whether anyone trades with you shows in bid and ask.",
        },
      ],
    },
    {
      title: "What limit and market orders each risk",
      pages: [
        {
          heading: "Sure of the trade or sure of the price",
          body: "A market order says: trade soon, at whatever price. A limit order says: pay at most this when buying, take at least this when selling, or don't trade.\n\nOne risks a bad price, the other waiting in vain. No order guards against both.",
        },
        {
          heading: "There is a number beside the ask",
          body: "The ask is 6.00, and the 2 beside it means that only 2 contracts are for sale at this price. If you buy 5 with a market order, the other 3 may cost 6.30.\n\nYou pay $3,090, which is $90 more than the $3,000 you expected. Such a difference is called slippage.",
          pageType: "Example",
        },
        {
          heading: "Write down your highest price, then try",
          body: "The quote is 5.60 / 6.00, and 5.80 is the middle. When practising, you can start with a limit of 5.80, wait a while, and raise it little by little if nobody takes it.\n\nWhat matters is a highest price written down before, say 5.95. If there is still no trade there, let this one go and don't chase it.",
          pageType: "Try it",
        },
        {
          heading: "A stop order fixes when to sell, not the price",
          body: "You pay $600 and order a sale if the contract falls to 4.00. This is a stop order. Once triggered, it usually becomes a market order.\n\nBad news comes overnight, and the next morning the bid opens at 1.50. The order is triggered and filled near 1.50: you don't lose $200, you lose $450.",
          pageType: "Risk",
        },
      ],
      questions: [
        {
          prompt:
            "Only 1 contract is offered at 3.90, the next ones at 4.20. How much more does a market order for 3 cost than 3.90 for all?",
          why: "The last two cost $0.30 more each, $60 in all. The first still costs 3.90, so it isn't $90.",
        },
        {
          prompt: "True or false: an order to buy with a limit of 5.80 may be filled at 5.75.",
          choices: ["True", "False"],
          why: "5.80 is the most you will pay, and it is all the better if somebody sells for less. But it may also wait forever.",
        },
        {
          prompt: "You accept losing $200 at most this time, fees aside. Which way keeps to it?",
          choices: [
            "Buy for $600 with a stop at 4.00",
            "Buy for $600 and watch the market",
            "Only buy a contract for $200",
          ],
          why: "A contract for $200 can't lose more than $200, even if nothing is left. The other two need somebody to pay that price when the time comes.",
        },
      ],
    },
    {
      title: "Can you still sell when the market turns",
      pages: [
        {
          heading: "The door narrows just when you want to leave",
          body: "On a quiet day this call is quoted 5.60 / 6.00. Minutes after bad news it is 4.60 / 6.40.\n\nThe middle went from 5.80 to 5.50, which looks like $30 less. But to sell you need the bid, and it fell from 5.60 to 4.60: $100 less.",
          pageType: "Example",
        },
        {
          heading: "When the door tends to narrow",
          body: "Just after the opening, while those who quote still wait and see\nAround earnings reports, rate decisions and other news\nWhen the share is halted: its options stop too\nIn contracts far from the share price, which are always hard to sell",
        },
        {
          heading: "Walk to the exit before you go in",
          body: "What part of your cost is the spread, and can you bear it?\nDoes the number beside the bid cover all your contracts?\nIf the bid were half as high, what would leaving cost now?\nIf you could never sell, what would you lose at expiry at worst?",
          pageType: "Try it",
        },
        {
          heading: "A, B and C: what going in and out costs",
          body: "A: 2.00 / 2.10, open interest 9,000\nB: 2.00 / 2.60, open interest 150\nC: 0.10 / 0.20, open interest 3,000",
          pageType: "Example",
        },
      ],
      questions: [
        {
          prompt:
            "Your account values this contract at the middle, 5.50, and shows $550. The quote is 4.60 / 6.40. About what do you get if you sell at once?",
          why: "You sell at the bid: $4.60 × 100 shares = $460. The number in your account is an estimate, not a price anyone pays.",
        },
        {
          prompt:
            "You bought 2 contracts at 6.00, and the bid is 5.60. Bad news halves the bid. What do you lose if you leave now?",
          why: "The bid is down to 2.80, $3.20 less a share, $640 for two. $560 counts from 5.60 and leaves out the spread you paid going in.",
        },
        {
          prompt: "You buy one each of A, B and C and sell at once. Which loses the largest part of its cost?",
          choices: [
            "B, with the least open interest",
            "C, which loses half of its cost",
            "All alike, only cents apart",
          ],
          why: "C costs $20 and returns $10. B costs $260 and returns $200, a loss of 23%. The least open interest doesn't mean the largest part.",
        },
      ],
    },
  ],
};
