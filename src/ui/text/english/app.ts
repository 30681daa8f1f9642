export const subject: Readonly<Record<string, string>> = {
  中文: "Chinese",
  主题: "Theme",
  从第一张期权合约学起: "Start with your first option contract",
  "学习页面还在搭建。界面的主题和语言已经可以选择，并保存在这台设备上。":
    "The learning pages are still being built. You can already choose theme and language; this device remembers them.",
  "每天一小节，先看懂，再用模拟资金试一试。":
    "A short lesson a day: understand it first, then try it with simulated money.",
  浅色: "Light",
  深色: "Dark",
  语言: "Language",
  "请检查网络后重试。重新加载页面不会清除已保存的本机记录。":
    "Check your connection and try again. Reloading keeps everything saved on this device.",
  课程正在准备: "Lessons are on their way",
  跟随系统: "As the device",
  重新加载页面: "Reload the page",
  页面暂时无法载入: "This page can't be shown right now",
};
