import type { SVGProps } from "react";

/** Icons that are symbols of the sprite file. */
const iconSpriteIds = {
  shield: "shield",
  settings: "settings",
  learn: "learn",
  tools: "practice",
  portfolio: "portfolio",
  leaderboard: "rank",
  profile: "profile",
  back: "back",
  check: "check",
  lock: "lock",
  book: "learn",
  flame: "streak",
  chart: "chart",
  calendar: "calendar",
  wifiOff: "offline",
};

/** The others, drawn in place so that their stroke can vary. */
const iconGlyphs = {
  edit: "M4.8 19.2l1-4L16.4 4.6a2 2 0 0 1 2.9 0l.1.1a2 2 0 0 1 0 2.9L8.8 18.2ZM14.2 6.8l3 3",
  arrow: "M4.5 12h15M13.8 6.3l5.7 5.7-5.7 5.7",
  crown: "M5 16L3.6 6.8l4.9 3.7L12 5l3.5 5.5 4.9-3.7L19 16ZM5.5 19.6h13",
  chevronDown: "M6 9.2l6 6 6-6",
  chevronLeft: "M14.6 5.4L8 12l6.6 6.6",
  plus: "M12 5v14M5 12h14",
  sync: "M19.2 9.6A7.7 7.7 0 0 0 5 8.6M4.6 4.6v4.2h4.2M4.8 14.4a7.7 7.7 0 0 0 14.2 1M19.4 19.4v-4.2h-4.2",
  download: "M12 4.4v10.4M7.4 10.4l4.6 4.6 4.6-4.6M5 19.4h14",
  search: "M16.9 10.7a6.2 6.2 0 1 1-12.4 0 6.2 6.2 0 0 1 12.4 0ZM15.3 15.3l4.4 4.4",
};

export type IconName = keyof typeof iconSpriteIds | keyof typeof iconGlyphs;

export const iconNames = Object.keys({ ...iconSpriteIds, ...iconGlyphs }) as IconName[];

export function Icon({ name, size = 21, ...attributes }: { name: IconName; size?: number } & SVGProps<SVGSVGElement>) {
  const shared = { width: size, height: size, viewBox: "0 0 24 24", fill: "none", "aria-hidden": true };
  if (name in iconSpriteIds) {
    const symbol = iconSpriteIds[name as keyof typeof iconSpriteIds];
    return (
      <svg {...shared} stroke="none" {...attributes}>
        <use href={`/strivane/icons/sprite.svg#qx-${symbol}`} />
      </svg>
    );
  }
  return (
    <svg
      {...shared}
      stroke="currentColor"
      strokeWidth={1.8}
      strokeLinecap="round"
      strokeLinejoin="round"
      {...attributes}
    >
      <path d={iconGlyphs[name as keyof typeof iconGlyphs]} />
    </svg>
  );
}
