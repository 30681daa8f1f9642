/** Whether the platform can show times in the zone. Its own zone data decide, so devices may differ. */
export function isTimeZone(value: unknown): value is string {
  if (typeof value !== "string") return false;
  try {
    return new Intl.DateTimeFormat("zh-CN", { timeZone: value }).format(0) !== "";
  } catch {
    return false;
  }
}
