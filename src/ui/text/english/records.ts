export const subject: Readonly<Record<string, string>> = {
  "仅教学 v{0}": "Practice results v{0}",
  "保留最近最多 100 条完整工具记录；达到存储容量上限时优先保留新记录。旧版摘要仅供查看。记录不计入现金、课程连胜或课程完成数量。":
    "The 100 latest records are kept, fewer if they are large; the oldest go first. Older summaries are read-only. Records don't affect your cash, streak or completed lessons.",
  保留记录: "Keep it",
  "保留输入、教学假设和原版结果。": "Keeps the input, the assumptions and the original result.",
  全部工具: "All tools",
  "全部教学版本 / 非教学记录": "All records",
  全部本机来源: "All on this device",
  "删除后，此记录的输入与结果无法恢复。": "Its input and result can't be brought back.",
  删除记录: "Delete",
  前往学习工具: "Go to the tools",
  原记录管理入口: "Where records are managed",
  可恢复与重算: "Can be reopened",
  "复盘：{0}": "Review: {0}",
  工具与财务计算: "Tools and calculators",
  当前版本不可用: "Version not available",
  当前筛选没有记录: "No matching records",
  恢复原输入与结果: "Reopen",
  恢复输入与结果: "Reopen",
  "所选日期没有此类记录，可以切换或清除日期筛选。":
    "Nothing of this kind on that day. Choose another day, or clear the date.",
  打开对应工具: "Open the tool",
  "找到 {0} 条记录，当前学习空间本机共 {1} 条。教学结果按版本分别列出。":
    "Records found: {0} of {1} on this device. Each version of a practice result is listed.",
  搜索记录: "Search records",
  教学版本: "Result version",
  "教学结果库 · 此设备版本": "Practice results · This device",
  教学结果库与账号读取: "Practice results and account",
  "教学结果库的归属或原文尚未核对，未将其混入当前记录。可在账号页导出原文处理；工具和期权列表仍来自当前学习空间。":
    "The practice results on this device belong to another account or can't be read, so they aren't listed. You can export them on the account page. Tool and options records are your own.",
  "教学结果的学习空间代次仍在核对，当前暂不列出该来源。":
    "Checking which practice results are yours. They aren't listed yet.",
  "旧版摘要 · 未保留完整参数，可在原记录入口查看，不能假称可恢复重算。":
    "Old summary · Its input wasn't kept, so it can't be reopened.",
  "期权学习日志的容量有限：保存这次计算会移除最早的 {0} 条。":
    "Room in the options journal is limited. Saving this calculation will remove the oldest ones ({0}).",
  期权日志与模型: "Options journal and models",
  期权日志管理: "Options journal",
  本机工具历史: "Tool records",
  "本机工具记录的容量有限：保存此结果会移除最早的 {0} 条。":
    "Room for tool records is limited. Saving this result will remove the oldest ones ({0}).",
  本机期权日志: "Options journal",
  查看全部日期: "All dates",
  查看其他记录: "Show other records",
  查看本版教学输入与结果: "Open this version",
  没有工具记录: "No tool records",
  "没有此类记录。运行本机练习或查询课程后，点击保存即可显示在这里。":
    "Nothing of this kind yet. Run a tool or search the courses, then save the result to see it here.",
  "目标、课程、工具或复盘关键词": "Goal, lesson, tool or note",
  确认删除此记录: "Delete this record",
  筛选工具记录: "Tool",
  筛选工具记录日期: "Date",
  "练习记录：{0}": "Practice record: {0}",
  "统一查找当前学习空间的教学结果、工具计算和期权日志。各来源继续独立保存；这里只汇总此设备记录，不自动读取或上传云端版本。":
    "Find practice results, calculations and options journal entries in one place. Each kind is still kept on its own. This list shows what is on this device; nothing is read from or sent to the cloud.",
  "记录可能已删除、来源尚未读取，或已切换学习空间。未用新数据冒充原记录。":
    "It may have been deleted, not be loaded yet, or belong to another learning space. Nothing else is shown in its place.",
  "记录数量不是完成课节数，也不会转换为 XP 或模拟资金。本机与账号数据的同步、删除及版本规则以各原记录入口为准。":
    "Records don't count as completed lessons and earn no XP or simulated money. How they are synced, deleted and versioned depends on where they are kept.",
  记录来源: "Source",
  该记录当前不可用: "This record isn't available",
  "课程 / 独立教学结果": "Practice results",
  "课程来源：{0}": "From: {0}",
  "调整来源或关键词，也可以完成练习后保存完整结果。":
    "Change the source or keyword, or practice with a tool and save the result.",
  "返回原课节（按当前访问资格）": "Back to the lesson, if it is open to you",
  "项目教学目标：{0} · {1}（版本 {2}）": "Lesson goal: {0} · {1} (version {2})",
};
