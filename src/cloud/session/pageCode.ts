/** Takes the code that a mail's link has put into the address, so that neither a reload nor any record meets it again. */
export function takeAuthCodeFromUrl(): string | undefined {
  const address = new URL(location.href);
  const [fragment = "", ...rest] = address.hash.split("?");
  const fragmentQuery = new URLSearchParams(rest.join("?"));
  const code = address.searchParams.get("code") || fragmentQuery.get("code") || undefined;
  if (code === undefined) return undefined;
  address.searchParams.delete("code");
  fragmentQuery.delete("code");
  address.hash = fragment + (fragmentQuery.size > 0 ? `?${fragmentQuery}` : "");
  history.replaceState(history.state, "", address);
  if (code.length > 4096) throw new Error("登录链接无效，请重新发送。");
  return code;
}
