import type { Lesson } from "../../domain/course/lesson";
import type { Translated } from "../../domain/course/writtenCourse";

export const languageModelLesson: Translated<Lesson> = {
  title: "Going deeper into what you know",
  dayLabel: "Day 1 · Lesson 5 · Partly reviewed",
  auditLabel: "Partly reviewed · Pages and exercises seen",
  pages: [
    {
      heading: "Three words in one line",
      body: "During training, a model learns from huge amounts of text how to continue writing. You write a prompt to tell it what you want. The large language model (LLM) then writes the answer.\n\nSo three things shape an answer: what it learned, what you asked, and what material you gave it.",
    },
    {
      heading: "It learned up to a certain day",
      body: "Training ends one day. What happens later, the model doesn't know by itself. Some tools can search the web, others can't.\n\nSo if you ask for “last quarter's profit”, the safest way is to give it the report.",
    },
    {
      heading: "It fills in the blanks",
      body: "When something is missing, it often doesn't stop but writes whatever looks most likely. Numbers, book titles and links may all be invented. People call this a “hallucination”.\n\nIt doesn't mean to deceive you. It just can't tell “looks true” from “is true”.",
    },
    {
      heading: "Ask differently, and the answer may change",
      body: "Ask the same thing twice, and the wording may differ. Change a few words, and even the conclusion may change.\n\nTry a question whose answer you have known for years. Where it goes wrong there, look twice in future.",
    },
    {
      heading: "It answers in the direction you ask",
      body: "“Why will this share rise?” already assumes that it will, and the AI will probably find reasons for you.\n\nTo see the other side, ask for it as well: what could make it rise? What could make it fall?",
    },
    {
      heading: "Let it say “not sure”",
      body: "Add to your prompt: “Where you aren't certain, write not sure, and say what is missing.”\n\nThis doesn't remove mistakes, but it uncovers some of the blanks. A blank you can see is easier to check than one that was filled in.",
    },
    {
      heading: "Cut a big question into small ones",
      body: "“Should I buy this share?” is too big, and it isn't for an AI to answer.\n\nCut it into small questions that can be checked: how much did the company earn last year? How much does it owe? Who is its largest customer? Each has a source, and mistakes are easy to find.",
    },
    {
      heading: "A tone is no evidence",
      body: "An opening like “According to the latest data, it is certain that…” doesn't make the rest more reliable.\n\nLook at three things only: is there a source? Does it open? Does it say this?",
    },
    {
      heading: "Try it: find its mistakes",
      body: "Ask an AI to introduce a company you know well in five sentences. Circle every number, date and name, and check them one by one.\n\nWrite down the mistakes you find. Next time you ask about something similar, check those points first.",
    },
    {
      heading: "Four questions before you use it",
      body: "Has it learned about this? Did I ask neutrally? Did I give it material? Do the numbers have a source?\n\nIf you can't answer one of them, that is useful too: now you know what to look up.",
    },
  ],
  questions: [
    {
      title: "What shapes an answer",
      prompt:
        "Lin uses an AI that can't go online to explain a new company report. Which three things affect its answer?",
      choices: [
        "Whether the stock market is up or down right now",
        "The texts it read in training",
        "How Lin writes the prompt",
        "What others asked it today",
        "How many shares Lin owns",
        "Whether Lin gave it the report",
      ],
      explanation:
        "It can only use what it learned, what you ask and what you give it. Offline, it doesn't know how the market is doing, and it can't see Lin's shares unless he writes about them.",
    },
    {
      title: "Neutral questions",
      prompt: "Which way of asking is more likely to show you the other side?",
      choices: [
        "“Please explain in detail why it is worth buying.”",
        "“What could make it rise? What could make it fall?”",
      ],
      explanation:
        "It asks about both sides. “Please explain in detail” only brings longer reasons for the direction you had already chosen.",
    },
    {
      title: "Opening links",
      prompt: "True or false: when an AI gives you a link, you should still open it and look.",
      explanation:
        "The link may not exist, or it may open and not contain the number. Only when you have seen it yourself do you have a source.",
    },
  ],
  matching: [
    { answer: "A model that can continue a text" },
    { label: "Prompt", answer: "The request you write to a model" },
    { label: "Training", answer: "How a model learns from huge amounts of text" },
  ],
};
