import type { Lesson } from "../../domain/course/lesson";
import type { Translated } from "../../domain/course/writtenCourse";

export const investorDecisionsLesson: Translated<Lesson> = {
  title: "How investors decide",
  auditLabel: "Translated and arranged from content seen",
  pages: [
    {
      heading: "A friend says it's about to go up",
      body: "One evening, Lin gets a text: “Windbell Bikes is about to take off, buy now!” (The company is made up.) He wants to buy $500 worth right away.\n\nToday we'll work through this decision with him, slowly. By the end, you'll have a four-step method.",
    },
    {
      heading: "What investing is",
      body: "Investing means putting money in now, hoping it will grow, and accepting that it might shrink.\n\nRemember the second half first. Lin's $500 could turn into $600, into $250, or into nothing at all.",
    },
    {
      heading: "Step one: understand",
      body: "Understanding means you can say it in your own words: What does the company sell? Who buys it? How does it make money?\n\nLin finds out that last year, Windbell Bikes sold 500,000 bikes and made $20 on each, or $10 million in all.",
    },
    {
      heading: "Don't get it? Write it down",
      body: "The year before, it made $25 a bike. Why less last year? How much does the company owe? Lin doesn't know.\n\nInstead of skipping these questions, he writes them down. The ones you can't answer often matter more than the ones you can.",
    },
    {
      heading: "Where AI can help",
      body: "He gives an AI the company's report: “Using only this report, explain why it made less on each bike, with the page number.” The AI says it's because steel got more expensive.\n\nLin turns to that page, and there it is. The AI helped him find it faster. The checking he did himself.",
    },
    {
      heading: "Step two: build",
      body: "Building means turning your view into a sentence that could be proven wrong. “It'll go up” doesn't count, because you can always wait a little longer.\n\nLin writes: “Once steel stops going up, they'll make $25 a bike again within six months. If it's still under $22 by then, I was wrong.”",
    },
    {
      heading: "Write down the worst case",
      body: "If the new bikes don't sell and the stock is cut in half, his $500 is down to $250. Losing $250 would keep him up at night.\n\nSo he changes $500 to $200. If the stock is cut in half, he's out $100. If it all goes, he can still pay the rent.",
    },
    {
      heading: "Step three: test",
      body: "Testing means looking for your own mistakes before you use real money. What happened to this company the last time steel got more expensive? What about its competitors?\n\nLin discovers that last time, profits took two years to recover. He had written six months.",
    },
    {
      heading: "Try it with simulated money first",
      body: "He changes six months to two years, buys with simulated money and follows his plan for three months, taking notes.\n\nA simulated gain doesn't mean you'll get a real one. And if you can't keep your hands off in a simulation, it'll probably be even harder with real money.",
    },
    {
      heading: "Step four: apply",
      body: "Applying means following the written plan, not the mood of the day. How much to buy, when to check back and when to sell are all on paper.\n\nYou can also decide not to buy. That's a complete decision too.",
    },
    {
      heading: "Three common wrong turns",
      body: "“Everyone's buying.” But they won't call you when they sell.\n\n“It just jumped.” The good news may already be in the price.\n\n“I'll sell when I've made my money back.” The price you paid exists only in your memory. The market doesn't know it.",
    },
    {
      heading: "Keep the result and the decision apart",
      body: "A good decision can lose money, and a bad one can make money. Look only at results, and you'll learn the wrong lessons.\n\nSo Lin writes two lines every time: what he knew and how he decided, and how it turned out.",
    },
    {
      heading: "The four steps together",
      body: "First understand, then build, then test, and apply last. If you get stuck on a step, go back to the one before.\n\nThis can't guarantee a profit. But before you hand over any money, you'll know what you're doing and how much you could lose.",
    },
  ],
  questions: [
    {
      title: "Before buying",
      prompt: "Before he buys, which three things give Lin the best chance of finding out he's wrong?",
      choices: [
        "Writing down what would disprove his view",
        "Reading more articles that like the stock",
        "Opening the report to check what the AI said",
        "Asking how much his friend bought",
        "Looking up what happened the last time steel got expensive",
        "Waiting for the price to go up a bit first",
      ],
      explanation:
        "Any of these three could change his mind. Friendly articles, a friend's purchase and a rising price just make his first idea feel better.",
    },
    {
      title: "The order of the four steps",
      prompt: "Another stock has caught Lin's eye. Put his four steps in order.",
      choices: ["Then test", "Apply last", "First understand", "Then build"],
      explanation:
        "If you don't understand the company, you can't write a view that can be checked. Without a view, there's nothing to test. And real money comes last, so mistakes stay cheap.",
    },
  ],
};
