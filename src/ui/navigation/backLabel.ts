const labels: readonly [place: RegExp, label: string][] = [
  [/^\/tool\/mentor(?:[?#]|$)/, "返回资料检索"],
  [/^\/history(?:[/?#]|$)/, "返回工具记录"],
  [/^\/records(?:[/?#]|$)/, "返回练习记录"],
  [/^\/learn(?:[?#]|$)/, "返回学习首页"],
  [/^\/learning(?:[/?#]|$)/, "返回学习目录"],
  [/^\/profile(?:[/?#]|$)/, "返回我的"],
  [/^\/(?:tools?|practice)(?:[/?#]|$)/, "返回练习来源"],
];

export function backLabelFor(path: string, fallbackLabel = "返回课程"): string {
  const label = labels.find(([place]) => place.test(path))?.[1] ?? fallbackLabel;
  return label === "返回学习目录" && fallbackLabel === "返回课程目录" ? fallbackLabel : label;
}
