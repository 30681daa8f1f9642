/*
 * Holds the bot questionnaire as data and moves a learner through it without changing any state in
 * place. The step table sets the order, the answers decide which steps are shown, and going
 * forward or back looks up the neighbour in that filtered order. Answers are stored as option
 * numbers and turned into words or a suggested preset only when asked for. A stored state has its
 * answers cleaned first, since the position it may resume at depends on them.
 */
import { isPlainRecord } from "../base/schema";

export interface BotQuestionnaireStep {
  readonly title: string;
  readonly note?: string;
  /** Steps without options inform or show something; they ask nothing. */
  readonly options?: readonly string[];
  /**
   * One for each option, in the same order.
   */
  readonly icons?: readonly string[];
  /** Several options may be chosen; the answer is a list. */
  readonly multi?: boolean;
  readonly art?: boolean;
  readonly skip?: boolean;
}

/**
 * The order of the keys is the order of the walk. A step with options shares its key with the
 * field in `ChallengeAnswers` that holds its answer. Since answers are option numbers, reordering
 * or removing options changes what stored answers mean.
 */
const steps = {
  intro: {
    title: "开始使用 Strivane 学习期权",
    note: "Strivane 帮你系统学习期权和风险管理，并通过模拟练习巩固理解。",
    art: true,
  },
  skill: {
    title: "您对人工智能交易的基础知识了解多少？",
    options: ["完全不熟悉", "听到了一些术语", "掌握基本知识", "掌握基础知识之外的知识", "经验丰富的交易员"],
    icons: ["🌱", "💬", "📘", "📊", "🎯"],
  },
  barriers: {
    title: "之前是什么阻碍了你开始交易？",
    note: "请选择所有适用项",
    options: ["没有明确的系统", "时间不够", "感觉太迟了", "对我来说太复杂了。"],
    icons: ["🧭", "⏱", "⌛", "🧩"],
    multi: true,
  },
  reassurance: {
    title: "Strivane 陪你逐步建立学习与练习习惯",
    note: "从基础概念开始，用模拟练习把所学变成自己的交易流程。",
    art: true,
    skip: true,
  },
  goal: {
    title: "你为什么对交易感兴趣？",
    note: "请选择所有适用项",
    options: ["灵活安排", "与薪资无关", "自己当老板", "远程友好型", "其他原因"],
    icons: ["🗓", "💬", "🎯", "💻", "…"],
    multi: true,
  },
  risk: {
    title: "你愿意承担更高的风险以获得更大的回报吗？",
    options: ["绝对地", "取决于机会。", "我更倾向于风险平衡。", "不，我选择稳妥的做法。"],
    icons: ["⚡", "🔍", "⚖️", "🛡"],
  },
  decision: {
    title: "你很难快速做出决定吗？",
    options: ["是的，一直都是这样。", "有时", "一点也不"],
    icons: ["⏳", "🤔", "⚡"],
  },
  fit: {
    title: "交易比你想象的更适合很多人。",
    note: "每个人的学习节奏不同。你可以从适合自己的练习开始。",
    art: true,
    skip: true,
  },
  finance: {
    title: "你对自己的财务状况有何感想？",
    options: ["我感觉很舒服", "我希望拥有更稳定的环境。", "我难以实现自己的财务目标"],
    icons: ["🙂", "⚖️", "🎯"],
  },
  celebrate: {
    title: "你会如何庆祝你的首次交易盈利？",
    options: ["还清一些账单", "添加到应急基金", "再投资", "增加退休基金", "短假"],
    icons: ["🧾", "🛟", "📊", "🌱", "🏖"],
  },
  progress: {
    title: "你已经取得进展了。",
    note: "看看你的回答如何影响接下来的学习路线。",
    art: true,
    skip: true,
  },
  profile: { title: "个人简介" },
  plan: { title: "你的专属 AI 交易员挑战", art: true },
  pitch: {
    title: "现在就选择你的 AI 交易机器人吧！",
    note: "六种偏好预设可比较。回答三项偏好用于筛选展示，不启动机器人或交易。",
    art: true,
  },
  frequency: {
    title: "你希望机器人有多活跃？",
    options: ["每天 5 笔交易", "每天 10 笔交易", "每天 15 笔交易", "每天 20 笔交易"],
    icons: ["🛡", "⚖️", "🎯", "🚀"],
  },
  loss: {
    title: "当交易亏损时，机器人应该：",
    options: ["立即离开", "提前离开", "给交易留些空间", "给交易留出足够的空间"],
    icons: ["🛡", "⚖️", "🎯", "🚀"],
  },
  profit: {
    title: "当交易盈利时，机器人应该：",
    options: ["首轮收盘", "小幅获利早收", "等待中等规模的收益", "等待大幅收益"],
    icons: ["🛡", "⚖️", "🎯", "🚀"],
  },
  preset: { title: "以下是您选择的内容", note: "以下是你选择的偏好设置预览；尚未运行任何策略。" },
  explain: {
    title: "人工智能机器人如何工作",
    note: "这里介绍参考预设的展示参数。当前仅保存学习偏好，不运行机器人或自动下单。",
    art: true,
  },
  bots: { title: "选择你的 AI 机器人", note: "从 6 个机器人中任选一个。您可以随时切换预设。" },
  detail: { title: "机器人详情" },
  end: { title: "机器人设置预览已完成", note: "可以返回修改设置，或重新体验挑战。" },
} satisfies Record<string, BotQuestionnaireStep>;

export type BotStepId = keyof typeof steps;
/**
 * The wider type lets code read `options` or `multi` on any step, including those that don't
 * define them.
 */
export const botQuestionnaireSteps: Readonly<Record<BotStepId, BotQuestionnaireStep>> = steps;

/** The three questions whose answers suggest a preset. */
export const botSetupAnswerKeys = ["frequency", "loss", "profit"] as const;

/** Answers are option numbers. */
export type ChallengeAnswers = {
  /** Traded before (0) or not (1). Newcomers see three more steps. */
  readonly start?: 0 | 1;
  readonly skill?: number;
  /**
   * This answer and `goal` are lists, in the order chosen, because their steps are `multi`.
   */
  readonly barriers?: readonly number[];
  readonly goal?: readonly number[];
  readonly risk?: number;
  readonly decision?: number;
  readonly finance?: number;
  readonly celebrate?: number;
  readonly frequency?: number;
  readonly loss?: number;
  readonly profit?: number;
  /** Number of the chosen preset. */
  readonly bot?: number;
  /** The learner picked the preset by hand instead of keeping the suggestion. */
  readonly botManual?: boolean;
  /**
   * Brings the `explain` step into the walk; unless it is true, that step stays hidden.
   */
  readonly viewedExplanation?: boolean;
};

/** A learner's place in the bot questionnaire: the opening screen `start`, or a step. */
export interface ChallengeQuiz {
  readonly at: "start" | BotStepId;
  readonly answers: ChallengeAnswers;
}

export function initialChallengeState(): ChallengeQuiz {
  return { at: "start", answers: {} };
}

/** The steps a learner with these answers walks through. */
export function challengeStepOrder(answers: ChallengeAnswers): BotStepId[] {
  // Only steps with a condition are listed. A false stays false under `??`, while a step missing
  // here counts as shown. Before `start` is answered, the newcomers' steps are hidden.
  const shown: Partial<Record<BotStepId, boolean>> = {
    intro: answers.start === 1,
    barriers: answers.start === 1,
    reassurance: answers.start === 1,
    explain: answers.viewedExplanation === true,
  };
  return (Object.keys(steps) as BotStepId[]).filter((id) => shown[id] ?? true);
}

/** Tells the steps apart, and grows along the way. */
export function challengeStepPlace(at: ChallengeQuiz["at"]): number {
  // Counts hidden steps too, so the numbers can jump: for a learner who has traded before, `skill`
  // is 1 and `goal` is 4. The opening screen gives -1.
  return Object.keys(steps).indexOf(at);
}

export function nextChallengeStep(quiz: ChallengeQuiz): ChallengeQuiz {
  const order: ChallengeQuiz["at"][] = challengeStepOrder(quiz.answers);
  // `start` isn't in the order, so its index of -1 leads to entry 0, the first step. A step that
  // is now hidden does the same. After the last step there is no entry, and the walk returns to
  // `start`.
  return { ...quiz, at: order[order.indexOf(quiz.at) + 1] ?? "start" };
}

export function previousChallengeStep(quiz: ChallengeQuiz): ChallengeQuiz {
  const order: ChallengeQuiz["at"][] = challengeStepOrder(quiz.answers);
  // Both the first step and `start` itself reach a negative index, which holds nothing, and so
  // lead to `start`.
  return { ...quiz, at: order[order.indexOf(quiz.at) - 1] ?? "start" };
}

/** A new start drops every other answer; a new setup answer drops the preset that was chosen for the old ones. */
export function setChallengeAnswer<K extends keyof ChallengeAnswers>(
  answers: ChallengeAnswers,
  key: K,
  value: ChallengeAnswers[K],
): ChallengeAnswers {
  // This has to come before the check for `start`, or choosing the same start again would wipe the
  // other answers. Lists are compared by identity, so a new list with the same options counts as a
  // change.
  if (answers[key] === value) return { ...answers };
  if (key === "start") return { [key]: value };
  // Both fields go together, since `botManual` tells how `bot` was chosen.
  const { bot: _bot, botManual: _botManual, ...withoutPreset } = answers;
  const changesSetup = botSetupAnswerKeys.some((setupKey) => setupKey === key);
  return { ...(changesSetup ? withoutPreset : answers), [key]: value };
}

/** Preset numbers by activity, then by the answers on losses (rows) and profits (columns). */
const suggestedPresets = [
  ["0444", "0444", "1115", "1135"],
  ["0244", "0244", "1115", "1135"],
  ["0244", "0244", "1115", "1135"],
  ["0244", "2244", "1115", "1135"],
];

/**
 * A missing answer becomes -1, which finds no row or character, so there is no suggestion until
 * all three are given. Activity 3, loss 1 and profit 0 read the first character of "2244" and
 * suggest preset 2.
 */
export function botPresetFromSetup({ frequency = -1, loss = -1, profit = -1 }: ChallengeAnswers): number | undefined {
  const preset = suggestedPresets[frequency]?.[loss]?.[profit];
  return preset === undefined ? undefined : Number(preset);
}

/** What the learner answered, in words. */
export function challengeAnswerLabel(answers: ChallengeAnswers, key: BotStepId & keyof ChallengeAnswers): string {
  return challengeAnswerTexts(answers, key).join("、");
}

/** Each chosen option by itself. */
export function challengeAnswerTexts(answers: ChallengeAnswers, key: BotStepId & keyof ChallengeAnswers): string[] {
  // Makes one list of a single option, a list or no answer. `??` keeps option 0, which `||` would
  // lose.
  const chosen = [answers[key] ?? []].flat();
  // An option without a text gives an empty list, which `flatMap` drops: `goal: [9]` yields no
  // texts.
  return chosen.flatMap((option) => botQuestionnaireSteps[key].options?.[option] ?? []);
}

export function challengeProfileRows(answers: ChallengeAnswers): { label: string; value: string }[] {
  // These two lists run parallel to the options of `decision` and `risk` and must change with
  // them. An unanswered question looks up -1 and gives an empty value.
  const decisions = ["谨慎", "视情况而定", "果断"];
  const risks = ["接受较高风险", "视机会而定", "风险平衡", "偏稳健"];
  return [
    { label: "交易基础", value: challengeAnswerLabel(answers, "skill") },
    { label: "动机", value: challengeAnswerLabel(answers, "celebrate") },
    { label: "决策习惯", value: decisions[answers.decision ?? -1] ?? "" },
    { label: "风险偏好", value: risks[answers.risk ?? -1] ?? "" },
  ];
}

/** Keeps the valid answers of a stored questionnaire and goes back to the first question that lacks one. */
export function normalizeChallengeQuiz(value: unknown): ChallengeQuiz {
  // Without a record of answers there is nothing to resume, so a stored position alone is ignored.
  if (!isPlainRecord(value) || !isPlainRecord(value.answers)) return initialChallengeState();
  const answers = validAnswers(value.answers);
  return { at: reachablePosition(value.at, answers), answers };
}

function validAnswers(stored: Readonly<Record<string, unknown>>): ChallengeAnswers {
  // Built up from nothing, so that unknown keys and invalid values are left behind.
  const answers: Record<string, unknown> = {};
  // `start` belongs to the opening screen and not to a step, so the loop below doesn't reach it.
  if (isOption(stored.start, 2)) answers.start = stored.start;
  for (const [id, step] of Object.entries<BotQuestionnaireStep>(steps)) {
    const answer = stored[id];
    // A step that asks nothing has a count of 0, so no value passes as its answer.
    const count = step.options?.length ?? 0;
    // Bad entries and repeats go, and the order of choice stays: [2, 2, 9] becomes [2] for
    // `barriers`. An empty list is kept here but counts as unanswered in `reachablePosition`.
    if (step.multi && Array.isArray(answer)) answers[id] = [...new Set(answer.filter((one) => isOption(one, count)))];
    if (!step.multi && isOption(answer, count)) answers[id] = answer;
  }
  // Preset numbers run from 0 to 5. `botManual` is kept only beside a valid preset, as it says
  // nothing without one.
  if (isOption(stored.bot, 6)) {
    answers.bot = stored.bot;
    if (typeof stored.botManual === "boolean") answers.botManual = stored.botManual;
  }
  if (typeof stored.viewedExplanation === "boolean") answers.viewedExplanation = stored.viewedExplanation;
  return answers;
}

function isOption(value: unknown, count: number): boolean {
  // `Number.isInteger` is false for anything but a number, so the text "1" is refused and not
  // converted.
  return Number.isInteger(value) && Number(value) >= 0 && Number(value) < count;
}

function reachablePosition(at: unknown, answers: ChallengeAnswers): ChallengeQuiz["at"] {
  const order = challengeStepOrder(answers);
  // Finds nothing for an unknown value, for `start` or for a step these answers hide; all of them
  // lead back to the opening screen.
  const position = order.find((id) => id === at);
  if (answers.start === undefined || !position) return "start";
  const given: Readonly<Record<string, unknown>> = answers;
  // Looks only at steps before the position, so the current question may still be open. Option 0
  // counts as an answer, an empty list doesn't: at `end` with `goal: []`, the learner returns to
  // `goal`.
  const unanswered = order
    .slice(0, order.indexOf(position))
    .find((id) => botQuestionnaireSteps[id].options && [given[id] ?? []].flat().length === 0);
  if (unanswered) return unanswered;
  // The detail step needs a chosen preset, so without one the learner lands on the choice just
  // before it.
  return position === "detail" && answers.bot === undefined ? "bots" : position;
}
