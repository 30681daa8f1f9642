/*
 * Describes four roles that share a piece of research, each with a task, its input, what it hands
 * over and its limits. No agent runs: the cards are text for `cardDemonstration`.
 */
import { cardDemonstration } from "./cardDemonstration";

/**
 * `details` follows the three captions by position: input, delivery, limit. Swapped entries would
 * still compile but would read wrongly.
 */
export const StructuredAgentRolesDemo = cardDemonstration({
  name: "代理角色职责与权限边界",
  title: "任务角色定义卡",
  badge: "固定示例 · 不运行代理",
  choice: "选择角色",
  aspect: "任务定义",
  captions: ["输入", "交付", "边界"],
  cards: [
    {
      id: "coordinator",
      label: "协调者",
      text: "把一个问题拆成几件小事，分给合适的角色。",
      details: ["你的问题，还有批准过的来源", "一张任务清单：谁做什么，交出什么", "不自己下结论，不放宽任何权限"],
    },
    {
      id: "researcher",
      label: "资料整理",
      text: "从批准过的来源里，找出有关的事实。",
      details: ["任务清单和批准过的来源", "每条事实带出处和日期；找不到就写“缺失”", "不用别的来源，不估算"],
    },
    {
      id: "reviewer",
      label: "核验者",
      text: "把摘要里的每句话，和原文对一遍。",
      details: ["摘要和原文", "每句话标上“有出处”或“没有出处”", "不改写，不补数字，不建议买卖"],
    },
    {
      id: "summarizer",
      label: "摘要者",
      text: "把整理好的事实写短，让人一眼看懂。",
      details: ["带出处的事实", "一段摘要，交给核验者", "不补数字；缺了就写“缺失”"],
    },
  ],
  note: "分了角色，不等于有了独立的证据。授权、复核和决定，都由人来做。",
});
