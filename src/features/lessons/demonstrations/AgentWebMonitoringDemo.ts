import { cardDemonstration } from "./cardDemonstration";

export const AgentWebMonitoringDemo = cardDemonstration({
  name: "代理网络监控流程示意",
  title: "网络监控流程卡",
  badge: "本地模拟 · 网络未连接",
  choice: "选择监控流程步骤",
  captions: ["当前示意状态"],
  cards: [
    {
      id: "scope",
      label: "来源清单",
      status: "范围待确认",
      text: "写下批准过的来源、每个来源的用途，还有谁负责。",
      details: ["固定的示意，没有设置任何来源。"],
    },
    {
      id: "schedule",
      label: "检查频率",
      status: "计划待审批",
      text: "写明多久查一次、等多久算超时、最多重试几次、怎样暂停。",
      details: ["固定的示意，没有定时任务在运行。"],
    },
    {
      id: "change",
      label: "变化记录",
      status: "模拟无变化",
      text: "留下来源、检查时间和前后不同的内容，让人能核对。",
      details: ["固定的示意，没有联网检查的记录。"],
    },
    {
      id: "alert",
      label: "人工复核",
      status: "通知未启用",
      text: "先合并重复的提醒，附上原文，再由负责人处理。",
      details: ["固定的示意，没有接通任何通知渠道。"],
    },
  ],
  note: "这里没有来源、密码、后台任务、联网请求或通知，也不给出市场信号。",
});
