export const subject: Readonly<Record<string, string>> = {
  "主时长回执容量不足，待处理事件已保留。":
    "There is no room left for study time receipts. The waiting events were kept.",
  "学习时长事件无效。": "The learning period event is invalid.",
  "学习时长会话归属不一致。": "The study session belongs to someone else.",
  "学习时长回执损坏或超过容量，原记录已保留。":
    "The study time receipts are damaged or too large. The original record was kept.",
  "学习时长回执损坏，原记录已保留。": "The study time receipts are damaged. The original record was kept.",
  "学习者身份无效。": "The learner's identity is invalid.",
  "时长归档索引损坏，原记录已保留。": "The index of archived study time is damaged. The original record was kept.",
  "未载入课程的历史记录超出容量，原记录已保留。":
    "The history of courses that aren't loaded exceeds the limit. The original record was kept.",
  "本机记录尚未安全读取，未生成备份。":
    "The records on this device haven't been read safely yet, so no backup was made.",
  "此操作仅用于已登录学习者的独立空间。": "This is only possible in the space of a signed-in learner.",
  "课程暂不可用。": "This lesson isn't available right now.",
  "账号加速卡需要联网核验，请通过学习卡片入口重试。":
    "An account's speed-up card is checked online. Please try again under Learning cards.",
  "账号连胜保护需要联网核验，请通过学习卡片入口重试。":
    "An account's streak protection is checked online. Please try again under Learning cards.",
};
