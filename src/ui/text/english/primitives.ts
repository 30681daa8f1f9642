export const subject: Readonly<Record<string, string>> = {
  "{0} 为 {1}，{2} 为 {3}": "{0}: {1}, {2}: {3}",
  "恢复连接后可重新载入；已保存的本机记录会保留。":
    "Reload it once you are online again. Your saved records stay on this device.",
  "最低 {0}，最高 {1}": "Low {0}, high {1}",
  此页面的本机模块无法载入: "This page could not be loaded",
  返回: "Back",
  返回上一页: "Back to the previous page",
  返回学习目录: "Back to the course list",
  返回学习首页: "Back to the learning home",
  返回工具记录: "Back to tool records",
  返回我的: "Back to profile",
  返回练习来源: "Back to practice",
  返回练习记录: "Back to practice records",
  返回课程: "Back to the course",
  返回资料检索: "Back to the search",
  重新载入页面: "Reload the page",
};
