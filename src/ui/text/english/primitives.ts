export const subject: Readonly<Record<string, string>> = {
  "恢复连接后可重新载入；已保存的本机记录会保留。":
    "Reload it once you are online again. Your saved records stay on this device.",
  此页面的本机模块无法载入: "This page could not be loaded",
  返回: "Back",
  返回学习首页: "Back to the learning home",
  重新载入页面: "Reload the page",
};
