/*
 * Gives the English wording of the lesson that languageModelLesson.ts tells in Chinese: ten pages,
 * three questions and a matching exercise. It is plain data with no logic, and it leaves ids,
 * question kinds, answers, audit status and the flow to the Chinese lesson. Because no entry here
 * has an id, a page, question, choice or pair is tied to its Chinese counterpart by its position
 * in the list. Text that reads the same in both languages is left out, so a shorter entry here
 * does not mean a shorter lesson.
 */
import type { Lesson } from "../../domain/course/lesson";
import type { Translated } from "../../domain/course/writtenCourse";

/**
 * Insert, remove or move an entry here and in languageModelLesson.ts together, or later texts pair
 * with the wrong lines. Choice order matters too: the Chinese answer to the first question names
 * its second, third and sixth choices, so the English for those must stay second, third and sixth.
 * The last question gives no choices because the Chinese lesson already uses "True" and "False",
 * and the first pair gives no label because "LLM" is the same in both. The explanation about
 * neutral questions quotes “Please explain in detail” from the first choice, so change both
 * together.
 */
export const languageModelLesson: Translated<Lesson> = {
  title: "Going deeper",
  dayLabel: "Day 1 · Lesson 5 · Partly reviewed",
  auditLabel: "Partly reviewed · Pages and exercises seen",
  pages: [
    {
      heading: "Three words that belong together",
      body: "In training, a model learns from huge amounts of text how to keep writing. You write a prompt to tell it what you want. Then the large language model (LLM) writes the answer.\n\nSo three things shape the answer: what it learned, what you asked and what material you gave it.",
    },
    {
      heading: "Its learning stops on a certain day",
      body: "Training ends at some point, and the model doesn't know what happened after that. Some tools can search the web; others can't.\n\nSo if you want to know about “last quarter's profit,” your best bet is to give it the report.",
    },
    {
      heading: "It fills in the blanks",
      body: "When something is missing, it often won't stop. It writes whatever looks most plausible. Numbers, book titles and links can all be made up. People call that a “hallucination.”\n\nIt isn't trying to fool you. It just can't tell “sounds true” from “is true.”",
    },
    {
      heading: "Ask differently, and the answer may change",
      body: "Ask the same thing twice, and the wording may be different. Change a few words, and even the conclusion may change.\n\nTry a question you've known the answer to for years. Wherever it slips up, double-check from now on.",
    },
    {
      heading: "It leans whichever way you ask",
      body: "“Why will this stock go up?” already assumes it will, and the AI will most likely find you some reasons.\n\nTo see the other side, ask about it too: what could make it go up? What could make it go down?",
    },
    {
      heading: "Let it say “I'm not sure”",
      body: "Add this to your prompt: “If you aren't certain, say you're not sure and tell me what's missing.”\n\nThat won't get rid of mistakes, but it will expose some of the blanks. A blank you can see is easier to check than one that's been filled in.",
    },
    {
      heading: "Cut a big question into small ones",
      body: "“Should I buy this stock?” is too big, and it isn't an AI's question to answer.\n\nCut it into small ones you can check: How much did the company earn last year? How much does it owe? Who's its biggest customer? Each one has a source, and mistakes are easy to spot.",
    },
    {
      heading: "Sounding sure isn't evidence",
      body: "Opening with “According to the latest data, it's certain that…” doesn't make the rest any more reliable.\n\nLook at just three things: Is there a source? Does it open? Does it actually say this?",
    },
    {
      heading: "Try it: find its mistakes",
      body: "Ask an AI to describe a company you know well in five sentences. Circle every number, date and name, and check them one by one.\n\nWrite down the mistakes you find. Next time you ask about something similar, check those spots first.",
    },
    {
      heading: "Four questions before you use it",
      body: "Could it have learned about this? Did I ask in a neutral way? Did I give it material? Do the numbers have a source?\n\nIf you can't answer one of them, that's useful too: now you know what to look up.",
    },
  ],
  questions: [
    {
      title: "What shapes an answer",
      prompt:
        "Lin asks an AI that can't go online to explain a new company report. Which three things affect its answer?",
      choices: [
        "Whether the market is up or down right now",
        "The texts it read in training",
        "How Lin words the prompt",
        "What other people asked it today",
        "How many shares Lin owns",
        "Whether Lin gave it the report",
      ],
      explanation:
        "It has only what it learned, what you ask and what you give it. Offline, it doesn't know how the market is doing, and it can't see Lin's shares unless he mentions them.",
    },
    {
      title: "Neutral questions",
      prompt: "Which question is more likely to show you the other side?",
      choices: [
        "“Please explain in detail why it's worth buying.”",
        "“What could make it go up? What could make it go down?”",
      ],
      explanation:
        "It asks about both sides. “Please explain in detail” just gets you longer reasons for the side you'd already picked.",
    },
    {
      title: "Opening links",
      prompt: "True or false: when an AI gives you a link, you should still open it and look.",
      explanation:
        "The link may not exist, or it may open but not have the number in it. You have a source once you've seen it yourself.",
    },
  ],
  matching: [
    { answer: "A model that can keep a text going" },
    { label: "Prompt", answer: "The request you write to a model" },
    { label: "Training", answer: "A model learning from huge amounts of text" },
  ],
};
