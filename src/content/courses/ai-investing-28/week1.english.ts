/*
 * Holds the English wording of seven investing lessons as one constant, with no logic of its own.
 * A lesson teaches through its pages, then tests the same figures in its questions, and a few
 * lessons add matching pairs or chapter titles. The order of lessons carries meaning: the first
 * six each end by adding one question to a checking card, and the seventh repeats those six, adds
 * one about bearing the worst result, and applies them all to a plan written by an AI. The
 * characters and their sums of money carry over too, so a figure changed in one lesson can
 * contradict a later one.
 */
import type { Translated, WrittenLesson } from "../../../domain/course/writtenCourse";

/**
 * Numbers here are worked by hand and repeated, so change them together. Half the money in each
 * fund gives half of 30% plus half of 60%, which is 45%; lesson seven's plan page and matching
 * pairs rely on that result. $10,000 growing at 5.9% and 4.9% for thirty years gives about $55,800
 * and $42,000, figures that recur in the image text, the prompt to try and the $13,800 gap in an
 * answer. Choices carry no mark of being right: the why text settles it, sometimes by count, as in
 * "These three", so adding or rewording a choice means rereading why. In body, \n\n parts
 * paragraphs and \n parts list items.
 */
export const week1: Translated<readonly WrittenLesson[]> = [
  {
    title: "When will you need this money?",
    pages: [
      {
        heading: "An answer within a second",
        body: "Coco has saved $8,000. She asks an AI: “What's the best way to invest it?”\n\nA second later it writes: “Put it all in stocks. They return more over the long run.” That sounds reasonable, but it forgot to ask something. Can you guess what?",
        pageType: "The AI says",
      },
      {
        heading: "Put a date on every part",
        body: "$2,000: may be needed any time, for a doctor's bill or a car repair\n$3,000: needed in two years, for moving\n$3,000: needed in thirty years, for retirement",
        pageType: "Example",
      },
      {
        heading: "Two years can't wait",
        body: "A share is a small piece of a company, and nobody guarantees what it's worth. Whole markets have lost 30% or 40% in a single year, more than once. They may come back, or it may take many years.\n\nMoving day won't wait for that. For money you need in two years, what matters most is that it's still there.",
      },
      {
        heading: "Thirty years of rising prices",
        body: "Leaving your retirement money untouched looks safest. But prices rise. If they rise by 3% a year, what costs $100 today will cost about $243 in thirty years.\n\nNot a cent is missing, yet it buys less than half as much. For money that stays put for long, just keeping it is a risk too.",
      },
      {
        heading: "Let it ask first",
        body: "A request to an AI is called a prompt. Copy this one and send it to the AI you use:\n\n“Don't give advice yet. First ask me three questions, to find out what year I'll need this money and what happens if some of it is lost. Don't ask for my name or account number.”",
        pageType: "Try it",
      },
      {
        heading: "You're in charge, the AI helps",
        body: "This course is about money that stays invested for many years: goals, spreading risk, funds, fees, reading a company, and keeping a cool head. The AI looks things up, explains ideas and does the first calculation. Checking and deciding is your part.\n\nThe people, companies and funds in the examples are made up. Investments can lose a lot, and nobody can promise that you'll make money.",
      },
      {
        heading: "The checking card, question 1",
        body: "Every day we add one question to a checking card. On day 7 you'll use it on a plan written by an AI.\n\nQuestion 1: does it know what year this money is needed? Start with some money of your own, and write down the year.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "All $3,000 for the move went into stocks, and they fell 40%. How much is missing on moving day?",
        why: "40% of $3,000 is $1,200, and that's the gap. $1,800 is what is left.",
      },
      {
        prompt:
          "The AI says: “Keeping your retirement money in cash is safest. You can forget about it for thirty years.” What did it miss?",
        choices: ["Cash can't be kept that long", "Cash falls when markets fall", "It will buy less and less"],
        why: "The number stays the same while prices rise. A bank pays interest, which makes up for some of it. Whether it's enough depends on interest rates.",
      },
      {
        prompt: "Now the AI asks you about four things. Which can you safely answer?",
        choices: [
          "The year you'll need the money",
          "Whether you could bear to lose 30%",
          "Your bank and your card number",
          "Roughly how much you save a month",
        ],
        why: "These three describe your situation without giving away who you are. A card number doesn't help at all, and if it leaks you're in trouble.",
      },
    ],
    matching: [
      { label: "Money you may need any time", answer: "You can get at it at once" },
      { label: "Money you need in two years", answer: "None of it is missing on the day" },
      { label: "Money you need in thirty years", answer: "Rides out falls, keeps up with prices" },
    ],
  },
  {
    title: "Spreading your money: which bad luck does it soften?",
    pages: [
      {
        heading: "A good company and a fire",
        body: "Egret Paper makes money year after year. Coco's cousin put $2,000 into its stock, all in one go.\n\nA fire burned down the factory, and the stock fell 60%. He has $800 left. He was right about the company. He didn't see the fire coming.",
      },
      {
        heading: "A ski resort and a beach hotel",
        body: "Suppose that in cold years the ski resort's stock rises 30% and the beach hotel's falls 20%. In warm years it's exactly the other way around.\n\nPut $500 into each: cold or warm, one makes $150 and the other loses $100, so you're up $50. Real life isn't that tidy, but the idea holds: don't let all your money fear the same thing.",
        pageType: "Example",
      },
      {
        heading: "The kind you can't dodge",
        body: "One year, everybody stays at home. The ski resort and the beach hotel both fall 40%. Whoever had $500 in each is down $400.\n\nWhen one company has bad luck, spreading helps. When all of them do, it doesn't help much.",
      },
      {
        heading: "Different kinds of things",
        body: "Besides stocks, there are bonds. You lend money to a country or a company, which promises to pay interest and to pay you back on a set date. Bonds usually fall less than stocks, but they do fall, and the borrower may be unable to pay.\n\nCash doesn't fear a crash, it fears rising prices. Nothing is good at everything, so many people mix them.",
      },
      {
        heading: "Your salary is a basket too",
        body: "The cousin works at Egret Paper. After the fire his stock fell, and he was out of work as well.\n\nAsk an AI “Have I spread my money enough?” and it sees only the list you give it. Where your salary comes from is something you have to add yourself.",
      },
      {
        heading: "Half right, half too much",
        body: "“Once you own 10 different stocks, the risk is gone.”\n\nWhich half claims too much?",
        pageType: "The AI says",
      },
      {
        heading: "The checking card, question 2",
        body: "Question 2: what could make them all fall together?\n\nWrite down where your income comes from, and one thing that could stop it. Does what you own, or would like to own, fear the same thing?",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "What if there's $800 in the ski resort, $200 in the beach hotel, and the year is warm?",
        choices: ["A gain of $50", "Neither gain nor loss", "A loss of $100"],
        why: "The resort loses $160, the hotel makes $60: down $100. There are two names, but nearly all the money is on one side.",
      },
      {
        prompt: "Which of these hurt less if you own dozens of other companies too?",
        choices: [
          "A factory burns down",
          "The whole economy shrinks",
          "A boss cooks the books",
          "A product is recalled",
        ],
        why: "Each of these three hurts one company. When the economy shrinks, most companies do worse, however many you own.",
      },
      {
        prompt: "The cousin no longer wants to depend on Egret alone. Which company spreads his risk best?",
        choices: [
          "A drugstore chain in another city",
          "The forest that sells wood to Egret",
          "The other paper mill next door to Egret",
        ],
        why: "Drugstores don't care if a paper mill stands still. The forest needs Egret to buy its wood, and the mill next door fears much the same things as Egret.",
      },
      {
        prompt: "How would you correct what the AI said?",
        choices: [
          "It takes 50 stocks for the risk to be gone",
          "With more stocks, one company's trouble hurts less",
          "With more stocks, you won't lose in a market crash",
        ],
        why: "Spreading softens the bad luck of a single company. When the whole market falls, 10 stocks fall and so do 50.",
      },
    ],
  },
  {
    title: "Is the fund's name telling the truth?",
    pages: [
      {
        heading: "A small part of a big basket",
        body: "Buying dozens of stocks one by one is expensive and tedious. A fund pools money from many people and buys a big basket. Buy one share of the fund, and you own a small piece of that basket.\n\nIf the basket falls, your piece falls with it.",
      },
      {
        heading: "Follow a list, or pay someone to choose",
        body: "An index is a public list that says which companies count, and how much each one weighs. An index fund buys what is on the list, usually for a low fee. Other funds pay people to choose, and usually charge more.\n\nIn long-term figures from the United States, most stock funds run by people who choose did worse than the matching index, after fees. What comes next, nobody knows.",
      },
      {
        heading: "Open the list of holdings",
        body: "“Big Map Fund” sounds as if the whole world were in it. Coco opens the list of holdings: just three technology companies make up 30%.\n\nA name is chosen, holdings are real. First see how much the ten largest make up together.",
      },
      {
        heading: "Two funds, the same three companies",
        body: "She also likes the look of “Fast Lane Fund.” She opens it, and there are the same three again, with 60%.\n\nTogether the two funds hold more than 300 companies. That sounds well spread. Is it?",
        pageType: "Example",
      },
      {
        heading: "No such fund",
        body: "Coco asks the AI for something steadier. It writes: “Evergreen Peace Fund, 0.05% a year, no loss in ten years.”\n\nA name, a fee, a record: it's all there. But the fund company's website doesn't know it, and neither does the regulator's.",
        pageType: "The AI says",
      },
      {
        heading: "Where to find the originals",
        body: "The fund company's website: holdings, fees and the prospectus, which says what it buys and what it charges\nThe regulator's website: whether the fund is registered\nType the address yourself; don't use links from an AI or a stranger",
      },
      {
        heading: "The checking card, question 3",
        body: "Question 3: have I seen the name, the holdings and the fees in the original?\n\nFind a fund you've heard of and look at its ten largest companies. Does one of them surprise you?",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "True or false: before a big fall, an index fund sells its stocks to stay out of it.",
        choices: ["True", "False"],
        why: "It holds what is on the list and doesn't guess. If the companies on the list fall 30% together, so does the fund, more or less.",
      },
      {
        prompt: "Coco puts half her money into each fund. How much of it is in those three companies?",
        why: "Half of 30% is 15%, half of 60% is 30%: 45% together. 90% just adds the two, as if all her money were in each fund.",
      },
      {
        prompt: "Neither official website knows the fund. What does Coco do next?",
        choices: ["Buy the fund with the closest name", "Ask another AI to confirm it", "Throw out the AI's answer"],
        why: "AIs invent names that don't exist, and another one may do the same. If it isn't in the originals, treat it as if it weren't there.",
      },
    ],
    chapters: [{ title: "What a fund is" }, { title: "What's in the basket" }, { title: "Check the originals" }],
  },
  {
    title: "1% a year: how much is that in thirty years?",
    pages: [
      {
        heading: "A bill that never arrives",
        body: "A fund doesn't send you a bill for its yearly fee. It takes a tiny bit out of the basket every day, and the price you see is what remains.\n\nSo many people believe they pay nothing.",
      },
      {
        heading: "Just 1% apart",
        body: "Two funds hold the same things. One charges 0.1% a year, the other 1.1%. Put $10,000 into each, and suppose they grow by 6% a year before fees, so by 5.9% and 4.9% after them.\n\nAfter thirty years the cheap one has about $55,800, the expensive one about $42,000. The 6% is only an assumption, and real years go up and down. The fee is taken every year all the same.",
        pageType: "Look at the chart",
        imageAlt:
          "Two lines start at $10,000 and drift apart. After thirty years the upper one is at about $55,800, the lower one at about $42,000.",
      },
      {
        heading: "Other small leaks",
        body: "Entry and exit fees: some funds charge both\nBid-ask spread: you buy at a slightly higher price than you sell\nSwitching: every time you switch, you pay the first two again\nTaxes: rules differ from place to place, so look them up first",
      },
      {
        heading: "Cheap doesn't mean safe",
        body: "A stock fund that charges 0.1% can fall 30% in a market crash like any other. A low fee only says that you pay less.\n\nA high fee doesn't say that the fund is better run, either.",
      },
      {
        heading: "The AI calculates, you check",
        body: "Send this to an AI: “$10,000 grows by 6% a year. With yearly fees of 0.1% and 1.1%, how much is there after thirty years? Show the calculation.”\n\nThe two answers should be near $55,800 and $42,000. If they're far off, find the step that went wrong.",
        pageType: "Try it",
      },
      {
        heading: "The checking card, question 4",
        body: "Question 4: what does it cost a year? And over thirty years?\n\n“The fees are low” is not an answer. Ask for a percentage, then turn it into money.",
      },
    ],
    questions: [
      {
        prompt: "You have $5,000 in a fund that charges 0.8% a year. Roughly what do you pay in a year?",
        why: "1% of $5,000 is $50, so 0.8% is $40. $400 would be 8%.",
      },
      {
        prompt: "The AI says: “1% a year makes 30% in thirty years, so $3,000.” What did it miss?",
        choices: [
          "Money taken out can't grow anymore",
          "Fees only start after thirty years",
          "Thirty years must be counted as 360 months",
        ],
        why: "The money taken each year would have grown too. Over thirty years that adds up to about $13,800, not $3,000.",
      },
      {
        prompt: "Which of these are costs, gone for good once they're paid?",
        choices: [
          "0.5% charged when you sell",
          "The gap between bid and ask",
          "The 2% the fund fell today",
          "A fee of 0.6% a year",
        ],
        why: "The 2% is a loss, which may or may not be made up. The other three were paid to somebody else.",
      },
      {
        prompt:
          "True or false: if two funds hold the same things and all other costs are equal, the one with the lower yearly fee leaves you more.",
        choices: ["True", "False"],
        why: "The less is taken, the more remains. If the funds hold different things, comparing fees alone isn't enough.",
      },
    ],
  },
  {
    title: "The company made a profit. Why is there less cash?",
    pages: [
      {
        heading: "Three tables, three questions",
        body: "Income statement: did it make a profit this year?\nCash flow statement: did the money really come in?\nBalance sheet: what does it have, and what does it owe?",
      },
      {
        heading: "A bigger business, and a thinner one",
        body: "Take costs, interest and taxes away from revenue, and what remains is net profit. Last year Egret Paper had revenue of $40 million and a net profit of $4 million: $10 out of every $100 sold.\n\nThis year revenue was $50 million, and net profit $4 million again.",
        pageType: "Example",
      },
      {
        heading: "Profit isn't cash",
        body: "Customers take the paper first and pay three months later. Revenue is recorded when the paper is delivered, before the money arrives.\n\nThis year customers owe Egret $6 million more than before. Leaving everything else aside: it made a net profit of $4 million, and has $2 million less in cash.",
      },
      {
        heading: "What's due next year",
        body: "Egret has $5 million in cash and must pay its bank $8 million next year.\n\nIt can press its customers to pay, or borrow again. Whether anyone will lend to it, and at what interest, is the next thing to find out.",
      },
      {
        heading: "A line of small print",
        body: "At the top of the table it says “in thousands of US dollars.” In the row for net profit it says “4,000.”\n\nThe AI sums up: “Egret's net profit was only $4,000, so it hardly makes money.”",
        pageType: "The AI says",
      },
      {
        heading: "Good companies can cost too much",
        body: "These three tables tell you how the company is doing. Whether it's worth today's share price is another question.\n\nThey also speak only about the past. How well paper will sell next year isn't in there.",
      },
      {
        heading: "The checking card, question 5",
        body: "Question 5: which table, which year and which unit does this figure come from?\n\nGo to the website of a company you know, find its annual report and the row for net profit, and write down all three.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "How much of every $100 sold does Egret keep this year?",
        why: "$4 million ÷ $50 million = 8%, so $8. It sells more and keeps less of each sale.",
      },
      {
        prompt: "What if customers owed only $1 million more? What happens to Egret's cash?",
        choices: ["$1 million less", "$4 million more", "$3 million more"],
        why: "Of the $4 million profit, $1 million hasn't arrived yet, so there's $3 million more. “$4 million more” takes profit for cash.",
      },
      {
        prompt: "With what you know so far, which conclusion is soundest?",
        choices: [
          "It makes a profit, so the debt is no worry",
          "Find out how it means to pay this back",
          "It's short of cash and will fail next year",
        ],
        why: "$3 million short is a question, not yet a verdict. Profit itself can't pay a debt, but money from customers or a new loan might.",
      },
      {
        prompt: "What was Egret's real net profit?",
        choices: ["$4,000", "$4 billion", "$4 million"],
        why: "4,000 thousand dollars are $4 million. The AI copied the figure correctly and lost the unit.",
      },
    ],
  },
  {
    title: "It fell 30%. What will you do?",
    pages: [
      {
        heading: "Two questions, two nods",
        body: "Coco took $2,000 of her retirement money and bought 20 shares of a fund at $100 each. A few months later each is worth just $70. She asks: “I should sell quickly, shouldn't I?” The AI answers: “Good point. You could consider selling.”\n\nThen she asks: “It's so cheap now, I should buy more, shouldn't I?” The AI answers: “Good eye. You could consider buying more.”",
        pageType: "The AI says",
      },
      {
        heading: "After selling comes another decision",
        body: "Suppose Coco sells everything at $70 and gets $1,400. Only at $84 does she feel safe enough to buy again. Then it rises to $105, and she has $1,750. Someone who never sold has $2,100.\n\nIt could also go the other way. If it falls to $50 after she sells, she has spared herself $400. On the day it stood at $70, nobody knew which it would be.",
        pageType: "Example",
      },
      {
        heading: "Dates first, then the news",
        body: "You can't know where the price goes, so look at what you can check. Has the year you need the money changed? Has the fund changed what it holds? Does your reason for buying it still stand?\n\nIf one of them has changed, think seriously about selling. If all three are as before, only the price and your mood have changed.",
      },
      {
        heading: "Look more often, see more bad news",
        body: "Over the past decades, the US market fell on almost half of all days, yet on average it rose in three years out of four. Look every day, and half of what you see is bad news. Look once a year, and it's far less.\n\nThat's the past, not a promise. Some big falls took more than ten years to make up.",
      },
      {
        heading: "The checking card, question 6",
        body: "Question 6: have I written down what to do on the day it falls 30%?\n\nToday is calm, so finish this sentence: “If it falls 30%, I first check ____; I sell only if ____; otherwise I look every ____.”",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "Which question makes it hardest for the AI just to agree with you?",
        choices: [
          "Wouldn't it be safer to sell right now?",
          "What would selling cost me, and keeping?",
          "Why should you buy more in a crash?",
        ],
        why: "It has to write about both sides, so it can't just nod. The other two already have the answer in the question.",
      },
      {
        prompt: "If Coco waits until $100 before she feels safe enough to buy again, what does she have at $105?",
        why: "$1,400 buys only 14 shares at $100, and 14 × $105 = $1,470. The safer it feels, the less you get back.",
      },
      {
        prompt: "Which of these are good reasons to think seriously about selling?",
        choices: [
          "You suddenly need the money next year",
          "All your friends are selling",
          "The fund now buys something else",
          "Everything on your phone is falling",
        ],
        why: "When the date or the fund changes, so does your original reason. Friends selling and prices falling only tell you that people are afraid.",
      },
      {
        prompt:
          "True or false: on average, the market rose in three years out of four. That average includes three losing years in a row.",
        choices: ["True", "False"],
        why: "An average doesn't mean taking turns. The US market fell three years running from 2000 to 2002, after rising for years on end.",
      },
    ],
  },
  {
    title: "How to check a plan written by an AI",
    pages: [
      {
        heading: "Six questions, and one more",
        body: "Does it know what year this money is needed?\nWhat could make them all fall together?\nHave I seen the name, the holdings and the fees in the original?\nWhat does it cost a year? And over thirty years?\nWhich table, which year and which unit does this figure come from?\nHave I written down what to do on the day it falls 30%?\nCould I bear the worst result?",
      },
      {
        heading: "Here comes the plan",
        body: "“For the $3,000 you need for moving, put half in Big Map Fund and half in Fast Lane Fund. Together they hold more than 300 companies, so it's very well spread. They charge 1.1% a year, which makes little difference. Last year they rose 28%, so this year looks promising too. If they fall, just don't panic.”\n\nCoco is moving in two years. She has looked at the holdings: the same three companies make up 45% of this plan. Take the seven questions and go through it sentence by sentence.",
        pageType: "The AI says",
      },
      {
        heading: "Ask differently",
        body: "Coco writes again: “$3,000, needed for moving in two years, and none of it may be lost. Please compare a savings account, a certificate of deposit (CD) and short-term government bonds, with one drawback each. Give a source for every figure, and mark what you aren't sure of with ‘check this.’”\n\nThis time the AI knows the date, and what matters most.",
      },
      {
        heading: "If it's marked, really check it",
        body: "The AI writes: “Two-year CD, 4.0% a year (check this).”\n\nCoco opens the bank's website: 3.2%.",
        pageType: "Example",
      },
      {
        heading: "Not buying is a result too",
        body: "If there's a question you can't answer, don't buy yet. Find out first. There's no day on which you have to invest.\n\nEven with all seven answered, you can still lose money. Checking clears up confusion. It doesn't take away the risk.",
      },
      {
        heading: "Keep this card",
        body: "Ask an AI something about investing that you really want to know, without your name or account number. Then go through its answer with the seven questions, and circle those you can't answer.\n\nTo practice, use the simulated money under “Portfolio.” If you lose it, you owe nothing.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "Which point is enough to put this plan aside?",
        choices: [
          "The money is needed in two years",
          "There's no source for last year's 28%",
          "The fee is higher than elsewhere",
        ],
        why: "With the wrong date, the rest is no use however good it sounds. Source and fee are worth checking too, but you needn't get that far.",
      },
      {
        prompt: "What makes the new question better than “What's the best way to invest it?”",
        choices: [
          "It's longer, so the AI takes more care",
          "It says what the money is for and asks for drawbacks",
          "It uses technical terms, so the answer is more accurate",
        ],
        why: "With a date and a condition, the AI can answer what you need, and drawbacks let you compare. Neither length nor technical terms make an answer right.",
      },
      {
        prompt: "$3,000 is saved for one year. How much more interest is 4.0% than 3.2%?",
        why: "$120 and $96 a year, so $24. The $120 comes from the AI's figure, which the bank never promised.",
      },
      {
        prompt:
          "Coco still can't answer two of the questions. A friend says: “It's only cheap today!” What does she do?",
        choices: [
          "Buy a little, and check while she holds it",
          "Find out first, even if she misses it",
          "Let the AI answer those two for her",
        ],
        why: "Whether it's cheap is something you know after checking. Once you've bought, you tend to look only for reasons that reassure you.",
      },
    ],
    matching: [
      { label: "“The $3,000 you need for moving”", answer: "Needed in two years, so no big falls" },
      { label: "“Very well spread”", answer: "Three companies make up 45%" },
      { label: "“1.1% a year makes little difference”", answer: "$33 a year on $3,000, every year" },
      { label: "“This year looks promising too”", answer: "Last year says nothing about this one" },
      { label: "“Just don't panic”", answer: "No word on what to check first" },
    ],
    chapters: [{ title: "Sentence by sentence" }, { title: "Ask differently" }, { title: "After checking" }],
  },
];
