/*
 * Takes a request to an AI apart into five steps, from the task to the check by a person. Each
 * step has a sample wording and a question to test it, passed as data to `cardDemonstration`.
 */
import { cardDemonstration } from "./cardDemonstration";

/**
 * The order of the cards is the order of the process, so a new step belongs at its place and not
 * simply at the end.
 */
export const PromptProcessDemo = cardDemonstration({
  name: "从提示到可核验流程",
  title: "请求拆解流程",
  badge: "示例内容 · 本地交互",
  choice: "选择流程步骤",
  aspect: "示例写法",
  captions: ["检查点"],
  cards: [
    {
      id: "task",
      label: "任务",
      text: "“回答一个问题：风铃单车去年的利润为什么少了？”",
      details: ["读完这一句，别人知道要回答什么吗？"],
    },
    {
      id: "context",
      label: "背景",
      text: "“我刚开始学看财报。用到新词，先解释一句。不要预测股价。”",
      details: ["有什么事你不说，AI 就只能猜？"],
    },
    {
      id: "sources",
      label: "资料",
      text: "“只用我附上的两份年报。每个数字标出第几页；没有就写没有。”",
      details: ["这些资料，你自己打得开、查得到吗？"],
    },
    {
      id: "format",
      label: "输出",
      text: "“做成五列的表：原因、数字、第几页、别的解释、还不知道的事。”",
      details: ["看得出哪一格是事实，哪一格是解释吗？"],
    },
    {
      id: "verify",
      label: "核验",
      text: "“列出最要紧的三个数字和页码，由我翻开年报核对。”",
      details: ["哪个数字错了，你的结论就会变？"],
    },
  ],
  note: "只示范怎样拆开一个任务，不发送提示或资料；AI 的输出仍要由人核验。",
});
