/*
 * Gives the English wording of the starter lesson: ten pages, five questions and three matching
 * pairs about writing prompts and checking what comes back. It holds text alone, with no ids,
 * question kinds or answers, so each entry depends on its place in the list to meet the lesson it
 * translates. Unlike the other two English lessons here, it brings its own sourceNote and a reward
 * label. The pages lead up to the last one, which repeats three of their points: say what you
 * want, give material, and check.
 */
import type { Lesson } from "../../domain/course/lesson";
import type { Translated } from "../../domain/course/writtenCourse";

/**
 * Keep the order of pages, questions, choices and pairs when editing, because nothing in an entry
 * says which one it translates. Several texts lean on each other. The third page says that a good
 * prompt states what to do, who it's for and how long it should be, and the explanation of the
 * second question applies the same three tests to its fourth choice. That explanation also quotes
 * “Everything” from the third choice, so rewording the choice would leave the quote without a
 * source. The password question lists no choices of its own.
 */
export const starterLesson: Translated<Lesson> = {
  title: "Getting started with AI",
  dayLabel: "Day 1 · Section 3 of the path",
  auditLabel: "Content reviewed · Numbering to be checked",
  sourceNote:
    "This lesson is numbered by its place on the learning path; the number is still to be checked. For education and simulated practice only, not personal investment advice; simulated results are not real returns.",
  reward: { label: "Learning capital" },
  pages: [
    {
      heading: "Start with something small",
      body: "You don't need to know how to code. Open an AI chat, write a line as if you were leaving a coworker a note, and you're off.\n\nFor your first try, pick something small that you can check yourself. Otherwise you won't know whether it really helped or just sounded good.",
    },
    {
      heading: "How it writes an answer",
      body: "This kind of AI has read huge amounts of text and learned what's likely to come next. It writes bit by bit. It isn't looking things up in a book of answers.\n\nSo it may word the same answer differently each time. It also writes things that are wrong, and they read just as smoothly.",
    },
    {
      heading: "Say clearly what you want",
      body: "What you send to an AI is called a prompt. “Tell me about stocks” is too broad, so it just picks something.\n\nA good prompt says what to do, who it's for and how long it should be. For example: “In three sentences, explain dividends to someone who has never bought a stock.” A dividend is profit that a company pays out to its shareholders.",
    },
    {
      heading: "Give it material to rely on",
      body: "If you want a report summarized, paste in the text and add: “Answer only from this text. If something isn't in it, say so.”\n\nWithout material, it has only what it once read, and that may be out of date.",
    },
    {
      heading: "Not happy? Change the prompt",
      body: "First try: “Take a look at this company for me.” You get a long answer, without the thing you wanted.\n\nSecond try: “Using only the report below, list last year's revenue and profit, with page numbers.” The answer is shorter, and you can look up every number. A clearer prompt does more than “try again.”",
    },
    {
      heading: "What it's good at",
      body: "Hand it this: explaining difficult things simply, organizing notes, pointing out questions you forgot, making up practice problems.\n\nDon't hand it this: deciding what you should buy, or telling you tomorrow's price. Nobody knows tomorrow's price, and neither does AI.",
    },
    {
      heading: "Check an answer in three steps",
      body: "Circle: mark the numbers, dates and names.\n\nFind: check each one against its original source, like the company's report, an official website or the material you provided.\n\nCross out: if it doesn't match, don't use it.",
    },
    {
      heading: "Some things you should never send",
      body: "Don't send an AI your passwords, verification codes, account numbers or photos of your ID. The same goes for other people's private business.\n\nWhat you send may be stored. If you need an example, use made-up names and numbers.",
    },
    {
      heading: "Try it right now",
      body: "Open an AI chat and write: “In three sentences, explain dividends to a beginner, with one example in numbers. Then tell me which point most needs checking.”\n\nThen actually check that point. That's when you've really used it.",
    },
    {
      heading: "Three things to take with you",
      body: "Say clearly what you want. Give it material. Check for yourself.\n\nAI can help you learn faster, but it doesn't take the risk out of investing. Whether you use what it writes is up to you, and you live with the consequences.",
    },
  ],
  questions: [
    {
      title: "Fluent answers",
      prompt: "An AI's answer reads very smoothly. What does that tell you?",
      choices: ["It checked its facts", "It writes well", "There's one right answer"],
      explanation:
        "Smooth wording comes from being good at writing, not from checking. Something wrong can read just as well, so the checking is up to you.",
    },
    {
      title: "Writing a prompt",
      prompt: "You want to understand the term “market cap.” Which prompt is most likely to get you a useful answer?",
      choices: [
        "Talk about market cap",
        "Make it sound professional",
        "Tell me everything there is to know about market cap",
        "In two sentences, explain market cap to a beginner",
      ],
      explanation:
        "It says what to do, who it's for and how long it should be. “Everything” sounds thorough but leaves the AI guessing which part you need.",
    },
    {
      title: "An extra number",
      prompt: "An AI summarizes a report and includes a number that isn't in it. What's the best thing to do?",
      choices: [
        "Find its source, or leave it out",
        "Ask again and use it if it's the same",
        "Use it for now and check it later",
        "Round it off and use that",
      ],
      explanation:
        "It isn't in the report, so nothing backs it up yet. Getting the same number again only means the same AI said it twice.",
    },
    {
      title: "Suitable tasks",
      prompt: "Which of these is the best job for an AI?",
      choices: [
        "Working out tomorrow's closing price",
        "Picking a stock that can't lose",
        "Rewording part of a report",
        "Deciding how much you should invest",
      ],
      explanation:
        "You have the original right there, so you can check it. Nobody knows tomorrow's price, and how much to invest is up to you.",
    },
    {
      title: "Protecting passwords",
      prompt: "True or false: you sent an AI your password. As long as you delete the chat, you're safe.",
      explanation:
        "You deleted the copy you can see, but the other side may have stored it. Once you've sent a password, change it right away.",
    },
  ],
  matching: [
    { label: "Prompt", answer: "The request you write to an AI" },
    { label: "Material", answer: "Text that an answer can rely on" },
    { label: "Checking", answer: "Looking something up at its original source" },
  ],
};
