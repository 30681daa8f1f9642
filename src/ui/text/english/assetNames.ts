import { hasChinese } from "../../../domain/base/hasChinese";
import { assetNames } from "../../../domain/market/assetNames";

export const subject: Readonly<Record<string, string>> = Object.fromEntries(
  Object.values(assetNames).flatMap(([english, ...others]) =>
    others.filter(hasChinese).map((name) => [name, english] as const),
  ),
);
