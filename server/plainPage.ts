/** A page of a few words beside the application, which needs nothing but itself. */
export function plainPage(title: string, content: string, styles = ""): string {
  return `<!doctype html>
<html lang="zh-CN">
  <meta charset="utf-8" />
  <meta name="viewport" content="width=device-width, initial-scale=1" />
  <title>${title} · Strivana</title>
  <style>
    body { max-width: 640px; margin: 0 auto; padding: 24px 20px; color: #17153b; font: 16px/26px -apple-system, "PingFang SC", "Noto Sans SC", "Microsoft YaHei", sans-serif }
    h1 { font-size: 28px } a { color: #5248dc }
    ${styles}
  </style>
  ${content}
</html>
`;
}
