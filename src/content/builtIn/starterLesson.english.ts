import type { Lesson } from "../../domain/course/lesson";
import type { Translated } from "../../domain/course/writtenCourse";

export const starterLesson: Translated<Lesson> = {
  title: "How to start using artificial intelligence",
  dayLabel: "Day 1 · Section 3 of the path",
  auditLabel: "Content reviewed · Numbering to be checked",
  sourceNote:
    "This lesson is numbered by its place on the learning path; the number is still to be checked. The contents serve education and simulated learning only and are no personal investment advice; simulated results are no real returns.",
  reward: { label: "Learning capital" },
  pages: [
    {
      heading: "Start with something small",
      body: "You don't need to know programming. Open an AI chat, write a line as if leaving a note for a colleague, and you have begun.\n\nFor the first time, choose something small that you can check yourself. Only then do you know whether it really helped or just sounded good.",
    },
    {
      heading: "How it writes an answer",
      body: "This kind of AI has read huge amounts of text and learned what is likely to come next. It writes piece by piece. It isn't looking things up in a book of answers.\n\nSo it may put the same answer differently each time. It also writes things that are wrong, and they read just as smoothly.",
    },
    {
      heading: "Say clearly what you want",
      body: "A request you send to an AI is called a prompt. “Tell me about shares” is too wide; it can only pick some part at random.\n\nA good prompt says what to do, for whom, and how long. For example: “In three sentences, explain dividends to someone who has never bought a share.” A dividend is profit that a company pays out to its shareholders.",
    },
    {
      heading: "Give it material to rely on",
      body: "If you want a report summed up, give it the text of the report and add: “Answer only from this text. If something isn't in it, say so.”\n\nWithout material it can only use what it once read, and that may be out of date.",
    },
    {
      heading: "Not happy? Change the prompt",
      body: "First try: “Have a look at this company for me.” The answer is long, and what you wanted isn't in it.\n\nSecond try: “Using only the report below, list last year's revenue and profit, with page numbers.” The answer is shorter, and every number can be looked up. A clearer prompt helps more than “try again”.",
    },
    {
      heading: "What it is good for",
      body: "Good tasks for it: putting difficult things simply, sorting notes, pointing out questions you forgot, making up exercises.\n\nBad tasks for it: deciding what you should buy, or telling you tomorrow's price. Nobody knows tomorrow's price, and neither does it.",
    },
    {
      heading: "Check an answer in three steps",
      body: "Circle: mark the numbers, dates and names.\n\nFind: compare each with its original source, such as the company's report, an official website, or the material you gave it.\n\nCross out: what doesn't match isn't used.",
    },
    {
      heading: "Some things you shouldn't send",
      body: "Never send passwords, verification codes, account numbers or photos of identity documents to an AI. The same goes for other people's private matters.\n\nWhat you send may be stored. When you need an example, use made-up names and numbers.",
    },
    {
      heading: "Try it right now",
      body: "Open an AI chat and write: “In three sentences, explain dividends to a beginner, with one example in numbers. Then tell me which point most needs checking.”\n\nThen actually check that point. Only now have you really used it.",
    },
    {
      heading: "Three things to take with you",
      body: "Say clearly what you want. Give it material. Check for yourself.\n\nAI can help you learn faster. It doesn't take the risk out of investing. Whether you use what it writes is your decision, and so are the consequences.",
    },
  ],
  questions: [
    {
      title: "Fluent answers",
      prompt: "An AI's answer reads very fluently. What does that show?",
      choices: ["It checked the content", "It is good at writing smoothly", "The question has a standard answer"],
      explanation:
        "Fluency comes from skill in writing, not from checking. Something wrong can read just as smoothly, so checking is up to you.",
    },
    {
      title: "Writing a prompt",
      prompt: "You want to understand the term “market value”. Which prompt is most likely to get a useful answer?",
      choices: [
        "Talk about market value",
        "Write it professionally",
        "Tell me everything about market value",
        "Explain market value to a beginner in two sentences",
      ],
      explanation:
        "It says what to do, for whom, and how long. “Everything” sounds complete but leaves the AI to guess which part you need.",
    },
    {
      title: "An extra number",
      prompt: "An AI sums up a report and writes a number that isn't in it. What is best?",
      choices: [
        "Look for its source; if there is none, don't use it",
        "Ask again; if it's the same, use it",
        "Use it for now and check later",
        "Round it and use it",
      ],
      explanation:
        "It isn't in the report, so nothing supports it yet. Getting the same number again only means that the same AI said it twice.",
    },
    {
      title: "Suitable tasks",
      prompt: "Which of these is the best thing to ask an AI for?",
      choices: [
        "Working out tomorrow's closing price",
        "Picking a share that can't lose",
        "Putting part of a report more simply",
        "Deciding how much you should invest",
      ],
      explanation:
        "You have the original text at hand and can check whether it got it right. Nobody knows tomorrow's price, and how much to invest is your decision.",
    },
    {
      title: "Protecting passwords",
      prompt: "True or false: after sending a password to an AI, you are safe once you delete the conversation.",
      explanation:
        "You deleted the conversation that you can see; the other side may have stored it. Once a password has been sent, change it right away.",
    },
  ],
  matching: [
    { label: "Prompt", answer: "The request you write to an AI" },
    { label: "Material", answer: "Text that an answer can rely on" },
    { label: "Checking", answer: "Looking it up in the original source" },
  ],
};
