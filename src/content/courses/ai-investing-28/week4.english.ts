/*
 * Holds the English wording of one course week as a single exported constant, with no functions
 * and no state that changes. The import is type-only, so it vanishes at runtime and serves just to
 * check the shape of the array. Every lesson pairs reading pages with questions, and the later
 * lessons may add matching pairs or chapter titles. The lessons share one running story: the
 * numbered rules quoted in the first and fifth lessons are the lines of the page printed in full
 * in the last one. Figures stated on a page feed the questions, so pages, prompts and explanations
 * have to change together.
 */
import type { Translated, WrittenLesson } from "../../../domain/course/writtenCourse";

export const week4: Translated<readonly WrittenLesson[]> = [
  {
    title: "Investing with borrowed money: where do you lose first?",
    pages: [
      {
        heading: "Her cousin has an idea",
        body: "Coco's cousin has $5,000. He wants to borrow another $5,000 from the bank and put it all into Panorama Fund. The interest is 9% a year, or $450.\n\nThe AI runs the numbers for him: “If the fund gains 10% in a year, the borrowed money makes $500. After interest, you're $50 ahead.”",
        pageType: "The AI says",
      },
      {
        heading: "A year with a 30% fall",
        body: "Now take a different year. The fund falls 30%, and the $10,000 is down to $7,000.\n\nThe bank wants its $5,000 back, plus $450 in interest.",
        pageType: "Example",
      },
      {
        heading: "It may come back, but he can't wait",
        body: "“If it falls, I won't sell,” says her cousin. “I'll wait until it comes back.” But the borrowed $5,000 is due in one payment after three years, and all his savings are in the fund.\n\nIn the third year, the economy turns bad. Stocks are falling, and the paper mill where he works has shut down for now.",
      },
      {
        heading: "The other way around: debt first",
        body: "Last month Coco ran up $600 on her credit card, at 20% a year. Today is the 5th, and she has the $100 she was going to invest.\n\nLine 6 of her page says: “Debts that cost more than 8% get paid off before I invest.”",
      },
      {
        heading: "Some debts can take their time",
        body: "The card is paid off. Coco also has a student loan at 3% a year. And her employer makes an offer: for every $100 that employees put into their retirement account, the company adds $50.\n\n“You can't invest while you owe money,” says Grandma. “Pay it all off first.”",
      },
    ],
    questions: [
      {
        prompt: "That year, the fund gained just 5%. What did the borrowed $5,000 do for him?",
        choices: ["It made him $250", "It cost him $200", "Neither gain nor loss"],
        why: "It earned $250, and the interest was still $450. The AI worked out only the year with 10% and never asked what happens if it's less.",
      },
      {
        prompt: "He sells everything and pays back the bank. How much of his own $5,000 is left?",
        why: "7,000 − 5,000 − 450 = 1,550, a loss of 69%. Without the loan he'd still have $3,500. $2,000 forgets the interest.",
      },
      {
        prompt: "When the loan comes due, where does the $5,000 come from?",
        choices: [
          "From the fund's recovery",
          "From the bank, which gives him more time",
          "From selling the fund while it's down",
        ],
        why: "He's out of work and all his savings are in the fund, so he has to sell low. He could wait thirty years, but the loan can't.",
      },
      {
        prompt:
          "Putting $100 toward this debt saves $20 a year. How much would the fund have to gain in a year for investing the $100 to do as well?",
        why: "Making $20 takes a gain of 20%, which nobody can promise her. The $20 from paying off debt is certain. 8% is where she drew her line, not what this debt costs.",
      },
      {
        prompt:
          "Suppose Coco stops saving for a year and puts all $1,200 toward the student loan. What happens that year?",
        choices: [
          "She saves $600 at most and gives up $36",
          "She saves $600 at most and gives up $600",
          "She saves $36 at most and gives up $600",
        ],
        why: "3% of $1,200 is $36, and paying month by month saves even less. The company would have added $50 twelve times. A loan at 3% can be paid off on schedule. This is the year to keep saving.",
      },
    ],
  },
  {
    title: "What does a robo-advisor decide for you?",
    pages: [
      {
        heading: "All set in five minutes",
        body: "Coco tries a robo-advisor app. It asks five things: her age, her income, her savings, the year she needs the money, and whether she'd sell after a 20% fall.\n\nFive minutes later it says: 70% stocks, 30% bonds, bought automatically every month and brought back into line whenever it drifts.",
      },
      {
        heading: "Two layers of fees",
        body: "The ad says: “Just 0.5% a year.”\n\nPage 6 of the terms adds that the funds it buys for you charge another 0.15% a year. Both are based on how much is in the account.",
      },
      {
        heading: "It costs more. Is it worth it?",
        body: "Coco manages her own money. Her funds cost 0.1% a year, she looks a few times a year, and it works for her.\n\nHer neighbor David has $10,000 and manages it himself, too. In three years he sold everything in two crashes and bought back after prices had recovered. That cost him about $900.",
        pageType: "Example",
      },
      {
        heading: "It's buying in a crash",
        body: "Page 9 of the terms says: “If stocks are more than 5 percentage points away from 70%, they are automatically brought back to 70%.”\n\nOne day the market plunges, and Coco gets a notice: “We sold bonds and bought stocks for you.”",
      },
      {
        heading: "What it can't take care of",
        body: "Whether you've set aside enough for emergencies\nWhether there's a debt you should pay off first\nA new job or an earlier date: you have to go back and change your answers\nWhether your family knows where the account is",
      },
    ],
    questions: [
      {
        prompt: "Which of these did it never ask about, though it changes what you should do?",
        choices: ["Credit card debt at 20%", "Needing the money in thirty years", "Selling after a 20% fall"],
        why: "With a debt like that, paying it off comes before investing. The app goes by your five answers. What it didn't ask about doesn't exist for it.",
      },
      {
        prompt: "With $20,000 in the account, what do the two layers come to in a year?",
        why: "0.5% plus 0.15% is 0.65%, which makes $130. $100 is just the layer in the ad.",
      },
      {
        prompt: "True or false: in a year when the account falls 20%, both fees are still charged.",
        choices: ["True", "False"],
        why: "They depend on how much is in the account, not on whether you made money. With 20% less in it, you pay 20% less in fees, and that's all.",
      },
      {
        prompt:
          "The robo-advisor costs 0.55% a year more than doing it yourself. If it keeps David from panic selling, how does that work out over three years?",
        choices: ["$55 more in fees, $900 saved", "$165 more in fees, $900 saved", "$900 more in fees, $165 saved"],
        why: "0.55% of $10,000 is $55, or $165 in three years. For someone who can't sit still, the cheapest way turns out to be the expensive one.",
      },
      {
        prompt: "Why did it buy stocks on that day, of all days?",
        choices: [
          "It worked out that stocks were about to rise",
          "The program failed and should be stopped",
          "Stocks had become too small a part of the account",
        ],
        why: "It doesn't guess, it just goes back to 70%. Only use one if you're sure you won't hit “Stop” when that notice comes.",
      },
    ],
  },
  {
    title: "“Guaranteed high returns”: what's the catch?",
    pages: [
      {
        heading: "Grandma forwards a message",
        body: "“No risk, 3% a month! Our AI trades for you and never loses. 2,000 seniors have already joined. Only 12 places left!”\n\nGrandma has $10,000 in savings. “That's a lot better than the bank, isn't it?” she asks Coco.",
        pageType: "From a group chat",
      },
      {
        heading: "Step 1: check the registration",
        body: "The message comes with a photo of a license. Coco ignores the photo, goes to the regulator's website herself and types in the company's name.\n\nThe company exists. But the phone number and web address in the register aren't the ones in the message.",
      },
      {
        heading: "Step 2: where does the money come from?",
        body: "“Our AI never loses” is just a sentence. It doesn't say how the money is made. So Coco does some math.\n\nTen people put in $10,000 each, $100,000 in all. Suppose the company never earns a cent and still pays out 3% a month, or $3,000.",
      },
      {
        heading: "Step 3: how do you get it out?",
        body: "The small print says: before you can withdraw money, you have to send a 20% “release fee.”\n\nMrs. Lewis next door isn't worried: “I took out $100 last week, and I had it the same day!”",
      },
      {
        heading: "One that passes all three steps",
        body: "Coco goes to the bank with Grandma and looks at a two-year government bond that pays 3.1% a year. It's in the register, the government pays the interest, and it says exactly what you lose if you take the money out early.\n\nGrandma is still scared. “I don't trust anything anymore. All $10,000 stays at home.”",
      },
      {
        heading: "If you've already sent money",
        body: "Don't send another cent, and don't pay the “release fee”\nCall your bank and the police right away, and keep all the messages\nIf someone offers to get your money back for a fee, that's the next scam\nTell your family. Being cheated is nothing to be ashamed of, and keeping quiet makes it worse",
      },
    ],
    questions: [
      {
        prompt: "3% a month, with the gains left in: roughly how much is that in a year?",
        why: "1.03 multiplied by itself twelve times is about 1.43. Anyone who could really do that would borrow from a bank and keep the gains. They wouldn't need Grandma's savings.",
      },
      {
        prompt:
          "The name is in the register, but the phone number and web address don't match. What's the likeliest reason?",
        choices: [
          "The company is real, so it's safe",
          "The register is out of date",
          "Someone is using the company's name",
        ],
        why: "Scammers like to borrow the names of real companies. Call the number in the register, not the one in the message, and you'll know.",
      },
      {
        prompt: "If it pays people out of their own money and nothing else, how long can it keep going?",
        choices: ["Less than a month", "Almost three years", "Exactly one year"],
        why: "100,000 ÷ 3,000 is about 33 months. So “I've been getting paid for a year” doesn't prove that it makes any money.",
      },
      {
        prompt: "True or false: Mrs. Lewis got her $100, so step 3 is taken care of.",
        choices: ["True", "False"],
        why: "They let you take out a little so that you'll put in a lot. If you have to send money to get your money, you can stop right there.",
      },
      {
        prompt: "If the $10,000 stays at home for two years, how much interest does Grandma miss?",
        why: "$310 a year makes $620 in two, and at home there's fire and theft to worry about. When all three steps check out, there's no need to fear that one, too.",
      },
    ],
  },
  {
    title: "Could you explain your plan to your family?",
    pages: [
      {
        heading: "One sentence, and silence",
        body: "Coco wrote down her plan and had an AI polish it. Over dinner, she reads it out: “Diversified asset allocation through low-cost index vehicles, with periodic rebalancing.”\n\nNobody says a word. Grandma puts down her fork. “And if it loses money, who pays?”",
      },
      {
        heading: "Start over, one sentence at a time",
        body: "You don't explain your plan to your family to get their approval. You do it because they'll ask what you never thought of.\n\nCoco starts over. Her first sentence is about what the money is for.",
      },
      {
        heading: "Grandma asks: what's the worst that could happen?",
        body: "Coco has $5,000 by now: 60% in a stock fund and 40% in a bond fund.\n\nShe goes back to her assumption: in a very bad stretch, stocks fall 50% and bonds 10%.",
      },
      {
        heading: "Her cousin asks: who's charging you?",
        body: "There's $3,000 in the stock fund, which charges 0.1% a year, and $2,000 in the bond fund, which charges 0.2%.",
      },
      {
        heading: "Her mother asks: what if you got sick?",
        body: "Coco has no answer. Nobody but her knows where the money is.\n\nShe gets a sheet of paper and starts writing. The question she couldn't answer is the best thing about this dinner.",
      },
      {
        heading: "Five sentences",
        body: "This money is for my retirement in thirty years, and I save $100 a month\n60% is in the stocks of several thousand companies, 40% is in bonds\nIn a very bad stretch I could lose a third, and I won't sell then\nIt costs me about $7 a year\nWhere the money is, is written on the page in the drawer",
      },
      {
        heading: "Tell someone today",
        body: "Find someone who doesn't invest, and explain your plan in five sentences. If you don't have one, explain Coco's.\n\nWrite down the question that stumped you: ____.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "Which sentence will Grandma understand, and also let Coco check later whether she did it?",
        choices: [
          "My money works for me, so I'll be free sooner",
          "For retirement in thirty years, $100 a month",
          "Steady long-term growth of my wealth",
        ],
        why: "It has a date and a number, so she can check it every year. The others sound nice, but nobody could say when they've been achieved.",
      },
      {
        prompt: "Going by that assumption, how much of the $5,000 would be left?",
        why: "Stocks lose $1,500 and bonds $200, which leaves $3,300. $3,500 takes a plain average of the two falls and forgets that more is in stocks.",
      },
      {
        prompt: "What does that cost her a year, all together?",
        why: "$3 plus $4. $15 adds 0.1% and 0.2% and charges both on the full $5,000.",
      },
      {
        prompt: "Which of these doesn't belong on the page for her family?",
        choices: ["Which firms hold the money", "Who to call in an emergency", "The passwords to the accounts"],
        why: "Paper gets lost, and others may read it. How her family can act for her depends on where she lives, and many firms accept only their own form. She has to ask and sign while she's well.",
      },
    ],
  },
  {
    title: "The week of the crash: what do you go by?",
    pages: [
      {
        heading: "Sunday evening",
        body: "Coco's retirement account holds 48 shares of a stock fund at $100 each, and $3,200 in a bond fund. Her page is in the drawer.\n\nWhat follows is a made-up week. Every day, answer by what her page says. Falls this fast have really happened: in October 1987, the US market lost almost 30% in four trading days.",
      },
      {
        heading: "Monday the 5th: from $100 to $92",
        body: "The headline is short: “More to come.”\n\nLine 2: “$100 on the 5th of every month, whatever the news.”",
      },
      {
        heading: "Tuesday: from $92 to $85",
        body: "Her cousin calls: “I sold everything. Get out while you can!”\n\nLine 7: “In a crash, first check two things: when I need the money, and what the funds hold. If neither has changed, I don't sell.” Coco checks. Neither has changed, and she doesn't sell.",
      },
      {
        heading: "Wednesday: back up to $90",
        body: "Everyone in the group chat says it's over. In the morning, Coco is tempted to put in her $2,000 emergency money as well, while it's cheap. Line 8 stops her: “Emergency money is for emergencies.”\n\nIn the afternoon, her company shuts down for two weeks without pay. The rent of $700 is due the day after tomorrow.",
      },
      {
        heading: "Thursday: $75, and happy birthday",
        body: "It's Coco's birthday. Her account is down to $3,680 in stocks, with $3,200 still in bonds. Stocks make up about 53%.\n\nLine 3: “Once a year, on my birthday: if stocks are more than 5 percentage points away from 60%, I bring them back to 60%.”",
      },
      {
        heading: "Friday: $78",
        body: "“Experts expect another 20% drop next week.” The AI has written a long, well-argued piece, too.\n\nThere's no line about experts on Coco's page. She turns off her phone and finishes yesterday's cake.",
      },
      {
        heading: "A year later, two endings",
        body: "On Thursday, with the fund at $75 a share, Coco moved $448 from bonds to stocks.\n\nIf it's at $100 a year later, that step made her about $150 extra. If it's at $60, it cost her about $90 extra. On that Thursday, she couldn't know either.",
      },
      {
        heading: "On which day would you have given up?",
        body: "On which of the five days did you least want to follow the page?\n\nNext to that line, write a sentence to yourself for the day it happens: ____.",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "What does line 2 tell her to do today?",
        choices: [
          "Skip a month and see what happens",
          "Save it up and invest after the fall",
          "Invest the $100 as usual",
        ],
        why: "The line doesn't mention falling prices because they make no difference to it. Nobody knows about tomorrow, and today the same $100 buys more shares.",
      },
      {
        prompt: "True or false: if Coco learned today that she'd need this money next year, line 7 would let her sell.",
        choices: ["True", "False"],
        why: "If the date changes, the line doesn't stand in her way. It doesn't tell her to hold on at any price. It tells her to check the facts before she acts.",
      },
      {
        prompt: "Going by her page, where does the rent come from?",
        choices: ["The $2,000 emergency money", "Selling some of her stocks", "Her credit card, paid off next month"],
        why: "This is the emergency. If she had invested the money that morning, she'd have to sell it again in the middle of the crash.",
      },
      {
        prompt: "What does line 3 tell her to do today?",
        choices: [
          "Sell $448 of bonds and buy stocks",
          "Wait until it settles, then rebalance",
          "Make an exception and skip this year",
        ],
        why: "60% of the total of $6,880 is $4,128, so $448 is missing. It's the hardest step of the whole week, and that's why it has to be written down on a calm day.",
      },
      {
        prompt: "True or false: if the fund is at $60 a year later, rebalancing on Thursday was the wrong decision.",
        choices: ["True", "False"],
        why: "Judge a decision by what she knew when she made it. She knew her date and her split, and she followed both. What prices did came later.",
      },
    ],
  },
  {
    title: "How many times a year should you check your account?",
    pages: [
      {
        heading: "214 times, and nothing changed",
        body: "Coco's phone tells her that she opened her account 214 times this year, for two minutes each. That's more than seven hours, and she didn't change a thing.\n\nThe stock market is open about 250 days a year. Over the past decades, the US market fell on about 46% of them.",
      },
      {
        heading: "But her cousin never looked for five years",
        body: "Her cousin heard that less is more, so he hasn't opened his account in five years.\n\nHe had set up an automatic $100 a month. After three months he got a new bank card, and the payments stopped. The notice went to his spam folder.",
        pageType: "Example",
      },
      {
        heading: "Three jobs, three dates",
        body: "Look: on the first day of each quarter, go over payments, fees and trades\nAdjust: on your birthday, and only if stocks are more than 5 percentage points away from 60%\nChange the plan: only when your life changes; write down why, then wait seven days",
      },
      {
        heading: "A message in the middle of the night",
        body: "The next quarter is still a month away. In the middle of the night, Coco's phone lights up: “You sold $1,500 of your fund. If this wasn't you, use this link to cancel.”\n\nShe didn't sell anything.",
      },
      {
        heading: "Four cards for your birthday",
        body: "Once a year, go through the four cards below and answer them one by one.\n\nTry it today. Which one can't you answer?",
        pageType: "Try it",
      },
    ],
    questions: [
      {
        prompt: "If she looked on every day the market is open, how many times a year would she see a fall?",
        choices: ["115 times", "46 times", "25 times"],
        why: "46% of 250 days is 115. It's the same fund, but the more you look, the more bad news you see, and the harder it is to sit still.",
      },
      {
        prompt: "Over the five years, how much did her cousin fail to invest?",
        why: "Five years are 60 months. Only 3 payments went through, so 57 are missing. With a look every quarter, he'd have noticed after $300 at most.",
      },
      {
        prompt: "What should Coco do?",
        choices: [
          "Wait and check it at the start of the quarter",
          "Open the app herself and check right away",
          "Use the link and cancel it first",
        ],
        why: "When someone is touching your money, the dates don't matter. The link may be the scam, so she opens the app herself and then calls the official number.",
      },
    ],
    matching: [
      { label: "It's March, and stocks are at 70%", answer: "Adjust it on your birthday" },
      { label: "First day of the quarter: the payments have stopped", answer: "Start them again the same day" },
      { label: "You want to retire five years earlier", answer: "Write down why, and wait seven days" },
      { label: "Your phone says “Market down 3%”", answer: "Do nothing" },
    ],
  },
  {
    title: "How do you fit thirty years on one page?",
    pages: [
      {
        heading: "Coco's page",
        body: "For retirement in thirty years: 60% stocks, 40% bonds\n$100 on the 5th of every month, whatever the news\nOnce a year, on my birthday: back to 60% if stocks are more than 5 percentage points off\nIf a fund changes its fees or what it buys, I compare funds again that same month\nMoney for trying things out: $150 a year at most, and no topping up if it's gone\nDebts that cost more than 8% get paid off before I invest\nIn a crash, first check when I need the money and what the funds hold; if neither has changed, I don't sell\nEmergency money is kept apart and is only for emergencies",
      },
      {
        heading: "The seven questions again",
        body: "Does it know what year this money is needed?\nWhat could make them all fall together?\nHave I seen the name, the holdings and the fees in the original?\nWhat does it cost a year? And over thirty years?\nWhich table, which year and which unit does this figure come from?\nHave I written down what to do on the day it falls 30%?\nCould I bear the worst result?",
      },
      {
        heading: "The year they fell together",
        body: "Stocks and bonds don't fear all the same things, so Coco mixes them. But in 2022 interest rates shot up. US stocks fell about 18%, and bonds fell about 13% with them.\n\nShe adds two lines: “When interest rates shoot up, both can fall together.” “All fees together: 0.3% a year at most.”",
      },
      {
        heading: "How much will there be in thirty years?",
        body: "Start with $3,000 and add $100 a month, and you've put in $39,000 after thirty years. At 2% a year it grows to about $55,000; at 4%, to about $78,000; at 6%, to about $115,000.\n\nNobody has promised you any of these lines. The real road has bends in it, and it may end below the lowest one.",
        imageAlt:
          "Three lines start at $3,000 and drift apart. After thirty years they're at $55,000, $78,000 and $115,000. A dotted line shows the $39,000 that was put in.",
        pageType: "Look at the chart",
      },
      {
        heading: "Another birthday",
        body: "Imagine her birthday twenty-seven years from now. Stocks are at exactly 60%, so by line 3 there's nothing to do.\n\nBut in another three years, she'll start to need this money. “The page says 60%,” says her cousin. “Just stick to it.”",
      },
      {
        heading: "Now write yours",
        body: "Take a sheet of paper and start with this sentence: “I'll need this money in the year ____.” Then add your split, the days you look at your account, a limit for fees, and what you check first in a crash.\n\nWhen you're done, go through it with the seven questions. Circle what you can't answer, and don't buy until you've found out.",
        pageType: "Try it",
      },
      {
        heading: "Into the drawer",
        body: "This page can't promise how much there'll be in thirty years. It does something else: on the day you're greedy or afraid, the calm you still gets a say.\n\nCoco puts it in the drawer and goes to dinner.",
      },
    ],
    questions: [
      {
        prompt: "Put the page through the seven questions. Which two of these does it leave unanswered?",
        choices: [
          "What could make them all fall together?",
          "What do I do on the day it falls 30%?",
          "What does it cost a year?",
          "Does it know what year it's needed?",
        ],
        why: "Line 1 says thirty years, and line 7 says what to do in a crash. What could sink stocks and bonds together and how much the fees may come to are still blank.",
      },
      {
        prompt: "With 60% in stocks and 40% in bonds, roughly how much did you lose that year?",
        why: "60% of 18% is 10.8%, and 40% of 13% is 5.2%, which makes 16%. Mixing them softens the fall. It doesn't prevent it.",
      },
      {
        prompt:
          "If prices rise 3% a year, things will cost about 2.4 times as much in thirty years. What is $78,000 then worth in today's money?",
        why: "78,000 ÷ 2.4 is about $32,000. So Coco means to raise her $100 a month whenever her pay goes up.",
      },
      {
        prompt: "What should Coco do on that day?",
        choices: [
          "Nothing, just as line 3 says",
          "Move all the stocks into cash",
          "Change line 1 to fewer stocks first",
        ],
        why: "60% was meant for thirty years. Money for the first few years can't wait out a crash, so it moves somewhere steadier. What she won't need for another ten can stay in stocks.",
      },
    ],
    chapters: [
      { title: "Check Coco's page" },
      { title: "The year they fell together" },
      { title: "How much will there be in thirty years?" },
      { title: "Another birthday" },
      { title: "Now write yours" },
    ],
  },
];
