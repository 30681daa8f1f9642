/*
 * Supplies the English wording for one week of a course on investing and using AI, as a single
 * constant array with no logic of its own. Each lesson pairs short story pages with questions
 * whose explanations work from the figures, names and quoted rules on those pages. Some lessons
 * also carry label and answer pairs for matching, and one carries chapter titles. The text is
 * tightly linked: a question may rely on a number, a list position or a card introduced pages
 * earlier, so pages and questions have to be edited together.
 */
import type { Translated, WrittenLesson } from "../../../domain/course/writtenCourse";

/**
 * Amounts recur across pages, choices and explanations, so changing one means recalculating the
 * rest: the tax lesson's $12,970 and $9,730 come from $3,000 growing for thirty years at 5% and
 * 4%, and their difference is the choice "About $3,240". Order matters inside strings too:
 * "Question 1" means the first line of the page listing four questions for the tax office, so
 * reordering those lines changes which choice fits. Some questions have no choices, yet their
 * explanations still discuss wrong results such as $145 and $152. The readonly type stops code
 * that imports the array from adding, removing or reordering lessons through it.
 */
export const week3: Translated<readonly WrittenLesson[]> = [
  {
    title: "Does the exchange rate matter for a foreign fund?",
    pages: [
      {
        heading: "Up 10%, and still a loss",
        body: "Coco paid $110 for one share of a European fund. It cost €100, and that day €1 cost $1.10.\n\nA year later, the fund is at €110. She sells, changes the money back into dollars, and gets $108.90. The fund went up. Where did the money go?",
        pageType: "Example",
      },
      {
        heading: "Two prices, multiplied",
        body: "The fund is priced in euros: from €100 to €110, that's 1.10 times. The euro is priced in dollars: from $1.10 to $0.99, that's 0.90 times. This second price is the exchange rate.\n\n1.10 × 0.90 = 0.99. Put together, she lost 1%.",
      },
      {
        heading: "Priced in dollars, and still exposed",
        body: "Panorama Fund is priced in dollars, but a tenth of it is stock in Japanese companies, which trades in yen in Tokyo.\n\nEvery day after the close, the fund company converts it all into dollars and adds it up. That's the price you see.",
      },
      {
        heading: "Where will this money be spent?",
        body: "In three years, the cousin's daughter will study in the Netherlands. Tuition is €10,000. Today €1 costs $1.10, so he has put aside $11,000, all in dollars.\n\n“I don't touch foreign money,” he says. “That's safest.”",
        pageType: "Example",
      },
      {
        heading: "Paying to keep currencies out",
        body: "Some funds are “currency hedged”: for a small fee, they take out most of what exchange rates do.\n\nThat includes the bad and the good.",
      },
      {
        heading: "Coco doesn't guess currencies",
        body: "Nobody knows whether a euro will cost more or less in thirty years. Panorama Fund is spread over many countries, and Coco doesn't try to guess whose money will rise.\n\nWhen she has an AI compare foreign funds, she just adds one sentence: “Say which currency each result is in.”",
      },
    ],
    questions: [
      {
        prompt: "In another year, the fund falls 10% and the euro rises 20%. What's the result in dollars?",
        choices: ["A 10% gain", "A 10% loss", "An 8% gain"],
        why: "0.90 × 1.20 = 1.08. A 10% gain just adds the two numbers; a 10% loss forgets the euro.",
      },
      {
        prompt: "True or false: Panorama Fund is priced in dollars, so the yen doesn't affect it.",
        choices: ["True", "False"],
        why: "The price is what comes out after converting. If the yen falls 10%, the Japanese tenth is worth 10% less in dollars, and the whole fund drops about 1%.",
      },
      {
        prompt: "Three years on, €1 costs $1.25. Does his $11,000 cover the tuition?",
        choices: ["He's $1,500 short", "It's exactly enough", "He has $1,500 left over"],
        why: "€10,000 now costs $12,500. With a bill in euros, holding only dollars is a bet that the euro won't rise. Changing some of it early would have been safer.",
      },
      {
        prompt:
          "European stocks rise 10%, and so does the euro. In dollars, roughly what does a currency-hedged fund gain?",
        why: "It keeps only the 10% from the stocks. Without the hedge it's 1.10 × 1.10, about 21%. In a year when the euro falls, the hedged fund comes out ahead.",
      },
    ],
  },
  {
    title: "Taxes and accounts: who should you ask?",
    pages: [
      {
        heading: "That was too quick",
        body: "“How much tax do I pay when I sell a fund at a profit?” asks Coco. The AI answers: “If you've held it for more than a year, the rate is lower.”\n\nSounds about right. But it never asked where she lives, and it didn't say which year's rules these are.",
        pageType: "The AI says",
      },
      {
        heading: "One fund, two kinds of account",
        body: "Some countries have special retirement accounts. You pay less tax now, but you can't take the money out until a certain age without a penalty. With some, you're taxed when you take it out.\n\nLeave that later tax aside, and suppose that in a regular account, taxes take 1 percentage point a year. At 5% a year, $3,000 grows to about $12,970 in thirty years. At 4%, it's about $9,730.",
      },
      {
        heading: "Ask those who answer for it",
        body: "If the AI gets it wrong, you're the one who owes the tax. It won't pay you back, and it won't explain itself to the tax office.\n\nSo take each question to the place that has to stand by its answer.",
      },
      {
        heading: "Have it write the questions, not the answers",
        body: "Coco tries again: “Don't tell me any tax rates. Every year I'll move some money from a stock fund to a bond fund without taking it out. List the questions I should ask the tax office.”\n\nNow the AI is doing what it's good at: thinking of everything.",
      },
      {
        heading: "Four questions from the AI",
        body: "If I switch from one fund to another and take no money out, does that count as a sale?\nCan I set a loss on one fund against a gain on another?\nAre dividends and gains from selling taxed separately?\nWhich records do I have to keep, and for how long?",
      },
      {
        heading: "Where does it say that?",
        body: "Coco calls her bank. “You don't pay tax when you switch funds,” says the agent.\n\nShe writes down the date and the exact words, and asks one more thing: “Where does it say that?” The agent will have to look it up.",
        pageType: "Example",
      },
    ],
    questions: [
      {
        prompt: "You can ask the AI just one more thing. What best shows whether its answer is any use to Coco?",
        choices: ["How sure are you about that?", "Could you go into more detail?", "Which country and year is that?"],
        why: "Taxes differ from country to country and change often. Being 90% sure doesn't mean it looked anything up, and the details may come from somewhere else.",
      },
      {
        prompt:
          "Her cousin won't need his retirement money for thirty years, either. He keeps it all in a regular account: “I can get at it any time. That's safest.” Going by the numbers above, what does that cost him per $3,000?",
        choices: ["About $30", "About $3,240", "About $9,730"],
        why: "$12,970 minus $9,730. He pays for thirty years of easy access that he never uses. It's the emergency money that has to be within reach.",
      },
      {
        prompt:
          "On her birthday, Coco brings her stocks back to 60%, selling some if they've risen. Which question's answer would change how she does that?",
        choices: ["Question 4", "Question 3", "Question 1"],
        why: "If switching counts as a sale, every change could mean a tax bill. Then she can use her monthly money to close the gap first, and sell less.",
      },
      {
        prompt: "A week later, the agent still hasn't found the document. Who should Coco ask next?",
        choices: [
          "The tax office or a tax adviser",
          "Her cousin, who switched funds last year",
          "Another AI, with the same question",
        ],
        why: "The tax office decides what's taxed. A tax adviser looks at her case and has to stand by the answer. Her cousin had no trouble, but that doesn't mean she won't.",
      },
    ],
    matching: [
      { label: "How is the profit from selling a fund taxed?", answer: "The tax office" },
      { label: "Is this company allowed to manage money?", answer: "The regulator's register" },
      { label: "What does this fund charge per year?", answer: "The fund's prospectus" },
      { label: "What's the penalty for an early withdrawal?", answer: "My bank or broker" },
    ],
  },
  {
    title: "An AI gives you a link. Does the document exist?",
    pages: [
      {
        heading: "One sentence, one link",
        body: "Coco wants to know how Egret Paper is doing. The AI writes: “Net profit grew 25% last year (source: annual report, page 47).” A link follows.\n\nToday there's just one thing to do: chase that sentence all the way down.",
        pageType: "The AI says",
      },
      {
        heading: "Look at the address, don't click",
        body: "The link goes to egret-report.example. According to the regulator's register, Egret's website is egretpaper.example.\n\nCoco doesn't click. She types in the address of the official site and downloads the annual report there.",
      },
      {
        heading: "Page 47 is about factories",
        body: "Page 47 is nothing but photos of the factory. Coco searches the whole report for “net profit.” Page 62 says: $5 million last year, $4 million the year before.",
      },
      {
        heading: "There's small print below",
        body: "The AI goes on: “Profit grew because more paper was sold.”\n\nBelow the table in the report there's a line of small print: last year's net profit of $5 million includes $1.2 million of insurance money for the fire.",
      },
      {
        heading: "Halfway there, the trail ends",
        body: "The AI also writes: “Experts widely expect paper prices to rise next year.” Its link leads to a blog, and the blog says “reportedly” without saying who reported it.\n\nCoco finds two more websites that say exactly the same. Both note at the bottom that they took it from that blog.",
      },
      {
        heading: "Three claims in, two lines out",
        body: "Net profit was $5 million last year, up 25% (annual report, page 62)\n$1.2 million of it was insurance money that won't come again next year (same page, small print)",
        pageType: "Coco's notes",
      },
    ],
    questions: [
      {
        prompt:
          "Suppose she had clicked on the link and found Egret's logo and a polished report. What would that tell her?",
        choices: ["Egret published the report", "The AI checked the report", "Somebody made a web page"],
        why: "Anyone can copy a logo, and reports can be altered. What you reach through the registered address was published by Egret itself.",
      },
      {
        prompt: "“Net profit grew 25% last year (page 47).” What should Coco do with that sentence?",
        choices: [
          "Drop it, because the page was wrong",
          "Put page 62 instead, and use it",
          "Copy it as it is, pages don't matter",
        ],
        why: "5 ÷ 4 = 1.25, so 25% is right. Once you've found it in the original, you can use it, and with the right page you'll find it again.",
      },
      {
        prompt:
          "Without the insurance money, how does last year's net profit compare with the $4 million of the year before?",
        choices: ["25% more", "24% less", "5% less"],
        why: "5 − 1.2 = 3.8, which is 5% less than 4. 24% is the insurance money's share of the $5 million. The figure was right, and the AI's reason for it was wrong.",
      },
      {
        prompt: "True or false: there are now three sources for rising paper prices.",
        choices: ["True", "False"],
        why: "Both websites copied the blog, and the blog can't say where it got the story. Three roads lead to the same dead end, so Coco doesn't use it.",
      },
    ],
  },
  {
    title: "How do you ask an AI to compare two funds?",
    pages: [
      {
        heading: "“Which one is better?”",
        body: "Coco's cousin wants her to switch from Panorama Fund to Fast Lane Fund. “Which one is better?” she asks the AI. It answers: “Fast Lane gained 28% last year, so it performed better.”\n\nShe never said what she meant by better. The AI picked a meaning for her: it rose more last year.",
        pageType: "The AI says",
      },
      {
        heading: "Coco's new prompt",
        body: "Use only the two prospectuses I've attached, and don't choose for me\nMake a table: yearly fee, other fees, number of companies, share of the ten largest, worst year\nGive the page for every cell; if it isn't in the prospectus, write “not stated”\nName two drawbacks of each fund",
      },
      {
        heading: "The AI's table",
        body: "Panorama Fund: fee 0.1% a year, about 3,000 companies, ten largest 18%, worst year down 42%\nFast Lane Fund: fee 1.1% a year, about 40 companies, ten largest 72%, worst year down 22%",
        pageType: "The AI says",
      },
      {
        heading: "Open the prospectus, cell by cell",
        body: "Every figure in the table is right. But three things she asked for are missing: the other fees, the pages, and two drawbacks of each fund.\n\nWithout the pages, Coco has to leaf through it all. Panorama was started in 2001, and the 42% fall was in 2008. Fast Lane was started in 2015, and it charges another 1% if you sell within a year.",
      },
      {
        heading: "She didn't switch",
        body: "For her thirty-year money, Coco wants low fees and no dependence on a handful of companies. Going by this table, Panorama suits her better, so she stayed.\n\nSomeone else might look at the same table and choose differently. The AI fills in the table, and you decide.",
      },
    ],
    questions: [
      {
        prompt: "Which question leaves the AI no room to pick its own meaning of “better”?",
        choices: [
          "Compare fees, holdings and worst years",
          "Choose the better one, like an expert would",
          "Which one suits a smart long-term investor?",
        ],
        why: "If you say what to compare, all it can do is fill it in. Calling it an expert, or yourself smart, still doesn't say what “better” means.",
      },
      {
        prompt: "“If it isn't in the prospectus, write ‘not stated.’” What does that guard against?",
        choices: [
          "A table that's too long to read",
          "The AI quietly choosing a fund",
          "Made-up figures in empty cells",
        ],
        why: "AIs like to fill tables. Without this line, you may get a convincing figure for something the prospectus never mentions.",
      },
      {
        prompt: "Which cell was copied correctly, but misleads when you compare the two funds?",
        choices: ["Yearly fee", "Ten largest", "Worst year"],
        why: "Fast Lane didn't exist in 2008, so it couldn't fall that year. To compare them, you need the same years.",
      },
      {
        prompt:
          "Her cousin put $2,000 into Fast Lane and sold a few days short of a year later, at the same price. Roughly what did he pay in fees?",
        why: "About $22 for the year, and another $20 for selling too soon. That $20 isn't in the AI's table.",
      },
      {
        prompt:
          "True or false: every cell the AI filled in is right, and the table still makes Fast Lane look better than it is.",
        choices: ["True", "False"],
        why: "It leaves out a fee and compares different years, and both favor Fast Lane. When you check a table, look for what's missing, too.",
      },
    ],
    chapters: [{ title: "“Which one is better?”" }, { title: "Coco's new prompt" }, { title: "Cell by cell" }],
  },
  {
    title: "A big headline: does it matter over thirty years?",
    pages: [
      {
        heading: "The front page and page 14",
        body: "In the morning, Coco sees two stories about Egret Paper.\n\nOn the front page, in red: “Egret stock plunges 12%!”\n\nOn page 14, three lines of small type: “Egret's largest customer is switching to plastic packaging and won't renew its contract.”",
      },
      {
        heading: "Will it still count a year from now?",
        body: "One question sorts the news: a year from now, will this still make the company earn more or less?\n\nIf yes, it's about the business. If no, it's mostly about today's price.",
      },
      {
        heading: "Once, or every year",
        body: "“Egret pays a customer $500,000 in damages!” That sounds alarming, but it's paid once.\n\nThe customer who isn't renewing brings Egret $1 million of profit every year.",
      },
      {
        heading: "And how much of it is yours?",
        body: "Coco doesn't own Egret stock directly. She has $3,000 in Panorama Fund, which holds several thousand companies. Egret makes up 0.01% of it.",
      },
      {
        heading: "The letter that wasn't news",
        body: "Stone Bridge Bond Fund sends a notice: from next month, its yearly fee goes from 0.2% to 0.9%. No newspaper mentions it. Coco has $1,200 in there.\n\nLine 4 of her page says: “If a fund changes its fees or what it buys, I compare funds again that same month.”",
      },
      {
        heading: "Two weeks later",
        body: "Coco found another bond fund that holds much the same and charges 0.2%. She made sure that switching would cost her no fees or taxes, and then she switched. That saves her $8.40 this year, and again every year after that.\n\nThe most important news of the month was a letter nobody wrote about.",
      },
    ],
    questions: [
      {
        prompt: "Ten years from now, which of the two stories will still affect what Egret earns?",
        choices: ["The lost customer", "The fall in price", "Both of them"],
        why: "Without a big customer, it sells less every year. That may well be why the stock plunged: the front page has the result, and page 14 has the reason.",
      },
      {
        prompt:
          "If nothing else changes, how many times as much does the lost customer cost over ten years as the damages do?",
        choices: ["2 times", "10 times", "20 times"],
        why: "$1 million a year makes $10 million in ten years, which is 20 times $500,000. 2 times counts only the first year.",
      },
      {
        prompt: "Egret falls 12%, and no other company moves. How much does Coco's $3,000 lose?",
        choices: ["Less than 4 cents", "About $3.60", "A full $360"],
        why: "0.01% of $3,000 is 30 cents, and 12% of that is less than 4 cents. $360 would mean that all her money was in Egret.",
      },
      {
        prompt:
          "It's March, and Coco's birthday, when she looks at her account, is a long way off. What does line 4 say?",
        choices: [
          "Wait and deal with it on her birthday",
          "Ignore it, bonds look after themselves",
          "Compare bond funds again this month",
        ],
        why: "It says that same month. She skips the news so that she won't act on impulse. A higher fee is a fact, and waiting a year means paying it for a year.",
      },
    ],
    matching: [
      { label: "The market falls 3%, and Egret falls 3%", answer: "Today's price: it follows the rest" },
      { label: "Someone sells a big block of Egret stock", answer: "Today's price: they may need cash" },
      { label: "The sawmill fixes its prices for ten years", answer: "The business: costs stay steady" },
      { label: "New rule: paper mills need new water filters", answer: "The business: a big bill to pay" },
    ],
  },
  {
    title: "“15% a year”: how did they get that number?",
    pages: [
      {
        heading: "Letters as big as your hand",
        body: "“Warrior Fund: 15% a year!” The letters on the ad are as big as your hand.\n\nCoco doesn't ask whether it's true. She asks: from which day to which day?",
      },
      {
        heading: "One finish, three starts",
        body: "Warrior Fund is eight years old. It went from $100 to $161, about 6% a year.\n\nCounted from its low of $80 in year 3, it's about 15% a year. Counted from its high of $160 in year 2, it's next to nothing. The finish is the same. The ad picked the start.",
        imageAlt:
          "A line rises from $100 to $160 in year 2, falls to $80 in year 3 and reaches $161 in year 8. Dashed lines lead from these three starts to the finish, marked 6%, 0% and 15% a year.",
        pageType: "Look at the chart",
      },
      {
        heading: "There are two kinds of average",
        body: "Up 50% in the first year, down 50% in the second. Add them, divide by 2, and the average is 0%.\n\nBut $100 first becomes $150 and then $75. A quarter of it is gone.",
        pageType: "Example",
      },
      {
        heading: "The six that disappeared",
        body: "Ten years ago, this company started ten funds. Six did badly, gained just 2% a year on average, and were closed. The other four gained 12% a year on average, and all of them are in the ad.",
      },
      {
        heading: "The small print at the bottom",
        body: "At the very bottom of the ad there's one more line: “Before the 3% fee charged when you buy. Past performance is no guarantee of future results.”\n\nCoco reads it twice. The first half means that of every $100 she pays, only $97 gets into the fund. The second half she takes at its word.",
      },
    ],
    questions: [
      {
        prompt: "True or false: the 15% in the ad is made up.",
        choices: ["True", "False"],
        why: "From $80 to $161 really is about 15% a year for five years. The number is real, the start was picked, and it misleads you all the same.",
      },
      {
        prompt:
          "One of Coco's coworkers bought on the day of the high and still has the fund. Roughly what did he make a year?",
        why: "He paid $160, and it's at $161 now: next to nothing in six years. Your own result starts on the day you buy, not on the day the ad picked.",
      },
      {
        prompt:
          "Another ad says “an average of 15% a year for three years.” The three years were +60%, −40% and +25%. What did $100 turn into?",
        why: "100 × 1.6 × 0.6 × 1.25 = 120, which is really about 6% a year. $145 adds up the three numbers, and $152 takes the 15% a year at face value.",
      },
      {
        prompt: "Taking all ten funds together, roughly what was the average gain per year?",
        why: "Four times 12 plus six times 2, divided by 10, is 6. 7% forgets that more funds were closed than kept. Ten years ago, nobody knew which four would be left.",
      },
      {
        prompt: "Next time you see “15% a year,” which of these might shrink that number once you've checked them?",
        choices: [
          "The start and end dates",
          "Where the fund ranks this year",
          "Whether fees were taken off",
          "Whether closed funds were counted",
        ],
        why: "Each of these three can shrink the 15%. This year's rank will be different next year, and it has nothing to do with how the number was worked out.",
      },
    ],
  },
  {
    title: "The neighbors are making money. Should you join in?",
    pages: [
      {
        heading: "A new car outside",
        body: "On Saturday, David from next door pulls up in a new car. Six months ago he put $2,000 into Rocket Coffee stock, and now it's worth $8,000.\n\n“How's that fund of yours?” “Up 4% in six months,” says Coco, and the rest of her afternoon is ruined.",
        pageType: "Example",
      },
      {
        heading: "Give the feeling a name",
        body: "That night, Coco thinks: if I don't buy Rocket Coffee now, I'll miss my chance.\n\nBelow are four cards. Find the one that describes her, and read the question on it.",
        pageType: "Find the card",
      },
      {
        heading: "He mentioned just the one",
        body: "The next day, Coco asks again. David scratches his head. He made $6,000 on Rocket Coffee, and he lost $4,000 on one other stock and $2,500 on another.\n\nHe didn't drive over to talk about those.",
      },
      {
        heading: "You can copy the stock, not the price",
        body: "David paid $10 a share, and now it's at $40. If Coco buys today, she pays $40 a share.\n\nSuppose that a month from now it's back down to $20.",
      },
      {
        heading: "Staying out has a price, too",
        body: "It could also go to $80. If she stays out, she misses doubling her money. That price is real, and there's no need to tell herself that it's bound to fall.\n\nLine 5 of Coco's page says: “Money for trying things out: $150 a year at most, and no topping up if it's gone.” She hasn't used any of it this year.",
      },
      {
        heading: "Monday morning",
        body: "Coco bought 3 shares and wrote down the date and her reason. On the 5th, she invested her $100 as usual.\n\nDavid's car is beautiful. The day she'll need her money is still thirty years away.",
      },
    ],
    questions: [
      {
        prompt:
          "True or false: everything David said is true, and Coco still doesn't know whether he's made money overall.",
        choices: ["True", "False"],
        why: "He talked about one stock and didn't say how many he'd bought. Making four times your money once isn't the same as being ahead.",
      },
      {
        prompt: "Going by the question on that card, what should Coco look at first?",
        choices: ["The plan she already wrote", "When David plans to sell", "Which other neighbors bought"],
        why: "The card about missing out asks whether this was in the plan she wrote before the price rose. What the neighbors buy has nothing to do with that.",
      },
      {
        prompt: "All three stocks together: did David make money or lose it?",
        choices: ["He made $6,000", "He lost $500", "He made $2,000"],
        why: "6,000 − 4,000 − 2,500 = −500. Making $2,000 leaves out the third one. People like to talk about the time they won, and you can't blame them.",
      },
      {
        prompt: "On the day it's at $20, how are the two of them doing?",
        choices: [
          "Both have lost half their money",
          "Both are still ahead of what they paid",
          "David has doubled his, Coco has lost half",
        ],
        why: "$20 is twice $10 and half of $40. It's the same stock, but they paid different prices, so they get different results.",
      },
      {
        prompt: "Coco has read Rocket Coffee's annual report and still wants to try it. What does line 5 allow?",
        choices: ["Nothing, it's too dangerous", "3 shares for $120", "10 shares, with $400 from her fund"],
        why: "The line lets her try and also tells her where to stop. If the $120 for 3 shares is lost, her retirement money hasn't been touched. A fourth share would take her past $150.",
      },
    ],
  },
];
