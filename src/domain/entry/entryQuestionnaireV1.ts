/*
 * Holds the first wording of the entry questionnaire: its questions, the texts around them and the
 * learning styles. Apart from the start question, titles and options come from the bot
 * questionnaire, so a change there changes this wording too. The order of the questions matters,
 * because the list of question ids, and with it the asking order, is read from these keys. The
 * order of options matters as well: answers are stored as indexes, and start 1 is what marks a
 * newcomer.
 */
import { botQuestionnaireSteps } from "../services/botChallenge";
import { entryQuestion, type EntryQuestionId } from "./entryQuestion";

/**
 * Start is excluded because its texts are written out below instead of being taken from the bot
 * steps.
 */
function tradingQuestion(id: Exclude<EntryQuestionId, "start">) {
  // A step without options gives a question with an empty list.
  const { title, options = [], multi } = botQuestionnaireSteps[id];
  const subtitle = multi ? "可多选，选好后继续。" : "选择最符合你目前情况的一项。";
  // No legend is passed, so the title serves as the legend too.
  return entryQuestion(id, { title, subtitle }, options);
}

/** The earlier wording, about trading. Journeys that were begun with it keep it. Every other wording has its shape. */
export const entryQuestionnaireV1 = {
  questions: {
    start: entryQuestion(
      "start",
      { title: "你以前做过交易吗？", subtitle: "选择最符合你目前情况的一项。", legend: "交易经历" },
      ["是的", "还没有"],
    ),
    skill: tradingQuestion("skill"),
    barriers: tradingQuestion("barriers"),
    goal: tradingQuestion("goal"),
    risk: tradingQuestion("risk"),
    decision: tradingQuestion("decision"),
    finance: tradingQuestion("finance"),
    celebrate: tradingQuestion("celebrate"),
    frequency: tradingQuestion("frequency"),
    loss: tradingQuestion("loss"),
    profit: tradingQuestion("profit"),
  },
  copy: {
    journeyLabel: "你的学习之旅",
    quizEyebrow: "为你定制 · 学习偏好问卷",
    continueLabel: "继续",
    guestCaption: "回答只保存在这台设备上，用来确定学习方向。结果不是投资建议，也不是适当性评估。",
    learnerCaption:
      "回答先保存在这台设备上，再同步到当前账号，同步结果在账号页查看。结果不是投资建议，也不是适当性评估。",
    analysis: {
      title: "正在创建你的专属挑战…",
      subtitle: "根据你的回答，整理学习偏好与练习节奏。",
      progressLabel: "生成学习画像",
      items: ["整理交易经验与目标", "归纳风险与决策习惯", "生成你的学习路线"],
      noteTitle: "先理解，再练习",
      noteBody: "用课程建立概念，用虚拟资金探索，用复盘记录成长。",
      continueLabel: "查看我的交易风格",
    },
    result: {
      eyebrow: "你的学习画像",
      titlePrefix: "你是",
      noteTitle: "判断依据",
      noteBody: "依据是你选择的风险偏好和练习频率，只用来确定学习方向；不预测收益，也不评定交易能力。",
      continueLabel: "查看专属学习路线",
      editLabel: "调整我的回答",
    },
    path: {
      eyebrow: "从理解到行动",
      title: "一条适合你的学习路线",
      items: [
        { title: "建立基础", body: "从已开放的课程开始，先弄懂市场和风险。" },
        { title: "安全练习", body: "在本机模拟里比较不同假设，不动用真实资金。" },
        { title: "记录与复盘", body: "保存每次练习的结果，慢慢养成习惯。" },
      ],
      continueLabel: "继续",
    },
    ready: {
      eyebrow: "你的计划已就绪",
      title: "每天一点，走得更稳",
      subtitle: "留出一段专注的时间，从第一课开始。进度保存在这台设备上。",
      noteTitle: "学习 · 模拟 · 复盘",
      noteBody: "计划包括本机学习和练习工具，不含在线助手、实时行情或真实交易。",
      continueLabel: "开始学习",
    },
  },
  styles: {
    steady: {
      name: "稳健规划型",
      icon: "🛡",
      copy: "你偏向稳妥的做法。先弄清亏损从哪里来、边界在哪里，再开始模拟练习。",
      focus: "风险基础 → 仓位与边界 → 模拟复盘",
    },
    active: {
      name: "主动探索型",
      icon: "⚡",
      copy: "你愿意为机会承担较高的风险。先打好市场基础，写下自己的纪律，再进入情景练习。",
      focus: "市场基础 → 决策纪律 → 情景练习",
    },
    balanced: {
      name: "均衡研究型",
      icon: "⚖",
      copy: "你习惯先比较，再行动。一边学概念，一边比较风险，用记录检查自己的想法。",
      focus: "概念学习 → 风险比较 → 记录与复盘",
    },
  },
};
