import type { Lesson } from "../../domain/course/lesson";
import type { Translated } from "../../domain/course/writtenCourse";

export const investorDecisionsLesson: Translated<Lesson> = {
  title: "How investors decide",
  auditLabel: "Translated and arranged from content seen",
  pages: [
    {
      heading: "A friend says it will rise",
      body: "One evening Lin gets a message: “Windbell Bikes is about to rise, buy now!” (The company is made up.) He wants to buy $500 worth at once.\n\nToday we go through this decision with him, slowly. At the end you will have a method in four steps.",
    },
    {
      heading: "What investing is",
      body: "Investing means putting in money now, hoping that it will grow, and accepting that it may shrink.\n\nRemember the second half first. Lin's $500 may become $600 or $250, or nothing at all.",
    },
    {
      heading: "Step one: understand",
      body: "Understanding means that you can say it in your own words: what does the company sell? Who buys it? How does it earn money?\n\nLin finds out: last year Windbell Bikes sold 500,000 bikes and earned $20 on each, $10 million in all.",
    },
    {
      heading: "Write down what you don't understand",
      body: "Two years ago it earned $25 a bike. Why less last year? How much does the company owe? Lin can't say.\n\nHe doesn't skip these questions. He writes them down. The questions you can't answer often matter more than those you can.",
    },
    {
      heading: "How AI can help",
      body: "He gives the company's report to an AI: “Using only this report, explain why it earned less on each bike, and give the page.” The AI says: because steel became more expensive.\n\nLin turns to that page, and there it is. AI helped him find it faster. He did the checking himself.",
    },
    {
      heading: "Step two: build",
      body: "Building means putting your view into a sentence that can turn out to be wrong. “It will rise” doesn't count, because you can always wait a little longer.\n\nLin writes: “If steel stops getting more expensive, they will earn $25 a bike again in half a year. If it's still below $22 then, I was wrong.”",
    },
    {
      heading: "Write down the worst case",
      body: "If the new bikes don't sell and the price halves, only $250 of his $500 is left. Losing $250 would keep him awake.\n\nSo he changes $500 to $200. If the price halves, he loses $100. If everything is lost, he can still pay his rent.",
    },
    {
      heading: "Step three: test",
      body: "Testing means looking for your own mistakes before you use real money. What happened to this company the last time steel became more expensive? And to others like it?\n\nLin discovers that profits took two years to recover last time. He had written half a year.",
    },
    {
      heading: "Walk through it with simulated money",
      body: "He changes half a year to two years, buys with simulated money, and keeps notes on his plan for three months.\n\nA simulated gain doesn't promise a real one. And if it's hard to keep your hands off in a simulation, it will probably be harder with real money.",
    },
    {
      heading: "Step four: apply",
      body: "Applying means acting on the written plan, not on the mood of the day. How much to buy, when to look again and when to sell are all on paper.\n\nYou may also decide not to buy. That is a complete decision too.",
    },
    {
      heading: "Three common wrong turns",
      body: "“Everybody is buying.” But nobody will tell you when they sell.\n\n“It just jumped.” The good news may already be in the price.\n\n“I'll sell when I have my money back.” What you paid exists only in your memory; the market doesn't know it.",
    },
    {
      heading: "Keep results and decisions apart",
      body: "A good decision can lose money, and a bad one can make money. If you look only at results, you learn the wrong things.\n\nSo Lin writes two lines each time: what he knew and how he decided; and how it turned out.",
    },
    {
      heading: "The four steps together",
      body: "First understand, then build, then test, and apply last. If a step doesn't work out, go back to the one before.\n\nThis can't guarantee a profit. It lets you know what you are doing, and how much you may lose, before you hand over your money.",
    },
  ],
  questions: [
    {
      title: "Before buying",
      prompt: "Before buying, which three things help Lin most to find out that he is wrong?",
      choices: [
        "Writing down what would disprove his view",
        "Reading more articles that recommend it",
        "Opening the report to check what the AI said",
        "Asking how much his friend bought",
        "Looking up what happened after steel last became more expensive",
        "Waiting for the price to rise a little first",
      ],
      explanation:
        "Each of these three could change his mind. Friendly articles, a friend's purchase and a rising price only make his first idea feel more comfortable.",
    },
    {
      title: "The order of the four steps",
      prompt: "Another share has caught Lin's interest. Put his four steps in order.",
      choices: ["Then test", "Apply last", "First understand", "Then build"],
      explanation:
        "If you don't understand the company, you can't write a view that can be checked, and without a view there is nothing to test. Real money comes last, so that mistakes stay cheap.",
    },
  ],
};
