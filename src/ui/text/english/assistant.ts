export const subject: Readonly<Record<string, string>> = {
  "个人学习记录快照 · {0}；点击重新查询可获取当前资料。": "Your progress as of {0}. Search again for the latest.",
  "什么是 AI": "What is AI",
  "例如：如何验证 AI 输出": "Example: checking AI output",
  保存完整查询: "Save answer",
  全部课程资料: "All course texts",
  "关于“{0}”": "Results for “{0}”",
  "原查询恢复失败，链接已保留，请重新打开记录重试。":
    "The search couldn't be restored. The link still works: open the record again to retry.",
  "原查询恢复尚未保存，链接已保留，请重新打开记录重试。":
    "The restored search isn't saved yet. The link still works: open the record again to retry.",
  "已完成 {0} 项学习；当前 {1} XP，累计签到 {2} 次。可以继续「{3}」。":
    "Lessons completed: {0}. XP: {1}. Check-ins: {2}. Next up: “{3}”.",
  "已完成 {0} 项学习；当前 {1} XP，累计签到 {2} 次。当前开放内容已完成，可以复习已学课程。":
    "Lessons completed: {0}. XP: {1}. Check-ins: {2}. You've finished everything that is open to you. Now is a good time to review.",
  常用问题: "Common questions",
  "当前可访问课程中没有找到对应资料。": "Nothing found in the lessons that are open to you.",
  "当前可访问课程中没有找到对应资料。可以换一个关键词，或前往课程目录浏览；这里不会编造答案。":
    "Nothing found in the lessons that are open to you. Try another keyword or browse the courses. No answers are made up here.",
  "我的 XP": "My XP",
  我的学习进度: "My progress",
  我的签到记录: "My check-ins",
  操作与流程: "Steps and methods",
  "无法保存，请重试。": "This couldn't be saved. Please try again.",
  期权风险: "Option risks",
  本机功能: "On this device",
  本机课程资料助手: "Search the courses",
  "查看所在课节：{0}": "Open the lesson: {0}",
  查看签到与奖励记录: "View check-ins and rewards",
  查询记录已保存: "Answer saved",
  "查询课程原文与个人学习进度。": "Search the courses and check your progress.",
  查询课程资料: "Search",
  "检索已收录、当前可访问的课程原文，并查看你的实际学习进度。这里不是在线 AI，不生成课程资料以外的答案。草稿自动保存在本机。":
    "Searches the texts of the lessons that are open to you, and shows your real progress. This isn't an online AI, and it doesn't write answers of its own. Your draft is kept on this device.",
  "此来源当前不可访问，可重新查询当前资料。": "This lesson isn't open to you now. Search again for what is.",
  知识概念: "Concepts",
  "继续学习：{0}": "Continue: {0}",
  "记录已删除或只有旧版摘要，当前显示本机草稿。":
    "This record was deleted or is only an old summary. You see your current draft.",
  课程原文检索: "Original texts",
  "课程查询：{0}": "Course search: {0}",
  "课程检索快照 · {0}；点击重新查询可获取当前资料。": "Course texts as of {0}. Search again for the latest.",
  "课程资料未能载入，请联网后重试。": "The course texts couldn't be loaded. Go online and try again.",
  课程资料类别: "Kind of material",
  课程问题或关键词: "Question or keyword",
  资料查询结果: "Answer",
  重新查询当前资料: "Search again",
  风险与核验: "Risks and checks",
};
